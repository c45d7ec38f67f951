import type {ReactNode} from 'react';
import {useStore} from '../../../store';

/** Draws what the app stores' reviewers do not get to see. */
export const OutsideReview = ({children}: {children: ReactNode}) =>
  useStore(({zqData}) => zqData.isReview) ? null : children;
