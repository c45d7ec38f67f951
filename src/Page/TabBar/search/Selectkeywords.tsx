/*
 * Lets the member type or pick a word, searches for it and opens the result page with the answer
 * in hand. An empty field shows the history and the hot words, a filled one shows suggestions;
 * taps on these words and the search button all end in `_submit_search`. After a successful search
 * the word goes through `keep`, which updates screen and storage together. The phone's position is
 * fetched alongside and goes into a search only if it has arrived by then.
 */
import {ChevronDown, ChevronUp, Search, Trash2, X} from 'lucide-react-native';
import {createRef} from 'react';
import {ScrollView, StyleSheet, Text, View} from 'react-native';
import {Gradient} from '../../../Component/Gradient';
import {NavBar} from '../../../Component/NavBar';
import Page from '../../../Component/Page';
import {SearchField} from '../../../Component/SearchField';
import type {TextInput} from '../../../Component/TextInput';
import {Touch} from '../../../Component/Touch';
import {loginKey} from '../../../globals';
import {EventName_LoginStatusListener} from '../../../host/events';
import {AppPMType} from '../../../host/HostApi';
import {LocalStorage, recall} from '../../../host/LocalStorage';
import {NativeApi} from '../../../host/NativeApi';
import {toast} from '../../../host/toast';
import {PushToPage} from '../../../navigation';
import {hasPermission} from '../../../services/permissions';
import * as s from '../../../style';
import {withoutBlanks} from '../../../util';
import type {TabBarRoutes} from '../routes';
import {findAll, firstFilled, SEARCH_HINT, type SearchPlace, searchWords} from './search';

interface State {
  keywords: string;
  /** What the member searched for, newest first. */
  searchkd: string[];
  /** What others search for. */
  list: string[];
  /**
   * While true, a tap on a word of the history asks to delete it instead of searching for it.
   */
  isDelStatus: boolean;
  /**
   * Whether the history is unfolded beyond its first COLLAPSED words.
   */
  ismore: boolean;
}
/**
 * The button to unfold the history appears from the seventh word on.
 */
const COLLAPSED = 6;
/**
 * Length limit of the stored history: a new word added to 20 others pushes out the oldest.
 */
const KEPT = 20;
/**
 * A function and not a constant, because the login can change while the page is open; each read
 * and write then goes to the key of the member of that moment.
 */
const historyKey = () => `SearchHistory_${loginKey()}`;

/** Where a search over shops, flower material and lessons begins. */
export default class Selectkeywords extends Page<TabBarRoutes['Selectkeywords'], State> {
  state: State = {keywords: '', searchkd: [], list: [], isDelStatus: false, ismore: false};
  private field = createRef<TextInput>();
  /**
   * Stays undefined without the permission or until the phone has answered, and the search then
   * runs without it. Nothing draws it, so it is kept out of the state.
   */
  private place?: SearchPlace;

  /**
   * The loads start side by side and none waits for another, so a slow position or slow hot words
   * do not hold up the history.
   */
  componentDidMount() {
    void this._getLocation();
    this.readAlways(this._getHotSearch);
    void this._getStore();
    // Each member has a search history of his own.
    this.listen(EventName_LoginStatusListener, this._getStore);
    this.after(0.8, () => this.field.current?.focus());
  }

  /** Reads the phone's position, from which the distance to each found shop is counted. */
  private _getLocation = async () => {
    if (!(await hasPermission(AppPMType.LOCATION))) return;
    NativeApi.requestLocation((ok, position) => {
      // An answer without a longitude leaves `place` as it was.
      if (ok && position?.longitude) this.place = {x_axis: position.longitude, y_axis: position.latitude};
    });
  };
  private _getHotSearch = async () => {
    this.setState({list: await this.latest('hot', searchWords())});
  };
  private _getStore = async () => {
    const searchkd = await this.latest('history', recall<string[]>(historyKey()));
    // Nothing stored gives an empty list, which also clears the words of the previous member after
    // a change of login.
    this.setState({searchkd: searchkd ?? []});
  };
  /**
   * Adding and deleting both pass through here, so that the screen and the storage hold the same
   * list. Delete mode ends with the last word; if it stayed on, the next word searched for would
   * appear in a history still set to delete.
   */
  private keep(searchkd: string[]) {
    this.setState({searchkd, isDelStatus: this.state.isDelStatus && searchkd.length > 0});
    void LocalStorage.keep(historyKey(), searchkd);
  }
  /** Without a text all of them. */
  private _deleteStore = (text?: string) =>
    this.keep(text === undefined ? [] : this.state.searchkd.filter(one => one !== text));
  /**
   * The absence of `text` has weight: it makes `_deleteStore` empty the whole history, so a
   * question about a single word must pass that word along.
   */
  private askToDelete = async (question: string, text?: string) => {
    if (await this.confirm(question)) this._deleteStore(text);
  };

  /**
   * What was typed wins over the word brought from the home page. That word is searched for when
   * the field is empty, unless it is SEARCH_HINT: the hint is no keyword, so it is replaced by
   * nothing and ends in the toast.
   */
  private submitField = () => {
    const {toSearch = ''} = this.params;
    void this._submit_search(this.state.keywords || (toSearch === SEARCH_HINT ? '' : toSearch));
  };
  private _submit_search = (text: string) => {
    const keywords = withoutBlanks(text);
    if (!keywords) return toast('请输入关键词', 1);
    // Puts the chosen word into the field as well, for it may come from the history or the hot
    // words and not from typing.
    this.setState({keywords});
    return this.submit(
      async () => {
        const {ok, data} = await this.latest('search', findAll(keywords, this.place));
        if (!ok) return toast('数据请求失败', 1);
        // Reached only after a successful answer, so failed searches leave no trace. Taking the
        // word out before putting it in front moves it: [a, b, c] and a search for b give [b, a,
        // c]. This also keeps the words unique, which their use as React keys requires.
        this.keep([keywords, ...this.state.searchkd.filter(one => one !== keywords)].slice(0, KEPT));
        const found = data ?? {};
        PushToPage('GlobalSearchResultPage', {
          keywords,
          data: found,
          search_type: firstFilled(found),
          // Empties the field once the result page has closed, so the member comes back to the
          // history and the hot words, not to suggestions for the old word.
          callback: () => this.setState({keywords: ''}),
        });
      },
      {busy: '正在搜索...', loading: '正在搜索...'},
    );
  };

  /**
   * `render` calls this only for a history with words in it. With 8 words the first 6 and the
   * unfolding button are drawn; once deletions bring it down to 6, the button goes away. The cross
   * on a word is only a sign, as the whole chip takes the tap.
   */
  private drawHistory() {
    const {searchkd, isDelStatus, ismore} = this.state;
    return (
      <View style={styles.block}>
        <View style={[s.flexRow, s.aCenter, s.between, {minHeight: 40}]}>
          <Text style={[s.fs_16, s.fw_b, s.c_3]}>搜索历史</Text>
          {isDelStatus ? (
            <View style={[s.flexRow, s.aCenter, s.gap_8]}>
              <Touch onPress={() => this.askToDelete('确认全部删除？')} style={styles.action}>
                <Text style={[s.fs_13, s.c_9]}>全部删除</Text>
              </Touch>
              <Text style={[s.fs_13, s.c_9]}>｜</Text>
              <Touch onPress={() => this.setState({isDelStatus: false})} style={styles.action}>
                <Text style={[s.fs_13, s.c_t]}>完成</Text>
              </Touch>
            </View>
          ) : (
            <Touch
              label="删除搜索历史"
              onPress={() => this.setState({isDelStatus: true})}
              style={[s.center, styles.trash]}
            >
              <Trash2 size={18} color={s.color9} />
            </Touch>
          )}
        </View>
        <View style={[s.flexRow, s.flexWrap, s.gap_8]}>
          {(ismore ? searchkd : searchkd.slice(0, COLLAPSED)).map(text => (
            <Touch
              key={text}
              label={isDelStatus ? `删除${text}` : undefined}
              onPress={() => (isDelStatus ? this.askToDelete(`确认删除"${text}"`, text) : this._submit_search(text))}
              style={[s.flexRow, s.center, styles.chip]}
            >
              <Text numberOfLines={1} style={[s.fs_14, s.c_6, {flexShrink: 1}]}>
                {text}
              </Text>
              {isDelStatus && <X size={13} color={s.color9} />}
            </Touch>
          ))}
          {searchkd.length > COLLAPSED && (
            <Touch
              label={ismore ? '收起' : '展开更多历史'}
              onPress={() => this.setState({ismore: !ismore})}
              style={[s.center, styles.chip]}
            >
              {ismore ? <ChevronUp size={16} color={s.color6} /> : <ChevronDown size={16} color={s.color6} />}
            </Touch>
          )}
        </View>
      </View>
    );
  }

  /**
   * The first three places have colours of their own; from index 3 on the lookup gives undefined
   * and falls back to grey. The key is the place, so a word that is listed twice causes no clash.
   */
  private _renderHotSearchItem = (word: string, index: number) => (
    <Touch key={index} onPress={() => this._submit_search(word)} style={[s.flexRow, s.aCenter, s.gap_12, styles.hot]}>
      <Text style={[s.fs_16, s.fw_b, styles.place, {color: ['#F2433D', '#F9793B', '#F9A93B'][index] ?? s.color9}]}>
        {index + 1}
      </Text>
      <Text numberOfLines={1} style={[s.flex1, s.fs_15, s.c_3]}>
        {word}
      </Text>
    </Touch>
  );
  private drawHot() {
    // Also the case until the words have loaded, so no empty block with a title shows up.
    if (!this.state.list.length) return null;
    return (
      <Gradient colors={['#FFEDEA', '#FFFFFF']} angle={180} style={styles.hotBlock}>
        <Text style={[s.fs_16, s.fw_b, s.c_3, styles.hotTitle]}>热门搜索</Text>
        {this.state.list.map(this._renderHotSearchItem)}
      </Gradient>
    );
  }

  /** Earlier and advertised words that contain what was typed so far. */
  private drawSuggestions() {
    // With 'ro' typed, a history of [rose, ro] and hot words [rose, iris], the rows are ro and
    // rose. The typed text always leads and is left out of the matches, so it does not appear
    // twice.
    const {keywords, searchkd, list} = this.state;
    const typed = withoutBlanks(keywords);
    // The Set removes words that are both in the history and in the hot list, and keeps the
    // history's ones in front. Duplicates would clash, since the text is the key of its row.
    const fitting = [...new Set([...searchkd, ...list])].filter(
      text => typed && text !== typed && text.includes(typed),
    );
    // If only blanks were typed, `typed` is empty: nothing fits, the filter drops the first row
    // too, and no suggestion is drawn.
    return [typed, ...fitting].filter(Boolean).map((text, index) => (
      <Touch
        key={text}
        onPress={() => this._submit_search(text)}
        style={[s.flexRow, s.aCenter, s.gap_12, styles.suggestion]}
      >
        <Search size={16} color={s.color9} />
        <Text numberOfLines={1} style={[s.flex1, s.fs_15, s.c_3, !index && s.fw_m]}>
          {index ? text : `搜索“${text}”`}
        </Text>
      </Touch>
    ));
  }

  /**
   * The field as typed decides between suggestions and history, before blanks are removed.
   */
  render() {
    const {keywords, searchkd} = this.state;
    // The white suggestion rows stand 1 apart, so the grey ground shows through as the line
    // between them.
    const colour = keywords ? '#EFF1F4' : '#FFFFFF';
    return (
      <View style={[s.flex1, {backgroundColor: colour}]}>
        <NavBar
          lineColor={s.colorClear}
          backgroundColor={colour}
          centerContent={() => (
            <SearchField
              ref={this.field}
              value={keywords}
              onChange={text => this.setState({keywords: text})}
              onSubmit={this.submitField}
              placeholder={this.params.toSearch || SEARCH_HINT}
            />
          )}
          showRightTouch
          rightText="搜索"
          rightAction={this.submitField}
        />
        <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={styles.content}>
          {keywords ? (
            this.drawSuggestions()
          ) : (
            <>
              {searchkd.length > 0 && this.drawHistory()}
              {this.drawHot()}
            </>
          )}
        </ScrollView>
      </View>
    );
  }
}

/**
 * The chip's radius of 17 is half its height of 34, which makes its ends round. The trash button
 * is 40 wide around an icon of 18, leaving 11 on each side; the margin of -10 brings the icon
 * almost to the block's edge without making the touch area smaller.
 */
const styles = StyleSheet.create({
  content: {paddingHorizontal: 16, paddingBottom: 24},
  block: {marginTop: 8},
  action: {minHeight: 40, justifyContent: 'center'},
  trash: {width: 40, height: 40, marginRight: -10},
  chip: {height: 34, maxWidth: '100%', paddingHorizontal: 14, gap: 4, borderRadius: 17, backgroundColor: '#F4F5F7'},
  hotBlock: {marginTop: 20, borderRadius: 12, paddingHorizontal: 16, paddingVertical: 10},
  hotTitle: {lineHeight: 34},
  hot: {minHeight: 44},
  place: {width: 20, textAlign: 'center', fontStyle: 'italic'},
  suggestion: {...s.bgc_w, minHeight: 48, paddingHorizontal: 14, marginTop: 1},
});
