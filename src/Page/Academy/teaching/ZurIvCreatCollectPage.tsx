/*
 * Runs the form that creates a collection of lessons or edits an existing one, depending on
 * whether a collectionId came with the page. The load method yields a Collection, either blank or
 * converted from the server's record, and draw and foot render it. Fields write back through
 * record.edit, and send checks the whole form before it writes. Categories are read apart from the
 * record and live in state, so either may arrive first.
 */
import {Plus} from 'lucide-react-native';
import {Text, View} from 'react-native';
import {type Answer, ask, known} from '../../../api/ask';
import {BottomActionBar} from '../../../Component/BottomActionBar';
import {EmptyDataView, emptyType} from '../../../Component/EmptyDataView';
import {ChoiceRow, CountedText, FormCard, FormRow, TextRow} from '../../../Component/forms';
import {MoneyInput} from '../../../Component/MoneyInput';
import {NavBar} from '../../../Component/NavBar';
import {NoticeStrip} from '../../../Component/NoticeStrip';
import {RecordPage} from '../../../Component/RecordPage';
import {Touch} from '../../../Component/Touch';
import {chargeModel, type HyLessonItem} from '../../../model/academy';
import {PushToPage} from '../../../navigation';
import {added} from '../../../services/proof';
import * as s from '../../../style';
import {recordsIn} from '../../../util';
import type {LessonCategory} from '../home/api';
import {CropTile} from '../media/MediaTiles';
import type {StoredPicture} from '../media/media';
import type {TeacherRoutes} from '../teacherRoutes';
import type {CollectionForm} from './api';
import {CollectLessonItem} from './CollectLessonItem';
import {lessonCategories} from './categories';
import {FeeTypeDescModal} from './FeeTypeDescModal';
import {hasJoined, isListed, newOwner, type Owner, OwnerRows, ownerChecks, sentOwner} from './OwnerRows';

const feeTypes = [
  {value: chargeModel.BY_LESSON, label: '单节售卖'},
  {value: chargeModel.WHOLE, label: '整套售卖'},
];

/**
 * What the form edits, kept apart from the server's field names: collectionOf translates on the
 * way in and send on the way out.
 */
interface Collection {
  notice: string;
  /** The collection was under review or refused, so it is sent in again. */
  isAgain: boolean;
  /**
   * Not read from the record: both a blank and an edited collection start from newOwner.
   */
  owner: Owner;
  /** '' and 0: not chosen. */
  category: string;
  /**
   * 0 or one of the feeTypes values. It decides whether the price row shows and whether a price is
   * demanded and sent.
   */
  mode: number;
  /**
   * Kept as the typed text; send turns it into a number just to test it.
   */
  price: string;
  title: string;
  intro: string;
  cover?: StoredPicture;
  /**
   * The order counts, since send joins the ids in the order of this array.
   */
  lessons: HyLessonItem[];
}
/**
 * A function and not a constant, because newOwner looks at the member's role at the time of the
 * call, and each form needs a lessons array of its own.
 */
const blank = (): Collection => ({
  notice: '',
  isAgain: false,
  owner: newOwner(),
  category: '',
  mode: 0,
  price: '',
  title: '',
  intro: '',
  lessons: [],
});
/**
 * Turns the server's record into form values, with defaults for whatever is missing, so that an
 * empty record still gives a complete form.
 */
const collectionOf = (record: CollectionForm): Collection => {
  const {audit_status, img, collection_img_path, charge_model} = record;
  // The status may come as text, hence Number. With '3' and a reason the notice shows that reason
  // and the button reads 重新创建; with '2' the notice is empty and the button reads 创建.
  const isAgain = [1, 3].includes(Number(audit_status));
  // Anything but WHOLE, a missing value included, counts as sale by lesson. An edited collection
  // therefore has a mode from the start, and its price is taken over for WHOLE alone.
  const mode = Number(charge_model) === chargeModel.WHOLE ? chargeModel.WHOLE : chargeModel.BY_LESSON;
  return {
    notice: (isAgain && record.refuse_reason_txt) || '',
    isAgain,
    owner: newOwner(),
    category: String(record.cate_id ?? ''),
    mode,
    price: mode === chargeModel.WHOLE ? (record.price ?? '') : '',
    title: record.title ?? '',
    intro: record.desc_txt ?? '',
    cover: img ? {url: img, dir_path: collection_img_path ?? ''} : undefined,
    lessons: recordsIn(record.lession_list),
  };
};

/** Bundles lessons into a collection, or changes one. */
export default class ZurIvCreatCollectPage extends RecordPage<
  TeacherRoutes['ZurIvCreatCollectPage'],
  Collection,
  {categories: LessonCategory[]}
> {
  /**
   * Empty until the categories are read, and again when reading them yields nothing;
   * chooseCategory takes the empty list as its cue to read again.
   */
  state = {categories: [] as LessonCategory[]};
  /**
   * An empty text stands for a new collection. It must be declared before title, whose initialiser
   * reads it.
   */
  private id = String(this.params.collectionId || '');
  protected title = this.id ? '编辑课程合集' : '创建课程合集';

  /**
   * A new collection needs no request and is known at once. A failed answer is passed on
   * unchanged, and a successful one has its data converted.
   */
  protected load = async (): Promise<Answer<Collection>> => {
    if (!this.id) return known(blank());
    const answer = await ask('hy_special_edit_collection_detail', {collection_id: this.id});
    return answer.ok ? {...answer, data: collectionOf(answer.data ?? {})} : answer;
  };
  /**
   * Supplies words of its own when the failure came without a message.
   */
  protected failed(msg: string, isUnanswered?: boolean) {
    super.failed(msg || '获取合集数据失败', isUnanswered);
  }

  componentDidMount() {
    void this.readCategories();
  }
  private readCategories = async () =>
    this.setState({categories: (await this.latest('categories', lessonCategories())) ?? []});

  private chooseCategory = async (present: string) => {
    const {categories} = this.state;
    // With nothing to choose from, the tap reads the categories again instead of opening an empty
    // sheet; the member then has to tap once more.
    if (!categories.length) return void this.readCategories();
    // Ids become text here because the form holds the category as text and compares it that way.
    const options = categories.map(({category_id, name = ''}) => ({value: String(category_id), label: name}));
    const category = await this.oneOfMany('选择课程分类', options, {present});
    if (category) this.record.edit({category});
  };
  /**
   * Switching to sale by lesson leaves a typed price in the record, so it is back if the member
   * returns to WHOLE. Closing the sheet without a choice changes nothing.
   */
  private chooseMode = async (present: number) => {
    const mode = await this.oneOfMany('选择收费模式', feeTypes, {present});
    if (mode) this.record.edit({mode});
  };

  /**
   * Checks first, then asks canSave, then writes. An edit goes to one path with its collection_id,
   * a new collection to another.
   */
  private send = (collection: Collection) => {
    const {owner, category, mode, price, title, intro, cover, lessons} = collection;
    // A filled category is not enough: it must be among the categories now loaded. An id of '7'
    // that is not in the list fails, and so does any id while the list is empty.
    const isKnown = this.state.categories.some(({category_id}) => String(category_id) === category);
    // Each entry holds a condition, its message and mostly the field concerned. A price of '0'
    // fails for WHOLE, while sale by lesson passes without one. On an edit ownerChecks does not
    // insist on a teacher.
    const fine = this.checks([
      ...ownerChecks(owner, hasJoined(), !!this.id),
      [isKnown, '请选择合集分类', 'category'],
      [mode, '请选择收费模式', 'mode'],
      [mode !== chargeModel.WHOLE || Number(price) > 0, '请输入课程价格', 'price'],
      [title, '请输入合集标题', 'title'],
      [intro, '请输入合集简介', 'intro'],
      [lessons.length, '请添加课程'],
    ]);
    if (!fine || !this.canSave()) return;
    // Spreading false adds no key, so price is absent unless the mode is WHOLE. Lessons 12 and 7
    // are sent as '12,7', and a missing cover leaves img undefined.
    const sent = {
      cate_id: category,
      charge_model: mode,
      ...(mode === chargeModel.WHOLE && {price}),
      title,
      desc_txt: intro,
      lession_ids: lessons.map(({lession_id}) => lession_id).join(','),
      img: cover?.dir_path || undefined,
      ...sentOwner(owner, hasJoined()),
    };
    // Shared by both writes below, so that creating and editing report failure and success alike.
    const about = {
      cover: true,
      fails: '合集创建失败',
      done: ({msg}: {msg: string}) => this.finish({message: msg || '合集创建成功，已提交审核'}),
    };
    if (this.id)
      return void this.write({
        path: 'hy_special_edit_collection',
        params: {...sent, collection_id: this.id},
        ...about,
      });
    // For a new collection added receives the means to find it: a list to ask for, its rows, and
    // the title to match. One given to a florist, with ownership 0 and a teacher, appears in none
    // of the organisation's lists, so the plain params go out instead.
    void this.write({
      path: 'hy_special_add_collection',
      ...(isListed(owner)
        ? added(sent, {
            list: () => ask('hy_org_recruit_org_lession_collection', {page: 1, size: 20, type: 2}),
            rows: ({data}) => data,
            id: ({item_id}) => item_id,
            is: row => row.title === title,
          })
        : {params: sent}),
      ...about,
    });
  };

  /**
   * The collection is null as long as there is no record; the title bar is drawn even so.
   */
  protected head(collection: Collection | null) {
    return (
      <>
        <NavBar title={this.title} />
        <NoticeStrip text={collection?.notice} />
      </>
    );
  }

  /**
   * Draws from the record passed in and keeps no copies. The owner row shows for those who have
   * joined an organisation, the same condition that send hands to ownerChecks and sentOwner.
   */
  protected draw(collection: Collection) {
    const {owner, category, mode, price, title, intro, cover, lessons} = collection;
    const {categories} = this.state;
    const {edit} = this.record;
    return (
      <>
        <FormCard>
          {hasJoined() && <OwnerRows placeholder="请选择(必填)" owner={owner} onChange={next => edit({owner: next})} />}
          <ChoiceRow
            label="合集分类"
            required
            field="category"
            value={categories.find(({category_id}) => String(category_id) === category)?.name}
            placeholder="请选择（必选）"
            onPress={() => void this.chooseCategory(category)}
          />
          <ChoiceRow
            label="收费模式"
            required
            field="mode"
            onHelp={() => void this.dialog(FeeTypeDescModal, {})}
            value={feeTypes.find(({value}) => value === mode)?.label}
            placeholder="请选择（必选）"
            onPress={() => void this.chooseMode(mode)}
          />
          {mode === chargeModel.WHOLE && (
            <FormRow label="整套价格" required field="price" right={<Text style={[s.fs_14, s.c_6]}>元</Text>}>
              <MoneyInput
                sign="￥"
                placeholder="请输入(必填)"
                maxLength={6}
                value={price}
                onChangeText={text => edit({price: text})}
              />
            </FormRow>
          )}
          <TextRow
            label="合集标题"
            required
            field="title"
            placeholder="请输入（必填）"
            maxLength={32}
            value={title}
            onChange={text => edit({title: text})}
          />
        </FormCard>
        <FormCard title="合集简介" required>
          <CountedText
            field="intro"
            max={100}
            placeholder="请输入（必填，100字以内）"
            value={intro}
            onChange={text => edit({intro: text})}
          />
        </FormCard>
        <FormCard title="合集封面图">
          <View style={s.pv_12}>
            <CropTile
              name="封面图"
              picture={cover}
              onChange={picture => edit({cover: picture})}
              fails="上传失败，请重试"
            />
            <Text style={[s.fs_12, s.c_9, s.mt_8, {lineHeight: 18}]}>
              {'非必填，默认首节课程封面图\n建议尺寸≥288*516，格式jpg、png，文件大小≤5MB'}
            </Text>
          </View>
        </FormCard>
        <View>
          <View style={[s.flexRow, s.aCenter, s.between]}>
            <Text accessibilityRole="header" style={[s.fs_15, s.fw_m, s.c_3]}>
              合集内作品{lessons.length > 0 && `(${lessons.length})`}
              <Text style={s.c_t}> *</Text>
            </Text>
            <Touch
              label="添加课程"
              onPress={() => PushToPage('ZurIvLessonAddPage', {lessons, callback: chosen => edit({lessons: chosen})})}
              style={[s.flexRow, s.aCenter, s.minH, {gap: 2}]}
            >
              <Plus size={16} color={this.theme.color} />
              <Text style={[s.fs_14, this.theme.c_t]}>添加</Text>
            </Touch>
          </View>
          {lessons.length ? (
            <View style={[s.flexRow, s.flexWrap, {marginHorizontal: -12}]}>
              {lessons.map(lesson => (
                <CollectLessonItem
                  key={String(lesson.lession_id)}
                  data={lesson}
                  type="Delete"
                  delete={() => edit({lessons: lessons.filter(each => each !== lesson)})}
                />
              ))}
            </View>
          ) : (
            <EmptyDataView type={emptyType.LESSION} promptText="还没有添加课程" hideBtn style={{height: 240}} />
          )}
        </View>
      </>
    );
  }

  /**
   * The button sends the very collection this render was given, so it matches what draw shows.
   */
  protected foot(collection: Collection) {
    return (
      <View style={s.bgc_w}>
        <Text style={[s.fs_12, s.c_9, s.ta_c, s.ph_12, s.mt_8]}>
          <Text style={this.theme.c_t}>*</Text>上传成功后系统将在48小时内进行审核，审核通过后对外展示
        </Text>
        <BottomActionBar
          data={[{name: collection.isAgain ? '重新创建' : '创建', callback: () => this.send(collection)}]}
        />
      </View>
    );
  }
}
