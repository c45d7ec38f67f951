/*
 * Shows help questions in two ways: while the search word is empty, a fixed set of types that
 * unfold one at a time, and otherwise the articles found for the word. Both ask article_index, the
 * types with an ac_id and the search with a keyword. Typing only changes the state, and the
 * request goes out when the field is left. Questions fetched for a type stay in the state, so a
 * filled type unfolds again without a request.
 */
import {ChevronDown, ChevronUp} from 'lucide-react-native';
import {ScrollView, StyleSheet, Text, View} from 'react-native';
import {ask} from '../../api/ask';
import {behindHud} from '../../api/waiting';
import {ArticleRows, type HelpArticle} from '../../Component/ArticleRows';
import {NavBar} from '../../Component/NavBar';
import Page from '../../Component/Page';
import {SearchField} from '../../Component/SearchField';
import {Touch} from '../../Component/Touch';
import {toast} from '../../host/toast';
import * as s from '../../style';
import {recordsIn} from '../../util';
import {toArticle} from '../../webProjects';
import {NoMatchView} from './help';

const types = [
  {title: '会员类', caption: '账号、身份认证、店铺资料、增值服务', ac_id: 24},
  {title: '订单类', caption: '接单、下单', ac_id: 25},
  {title: '财务类', caption: '充值、提现、保证金', ac_id: 26},
  {title: '投诉类', caption: 'Zinquo网交易规则', ac_id: 27},
];

interface State {
  word: string;
  found: HelpArticle[];
  /** The words in the field have not been looked for yet. */
  waits: boolean;
  /**
   * An index into types, not an ac_id; -1 when all are folded.
   */
  open: number;
  /** Questions by type, once asked for. */
  questions: Record<number, HelpArticle[]>;
}

/** What is asked most. */
export default class HelpPage extends Page<object, State> {
  state: State = {word: '', found: [], waits: false, open: -1, questions: {}};

  private load = (params: object) => ask('article_index', params as Record<string, unknown>);

  private toggle = async (at: number) => {
    // Pressing the open type folds it, and -1 matches no index.
    if (this.state.open === at) return this.setState({open: -1});
    const {ac_id} = types[at];
    // An empty list counts as not fetched, so a type without questions is asked for again at each
    // opening.
    if (!this.state.questions[ac_id]?.length) {
      const {ok, data, msg} = await this.latest('type', behindHud(this.load({ac_id})));
      if (!ok) return toast(msg || '数据获取失败');
      // Merges into the questions as they are at this moment, because the state may have changed
      // during the await.
      this.setState(({questions}) => ({questions: {...questions, [ac_id]: recordsIn(data?.article_list)}}));
    }
    // Comes last so that the type unfolds with its questions in place; after a failure the return
    // above leaves the earlier one open.
    this.setState({open: at});
  };

  private search = async () => {
    const keyword = this.state.word;
    // Without a word there is nothing to ask for, and results of an earlier word must not linger.
    if (!keyword) return this.setState({waits: false, found: []});
    this.setState({waits: true});
    const {ok, data, msg} = await this.latest('search', this.load({keyword, type: 'feedback'}));
    // Other words are typed by now, and will be looked for.
    if (keyword !== this.state.word) return;
    // Lowered before the answer is checked, so that a failed search ends the waiting too. In that
    // case found keeps what an earlier search brought.
    this.setState({waits: false});
    if (!ok) return toast(msg || '数据获取失败');
    this.setState({found: recordsIn(data?.article_list)});
  };

  private drawType = ({title, caption, ac_id}: (typeof types)[number], at: number) => {
    const isOpen = this.state.open === at;
    const Arrow = isOpen ? ChevronUp : ChevronDown;
    return (
      <View key={ac_id} style={at > 0 && s.br_t}>
        <Touch selected={isOpen} onPress={() => void this.toggle(at)} style={styles.type}>
          <View style={[s.flex1, s.gap_4]}>
            <Text style={[s.fs_15, s.fw_m, s.c_3]}>{title}</Text>
            <Text style={[s.fs_12, s.c_9]}>{caption}</Text>
          </View>
          <Arrow size={18} color={isOpen ? s.colorTheme : s.color6} />
        </Touch>
        {isOpen && (
          <View style={styles.questions}>
            <ArticleRows articles={this.state.questions[ac_id] ?? []} onOpen={toArticle} />
          </View>
        )}
      </View>
    );
  };

  render() {
    // The waits flag keeps NoMatchView away until an answer is there. With a word typed, found
    // empty and waits true, an empty card is drawn; once the search returns nothing, waits is
    // false and NoMatchView takes its place.
    const {word, found, waits} = this.state;
    return (
      <View style={[s.flex1, s.bgc_bg]}>
        <NavBar title="常见问题" lineColor="transparent" />
        <View style={[s.flexRow, s.bgc_w, s.ph_12, {paddingBottom: 12}]}>
          <SearchField
            value={word}
            placeholder="输入问题关键词"
            onChange={word => this.setState({word, waits: true})}
            onFocus={() => this.setState({waits: true})}
            onBlur={() => void this.search()}
            onClear={() => this.setState({word: '', found: [], waits: false})}
          />
        </View>
        <ScrollView style={s.flex1} contentContainerStyle={s.p_12} keyboardShouldPersistTaps="handled">
          {!word ? (
            <View style={[s.bgc_w, s.radius, s.ph_16]}>
              <Text style={[s.fs_16, s.fw_b, s.c_3, {paddingTop: 16, paddingBottom: 4}]}>问题类型</Text>
              {types.map(this.drawType)}
            </View>
          ) : found.length || waits ? (
            <View style={[s.bgc_w, s.radius, s.ph_16]}>
              <ArticleRows articles={found} onOpen={toArticle} />
            </View>
          ) : (
            <NoMatchView />
          )}
        </ScrollView>
      </View>
    );
  }
}

const styles = StyleSheet.create({
  type: {...s.flexRow, ...s.aCenter, minHeight: 64, paddingVertical: 8},
  questions: {...s.bgc_bg, borderRadius: 8, paddingHorizontal: 12, marginBottom: 12},
});
