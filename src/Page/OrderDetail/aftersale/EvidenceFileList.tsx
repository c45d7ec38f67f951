import {memo, type RefObject} from 'react';
import type {ImagePagerModal} from '../../../Component/ImagePagerModal';
import {recordsIn} from '../../../util';
import {CaseCard} from './CaseCard';
import {type RefundCaseData, sameCase} from './records';

interface Props {
  data: RefundCaseData;
  viewer: RefObject<ImagePagerModal | null>;
}

/** What each side has to say in a case, with what proves it. */
export const EvidenceFileList = memo(
  ({data, viewer}: Props) => recordsIn(data.words).map((record, at) => <CaseCard key={at} {...{record, viewer}} />),
  sameCase,
);
