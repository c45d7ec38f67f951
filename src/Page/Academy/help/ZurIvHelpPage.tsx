/*
 * Shows help articles as one paged list per class, under a single search field. The record that
 * RecordPage loads is the list of classes; draw turns it into tabs, and each tab asks for its own
 * articles through the class at its place. The text being typed lives in keyword, while searched
 * holds the word each tab's list is asked with, so typing reaches a list only by way of search. A
 * footer around the record leads to the feedback page.
 */
import {Text, View} from 'react-native';
import {ask} from '../../../api/ask';
import {ArticleRows} from '../../../Component/ArticleRows';
import {NavBar} from '../../../Component/NavBar';
import {PagedList} from '../../../Component/PagedList';
import {RecordPage} from '../../../Component/RecordPage';
import {SearchField} from '../../../Component/SearchField';
import {TabPages} from '../../../Component/TabPages';
import {Touch} from '../../../Component/Touch';
import {needLogin, PushToPage} from '../../../navigation';
import * as s from '../../../style';
import {recordsIn} from '../../../util';
import {toArticle} from '../../../webProjects';
import type {HelpArticle, HelpClass} from './api';

/** After the last letter, in seconds. */
const PAUSE = 0.5;
const LIMIT = 10;
/**
 * An answer of null, or one without article, gives undefined here instead of throwing.
 */
const rowsOf = (answer: unknown) => (answer as {article?: HelpArticle[]} | null)?.article;
const drawRow = ({article_id, article_title}: HelpArticle) => (
  <View style={[s.bgc_w, s.border_b, s.ph_16]}>
    <ArticleRows articles={[{article_id: String(article_id ?? ''), article_title}]} onOpen={toArticle} />
  </View>
);

interface State {
  index: number;
  keyword: string;
  /** What each class was searched for, by its place: only the one on show is searched. */
  searched: Record<number, string>;
}

/** What is asked most in the academy, by class and by word. */
export default class ZurIvHelpPage extends RecordPage<object, HelpClass[], State> {
  state: State = {index: 0, keyword: '', searched: {}};
  protected storedAs = 'hy_index_get_help_article_class';
  protected scrolls = false;
  protected contentStyle = {padding: 0};
  private forget = () => {};

  /**
   * Only a good answer has its data passed through recordsIn; a failed one goes on as it came,
   * with its own fields intact.
   */
  protected load = async () => {
    const answer = await ask('hy_index_get_help_article_class');
    return answer.ok ? {...answer, data: recordsIn(answer.data)} : answer;
  };

  /**
   * A wait still running from typing is called off first, so a submit is not followed by a second
   * search. Only the tab on show changes: at index 1 the word 'b' turns {0: 'a'} into {0: 'a', 1:
   * 'b'}.
   */
  private search = (keyword = this.state.keyword) => {
    this.forget();
    this.setState(({searched, index}) => ({searched: {...searched, [index]: keyword}}));
  };
  /**
   * Each letter calls off the wait begun by the one before it, so the search starts once typing
   * has rested for half a second. The delayed call passes no word, so search takes the keyword
   * that the state holds by then.
   */
  private type = (keyword: string) => {
    this.setState({keyword});
    this.forget();
    this.forget = this.after(PAUSE, () => this.search());
  };

  protected head() {
    return (
      <>
        <NavBar title="常见问题" lineColor={s.colorClear} />
        <View style={[s.flexRow, s.bgc_w, s.ph_12, {paddingBottom: 8}]}>
          <SearchField
            value={this.state.keyword}
            placeholder="请搜索"
            onChange={this.type}
            onSubmit={() => this.search()}
          />
        </View>
      </>
    );
  }

  /**
   * The class is looked up by place at the moment of loading, and a place without a class sends an
   * empty ac_id. A tab that was never searched has no entry in searched and asks with an empty
   * word.
   */
  private drawTab = (at: number) => (
    <PagedList
      load={(page, _, keywords: string) =>
        ask('hy_index_get_help_article_list', {
          page,
          limit: LIMIT,
          ac_id: this.record.value?.[at]?.ac_id ?? '',
          keywords,
        })
      }
      query={this.state.searched[at] ?? ''}
      rows={rowsOf}
      keyOf={({article_id}: HelpArticle) => article_id}
      renderRow={drawRow}
      noMoreTitle="没有更多数据了"
      // Pulling the list down also ends the search.
      onPull={() => this.search('')}
    />
  );

  /**
   * The key joins the class ids, so other classes or another order mount the tabs anew instead of
   * reusing lists that belong to a different class. The index is held to the last class: 4 becomes
   * 2 when three classes are left.
   */
  protected draw(classes: HelpClass[]) {
    const {index, searched} = this.state;
    return (
      <TabPages
        key={classes.map(({ac_id}) => ac_id).join()}
        titles={classes.map(({ac_name}) => ac_name ?? '')}
        index={Math.min(index, classes.length - 1)}
        onChange={next => this.setState({index: next})}
        isEven={classes.length < 5}
        lazy
        renderPage={this.drawTab}
        turn={searched}
      />
    );
  }

  /**
   * The footer is put around what RecordPage renders, so it does not depend on the classes having
   * been drawn. The feedback page opens only if needLogin gives a truthy result.
   */
  render() {
    return (
      <View style={[s.flex1, s.bgc_bg]}>
        {super.render()}
        <View style={[s.flexRow, s.center, {minHeight: 48, paddingBottom: s.BottomInset}]}>
          <Text style={[s.fs_13, s.c_6]}>未解决问题？</Text>
          <Touch role="link" hitSlop={12} onPress={() => needLogin() && PushToPage('AddFeedbackPage', {isZurIv: true})}>
            <Text style={[s.fs_13, {color: s.colorLink}]}>在线客服</Text>
          </Touch>
        </View>
      </View>
    );
  }
}
