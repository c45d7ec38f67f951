/*
 * Shows a shop's report for a week or a month: a header, two tabs, a list of counts and a summary
 * in sentences. The route's `week_month` fixes the period for as long as the page lives, while the
 * tabs change only the `type` that is asked for. The sections draw from one `data` in state, which
 * is absent before the first answer and `null` if that first read failed; a retry link in the
 * header then leads back to `_getData`.
 */
import type {ReactNode} from 'react';
import {Image, ScrollView, StyleSheet, Text, View} from 'react-native';
import {ask} from '../../../api/ask';
import {BottomActionBar} from '../../../Component/BottomActionBar';
import {NavBar} from '../../../Component/NavBar';
import Page from '../../../Component/Page';
import {RetryLink} from '../../../Component/RetryLink';
import {Tabs} from '../../../Component/Tabs';
import {icon_back_white, imageUrl} from '../../../host/images';
import {NativeApi} from '../../../host/NativeApi';
import * as s from '../../../style';
import {figureIn, isOn, recordsIn} from '../../../util';
import {toReceiveOrder} from '../../../webProjects';
import type {FinanceRoutes} from '../routes';

/** The periods of the report. */
export const TimeType = {WEEKLY: '1', MONTHLY: '2'} as const;

/**
 * Counts may be text or numbers, so adding them needs `Number` first: 1 + '3' would give '13'.
 */
type Count = string | number;
export interface WeeklyReportData {
  area_push?: {
    total_push_num?: Count;
    vip_push_num?: Count;
    general_push_num?: Count;
    un_area?: {area_name?: string; unaccept_count?: Count}[];
  };
  other_data?: {title?: string; push_num?: Count; accept_num?: Count}[];
  is_jst_open?: Count;
  start_end_date?: string;
  accept_count?: Count;
  accept_amount?: Count;
  week_top?: Count;
}
interface State {
  /** `null`: it could not be read. */
  data?: WeeklyReportData | null;
  /** What the orders are listed by: 0 days, 1 areas. */
  chooseType: number;
}

/** What a week brought the shop: orders offered to it, those it has taken, and those that nobody took. */
export default class WeeklyPage extends Page<FinanceRoutes['WeeklyPage'], State> {
  state: State = {chooseType: 0};
  /**
   * `String` lets a number 2 match `TimeType.MONTHLY`, and without the parameter the page is
   * weekly. As a field initialiser this runs right after the base constructor, so `params` must be
   * readable by then.
   */
  private week_month = String(this.params.week_month ?? TimeType.WEEKLY);
  /**
   * Part of the sentences on the page, but also compared in `_renderTopTitlePart` to choose the
   * title, so the word for the week has to be changed in both places.
   */
  private period = this.week_month === TimeType.MONTHLY ? '本月' : '本周';

  componentDidMount() {
    // The tab is read when the callback runs, not when the page mounts, so a later read asks for
    // the tab chosen by then.
    this.readAsMember(() => this._getData(this.state.chooseType));
  }

  /**
   * The tab comes as an argument because `choose` calls this right after `setState`, when
   * `this.state.chooseType` may still hold the previous one.
   */
  _getData = async (type: number) => {
    const {ok, data} = await this.latest(
      'report',
      ask('member_order_count_weekly_report', {type, week_month: this.week_month}),
    );
    // An answer without data becomes `{}`, to keep it apart from `undefined`, nothing read yet,
    // and from `null`, a failed read.
    if (ok) this.setState({data: data ?? {}});
    else {
      // The default applies to `undefined` only. A report that is already shown therefore survives
      // a failed reread, and just a page that has none goes to `null` and offers the retry link.
      this.setState(({data = null}) => ({data}));
      NativeApi.showAutoHideTip('网络请求失败');
    }
  };
  /**
   * The tab moves at once, while the previous report stays on screen until the new answer replaces
   * it.
   */
  private choose = (chooseType: number) => {
    this.setState({chooseType});
    void this._getData(chooseType);
  };

  /**
   * The retry link appears only for `null`. While the first read is under way, or when the dates
   * are missing, the text is a single space, which keeps the line's height so that the content
   * below does not jump when the dates arrive.
   */
  private _renderTopTitlePart() {
    const {data, chooseType} = this.state;
    return (
      <View style={[s.gap_8, styles.top]}>
        <Text style={styles.title}>{this.period === '本周' ? '接单周报' : '接单月报'}</Text>
        {data === null ? (
          <RetryLink color={s.colorW} retry={() => this._getData(chooseType)} />
        ) : (
          <Text style={[s.fs_13, s.c_w]}>{data?.start_end_date || ' '}</Text>
        )}
      </View>
    );
  }

  private _renderTabLayout() {
    return <Tabs isEven tabs={['每日订单', '各地区订单']} index={this.state.chooseType} onChange={this.choose} />;
  }

  /**
   * A headline count that the report lacks falls back to 0, a missing count in the rows below to
   * `--`.
   */
  private _renderShopDetailInfo() {
    const {data} = this.state;
    // Rows without a title are dropped. The title is also the React key below, so it must not
    // occur twice.
    const details = recordsIn(data?.other_data).filter(({title}) => title);
    return (
      <View style={styles.section}>
        <View style={[s.flexRow, s.around]}>
          {(
            [
              ['接单数', 'accept_count'],
              ['接单金额(元)', 'accept_amount'],
              ['同城排名', 'week_top'],
            ] as const
          ).map(([name, field]) => (
            <View key={name} style={[s.aCenter, s.gap_4]}>
              <Text style={styles.figure}>{figureIn(data, read => read[field] ?? 0)}</Text>
              <Text style={[s.fs_12, s.c_6]}>{name}</Text>
            </View>
          ))}
        </View>
        {details.map(({title, push_num, accept_num}) => (
          <View key={title} style={[s.flexRow, s.aCenter, s.between, s.br_t, {paddingTop: 10}]}>
            <Text style={[s.flex1, s.fs_13, s.c_3]}>{title}</Text>
            <Text style={[s.fs_13, s.c_6]}>
              推送{push_num ?? '--'}笔 · 接单<Text style={s.c_t}>{accept_num ?? '--'}</Text>笔
            </Text>
          </View>
        ))}
      </View>
    );
  }

  private _renderTitleComponent = (title: string) => (
    <View style={[s.flexRow, s.aCenter, s.gap_8]}>
      <View style={styles.mark} />
      <Text accessibilityRole="header" style={[s.fs_16, s.fw_b, s.c_3]}>
        {title}
      </Text>
    </View>
  );

  private _renderTotalDataView() {
    const {data} = this.state;
    // The callback gives 0 when the report has no `area_push` at all as well as when just the one
    // field is missing.
    const pushed = (field: 'total_push_num' | 'vip_push_num' | 'general_push_num') =>
      figureIn(data, ({area_push}) => area_push?.[field] ?? 0);
    const areas = recordsIn(data?.area_push?.un_area);
    // `|| 0` is needed because `Number(undefined)` is NaN, and a single NaN would spoil the whole
    // sum. Counts of '1', 3 and a missing one give 4. Without areas the sum is 0 and the sentence
    // that lists them is left out.
    const lost = areas.reduce((sum, {unaccept_count}) => sum + (Number(unaccept_count) || 0), 0);
    const {period} = this;
    return (
      <View style={[styles.section, styles.dashed]}>
        {this._renderTitleComponent(`${period}数据总览`)}
        <Text style={styles.words}>
          {period}您累计接收鲜花订单推送<Big>{pushed('total_push_num')}</Big>笔。
        </Text>
        <Text style={styles.words}>
          其中，优先抢单<Text style={s.c_t}>{pushed('vip_push_num')}</Text>笔，普通推送
          <Text style={s.c_t}>{pushed('general_push_num')}</Text>笔。
        </Text>
        <Text style={styles.words}>
          {period}累计有<Big>{figureIn(data, () => lost)}</Big>笔订单，未能成交。
        </Text>
        {areas.length > 0 && (
          <Text style={styles.words}>
            其中
            {areas.map(({area_name, unaccept_count}, at) => (
              <Text key={at}>
                {at > 0 && '、'}
                <Text style={s.c_t}>
                  ({area_name}
                  {unaccept_count}
                </Text>
                笔<Text style={s.c_t}>)</Text>
              </Text>
            ))}
          </Text>
        )}
      </View>
    );
  }

  private _renderTakeOrderNow() {
    return (
      <View style={[styles.section, s.aCenter]}>
        <Text style={[s.fs_13, s.c_6, s.ta_c]}>
          {isOn(this.state.data?.is_jst_open) ? '优先抢单服务中，新订单优先推送给您' : '每天都有新订单，及时接单不错过'}
        </Text>
      </View>
    );
  }

  /**
   * The image comes first and is positioned absolutely, so it takes up no room and the rest is
   * drawn over it. The bar's colours are clear to let it show through.
   */
  render() {
    return (
      <View style={[s.flex1, styles.page]}>
        <Image source={{uri: imageUrl('zq_weekly/weekly_bg.png')}} resizeMode="cover" style={styles.ground} />
        <NavBar title="" leftSource={icon_back_white} backgroundColor={s.colorClear} lineColor={s.colorClear} />
        <ScrollView showsVerticalScrollIndicator={false} contentContainerStyle={{paddingBottom: 30}}>
          {this._renderTopTitlePart()}
          <View style={styles.report}>
            {this._renderTabLayout()}
            {this._renderShopDetailInfo()}
            {this._renderTotalDataView()}
            {this._renderTakeOrderNow()}
          </View>
        </ScrollView>
        <BottomActionBar data={[{name: '立即接单', callback: toReceiveOrder}]} />
      </View>
    );
  }
}

/**
 * The spaces inside set the number off from the words around it. Standing below the class does no
 * harm: the constant is set when the module loads, before anything renders.
 */
const Big = ({children}: {children: ReactNode}) => <Text style={styles.big}> {children} </Text>;

const styles = StyleSheet.create({
  page: {backgroundColor: '#FB5A50'},
  ground: {position: 'absolute', left: 0, top: 0, width: s.SCREEN_WIDTH, height: 260, opacity: 0.25},
  top: {paddingHorizontal: 24, paddingBottom: 20},
  title: {...s.c_w, fontSize: 28, fontWeight: '700'},
  report: {...s.bgc_w, marginHorizontal: 12, borderRadius: 16, overflow: 'hidden'},
  section: {gap: 12, paddingHorizontal: 16, paddingVertical: 16},
  dashed: {borderTopWidth: 1, borderBottomWidth: 1, borderStyle: 'dashed', borderColor: '#EEEEEE'},
  mark: {width: 5, height: 17, borderRadius: 2.5, backgroundColor: s.colorTheme},
  words: {...s.fs_14, ...s.c_3, lineHeight: 24},
  big: {...s.c_t, fontSize: 20, fontWeight: '700'},
  figure: {...s.c_3, fontSize: 20, fontWeight: '700'},
});
