/*
 * Lists classes, with ways to one's own registrations and to publishing a class. Answers pass
 * through `rows`, which gives nothing while `isReview` is set; when no rows are left, `loaded`
 * asks whether there are past classes, and the empty view then links to them. Publishing may
 * change the member's role before the form opens, and the old role has to be remembered on the
 * way. The rows, the registrations and the form all get `reload` as their callback, so that a
 * change there refreshes this list.
 */
import {UserRoundPlus} from 'lucide-react-native';
import {createRef} from 'react';
import {Image, StyleSheet, Text, View} from 'react-native';
import {ask} from '../../../api/ask';
import {EdgeDragButton} from '../../../Component/EdgeDragButton';
import {NavBar} from '../../../Component/NavBar';
import Page from '../../../Component/Page';
import type {PagedList} from '../../../Component/PagedList';
import {Touch} from '../../../Component/Touch';
import {isHyOrg} from '../../../globals';
import {imageUrl} from '../../../host/images';
import {NativeApi} from '../../../host/NativeApi';
import type {HyRecruitItem} from '../../../model/enrolment';
import {HyIdentityType} from '../../../model/userType';
import {haveLimit, PushToPage} from '../../../navigation';
import {changeIdentity} from '../../../services/member';
import {readReview} from '../../../services/storeReview';
import * as s from '../../../style';
import {recordsIn} from '../../../util';
import {EventName_AcademyTabShown} from '../events';
import {SwipeRefreshList} from '../SwipeRefreshList';
import {HyRecruitListItem} from './HyRecruitListItem';
import {becomeOrganisation, mayPublish} from './publishing';

interface State {
  /** The app store's reviewers see no classes. */
  isReview: boolean;
  /** There are classes that are over. */
  isShowHistory: boolean;
}

/** The classes that take learners, or will. */
export default class ZurIvRecruitListPage extends Page<object, State> {
  /**
   * Both start as false, so the list loads as usual until `readReview` has answered.
   */
  state: State = {isReview: false, isShowHistory: false};
  private list = createRef<PagedList<HyRecruitItem>>();
  private reload = () => void this.list.current?.reload();

  componentDidMount() {
    // The event names the tab that is shown; those for other tabs are passed over.
    this.listen(EventName_AcademyTabShown, page => {
      if (page === 'ZurIvRecruitListPage') void this.list.current?.readAgain();
    });
    // Asked on iOS only. The reload waits in the callback of `setState`, because `rows` reads
    // `isReview` when it sorts out an answer; a reload before that could bring the classes back.
    if (s.isIOS())
      void this.latest('review', readReview()).then(isReview => isReview && this.setState({isReview}, this.reload));
  }

  /**
   * An empty list here leads to the ordinary empty view, the same as when the server has no
   * classes.
   */
  private rows = (data: unknown) =>
    this.state.isReview ? [] : recordsIn((data as {data?: HyRecruitItem[]} | undefined)?.data);
  /**
   * The history is asked for only when no rows came. A missing total becomes NaN, and NaN > 0 is
   * false, so the link stays hidden; a failed request leaves the state as it was.
   */
  private loaded = async ({rows}: {rows: readonly HyRecruitItem[]}) => {
    if (rows.length) return;
    const {ok, data} = await this.latest('history', ask('hy_org_recruit_history_list'));
    if (ok) this.setState({isShowHistory: Number(data?.total) > 0});
  };
  /**
   * A field, so that the list gets the same function at each render.
   */
  private draw = (data: HyRecruitItem) => <HyRecruitListItem data={data} callback={this.reload} />;

  /**
   * Goes on only with a login; otherwise this callback does nothing.
   */
  private openOwn = () =>
    NativeApi.getLoginfo(isLogin => isLogin && PushToPage('ZurIvMyRegistrationPage', {callback: this.reload}));

  private publish = () =>
    this.once(async () => {
      // Has to be read before `becomeOrganisation`, which can change the role: `isHyOrg` is a live
      // import and would afterwards show the new one.
      const wasOrganisation = isHyOrg;
      if (!(await becomeOrganisation(this))) return;
      // Only a plain false ends it here; any other answer lets the form open.
      if ((await mayPublish(this)) === false) {
        // The form, which would end it, does not open.
        if (!wasOrganisation) void changeIdentity(HyIdentityType.HY_FLOWER_TEACHER);
        return;
      }
      // The form is told the earlier role, since from here on it is the form that ends a role
      // taken only for publishing.
      PushToPage('ZurIvPublishEnrollmentPage', {isBackIdentity: wasOrganisation, callback: this.reload});
    });

  render() {
    return (
      <View style={[s.flex1, s.bgc_bg]}>
        <NavBar
          title="招生信息列表"
          showRightTouch={!this.state.isReview && haveLimit('zuriv_train_apply')}
          rightText="我的报名"
          rightColor={this.theme.color}
          rightAction={this.openOwn}
        />
        <SwipeRefreshList
          isLive
          ref={this.list}
          url="hy_org_recruit_list"
          rows={this.rows}
          keyOf={({recruit_id}) => recruit_id}
          renderRow={this.draw}
          onAnswer={this.loaded}
          empty={this.empty()}
          contentStyle={{paddingBottom: 24}}
        />
        <EdgeDragButton
          // Folded, so that the button does not cover the number of free places in the rows.
          folded
          label="发布招生"
          onPress={this.publish}
          width={70}
          margin={20}
          bottom={s.isIOS() ? 180 : 160}
          icon={UserRoundPlus}
          style={[styles.publish, {backgroundColor: this.theme.color}]}
        >
          <UserRoundPlus size={22} color={s.colorW} />
          <Text style={[s.fs_11, s.c_w]}>发布招生</Text>
        </EdgeDragButton>
      </View>
    );
  }

  /**
   * Called in `render`, not handed over as a function, so a change of `isShowHistory` yields a new
   * element and the link appears.
   */
  private empty = () => (
    <View style={[s.center, styles.empty]}>
      <Touch
        onPress={() => PushToPage('ZurIvSearchResultPage', {learnCat: {name: '新上课程', type: 'Latest'}})}
        style={s.aCenter}
      >
        <Image source={{uri: imageUrl('empty_org.png')}} resizeMode="contain" style={{width: 270, height: 194}} />
        <Text style={[s.fs_14, s.c_6, s.mt_12]}>暂无相关招生信息，敬请期待</Text>
        <Text style={[s.fs_14, this.theme.c_t, styles.learn, {borderColor: this.theme.color}]}>先去学习课程</Text>
      </Touch>
      {this.state.isShowHistory && (
        <Touch onPress={() => PushToPage('ZurIvEnrollmentHistoryListPage')} style={[s.center, s.minH, s.mt_8]}>
          <Text style={[s.fs_14, s.c_6, {textDecorationLine: 'underline'}]}>查看往期招生</Text>
        </Touch>
      )}
    </View>
  );
}

/**
 * On a screen 800 high the empty view is at least 480 high, which leaves its content room to be
 * centred.
 */
const styles = StyleSheet.create({
  publish: {paddingHorizontal: 8, borderRadius: 35},
  empty: {minHeight: s.SCREEN_HEIGHT * 0.6},
  learn: {marginTop: 16, lineHeight: 34, paddingHorizontal: 20, borderWidth: 1, borderRadius: 18},
});
