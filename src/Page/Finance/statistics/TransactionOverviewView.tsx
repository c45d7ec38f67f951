/*
 * Fills in what `OverviewView` leaves to its subclasses for the figures of trade: the request
 * path, the chart's kinds and the drawing of an answer. `figures` goes through the groups of
 * `tradeFigures` in their order and has `figuresIn` join each to the data.
 */
import {Text, View} from 'react-native';
import {FigureGrid} from '../../../Component/figures/FigureGrid';
import type {TrendKind} from '../../../Component/figures/TrendChart';
import * as s from '../../../style';
import type {Row} from '../../../util';
import {FigureBox} from './FigureBox';
import {figuresIn, tradeFigures} from './figures';
import {OverviewView} from './OverviewView';

/**
 * Each `type` is also a field in `tradeFigures`, so a line of the chart and its figure go by the
 * same name.
 */
const kinds: TrendKind[] = [
  {type: 'place_amount', title: '下单金额', unit: '元'},
  {type: 'accept_count', title: '成单量', unit: '单'},
  {type: 'cancel_count', title: '取消订单量', unit: '单'},
  {type: 'refund_count', title: '退款订单量', unit: '单'},
  {type: 'profit', title: '毛利润', unit: '元'},
];

/** What became of the released orders. */
export class TransactionOverviewView extends OverviewView {
  protected readonly path = 'member_caiwu_count_get_deal_data';
  protected kinds = kinds;
  protected loadsAll = true;
  protected height = 200;

  /**
   * Without `data` the headings and titles still stand; only the values are undefined.
   */
  protected figures(data?: Row) {
    return (
      <FigureBox title="核心数据" icon="icon_data_statistic.png">
        {Object.entries(tradeFigures).map(([title, lines]) => (
          <View key={title}>
            <Text style={[s.fs_13, s.fw_m, s.c_3, s.bgc_bg, s.ph_12, {lineHeight: 32}]}>{title}</Text>
            <FigureGrid figures={figuresIn(lines, data)} explain={this.explain} />
          </View>
        ))}
      </FigureBox>
    );
  }
}
