/*
 * Lists an organisation's classes with a search, filters, publishing and the actions on a row.
 * Filter and keyword live in the page's state and become the list's parameters, so changing them
 * changes what is asked for. Rows, the publishing page and finished actions lead back to `reload`,
 * which works through a ref to the list. The share sheet is also reached through a ref, and sits
 * outside the list.
 */
import {createRef} from 'react';
import {View} from 'react-native';
import {ask} from '../../../../api/ask';
import {behindHud} from '../../../../api/waiting';
import {AcademyShare} from '../../../../Component/academy/AcademyShare';
import {BottomActionBar} from '../../../../Component/BottomActionBar';
import {EmptyDataView, emptyType} from '../../../../Component/EmptyDataView';
import {LOAD_FAILED} from '../../../../Component/LoadStateView';
import {NavBar} from '../../../../Component/NavBar';
import Page from '../../../../Component/Page';
import type {PagedList} from '../../../../Component/PagedList';
import {SearchBar} from '../../../../Component/SearchBar';
import {toast} from '../../../../host/toast';
import {itemType} from '../../../../model/academy';
import {AuditStatus, type HyRecruitItem} from '../../../../model/enrolment';
import {PushToPage} from '../../../../navigation';
import * as s from '../../../../style';
import {entryOf} from '../../../../util';
import {SwipeRefreshList} from '../../SwipeRefreshList';
import {mayPublish} from '../publishing';
import {type moreType, runMoreAction, sharedRecruit} from '../recruitActions';
import type {EnrolmentRoutes} from '../routes';
import {HyRecruitFilterBar, type RecruitFilter} from './HyRecruitFilterBar';
import {HyRecruitManageItem} from './HyRecruitManageItem';
import {offerToShare} from './RecruitApprovedShareModal';

/** What the counters of the user centre lead to. */
const presets: Record<string, RecruitFilter> = {
  [itemType.ENROLLMENT_IN_PROGRESS]: {audit_status: '2', apply_status: '2'},
  [itemType.AUDIT_FAILED]: {audit_status: '3', apply_status: '0'},
  [itemType.PENDING_CLASSES]: {recruit_status: '1'},
  [itemType.BEGINNING_CLASS]: {recruit_status: '2'},
  [itemType.COMPLETED_CLASSES]: {recruit_status: '3'},
};
/** The review state of the rows, by the filter's value, for the rows do not tell it. */
const reviews: Record<string, number> = {1: AuditStatus.WAIT, 2: AuditStatus.SUCCESS, 3: AuditStatus.FAIL};
const rules = `1. 机构仅可发布真实有效的花艺培训招生信息，平台将在1个工作日内完成审核，审核通过后学员即可报名。

2. 开课后机构需保证教学质量；收费招生由系统在结课7天后自动结算。

3. 结课后学员可匿名评价机构。同一次招生中收到1个差评，1个月内不能发布招生；收到2个及以上差评，3个月内不能发布招生；收到5个及以上差评，平台将永久关闭招生权限。`;

interface State {
  filter: RecruitFilter;
  keyword: string;
  /**
   * Taken from the list's latest answer and used solely to decide whether the bottom button shows.
   */
  total: number;
}

/** The classes of the organisation. */
export default class ZurIvRecruitManagerPage extends Page<EnrolmentRoutes['ZurIvRecruitManagerPage'], State> {
  /**
   * The counter that led here sets the first filter: `ENROLLMENT_IN_PROGRESS` starts with '2' for
   * both review and registration, which the bar shows as 审核通过 and 报名中. Without a matching preset
   * the filter is empty and the bar shows 不限.
   */
  state: State = {filter: entryOf(presets, this.params.type) ?? {}, keyword: '', total: 0};
  private list = createRef<PagedList<HyRecruitItem>>();
  private sheet = createRef<AcademyShare>();
  /**
   * Looks the list up at the time of the call, so it can be handed out before the list exists and
   * does nothing while there is none.
   */
  private reload = () => void this.list.current?.reload();

  componentDidMount() {
    // Not awaited: the list loads without waiting for the offer.
    void offerToShare(this);
  }

  _toSearch = (keyword: string): void => this.setState({keyword});
  _checkPermission = (): void =>
    void this.once(async () => {
      // The request starts here and is passed on unsettled; `mayPublish` gets the promise, not its
      // result.
      const answer = behindHud(ask('hy_org_recruit_echek_org_recruit'));
      // Just an explicit false stops the way to the publishing page; any other result goes on.
      if ((await mayPublish(this, answer)) !== false) this._toPublish();
    });
  /**
   * The publishing page gets `reload` so that it can refresh this list.
   */
  _toPublish = (): void => PushToPage('ZurIvPublishEnrollmentPage', {callback: this.reload});

  /** Reads the class first, for its row does not tell whether it takes registrations and may be shared. */
  private act = (type: moreType, {recruit_id = ''}: HyRecruitItem) =>
    void this.once(async () => {
      const {ok, data, msg} = await this.latest('class', behindHud(ask('hy_org_recruit_recruit_dateil', {recruit_id})));
      // The server's own message comes first, the general one when it is missing or empty.
      if (!ok) return toast(msg || LOAD_FAILED);
      // Works on the class just read, not on the row, whose data may be older and lacks fields the
      // actions need.
      runMoreAction(this, type, data, {
        reload: () => this.list.current?.reload(),
        share: one => this.sheet.current?.show(sharedRecruit(one)),
        gone: this.reload,
      });
    });
  /**
   * The review is spread last and replaces whatever the row holds, even when it is undefined. With
   * the filter at '3' the rows read 审核不通过; with 不限 there is no entry in `reviews`, and the card
   * falls back to the word for the stage.
   */
  private draw = (data: HyRecruitItem, review: {audit_status?: number}) => (
    <HyRecruitManageItem data={{...data, ...review}} callback={this.reload} act={this.act} />
  );

  /**
   * An empty keyword is sent as undefined instead of an empty string. `total` becomes 0 when a
   * request fails or the answer carries no number, which hides the bottom button. An empty list
   * offers the same action through its own button, so both go through `_checkPermission`.
   */
  render() {
    const {filter, keyword, total} = this.state;
    return (
      <View style={[s.flex1, s.bgc_bg]}>
        <NavBar
          title="招生管理"
          showRightTouch
          rightText="招生须知"
          rightColor={this.theme.color}
          rightAction={() => void this.tell({title: '', text: rules, align: 'left', ok: '我知道了'})}
        />
        <View style={s.bgc_w}>
          <SearchBar placeholder="请搜索招生标题" onFind={this._toSearch} />
        </View>
        <HyRecruitFilterBar value={filter} callback={next => this.setState({filter: next})}>
          <SwipeRefreshList
            isLive
            ref={this.list}
            url="hy_org_recruit_org_recruit_list"
            params={{...filter, keyword: keyword || undefined}}
            keyOf={({recruit_id}) => recruit_id}
            rowState={() => ({audit_status: reviews[String(filter.audit_status)]})}
            renderRow={this.draw}
            onAnswer={({last, failure}) =>
              this.setState({total: failure === null ? Number((last as {total?: number} | null)?.total) || 0 : 0})
            }
            empty={
              <EmptyDataView
                type={emptyType.ENROLLMENT}
                promptText="当前暂无招生"
                btnText="发布招生"
                callback={this._checkPermission}
              />
            }
            contentStyle={{paddingBottom: 24}}
          />
        </HyRecruitFilterBar>
        {total > 0 && <BottomActionBar data={[{name: '发布招生', callback: this._checkPermission}]} />}
        <AcademyShare ref={this.sheet} />
      </View>
    );
  }
}
