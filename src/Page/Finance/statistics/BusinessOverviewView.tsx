/*
 * Fills in the parts that OverviewView leaves open: the request path, the trend kinds, the grid of
 * figures and a pie chart of order channels below the trend. The base class calls loadMore with
 * each full load, and a chip calls it alone, so switching the channel measure leaves figures and
 * trend untouched. The chosen measure and its slices are plain fields rather than state, so
 * changes to them show only through forceUpdate.
 */
import {View} from 'react-native';
import {ask} from '../../../api/ask';
import {ChartView} from '../../../Component/ChartView';
import {Chips} from '../../../Component/Chips';
import {FigureGrid} from '../../../Component/figures/FigureGrid';
import type {TrendKind} from '../../../Component/figures/TrendChart';
import * as s from '../../../style';
import {type Row, recordsIn} from '../../../util';
import {FigureBox} from './FigureBox';
import {businessFigures, figuresIn} from './figures';
import {OverviewView} from './OverviewView';
import {between} from './requests';

const kinds: TrendKind[] = [
  {type: 'place_count', title: '下单量', unit: '单'},
  {type: 'place_amount', title: '下单金额', unit: '元'},
  {type: 'sale_amount', title: '销售总额', unit: '元'},
  {type: 'profit', title: '毛利润', unit: '元'},
];
/**
 * Takes the first three kinds by position, which leaves out profit; a kind inserted before it
 * would shift what the channel chips offer.
 */
const channelKinds = kinds.slice(0, 3);

/**
 * The pie series reads exactly these two keys, so they can't be renamed freely.
 */
interface Slice {
  name: string;
  value: number;
}

/** What the shop has released, what it has earned with it, and where the orders came from. */
export class BusinessOverviewView extends OverviewView {
  protected readonly path = 'member_caiwu_count_get_manage_sum_data';
  protected kinds = kinds;
  private channelType = channelKinds[0]!;
  private channelData: Slice[] = [];

  /**
   * The base class awaits this promise together with the other sections. The days are worked out
   * anew for each request, so a chip asks for the period chosen last.
   */
  protected async loadMore() {
    const {ok, data} = await this.latest(
      'channels',
      ask('member_caiwu_count_get_manage_source_data', {
        ...between(this.days()),
        type: this.channelType.type,
      }),
    );
    // A failed request keeps the slices already drawn.
    if (!ok) return;
    // Amounts lose their fraction: "12.80" becomes 12. A missing or unreadable value becomes 0.
    this.channelData = recordsIn(data).map(({title, order_val}) => ({
      name: title ?? '',
      value: Number.parseInt(String(order_val), 10) || 0,
    }));
    this.forceUpdate();
  }
  private chooseChannel = (type: string) => {
    // The assertion holds because the chips are built from the same channelKinds.
    this.channelType = channelKinds.find(kind => kind.type === type)!;
    this.forceUpdate();
    void this.loadMore();
  };

  protected figures(data?: Row) {
    return (
      <FigureBox title="经营概况" icon="icon_data_statistic.png">
        <FigureGrid figures={figuresIn(businessFigures, data)} explain={this.explain} />
      </FigureBox>
    );
  }

  protected more() {
    // The unit ends up in the slice labels: 30 out of 120 orders reads "30单" and "占比 25%".
    const {type, unit} = this.channelType;
    return (
      <FigureBox title="渠道占比">
        <Chips
          scrolls
          value={type}
          onChange={this.chooseChannel}
          options={channelKinds.map(kind => ({value: kind.type, label: kind.title}))}
        />
        <View style={s.aCenter}>
          <ChartView
            width={s.SCREEN_WIDTH - 30}
            height={320}
            option={{
              series: [
                {
                  type: 'pie',
                  radius: [25, 50],
                  data: this.channelData,
                  label: {
                    alignTo: 'edge',
                    formatter: `{b} {c}${unit}\n占比 {d}%`,
                    minMargin: 5,
                    edgeDistance: 10,
                    lineHeight: 15,
                  },
                  labelLine: {length: 15, length2: 0, maxSurfaceAngle: 80},
                },
              ],
            }}
          />
        </View>
      </FigureBox>
    );
  }
}
