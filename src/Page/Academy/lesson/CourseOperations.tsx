import {createRef} from 'react';
import {ask} from '../../../api/ask';
import {Acting} from '../../../Component/Acting';
import {HyShareOperateModal, ShareModalType} from '../../../Component/HyShareOperateModal';
import {ShareType} from '../../../Component/ShareModal';
import {AppIsLogin, hy_org_id, isHyOrg, memberId, Zq_Device_Id} from '../../../globals';
import {zq_image_default_url} from '../../../host/images';
import {NativeApi} from '../../../host/NativeApi';
import {HyH5Url, HyOrginalId} from '../../../host/settings';
import {toast} from '../../../host/toast';
import type {Code, HyLessonDetail, HyLessonItem} from '../../../model/academy';
import {PushToPage} from '../../../navigation';
import {isOn} from '../../../util';
import {collectDetailPath, collectLessonDetailPath, lessonDetailPath} from '../../../webProjects/paths';
import {isOwnCourse} from './lessonAccess';

interface Props {
  /** The lesson on show; '' on the page of a collection. */
  lessonId: string;
  /** Given: all that is done here is done to the collection. */
  collectionId?: string;
  /** Reads the course from the servers. */
  read: () => Promise<HyLessonItem | undefined>;
  /** Runs when the course was changed in a way that lists show. */
  onChange: () => void;
  /** Runs when the course was deleted or given away. */
  onGone: () => void;
}
/** Whether the viewer works as the organisation that the course belongs to. */
const isOwner = ({org_id}: HyLessonItem) => isHyOrg && Number(org_id) > 0 && String(org_id) === String(hy_org_id);
/** The host's codes for the places to share to. */
const hostPlaces: Partial<Record<ShareType, string>> = {
  [ShareType.TYPE_Moments]: '2',
  [ShareType.TYPE_QQ]: '4',
  [ShareType.TYPE_WEIBO]: '5',
};

/** What can be done with a lesson or a collection besides watching it: tell others, and for who runs it, all the rest. */
export class CourseOperations extends Acting<Props> {
  private sheet = createRef<HyShareOperateModal>();
  private course: HyLessonItem = {};
  private org: HyLessonDetail['org'];

  /** For who runs it; `share` opens it for everybody. */
  operate = (course: HyLessonItem, org: HyLessonDetail['org']): void =>
    this.open(course, org, isOwner(course) ? ShareModalType.showAll : ShareModalType.OnlyShowEdit);
  share = (course: HyLessonItem): void =>
    isOn(course.is_sale)
      ? this.open(course, undefined, ShareModalType.OnlyShowShare)
      : toast('该内容暂未对外展示，不能分享');
  /** Both in one sheet. */
  showAll = (course: HyLessonItem, org: HyLessonDetail['org']): void =>
    isOwner(course) || isOwnCourse(course) ? this.open(course, org, ShareModalType.showAll) : this.share(course);
  private open(course: HyLessonItem, org: HyLessonDetail['org'], type: ShareModalType) {
    Object.assign(this, {course, org});
    // A course that is not public cannot be shared: its link would lead nowhere.
    const isShared = isOn(course.is_sale) || type !== ShareModalType.showAll;
    this.sheet.current?._show(course, isShared ? type : ShareModalType.OnlyShowEdit, {org});
  }

  private chosen = (type: ShareType) => {
    const {lessonId, collectionId} = this.props;
    const callback = this.changed;
    if (type === ShareType.TYPE_EDIT && collectionId) PushToPage('ZurIvCreatCollectPage', {collectionId, callback});
    else if (type === ShareType.TYPE_EDIT) PushToPage('ZurIvLessonUpLoadPage', {id: lessonId, callback});
    else if (type === ShareType.TYPE_TOP) this.turnTop();
    else if (type === ShareType.TYPE_SHELF) this.turnShelf();
    else if (type === ShareType.TYPE_DELETE) this.remove();
    else if (type === ShareType.TYPE_CHANGE) this.pass();
    else this.shareTo(type);
  };

  private get ids(): {collection_id: Code} | {lession_id: Code} {
    const {lessonId, collectionId} = this.props;
    return collectionId ? {collection_id: collectionId} : {lession_id: lessonId};
  }
  private changed = async () => {
    this.props.onChange();
    return !!(await this.props.read());
  };

  private turnTop() {
    const wasTop = isOn(this.course.is_top);
    void this.write({
      path: this.props.collectionId ? 'hy_special_collection_top' : 'hy_lession_lession_top',
      params: this.ids,
      says: () => (wasTop ? '已取消置顶' : '置顶成功'),
      reload: this.changed,
    });
  }
  private turnShelf() {
    const {collectionId, lessonId} = this.props;
    const wasOn = isOn(this.course.is_sale);
    const common = {
      question: wasOn ? {text: '下架后将不对外展示\n请确认是否下架', ok: '确认'} : undefined,
      says: () => (wasOn ? '下架成功' : '上架成功'),
      reload: this.changed,
    };
    if (isOwner(this.course))
      void this.write({
        ...common,
        path: 'hy_org_recruit_lession_batch_sale',
        params: {item_ids: collectionId || lessonId, is_sale: wasOn ? 2 : 1, type: collectionId ? 6 : 1},
      });
    else
      void this.write({
        ...common,
        path: collectionId ? 'hy_special_collection_sale' : 'hy_lession_lession_sale',
        params: this.ids,
      });
  }
  private remove() {
    const {collectionId} = this.props;
    void this.write({
      path: collectionId ? 'hy_special_collection_del' : 'hy_lession_lession_del',
      params: this.ids,
      question: {
        text: collectionId
          ? '删除合集不会删除课程，删除后将无法恢复合集哦。请确认是否删除？'
          : '删除课程后将无法恢复哦。请确认是否删除？',
        ok: '确认',
      },
      says: () => '删除成功',
      // The course may be deleted already, so it is read again.
      refused: () => void this.changed(),
      done: () => {
        this.props.onChange();
        this.props.onGone();
      },
    });
  }
  private pass() {
    const goesBack = isOwner(this.course);
    // A course that is not on the shelf can be seen only by its florist after this, so the page closes.
    const isLeft = goesBack && !isOn(this.course.is_sale);
    void this.write({
      path: 'hy_org_recruit_lession_mv',
      params: {type: goesBack ? 2 : 1, ...this.ids},
      question: goesBack
        ? '当前课程归属暂时只能转移给原花艺师作者\n请确认是否将课程转出'
        : `请确认是否将该课程转移归属给\n机构【${this.org?.org_name || '我的机构'}】`,
      says: '操作成功',
      reload: this.changed,
      done: () => isLeft && this.props.onGone(),
    });
  }

  /** Shares it, and counts that once for each member. */
  private shareTo(type: ShareType) {
    const {lessonId, collectionId} = this.props;
    const {title, lession_name, lession_desc, desc_txt = '', lession_img, img, is_share} = this.course;
    if (AppIsLogin && memberId() && !isOn(is_share) && lessonId)
      void (
        collectionId
          ? ask('hy_special_collection_share', {collection_id: collectionId, share: type})
          : ask('hy_lession_share_lession_share', {lession_id: lessonId, share: type, device_id: Zq_Device_Id || ''})
      ).then(({ok}) => void (ok && this.props.read()));
    const path = !collectionId
      ? `${lessonDetailPath}${lessonId}`
      : lessonId
        ? collectLessonDetailPath(lessonId, collectionId)
        : `${collectDetailPath}${collectionId}`;
    const name = lession_name || title || 'Zinquo学院';
    const picture = lession_img || img || zq_image_default_url;
    const link = HyH5Url + path;
    const place = hostPlaces[type];
    if (place) NativeApi.shareLinkWithUrl(link, picture, place, name, lession_desc || '课程分享');
    else NativeApi.shareMiniProgram(HyOrginalId, path, picture, link, name, desc_txt);
  }

  render() {
    return <HyShareOperateModal ref={this.sheet} type="LessonDetail" callback={this.chosen} />;
  }
}
