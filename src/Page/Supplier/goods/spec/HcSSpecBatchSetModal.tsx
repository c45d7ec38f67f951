/*
 * Collects one set of price, stock and picture changes and works out what they do to a spec. The
 * sheet itself changes no spec: it fills a config, starting from none at each opening, and gives
 * it to the callback on confirming. applyBatch is the other half, which a caller runs on a spec
 * with that config. The rows table ties each line of the sheet to the config fields that it edits.
 */
import {createRef, type ReactNode} from 'react';
import {StyleSheet, Text, View} from 'react-native';
import {BottomActionBar} from '../../../../Component/BottomActionBar';
import {Chips} from '../../../../Component/Chips';
import {FormCard, FormFrame, NumberBox} from '../../../../Component/forms';
import {Living} from '../../../../Component/Living';
import {type Picture, PictureGrid} from '../../../../Component/PictureGrid';
import {SheetModal} from '../../../../Component/SheetModal';
import {toast} from '../../../../host/toast';
import * as s from '../../../../style';
import type {HcGoodsSku} from '../records';
import {adjustPrice, adjustStock} from './adjust';

/** Codes of the choices: 1 by percentage or raised, 2 by an amount or lowered. */
interface HcSSpecBatchSetConfig {
  price_type: number;
  price_add: number;
  /**
   * The number as typed. Empty or 0 leaves the price alone, whatever the two codes above say; the
   * other three numbers work alike.
   */
  price: string;
  stock_add: number;
  stock: string;
  group_price_type: number;
  group_price_add: number;
  group_price: string;
  group_stock_add: number;
  group_stock: string;
  /**
   * Without a thumbnail_id each spec keeps its own picture.
   */
  image: {thumbnail?: string; thumbnail_id?: string};
}
/**
 * Also the mark of an untouched sheet, which is recognised by comparing with this very object. It
 * must never be changed in place, or later openings would begin with old values.
 */
const none: HcSSpecBatchSetConfig = {
  price_type: 1,
  price_add: 1,
  price: '',
  stock_add: 1,
  stock: '',
  group_price_type: 1,
  group_price_add: 1,
  group_price: '',
  group_stock_add: 1,
  group_stock: '',
  image: {},
};

/** A spec after a batch setting. What has no price or stock for groups gets none. */
export function applyBatch(sku: HcGoodsSku, config: HcSSpecBatchSetConfig): HcGoodsSku {
  // A copy, so the spec that was passed in stays as it is.
  const next = {...sku};
  const {price, stock, group_price, group_stock, image} = config;
  // With 20.00 raised by 15 percent, adjustPrice adds 2000 * 1500 / 10000 = 300 cents and gets 23
  // yuan. Lowered by an amount of 30 it stops at 0. A code other than 1 counts as lowered, or as
  // an amount.
  const raise = {isRaised: config.price_add === 1, isPercent: config.price_type === 1, by: price};
  const groupRaise = {
    isRaised: config.group_price_add === 1,
    isPercent: config.group_price_type === 1,
    by: group_price,
  };
  if (Number(price) > 0) next.goods_amount = adjustPrice(sku.goods_amount, raise);
  // A missing stock counts as 0, so raising it by 5 gives 5; a stock of 3 lowered by 5 gives 0.
  if (Number(stock) > 0) next.stock = adjustStock(sku.stock, {isRaised: config.stock_add === 1, by: stock});
  if (Number(group_price) > 0 && Number(sku.group_purchase_amount) > 0)
    next.group_purchase_amount = adjustPrice(sku.group_purchase_amount, groupRaise);
  if (Number(group_stock) > 0 && Number(sku.group_purchase_stock) > 0) {
    const by = {isRaised: config.group_stock_add === 1, by: group_stock};
    next.group_purchase_stock = adjustStock(sku.group_purchase_stock, by);
  }
  // Address and id are replaced together, so that they belong to the same picture.
  return image.thumbnail_id ? {...next, ...image} : next;
}

/**
 * Only the price rows have a type, and drawRow tells prices from stock by that. The order is the
 * order on the sheet.
 */
const rows = [
  {label: '零售价格：', field: 'price', add: 'price_add', type: 'price_type'},
  {label: '零售库存：', field: 'stock', add: 'stock_add'},
  {label: '团购价格：', field: 'group_price', add: 'group_price_add', type: 'group_price_type'},
  {label: '团购库存：', field: 'group_stock', add: 'group_stock_add'},
] as const;

/** One change of price, stock and picture for all specs that were chosen. */
export class HcSSpecBatchSetModal extends Living<
  {callback: (config: HcSSpecBatchSetConfig) => void},
  {config: HcSSpecBatchSetConfig; turn: number}
> {
  state = {config: none, turn: 0};
  private sheet = createRef<SheetModal>();
  private grid = createRef<PictureGrid>();

  _show = (): void => {
    // The new turn is the key of the picture grid, so React builds a fresh grid and nothing of the
    // last opening stays in it.
    this.setState(({turn}) => ({config: none, turn: turn + 1}));
    this.sheet.current?.show();
  };
  _hide = (): void => this.sheet.current?.hide();

  private change = (part: Partial<HcSSpecBatchSetConfig>) =>
    this.setState(({config}) => ({config: {...config, ...part}}));
  private confirm = () => {
    // A text here means that the picture is not ready to be used; it is shown and the sheet stays
    // open.
    const unsent = this.grid.current?.unsent();
    if (unsent) return toast(unsent);
    this.sheet.current?.hide(() => this.props.callback(this.state.config));
  };

  private drawRow = (row: (typeof rows)[number]): ReactNode => {
    const {config} = this.state;
    // Stock rows have no type and so are neither percent nor money: they get no choice of type and
    // no unit.
    const type = 'type' in row ? row.type : undefined;
    const isPercent = type && config[type] === 1;
    const isMoney = type && !isPercent;
    // The code is the place of the label plus 1, so the first label has to be the percentage or
    // the raising one. Swapping labels would turn the meaning round.
    const choice = (field: typeof row.add | NonNullable<typeof type>, labels: [string, string]) => (
      <Chips
        options={labels.map((label, at) => ({value: at + 1, label}))}
        value={config[field]}
        onChange={value => this.change({[field]: value})}
      />
    );
    return (
      <View key={row.field} style={styles.row}>
        <Text style={[s.fs_14, s.fw_m, s.c_3]}>{row.label}</Text>
        {type && choice(type, ['按百分比改价', '按金额改价'])}
        <View style={[s.flexRow, s.aCenter, s.gap_8]}>
          {choice(row.add, type ? ['加价', '减价'] : ['加库存', '减库存'])}
          <NumberBox
            label={`${row.label}${type ? '调整值' : '调整数量'}`}
            maxLength={6}
            kind={isMoney ? 'price' : 'number'}
            unit={isPercent ? '%' : ''}
            value={config[row.field]}
            onChange={text => this.change({[row.field]: text})}
            style={s.flex1}
          />
        </View>
      </View>
    );
  };

  render() {
    const {config, turn} = this.state;
    const {thumbnail = '', thumbnail_id} = config.image;
    // The grid knows the picture's id as name; onChange below turns it back into thumbnail_id, and
    // a removed picture into an empty image.
    const pictures: Picture[] = thumbnail_id ? [{url: thumbnail, name: thumbnail_id}] : [];
    return (
      <SheetModal
        ref={this.sheet}
        title="设置价格与库存"
        asksFirst={config !== none}
        style={{height: s.SCREEN_HEIGHT * 0.8, paddingBottom: 0}}
      >
        <FormFrame isInSheet foot={<BottomActionBar data={[{name: '确定', callback: this.confirm}]} />}>
          <FormCard>
            {rows.map(this.drawRow)}
            <View style={styles.row}>
              <Text style={[s.fs_14, s.fw_m, s.c_3]}>商品图：</Text>
              <PictureGrid
                key={turn}
                ref={this.grid}
                byHost="mall"
                max={1}
                side={64}
                pictures={pictures}
                onChange={([one]) => this.change({image: one ? {thumbnail: one.url, thumbnail_id: one.name} : {}})}
              />
            </View>
          </FormCard>
        </FormFrame>
      </SheetModal>
    );
  }
}

const styles = StyleSheet.create({
  row: {paddingVertical: 12, gap: 10},
});
