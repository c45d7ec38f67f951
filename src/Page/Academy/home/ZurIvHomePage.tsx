/*
 * Fills the academy's home from three separate reads and a paged list of lessons below them. read
 * loads the blocks, each part setting its own share of the state, while the list asks for its
 * lessons with the filter that SelectHeaderView changes. readAgain repeats blocks and list after
 * events from elsewhere; refresh does so with the spinner and also reads the subjects. The index
 * answer can carry an invitation, which is put to the member in a dialog and answered to the
 * server.
 */
import {createRef} from 'react';
import {type ScrollView, View} from 'react-native';
import {ask} from '../../../api/ask';
import {HyLessonCard} from '../../../Component/academy/HyLessonCard';
import {lessonKey} from '../../../Component/academy/lessons';
import {CommonAlertModal} from '../../../Component/CommonAlertModal';
import {EmptyDataView} from '../../../Component/EmptyDataView';
import {NestedScrollView, NestedScrollViewHeader} from '../../../Component/NestedScrollView';
import {NetworkWarningBar} from '../../../Component/NetworkWarningBar';
import Page from '../../../Component/Page';
import type {PagedList} from '../../../Component/PagedList';
import {EventName_AcademyStudy, EventName_LoginStatusListener} from '../../../host/events';
import type {Code, HyLessonItem} from '../../../model/academy';
import type {HyRecruitItem} from '../../../model/enrolment';
import {store} from '../../../store';
import {getHyUserInfo} from '../../../store/hyUser';
import * as s from '../../../style';
import {recordIn, recordsIn} from '../../../util';
import {EventName_AcademyTabShown} from '../events';
import type {OrgRow} from '../organisation/api';
import {SwipeRefreshList} from '../SwipeRefreshList';
import {forgetLessonCategories} from '../teaching/categories';
import type {FamousTeacher, HyBanner, HyHomeEntry, HyInvitation} from './api';
import {HyHomeBanner} from './HyHomeBanner';
import {HyHomeEntryBar} from './HyHomeEntryBar';
import {HyHomeFamousBlock} from './HyHomeFamousBlock';
import {HyHomeRecommend} from './HyHomeRecommend';
import {HyHomeRecruitBlock} from './HyHomeRecruitBlock';
import {HyHomeSearchBar} from './HyHomeSearchBar';
import {type LessonFilter, NO_FILTER, SelectHeaderView} from './SelectHeaderView';

interface State {
  entry: HyHomeEntry[];
  banner: HyBanner[];
  recruit: HyRecruitItem[];
  recommended: HyLessonItem[];
  teachers: FamousTeacher[];
  orgs: OrgRow[];
  filter: LessonFilter;
  refreshing: boolean;
}
const MOST = 6;
const FAMOUS = 5;
/**
 * Stands outside the class so that the list is given the same function on every render.
 */
const drawLesson = (lesson: HyLessonItem) => <HyLessonCard data={lesson} />;

/** The academy's home: what is on, who teaches, and all lessons below. */
export default class ZurIvHomePage extends Page<object, State> {
  /**
   * The blocks start empty and draw nothing until they have rows, so the page fills from whichever
   * read answers first.
   */
  state: State = {
    entry: [],
    banner: [],
    recruit: [],
    recommended: [],
    teachers: [],
    orgs: [],
    filter: NO_FILTER,
    refreshing: false,
  };
  private page = createRef<ScrollView>();
  private list = createRef<PagedList<HyLessonItem>>();
  private select = createRef<SelectHeaderView>();
  /**
   * The organisation whose invitation is being asked or was closed without an answer. It is not
   * part of the state, since nothing drawn depends on it.
   */
  private invited?: Code;

  componentDidMount() {
    void this.read();
    this.atEnd(forgetLessonCategories);
    this.listen(EventName_LoginStatusListener, () => void this.read());
    // Other screens may have bought, liked or studied something that shows here.
    this.keepFresh(this.readAgain);
    this.listen(EventName_AcademyStudy, this.readAgain);
    // The event tells which page came on show, and only this page's own name leads to a new read.
    this.listen(EventName_AcademyTabShown, page => page === 'ZurIvHomePage' && this.readAgain());
  }

  /** Loads all blocks side by side; one that fails keeps its old content. */
  private read = () => Promise.all([this.readIndex(), this.readRecommended(), this.readFamous()]);
  /**
   * Neither part is waited for, and the spinner stays off, so content is replaced quietly while
   * the member goes on using the page.
   */
  private readAgain = () => {
    void this.read();
    void this.list.current?.readAgain();
  };
  private readIndex = async () => {
    const {ok, data} = await this.latest('index', ask('hy_zuriv_index_home'));
    if (!ok) return;
    // Not awaited, as the dialog may stay open for long. Otherwise the blocks below would not be
    // set, and the spinner of refresh would keep turning, until the member had answered.
    void this.askInvited(recordIn(data?.invitation));
    this.setState({
      entry: recordsIn(data?.entry),
      banner: recordsIn(data?.banner),
      recruit: recordsIn(data?.recruit),
    });
  };
  /** Asks whether the member accepts the invitation. Closed without an answer, the question comes again next time. */
  private askInvited = async ({org_id = '', org_name = ''}: HyInvitation) => {
    // Each good index answer comes through here, so the same invitation is met again on every
    // reload. It is passed over while invited holds its id; one from another organisation gets
    // through.
    if (!org_id || this.invited === org_id) return;
    // Set before the dialog is awaited, or a reload in the meantime would open a second dialog for
    // the same organisation.
    this.invited = org_id;
    const accepts = await this.dialog(CommonAlertModal, {
      title: '机构邀请',
      contentText: `「${org_name}」邀请您成为机构的花艺师。接受后您会出现在机构的花艺师名单中，可随时退出。`,
      okText: '确认接受',
      cancelText: '拒绝',
    });
    // undefined is a dialog closed without a choice and must be kept apart from false, a refusal,
    // which is sent as is_accept 0. Returning here leaves invited set, so later reloads do not
    // bring the same question back at once.
    if (accepts === undefined) return;
    await this.write({
      path: 'hy_org_recruit_answer_invite',
      params: {org_id, is_accept: accepts ? 1 : 0},
      says: accepts ? '您已加入机构' : '已拒绝',
      reload: this.readAgain,
      // The member's details live in the store and not in this page's state, so reload does not
      // cover them and they are fetched separately.
      done: () => void store.dispatch(getHyUserInfo()),
    });
    // The question may come again, for an answer that did not reach the server or for a new invitation.
    this.invited = undefined;
  };
  private readRecommended = async () => {
    const {ok, data} = await this.latest('recommended', ask('hy_org_recruit_get_lession_hq_rmd', {size: MOST}));
    // The answer is cut as well, so the block keeps to its limit even if more arrive: eight
    // lessons become six, which HyHomeRecommend shows as three pages.
    if (ok) this.setState({recommended: recordsIn(data).slice(0, MOST)});
  };
  /**
   * Also runs by itself, as the callback of HyHomeFamousBlock, so a change to an organisation does
   * not reload the other blocks.
   */
  private readFamous = async () => {
    const [teachers, orgs] = await this.latest(
      'famous',
      Promise.all([
        ask('hy_teacher_teacher_list', {size: FAMOUS, page: 1, sort: 3}),
        ask('hy_org_org_list', {size: FAMOUS, page: 1}),
      ]),
    );
    // Both lists are set together or not at all. If one request fails, the good answer of the
    // other is dropped too, and the block goes on showing teachers and organisations from one and
    // the same read.
    if (teachers.ok && orgs.ok)
      this.setState({teachers: recordsIn(teachers.data?.data), orgs: recordsIn(orgs.data?.data)});
  };

  /**
   * Runs when the page is pulled down and when NetworkWarningBar reports a change.
   */
  private refresh = async () => {
    this.setState({refreshing: true});
    // The subjects are read on the side, so a slow answer for them does not hold the spinner.
    void this.select.current?.read();
    try {
      await Promise.all([this.read(), this.list.current?.reload()]);
    } finally {
      // Stands in finally so that the spinner also goes away when one of the reads throws.
      this.setState({refreshing: false});
    }
  };
  /** Scrolls to the lessons, so that an open menu has room below it. */
  private toLessons = (isOpen: boolean) => {
    // The lessons are the last part of the page, so its end is where they have the most room.
    // Closing a menu leaves the page where it is.
    if (isOpen) this.page.current?.scrollToEnd({animated: true});
  };

  /**
   * The filter is passed on twice, to SelectHeaderView as the value to show and to the list as its
   * request parameters, so a pick changes both through one setState. The list is a child of
   * SelectHeaderView because the menus drop over it.
   */
  render() {
    const {entry, banner, recruit, recommended, teachers, orgs, filter, refreshing} = this.state;
    return (
      <View style={[s.flex1, s.bgc_bg]}>
        <HyHomeSearchBar />
        <NetworkWarningBar netWorkChange={() => void this.refresh()} />
        <NestedScrollView ref={this.page} refreshing={refreshing} onRefresh={() => void this.refresh()}>
          <NestedScrollViewHeader>
            <HyHomeEntryBar data={entry} />
            <HyHomeBanner banners={banner} />
            <HyHomeRecommend lessons={recommended} />
            <HyHomeRecruitBlock data={recruit} />
            <HyHomeFamousBlock teachers={teachers} orgs={orgs} callback={() => void this.readFamous()} />
          </NestedScrollViewHeader>
          <SelectHeaderView
            ref={this.select}
            value={filter}
            onChange={value => this.setState({filter: value})}
            onToggle={this.toLessons}
          >
            <SwipeRefreshList
              ref={this.list}
              url="hy_lession_index_list"
              params={filter}
              keyOf={lessonKey}
              renderRow={drawLesson}
              columns={2}
              isStill
              empty={<EmptyDataView hideBtn style={{height: 320}} />}
            />
          </SelectHeaderView>
        </NestedScrollView>
      </View>
    );
  }
}
