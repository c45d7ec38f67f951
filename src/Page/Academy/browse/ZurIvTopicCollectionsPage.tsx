/*
 * Lists lesson collections, narrowed by a keyword, a category and a sort order. The three filters
 * live in the state and reach the list as `query`, which `load` joins with the page it is asked
 * for. Each answer holds adverts and ordinary rows apart; `rowsIn` joins them and marks the
 * adverts, and `isListed` relies on that mark. The categories load on their own, so the list does
 * not wait for them.
 */
import {createRef} from 'react';
import {View} from 'react-native';
import {ask} from '../../../api/ask';
import type {CameFrom} from '../../../api/contract';
import {LessonPriceLabel} from '../../../Component/academy/HyLessonCard';
import {lessonKey, openLesson} from '../../../Component/academy/lessons';
import {DropDownBar} from '../../../Component/DropDownBar';
import {EmptyDataView} from '../../../Component/EmptyDataView';
import {NavBar} from '../../../Component/NavBar';
import {NetworkWarningBar} from '../../../Component/NetworkWarningBar';
import Page from '../../../Component/Page';
import {PagedList} from '../../../Component/PagedList';
import {SearchBar} from '../../../Component/SearchBar';
import {HyIsSH} from '../../../globals';
import {Hy_Special_Lesson_List} from '../../../host/storageKeys';
import type {HyLessonItem} from '../../../model/academy';
import * as s from '../../../style';
import {recordsIn} from '../../../util';
import type {LessonCategory} from '../home/api';
import {LessonRow} from '../lesson/LessonRow';
import {lessonCategories} from '../teaching/categories';

interface State {
  keyword: string;
  cate_id: string;
  sort: string;
  categories: LessonCategory[];
}
/**
 * The values are sent as `sort`. The empty one stands for the default order and is also what
 * `isPlain` tests for.
 */
const sorts = [
  {value: '', label: '默认排序'},
  {value: '2', label: '最新上传'},
  {value: '3', label: '播放最多'},
];
/** Those of an advert stand first. */
const rowsIn = (data: unknown) => {
  const {special_adv_list, data: rows} = (data ?? {}) as Partial<CameFrom<'hy_special_get_special_list'>>;
  // The mark is added here because both kinds end up in one array. Two adverts and ten rows give
  // twelve entries, adverts first, of which `isListed` accepts ten.
  return [...recordsIn(special_adv_list).map(row => ({...row, isAdvert: true})), ...recordsIn(rows)];
};
const isListed = (row: HyLessonItem & {isAdvert?: boolean}) => !row.isAdvert;

/** Collections of lessons by their subject. */
export default class ZurIvTopicCollectionsPage extends Page<object, State> {
  state: State = {keyword: '', cate_id: '', sort: '', categories: []};
  private list = createRef<PagedList<HyLessonItem>>();

  async componentDidMount() {
    const categories = await this.latest('categories', lessonCategories());
    // Without a result the state keeps its empty array, and the menu offers only its fixed first
    // entry.
    if (categories) this.setState({categories});
  }
  /**
   * The page values are spread last, so nothing in `query` can replace them.
   */
  private load = (page: number, page_size: number, query: Pick<State, 'keyword' | 'cate_id' | 'sort'>) =>
    ask('hy_special_get_special_list', {...query, page, page_size});
  /**
   * Only changes the state; the request follows from the new `query` that the next draw hands to
   * the list.
   */
  private search = (keyword: string) => this.setState({keyword});
  /**
   * The callback given to `openLesson` looks up the list when it runs, not when the row is drawn,
   * and does nothing if the list is no longer mounted.
   */
  private draw = (collection: HyLessonItem) => (
    <LessonRow
      lesson={collection}
      onPress={() => openLesson(collection, () => void this.list.current?.readAgain())}
      foot={<LessonPriceLabel data={collection} />}
    />
  );

  render() {
    const {keyword, cate_id, sort, categories} = this.state;
    // Only the unfiltered list gets a storage key. With `sort` at '2', for example, `stored` is
    // undefined, so a filtered result is not kept in place of the plain one.
    const isPlain = !keyword && !cate_id && !sort;
    return (
      <View style={[s.flex1, s.bgc_bg]}>
        <NavBar title="专题合集" lineColor={s.colorClear} />
        <NetworkWarningBar netWorkChange={() => void this.list.current?.reload()} />
        <SearchBar searchText="搜索" callback={this.search} search={this.search} />
        <DropDownBar
          menus={[
            {
              title: '全部分类',
              options: [
                {value: '', label: '全部分类'},
                ...categories.map(({category_id, name = ''}) => ({value: String(category_id ?? ''), label: name})),
              ],
              value: cate_id,
              // The ids were turned into text for the options above, since `cate_id` is a string:
              // a category 7 is offered, compared and sent as '7'.
              onChange: chosen => this.setState({cate_id: chosen}),
            },
            {title: '默认排序', options: sorts, value: sort, onChange: chosen => this.setState({sort: chosen})},
          ]}
        >
          <PagedList
            isLive
            ref={this.list}
            load={this.load}
            query={{keyword, cate_id, sort}}
            rows={rowsIn}
            counts={isListed}
            keyOf={lessonKey}
            renderRow={this.draw}
            stored={isPlain ? Hy_Special_Lesson_List : undefined}
            // While an app store reviews the app, the list loads only when its reviewer asks for it.
            waits={HyIsSH}
            empty={<EmptyDataView hideBtn />}
          />
        </DropDownBar>
      </View>
    );
  }
}
