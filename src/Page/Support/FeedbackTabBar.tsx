import {Tabs} from '../../Component/Tabs';
import * as s from '../../style';

interface Props {
  names: readonly string[];
  counts: readonly number[];
  activeTab: number;
  toPage: (index: number) => void;
}

/** The tabs of one's own feedback, each with the number of what stands in it. */
export const FeedbackTabBar = ({names, counts, activeTab, toPage}: Props) => (
  <Tabs
    tabs={names.map((name, at) => (counts[at] > 0 ? `${name}(${counts[at]})` : name))}
    index={activeTab}
    onChange={toPage}
    style={[s.bgc_w, s.border_b]}
  />
);
