/*
 * Runs the form that uploads a lesson or edits one, depending on the id the page was given. Three
 * reads supply it: the lesson through load, and the categories and labels into state; labels are
 * ticked once both they and the lesson are there. Fields write through record.edit, and send
 * checks the form, uploads a new video and then writes the lesson. While the upload runs,
 * isUploading locks the fields and removes the submit button. Members without certification are
 * led to it at the start and again when the server refuses.
 */
import {createRef} from 'react';
import {Text, View} from 'react-native';
import {type Answer, ask, known} from '../../../api/ask';
import {BottomActionBar} from '../../../Component/BottomActionBar';
import {ChoiceRow, CountedText, FieldView, FormCard, FormRow, TextRow} from '../../../Component/forms';
import {MoneyInput} from '../../../Component/MoneyInput';
import {NavBar} from '../../../Component/NavBar';
import {NoticeStrip} from '../../../Component/NoticeStrip';
import {RecordPage} from '../../../Component/RecordPage';
import type {Choices} from '../../../Component/screen/ChoiceSheet';
import {Touch} from '../../../Component/Touch';
import {ZqUserType} from '../../../globals';
import {AppPMType} from '../../../host/HostApi';
import {NativeApi} from '../../../host/NativeApi';
import {toast} from '../../../host/toast';
import {lessonType} from '../../../model/academy';
import {isVideo, ToolType} from '../../../model/pickedMedia';
import {floristGate, organisationGate} from '../../../services/academy';
import {hasPermission} from '../../../services/permissions';
import {added} from '../../../services/proof';
import * as s from '../../../style';
import {recordsIn, splice} from '../../../util';
import type {LessonCategory} from '../home/api';
import {CropTile, MediaTiles} from '../media/MediaTiles';
import {keptFilm, type MediaItem, type StoredPicture, sendMedia} from '../media/media';
import type {TeacherRoutes} from '../teacherRoutes';
import type {LessonForm, LessonLabel} from './api';
import {lessonCategories} from './categories';
import {HySelectModal} from './HySelectModal';
import {hasJoined, isListed, newOwner, type Owner, OwnerRows, ownerChecks, sentOwner} from './OwnerRows';
import {PictureNote} from './PictureNote';

/** The platform's review of a lesson. */
export const LessonAuditState = {DEFAULT: 0, AUDITING: 1, SUCCESS: 2, FAIL: 3, REMOVE: 4} as const;
/**
 * Only these two states have words; for the others lessonOf leaves the notice empty.
 */
const reviewWords: Record<number, string> = {
  [LessonAuditState.AUDITING]: '审核中，请耐心等待',
  [LessonAuditState.FAIL]: '审核不通过，请重新上传',
};
const types = [
  {value: lessonType.COMMON, label: '免费课程'},
  {value: lessonType.VIP, label: 'VIP课程'},
  {value: lessonType.BOUTIQUE, label: '精品课程'},
];
/**
 * Serves both as the flag that rows and tiles are locked and as the words a tap then shows.
 */
const LOCKED = '正在上传，无法操作';
/**
 * Used for the field's maximum and for the toast in draw; the toast and the placeholder spell out
 * 100 themselves and have to change with it.
 */
const LONGEST_INTRO = 100;

/**
 * What the form edits, under names of its own: lessonOf translates from the server's record and
 * send translates back.
 */
interface Lesson {
  notice: string;
  owner: Owner;
  /** '' and 0: not chosen. */
  category: string;
  /**
   * One of the types above. BOUTIQUE alone brings up the price row and demands a price above 0.
   */
  type: number;
  price: string;
  title: string;
  intro: string;
  /**
   * The ids of the labels as text, matched against label_id after String.
   */
  labels: string[];
  cover?: StoredPicture;
  /**
   * Holds a film already on the server as well as one newly picked; send tells them apart by
   * stored.
   */
  videos: MediaItem[];
}
const blank = (): Lesson => ({
  notice: '',
  owner: newOwner(),
  category: '',
  type: 0,
  price: '',
  title: '',
  intro: '',
  labels: [],
  videos: [],
});
/**
 * Converts the server's record and fills every gap, so that an empty record still makes a complete
 * form. Numbers that come as text are converted, and a category id of 0 or '0' becomes '', meaning
 * not chosen.
 */
const lessonOf = (record: LessonForm): Lesson => {
  // The default of 0 keeps the look-up in reviewWords valid for a record without a status. A
  // refused lesson shows the refusal reason if there is one, else the fixed words; status 2 shows
  // nothing.
  const {audit_status = 0, refuse_reason_txt, lession_img, lession_img_path, video_url} = record;
  return {
    notice: reviewWords[audit_status] && (refuse_reason_txt || reviewWords[audit_status]),
    owner: {ownership: Number(record.is_org) || 0},
    category: Number(record.lession_category_id) ? String(record.lession_category_id) : '',
    type: Number(record.lession_type) || 0,
    price: record.lession_price ?? '',
    title: record.lession_name ?? '',
    intro: record.lession_desc ?? '',
    labels: splice(record.lession_labels),
    cover: lession_img ? {url: lession_img, dir_path: lession_img_path ?? ''} : undefined,
    videos: video_url ? [keptFilm(video_url, video_url)] : [],
  };
};

const typeNote = {picture: 'hy_uploadLesson_price_desc.png?v=1', height: 119};
const priceNote = {
  heading: '价格参考',
  caption: '商品规格及价格',
  picture: 'hy_chart_reference_price.png',
  height: 254,
};

interface State {
  categories: LessonCategory[];
  /**
   * Copies of the server's labels with a tick added. HySelectModal and tickLabels both write
   * isSelect into these objects.
   */
  labels: (LessonLabel & {isSelect?: boolean})[];
  /**
   * Set when the media are about to be sent and cleared after the write, whatever its outcome.
   */
  isUploading: boolean;
}

/** Uploads a lesson for review, or changes one. */
export default class ZurIvLessonUpLoadPage extends RecordPage<TeacherRoutes['ZurIvLessonUpLoadPage'], Lesson, State> {
  state: State = {categories: [], labels: [], isUploading: false};
  /**
   * A missing, zero or non-numeric id becomes '' and means a new lesson, while 12 becomes '12'. It
   * must stand before title, which reads it.
   */
  private id = Number(this.params.id) > 0 ? String(this.params.id) : '';
  protected title = this.id ? '编辑课程' : '上传课程';
  private labelSheet = createRef<HySelectModal>();

  /**
   * A new lesson starts from blank values without a request. A failed answer is returned as it
   * came.
   */
  protected load = async (): Promise<Answer<Lesson>> => {
    if (!this.id) return known(blank());
    const answer = await ask('hy_edit_lession_detail', {lession_id: this.id});
    return answer.ok ? {...answer, data: lessonOf(answer.data ?? {})} : answer;
  };

  /**
   * Neither list is awaited, and the form can be drawn before they arrive: until then the category
   * and label rows show their placeholders.
   */
  componentDidMount() {
    void this.readCategories();
    void this.readLabels();
    this.after(0.3, () => this.beginsWith(this.leadToCertification));
  }
  /**
   * Tells what is missing for the certification and leads there. Members who decline can fill in the form all the same.
   */
  private leadToCertification = () => {
    // Organisations and florists pass through different gates, though both ask through this page's
    // confirm.
    const gate = {confirm: this.confirm};
    void (ZqUserType === 'HYORG' ? organisationGate('上传课程', gate) : floristGate(gate));
  };
  private readCategories = async () =>
    this.setState({categories: (await this.latest('categories', lessonCategories())) ?? []});
  private readLabels = async () => {
    const {data} = await this.latest('labels', ask('hy_get_lession_label', {}, {waits: true}));
    // The labels are copied because ticks are written into them. tickLabels runs as the callback
    // of setState since it reads the labels from state, where they would not be found any earlier.
    this.setState({labels: recordsIn(data).map(label => ({...label}))}, this.tickLabels);
  };
  /**
   * The other occasion for ticking: if the labels came first, there was no lesson yet to compare
   * them with.
   */
  protected loaded = () => this.tickLabels();
  /** Ticks the lesson's labels; called after the lesson and after the list of labels, whichever comes last. */
  private tickLabels = () => {
    const {labels} = this.state;
    // A lesson with labels '3' and '7' ticks the label whose id is 7 or '7' and unticks the rest.
    // Without a record isSelect becomes undefined, which counts as not ticked.
    for (const label of labels) label.isSelect = this.record.value?.labels.includes(String(label.label_id));
  };

  /**
   * Whether the member has to say whose the lesson is: those who joined an organisation, but not
   * an organisation's own account. The answer governs the row, the check and what is sent alike;
   * when it is false, sentOwner sends is_org 0.
   */
  private get isAsked() {
    return hasJoined() && ZqUserType !== 'HYORG';
  }
  /**
   * Empty text means free, so the value works as a condition and as a message.
   */
  private get locked() {
    return this.state.isUploading ? LOCKED : '';
  }
  /**
   * F ties the options to the field, so a type cannot end up as a category. A sheet closed without
   * a choice leaves the record alone; 0 and '' mean not chosen and are not taken either.
   */
  private choose = async <F extends 'category' | 'type'>(title: string, options: Choices<Lesson[F]>, field: F) => {
    const chosen = await this.oneOfMany(title, options, {present: this.record.value?.[field]});
    if (chosen) this.record.edit({[field]: chosen});
  };
  /**
   * Returns a handler that looks at the lock when tapped, not when drawn, so a tap during an
   * upload gets the message even from an older render.
   */
  private tap = (open: () => void) => () => {
    if (this.locked) toast(this.locked);
    else open();
  };

  /** Whether the app may read the album; otherwise offers to open the phone's settings. */
  private mayPick = async () => {
    if (await hasPermission(AppPMType.ALBUM)) return true;
    const text = s.isIOS() ? '请允许Zinquo使用您的相册权限' : '请允许Zinquo使用您的媒体与文件';
    if (await this.confirm({title: '提示', text, ok: '去开启权限'})) NativeApi.gotoSystemSetting();
    // False even when the member goes off to the settings, as the permission is not known to be
    // granted by then. The next tap asks again.
    return false;
  };

  /**
   * The order matters: the checks and canSave come before anything is uploaded, so an incomplete
   * form costs no transfer. The write then takes params as a function, and the lock is lifted at
   * the end.
   */
  private send = async (lesson: Lesson) => {
    const {category, type, price, title, intro, labels, cover, videos, owner} = lesson;
    const {id, isAsked} = this;
    // The cover is judged by dir_path and not by its url, because the path is what is sent. A
    // video kept from an earlier upload satisfies the last check, and a price of '0' fails for
    // BOUTIQUE.
    const fine = this.checks([
      ...ownerChecks(owner, isAsked, !!id),
      [category, '请选择课程分类', 'category'],
      [type, '请选择课程类型', 'type'],
      [type !== lessonType.BOUTIQUE || Number(price) > 0, '请输入课程价格', 'price'],
      [title, '请输入课程标题', 'title'],
      [intro, '请输入课程简介', 'intro'],
      [cover?.dir_path, '请上传封面图', 'cover'],
      [videos.length, '请上传课程视频', 'video'],
    ]);
    if (!fine || !this.canSave()) return;
    // Videos that still have to be uploaded. When an edit leaves the film alone this is empty, and
    // the names and duration are left out below.
    const fresh = videos.filter(item => isVideo(item) && !item.stored);
    // A function, so that the upload begins when the write asks for its parameters and not before.
    // If sendMedia gives nothing, neither does this, and there is no half-filled set of fields.
    const params = async () => {
      this.setState({isUploading: true});
      const sent = await sendMedia(fresh);
      return (
        sent && {
          is_many: 0 as const,
          lession_id: id || 0,
          lession_name: title,
          lession_category_id: category,
          lession_type: type,
          lession_labels: labels.join(','),
          lession_price: price,
          lession_desc: intro,
          lession_img: cover?.dir_path,
          // Without a new video these fields are left out, and the lesson keeps its own.
          ...(fresh.length > 0 && {video_url: sent.names.join(','), duration: sent.duration}),
          ...sentOwner(owner, isAsked),
        }
      );
    };
    try {
      // An edit already has its id, and a lesson given to a florist is in none of the
      // organisation's lists, so both pass params directly. Any other new lesson goes through
      // added, which is told to look among the first 20 of one's own lessons for one with the same
      // title.
      await this.write({
        path: id ? 'hy_edit_lession' : 'hy_lession_add_lesson',
        ...(id || !isListed(owner)
          ? {params}
          : added(params, {
              list: () => ask('hy_lession_getUserLession', {page: 1, limit: 20, is_myself: 1}),
              rows: ({list}) => list,
              id: ({lession_id}) => lession_id,
              is: ({lession_name}) => lession_name === title,
            })),
        cover: '上传中',
        busy: LOCKED,
        fails: '上传失败',
        // The server refuses members who are not certified, so they are led to the certification.
        refused: this.leadToCertification,
        done: ({msg}) => this.finish({message: msg || '提交审核成功'}),
      });
    } finally {
      // Runs after success, failure or an exception, since otherwise the form would stay locked.
      // After a success finish may have closed the page, and then there is no state left to set.
      if (!this.gone) this.setState({isUploading: false});
    }
  };

  /**
   * Also drawn without a lesson, when the record is not there yet; the notice is then undefined.
   */
  protected head(lesson: Lesson | null) {
    return (
      <>
        <NavBar title={this.title} />
        <NoticeStrip text={lesson?.notice} />
      </>
    );
  }

  protected draw(lesson: Lesson) {
    const {category, type, price, title, intro, labels: chosen, cover, videos, owner} = lesson;
    const {categories, labels} = this.state;
    const {edit} = this.record;
    // Read once per render, so all rows agree. Inputs take the boolean, while the tiles and the
    // owner rows take the text and can say why they do not respond.
    const {locked} = this;
    const editable = !locked;
    // The form holds the category as text, so ids are converted before they are compared or
    // offered.
    const idOf = ({category_id}: LessonCategory) => String(category_id);
    return (
      <>
        <FormCard>
          {this.isAsked && <OwnerRows owner={owner} onChange={next => edit({owner: next})} locked={locked} />}
          <ChoiceRow
            label="课程分类"
            required
            field="category"
            value={categories.find(one => idOf(one) === category)?.name}
            placeholder="请选择(必选)"
            onPress={this.tap(() => {
              // An empty list is read again rather than shown, as with the labels further down;
              // the member taps once more to choose.
              if (!categories.length) return void this.readCategories();
              void this.choose(
                '选择课程分类',
                categories.map(one => ({value: idOf(one), label: one.name ?? ''})),
                'category',
              );
            })}
          />
          <ChoiceRow
            label="课程类型"
            required
            field="type"
            onHelp={() => void this.dialog(PictureNote, typeNote)}
            value={types.find(({value}) => value === type)?.label}
            placeholder="请选择(必选)"
            onPress={this.tap(() => void this.choose('选择类型', types, 'type'))}
          />
          {type === lessonType.BOUTIQUE && (
            <FormRow
              label="课程价格"
              required
              field="price"
              right={
                <Touch hitSlop={10} onPress={() => void this.dialog(PictureNote, priceNote)}>
                  <Text style={[s.fs_12, this.theme.c_t]}>查看参考价格</Text>
                </Touch>
              }
            >
              <MoneyInput
                sign="￥"
                placeholder="请输入价格(必填)"
                maxLength={6}
                editable={editable}
                value={price}
                onChangeText={text => edit({price: text})}
              />
            </FormRow>
          )}
          <TextRow
            label="课程标题"
            required
            field="title"
            placeholder="请输入(必填)"
            maxLength={30}
            editable={editable}
            value={title}
            onChange={text => edit({title: text})}
          />
          <ChoiceRow
            label="课程标签"
            value={labels
              .filter(({label_id}) => chosen.includes(String(label_id)))
              .map(({label_name}) => label_name)
              .join(',')}
            placeholder="请选择(非必选)"
            onPress={this.tap(() => (labels.length ? this.labelSheet.current?._show() : void this.readLabels()))}
          />
        </FormCard>
        <FormCard title="课程简介" required>
          <CountedText
            field="intro"
            max={LONGEST_INTRO}
            placeholder="请输入(必填，100字以内)"
            editable={editable}
            value={intro}
            onChange={text => {
              edit({intro: text});
              // Speaks up when the text reaches the limit, not at every change there: going from
              // 99 to 100 characters shows the toast, and a change from 100 to 100 does not. intro
              // is still the value before this edit.
              if (text.length >= LONGEST_INTRO && intro.length < LONGEST_INTRO) toast('文字输入上限限制100');
            }}
          />
        </FormCard>
        <FieldView field="cover">
          <FormCard title="课程封面图" required>
            <View style={s.pv_12}>
              <CropTile
                name="封面图"
                picture={cover}
                onChange={picture => edit({cover: picture})}
                fails="上传失败，请重试"
                admits={this.mayPick}
                locked={locked}
              />
              <Text style={[s.fs_12, s.c_9, s.mt_8]}>建议尺寸≥288*516，格式jpg、png，文件大小≤5MB</Text>
            </View>
          </FormCard>
        </FieldView>
        <FieldView field="video">
          <FormCard title="课程视频" required>
            <View style={s.pv_12}>
              <MediaTiles
                only={ToolType.Videos}
                items={videos}
                max={1}
                onChange={items => edit({videos: items})}
                locked={locked}
              />
              <Text style={[s.fs_12, s.c_9, s.mt_8, {lineHeight: 18}]}>
                {'视频大小≤100MB，建议尺寸16:9\n视频过大时建议使用ZinquoPC网页版上传哦'}
              </Text>
            </View>
          </FormCard>
        </FieldView>
        <HySelectModal
          ref={this.labelSheet}
          title="选择课程标签"
          data={labels}
          callback={tags => edit({labels: tags.map(({label_id}) => String(label_id))})}
        />
      </>
    );
  }

  protected foot(lesson: Lesson) {
    // Without the button a second submit cannot be started while the upload runs.
    if (this.state.isUploading) return null;
    return (
      <View style={s.bgc_w}>
        <Text style={[s.fs_12, s.c_9, s.ta_c, s.ph_12, s.mt_8]}>
          上传成功后系统将在48小时内进行审核，审核通过后对外展示
        </Text>
        <BottomActionBar data={[{name: '提交', callback: () => void this.send(lesson)}]} />
      </View>
    );
  }
}
