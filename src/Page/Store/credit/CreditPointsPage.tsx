/*
 * Shows a shop's credit score as one scrolling page with two tabs: the cards that make up the
 * score, and the rights it grants. A load asks for the credit data and, for one's own shop, also
 * for the point data; each answer goes into state by itself and reaches the cards as props. The
 * cards report their positions back through offsetY into tops, a plain field that the scrolling
 * methods read. Jumping to a card therefore needs its tab to have been laid out, which is why the
 * jumps wait first.
 */
import {Info} from 'lucide-react-native';
import {createRef} from 'react';
import {Image, ScrollView, StyleSheet, Text, View} from 'react-native';
import {ask} from '../../../api/ask';
import type {FadingBar} from '../../../Component/FadingBar';
import {Later} from '../../../Component/Later';
import {FailedArea, LoadingArea} from '../../../Component/LoadStateView';
import Page from '../../../Component/Page';
import {Touch} from '../../../Component/Touch';
import {AppIsLogin, AppLoginInfo, loginKey} from '../../../globals';
import {EventName_LoginStatusListener} from '../../../host/events';
import {ossImageUrl} from '../../../host/images';
import {NativeApi} from '../../../host/NativeApi';
import {CreditPointChangeModal_CacheKey} from '../../../host/storageKeys';
import {toast} from '../../../host/toast';
import {PushToPage} from '../../../navigation';
import {markToday, wasToday} from '../../../services/reminders';
import * as s from '../../../style';
import {type Flag, isOff, isOn, recordsIn} from '../../../util';
import {AfterSaleScoreCard} from './AfterSaleScoreCard';
import {CreditAdBanner} from './CreditAdBanner';
import {CreditBaseScoreCard} from './CreditBaseScoreCard';
import {CreditChangeCard} from './CreditChangeCard';
import {CreditExplainModal} from './CreditExplainModal';
import {CreditNavBar} from './CreditNavBar';
import {CreditRightsCard} from './CreditRightsCard';
import {type CreditInfo, points, type StoreCreditData, type StorePointData} from './creditData';
import {TradePerformanceCard} from './TradePerformanceCard';
import {ViolationScoreCard} from './ViolationScoreCard';

/**
 * Serves as a value and, with the type of the same name, as the union of its two strings; a new
 * key also needs an entry in tabs and a view in render.
 */
export const DataType = {PlusPoint: 'PlusPoint', DeductionPoint: 'DeductionPoint'} as const;
export type DataType = (typeof DataType)[keyof typeof DataType];
const tabs = [
  {type: DataType.PlusPoint, text: '信用分指标'},
  {type: DataType.DeductionPoint, text: '我的权益'},
];

export interface CreditPointsParams {
  /** The shop to show; one's own when absent. */
  store_id?: Flag;
  /** Scrolls to a card: 1 base score, 2 fulfilment, 3 after-sales, 4 and more violations. */
  toModuleAtIndex?: Flag;
  /** '1': scrolls to the end, where the score is explained. */
  isScrollBottom?: string;
  /** '1': the mark of the quotes that win stands out. */
  showQuotationBold?: string;
  showDataType?: DataType;
}
interface State {
  /** `null`: it could not be read. */
  data?: StoreCreditData | null;
  /** Why. */
  failure: string;
  /**
   * Stays empty for another's shop, since load asks for it for one's own alone.
   */
  pointData: StorePointData;
  showDataType: DataType;
}

/** A shop's credit score: what it is made of, how to raise it, what it allows. */
export default class CreditPointsPage extends Page<CreditPointsParams, State> {
  state: State = {failure: '', pointData: {}, showDataType: this.params.showDataType || DataType.PlusPoint};
  private nav = createRef<FadingBar>();
  private scroll = createRef<ScrollView>();
  /** Where the cards stand on their tab, and the tab on the page. */
  private tops: Record<number, number> = {};
  private tabTop = 0;

  /**
   * An id equal to one's own counts as one's own too: '7' in the params and 7 at login both become
   * '7'. Comparing as strings keeps a difference in type from making the shop look foreign.
   */
  private get isSelf(): boolean {
    const {store_id} = this.params;
    return !(points(store_id) > 0 && String(store_id) !== String(AppLoginInfo?.store_id ?? ''));
  }

  /**
   * toWanted hangs on this first load alone, so later refreshes leave the reader where he is. It
   * runs after a failed answer as well, because _getData turns that into state instead of
   * throwing.
   */
  componentDidMount() {
    if (!s.isIOS()) NativeApi.setAndroidStateBar('#ACF1DF');
    void this.load().then(this.toWanted);
    // AppIsLogin is read when the event comes, so an event that finds nobody logged in starts no
    // reload.
    this.listen(EventName_LoginStatusListener, () => AppIsLogin && this.load());
    // The score changes when a violation was accepted or a deposit paid.
    this.keepFresh(() => this.load(true));
  }
  /** Scrolls to what the opener has named, after a moment in which the cards are laid out. */
  private toWanted = () => {
    const section = points(this.params.toModuleAtIndex);
    if (section > 0) this.after(1, () => this._toSection(section));
    if (isOn(this.params.isScrollBottom)) this.after(0.5, () => this.scroll.current?.scrollToEnd());
  };

  /**
   * Hands back the promise of the credit data alone; the point data runs beside it and arrives by
   * its own setState. isQuiet silences just the point data, as _getData decides by the data at
   * hand whether to speak.
   */
  private load = (isQuiet = false) => {
    if (this.isSelf) void this._getStorePointData(isQuiet);
    return this._getData();
  };
  _getData = async () => {
    const other = this.isSelf ? {} : {store_id: this.params.store_id};
    const {ok, data, msg} = await this.latest('credit', ask('new_credit_get_store_new_credit_data', other));
    if (!ok) {
      if (!this.state.data) toast(msg || '数据加载失败');
      // The default replaces undefined only: a failed first load becomes null and brings up
      // FailedArea, while cards already loaded stay with their old data.
      return this.setState(({data = null}) => ({data, failure: msg}));
    }
    // An ok answer without a body becomes an empty object, which is truthy, so the loading area
    // gives way to the cards.
    this.setState({data: data ?? {}});
    // A change that comes out as zero opens no dialog, so tellChange has just a rise or a fall to
    // tell apart.
    if (this.isSelf && points(data?.credit_info?.before_credit_point)) void this.tellChange(data!.credit_info!);
  };
  /** Once a day. */
  private async tellChange({credit_point, before_credit_point}: CreditInfo) {
    const key = `${CreditPointChangeModal_CacheKey}_${loginKey()}`;
    if (await this.latest('told', wasToday(key))) return;
    // Marked before the dialog opens, so the day counts as told however the dialog ends.
    void markToday(key);
    // Despite its name the field is used as the signed difference to the day before, not as the
    // earlier score: -3 with a credit_point of 87 reads as a fall of 3 to a present score of 87.
    const change = points(before_credit_point);
    const [word, color] = change > 0 ? ['上涨', s.colorHcTheme] : ['下降', s.colorTheme];
    const text = (
      <Text>
        较前一日{word}
        <Text style={[s.fw_b, {color}]}>{Math.abs(change)}</Text>分，当前信用分为{points(credit_point)}分。
      </Text>
    );
    await this.tell({title: '信用分变动提醒', text});
  }
  _getStorePointData = async (isQuiet = false) => {
    const {data, msg} = await this.latest(
      'points',
      ask('user_get_store_point_data', {store_id: AppLoginInfo?.store_id}),
    );
    // An empty object counts as no answer: the earlier pointData stays in place.
    if (data && Object.keys(data).length) this.setState({pointData: data});
    else if (!isQuiet) toast(msg || '数据获取失败');
  };

  _toSection = (section: number) => {
    // Sections above 3 share slot 4, and a card not yet measured counts as 0, the top of the tab.
    // With tabTop 300, a card at 500 and a bar of 88, the target is 300 + 500 - 88 - 8 = 704,
    // which leaves the card 8 below the bar.
    const card = this.tops[section > 3 ? 4 : section] ?? 0;
    this.scroll.current?.scrollTo({y: Math.max(0, this.tabTop + card - s.NavBarHeight - 8)});
  };
  private toSection = (section: number) => {
    if (this.state.showDataType === DataType.PlusPoint) return this._toSection(section);
    // The cards of a hidden tab have no position before it was shown.
    this.setState({showDataType: DataType.PlusPoint});
    this.after(0.2, () => this._toSection(section));
  };
  /**
   * Gives a card the setter for its slot. It writes to a field and not to state, so a layout pass
   * starts no new render.
   */
  private top = (section: number) => (y: number) => {
    this.tops[section] = y;
  };

  /**
   * What stands above the tab contents depends on data: undefined shows LoadingArea, null shows
   * FailedArea with the words in failure, and an object shows neither.
   */
  render() {
    const {data, failure, showDataType} = this.state;
    const {isSelf} = this;
    // Hides by style instead of leaving the tab out, so its content stays mounted and keeps its
    // state when the reader switches tabs; for the shown tab it yields false, which React Native
    // ignores as a style.
    const hidden = (type: DataType) => type !== showDataType && {display: 'none' as const};
    return (
      <View style={[s.flex1, s.bgc_bg]}>
        <ScrollView
          ref={this.scroll}
          bounces={false}
          overScrollMode="never"
          showsVerticalScrollIndicator={false}
          scrollEventThrottle={16}
          onScroll={({nativeEvent}) => this.nav.current?._setNaviAlpha(nativeEvent.contentOffset.y)}
        >
          <CreditChangeCard key={loginKey()} data={data} isSelf={isSelf} toSection={this.toSection} />
          {isOff(data?.credit_info?.business_status) ? <LowScore /> : <View style={{height: 12}} />}
          {isSelf && <CreditSectionTabs type={showDataType} callback={showDataType => this.setState({showDataType})} />}
          {data === null ? <FailedArea words={failure} retry={() => this.load()} /> : !data && <LoadingArea />}
          <View
            style={hidden(DataType.PlusPoint)}
            onLayout={({nativeEvent}) => {
              this.tabTop = nativeEvent.layout.y;
            }}
          >
            {data && this.scores(data)}
            <Later>{isSelf && <CreditExplainModal />}</Later>
          </View>
          <View style={hidden(DataType.DeductionPoint)}>
            <Later>
              {data && <CreditRightsCard data={data} />}
              <CreditExplainModal containerStyle={{marginBottom: 0}} />
              <ContactLine />
            </Later>
          </View>
        </ScrollView>
        <CreditNavBar ref={this.nav} />
      </View>
    );
  }

  /**
   * Returns a fragment because the cards must be direct children of the tab: onLayout measures
   * against the parent, and a View around them would become the origin of the positions in tops.
   */
  private scores(data: StoreCreditData) {
    const shared = {data, pointData: this.state.pointData, isSelf: this.isSelf};
    return (
      <>
        <CreditBaseScoreCard {...shared} refresh={this._getData} offsetY={this.top(1)} />
        <CreditAdBanner data={recordsIn(data.ad_info)} />
        <TradePerformanceCard
          {...shared}
          showQuotationBold={isOn(this.params.showQuotationBold)}
          offsetY={this.top(2)}
        />
        <AfterSaleScoreCard {...shared} offsetY={this.top(3)} />
        <ViolationScoreCard {...shared} offsetY={this.top(4)} />
      </>
    );
  }
}

const LowScore = () => (
  <View style={[s.flexRow, s.center, s.gap_4, styles.low]}>
    <Info size={15} color={s.colorW} />
    <Text style={[s.fs_13, s.c_w]}>当前信用分过低，已被系统暂定营业</Text>
  </View>
);

const CreditSectionTabs = ({type, callback}: {type: DataType; callback: (type: DataType) => void}) => (
  <View accessibilityRole="tablist" style={[s.flexRow, s.aCenter, s.bgc_w, s.radius, styles.tabs]}>
    {tabs.map((tab, at) => {
      const isOn = tab.type === type;
      return (
        <Touch
          key={tab.type}
          role="tab"
          selected={isOn}
          style={[s.flex1, s.center, styles.tab, at > 0 && styles.second]}
          onPress={isOn ? undefined : () => callback(tab.type)}
        >
          <Text style={[s.fs_15, isOn ? styles.chosen : s.c_6]}>{tab.text}</Text>
          {isOn && <View style={styles.underline} />}
        </Touch>
      );
    })}
  </View>
);

const ContactLine = () => (
  <View style={[s.flexRow, s.center, s.gap_4, styles.contact]}>
    <Image source={{uri: ossImageUrl('CreditPointsPage_service.png')}} style={{width: 16, height: 16}} />
    <Text style={[s.fs_13, s.c_9]}>如有问题，请</Text>
    <Touch hitSlop={12} onPress={() => PushToPage('UserCustomerServicePage')}>
      <Text style={[s.fs_13, {color: s.colorLink}]}>联系我们</Text>
    </Touch>
  </View>
);

const styles = StyleSheet.create({
  low: {backgroundColor: s.colorTheme, paddingVertical: 8, marginVertical: 12},
  tabs: {height: 48, marginHorizontal: 10, marginBottom: 8},
  tab: {height: 48},
  second: {borderLeftWidth: 0.5, borderLeftColor: s.colorLine},
  chosen: {...s.fw_m, color: s.colorLink},
  underline: {position: 'absolute', bottom: 0, width: 44, height: 2, backgroundColor: s.colorLink},
  contact: {marginTop: 16, marginBottom: 40},
});
