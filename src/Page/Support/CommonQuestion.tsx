/*
 * Draws help articles in two modes, by subject tab or by keyword, with ways to feedback and
 * customer service below and above them. One request, `article_index_new_two_version`, serves both
 * modes: without a keyword its records become `groups`, with one they become `found`. `searches`,
 * `word` and `found` together decide which mode is drawn. Typing only changes the state; the
 * search is sent when the field loses focus, and clearing the field goes back to the tab. The
 * unread count for the feedback button is read separately, by `loadUnread`, for members who are
 * logged in.
 */
import {ChevronDown, ChevronUp} from 'lucide-react-native';
import {Image, ScrollView, StyleSheet, Text, View} from 'react-native';
import {ask} from '../../api/ask';
import {ArticleRows, type HelpArticle} from '../../Component/ArticleRows';
import {BadgeView} from '../../Component/BadgeView';
import {Button} from '../../Component/Button';
import {LoadStateView} from '../../Component/LoadStateView';
import {NavBar} from '../../Component/NavBar';
import Page from '../../Component/Page';
import {SearchField} from '../../Component/SearchField';
import {Touch} from '../../Component/Touch';
import {AppIsLogin} from '../../globals';
import {EventName_MessageCountChanged} from '../../host/events';
import {imageUrl} from '../../host/images';
import {NativeApi} from '../../host/NativeApi';
import {toast} from '../../host/toast';
import {GoBack, getPreviousRoutName, PushToPage} from '../../navigation';
import * as s from '../../style';
import {recordsIn} from '../../util';
import {openAppArticle, toArticle} from '../../webProjects';
import type {HelpGroup} from './api';
import {NoMatchView, openAssistant} from './help';
import type {SupportRoutes} from './routes';

/**
 * The values go to the server as `ac_id` and are strings, since the chosen tab is compared with
 * `===`. Five of the eight have a tab below.
 */
export const HelpArticleCategory = {
  ACCUNT: '16',
  BUSINESS: '17',
  PRODUCT: '18',
  RULE: '22',
  OTHER: '43',
  VIP: '24',
  FINANCE: '27',
  SERVICE: '37',
} as const;
/**
 * Id, label and base name of the icon. `render` adds `_select` for the chosen tab, so
 * 'icon_help_vip' is drawn as 'icon_help_vip_select.png'; a new row needs both pictures.
 */
const tabs = [
  [HelpArticleCategory.ACCUNT, '账户类', 'icon_help_vip'],
  [HelpArticleCategory.BUSINESS, '业务类', 'icon_help_order'],
  [HelpArticleCategory.PRODUCT, '产品类', 'icon_help_service'],
  [HelpArticleCategory.RULE, '规则类', 'icon_help_money'],
  [HelpArticleCategory.OTHER, '其他类', 'icon_help_ts'],
] as const;
interface State {
  /**
   * Stays as it is during a search and is sent along with the keyword.
   */
  category: string;
  /**
   * Kept while a search runs, so leaving the field with nothing typed can show them again without
   * a request.
   */
  groups: HelpGroup[];
  /** Which group is open; -1 for none. */
  open: number;
  word: string;
  /** The field has the keyboard, or holds a word. */
  searches: boolean;
  /** Articles with the word; nothing before an answer. */
  found?: HelpArticle[];
  /**
   * Seen only when the tab has no groups to draw; a search that is under way shows as a blank area
   * instead.
   */
  loading: boolean;
  unread: number;
}

/** Help by subject and by word, and the way to customer service. */
export default class CommonQuestion extends Page<SupportRoutes['CommonQuestion'], State> {
  state: State = {
    category: HelpArticleCategory.ACCUNT,
    groups: [],
    open: -1,
    word: '',
    searches: false,
    loading: false,
    unread: 0,
  };

  componentDidMount() {
    void this.load();
    if (AppIsLogin) void this.loadUnread();
    // The login is looked at when the event arrives, not once at mounting, and a visitor causes no
    // request.
    this.listen(EventName_MessageCountChanged, () => AppIsLogin && void this.loadUnread());
  }

  /**
   * An arrow field, because it is also handed to the feedback pages as their callback. A failed
   * request leaves the former count standing; a count that is missing or not a number becomes 0.
   */
  private loadUnread = async () => {
    const {ok, data} = await this.latest('unread', ask('get_not_read_count', {}, {waits: true}));
    if (ok) this.setState({unread: Number(data?.count) || 0});
  };

  /**
   * Reads the groups of the current tab, or with a keyword the articles for it. The category comes
   * from the state, so it must be set before this is called.
   */
  private async load(keyword = '') {
    // A tab starts empty, so that the groups of the former tab don't stand under the new one.
    // `open` is an index and would point at some other group in the new list, so it is reset as
    // well.
    this.setState(({groups}) => ({loading: true, open: -1, groups: keyword ? groups : []}));
    const {ok, data, msg} = await this.latest(
      'articles',
      ask('article_index_new_two_version', {
        pagesize: 20,
        curpage: 1,
        ac_id: this.state.category,
        keyword,
      }),
    );
    // Other words are typed by now, and will be looked for.
    if (keyword && keyword !== this.state.word) return;
    this.setState({loading: false});
    if (!ok) {
      toast(msg || '数据获取失败');
      // After a failed search the earlier articles stay. If there were none, the empty list ends
      // the blank waiting area, which would otherwise stay for as long as `found` is undefined.
      if (keyword) this.setState(({found}) => ({found: found ?? []}));
    } else if (keyword) this.setState({found: recordsIn(data)});
    else this.setState({groups: recordsIn(data), open: -1});
  }

  /**
   * The load runs in the callback of `setState` because `load` reads `state.category`, and right
   * after the call that could still be the old tab. Tapping the chosen tab again does nothing.
   */
  private chooseTab = (category: string) => {
    if (category !== this.state.category) this.setState({category}, () => void this.load());
  };
  /** That nothing was found is said only of words that were looked for. */
  private type = (word: string) =>
    this.setState(({found}) => ({word, searches: true, found: found?.length ? found : undefined}));
  /**
   * Runs when the field loses focus. With a word it searches and stays in search mode. Without one
   * it returns to the tab, and reads the groups again only if a search had left results or there
   * are no groups; focusing and leaving an untouched field over a filled tab costs no request.
   * `found` here is the value from before the reset.
   */
  private leaveSearch = () => {
    const {word, found} = this.state;
    if (word) return void this.load(word);
    this.setState({searches: false, found: undefined});
    if (found || !this.state.groups.length) void this.load();
  };
  /**
   * Needs no `setState` callback, unlike `chooseTab`: the category is unchanged, and a load
   * without a keyword doesn't look at the word.
   */
  private clear = () => {
    this.setState({word: '', searches: false, found: undefined});
    void this.load();
  };

  private writeFeedback = () =>
    NativeApi.getLoginfo(loggedIn => {
      // The answer comes later, and the page may have been left by then; navigating now would
      // disturb whatever is on the screen.
      if (!loggedIn || this.gone) return;
      // If the member came here from the feedback form, going back returns to that form instead of
      // stacking a second one on top.
      if (getPreviousRoutName() === 'AddFeedbackPage') GoBack();
      else PushToPage('AddFeedbackPage', {isMyFreeBack: true, callback: this.loadUnread});
    });

  /**
   * At most one group is open, as `open` holds a single index: with group 2 open, tapping 2 gives
   * -1 and closes it, while tapping 0 gives 0 and closes 2 as well. The articles are mounted only
   * while their group is open.
   */
  private drawGroup = ({ac_id, ac_name, article_list}: HelpGroup, at: number) => {
    const isOpen = this.state.open === at;
    const Arrow = isOpen ? ChevronUp : ChevronDown;
    return (
      <View key={ac_id ?? at} style={at > 0 && s.br_t}>
        <Touch
          quick
          selected={isOpen}
          onPress={() => this.setState({open: isOpen ? -1 : at})}
          style={[styles.group, isOpen && {backgroundColor: '#FFF5F5'}]}
        >
          <Text style={[s.flex1, s.fs_15, s.fw_m, isOpen ? s.c_t : s.c_3]}>{ac_name}</Text>
          <Arrow size={18} color={isOpen ? s.colorTheme : s.color9} />
        </Touch>
        {isOpen && (
          <View style={s.ph_16}>
            <ArticleRows articles={recordsIn(article_list)} onOpen={toArticle} />
          </View>
        )}
      </View>
    );
  };

  /**
   * Search mode comes first, even when groups are loaded. An undefined `found` means no answer yet
   * and draws blank space, whereas an empty one means nothing matched; the two must not be merged.
   */
  private content() {
    const {groups, word, searches, found, loading} = this.state;
    if (searches || word) {
      if (!found) return <View style={styles.waiting} />;
      return found.length ? (
        <View style={s.ph_16}>
          <ArticleRows articles={found} onOpen={openAppArticle} />
        </View>
      ) : (
        <NoMatchView />
      );
    }
    // Empty groups can mean loading, failure or a subject without articles; `loading` tells the
    // first from the others.
    return groups.length ? (
      groups.map(this.drawGroup)
    ) : (
      <LoadStateView
        isLoading={loading}
        isShowNONetWork="1"
        refresh={() => void this.load()}
        promptText="暂无相关内容～"
        hideBtn
        style={{height: 260}}
      />
    );
  }

  /**
   * Focusing the field calls `type` with the word unchanged, which turns `searches` on and drops
   * an empty `found`.
   */
  render() {
    const {category, word, searches, unread} = this.state;
    // The same condition as in `content`; if the two differed, the tabs could stand above search
    // results. It also shortens the picture from 220 to 150.
    const seeks = searches || !!word;
    return (
      <View style={[s.flex1, s.bgc_bg]}>
        <Image source={{uri: imageUrl('icon_help_bg.png')}} style={[styles.picture, seeks && {height: 150}]} />
        <NavBar
          title="帮助与反馈"
          titleColor={s.colorW}
          backgroundColor="transparent"
          lineColor="transparent"
          LeftImageAttr={{tintColor: s.colorW}}
          showRightTouch
          rightSource={{uri: imageUrl('icon_help_tel.png')}}
          rightAction={openAssistant}
        />
        <View style={[s.flexRow, s.ph_12]}>
          <SearchField
            isWhite
            value={word}
            placeholder="请输入关键词搜索"
            onChange={this.type}
            onFocus={() => this.type(word)}
            onBlur={this.leaveSearch}
            onClear={this.clear}
          />
        </View>
        {!seeks && (
          <View accessibilityRole="tablist" style={styles.tabs}>
            {tabs.map(([id, name, icon]) => (
              <Touch
                key={id}
                role="tab"
                selected={id === category}
                onPress={() => this.chooseTab(id)}
                style={[s.flex1, s.aCenter, {gap: 6}]}
              >
                <Image
                  source={{uri: imageUrl(`${icon}${id === category ? '_select' : ''}.png`)}}
                  style={{width: 36, height: 36}}
                />
                <Text style={[s.fs_12, id === category ? [s.fw_m, s.c_t] : s.c_6]}>{name}</Text>
              </Touch>
            ))}
          </View>
        )}
        <ScrollView style={s.flex1} contentContainerStyle={s.p_12} keyboardShouldPersistTaps="handled">
          <View style={[s.bgc_w, s.radius, {overflow: 'hidden'}]}>{this.content()}</View>
          <Text style={styles.hint}>以上没有解决问题？请点击下方按钮，我们将竭诚为您服务！</Text>
        </ScrollView>
        <View style={s.foot}>
          {AppIsLogin && (
            <Touch
              onPress={() => PushToPage('MyFeedbackPage', {callback: this.loadUnread})}
              style={[s.center, {width: 76}]}
            >
              <View>
                <Image source={{uri: imageUrl('CommonQuestion_Commit_Freeback.png')}} style={{width: 24, height: 24}} />
                {BadgeView(unread, styles.badge)}
              </View>
              <Text style={[s.fs_12, s.c_6, {marginTop: 2}]}>我的反馈</Text>
            </Touch>
          )}
          <Button text="我要反馈" onPress={this.writeFeedback} style={s.flex1} />
        </View>
      </View>
    );
  }
}

/**
 * `picture` is positioned absolutely and drawn first, so the rest lies over it and a change of its
 * height moves nothing else.
 */
const styles = StyleSheet.create({
  picture: {position: 'absolute', left: 0, top: 0, width: s.SCREEN_WIDTH, height: 220},
  tabs: {...s.flexRow, ...s.bgc_w, ...s.radius, marginHorizontal: 12, marginTop: 12, paddingVertical: 12},
  group: {...s.flexRow, ...s.aCenter, minHeight: 52, paddingHorizontal: 16},
  // What follows stands below the picture, where it can be read.
  waiting: {height: 80},
  hint: {...s.fs_12, ...s.c_9, ...s.ta_c, lineHeight: 18, paddingVertical: 16},
  badge: {position: 'absolute', top: -6, left: 14},
});
