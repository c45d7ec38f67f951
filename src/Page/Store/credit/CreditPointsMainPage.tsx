/*
 * Shows the older credit score page: a score bar on top, then cards for papers, fulfilment,
 * reviews, compliance and activity. A single request fills the state, and it runs on mounting, on
 * a login event and as the callback handed to the pages opened from here. The data field in the
 * state selects between loading, failure and content, and scrolling feeds the opacity that the
 * floating title bar uses. The small components below the class only draw what they are given,
 * apart from Note, which remembers whether it is unfolded.
 */
import {ChevronDown, ChevronUp} from 'lucide-react-native';
import {type ReactNode, useState} from 'react';
import {Image, ScrollView, StyleSheet, Text, View} from 'react-native';
import {ask} from '../../../api/ask';
import {Button} from '../../../Component/Button';
import {FloatingBar} from '../../../Component/FadingBar';
import {FailedArea, LoadingArea} from '../../../Component/LoadStateView';
import Page from '../../../Component/Page';
import {Stars} from '../../../Component/Stars';
import {Touch} from '../../../Component/Touch';
import {AppIsLogin} from '../../../globals';
import {EventName_LoginStatusListener} from '../../../host/events';
import {imageUrl} from '../../../host/images';
import {toast} from '../../../host/toast';
import type {JumpData} from '../../../model/jump';
import {CREDIT_SCORE_DESC_TEXT} from '../../../model/names';
import {PushToPage, ReplaceToPage} from '../../../navigation';
import {PushToDeposit} from '../../../services/payment';
import {toPage} from '../../../services/toPage';
import * as s from '../../../style';
import {cents, type Flag, getCreditScoreInfo, isOff, isOn, recordsIn} from '../../../util';
import {CardTitle, points} from './creditData';
import {type LoginDayRecord, LoginRecordGrid} from './LoginRecordGrid';
import {Question} from './Question';

/**
 * Every field may be absent; Fines puts a dash in place of a missing score or time.
 */
interface FineRecord {
  id?: Flag;
  score?: Flag;
  addtime?: string;
  huifu_time?: string;
}
/**
 * The open record type allows keys put together at run time, such as the field of a base item plus
 * _status. Their values are unknown, so they go through text, points or isOn before they are
 * shown.
 */
export interface StoreCreditPointsData extends Partial<Record<string, unknown>> {
  lv_yue_study?: JumpData;
  fine_list?: FineRecord[];
  login_list?: LoginDayRecord[];
}
/**
 * While data is undefined the first answer is still awaited, which render tells apart from null.
 */
interface State {
  /** `null`: it could not be read. */
  data?: StoreCreditPointsData | null;
  /** Why. */
  failure: string;
  /**
   * Derived from the same answer as data and set together with it, so the count and the rows below
   * it agree.
   */
  unFinishCount: number;
  login_day_list: LoginDayRecord[];
  /** How far the header has turned white. */
  opacity: number;
}

/**
 * The const assertion keeps the literal types, so the compiler can check that the open table has
 * an entry for each type used in baseItems.
 */
const [TYPE_STORE, TYPE_AUTH, TYPE_LICENSE, TYPE_MONEY] = ['store', 'auth', 'license', 'money'] as const;
/**
 * The field is a prefix: base_verified leads to base_verified_status and base_verified_score in
 * the answer.
 */
const baseItems = [
  {type: TYPE_STORE, title: '完善店铺资料', field: 'base_store_info', icon: 'credit_score_icon_store.png'},
  {type: TYPE_AUTH, title: '实名认证', field: 'base_verified', icon: 'credit_score_icon_auth.png'},
  {type: TYPE_LICENSE, title: '营业执照认证', field: 'base_business_license', icon: 'credit_score_icon_license.png'},
  {type: TYPE_MONEY, title: '保证金', field: 'base_margin_balance', icon: 'credit_score_icon_money.png'},
];
/**
 * Here points and stars are keys into the answer, not figures. Both values are delivered
 * separately, so the rates named in the texts are not used in any sum; at five stars they would
 * give 10 + 5 + 10 = 25, the full mark named in the heading of the card.
 */
const reviews = [
  {
    name: '配送时效',
    points: 'delivery',
    stars: 'seval_deliverycredit_stars',
    about: '反映花店接单后是否配送及时的指标，1颗星=2分。',
  },
  {
    name: '服务态度',
    points: 'service',
    stars: 'seval_servicecredit_stars',
    about: '反映花店从接单至配送完成整个过程中，鲜花经销商针对花店服务质量的评分，1颗星=1分。',
  },
  {
    name: '鲜花质量',
    points: 'goods_match',
    stars: 'seval_desccredit_stars',
    about: '反映花店花束制作水平的指标，1颗星=2分。',
  },
];
/**
 * Must run from the highest bound to the lowest, because the first row whose bound is reached
 * wins: 4.5 stars give 良好 and 2.9 give 较差.
 */
const grades: [from: number, text: string, colour: string][] = [
  [5, '优秀', s.colorHcTheme],
  [4, '良好', s.colorLink],
  [3, '一般', s.colorWarn],
  [0, '较差', s.colorTheme],
];
/**
 * Flex shares of the four columns in Fines, by position. The second takes 2 of 5.3, about 38% of
 * the width.
 */
const fineWidths = [1, 2, 1.3, 1];
/**
 * Keeps a real zero but replaces other empty values: with a dash as the fallback, 0 gives "0",
 * while null, undefined and an empty string give the dash.
 */
const text = (value: unknown, otherwise = '0') => (value || value === 0 ? String(value) : otherwise);

/** The older form of the credit score, out of papers and the work of the last months. */
export default class CreditPointsMainPage extends Page<object, State> {
  state: State = {failure: '', unFinishCount: 0, login_day_list: [], opacity: 0};

  componentDidMount() {
    void this.load();
    // The event is also heard when the login ends, so the flag is read at that moment and the
    // request is made only while logged in.
    this.listen(EventName_LoginStatusListener, () => AppIsLogin && this.load());
    this.keepFresh(this.load);
  }
  /**
   * An arrow function, since it is passed around as a callback and must keep its this.
   */
  private load = async () => {
    const {ok, data, msg} = await this.latest('points', ask('store_store_credit_points'));
    if (!ok) {
      // The toast appears only while there is no data to show. Once scores are on screen, a failed
      // refresh passes silently and they stay.
      if (!this.state.data) toast(msg || '数据加载失败');
      // The default applies to undefined alone: a failed first load turns into null and brings up
      // the failure area, while data loaded earlier is kept.
      return this.setState(({data = null}) => ({data, failure: msg}));
    }
    // An answer without data becomes an empty object, which counts as loaded, so the cards appear
    // with their fallback figures instead of the loading area.
    this.setState({
      data: data ?? {},
      unFinishCount: baseItems.filter(({field}) => isOff(data?.[`${field}_status`])).length,
      login_day_list: recordsIn(data?.login_list),
    });
  };

  /**
   * One action for each base item, keyed by its type. All of them hand over load, so that the
   * scores can be read again after something was changed there. The two certificates share a page
   * and differ in status_type.
   */
  private open = {
    [TYPE_STORE]: () => PushToPage('OpenShopPage', {type: 1, callback: this.load}),
    [TYPE_AUTH]: () => PushToPage('V1AuthenticationPage', {callback: this.load, status_type: 0}),
    [TYPE_LICENSE]: () => PushToPage('V1AuthenticationPage', {callback: this.load, status_type: 1}),
    [TYPE_MONEY]: () => PushToDeposit(this.load),
  };
  private toViolations = () => PushToPage('ViolistPage', {callback: this.load});
  private aboutDeposit = () =>
    void this.tell({
      text: '保证金总分为20分，具体规则为：\n保证金 ≥ 1000 = 10分\n保证金 ≥ 2000 = 15分\n保证金 ≥ 3000 = 20分',
    });

  /**
   * Picks the lower part by the state of data: an object shows the cards, null the failure with a
   * retry, undefined the loading area. The link to the newer form needs its zIndex because the
   * content after it would otherwise lie on top, and the content starts 20 lower when that link is
   * present.
   */
  render() {
    const {data, failure, opacity} = this.state;
    const isDark = opacity > 0.5;
    return (
      <View style={[s.flex1, s.bgc_bg]}>
        <ScrollView
          bounces={false}
          overScrollMode="never"
          scrollEventThrottle={16}
          onScroll={({nativeEvent}) => {
            // Grows from 0 to 1 over a scroll of one bar height: half that height gives 0.5, and
            // beyond it the value stays at 1. The lower clamp guards against negative offsets.
            const opacity = Math.min(1, Math.max(0, nativeEvent.contentOffset.y / s.NavBarHeight));
            // Past the bar height the value no longer changes, so further scroll events do not
            // redraw the whole page.
            if (opacity !== this.state.opacity) this.setState({opacity});
          }}
        >
          <Image source={{uri: imageUrl('zq_creditPoints/credit_score_bg.jpg')}} style={styles.top} />
          {isOn(data?.is_to_new_credit) && (
            <Touch style={styles.newer} onPress={() => ReplaceToPage('CreditPointsPage')}>
              <Text maxFontSizeMultiplier={1} style={[s.fs_11, s.c_w]}>
                切换至新版
              </Text>
            </Touch>
          )}
          <View style={{paddingTop: s.NavBarHeight + (isOn(data?.is_to_new_credit) ? 30 : 10)}}>
            <View style={[s.flexRow, s.aCenter, s.between, {paddingLeft: 15}]}>
              <Text style={[s.fs_12, s.c_w]}>更新时间：{text(data?.update_time, '-')}</Text>
              <View style={[s.center, styles.rank]}>
                <Image
                  source={{uri: imageUrl('zq_creditPoints/credit_score_bg_rank.png')}}
                  resizeMode="stretch"
                  style={s.fill}
                />
                <Text style={[s.fs_12, s.c_w]}>当前城市排名：{text(data?.store_credit_score_rank, '-')}</Text>
              </View>
            </View>
            <ScoreBlock score={data && points(data.credit_points)} />
            {data ? (
              this.scores(data)
            ) : data === null ? (
              <FailedArea words={failure} retry={this.load} />
            ) : (
              <LoadingArea />
            )}
          </View>
        </ScrollView>
        <FloatingBar title="信用分" opacity={opacity}>
          <Touch
            style={[s.center, styles.about]}
            onPress={() => void this.tell({title: '信用分说明', text: CREDIT_SCORE_DESC_TEXT, align: 'left'})}
          >
            <Text numberOfLines={1} maxFontSizeMultiplier={s.BAR_GROWTH} style={[s.fs_13, isDark ? s.c_3 : s.c_w]}>
              信用分说明
            </Text>
          </Touch>
        </FloatingBar>
      </View>
    );
  }

  /**
   * Called only once data is an object. The review total is summed in cents and divided by 100 at
   * the end, which avoids binary rounding such as 0.1 + 0.2 showing as 0.30000000000000004. Notes
   * that quote a full mark from the answer stay empty while that mark is missing, and the study
   * button needs a url.
   */
  private scores(data: StoreCreditPointsData) {
    const {unFinishCount, login_day_list} = this.state;
    const study = data.lv_yue_study;
    return (
      <>
        <View style={styles.card}>
          {this.group('基础分值', data.base_sum_score, data.base_score, unFinishCount)}
          {baseItems.map(item => this.baseItem(item, data))}
        </View>
        <View style={styles.card}>{this.group('进阶分值', data.advanced_sum_score, data.advanced_score)}</View>
        <View style={styles.card}>
          <Heading title="履约率" note={data.lv_sum_yue ? `履约率提升至90%以上，可得满分${data.lv_sum_yue}分` : ''} />
          <View style={styles.columns}>
            <Column bold value={text(data.performance_rate)} name="履约率得分" />
            <Column value={`${text(data.lv_yue)}%`} name="近90天履约率" />
            {!!study?.url && <Button small look="line" text="学习提升" onPress={() => void toPage(study)} />}
          </View>
          <Note text="履约率＝近90天按时完成的订单量÷接单总量。接单后主动撤单、配送超时都会降低履约率，请在确认能够按时完成后再接单。" />
        </View>
        <View style={styles.card}>
          <Heading title="鲜花经销商评价" note="保持全五星好评，可得满分25分" />
          <View style={[s.flexRow, s.aCenter, s.between, s.mt_12]}>
            <Text style={[s.fs_14, s.c_3]}>
              评价总得分：
              <Text style={s.c_t}>
                {reviews.reduce((sum, each) => sum + cents(points(data[each.points])), 0) / 100}分
              </Text>
            </Text>
            <Button
              small
              look="line"
              text="查看评价"
              onPress={() => PushToPage('StoreCommentsPage', {commentType: '2'})}
            />
          </View>
          {reviews.map(each => this.stars(each, data))}
          <Note text="评价由鲜花经销商在订单完成后作出，取近90天的平均星级计算；没有评价时按五星计算。" />
        </View>
        <View style={styles.card}>
          <Heading title="合规分" note="保持订单0售后，可得满分20分" />
          <View style={styles.columns}>
            <Column value={text(data.compliance)} name="合规分得分" />
            <Column value={text(data.points_score)} name="近7天扣分" />
            <Column
              value={text(data.is_see_fine_order)}
              name="待查收扣分"
              hasDot={points(data.is_see_fine_order) > 0}
              onPress={this.toViolations}
            />
            <Button small look="line" text="查看全部" onPress={this.toViolations} />
          </View>
          <Fines rows={recordsIn(data.fine_list)} />
          <Note text="平台判定为花店责任的违规会扣除相应分值。被扣分后7天内没有新的扣分，则7天之后自动恢复；对判定有异议的，可在违规详情中提交申诉。" />
        </View>
        <View style={[styles.card, {marginBottom: 40}]}>
          <Heading
            title="活跃度"
            note={
              data.login_sum_score
                ? `近30天登录超过${text(data.login_max_day)}天，可得满分${data.login_sum_score}分`
                : ''
            }
          />
          <View style={styles.columns}>
            <Column value={text(data.login_score)} name="活跃度得分" />
            <Column value={text(data.continuity_login_day)} name="已连续登录(天)" />
          </View>
          <LoginRecordGrid list={login_day_list} />
        </View>
      </>
    );
  }

  /**
   * Only the base group passes a count of unfinished items; with the default of 0 the hint on the
   * right is left out.
   */
  private group(name: string, full: unknown, score: unknown, unfinished = 0) {
    return (
      <View style={[s.flexRow, s.aCenter]}>
        <View style={[s.flex1, s.flexRow, s.aCenter, s.gap_8]}>
          <CardTitle title={`${name}(${points(full)}分)`} />
          <Text style={[s.fs_13, s.c_6]}>
            得分:<Text style={s.c_t}>{points(score)}分</Text>
          </Text>
        </View>
        {unfinished > 0 && (
          <>
            <Text style={[s.fs_12, s.c_6]}>
              待提升指标<Text style={s.c_t}>{unfinished}</Text>项
            </Text>
            <Image source={{uri: imageUrl('zq_creditPoints/credit_score_sheng.png')}} style={{width: 14, height: 14}} />
          </>
        )}
      </View>
    );
  }

  /**
   * Draws one row, which can be pressed whether or not the item is finished. The status chooses
   * both the wording and the stamp or the 去完成 label.
   */
  private baseItem({type, title, field, icon}: (typeof baseItems)[number], data: StoreCreditPointsData) {
    const [status, score] = [data[`${field}_status`], text(data[`${field}_score`], '')];
    // For the deposit, margin_balance is a number of points and not of money. If it differs from
    // the score, a further step is still open: with 10 points held, a score of 15 and a difference
    // of 1000, the line reads 已得10分，再缴纳1000元可得15分. Both sides are compared as strings, so the
    // number 20 equals "20".
    const isPart = type === TYPE_MONEY && score !== String(data.margin_balance ?? '');
    const line = isPart
      ? `已得${points(data.margin_balance)}分，再缴纳${text(data.margin_balance_difference)}元可得${score}分`
      : `${isOn(status) ? '恭喜您已获得' : '可获得'}${score}分`;
    return (
      <Touch key={type} card style={[s.flexRow, s.aCenter, s.gap_12, s.br_t, styles.item]} onPress={this.open[type]}>
        <Image source={{uri: imageUrl(`zq_creditPoints/${icon}`)}} style={{width: 32, height: 32}} />
        <View style={s.flex1}>
          <View style={[s.flexRow, s.aCenter, s.gap_4]}>
            <Text style={[s.fs_14, s.c_3]}>{title}</Text>
            {type === TYPE_MONEY && (
              <Touch label="保证金规则" hitSlop={10} onPress={this.aboutDeposit}>
                <Question />
              </Touch>
            )}
          </View>
          <Text style={[s.fs_12, s.c_9, s.mt_4]}>{line}</Text>
        </View>
        {isOn(status) ? (
          <Image source={{uri: imageUrl('zq_creditPoints/credit_score_yinzhang_finish.png')}} style={styles.stamp} />
        ) : (
          <Text style={[s.fs_12, s.c_w, styles.todo]}>去完成</Text>
        )}
      </Touch>
    );
  }

  /**
   * The key named points is renamed to field here because it would otherwise hide the imported
   * points function, which is needed in the body.
   */
  private stars({name, points: field, stars, about}: (typeof reviews)[number], data: StoreCreditPointsData) {
    // Capped at five, the number the stars and the top grade are made for.
    const count = Math.min(5, points(data[stars]));
    // A count below the lowest bound matches no row and falls back to the last grade.
    const [, grade, color] = grades.find(([from]) => count >= from) ?? grades.at(-1)!;
    return (
      <View key={name} style={[s.flexRow, s.flexWrap, s.aCenter, s.mt_12, {columnGap: 8, rowGap: 4}]}>
        <Touch
          style={[s.flexRow, s.aCenter, s.gap_4]}
          hitSlop={8}
          onPress={() => void this.tell({title: name, text: about, align: 'left'})}
        >
          <Text style={[s.fs_13, s.c_6]}>{name}</Text>
          <Question />
        </Touch>
        <Stars value={count} size={13} label={name} />
        <Text style={[styles.grade, {color, borderColor: color}]}>{grade}</Text>
        <Text style={[s.ta_r, s.fs_12, s.c_6, {flexGrow: 1, flexShrink: 0}]}>
          {[...name].join(' ')}：<Text style={s.c_t}>{points(data[field])}分</Text>
        </Text>
      </View>
    );
  }
}

/** The score, with its badge, on a bar from 0 to 100. */
const ScoreBlock = ({score}: {score?: number | null}) => {
  // Undefined while loading and null after a failure both count as unknown: the text shows -- and
  // the badge and marker are left out. A real score of 0 is known and keeps its marker.
  const isKnown = typeof score === 'number';
  const badge = getCreditScoreInfo(score ?? 0);
  // The share of the bar to fill, held within 0 and 1 so that the bar cannot overflow. The printed
  // score is not clamped.
  const part = Math.min(1, Math.max(0, (score ?? 0) / 100));
  // The marker is 34 wide, so taking off 17 centres it on the score; above 0.95 it moves 3 further
  // left, away from the edge. With a BAR of 330, a score of 50 puts it at 165 - 17 = 148. Of the
  // labels, 0 starts at the left edge, 60 and 80 are shifted by 10 to sit about their marks, and
  // 100 is held to the right.
  return (
    <View style={styles.card}>
      <View style={[s.flexRow, s.aCenter, s.gap_8]}>
        <Text style={[s.fs_16, s.fw_m, s.c_3]}>信用分：{score ?? '--'}分</Text>
        {isKnown && !!badge.text && (
          <View style={[s.center, styles.badge]}>
            <Image source={{uri: imageUrl(`zq_creditPoints/${badge.bgSource}`)}} style={s.fill} />
            <Text style={[s.fs_11, s.c_w]}>{badge.text}</Text>
          </View>
        )}
      </View>
      <View style={styles.scale}>
        {isKnown && (
          <View style={[styles.marker, {left: BAR * part - (part > 0.95 ? 20 : 17)}]}>
            <Image source={{uri: imageUrl('zq_creditPoints/credit_score_location.png')}} style={s.fill} />
            <Text style={[s.fs_11, s.c_t, {lineHeight: 16}]}>{score}分</Text>
          </View>
        )}
        <View style={styles.bar}>
          <View style={[styles.filled, {width: BAR * part}]} />
          {[0.6, 0.8].map(at => (
            <View key={at} style={[styles.mark, {left: BAR * at}]} />
          ))}
        </View>
        {[0, 60, 80, 100].map(at => (
          <Text
            key={at}
            maxFontSizeMultiplier={1}
            style={[s.fs_11, s.c_9, styles.label, at === 100 ? {right: 0} : {left: (BAR * at) / 100 - (at && 10)}]}
          >
            {at}分
          </Text>
        ))}
      </View>
    </View>
  );
};

/**
 * The note takes the remaining width and is cut to one line, so a long one cannot push the title
 * aside.
 */
const Heading = ({title, note}: {title: string; note: string}) => (
  <View style={[s.flexRow, s.aCenter, s.gap_8]}>
    <Text style={[s.fs_14, s.fw_m, s.c_3]}>{title}</Text>
    <Text style={[s.flex1, s.fs_11, s.c_9]} numberOfLines={1}>
      {note}
    </Text>
  </View>
);

interface ColumnProps {
  value: string;
  name: string;
  bold?: boolean;
  hasDot?: boolean;
  onPress?: () => void;
}
/**
 * The dot is positioned against the inner View around the value, not the whole column, so it stays
 * beside the figure however long that is.
 */
const Column = ({value, name, bold, hasDot, onPress}: ColumnProps) => (
  <Touch style={[s.flex1, s.aCenter, s.gap_4]} onPress={onPress}>
    <View>
      <Text style={[s.fs_17, s.c_3, bold && s.fw_b]}>{value}</Text>
      {hasDot && <View style={styles.dot} />}
    </View>
    <Text style={[s.fs_11, s.c_6]}>{name}</Text>
  </Touch>
);

/** An explanation of one line until it is unfolded. */
const Note = ({text}: {text: string}) => {
  // Each note keeps its own state, so unfolding one leaves the others as they are.
  const [isOpen, setOpen] = useState(false);
  const Arrow = isOpen ? ChevronUp : ChevronDown;
  return (
    <View style={[s.br_t, s.mt_12, {paddingTop: 8}]}>
      <View style={[s.flexRow, s.gap_4]}>
        <Question />
        <Text style={[s.flex1, s.fs_11, s.c_9, {lineHeight: 16}]} numberOfLines={isOpen ? undefined : 1}>
          {text}
        </Text>
      </View>
      <Touch style={[s.flexRow, s.center, s.mt_4]} hitSlop={8} onPress={() => setOpen(!isOpen)}>
        <Text style={[s.fs_11, s.c_6]}>{isOpen ? '收起' : '展开'}</Text>
        <Arrow size={12} color={s.color6} />
      </Touch>
    </View>
  );
};

/**
 * Shows the fines as a small table, or a picture with praise if there are none.
 */
const Fines = ({rows}: {rows: FineRecord[]}) => {
  // Used for the header and the rows alike, so that both take their widths from fineWidths and
  // stay aligned. A cell is matched to its width by position, so a new column needs an entry there
  // too.
  const line = (cells: ReactNode[]) =>
    cells.map((cell, at) => (
      <Text key={at} numberOfLines={1} style={[s.fs_11, s.ta_c, s.c_6, {flex: fineWidths[at]}]}>
        {cell}
      </Text>
    ));
  // Rows are keyed by position because a record may come without an id.
  return (
    <View style={s.mt_12}>
      <Text style={[s.fs_13, s.c_6, s.mb_8]}>违规记录：</Text>
      {rows.length ? (
        <View style={[s.border, s.radius]}>
          <View style={[s.flexRow, s.pv_8]}>{line(['违规分值', '扣分时间', '扣分恢复时间', '操作'])}</View>
          {rows.map(({id = '', score, addtime, huifu_time}, at) => (
            <View key={at} style={[s.flexRow, s.aCenter, s.br_t, s.pv_12]}>
              {line([
                text(score, '-'),
                addtime || '-',
                huifu_time || '-',
                <Text
                  key="detail"
                  accessibilityRole="link"
                  style={{color: s.colorLink}}
                  onPress={() => PushToPage('VioDetailPage', {id})}
                >
                  查看详情
                </Text>,
              ])}
            </View>
          ))}
        </View>
      ) : (
        <View style={[s.aCenter, s.pv_12]}>
          <Image source={{uri: imageUrl('zq_creditPoints/credit_score_no_data.png')}} style={styles.none} />
          <Text style={[s.fs_13, s.c_9, s.mt_8]}>太棒了，近7天无任何违规！请持续保持！</Text>
        </View>
      )}
    </View>
  );
};

/**
 * The screen width less what a card takes on both sides: a margin of 5 and a padding of 10 each,
 * 30 in all. Changing either in the card style calls for the same change here, or the score bar no
 * longer fits its card.
 */
const BAR = s.SCREEN_WIDTH - 30;
/**
 * In the scale everything is placed absolutely, so its height is fixed by hand: the marker spans
 * 18 to 38, the bar 40 to 48, and the labels start at 54 of 74.
 */
const styles = StyleSheet.create({
  about: {position: 'absolute', right: 8, bottom: 0, width: 80, height: 44},
  top: {position: 'absolute', left: 0, top: 0, width: s.SCREEN_WIDTH, height: 260},
  newer: {
    position: 'absolute',
    left: 0,
    top: s.NavBarHeight + 4,
    zIndex: 1,
    paddingVertical: 4,
    paddingHorizontal: 8,
    borderTopRightRadius: 12,
    borderBottomRightRadius: 12,
    backgroundColor: '#00000040',
  },
  rank: {height: 28, paddingHorizontal: 12},
  card: {...s.bgc_w, ...s.radius, marginHorizontal: 5, marginTop: 8, padding: 10},
  columns: {...s.flexRow, ...s.aCenter, marginTop: 12},
  item: {paddingVertical: 10, marginTop: 10},
  stamp: {width: 44, height: 44},
  todo: {
    backgroundColor: s.colorTheme,
    borderRadius: 12,
    overflow: 'hidden',
    paddingVertical: 4,
    paddingHorizontal: 10,
  },
  grade: {fontSize: 10, borderWidth: 0.5, borderRadius: 3, paddingHorizontal: 3},
  badge: {height: 20, minWidth: 44, paddingHorizontal: 8, borderRadius: 10, overflow: 'hidden'},
  scale: {height: 74},
  bar: {position: 'absolute', left: 0, top: 40, width: BAR, height: 8, borderRadius: 4, backgroundColor: '#EEEEEE'},
  filled: {height: 8, borderRadius: 4, backgroundColor: s.colorTheme},
  mark: {position: 'absolute', top: 0, width: 1, height: 8, backgroundColor: s.colorW},
  marker: {...s.aCenter, position: 'absolute', top: 18, width: 34, height: 20},
  label: {position: 'absolute', top: 54},
  dot: {position: 'absolute', right: -8, top: 0, width: 7, height: 7, borderRadius: 4, backgroundColor: s.colorTheme},
  none: {width: 110, height: 82},
});
