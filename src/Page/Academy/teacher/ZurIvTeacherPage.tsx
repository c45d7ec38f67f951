/*
 * Loads one florist's record and shows it in a navigation bar, a header and a lesson list. The bar
 * and the header both offer the follow button and report to the same `followed`, which edits the
 * shared record so that the two agree. Scrolling the header sets how opaque the bar is. On one's
 * own page the background picture can also be replaced: it is cropped, saved, read again with the
 * record and then shown.
 */
import {createRef} from 'react';
import {ask} from '../../../api/ask';
import {AcademyShare, floristPage} from '../../../Component/academy/AcademyShare';
import type {FadingBar} from '../../../Component/FadingBar';
import {showPictures} from '../../../Component/ImagePagerModal';
import {NestedScrollView, NestedScrollViewHeader} from '../../../Component/NestedScrollView';
import {NetworkWarningTip} from '../../../Component/NetworkWarningTip';
import {RecordPage} from '../../../Component/RecordPage';
import {memberId as ownId} from '../../../globals';
import {HY_TEACHER_HOME} from '../../../host/events';
import {hy_static_oss_url} from '../../../host/settings';
import {toast} from '../../../host/toast';
import {haveLimit} from '../../../navigation';
import {store} from '../../../store';
import {getHyUserInfo} from '../../../store/hyUser';
import * as s from '../../../style';
import {isOn} from '../../../util';
import {cropPicture} from '../media/media';
import type {TeacherRoutes} from '../teacherRoutes';
import type {TeacherHome} from './api';
import {HyTeacherInfoHeader} from './HyTeacherInfoHeader';
import {HyTeacherLessonList} from './HyTeacherLessonList';
import {HyTeacherNavBar} from './HyTeacherNavBar';

/** A florist's home page in the academy: who it is and what it teaches. */
export default class ZurIvTeacherPage extends RecordPage<TeacherRoutes['ZurIvTeacherPage'], TeacherHome> {
  protected title = '花艺师主页';
  protected scrolls = false;
  /**
   * This has to stand above `storedAs`: class fields are set in order, and the storage key is
   * built from the id.
   */
  private id = String(this.params.memberId ?? '');
  protected storedAs = `TeacherInfo_${this.id}`;
  private bar = createRef<FadingBar>();
  private sheet = createRef<AcademyShare>();

  /**
   * A null `teacher_id` from the route is turned into undefined, the only empty form that the
   * request type accepts.
   */
  protected load = () =>
    ask('hy_teacher_teacher', {lk_member_id: this.id, teacher_id: this.params.teacher_id ?? undefined});
  protected failed(msg: string, isUnanswered?: boolean) {
    super.failed(msg || '信息获取失败，请稍后再试!', isUnanswered);
  }

  componentDidMount() {
    this.listen(HY_TEACHER_HOME, this.reload);
  }

  /** The answer to a tap; both of the page's buttons tell it. */
  private followed = (on: boolean) => {
    const {member} = this.record.value ?? {};
    // A report that matches the current state is dropped, so hearing the same tap twice can't move
    // the follower count twice.
    if (!member || isOn(member.is_follow) === on) return;
    // Without Number, a count held as text would be joined instead of added: '4' and 1 would give
    // '41', not 5. The lower bound keeps a count of 0 at 0 when a follow is withdrawn.
    const be_follow_num = Math.max(0, Number(member.be_follow_num) + (on ? 1 : -1));
    this.record.edit({member: {...member, is_follow: Number(on), be_follow_num}});
    this.record.saved();
  };
  private changed = () => {
    this.call('callback');
    void this.reload();
  };

  private get picture() {
    // An empty picture address falls back to the default background as a missing one does, which
    // `??` would not do.
    return this.record.value?.teacher?.teacher_home_img || `${hy_static_oss_url}hy_userCenter_bg.png`;
  }
  private showPicture = () => {
    // The first test keeps a page opened without a member id from counting as one's own, even if
    // `ownId` gave back an empty text.
    const isOwn = !!this.id && this.id === ownId();
    showPictures(
      [{url: this.picture}],
      0,
      isOwn && haveLimit('zuriv_edit_teacher_info') ? () => void this.changePicture() : undefined,
    );
  };
  private changePicture = async () => {
    // The crop keeps a ratio of 750 to 420 at full screen width: on a screen 375 wide the height
    // is 210.
    const picture = await this.latest('picture', cropPicture({height: (420 * s.SCREEN_WIDTH) / 750}));
    // Without a picture nothing is sent and the page stays as it is.
    if (!picture) return;
    void this.write({
      path: 'hy_user_userEdit',
      // If the name can't be read, the user is told here and undefined is handed back in place of
      // the params, so no request is built with a missing name.
      params: async () => {
        // The request needs the name too, so the newest one is read first.
        const {ok, data} = await ask('hy_user_centerV202011', {});
        if (!ok) toast('保存失败');
        return ok ? {teacher_img: picture.dir_path, member_name: data.member?.member_name} : undefined;
      },
      says: '保存成功',
      fails: '保存失败',
      reload: this.reload,
      done: () => {
        void store.dispatch(getHyUserInfo());
        // `showPicture` asks the `picture` getter when it runs, so it shows what the record holds
        // by then, not the picture from before the save.
        this.after(1, this.showPicture);
      },
    });
  };

  /**
   * The default lets a record without a `teacher` part be shared too. The florist's own picture
   * comes first, the page background only when that is missing or empty.
   */
  private share = ({teacher = {}}: TeacherHome) => {
    const {teacher_name, teacher_desc, teacher_img, teacher_home_img} = teacher;
    const picture = teacher_img || teacher_home_img;
    this.sheet.current?.show(floristPage({member_id: this.id, name: teacher_name, about: teacher_desc, picture}));
  };

  protected offline() {
    return <NetworkWarningTip callback={this.reload} />;
  }
  protected head(data: TeacherHome | null) {
    // Until there is data no bar is mounted and its ref is empty, hence the optional call in the
    // scroll handler.
    if (!data) return undefined;
    return (
      <HyTeacherNavBar
        ref={this.bar}
        data={data}
        share={() => this.share(data)}
        onFollow={this.followed}
        callback={this.changed}
      />
    );
  }
  protected draw(data: TeacherHome) {
    return (
      <>
        <NestedScrollView>
          <NestedScrollViewHeader
            stickyHeight={s.NavBarHeight}
            onScroll={({nativeEvent}) => this.bar.current?._setNaviAlpha(nativeEvent.contentOffset.y)}
          >
            <HyTeacherInfoHeader
              data={data}
              picture={this.picture}
              showBigImg={this.showPicture}
              onFollow={this.followed}
              callback={this.changed}
            />
          </NestedScrollViewHeader>
          <HyTeacherLessonList memberId={this.id} />
        </NestedScrollView>
        <AcademyShare ref={this.sheet} />
      </>
    );
  }
}
