/*
 * Edits a draft of how others help to sell one group-buy, which `settingsOf` makes from the page's
 * parameters. The controls write their part of the draft through `change`, and the drawing follows
 * from it. Typed figures are bounded by the limits in the state, which begin as the usual ones and
 * give way to the server's. Confirming runs `missingIn` over the draft and, if nothing is missing,
 * hands it back merged into the group; cancelling just closes the page.
 */
import {Text, View} from 'react-native';
import {ask} from '../../../../api/ask';
import {BottomActionBar} from '../../../../Component/BottomActionBar';

import {FormCard, FormFrame, SwitchRow} from '../../../../Component/forms';
import Page from '../../../../Component/Page';
import {toast} from '../../../../host/toast';
import * as s from '../../../../style';
import {cents, isOn} from '../../../../util';
import {CommissionType, DistributionType, type HcsGroupGoods, type HcsHelpSaleSetting, isFree} from '../records';
import type {GroupsRoutes} from '../routes';
import {BatchHead} from './BatchHead';
import {BatchPriceModal, BatchRateModal} from './BatchTermsModal';
import {CommissionBox, ModeBox, OptionalBox, SwitchBox} from './blocks';
import {HelpSaleGoodsRow} from './HelpSaleGoodsRow';
import {type Limits, missingIn, setPrices, setRates, settingsOf, usualLimits} from './terms';

interface State {
  /**
   * The draft. All its fields are filled from the start, so the drawing needs no defaults of its
   * own.
   */
  settings: Required<HcsHelpSaleSetting>;
  limits: Limits;
  /** The last percentage for all goods. */
  commissionScales: string;
}

/**
 * The keys are what `explain` accepts, and `drawCommission` picks between 'rate' and 'price'. An
 * empty `example` means that no extra text is shown.
 */
const explained = {
  rate: {
    title: '设置佣金比例',
    text: '开启帮卖后，固定佣金模式下，您需要设置每个商品的佣金比例；帮卖团长卖出的每件商品获得的佣金，即商品拼团价*对应佣金比例。',
    example: '例：C级卡罗拉拼团价20元/扎，佣金比例为1%，则卖出一扎后，帮卖团长获得的佣金为20元*1%=0.2元',
  },
  price: {
    title: '设置供货价',
    text: '复制帮卖模式下，需要您设置商品供货价，此供货价为您给帮卖团长的批发价，帮卖团长每卖出一件商品，您的收益就以商品供货价来计算。',
    example: '例：C级卡罗拉供货价20元/扎，帮卖团长卖出10扎，您的收益为20元*10=200元',
  },
  control: {
    title: '设置控价',
    text: '由您控制团购最低价格，帮卖团长售卖价格将高于您设置的最低价，便于控制售价。',
    example: '',
  },
};

/** How others help to sell a group-buy and what they have of it. Only what is confirmed goes back to the form. */
export default class HcSHelpSaleSettingPage extends Page<GroupsRoutes['HcSHelpSaleSettingPage'], State> {
  /**
   * Must stand above `state`: class fields are set in order, and the initial state reads it.
   * Without data the draft consists of the defaults in `settingsOf`.
   */
  private group = this.given('data') ?? {};
  state: State = {
    settings: settingsOf(this.group, this.params.isDistribution),
    limits: usualLimits,
    commissionScales: '',
  };

  componentDidMount() {
    void this._getData();
  }
  private _getData = async () => {
    const {ok, data} = await this.latest('limits', ask('hcs_group_purchase_getDistributionConfig', {}, {waits: true}));
    // After a failed request the usual limits stay, so the page can be used all the same.
    if (!ok) return;
    const {maxCommissionRate, maxGroupAmountRate} = usualLimits;
    // Each limit falls back by itself, since `||` passes over 0 and NaN. An answer with '30' for
    // the commission and nothing for the price gives 30 and 50.
    this.setState({
      limits: {
        maxCommissionRate: Number(data?.commission_scale_value) || maxCommissionRate,
        maxGroupAmountRate: Number(data?.supply_amount_scale) || maxGroupAmountRate,
      },
    });
  };

  /**
   * Takes a part of the settings. Fields that belong together, such as mode and commission type,
   * go in one call.
   */
  private change = this.setIn('settings');
  private explain = (what: keyof typeof explained) => {
    const {title, text, example} = explained[what];
    const more = example ? <Text style={[s.fs_13, s.c_9, {lineHeight: 19}]}>{example}</Text> : undefined;
    void this.tell({title, text, more, ok: '我知道了', align: 'left'});
  };

  /**
   * Asks for one percentage for all goods and begins with the last one given. Only undefined ends
   * it early: an empty answer is still remembered, but `setRates` then leaves the goods as they
   * are, because `Number('')` is 0.
   */
  private _batchSettingRate = async () => {
    const {limits, commissionScales: rate} = this.state;
    const commissionScales = await this.dialog(BatchRateModal, {rate, limits});
    if (commissionScales === undefined) return;
    this.setState({commissionScales});
    // Reads the goods from the state again after the dialog, not from what was taken before it.
    this.change({goods_list: setRates(this.state.settings.goods_list, commissionScales)});
  };
  private _batchSettingPrice = async () => {
    const {settings, limits} = this.state;
    // The highest group price among the goods, in yuan. Prices of '20' and '25.5' become 2000 and
    // 2550 cents, and so 25.5. The leading 0 covers an empty list, for which `Math.max` would give
    // -Infinity.
    const most = Math.max(0, ...settings.goods_list.map(goods => cents(goods.group_purchase_amount))) / 100;
    const prices = await this.dialog(BatchPriceModal, {most, isControlled: isOn(settings.is_controls_price)});
    // One price is asked for, but `setPrices` fits it to each of the goods. With a lowest rate of
    // 50, a supply price of 18 becomes 10.00 where the group price is 10, and 25.00 where it is
    // 50.
    if (prices) this.change({goods_list: setPrices(settings.goods_list, prices.supply, prices.least, limits)});
  };

  private _submitData = () => {
    const {settings} = this.state;
    // Switched off, nothing else has to be complete, so half-made settings do not hold anyone up.
    const isOff = !isOn(settings.is_distribution);
    const missing = isOff ? '' : missingIn(settings);
    if (missing) return toast(missing);
    // The later spread wins. When switched off, only `is_distribution` is replaced and other
    // changes in the draft are dropped; when on, the whole draft, goods included, takes the place
    // of the group's fields.
    this.finish({give: [{...this.group, ...(isOff ? {is_distribution: 0} : settings)}]});
  };

  /**
   * Finds the goods by place, because `goods_id` may be absent. The list and the changed goods are
   * new objects, and the rest are passed on as they are.
   */
  private changeGoods = (at: number, part: HcsGroupGoods) =>
    this.change({
      goods_list: this.state.settings.goods_list.map((goods, place) => (place === at ? {...goods, ...part} : goods)),
    });

  /**
   * The commission type decides the heading, the explanation, the batch dialog and the fields in
   * the rows, so all of them follow from `free`.
   */
  private drawCommission() {
    const {settings, limits} = this.state;
    const {distribution_type, commission_type, is_controls_price, goods_list} = settings;
    const free = isFree(settings);
    // `as const` keeps `what` as one of the keys of `explained`; as a plain string `explain` would
    // not take it.
    const [what, title, note] = free
      ? (['price', '设置供货价', '发布帮卖后，供货价仅对帮卖团长展示'] as const)
      : (['rate', '设置佣金比例', '发布帮卖后，佣金仅对帮卖团长展示'] as const);
    return (
      <CommissionBox
        mode={distribution_type}
        value={commission_type}
        onChange={commission_type => this.change({commission_type})}
      >
        <BatchHead
          title={title}
          note={note}
          explain={() => this.explain(what)}
          setAll={() => void (free ? this._batchSettingPrice() : this._batchSettingRate())}
        />
        {free && (
          <SwitchRow
            label="设置控价"
            on={isOn(is_controls_price)}
            onHelp={() => this.explain('control')}
            onChange={on => this.change({is_controls_price: on ? 1 : 0})}
          />
        )}
        {goods_list.map((goods, at) => (
          <HelpSaleGoodsRow
            key={goods.goods_id ?? at}
            goods={goods}
            isFree={free}
            isControlled={isOn(is_controls_price)}
            limits={limits}
            change={part => this.changeGoods(at, part)}
          />
        ))}
      </CommissionBox>
    );
  }

  /**
   * While help selling is off only its switch is drawn, but the draft keeps the rest, so switching
   * on again shows it as it was. Choosing Share also sets the fixed commission, because
   * `CommissionBox` then offers no other; going back to Copy does not restore free pricing.
   */
  render() {
    const {is_distribution, distribution_type, is_optional_goods} = this.state.settings;
    return (
      <FormFrame
        ref={this.form}
        title="帮卖设置"
        {...this.waysBack}
        foot={
          <BottomActionBar
            data={[
              {name: '取消', callback: () => this.close()},
              {name: '确认设置', callback: this._submitData},
            ]}
          />
        }
      >
        <SwitchBox on={isOn(is_distribution)} onChange={on => this.change({is_distribution: on ? 1 : 0})} />
        {isOn(is_distribution) && (
          <>
            <ModeBox
              value={distribution_type}
              onChange={mode =>
                this.change({
                  distribution_type: mode,
                  // Who passes on the offer cannot set prices.
                  ...(mode === DistributionType.Share && {commission_type: CommissionType.Fixed}),
                })
              }
            />
            {this.drawCommission()}
            <FormCard title="佣金发放方式" hasBar>
              <View style={[s.gap_8, s.pv_12]}>
                <Text style={[s.fs_14, s.c_3]}>订单完结后结款</Text>
                <Text style={[s.fs_12, s.c_9, {lineHeight: 18}]}>
                  帮卖团长每卖出1单，订单完结后，根据实际成交情况结算佣金。
                </Text>
              </View>
            </FormCard>
            {distribution_type === DistributionType.Copy && (
              <OptionalBox on={isOn(is_optional_goods)} onChange={on => this.change({is_optional_goods: on ? 1 : 0})} />
            )}
          </>
        )}
      </FormFrame>
    );
  }
}
