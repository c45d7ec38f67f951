/*
 * Shows countdowns to an end time given as a Unix timestamp in seconds.
 */
import {EndTimeCountdown} from '../../src/Component/EndTimeCountdown';
import {toast} from '../../src/host/toast';
import * as s from '../../src/style';

/**
 * Date.now() is in milliseconds, hence the division. 95_000 seconds ahead is 1 day, 2 hours, 23
 * minutes and 20 seconds.
 */
const inSeconds = (seconds: number) => Math.floor(Date.now() / 1000) + seconds;

export default [
  {title: '到某一时刻还剩多久', element: <EndTimeCountdown data={inSeconds(95_000)} textStyle={s.ph_16} />},
  {
    title: '到时报告一次',
    element: <EndTimeCountdown data={inSeconds(20)} textStyle={s.ph_16} callback={() => toast('活动已结束')} />,
  },
];
