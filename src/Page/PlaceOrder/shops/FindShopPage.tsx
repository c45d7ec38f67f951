/*
 * Shows a paged list of shops by area or search word, for browsing or for choosing who gets an
 * order. The list is mounted only once isReady is set, so its first request already carries the
 * area to begin with. Sort, keyword and area form the query that comes back to load, while the
 * position stays outside the state and is read at each load. When browsing, the phone is located
 * alongside, and a city other than the one on show is offered in a dialog.
 */
import {createRef} from 'react';
import {Text, View} from 'react-native';
import {ask} from '../../../api/ask';
import {AreaPickerModal} from '../../../Component/AreaPickerModal';
import {LoadStateView} from '../../../Component/LoadStateView';
import {NavBar} from '../../../Component/NavBar';
import {NetworkWarningTip} from '../../../Component/NetworkWarningTip';
import Page from '../../../Component/Page';
import {PagedList} from '../../../Component/PagedList';
import {AreaButton} from '../../../Component/places/AreaButton';
import {SearchField} from '../../../Component/SearchField';
import {ShopListCell} from '../../../Component/shops/ShopListCell';
import {Tabs} from '../../../Component/Tabs';
import {Touch} from '../../../Component/Touch';
import {HcCityLocal} from '../../../globals';
import {LocalStorage, recall} from '../../../host/LocalStorage';
import {NativeApi} from '../../../host/NativeApi';
import {homePosition} from '../../../host/settings';
import {Choose_City_FindShop} from '../../../host/storageKeys';
import {toast} from '../../../host/toast';
import {
  type AreaChoice,
  areaChoice,
  areaLabel,
  type CityData,
  chosenCity,
  cityIds,
  cityOfMember,
} from '../../../model/area';
import type {LoginInfo} from '../../../model/login';
import type {ShopRecord} from '../../../model/shop';
import {fetchAreaId} from '../../../services/places';
import {findPhone} from '../../../services/position';
import {forgetWays} from '../../../services/shops';
import * as s from '../../../style';
import {isOn} from '../../../util';
import {SwitchCityModal} from '../../OrderPool';
import type {PlaceOrderRoutes} from '../routes';
import {LicenceAuthBanner} from './LicenceAuthBanner';

/**
 * The tab's index picks the entry: 2 sends the order 'accept_time', while 0 sends none and leaves
 * the ranking to the platform.
 */
const sorts: [title: string, order: string | undefined][] = [
  ['智能排序', undefined],
  ['接单量', 'three_month_order'],
  ['最新接单', 'accept_time'],
  ['信用分', 'agreement_rate'],
];
const titles = sorts.map(([title]) => title);

interface Query {
  sort: number;
  keyword: string;
  cityData: CityData;
}
interface State extends Query {
  /**
   * What stands in the field; keyword is what was last searched for, so typing alone does not
   * change the query.
   */
  word: string;
  /** The area to begin with is known, or that there is none. */
  isReady: boolean;
}
/**
 * A failed answer resolves to null instead of rejecting, so knownArea simply ends without an area.
 */
const loginState = () =>
  new Promise<LoginInfo | null>(resolve => NativeApi.getLoginState((ok, info) => resolve(ok ? info : null)));

/** Shops of one area, or of everywhere by name: to look at, or to choose the one that gets an order. */
export default class FindShopPage extends Page<PlaceOrderRoutes['FindShopPage'], State> {
  /**
   * The order of these fields matters: isLocal reads isChoosing, state reads isLocal, and
   * startPosition reads both.
   */
  private isChoosing = !!this.params.release_order;
  private isLocal = !this.isChoosing && (this.params.isNeedLocal ?? '1') === '1';
  state: State = {
    sort: Number(this.params.selectIndex) || 0,
    word: this.params.searchKey ?? '',
    keyword: this.params.searchKey ?? '',
    cityData: this.given('cityData') ?? {},
    isReady: !this.isLocal,
  };
  private list = createRef<PagedList<ShopRecord>>();
  private picker = createRef<AreaPickerModal>();
  private switcher = createRef<SwitchCityModal>();
  /**
   * Not part of the state: locate replaces it without a redraw, and the next load picks it up.
   */
  private position = this.startPosition();
  private located: CityData = {};

  private startPosition() {
    // The receiver's place counts only with both coordinates. An order without them falls through
    // to homePosition, since isLocal is false while choosing.
    const receiver = this.isChoosing ? this.given('position') : undefined;
    if (receiver?.x_axis && receiver.y_axis) return receiver;
    // The first shops are there before the phone was found: until then it is where it was found last.
    return this.isLocal && HcCityLocal ? {x_axis: HcCityLocal.longitude, y_axis: HcCityLocal.latitude} : homePosition;
  }

  componentDidMount() {
    this.atEnd(() => this.call('callback'));
    if (this.isLocal) void this.begin();
  }

  /** The area of last time, else the member's own; where the phone is counts only when there is neither. */
  private async begin() {
    // Started before the known area is awaited, so a slow fix does not hold up the first list.
    const phone = this.locate();
    const known = await this.latest('known', this.knownArea());
    if (known) this.show(known);
    const located = await this.latest('located', phone);
    // Without a location the list must still open, be it with the known area or with none.
    if (!located) return this.setState({isReady: true});
    // Meanwhile the member may have chosen an area.
    const {province, city} = this.state.cityData.province?.name ? this.state.cityData : (known ?? {});
    if (!province?.name) return this.show(located);
    // Only province and city names are compared, so being in another district of the same city
    // raises no question.
    if (province.name === located.province?.name && city?.name === located.city?.name) return;
    // Must be set before the dialog is confirmed, for its callback stores whatever this field
    // holds.
    this.located = located;
    void this.switcher.current?._show(located as Parameters<SwitchCityModal['_show']>[0]);
  }
  /**
   * A stored province is enough, even without a city; the login is asked only when there is none.
   */
  private async knownArea(): Promise<CityData | undefined> {
    const stored = await recall<CityData>(Choose_City_FindShop);
    if (stored?.province?.name) return stored;
    const login = await loginState();
    return login?.member_cityid ? cityOfMember(login) : undefined;
  }
  private async locate(): Promise<CityData | undefined> {
    const fix = await findPhone();
    // Set as soon as there is a fix, so distances work even if the province is missing or the ids
    // cannot be fetched.
    if (fix) this.position = {x_axis: fix.longitude, y_axis: fix.latitude};
    if (!fix?.province) return undefined;
    const {province, city, area} = fix;
    return new Promise(resolve =>
      fetchAreaId(
        {province, city, area},
        ids =>
          resolve({
            province: {name: province, id: ids.province_id},
            city: {name: city, id: ids.city_id},
            area: {name: area, id: ids.area_id},
          }),
        message => {
          toast(message);
          // The promise must settle on failure too, or begin would wait forever and a list without
          // a known area would keep loading.
          resolve(undefined);
        },
      ),
    );
  }
  /**
   * Shows an area without storing it. Only keep, used for the member's own choices, writes it down
   * for next time.
   */
  private show = (cityData: CityData) => this.setState({cityData, isReady: true});
  private keep = (cityData: CityData) => {
    this.show(cityData);
    LocalStorage.keep(Choose_City_FindShop, cityData);
  };

  private chooseArea = () => {
    const {province, city, area} = this.state.cityData;
    this.picker.current?.show({
      province: areaChoice(province),
      city: areaChoice(city),
      area: areaChoice(area),
      callback: (...levels: [AreaChoice, AreaChoice, AreaChoice]) => this.keep(chosenCity(...levels)),
    });
  };

  private load = async (page: number, _: number, {sort, keyword, cityData}: Query) => {
    // Read once, so the request and the check after it mean the same place even when locate
    // replaces the field in between.
    const {position} = this;
    const {province_id, city_id, area_id} = cityIds(cityData);
    // Province and city are left out when they have no id, but areaid goes along regardless: the
    // whole of 上海市 with id '4' sends provinceid '4' and an empty areaid.
    const area = {...(province_id && {provinceid: province_id}), ...(city_id && {cityid: city_id}), areaid: area_id};
    const order = sorts[sort]?.[1];
    // A keyword takes the area out of the request, so a search is not bound to it; position and
    // order still go along.
    const answer = await ask('store/index', {
      curpage: page,
      ...position,
      desc: '1',
      ...(!keyword && area),
      ...(order && {order}),
      is_appoint: this.isChoosing ? '1' : '',
      store_type: 0,
      keyword,
      ...(isOn(this.params.is_rank_top) && {is_rank_top: '1'}),
    });
    // Compared by reference, so this holds only while the position is the fallback object itself,
    // not a copy with equal values.
    if (position === homePosition) forgetWays(answer.data?.store_list);
    return answer;
  };

  /**
   * Emptying the field also drops the keyword, which brings the area's list back without a press
   * on the button.
   */
  private type = (word: string) => this.setState(word ? {word, keyword: this.state.keyword} : {word, keyword: ''});
  /**
   * The refresh waits for the new keyword to be in the state, and happens even if the word is the
   * same as before. ' 半夏 ' is searched as '半夏', and blanks alone as no keyword.
   */
  private search = () =>
    this.setState(
      ({word}) => ({keyword: word.trim()}),
      () => this.list.current?.refresh(),
    );
  private reload = () => void this.list.current?.reload();

  private renderShop = (shop: ShopRecord) => {
    const {release_order, returnData, isAddNotCoop} = this.params;
    return (
      <ShopListCell
        data={shop}
        cityData={this.state.cityData}
        release_order={release_order}
        returnData={returnData}
        isAddNotCoop={isAddNotCoop}
        refreshList={this.reload}
        getDataWithTypeIndex={this.reload}
      />
    );
  };

  /**
   * A word in the field swaps the area button for the search button, as the area does not count in
   * a search.
   */
  private renderHead = () => {
    const {word, cityData} = this.state;
    return (
      <View style={[s.flexRow, s.aCenter, s.flex1, s.gap_8, {paddingRight: 12}]}>
        <SearchField
          value={word}
          onChange={this.type}
          onSubmit={this.search}
          placeholder="请输入花店会员名或城市名"
          maxLength={30}
        />
        {word ? (
          <Touch onPress={this.search} style={[s.center, s.minH]}>
            <Text style={[s.fs_14, s.c_3]}>搜索</Text>
          </Touch>
        ) : (
          <AreaButton text={areaLabel(cityData) || '选择城市'} onPress={this.chooseArea} />
        )}
      </View>
    );
  };

  render() {
    // The word hides the tabs as soon as something is typed, yet the sort chosen before stays in
    // the query.
    const {word, sort, keyword, cityData, isReady} = this.state;
    return (
      <View style={[s.flex1, s.bgc_bg]}>
        <NavBar centerContent={this.renderHead} />
        {!word && <Tabs isEven tabs={titles} index={sort} onChange={sort => this.setState({sort})} style={s.bgc_w} />}
        {!this.isChoosing && <LicenceAuthBanner />}
        {isReady ? (
          <PagedList<ShopRecord, Query>
            ref={this.list}
            load={this.load}
            query={{sort, keyword, cityData}}
            rows="store_list"
            keyOf={({store_id}) => store_id}
            renderRow={this.renderShop}
            silent
            emptyText={keyword ? `没有搜索到与“${keyword}”相关的店铺` : '该地区暂无店铺'}
            noMoreTitle="我是有底线的~"
            contentStyle={{paddingBottom: 16}}
          />
        ) : (
          <LoadStateView isLoading />
        )}
        <NetworkWarningTip callback={this.reload} />
        <AreaPickerModal ref={this.picker} isShowAll="1" isNeedWholeCountry="1" />
        <SwitchCityModal ref={this.switcher} callback={() => this.keep(this.located)} />
      </View>
    );
  }
}
