import {memo} from 'react';
import {recordsIn} from '../../../util';
import {CaseCard} from './CaseCard';
import {type RefundCaseData, sameCase} from './records';

interface Props {
  data: RefundCaseData;
}

/** What each side has to say in a case, with what proves it. */
export const EvidenceFileList = memo(
  ({data}: Props) => recordsIn(data.words).map((record, at) => <CaseCard key={at} record={record} />),
  sameCase,
);
