/*
 * Shows the member's feedback in tabs, one FeedbackList for each, with counts on the tab bar. The
 * page keeps the mounted lists by tab position and starts each through its ref as it appears. A
 * list reports back through onRead, which renews the counts, and through onChange, which refreshes
 * all mounted lists.
 */
import {View} from 'react-native';
import {ask} from '../../api/ask';
import {NavBar} from '../../Component/NavBar';
import Page from '../../Component/Page';
import {TabPages} from '../../Component/TabPages';
import * as s from '../../style';
import {FeedbackList} from './FeedbackList';
import {FeedbackTabBar} from './FeedbackTabBar';
import type {SupportRoutes} from './routes';

/**
 * The position is the type handed to the list and also the index into counts: '已解决' stands at 3,
 * so it has type 3 and shows counts[3].
 */
const titles = ['全部', '待处理', '处理中', '已解决', '已关闭', '待评价'];
const tabs = titles.map((name, type) => ({name, type}));

interface State {
  index: number;
  counts: number[];
}

/** What the member has written to customer service, and how it stands. */
export default class MyFeedbackPage extends Page<SupportRoutes['MyFeedbackPage'], State> {
  state: State = {index: 0, counts: []};
  /**
   * A slot is empty or null while its tab has no mounted list, so uses must allow for that.
   */
  private lists: (FeedbackList | null)[] = [];

  componentDidMount() {
    this.atEnd(() => this.call('callback'));
  }

  /** The numbers on the tabs are read whenever a list is. */
  private loadCounts = this.gathered(async () => {
    const {ok, data} = await this.latest('counts', ask('get_not_read_count', {}, {waits: true}));
    // A failed or malformed answer keeps the earlier numbers.
    if (ok && Array.isArray(data?.tab_count)) this.setState({counts: data.tab_count});
  });

  /** The same feedback stands in several tabs. */
  private changed = () => {
    for (const list of this.lists) list?._refreshList();
  };

  private keep = (type: number) => (list: FeedbackList | null) => {
    // Only a list that fills an empty slot is refreshed; React also calls this with null when the
    // list goes away, which empties the slot again.
    const isNew = list && !this.lists[type];
    this.lists[type] = list;
    if (isNew) list._refreshList();
  };
  /**
   * Made once, because a new ref function at each render would make React release and attach the
   * list again, and every render would then refresh it.
   */
  private holders = tabs.map(({type}) => this.keep(type));
  private drawPage = (index: number) => (
    <FeedbackList ref={this.holders[index]} item={tabs[index]} onRead={this.loadCounts} onChange={this.changed} />
  );
  private toPage = (index: number) => this.setState({index});

  render() {
    const {index, counts} = this.state;
    return (
      <View style={[s.flex1, s.bgc_bg]}>
        <NavBar title="我的反馈" />
        <TabPages
          lazy
          titles={titles}
          index={index}
          onChange={this.toPage}
          renderPage={this.drawPage}
          bar={<FeedbackTabBar names={titles} counts={counts} activeTab={index} toPage={this.toPage} />}
        />
      </View>
    );
  }
}
