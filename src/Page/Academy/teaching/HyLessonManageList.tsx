import {createRef} from 'react';
import {View} from 'react-native';
import {ask} from '../../../api/ask';
import {Acting} from '../../../Component/Acting';
import {HyLessonCard} from '../../../Component/academy/HyLessonCard';
import {EmptyDataView, emptyType} from '../../../Component/EmptyDataView';
import {PagedList} from '../../../Component/PagedList';
import type {PagedLoader} from '../../../Component/PagedLoader';
import {SearchBar} from '../../../Component/SearchBar';
import {type Mark, Selection, SelectionBar} from '../../../Component/Selection';
import {AppIsLogin} from '../../../globals';
import {toast} from '../../../host/toast';
import type {HyLessonItem} from '../../../model/academy';
import {haveLimit, PushToPage} from '../../../navigation';
import * as s from '../../../style';
import {HyLessonFilterBar, type LessonChoice, LessonItemType} from './HyLessonFilterBar';

interface Props {
  type: LessonItemType;
  /** A fee class that the list begins with. */
  lessonFeeType?: number;
  /** It stands in a main tab. */
  isTabBar?: boolean;
  /** Runs when something was changed here. */
  onChange?: () => void;
}
/** What can be done with the ticked ones: the code that is sent, and the state in which it leaves them. */
const shelf = {
  上架: {code: 1, is_sale: 1},
  下架: {code: 2, is_sale: 0},
} as const;
type ShelfAction = keyof typeof shelf;
const actions: Record<string, ShelfAction[]> = {'': ['上架', '下架'], 1: ['下架'], 2: ['上架']};
/** Neither in review nor refused. */
const hasPassed = ({audit_status}: HyLessonItem) => ![1, 3].includes(Number(audit_status));
/** Item codes of the batch request. */
const batchType = {[LessonItemType.SingleClass]: 1, [LessonItemType.CollectedClass]: 6} as const;

/** The lessons or collections that one runs, to find, to open and to put on the shelf or take off it together. */
export class HyLessonManageList extends Acting<Props, {keyword: string; filter: LessonChoice}> {
  state = {
    keyword: '',
    filter: (this.props.lessonFeeType ? {lession_type: String(this.props.lessonFeeType)} : {}) as LessonChoice,
  };
  private list = createRef<PagedList<HyLessonItem>>();
  private selection = new Selection<HyLessonItem>({
    idOf: ({item_id}) => item_id,
    onChange: () => this.forceUpdate(),
    allows: hasPassed,
    refuses: '课程审核通过后才可选中哦',
  });

  _getData = () => this.list.current?.reload();
  /** Reads the list after a change elsewhere, but not while lessons are ticked. */
  _refresh = () => this.selection.count || this.list.current?.reloadQuietly();

  private query() {
    const {keyword, filter} = this.state;
    const {cate_id = '', charge_model = '', lession_type = '', is_sale = '', filter_tab = ''} = filter;
    return {type: this.props.type, keyword, cate_id, charge_model, lession_type, is_sale, filter_tab};
  }
  private load = (page: number, size: number) => {
    // Loading the list from its beginning takes all ticks away.
    if (page === 1 && this.selection.isChoosing) this.selection.start();
    return ask('hy_org_recruit_org_lession_collection', {page, size, ...this.query()});
  };
  /** Shows the ticks as soon as one row can be ticked. */
  private answered = ({rows}: PagedLoader<HyLessonItem>) => {
    const has = haveLimit('hy_org_lession') && rows.some(hasPassed);
    if (has !== this.selection.isChoosing) this.selection[has ? 'start' : 'end']();
  };

  private changed = () => {
    void this._getData();
    this.props.onChange?.();
  };
  private search = (keyword: string) => this.setState({keyword});

  private batch = (rows: HyLessonItem[], action: string) => {
    const {code, is_sale} = shelf[action as ShelfAction];
    const others = rows.filter(row => Number(row.is_sale) !== is_sale);
    if (!others.length) {
      toast('操作成功');
      this.selection.start();
      return;
    }
    void this.write({
      path: 'hy_org_recruit_lession_batch_sale',
      params: {item_ids: others.map(({item_id}) => item_id).join(','), is_sale: code, type: batchType[this.props.type]},
      says: '操作成功',
      fails: '操作失败',
      reload: this._getData,
      done: () => this.props.onChange?.(),
    });
  };

  private drawRow = (lesson: HyLessonItem, {isChoosing, isSelect}: Mark) => (
    <HyLessonCard
      isOwn
      data={lesson}
      callback={this.changed}
      onTick={isChoosing ? () => this.selection.toggle(lesson) : undefined}
      isSelect={isSelect}
    />
  );

  private empty() {
    if (!AppIsLogin) return undefined;
    const isSingle = this.props.type === LessonItemType.SingleClass;
    return (
      <EmptyDataView
        type={emptyType.ENROLLMENT}
        btnText={isSingle ? '上传课程' : '创建合集'}
        callback={() =>
          PushToPage(isSingle ? 'ZurIvLessonUpLoadPage' : 'ZurIvCreatCollectPage', {callback: this.changed})
        }
      />
    );
  }

  render() {
    const {type, isTabBar} = this.props;
    const {keyword, filter} = this.state;
    return (
      <View style={s.flex1}>
        <SearchBar placeholder="请搜索课程关键词或花艺师昵称" onFind={this.search} containerStyle={s.bgc_w} />
        <HyLessonFilterBar
          type={type}
          value={filter}
          onChange={(field, code) => this.setState({filter: {...filter, [field]: code}})}
        >
          <PagedList
            ref={this.list}
            columns={2}
            load={this.load}
            query={{keyword, filter}}
            keyOf={({item_id}) => item_id}
            renderRow={this.drawRow}
            selection={this.selection}
            onAnswer={this.answered}
            empty={this.empty()}
            contentStyle={{paddingBottom: 12}}
          />
        </HyLessonFilterBar>
        <SelectionBar
          selection={this.selection}
          action={actions[filter.is_sale ?? ''] ?? []}
          onAction={this.batch}
          none="请选择要操作的课程"
          isInTab={isTabBar}
        />
      </View>
    );
  }
}
