import {Section} from '../../../Component/Fact';
import {Timeline} from '../../../Component/Timeline';
import {recordsIn} from '../../../util';
import type {HcSRefundFollow} from './records';

/** What has happened with an after-sale case, the latest first. */
export const HcSRefundFollowLog = ({data}: {data: readonly HcSRefundFollow[]}) => (
  <Section title="处理进度">
    <Timeline
      entries={recordsIn(data).map(({follow_title, add_time_txt, follow_desc}) => ({
        title: follow_title,
        time: add_time_txt,
        text: follow_desc,
      }))}
    />
  </Section>
);
