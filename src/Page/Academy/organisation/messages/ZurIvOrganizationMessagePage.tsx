/*
 * Draws an organisation's messages as three tabs: two paged lists of notices and a last tab for
 * interactions, with unread counts in the tab row. The tab index ties it together, since it picks
 * the entry in `lists`, its ref and its title. The counts are page state, read on mount and again
 * whenever a notice list is answered without failure or the interaction tab calls back. Turning to
 * a tab reloads its list, so the counts follow from that answer.
 */
import {createRef} from 'react';
import {View} from 'react-native';
import {ask} from '../../../../api/ask';
import {EmptyDataView} from '../../../../Component/EmptyDataView';
import {NavBar} from '../../../../Component/NavBar';
import Page from '../../../../Component/Page';
import {PagedList} from '../../../../Component/PagedList';
import {TabPages} from '../../../../Component/TabPages';
import {hy_static_oss_url} from '../../../../host/settings';
import * as s from '../../../../style';
import type {HyUnreadNoticeCount} from '../../messages/api';
import type {OrgNotice} from '../api';
import type {OrganisationRoutes} from '../routes';
import {HyOrgInteractionTabs, interactions} from './HyOrgInteractionTabs';
import {HyOrgOrderNotice, HyOrgSystemNotice} from './noticeRows';

/** The first two list the organisation's own notices, by the `type` that is asked for. */
const lists = [
  {title: '系统通知', type: 1, Row: HyOrgSystemNotice},
  {title: '订单通知', type: 2, Row: HyOrgOrderNotice},
];
const load = (page: number, size: number, type: number) => ask('hy_org_notice_notice_list', {page, size, type});
/**
 * The interactions come last, so their index 2 has no entry in `lists`; `drawTab` and `turn` rely
 * on that.
 */
const titles = [...lists.map(({title}) => title), '互动通知'];

interface State {
  index: number;
  counts: HyUnreadNoticeCount;
}

/** What the organisation is told: by the platform, of registrations and income, and what others say of its lessons. */
export default class ZurIvOrganizationMessagePage extends Page<
  OrganisationRoutes['ZurIvOrganizationMessagePage'],
  State
> {
  /**
   * A `pageType` of '1' opens the second tab. A missing one gives NaN and '7' finds no title, so
   * both open the first.
   */
  state: State = {index: titles[Number(this.params.pageType)] ? Number(this.params.pageType) : 0, counts: {}};
  private lists = lists.map(() => createRef<PagedList<OrgNotice>>());

  componentDidMount() {
    this.atEnd(() => this.call('callback'));
    void this.readCounts();
  }
  private readCounts = async () => {
    const {ok, data} = await this.latest('counts', ask('hy_zuriv_unread_notice_count', {is_org: 1}, {waits: true}));
    // A failed answer leaves the old counts standing, while a successful one without data clears
    // them.
    if (ok) this.setState({counts: data ?? {}});
  };
  /** What was served counts as read. */
  private served = () => void this.readCounts();

  /**
   * Does no more than change the index where there is no list: index 2 has no ref, and a list that
   * is not mounted has a null one.
   */
  private turn = (index: number) => {
    this.setState({index});
    const list = this.lists[index]?.current;
    void list?.reload();
    list?.toTop();
  };

  private drawTab = (index: number) => {
    const list = lists[index];
    if (!list)
      return (
        <HyOrgInteractionTabs
          countData={this.state.counts}
          currentIndex={Number(this.params.currentIndex) || 0}
          callback={this.served}
        />
      );
    const {title, type, Row} = list;
    return (
      <PagedList
        isLive
        silent
        ref={this.lists[index]}
        load={load}
        query={type}
        keyOf={() => undefined}
        renderRow={Row}
        onAnswer={({failure}) => failure === null && this.served()}
        style={s.bgc_w}
        empty={
          <EmptyDataView
            hideBtn
            promptText={`暂无${title}消息`}
            emptySource={{uri: `${hy_static_oss_url}empty_message.png`}}
          />
        }
      />
    );
  };

  render() {
    const {index, counts} = this.state;
    // A count that is absent or not a number adds 0: '2', undefined and 3 make 5.
    const talked = interactions.reduce((sum, {count}) => sum + (Number(counts[count]) || 0), 0);
    return (
      <View style={[s.flex1, s.bgc_bg]}>
        <NavBar title="消息" />
        <TabPages
          lazy
          titles={titles}
          counts={[counts.system_count, counts.order_count, talked]}
          index={index}
          onChange={this.turn}
          renderPage={this.drawTab}
          turn={counts}
        />
      </View>
    );
  }
}
