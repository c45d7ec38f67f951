/*
 * Shows four small cards about the market around a shop: the best-selling style, the delivery
 * difficulty, the number of bouquets and the average price. `_getData` sends two independent
 * requests, one for the sales figures and one for the risk areas, and each answer fills its own
 * part of the state. `render` draws from whatever has arrived and puts dashes where figures are
 * missing. The city of the logged-in member decides both what is asked for and whether the cards
 * speak of the region or of the whole country.
 */
import {ChevronRight, CircleHelp} from 'lucide-react-native';
import type {ReactNode} from 'react';
import {StyleSheet, Text, View} from 'react-native';
import {ask} from '../../../../api/ask';
import {Acting} from '../../../../Component/Acting';
import {difficulties, difficultyNotice} from '../../../../Component/difficulty';
import {Touch} from '../../../../Component/Touch';
import {AppLoginInfo} from '../../../../globals';
import {PushToPage} from '../../../../navigation';
import * as s from '../../../../style';
import {recordsIn} from '../../../../util';
import type {RiskAreas} from '../../../PlaceOrder';

export interface HotStyle {
  name?: string;
  count?: number | string;
  price?: string;
  goods_image?: string;
}
/**
 * All fields are optional: the state starts as an empty object, and an answer without data is
 * stored as one too.
 */
export interface HotTransaction {
  flower_count?: number | string;
  average_price?: string;
  hot_list?: HotStyle[];
}
interface State {
  hotTransactionData: HotTransaction;
  /** Absent while nothing is known, which does not mean that deliveries are easy. */
  deliveryDifficultyData?: RiskAreas;
}

/**
 * Ordered like `difficulties`, as `render` uses one index for both. Reordering one list alone
 * would give a title the wrong colour.
 */
const levelColours = [s.colorTheme, s.colorWarn, s.hyStyleColor];

interface CardProps {
  title: string;
  onPress: () => void;
  onExplain?: () => void;
  children: ReactNode;
}
/**
 * The help button is a sibling laid over the card, not a child of its main `Touch`, so pressing it
 * explains the title without also opening the page.
 */
const Card = ({title, onPress, onExplain, children}: CardProps) => (
  <View style={styles.card}>
    <Touch onPress={onPress} style={[s.flex1, s.gap_4]}>
      <View style={[s.flexRow, s.aCenter, s.between]}>
        <Text maxFontSizeMultiplier={1} style={[s.fs_13, s.c_6]}>
          {title}
        </Text>
        <ChevronRight size={14} color={s.color9} />
      </View>
      {children}
    </Touch>
    {onExplain && (
      <Touch label={`${title}说明`} onPress={onExplain} style={[s.center, styles.explain]}>
        <CircleHelp size={14} color={s.color9} />
      </Touch>
    )}
  </View>
);
const Figure = ({value, unit, text}: {value: string | number; unit: string; text: string}) => (
  <>
    <Text numberOfLines={1} style={[s.fs_12, s.c_9]}>
      <Text style={[s.c_3, s.fw_b, {fontSize: 20}]}>{value}</Text> {unit}
    </Text>
    <Text numberOfLines={1} style={[s.fs_12, s.c_9]}>
      {text}
    </Text>
  </>
);
const toRanking = () => PushToPage('HotStyleRankPage');
/** Whoever has no city yet, as a visitor, sees the whole country's figures. */
const ownCity = () => (Number(AppLoginInfo?.member_cityid) > 0 ? AppLoginInfo!.member_cityid! : '');
/**
 * Calls `ownCity` at each drawing, so the words follow the member's city after a login or a
 * change.
 */
const span = () => `近30天${ownCity() ? '本地区' : '全国'}`;
export const ReleaseFlowerNumCard = ({data}: {data: HotTransaction}) => (
  <Card title="下单花束" onPress={toRanking}>
    <Figure value={data.flower_count ?? '-'} unit="束" text={span()} />
  </Card>
);
export const ReleaseAveragePriceCard = ({data}: {data: HotTransaction}) => (
  <Card title="成交均价" onPress={toRanking}>
    <Figure value={data.average_price ?? '-'} unit="元" text={span()} />
  </Card>
);

/** The market around a releasing shop: what sells, and where orders pile up. */
export class DeliveryDifficultyNotice extends Acting<object, State> {
  state: State = {hotTransactionData: {}};

  /**
   * Neither request waits for the other. An answer that is not `ok` leaves the earlier figures in
   * place.
   */
  _getData = () => {
    const area_id = ownCity();
    void this.latest('hot', ask('index_new_get_hot_transaction', {area_id})).then(
      ({ok, data}) => ok && this.setState({hotTransactionData: data ?? {}}),
    );
    // Uses the same city as the sales request, so all four cards describe one area.
    const params = {province_id: '', city_id: area_id, risk_type: '', page: 1, size: '30'};
    void this.latest('risk', ask('index_new/get_risk_area', params)).then(
      ({ok, data}) => ok && this.setState({deliveryDifficultyData: data ?? {}}),
    );
  };

  render() {
    const {hotTransactionData: hot, deliveryDifficultyData: risk} = this.state;
    // The first record stands for the whole list. An empty list gives no `style`, and the card
    // then says that nothing was sold; a missing list gives a dash.
    const [style] = recordsIn(hot.hot_list);
    const [hardest] = recordsIn(risk?.list);
    // Turns the type of the first area into an index from 0 to 2. Type 1 gives 0, and type 5 is
    // held at 3 and gives 2. A missing, zero or unreadable type counts as 3 and also gives 2, so
    // an answer without areas is drawn with the third title and colour.
    const level = Math.min(3, Math.max(1, Number(hardest?.type) || 3)) - 1;
    return (
      <View style={[s.flexRow, s.flexWrap, styles.block]}>
        <Card title="热门成交" onPress={toRanking}>
          <Text numberOfLines={1} style={[s.fs_14, s.fw_m, s.c_3, {lineHeight: 26}]}>
            {style?.name || (hot.hot_list ? '暂无成交' : '-')}
          </Text>
          <Text numberOfLines={1} style={[s.fs_12, s.c_6]}>
            {style ? `均价¥${style.price}，成交${style.count}单` : span()}
          </Text>
        </Card>
        <Card
          title="配送难度"
          onPress={() => PushToPage('RiskAreaPage')}
          onExplain={() => void this.tell(difficultyNotice('配送难度说明'))}
        >
          <Text style={[s.fw_b, {fontSize: 20, lineHeight: 26, color: risk ? levelColours[level] : s.color9}]}>
            {risk ? difficulties[level]?.title : '-'}
          </Text>
          <Text numberOfLines={1} style={[s.fs_12, s.c_9]}>
            {hardest?.area_info || (risk ? '各地区配送顺畅' : '')}
          </Text>
        </Card>
        <ReleaseFlowerNumCard data={hot} />
        <ReleaseAveragePriceCard data={hot} />
      </View>
    );
  }
}

/**
 * Two cards and the gap must fit between the margins: 10 + 10 + 10 makes 30, and one more point is
 * spare. On a width of 375 a card is 172 wide, so a pair takes 354 of the 355 available. A wider
 * card would wrap into a single column.
 */
const styles = StyleSheet.create({
  block: {marginTop: 10, marginHorizontal: 10, gap: 10},
  card: {...s.bgc_w, ...s.radius, width: Math.floor((s.SCREEN_WIDTH - 31) / 2), minHeight: 92, padding: 12},
  // Beside the title of four signs.
  explain: {position: 'absolute', left: 54, top: 2, width: 40, height: 40},
});
