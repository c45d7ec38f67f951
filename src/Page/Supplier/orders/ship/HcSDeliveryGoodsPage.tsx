/*
 * Lets a supplier fill in and send the shipment of one order, in one of four forms fixed when the
 * page is created. On mounting it reads the order's shipping data, and for the courier form the
 * couriers too; what is entered gathers in `state.data` through `change`. Shipping hands that data
 * to the builder for the form, checks the rules it returns, and only then writes its request. The
 * page closes once the order counts as shipped.
 */
import {Info} from 'lucide-react-native';
import {StyleSheet, Text, View} from 'react-native';
import {ask} from '../../../../api/ask';
import {BottomActionBar} from '../../../../Component/BottomActionBar';
import {FormCard, FormFrame, FormRow, TextRow} from '../../../../Component/forms';
import Page from '../../../../Component/Page';
import {toast} from '../../../../host/toast';
import {PushToPage} from '../../../../navigation';
import {shows} from '../../../../services/proof';
import * as s from '../../../../style';
import {recordsIn, testMobile} from '../../../../util';
import {CategoryType} from '../../goods/records';
import type {HcsCourier} from '../../settings/records';
import {isCitySupplier} from '../../supplier';
import type {OrdersRoutes} from '../routes';
import {
  type BlockProps,
  HcSShipBoxBlock,
  HcSShipLogisticsBlock,
  HcSShipStockoutBlock,
  HcSShipVoucherBlock,
} from './blocks';
import {CourierCard} from './CourierCard';
import type {HcShipPageData} from './records';
import {cityShipment, consumableShipment, flowerShipment, requirementShipment} from './shipments';

interface State {
  /**
   * Holds both the lists read from the server and what the supplier has entered.
   */
  data: HcShipPageData;
  couriers: HcsCourier[];
  /**
   * A copy of an entry in `couriers`, not the entry itself.
   */
  courier?: HcsCourier;
  isOpen: boolean;
}
/** How an order leaves the hall. */
type Form = 'courier' | 'flowers' | 'consumables' | 'requirement';

/** A supplier ships an order: which form it takes depends on who sells and on what was ordered. */
export default class HcSDeliveryGoodsPage extends Page<OrdersRoutes['HcSDeliveryGoodsPage'], State> {
  /**
   * These two defaults count as entered, so a later read doesn't replace them.
   */
  state: State = {data: {is_wabill: 1, out_of_stock: 0}, couriers: [], isOpen: false};
  /**
   * `Number` lets the parameter be 1 or "1". This field must stay above `kind`, which reads it
   * while the fields are being set up.
   */
  private isWon = Number(this.params.deliveryType) === 1;
  /**
   * The first match wins: a same-city supplier gets the courier form even with `deliveryType` 1,
   * and a won order gets the requirement form whatever its `goodsType`. Flowers are the fallback,
   * also when `goodsType` is missing.
   */
  private kind: Form = isCitySupplier()
    ? 'courier'
    : this.isWon
      ? 'requirement'
      : Number(this.params.goodsType) === CategoryType.Packing
        ? 'consumables'
        : 'flowers';
  private get order_id() {
    return this.params.order_id ?? '';
  }

  componentDidMount() {
    // Neither read waits for the other, so the form can show before the couriers are there.
    this.readAlways(() => {
      void this.load();
      if (this.kind === 'courier') void this._getCourierList();
    });
  }

  /** What was entered stays when the record is read again. */
  private load = async () => {
    const {ok, data} = await this.latest('order', ask('hcs_orders_shipPageData', {order_id: this.order_id}));
    // After a failed read the lists and entries stay as they were.
    if (!ok || !data) return;
    // Only these three lists are taken from the answer; other fields in it don't reach the state.
    const known = {
      deploy_express_delivery: recordsIn(data.deploy_express_delivery),
      pack_fee_list: recordsIn(data.pack_fee_list),
      goods_list: recordsIn(data.goods_list),
    };
    // Consumables start with the first carrier on offer. For the other forms this is false, and
    // spreading false adds nothing.
    const start = this.kind === 'consumables' && {selected_express_delivery: known.deploy_express_delivery[0]};
    // The order of the spreads decides: an entry beats the suggested carrier, and fresh lists beat
    // old ones. A typed waybill "BL1" thus survives a reload. The updater function matters because
    // the supplier may type while the read is under way.
    this.setState(({data: entered}) => ({data: {...start, ...entered, ...known}}));
  };
  private _getCourierList = async () => {
    const {ok, data} = await this.latest(
      'couriers',
      ask('hcs_seller_city_order_getCourierList', {order_id: this.order_id}),
    );
    if (!ok) return;
    const couriers = recordsIn(data?.list);
    // Each successful read that finds couriers selects the first, in place of an earlier choice.
    // An empty list leaves the choice alone.
    this.setState(({courier}) => ({couriers, courier: couriers[0] ? {...couriers[0]} : courier}));
  };

  private change = this.setIn('data');
  /**
   * The list is closed first, or it would still be open on the return. The callback reads the
   * couriers again, so a new one appears.
   */
  private addCourier = () => {
    this.setState({isOpen: false});
    PushToPage('HcSDeliveryPeoplePage', {callback: () => void this._getCourierList()});
  };

  /**
   * `kind` picks one builder, and being functions the other three are never run. The builder gives
   * the rules to check and the request to send.
   */
  private ship = () => {
    const {data, courier} = this.state;
    const {rules, request} = {
      courier: () => cityShipment(this.order_id, data, courier),
      flowers: () => flowerShipment(this.order_id, data),
      consumables: () => consumableShipment(this.order_id, data),
      requirement: () => requirementShipment(this.order_id, data),
    }[this.kind]();
    // A broken rule ends it here, before anything is sent.
    if (!this.checks(rules)) return;
    // `made` judges by the order itself whether the shipment went through, which settles the case
    // of a lost answer. A `delivery_time` above 0 means yes; a missing one becomes NaN, and NaN >
    // 0 is false.
    void this.write({
      ...request,
      fails: '发货失败',
      made: shows('hcs_orders_orderDetail', {order_id: this.order_id}, ({delivery_time}) => Number(delivery_time) > 0),
      done: () => this.finish({message: '已发货'}),
    });
  };

  /**
   * The carrier is shown as plain text and can't be changed here: it is the one that `load`
   * selected.
   */
  private consumables() {
    const {data} = this.state;
    const carrier = data.selected_express_delivery?.logistics_company;
    return (
      <FormCard>
        <FormRow label="物流公司" field="carrier">
          <Text style={[s.fs_15, carrier ? s.c_3 : s.c_9]}>{carrier || '请选择物流公司'}</Text>
        </FormRow>
        {this.number('运单号')}
      </FormCard>
    );
  }
  /**
   * Shared by the consumables and requirement forms, which differ in label and label width but
   * fill the same `logistics_number`.
   */
  private number(label: string, labelWidth?: number) {
    return (
      <TextRow
        {...{label, labelWidth}}
        field="waybill"
        placeholder="请输入运单号"
        maxLength={30}
        clearButtonMode="while-editing"
        value={this.state.data.logistics_number}
        onChange={logistics_number => this.change({logistics_number})}
      />
    );
  }
  /**
   * Here the carrier's name is typed freely into `logistics_company`, not taken from a list.
   * Leaving the phone field with a malformed number brings up a message but keeps the text; an
   * empty field passes silently.
   */
  private requirement() {
    const {logistics_company, delivery_mobile = ''} = this.state.data;
    return (
      <>
        <FormCard>
          <TextRow
            label="快递/物流名称"
            labelWidth={100}
            field="carrier"
            placeholder="请填写名称"
            maxLength={30}
            clearButtonMode="while-editing"
            value={logistics_company}
            onChange={logistics_company => this.change({logistics_company})}
          />
          {this.number('快递/物流单号', 100)}
          <TextRow
            label="联系方式"
            labelWidth={100}
            kind="number"
            maxLength={11}
            clearButtonMode="while-editing"
            value={delivery_mobile}
            onChange={delivery_mobile => this.change({delivery_mobile})}
            onBlur={() => delivery_mobile && !testMobile(delivery_mobile) && toast('联系方式格式错误')}
          />
        </FormCard>
        <View style={[s.flexRow, s.aCenter, s.gap_4, s.ph_4]}>
          <Info size={13} color={s.color9} />
          <Text style={[s.flex1, s.fs_12, s.c_9]}>如当前物流没有单号，可填写配送师傅电话号码</Text>
        </View>
      </>
    );
  }

  /**
   * Picks the form's body. Requirement and consumables return early, so the last part serves
   * couriers and flowers, which share the carton, stockout and voucher blocks.
   */
  private fields() {
    const {data, couriers, courier, isOpen} = this.state;
    // The blocks keep to the page's data: they get it, the way to change it and the way to read it
    // again.
    const block: BlockProps = {data, change: this.change, reload: () => void this.load()};
    if (this.kind === 'requirement') return this.requirement();
    if (this.kind === 'consumables')
      return (
        <>
          {this.consumables()}
          <HcSShipVoucherBlock {...block} />
        </>
      );
    return (
      <>
        {this.kind === 'courier' ? (
          <CourierCard
            {...{couriers, courier, isOpen}}
            onOpen={isOpen => this.setState({isOpen})}
            onChoose={courier => this.setState({courier, isOpen: false})}
            onAdd={this.addCourier}
          />
        ) : (
          <HcSShipLogisticsBlock {...block} />
        )}
        <View style={s.gap_12} onTouchStart={() => isOpen && this.setState({isOpen: false})}>
          <HcSShipBoxBlock {...block} />
          <HcSShipStockoutBlock {...block} />
          <HcSShipVoucherBlock {...block} />
        </View>
      </>
    );
  }

  /**
   * The warning about grades depends on `isWon`, not on `kind`, so a same-city supplier sees it
   * too unless the order came with `deliveryType` 1.
   */
  render() {
    return (
      <FormFrame
        ref={this.form}
        title="发货信息"
        {...this.waysBack}
        above={
          !this.isWon && (
            <Text style={[s.fs_12, styles.warning]}>
              请您按照花材等级发货，确保花材品质，如产生售后问题您将可能面临订单赔付。
            </Text>
          )
        }
        foot={
          <BottomActionBar
            data={[
              {name: '返回', callback: this.leaves},
              {name: '确认发货', callback: this.ship},
            ]}
          />
        }
      >
        {this.fields()}
      </FormFrame>
    );
  }
}

const styles = StyleSheet.create({
  warning: {color: '#E0393C', backgroundColor: '#FFF0F0', lineHeight: 18, paddingHorizontal: 12, paddingVertical: 8},
});
