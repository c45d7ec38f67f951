/*
 * Puts three lists of an activity's goods behind tabs, with one search field and one button for
 * adding goods. Typed words and applied words are kept apart: typing changes the field alone,
 * while submitting, clearing, changing tabs or coming back from adding goods goes through `turn`.
 * That stores the words for the tab in question and then refreshes its list. The lists are reached
 * through refs held by tab index.
 */
import {createRef} from 'react';
import {StyleSheet, View} from 'react-native';
import {AddLessonFloatButton} from '../../../../Component/academy/AddLessonFloatButton';
import {NavBar} from '../../../../Component/NavBar';
import Page from '../../../../Component/Page';
import {SearchField} from '../../../../Component/SearchField';
import {TabPages} from '../../../../Component/TabPages';
import {PushToPage} from '../../../../navigation';
import * as s from '../../../../style';
import {Review} from '../records';
import type {ActivitiesRoutes} from '../routes';
import {HcSActivityGoodsList} from './HcSActivityGoodsList';

/**
 * The order matters: a tab's place here is also its index in `keywords` and `lists`, and differs
 * from its review state.
 */
const tabs = [
  {id: Review.Passed, title: '审核通过'},
  {id: Review.Waiting, title: '待审核'},
  {id: Review.Failed, title: '审核失败'},
];
/** The tab that was asked for, by its state or by its place. */
function tabAt(id: unknown, index: unknown): number {
  // Compared as text, since a route may carry the state as a number or a string: '2' finds 待审核 at
  // place 1. A known state wins over `index`.
  const at = tabs.findIndex(tab => String(tab.id) === String(id));
  if (at >= 0) return at;
  // Without a matching state the place decides: '1' gives 1, while 7 or undefined matches no tab
  // and gives 0.
  return tabs[Number(index)] ? Number(index) : 0;
}

/** Room below the list for the button that adds goods, which would cover the buttons of the rows. */
const ADD_ROOM = 56;

interface State {
  index: number;
  /**
   * What stands in the field, untrimmed and shared by the tabs.
   */
  typed: string;
  /** The words that each tab was looked through for last. */
  keywords: string[];
}

/** What a wholesaler has entered in one activity, by how far the platform is with it. */
export default class HcSActivityGoodsPage extends Page<ActivitiesRoutes['HcSActivityGoodsPage'], State> {
  state: State = {
    index: tabAt(this.given('tabs')?.id, this.params.index),
    typed: '',
    keywords: tabs.map(() => ''),
  };
  /**
   * A place is empty or null while its tab has no mounted list, hence the optional call in `turn`.
   */
  private lists: (HcSActivityGoodsList | null)[] = [];
  private addButton = createRef<AddLessonFloatButton>();
  /**
   * Fixed for the life of the page; both the lists and the page for adding goods get this pair.
   */
  private ids = {active_id: this.params.active_id ?? '', theme_id: this.params.theme_id ?? ''};

  componentDidMount() {
    this.atEnd(() => this.call('callback'));
    this.addButton.current?._show();
  }

  /** Searches the open tab for the words in the field. */
  _refreshList = (): void => this.turn(this.state.index);
  /**
   * The refresh waits for the callback of `setState`, when the list already has its new filter;
   * sooner, it would read with the old words. Other tabs keep theirs: ' rose ' typed with tab 1
   * open turns ['', '', ''] into ['', 'rose', ''].
   */
  private turn = (index: number) => {
    const list = this.lists[index];
    this.setState(
      ({typed, keywords}) => ({
        index,
        keywords: keywords.map((keyword, at) => (at === index ? typed.trim() : keyword)),
      }),
      () => void list?.refresh(),
    );
  };
  /**
   * `_refreshList` reads the index when it is called, so the tab open at that moment is refreshed.
   */
  private add = () => PushToPage('HcSMersendTypePage', {...this.ids, callback: this._refreshList});

  /**
   * An empty keyword is left out of the filter altogether instead of being sent as an empty value.
   */
  private renderList = (index: number) => {
    const keyword = this.state.keywords[index];
    return (
      <HcSActivityGoodsList
        ref={list => {
          this.lists[index] = list;
        }}
        filter={{...this.ids, acg_check: tabs[index]!.id, ...(keyword && {keyword})}}
      />
    );
  };

  render() {
    const {index, typed, keywords} = this.state;
    return (
      <View style={[s.flex1, s.bgc_bg, {paddingBottom: ADD_ROOM}]}>
        <NavBar title="商品" lineColor={s.colorW} />
        <View style={styles.search}>
          <SearchField
            value={typed}
            onChange={typed => this.setState({typed})}
            onSubmit={this._refreshList}
            onClear={() => this.setState({typed: ''}, this._refreshList)}
            placeholder="请输入搜索关键词"
          />
        </View>
        <TabPages
          titles={tabs.map(({title}) => title)}
          index={index}
          onChange={this.turn}
          lazy
          renderPage={this.renderList}
          turn={keywords}
        />
        <AddLessonFloatButton ref={this.addButton} label="添加商品" toUploadLesson={this.add} bottom={8} />
      </View>
    );
  }
}

const styles = StyleSheet.create({
  search: {...s.flexRow, ...s.bgc_w, paddingHorizontal: 12, paddingBottom: 8},
});
