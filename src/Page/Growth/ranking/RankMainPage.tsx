/*
 * Holds four leaderboards as tabs, by week and month, in the city and in the whole country, for
 * one side of the trade. The cities are read once here and handed to each tab's list, while the
 * city picked in a tab stays with that list. A single sheet for past periods serves the four tabs
 * and opens through a ref. A touch on a city row travels up through `lock` and holds the tabs
 * still until it ends.
 */
import {createRef} from 'react';
import {View} from 'react-native';
import {NavBar} from '../../../Component/NavBar';
import Page from '../../../Component/Page';
import {TabPages} from '../../../Component/TabPages';
import {AppLoginInfo} from '../../../globals';
import {icon_back_white} from '../../../host/images';
import {cityOfMember} from '../../../model/area';
import {PushToPage} from '../../../navigation';
import {getHotCities} from '../../../services/areaTree';
import * as s from '../../../style';
import type {GrowthRoutes} from '../routes';
import {PastRankModal} from './PastRankModal';
import {Rank, type RankCity, ZqRankType} from './rank';
import {StoreTradeRankList} from './StoreTradeRankList';

interface State {
  index: number;
  hotCity: RankCity[];
  /** A finger moves a row within a page. */
  isFixed: boolean;
}
/**
 * The position here is the tab's index: titles and pages are both taken from this table, so a new
 * order needs a change in this place only.
 */
const lists: [title: string, type: ZqRankType][] = [
  ['同城周榜', ZqRankType.CityWeekData],
  ['同城月榜', ZqRankType.CityMonthData],
  ['全国周榜', ZqRankType.CountryWeekData],
  ['全国月榜', ZqRankType.CountryMonthData],
];
const titles = lists.map(([title]) => title);

/** Where the member lives, as the lists call it. */
function homeCity(): RankCity | undefined {
  // A visitor, or a member without a city, gives undefined here, and the callers leave the home
  // city out.
  const {id, name = ''} = cityOfMember(AppLoginInfo ?? {}).city ?? {};
  return id ? {name: name.replace('市', ''), city_id: String(id)} : undefined;
}

/** The trading leaderboards of shops, or of those who order from them. */
export default class RankMainPage extends Page<GrowthRoutes['RankMainPage'], State> {
  /**
   * The home city is there from the start, so the first list can load before the hot cities have
   * arrived.
   */
  state: State = {index: 0, hotCity: [homeCity()].filter(city => !!city), isFixed: false};
  /**
   * Whatever is not `Release`, a missing parameter included, means the shops.
   */
  private side: Rank = this.params.rankType === Rank.Release ? Rank.Release : Rank.Receive;
  private past = createRef<PastRankModal>();

  componentDidMount() {
    this.readAlways(() => this.readCities());
  }
  private readCities = async () => {
    const hot = await this.latest('cities', getHotCities());
    const home = homeCity();
    // The home city goes first because a list begins with the first entry, and is taken out of the
    // others to avoid a second chip with the same id. Without a home city the comparison is with
    // "undefined" and the hot ones stay as they came.
    const others = hot.map(({name, area_id}) => ({name, city_id: area_id}));
    this.setState({
      hotCity: [...(home ? [home] : []), ...others.filter(({city_id}) => city_id !== String(home?.city_id))],
    });
  };

  private toPast = (rankType: ZqRankType, city?: RankCity) =>
    this.past.current?._show({type: this.side, rankType, city, userCity: homeCity()});
  private lock = (isFixed: boolean) => this.setState({isFixed});
  private renderPage = (at: number) => (
    <StoreTradeRankList
      type={this.side}
      rankType={lists[at]![1]}
      hotCity={this.state.hotCity}
      toPast={this.toPast}
      isLockScroll={this.lock}
    />
  );

  render() {
    const {index, hotCity, isFixed} = this.state;
    return (
      <View style={[s.flex1, s.bgc_bg]}>
        <NavBar
          title={this.side === Rank.Receive ? '花店交易排行榜' : '鲜花经销商'}
          titleColor={s.colorW}
          colors={s.themeColors}
          lineColor={s.colorClear}
          leftSource={icon_back_white}
          showRightTouch
          rightText="排行规则"
          rightColor={s.colorW}
          rightAction={() => PushToPage('RankZqRulePage')}
        />
        <TabPages
          titles={titles}
          index={index}
          onChange={index => this.setState({index})}
          isFixed={isFixed}
          lazy
          renderPage={this.renderPage}
          turn={hotCity}
        />
        <PastRankModal ref={this.past} />
      </View>
    );
  }
}
