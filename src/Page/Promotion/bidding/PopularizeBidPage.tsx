/*
 * Lets a shop choose areas, set a price and end date for each, and pay for the bids from a prepaid
 * balance. `load` joins two answers into one record, and the drawing reads that record together
 * with `selectedAreas`. A tapped tile or a renewed place enters `selectedAreas` without an `item`,
 * gets one when its price data arrives, and is then patched by the price and date pickers. `_buy`
 * checks the choice, asks again what each price brings, compares the sum with the balance and asks
 * for consent before `_pay` sends the queue. Area ids are compared as strings throughout, because
 * their types may differ between answers.
 */
import {ChevronRight, TriangleAlert} from 'lucide-react-native';
import {createRef} from 'react';
import {StyleSheet, Text, View} from 'react-native';
import {ask} from '../../../api/ask';
import {behindHud} from '../../../api/waiting';
import {Button} from '../../../Component/Button';
import {DateTimePickerModal} from '../../../Component/DateTimePickerModal';
import {FormCard} from '../../../Component/forms';
import {Gradient} from '../../../Component/Gradient';
import {LoadStateView} from '../../../Component/LoadStateView';
import {NavBar} from '../../../Component/NavBar';
import {RecordPage} from '../../../Component/RecordPage';
import {Touch} from '../../../Component/Touch';
import {memberId} from '../../../globals';
import {loggedIn, NativeApi} from '../../../host/NativeApi';
import {toast} from '../../../host/toast';
import {PushToPage} from '../../../navigation';
import {daysAhead} from '../../../services/days';
import * as s from '../../../style';
import {cents, changeTwoDecimal_f, dateWithString, dateYMD, isOff, isOn, recordsIn} from '../../../util';
import type {PromotionRoutes} from '../routes';
import {AreaTiles} from './AreaTiles';
import {askOpenPlaces, bidOf, daysOf, daysUntil, HAS_BID, isCity, placeWord, recordsOf, sumText, totalOf} from './bids';
import {type Chosen, ChosenArea} from './ChosenArea';
import {OpenPlaces} from './OpenPlaces';
import {PopularizeAreaRankModal} from './PopularizeAreaRankModal';
import {queueOutcomes} from './queueOutcomes';
import type {OpenPlace, SemAreaItem, SemInfo, SemTile} from './records';
import {ServiceRatingModal} from './ServiceRatingModal';

/**
 * The server's record plus `open`, the places the shop already holds, which `load` adds. Both
 * travel together, so tiles, cards and totals read the same moment.
 */
type Info = SemInfo & {open: OpenPlace[]};
/**
 * An entry without `item` is still waiting for its price data, so readers of the list must allow
 * for a missing `item`.
 */
interface State {
  /** What the shop is about to bid for, the newest first. Tiles, rows and totals all read it. */
  selectedAreas: Chosen[];
}
/**
 * In days from today. It caps both the date picker and the date that a renewal proposes.
 */
const LONGEST = 365;
/**
 * Days that a renewal adds to a place.
 */
const WEEK = 7;

/** The shop has a place there at the price and until the day that it has bid for. */
const isOpen = ({area_id, price, date_time}: SemAreaItem, open: OpenPlace[]) =>
  open.some(
    row =>
      String(row.area_id) === String(area_id) &&
      row.end_time === date_time &&
      cents(row.sem_day_money) === cents(price),
  );

/** Bids for places at the head of the list of shops, area by area, paid by the day. */
export default class PopularizeBidPage extends RecordPage<PromotionRoutes['PopularizeBidPage'], Info, State> {
  state: State = {selectedAreas: []};
  protected title = '竞价霸榜服务';
  private ranking = createRef<PopularizeAreaRankModal>();
  private rating = createRef<ServiceRatingModal>();

  componentDidMount() {
    this.atEnd(() => this.call('callback'));
  }

  /**
   * The second request needs the data of the first, so they run one after the other. A failed
   * first answer is passed on untouched. `_pay` also calls this directly to see whether its bids
   * have arrived.
   */
  protected load = async () => {
    const answer = await ask('sem/info_sem');
    return answer.ok ? {...answer, data: {...answer.data, open: await askOpenPlaces(answer.data ?? {})}} : answer;
  };

  /** Others may pay more for a place at any time. */
  protected isNamed = () => true;

  // What is chosen

  private isChosen = ({area_id}: {area_id?: SemTile['area_id']}) =>
    this.state.selectedAreas.some(area => String(area.area_id) === String(area_id));
  /**
   * Removes by id, so it changes nothing when the area isn't chosen. The update works on the state
   * handed in, so it combines with other updates queued at the same moment.
   */
  private _cancelSelected = ({area_id}: {area_id?: SemTile['area_id']}) =>
    this.setState(({selectedAreas}) => ({
      selectedAreas: selectedAreas.filter(area => String(area.area_id) !== String(area_id)),
    }));
  /**
   * A second tap on a tile takes the area out again, even while its price is still loading.
   */
  private _selectArea = (tile: SemTile) =>
    this.isChosen(tile) ? this._cancelSelected(tile) : void this._initItemData(tile);
  /**
   * Gives undefined when the shop holds no place there or the record has not been loaded. Held
   * areas are left out of the tiles and can only come in through `_renew`.
   */
  private heldIn = ({area_id}: {area_id?: SemTile['area_id']}) =>
    this.record.value?.open.find(row => String(row.area_id) === String(area_id));
  /** Renews a place, or bids for the next better one, which then replaces it. */
  private _renew = (row: OpenPlace, higher: boolean) => {
    const {area_id = '', area_name} = row;
    const place = Number(row.sem_index);
    // A zero here means that the place has run out. The branches below then treat it like a new
    // bid: they ask for current prices and count the week from today.
    const left = daysUntil(row.end_time);
    if (higher && left && place === 1) return toast(`您在${area_name}已是第一名`);
    // Has to come before `_initItemData`, which returns at once for an area that is already
    // chosen.
    this._cancelSelected(row);
    void this._initItemData({area_id, area_name}, async ({deep}) => {
      // Plain renewal with 10 days left: 10 - 1 + 7 = 16 days ahead. A better place with 10 days
      // left keeps its end: 10 - 1 + 0 = 9. With nothing left, both give 0 - 1 + 7 = 6, which is
      // seven dates counting today. With 362 left, 368 is cut to 365.
      const last = Math.min(LONGEST, left - 1 + (higher && left ? 0 : WEEK));
      const date_time = dateYMD(daysAhead(last));
      // A running place keeps its price and rank, so only the date moves and no price list is
      // needed.
      if (left && !higher) return {price: row.sem_day_money, possible_sort: place, date_time};
      const {ok, data} = await ask('sem/get_price_list', {area_id, deep});
      // Returning undefined tells `_initItemData` to take the area out again and show a message.
      if (!ok) return;
      // From place 3 the next better one is 2. A place 1 that has run out would give 0, so it is
      // held at 1.
      const wanted = Math.max(1, higher ? place - 1 : place);
      // Takes the last row that is not worse than the wanted place: with rows 1, 2, 4 and 3
      // wanted, that is row 2. When no row fits, only the date is proposed and the price from
      // `sem/get_item_new` stays.
      const next = recordsIn(data).findLast(({sem_index}) => Number(sem_index) <= wanted);
      return {...(next && {price: next.price, possible_sort: next.sem_index}), date_time};
    });
  };
  /**
   * Patches the `item` of one area and leaves areas alone whose price is still loading. `area_id`
   * must already be a string. The patched `item` is a new object, which `_pay` relies on when it
   * removes paid areas by reference.
   */
  private change(area_id: string, patch: Partial<SemAreaItem>) {
    this.setState(({selectedAreas}) => ({
      selectedAreas: selectedAreas.map(area =>
        area.item && String(area.area_id) === area_id ? {...area, item: {...area.item, ...patch}} : area,
      ),
    }));
  }

  /**
   * Adds an area to the bids, at the cheapest place unless `begin` proposes another one. When `begin` gives undefined,
   * that place can't be had.
   */
  private _initItemData = async (
    tile: SemTile,
    begin: (item: SemAreaItem) => Promise<Partial<SemAreaItem> | undefined> = async () => ({}),
  ) => {
    // The choice is tested after the wait for the login, since another tap may have added the same
    // area in the meantime.
    if (!(await loggedIn()) || this.gone || this.isChosen(tile)) return;
    const {deep, store} = this.record.value?.sem_close_list ?? {};
    // This object also marks this one request. If the area is deselected and chosen again, the id
    // is the same but the object is not, so the older answer is dropped below.
    const chosen: Chosen = {...tile};
    // The entry goes in before its price is known, so that the card shows at once and there is
    // something to scroll to.
    this.setState(({selectedAreas}) => ({selectedAreas: [chosen, ...selectedAreas]}));
    // Price and date come into sight, once the card was drawn.
    this.after(0.1, () => this.form.current?.reveal(`area${tile.area_id}`));
    // On the city level the tile's id is the city and the area is '0'. Otherwise the tile's id is
    // the area, and the city comes from the shop's own record.
    const place = isCity(deep)
      ? {city_id: tile.area_id, area_id: '0'}
      : {city_id: store?.city_id, area_id: tile.area_id};
    // The key contains the area id, so each area has a request of its own. Prices, ranking and
    // places use one key for all areas.
    const {ok, data, msg} = await this.latest(
      `area ${tile.area_id}`,
      ask('sem/get_item_new', {member_id: memberId(), province_id: store?.province_id, ...place}),
    );
    // Falsy when the request failed, brought no data, or `begin` gave undefined. The default
    // `begin` gives an empty object, which is truthy, so the server's own proposal is kept.
    const begun = ok && data && (await begin(data));
    // The area was deselected meanwhile: this answer no longer counts.
    if (!this.state.selectedAreas.includes(chosen)) return;
    // The server's message is used only when this request failed. If `begin` gave up, the fixed
    // text is shown.
    if (!begun) {
      this._cancelSelected(tile);
      return toast((!ok && msg) || '数据获取失败');
    }
    // `begun` is spread last, so a proposed price, place or date replaces the server's.
    this.setState(({selectedAreas}) => ({
      selectedAreas: selectedAreas.map(area => (area === chosen ? {...chosen, item: {...data, ...begun}} : area)),
    }));
  };

  /**
   * Asks for the price list at each press, because prices move with other bids. It ends quietly
   * when the request fails, the list is empty, or the area was deselected during the wait.
   */
  private _selectPrice = async ({area_id, deep}: SemAreaItem) => {
    const {ok, data} = await this.latest('prices', behindHud(ask('sem/get_price_list', {area_id, deep})));
    const prices = recordsIn(data);
    if (!ok || !prices.length || !this.isChosen({area_id})) return;
    const chosen = await this.oneOf(
      '名次和每天的价格',
      prices.map(value => ({
        value,
        label: `${placeWord(value.sem_index)} ${changeTwoDecimal_f(value.price)}元/天`,
      })),
    );
    // Price and place are written together: `arePlacesLeft` later compares the place that this
    // price brings with the place stored here.
    if (chosen) this.change(String(area_id), {price: chosen.price, possible_sort: chosen.sem_index});
  };
  /**
   * Without a date the picker starts 6 days ahead, a week counting today. The day is stored
   * through `dateYMD`, as in `_renew`, since `isOpen` compares dates as plain text.
   */
  private _selectDate = async ({area_id, date_time}: SemAreaItem) => {
    const day = await this.dialog(DateTimePickerModal, {
      mode: 'date',
      title: '推广到哪一天',
      defaultDate: date_time ? dateWithString(date_time) : daysAhead(6),
      maxDate: daysAhead(LONGEST),
    });
    if (day) this.change(String(area_id), {date_time: dateYMD(day)});
  };
  /**
   * An answer without data still opens the dialog, with an empty object. Only a failed request
   * shows a message instead.
   */
  private _showRank = async ({area_id, deep}: SemAreaItem) => {
    const {ok, data, msg} = await this.latest('ranking', behindHud(ask('sem/rank_area', {area_id, deep})));
    if (ok) this.ranking.current?.show(data ?? {});
    else toast(msg || '数据获取失败');
  };

  // Paying

  private _recharge = () => PushToPage('PopularizeBalancePage', {callback: this.reload});

  /** The sum that is shown, compared with the balance and charged. */
  private total = (items: SemAreaItem[]) => totalOf(items, this.record.value?.open ?? []);
  /**
   * The order counts: local checks come first, then the places are asked again, then the sum and
   * the balance are compared. Only after the last question does `_pay` run.
   */
  private _buy = async () => {
    const {selectedAreas} = this.state;
    if (!selectedAreas.length) return toast('您暂时没有选择推广区域，请去选择');
    // An area fails while its price is loading or when its date gives no days. The message tells
    // the two cases apart.
    const fine = this.checks(
      selectedAreas.map(({area_id, area_name, item}) => [
        item && daysOf(item),
        item ? `您暂未选择${area_name}的推广时间，请去选择` : `${area_name}的价格加载中，请稍候`,
        `until${area_id}`,
      ]),
    );
    if (!fine) return;
    // These very objects go through the check, the payment and the clean-up, so a change made to
    // an area later doesn't alter what is sent.
    const items = selectedAreas.flatMap(({item}) => item ?? []);
    if (!(await this.arePlacesLeft(items))) return;
    const total = this.total(items);
    // Must be tested before the comparison with the balance: NaN is not greater than anything, so
    // it would pass as affordable.
    if (Number.isNaN(total)) {
      toast('数据获取失败');
      return void this.reload();
    }
    const money = this.record.value?.sem_money;
    // A sum equal to the balance is enough; only a greater one leads to the recharge question.
    if (total > cents(money)) {
      const text = '您的竞价霸榜余额不足，是否去充值';
      if (await this.confirm({title: '提示', text, ok: '立即充值', cancel: '暂不充值'})) this._recharge();
      return;
    }
    const text = `共${items.length}个地区，${sumText(total)}\n竞价霸榜余额${money}元`;
    if (await this.confirm({title: '确认支付', text, ok: '立即支付', cancel: '取消'})) await this._pay(items);
  };

  /** Checks before the payment that the chosen prices still bring the chosen places: others may have bid meanwhile. */
  private async arePlacesLeft(items: SemAreaItem[]): Promise<boolean> {
    // The lookups run side by side and their results keep the order of `items`, so one index
    // serves both lists.
    const places = await this.latest('places', behindHud(Promise.all(items.map(this.placeOf))));
    // A higher number is a worse place: chosen 2 and now 3 counts as lost. The unknown place 0 is
    // never greater, so it doesn't stop the payment. Only the first lost area is handled; the next
    // press checks all of them again.
    const at = items.findIndex(({possible_sort}, at) => places[at]! > Number(possible_sort));
    const lost = items[at];
    if (!lost) return true;
    // Place 4 means that at least 3 bids are ahead, so the count shown is raised to 3 if it was
    // lower.
    const before = places[at]! - 1;
    this.change(String(lost.area_id), {
      possible_sort: places[at],
      area_sem_count: Math.max(before, Number(lost.area_sem_count) || 0),
    });
    toast(`${lost.area_name}的竞价已变化，现在预计${placeWord(places[at])}`);
    return false;
  }
  /** The place that a price brings now; 0 when that is not known. */
  private placeOf = async ({area_id, deep, price}: SemAreaItem): Promise<number> => {
    // The shop's own running place at an unchanged price keeps its rank and needs no request.
    const held = this.heldIn({area_id});
    if (held && daysUntil(held.end_time) && cents(held.sem_day_money) === cents(price)) return Number(held.sem_index);
    // Takes the first row that costs no more than the offer: with rows of 30, 20 and 10, an offer
    // of 20 finds the second. This counts on the dearest row coming first. No matching row gives
    // 0.
    const prices = recordsIn((await ask('sem/get_price_list', {area_id, deep})).data);
    return Number(prices.find(each => cents(each.price) <= cents(price))?.sem_index) || 0;
  };

  private async _pay(items: SemAreaItem[]) {
    if (!(await loggedIn())) return;
    const {item_id, sem_close_list = {}} = this.record.value ?? {};
    await this.write({
      path: 'sem/add_queue_new',
      params: {item_id, member_id: memberId(), queue: JSON.stringify(items.map(item => bidOf(item, sem_close_list)))},
      cover: true,
      fails: '支付失败',
      reload: this.reload,
      // Tells from freshly loaded data whether the bids went through. Each one must appear with
      // the same area, price and end date; otherwise the result stays 'unclear' and is not taken
      // for a failure.
      made: async () => {
        const {ok, data, silent} = await this.load();
        if (!ok) return silent ? undefined : 'unclear';
        // A new place takes some minutes to show.
        return items.every(item => isOpen(item, data.open)) || 'unclear';
      },
      refused: ({status}) => this.refused(status),
      done: () => {
        NativeApi.setValueForType(HAS_BID, '1');
        toast('你的推广竞价已成功，十分钟以后排名生效');
        // Removes the paid items by reference. An area that was added or changed meanwhile has
        // another `item` and stays chosen, as does one still loading.
        this.setState(({selectedAreas}) => ({
          selectedAreas: selectedAreas.filter(({item}) => !item || !items.includes(item)),
        }));
      },
    });
  }
  /**
   * The question is not awaited, so the return value is there at once. The follow-up page opens
   * only if the user agrees, and is given `reload` to refresh this page.
   */
  private refused(code: string) {
    const outcome = queueOutcomes[code];
    if (outcome)
      void this.confirm({title: '提示', ...outcome.question}).then(goes => goes && outcome.open(this.reload));
    // Unknown codes bring no message. '0' is no code: the server's own words are shown.
    return !!outcome || code !== '0';
  }

  // Drawing

  protected head(info: Info | null) {
    return (
      <NavBar
        title={this.title}
        showRightTouch={isOn(info?.is_finance)}
        rightText="评价服务"
        rightAction={() => this.rating.current?._show()}
      />
    );
  }

  /**
   * Without `area_info` there is no shop to bid for, so the whole page becomes the way to open
   * one. `foot` tests the same field and hides the pay bar.
   */
  protected draw(info: Info) {
    const {selectedAreas} = this.state;
    const {area_info, is_sem, sem_index, open, sem_close_list = {}} = info;
    if (!area_info)
      return (
        <LoadStateView
          promptText="您暂未开通店铺，请先开通店铺再来体验"
          btnText="立即开通"
          callback={() => PushToPage('OpenShopPage', {callback: this.reload})}
        />
      );
    // Both dialogs at the end are part of this tree, so their refs stay empty until a record with
    // `area_info` was drawn. Calls through them therefore use `?.`.
    return (
      <>
        {this.renderBalance(info)}
        <FormCard title="已开通区域" hasBar>
          <OpenPlaces info={info} open={open} onRenew={this._renew} reload={this.reload} />
        </FormCard>
        {isOff(is_sem) && (
          <View style={[s.flexRow, s.aCenter, s.gap_8, styles.notice]}>
            <TriangleAlert size={16} color="#D53535" />
            <Text style={[s.flex1, styles.noticeText]}>
              您暂未开通竞价霸榜！{Number(sem_index) > 0 && `花店当前在${area_info}排名第${sem_index}位`}
            </Text>
          </View>
        )}
        <FormCard>
          <View style={[s.flexRow, s.aCenter, s.between]}>
            <Text style={[s.fs_15, s.fw_m, s.c_3]}>未开通区域</Text>
            <Touch onPress={this._popularizeDedail} style={[s.flexRow, s.aCenter, {minHeight: 48}]}>
              <Text style={[s.fs_13, s.c_6]}>我的推广明细</Text>
              <ChevronRight size={14} color={s.color9} />
            </Touch>
          </View>
          <AreaTiles
            tiles={recordsIn(sem_close_list.arealist).filter(tile => !this.heldIn(tile))}
            isChosen={this.isChosen}
            onPress={this._selectArea}
          />
        </FormCard>
        {selectedAreas.map(area => (
          <ChosenArea
            key={area.area_id}
            area={area}
            held={this.heldIn(area)}
            onCancel={() => this._cancelSelected(area)}
            onPrice={this._selectPrice}
            onDate={this._selectDate}
            onRanking={this._showRank}
          />
        ))}
        <PopularizeAreaRankModal ref={this.ranking} />
        <ServiceRatingModal ref={this.rating} callback={this.reload} />
      </>
    );
  }
  /**
   * `item_id` is spread last, so it wins over a key of the same name from `recordsOf`.
   */
  private _popularizeDedail = () => {
    const {item_id, sem_close_list = {}} = this.record.value ?? {};
    PushToPage('PopularizeDetail', {...recordsOf(sem_close_list), item_id});
  };

  private renderBalance = ({sem_money}: Info) => (
    <Gradient colors={['#F0602A', s.colorTheme]} angle={120} style={styles.balance}>
      <View style={[s.flexRow, s.aCenter, s.between]}>
        <Text style={[s.fs_13, s.c_w]}>竞价霸榜余额（元）</Text>
        <Touch onPress={this._recharge} hitSlop={10}>
          <Text style={[s.fs_13, s.c_w]}>消费明细&gt;</Text>
        </Touch>
      </View>
      <View style={[s.flexRow, s.aCenter, s.between, s.gap_12]}>
        <Text numberOfLines={1} adjustsFontSizeToFit style={styles.money}>
          {sem_money}
        </Text>
        <Touch onPress={this._recharge} style={styles.recharge}>
          <Text style={[s.fs_14, s.c_w]}>充值</Text>
        </Touch>
      </View>
    </Gradient>
  );

  /**
   * The count includes areas whose price is still loading, while the sum covers only those with an
   * `item`. The sum comes from the same `total` that `_buy` charges.
   */
  protected foot({area_info}: Info) {
    if (!area_info) return null;
    const items = this.state.selectedAreas.flatMap(({item}) => item ?? []);
    return (
      <View style={s.foot}>
        <Text style={[s.flex1, s.fs_14, s.c_3]}>
          共<Text style={s.c_t}>{this.state.selectedAreas.length}</Text>地区，
          <Text style={[s.c_t, s.fw_m]}>{sumText(this.total(items))}</Text>
        </Text>
        <Button text="立即开通" onPress={this._buy} />
      </View>
    );
  }
}

const styles = StyleSheet.create({
  balance: {...s.radius, padding: 16, gap: 8},
  money: {...s.c_w, ...s.fw_b, flexShrink: 1, fontSize: s.SCREEN_WIDTH > 320 ? 41 : 36},
  recharge: {...s.center, height: 40, paddingHorizontal: 22, borderRadius: 20, borderWidth: 1, borderColor: s.colorW},
  notice: {...s.radius, paddingHorizontal: 12, minHeight: 40, paddingVertical: 8, backgroundColor: '#FFF0F0'},
  noticeText: {...s.fs_13, color: '#D53535', lineHeight: 19},
});
