/*
 * Lists the shops of one city by credit score, with the viewer's own shop in a bar at the bottom.
 * The city in state drives the page: its id is both the query of the list and a parameter of the
 * request, and load returns the rows to PagedList while putting the own shop into state. Picking a
 * city, or logging in while none is set, replaces cityData.
 */
import {createRef} from 'react';
import {StatusBar, StyleSheet, Text, View} from 'react-native';
import {ask} from '../../../api/ask';
import {AreaPickerModal} from '../../../Component/AreaPickerModal';
import type {FadingBar} from '../../../Component/FadingBar';
import {Gradient} from '../../../Component/Gradient';
import {LoadStateView} from '../../../Component/LoadStateView';
import Page from '../../../Component/Page';
import {PagedList} from '../../../Component/PagedList';
import {PlaceholderImage} from '../../../Component/PlaceholderImage';
import {ShopListCell} from '../../../Component/shops/ShopListCell';
import {AppLoginInfo} from '../../../globals';
import {EventName_LoginStatusListener} from '../../../host/events';
import {imageUrl} from '../../../host/images';
import {areaChoice, type CityData, chosenCity, cityOfMember} from '../../../model/area';
import type {ShopRecord} from '../../../model/shop';
import * as s from '../../../style';
import {recordsIn} from '../../../util';
import {CreditRankHeader} from './CreditRankHeader';

interface State {
  cityData: CityData;
  own?: ShopRecord;
}

/** The shops of a city by their credit score. */
export default class CreditRankPage extends Page<object, State> {
  state: State = {cityData: cityOfMember(AppLoginInfo ?? {})};
  private header = createRef<FadingBar>();
  private picker = createRef<AreaPickerModal>();

  /**
   * The light status bar suits the dark ground and has to be set back at the end, because the
   * setting belongs to the app and not to this page.
   */
  componentDidMount() {
    StatusBar.setBarStyle('light-content');
    this.atEnd(() => StatusBar.setBarStyle('dark-content'));
    // A visitor has no city of his own until he logs in.
    this.listen(
      EventName_LoginStatusListener,
      () => this.state.cityData.city?.id || this.setState({cityData: cityOfMember(AppLoginInfo ?? {})}),
    );
  }

  private load = async () => {
    const answer = await this.latest(
      'rank',
      ask('new_credit_get_credit_rank', {city_id: this.state.cityData.city?.id}),
    );
    // A failed answer goes back as it is, so own keeps its value and PagedList receives the
    // failure.
    if (!answer.ok) return answer;
    // The rank is the place in the answer, counted from 1, so the rows must arrive in order and
    // the whole ranking in one load; a second page would start at 1 again.
    const list = recordsIn(answer.data?.list).map((shop, at) => ({...shop, rank: at + 1}));
    const own = answer.data?.self_rank;
    // The list entry is preferred because it carries the rank just counted; a shop outside the
    // list falls back to self_rank as sent. Ids are compared as strings, so 12 matches '12'.
    this.setState({own: list.find(({store_id}) => String(store_id) === String(own?.store_id)) ?? own});
    return {...answer, data: list};
  };
  private choose = () => {
    const {province, city} = this.state.cityData;
    this.picker.current?.show({
      province: areaChoice(province),
      city: areaChoice(city),
      // Clearing own takes the bar away until load answers; otherwise it would show the rank from
      // the previous city under the new one.
      callback: (...chosen) => this.setState({cityData: chosenCity(...chosen), own: undefined}),
    });
  };

  /**
   * Number(own.rank) is falsy for a missing rank, for 0 and for text that is no number, and the
   * bar then reads 未上榜. Those words borrow just the colour of styles.about, since its marginTop
   * would push them off the row's centre.
   */
  render() {
    const {cityData, own} = this.state;
    return (
      <View style={[s.flex1, {backgroundColor: '#21170A'}]}>
        <PagedList
          keyOf={({store_id}) => store_id}
          load={this.load}
          query={cityData.city?.id}
          endsWith={() => true}
          header={<Head />}
          renderRow={drawShop}
          renderEnd={() => <View style={{height: 30}} />}
          onScroll={({nativeEvent}) => this.header.current?._setNaviAlpha(nativeEvent.contentOffset.y)}
          empty={
            <LoadStateView
              hideBtn
              promptText="当前地区暂无排行榜数据"
              promptTextStyle={s.c_w}
              imgSource={{uri: imageUrl('credit_rank_empty.png')}}
            />
          }
        />
        {!!own?.store_id && (
          <View style={[s.flexRow, s.aCenter, s.gap_12, styles.own]}>
            <Text style={Number(own.rank) ? styles.rank : [s.fs_13, {color: styles.about.color}]}>
              {Number(own.rank) || '未上榜'}
            </Text>
            <PlaceholderImage url={own.store_label} style={styles.picture} />
            <View style={s.flex1}>
              <Text numberOfLines={1} style={[s.fs_15, s.fw_m, s.c_w]}>
                {own.store_name}
              </Text>
              <Text style={[s.fs_12, styles.about]}>我的店铺</Text>
            </View>
            <Text style={styles.rank}>
              {own.credit_points}
              <Text style={[s.fs_12, s.fw_n]}>分</Text>
            </Text>
          </View>
        )}
        <CreditRankHeader ref={this.header} cityData={cityData} callback={this.choose} />
        <AreaPickerModal ref={this.picker} isEndToCity="1" isLimitProvince="1" isShowAll="0" />
      </View>
    );
  }
}
const drawShop = (shop: ShopRecord) => <ShopListCell data={shop} isCreditRank />;

const Head = () => (
  <Gradient angle={180} colors={['#6B4A1C', '#21170A']} style={styles.head}>
    <Text style={styles.name}>信用分排行榜</Text>
    <Text style={[s.fs_12, styles.about]}>按店铺信用分从高到低排列，每日更新</Text>
  </Gradient>
);

const styles = StyleSheet.create({
  head: {height: 200, paddingTop: s.NavBarHeight + 24, paddingHorizontal: 20, marginBottom: 10},
  name: {...s.fw_b, color: '#FFE3B0', fontSize: 26},
  about: {color: '#D9B98A', marginTop: 8},
  own: {backgroundColor: '#3A2A14', paddingHorizontal: 15, paddingTop: 10, paddingBottom: 10 + s.BottomInset},
  rank: {...s.fw_b, color: '#FFE3B0', fontSize: 20, minWidth: 24},
  picture: {width: 44, height: 44, borderRadius: 6},
});
