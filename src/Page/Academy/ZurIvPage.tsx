/*
 * Hosts four tab screens in one page and shows one at a time. `index` says which tab is in front
 * and `seen` which ones have been mounted; a tab is first mounted when it is chosen and afterwards
 * only hidden, so its screen keeps its state. Taps on the bar and the main-page event both pass
 * through `goToPage`. A screen named in the route's `pageName` is pushed on top shortly after the
 * page has mounted.
 */
import {View} from 'react-native';
import {Guard} from '../../Component/Guard';
import {LoadStateView} from '../../Component/LoadStateView';
import Page from '../../Component/Page';
import {isHyOrg} from '../../globals';
import {
  EventName_ChangeHyIdentityListener,
  emit,
  HY_GETUSERINFO_SUCCESS,
  Hy_EventName_ToMainPage,
} from '../../host/events';
import {imageUrl} from '../../host/images';
import {isRoute, PushToPage, type RouteName, screenOf} from '../../navigation';
import * as s from '../../style';
import {EventName_AcademyTabShown} from './events';
import {HyIconTabBar} from './HyIconTabBar';
import type {AcademyRoutes} from './routes';

interface Tab {
  title: string;
  icon: string;
  /** The screen that stands there; florists and organisations may have one each. */
  page: () => RouteName;
}
/**
 * `page` is a function so that `isHyOrg` is read at every draw; a plain name would be fixed when
 * the module loads and would miss a later change of identity.
 */
const tabs: Tab[] = [
  {title: '首页', icon: 'home', page: () => 'ZurIvHomePage'},
  {title: '学习', icon: 'study', page: () => 'ZurIvMyStudyPage'},
  {title: '招生', icon: 'school', page: () => 'ZurIvRecruitListPage'},
  {title: '我的', icon: 'mine', page: () => (isHyOrg ? 'ZurIvOrgMinePage' : 'HyMineView')},
];
const icons = tabs.map(({title, icon}) => ({
  title,
  image: imageUrl(`tab_hy_${icon}_select.png`),
  normalImage: imageUrl(`tab_${icon}.png`),
}));
/** Only the academy's own screens open above it. */
const isOfAcademy = (name: string): name is RouteName => /^(ZurIv|Hy|HuaY)/.test(name) && isRoute(name);

interface State {
  index: number;
  /** Tabs that were looked at; they stay as they are while the academy is open. */
  seen: number[];
}

/** The academy: everything in it is reached from these four tabs. */
export default class ZurIvPage extends Page<AcademyRoutes['ZurIvPage'], State> {
  /**
   * A missing or unfit index falls back to the first tab: '2' opens the third one, while undefined
   * gives NaN and 9 finds no tab, so both become 0. It must stand before `state`, because fields
   * are set in the order they are written.
   */
  private first = tabs[Number(this.params.index)] ? Number(this.params.index) : 0;
  state: State = {index: this.first, seen: [this.first]};

  componentDidMount() {
    // An event without a usable index leads to tab 0, whereas a number beyond the last tab is
    // ignored by `goToPage`.
    this.listen(Hy_EventName_ToMainPage, ({index}: {index?: number} = {}) => this.goToPage(Number(index) || 0));
    // Identity and user data are not part of this state, so a change in them has to force the
    // redraw that makes `drawTab` ask for the screen names again.
    const redraw = () => this.forceUpdate();
    this.listen(EventName_ChangeHyIdentityListener, redraw);
    this.listen(HY_GETUSERINFO_SUCCESS, redraw);
    const {pageName = ''} = this.params;
    // The page's own name is left out, since it also fits the pattern and would open the academy
    // on top of itself.
    if (isOfAcademy(pageName) && pageName !== 'ZurIvPage')
      this.after(0.3, () => PushToPage(pageName, {...this.given('param'), isNotSingle: true}));
  }

  /**
   * A tab that was seen is not mounted again, so its screen learns by event that it is back in
   * front; a new tab simply mounts. From `seen` [0], choosing 2 gives [0, 2] with no event, and
   * going back to 0 emits 'ZurIvHomePage'.
   */
  private goToPage = (index: number) => {
    const {seen, index: before} = this.state;
    if (!tabs[index] || index === before) return;
    if (seen.includes(index)) emit(EventName_AcademyTabShown, tabs[index].page());
    this.setState({index, seen: seen.includes(index) ? seen : [...seen, index]});
  };

  /**
   * The key is the screen's name, not the tab's position: when the identity changes, the last tab
   * gets another name and its screen is mounted afresh, while the others stay. The route is passed
   * on with empty params, so that this page's own `index` and `pageName` do not reach the tab
   * screens.
   */
  private drawTab = (at: number) => {
    const name = tabs[at]!.page();
    const Content = screenOf(name);
    const {route} = this.props;
    return (
      <View key={name} style={[s.fill, at !== this.state.index && {display: 'none'}]}>
        <Guard otherwise={again => <LoadStateView promptText="页面出了点问题" callback={again} />}>
          {Content && <Content name={name} route={route && {...route, params: {}}} />}
        </Guard>
      </View>
    );
  };

  render() {
    const {index, seen} = this.state;
    return (
      <View style={[s.flex1, s.bgc_bg]}>
        <View style={s.flex1}>{seen.map(this.drawTab)}</View>
        <HyIconTabBar tabIcon={icons} activeTab={index} goToPage={this.goToPage} />
      </View>
    );
  }
}
