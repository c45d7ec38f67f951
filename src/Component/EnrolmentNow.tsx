import isEqual from 'fast-deep-equal';
import type {ReactNode} from 'react';
import {type EnrolmentState, enrolmentState, type HyRecruitItem} from '../model/enrolment';
import {everySecond} from './Countdown';
import {Living} from './Living';

interface Props {
  data: HyRecruitItem;
  /** The state of the class has changed, by its dates: the time to load it again. */
  onTurn?: () => void;
  children: (now: EnrolmentState) => ReactNode;
}
const withoutTime = (state: EnrolmentState) => ({...state, strip: '', next: ''});

/** Draws a class by its present state, and draws it again in the second in which that state changes. */
export class EnrolmentNow extends Living<Props> {
  private shown?: EnrolmentState;

  componentDidMount() {
    this.atEnd(everySecond(this.tick));
  }
  private tick = () => {
    const {shown = {} as EnrolmentState} = this;
    const now = enrolmentState(this.props.data);
    if (isEqual(now, shown)) return;
    this.forceUpdate();
    if (!isEqual(withoutTime(now), withoutTime(shown))) this.props.onTurn?.();
  };

  render() {
    this.shown = enrolmentState(this.props.data);
    return this.props.children(this.shown);
  }
}
