/*
 * Shows a supplier one quote that was already sent, for reading only. `load` asks for it by the
 * route's `id`, and `draw` lays the record out as three cards: the state, the delivery with the
 * priced flowers, and the terms. `WantedTable` draws the flowers and calls `drawFacts` and
 * `drawPrice` for the cells that differ between its users. Gaps in the record are filled while
 * drawing, so a quote with few fields still gives a complete page.
 */
import {ClipboardList} from 'lucide-react-native';
import {Text, View} from 'react-native';
import {ask} from '../../../api/ask';
import {showPictures} from '../../../Component/ImagePagerModal';
import {RecordPage} from '../../../Component/RecordPage';
import * as s from '../../../style';
import {recordsIn} from '../../../util';
import {FlowerFacts} from '../orders/FlowerFacts';
import type {HcSBiddingDetail, WantedGoods} from './records';
import type {QuotesRoutes} from './routes';
import {WantedTable} from './WantedTable';

/**
 * Takes the place of the message when the quote has none; `||` in `draw` lets an empty text count
 * as none too.
 */
const ALL_IN = '本次报价已包含花材费、运费、打包费、储存费等一切费用，后续不再收取任何费用';

const Line = ({label, value, red}: {label: string; value?: string | number; red?: boolean}) => (
  <Text style={[s.fs_14, s.c_6, {lineHeight: 24}]}>
    {label}
    <Text style={red ? s.c_t : s.c_3}>{value}</Text>
  </Text>
);
const Term = ({label, value}: {label: string; value: string}) => (
  <View style={[s.flexRow, {paddingVertical: 5}]}>
    <Text maxFontSizeMultiplier={1} style={[s.fs_14, s.c_6, s.ta_r, {width: 90, lineHeight: 20}]}>
      {label}
    </Text>
    <Text style={[s.flex1, s.fs_14, s.c_3, {lineHeight: 20}]}>{value}</Text>
  </View>
);
const drawFacts = (goods: WantedGoods) => <FlowerFacts goods={goods} unit={goods.goods_unit_number ?? ''} />;
/**
 * A missing or empty price reads 0元/扎, a price of 2.5 reads 2.5元/扎. The text shrinks to stay on
 * one line, as the column is only 80 wide.
 */
const drawPrice = ({price}: WantedGoods) => (
  <Text numberOfLines={1} adjustsFontSizeToFit style={[s.fs_14, s.c_3, s.ta_r]}>
    {price || 0}元/扎
  </Text>
);

/** One's own quote on what somebody looks for. */
export default class HcSQuotationDetailPage extends RecordPage<
  QuotesRoutes['HcSQuotationDetailPage'],
  HcSBiddingDetail
> {
  protected title = '报价详情';
  protected unread = {closes: 1};
  /**
   * Being an arrow function, it reads `params` when it is called, not when the page is made.
   */
  protected load = () => ask('hcs_receive_orders_showBiddingDetail', {bidding_id: this.params.id ?? ''});
  protected draw(data: HcSBiddingDetail) {
    // These defaults step in for undefined only. The empty object matters most: the next line
    // takes `bidding_info` apart and would throw without one.
    const {bidding_info = {}, delivery_time = '', delivery_time_day_str: day} = data;
    const {bidding_estimated_freight = '', effect_hours, message} = bidding_info;
    return (
      <>
        <View style={[s.card, s.flexRow, s.aCenter, s.gap_8]}>
          <ClipboardList size={20} color={this.theme.color} />
          <Text style={[s.flex1, s.fs_16, s.fw_m, this.theme.c_t]}>{bidding_info.bidding_state_txt}</Text>
        </View>
        <View style={s.card}>
          <Line label="发货时间： " value={delivery_time + (day ? `（${day}）` : '')} />
          <Line label="收货地址： " value={data.order_address} />
          <Line label="花材总数量： " value={data.goods_total_nums} red />
          <WantedTable
            rows={recordsIn(data.bidding_goods_info)}
            facts={drawFacts}
            price={drawPrice}
            priceWidth={80}
            onPicture={({goods_image_url_origin = ''}) => showPictures([{url: goods_image_url_origin}])}
          />
          <Text style={[s.fs_14, s.c_6, s.ta_r, s.br_t, s.mt_8, {paddingTop: 10}]}>
            花材总价：<Text style={[s.fs_16, s.fw_b, s.c_t]}>¥ {bidding_info.flower_price || '0.00'}</Text>
          </Text>
        </View>
        <View style={s.card}>
          <Term label="运费： " value={`${bidding_estimated_freight}元`} />
          <Term label="报价有效期： " value={`${effect_hours || '0'}小时`} />
          <Term label="报价留言： " value={message || ALL_IN} />
        </View>
      </>
    );
  }
}
