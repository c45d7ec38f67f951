/*
 * Takes the goods chosen for an activity, has a price, stock and limit typed for each, and enters
 * them all in one request. The typed terms are kept by `goods_id`, apart from the goods, and are
 * joined to them when sending. Listed prices are read separately and serve for display, so the
 * form can be filled in before they arrive. Goods removed here are reported to the opener through
 * `callback`, which keeps its own choice in step.
 */
import {Text, View} from 'react-native';
import {ask} from '../../../../api/ask';
import {FormCard, FormPage} from '../../../../Component/forms';
import {LoadStateView} from '../../../../Component/LoadStateView';
import {PlaceholderImage} from '../../../../Component/PlaceholderImage';
import {getPreviousRoutName} from '../../../../navigation';
import {among, shows} from '../../../../services/proof';
import * as s from '../../../../style';
import {cents, recordsIn} from '../../../../util';
import {GoodsManageScreenType} from '../../goods/manage/listQuery';
import type {HcGoodsSku} from '../../goods/records';
import {RowButton} from '../../goods/spec/RowButton';
import {type EnteredGoods, type HcsActivityGoods, Review} from '../records';
import type {ActivitiesRoutes} from '../routes';
import {EntryFields, type EntryTerms, limitOf, noTerms, termsRules} from '../terms';

interface State {
  goods: EnteredGoods[];
  /** The same outside of the activity, with others of their name. */
  listed: HcGoodsSku[];
  /** By `goods_id`. */
  terms: Record<string, EntryTerms>;
}

/**
 * Whether an entry is the one that was sent. Entries have ids of their own, so goods are compared by name, size and
 * price.
 */
const isEntryOf = (sent: EnteredGoods, {goods_name, specifications, acg_sale_price}: HcsActivityGoods) =>
  goods_name === sent.goods_name &&
  specifications === sent.specifications &&
  cents(acg_sale_price) === cents(sent.acg_sale_price);

/** What the chosen goods cost in an activity; then they are entered. */
export default class HcSActivitySetSelGoodsPage extends FormPage<
  ActivitiesRoutes['HcSActivitySetSelGoodsPage'],
  State
> {
  state: State = {goods: recordsIn(this.given('list')), listed: [], terms: {}};
  protected title = '设置活动商品';
  protected button = '提交报名';

  componentDidMount() {
    // Sizes of the same goods share a name, so the Set asks once for each name: two sizes of one
    // rose make one request.
    this.readAlways(() => {
      for (const name of new Set(this.state.goods.map(({goods_name = ''}) => goods_name))) void this.loadListed(name);
    });
  }
  /** The prices that the activity's are set beside. */
  private async loadListed(goods_name: string) {
    const query = {type: GoodsManageScreenType.Spec, goods_type: 0, status: 0, cate_id: 0};
    // The name is the key here, which keeps the requests for different names apart.
    const {data} = await this.latest(
      goods_name,
      ask('hc_supplier_api_GoodsNew_getGoodsList', {...query, goods_name, page: 1, limit: 100}),
    );
    // Answers may come in any order, so each is added to what is there by then instead of
    // replacing it.
    this.setState(({listed}) => ({listed: [...listed, ...recordsIn(data?.data)]}));
  }

  private termsOf = ({goods_id}: EnteredGoods) => this.state.terms[goods_id] ?? noTerms;
  /**
   * The order of the spreads matters: defaults first, then what was typed before, then the new
   * part. Typing a stock after the price '9.8' therefore keeps the price.
   */
  private change = ({goods_id}: EnteredGoods, part: Partial<EntryTerms>) =>
    this.setState(({terms}) => ({terms: {...terms, [goods_id]: {...noTerms, ...terms[goods_id], ...part}}}));
  /**
   * Compares by identity, so it needs the very object from the state. The terms of removed goods
   * stay behind in `terms` but are not sent, as `send` goes through `goods`.
   */
  private remove = (goods: EnteredGoods) => {
    const rest = this.state.goods.filter(each => each !== goods);
    this.setState({goods: rest});
    this.call('callback', goods);
    if (!rest.length) this.close();
  };

  protected send = () => {
    const {goods} = this.state;
    // The id ties each rule to the fields of its own goods; `drawGoods` passes the same string to
    // `EntryFields` as `of`.
    if (!this.checks(goods.flatMap(each => termsRules(this.termsOf(each), String(each.goods_id))))) return;
    const {active_id = '', theme_id = ''} = this.params;
    // Goods without a limit are sent with 0 for it, and a stock that was not typed goes out as an
    // empty string.
    const goods_infos = goods.map(each => {
      const terms = this.termsOf(each);
      return {
        ...each,
        acg_sale_price: terms.price,
        acg_stock_init: terms.stock ?? '',
        is_open_max_buynum: terms.isLimited,
        limit_purchase_num: limitOf(terms) ?? 0,
      };
    });
    // `made` looks for the goods among the entries waiting for review, to find out whether the
    // request took effect.
    void this.write({
      path: 'hcs_group_purchase_addAcg',
      params: {active_id, theme_id, goods_infos},
      cover: true,
      fails: '提交失败',
      made: shows(
        'hcs_activeManager_activeGoodsList',
        {active_id, theme_id, acg_check: Review.Waiting, page: 1, limit: 200},
        ({list}) => {
          // All found means made, and one surely absent means not made. Anything between is
          // unclear: [true, false] gives false, while [true, undefined] gives 'unclear'.
          const told = goods_infos.map(sent => among(list, entry => isEntryOf(sent, entry)));
          return told.every(each => each === true) || (!told.includes(false) && 'unclear');
        },
      ),
      // Closes the screen with the choice of goods too, if there is one: a link opens this one alone.
      done: ({msg}) =>
        this.finish({
          message: msg || '提交成功，请等待审核',
          screens: getPreviousRoutName() === 'HcSMersendTypePage' ? 2 : 1,
        }),
    });
  };

  private drawGoods = (goods: EnteredGoods) => {
    const {goods_id, goods_name, specifications} = goods;
    // Nothing is found until the listed goods have arrived, or if they lack this id; the card then
    // shows '--' for price and stock.
    const sku = this.state.listed.find(each => String(each.goods_id) === String(goods_id));
    const name = `${goods_name}(${specifications})`;
    return (
      <FormCard key={goods_id}>
        <View style={[s.flexRow, s.aCenter, s.gap_8, s.pv_12]}>
          <PlaceholderImage url={sku?.thumbnail} style={{width: 48, height: 48, borderRadius: 6}} />
          <View style={[s.flex1, s.gap_4]}>
            <Text style={[s.fs_14, s.fw_m, s.c_3, {lineHeight: 20}]}>{name}</Text>
            <Text style={[s.fs_12, s.c_6]}>
              原价：¥{sku?.goods_amount ?? '--'}　库存：{sku?.stock ?? '--'}
            </Text>
          </View>
          <RowButton text="删除" label={`删除${name}`} muted onPress={() => this.remove(goods)} />
        </View>
        <View style={s.pv_8}>
          <EntryFields
            of={String(goods_id)}
            name={name}
            value={this.termsOf(goods)}
            change={part => this.change(goods, part)}
          />
        </View>
      </FormCard>
    );
  };
  protected fields() {
    const {goods} = this.state;
    return goods.length ? goods.map(this.drawGoods) : <LoadStateView promptText="请选择参加活动的商品" hideBtn />;
  }
  /**
   * Without goods there is nothing to send, so the button goes away and the prompt from `fields`
   * stands alone.
   */
  protected foot() {
    return this.state.goods.length ? super.foot() : null;
  }
}
