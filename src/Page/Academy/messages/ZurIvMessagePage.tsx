/*
 * Shows the academy's messages in four tabs, each with its own unread count. The counts are read
 * once on mounting and again each time a list runs its callback, so that a tab's number can follow
 * what happens in its list. The chosen tab and the counts are the page's whole state; the rows
 * themselves belong to HyMessageList.
 */
import {View} from 'react-native';
import {ask} from '../../../api/ask';
import {NavBar} from '../../../Component/NavBar';
import Page from '../../../Component/Page';
import {TabPages} from '../../../Component/TabPages';
import * as s from '../../../style';
import type {TeacherRoutes} from '../teacherRoutes';
import type {HyUnreadNoticeCount} from './api';
import {HyMessageList} from './HyMessageList';
import {HyMessageType} from './HyMessageType';

/**
 * The place in this array must equal the HyMessageType value, since the page takes `pageType`
 * directly as the first index.
 */
const tabs: {title: string; pageType: HyMessageType; count: keyof HyUnreadNoticeCount}[] = [
  {title: '系统', pageType: HyMessageType.SYSTEM, count: 'system_count'},
  {title: '讨论', pageType: HyMessageType.EVALUATE, count: 'comment_count'},
  {title: '点赞', pageType: HyMessageType.PRAISE, count: 'like_count'},
  {title: '课程评价', pageType: HyMessageType.LESSONEVALUATE, count: 'eval_count'},
];

interface State {
  index: number;
  counts: HyUnreadNoticeCount;
}

/** What the academy has to tell: its own notices, and what others say about one's lessons. */
export default class ZurIvMessagePage extends Page<TeacherRoutes['ZurIvMessagePage'], State> {
  /**
   * A `pageType` of 2 or '2' opens the third tab; a missing one gives NaN, which finds no tab, so
   * 0 is taken, as it is for 7.
   */
  state: State = {index: tabs[Number(this.params.pageType)] ? Number(this.params.pageType) : 0, counts: {}};

  componentDidMount() {
    this.atEnd(() => this.call('callback'));
    void this.readCounts();
  }
  private readCounts = async () => {
    const {ok, data} = await this.latest('counts', ask('hy_zuriv_unread_notice_count', {}, {waits: true}));
    // A failed read keeps the counts shown so far, while a good answer without data empties them.
    if (ok) this.setState({counts: data ?? {}});
  };

  private drawList = (index: number) => (
    <HyMessageList type={tabs[index]!.pageType} callback={() => void this.readCounts()} />
  );

  render() {
    const {index, counts} = this.state;
    return (
      <View style={[s.flex1, s.bgc_bg]}>
        <NavBar title="消息" />
        <TabPages
          lazy
          titles={tabs.map(({title}) => title)}
          counts={tabs.map(({count}) => counts[count])}
          index={index}
          onChange={next => this.setState({index: next})}
          renderPage={this.drawList}
        />
      </View>
    );
  }
}
