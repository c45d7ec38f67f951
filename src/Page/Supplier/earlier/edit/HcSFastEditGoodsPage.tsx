/*
 * Changes the name, stock, weight, price, pictures and free shipping of one goods item. The text
 * fields start from the item handed over on opening, while `load` asks the server for the pictures
 * and the shipping and keeps that answer in `before`. On saving both are read once more, and only
 * what the user changed since opening is laid over the present values. Sales and edits made
 * elsewhere in the meantime therefore survive.
 */
import isEqual from 'fast-deep-equal';
import {createRef} from 'react';
import {ask} from '../../../../api/ask';
import {BottomActionBar} from '../../../../Component/BottomActionBar';
import {FieldView, FormCard, TextRow} from '../../../../Component/forms';
import {type Picture, PictureGrid} from '../../../../Component/PictureGrid';
import {RecordPage} from '../../../../Component/RecordPage';
import {toast} from '../../../../host/toast';
import {isOn, NUMBER_RULE, recordsIn} from '../../../../util';
import {amountText} from '../../amountText';
import {changedOn, FREE, fresh} from '../../fresh';
import {FreeShipping} from '../../goods/FreeShipping';
import type {Amount} from '../../goods/records';
import {type FastEditInfo, type FastEditItem, type FastEditSent, fastItem} from '../records';
import type {EarlierRoutes} from '../routes';

interface Row {
  name: string;
  label: string;
  /**
   * Also names the field for the checks in `save`, so a refused value can be traced to its row.
   */
  key: Exclude<keyof FastEditItem, 'goods_id'>;
  maxLength: number;
  keyboardType: 'default' | 'number-pad' | 'numeric';
  filter?: (text: string) => string;
}
/** The fields in the order in which they stand and are checked. */
export const OptionsData: {FORMITEM: Row[]} = {
  FORMITEM: [
    {name: '商品名称', label: '商品名称：', key: 'goods_name', maxLength: 20, keyboardType: 'default'},
    {name: '库存', label: '库存：', key: 'stock', maxLength: 6, keyboardType: 'number-pad', filter: NUMBER_RULE},
    {name: '重量', label: '重量(kg)：', key: 'goods_weight', maxLength: 6, keyboardType: 'numeric', filter: amountText},
    {
      name: '零售价',
      label: '零售价(元)：',
      key: 'goods_amount',
      maxLength: 9,
      keyboardType: 'numeric',
      filter: amountText,
    },
  ],
};

/** A picture that the server has already has a number there. */
interface Stored extends Picture {
  banner_img_id?: string | number;
}
interface Form {
  item: FastEditItem;
  goodsThumb: Stored[];
  goodsBanner: Stored[];
  is_exempt: number;
  exempt_nums: Amount;
}

/**
 * Keeps the order of the pictures, so turning them round counts as a change too.
 */
const idsOf = ({goods_banner}: FastEditInfo) => recordsIn(goods_banner).map(({banner_img_id}) => banner_img_id);
/**
 * Brings the server's values and the form's into the same strings, or 1 and '1' would count as a
 * change. With the switch off the number is '0' whatever was typed before.
 */
const freeOf = ({is_exempt, exempt_nums}: FastEditInfo) => ({
  is_exempt: isOn(is_exempt) ? '1' : '0',
  exempt_nums: isOn(is_exempt) ? String(exempt_nums || '0') : '0',
});

/** What changes most often of one goods item, on one page. */
export default class HcSFastEditGoodsPage extends RecordPage<EarlierRoutes['HcSFastEditGoodsPage'], Form> {
  protected title = '快捷修改';
  protected unread = {says: '加载失败'};
  /**
   * The text fields as they were on opening. Edits build a new object in `draw`, so this one stays
   * unchanged as the base of the comparison in `save`.
   */
  private opened: FastEditItem = this.given('item') ?? {};
  private grids = [createRef<PictureGrid>(), createRef<PictureGrid>()] as const;

  /**
   * The answer from opening, not the latest one: `save` needs it to tell the user's changes from
   * those of others.
   */
  private before: FastEditInfo = {};
  private read = () => ask('hcs_goods_getGoodsInfo', {goods_id: this.opened.goods_id ?? ''});

  protected load = async () => {
    const answer = await this.read();
    if (!answer.ok) return answer;
    this.before = answer.data ?? {};
    const {goods_thumb, goods_banner, is_exempt, exempt_nums = ''} = this.before;
    // Stored pictures get an empty `name`. That is how `save` tells them from new ones, which
    // bring a name.
    const data: Form = {
      item: this.opened,
      goodsThumb: goods_thumb ? [{url: goods_thumb, name: ''}] : [],
      goodsBanner: recordsIn(goods_banner).map(({banner_img_url, banner_img_id}) => ({
        url: banner_img_url,
        name: '',
        banner_img_id,
      })),
      is_exempt: isOn(is_exempt) ? 1 : 0,
      exempt_nums,
    };
    return {...answer, data};
  };
  private save = () => {
    if (!this.canSave()) return;
    const {item, goodsThumb, goodsBanner, is_exempt, exempt_nums} = this.record.value!;
    const unsent = this.grids.map(grid => grid.current?.unsent()).find(Boolean);
    if (unsent) return toast(unsent);
    // The checks stand in the order of the page, and the last entry of each is the `field` under
    // which its row is drawn.
    const fine = this.checks([
      ...OptionsData.FORMITEM.map(({key, name}) => [String(item[key] ?? '') !== '', `请输入${name}`, key] as const),
      [goodsThumb.length, '请上传商品图片', 'thumb'],
      [goodsBanner.length, '请上传商品轮播图', 'banner'],
      [!is_exempt || Number(exempt_nums) > 0, '商品包邮件数必须大于0件', 'exempt'],
    ]);
    if (!fine) return;
    const [thumb] = goodsThumb;
    // Kept pictures go by number and new ones by name, in two separate lists, so no order between
    // the two kinds is sent.
    const kept = goodsBanner.flatMap(({banner_img_id}) => banner_img_id ?? []);
    const added = goodsBanner.flatMap(({name}) => name || []);
    const {before} = this;
    /** The pictures and the free shipping as they are now, with what was changed of them. */
    const extras = (now: FastEditInfo): Omit<FastEditSent, keyof FastEditItem> => {
      // Untouched pictures follow the server. Opened with 1 and 2 while another window adds 3, the
      // form still holds [1, 2], equal to `before`, and [1, 2, 3] is sent. Once the user removes 2
      // or adds a picture, the form's own list counts.
      const old = !added.length && isEqual(kept, idsOf(before)) ? idsOf(now) : kept;
      // The order of the arguments matters: the present state, the state on opening, then the
      // form's.
      const free = changedOn(freeOf(now), freeOf(before), freeOf({is_exempt, exempt_nums}), FREE);
      return {
        ...(thumb?.name && {edit_thumbnail: 1 as const, cur_thumbnail_path: thumb.name}),
        ...(old.length && {old_banner_ids: old}),
        ...(added.length && {edit_banner: 1 as const, cur_banner_path: added}),
        ...free,
      };
    };
    void this.write({
      path: 'hcs_goods_fastEditGoodsInfo',
      // Given as a function so that both reads belong to the write and lie as close to it as
      // possible. The first brings the present text fields and the second the pictures and the
      // shipping; without either answer no params are returned.
      params: async () => {
        const {goods_id = ''} = this.opened;
        const now = await fresh(ask('hcs_supplier_api_GoodsNew_skuGoodsDetail', {goods_id}));
        const info = now && (await fresh(this.read()));
        // With a stock of 116 on opening, 113 now and 116 in the form, the stock was not touched
        // here and 113 is sent. A price that was changed in the form replaces the present one.
        // Fields that `fastItem` does not give are filled from the form.
        return info && {...changedOn({...item, ...fastItem(now)}, this.opened, item), ...extras(info)};
      },
      fails: '操作失败',
      done: () => this.finish(),
    });
  };

  private pictures = (at: 0 | 1, title: string, field: 'goodsThumb' | 'goodsBanner', max: number) => (
    <FormCard title={title}>
      <FieldView field={at ? 'banner' : 'thumb'} style={{paddingVertical: 12}}>
        <PictureGrid
          ref={this.grids[at]}
          byHost="mall"
          max={max}
          pictures={this.record.value?.[field] ?? []}
          onChange={chosen => this.record.edit({[field]: chosen})}
        />
      </FieldView>
    </FormCard>
  );

  /**
   * The filter runs before the cut, so the stored text never exceeds `maxLength`, whatever the
   * filter returns.
   */
  protected draw({item, is_exempt, exempt_nums}: Form) {
    return (
      <>
        <FormCard>
          {OptionsData.FORMITEM.map(({name, label, key, maxLength, keyboardType, filter}) => (
            <TextRow
              key={key}
              label={label}
              labelWidth={96}
              field={key}
              placeholder={`请输入${name}`}
              maxLength={maxLength}
              keyboardType={keyboardType}
              value={item[key]}
              onChange={text =>
                this.record.edit({item: {...item, [key]: (filter?.(text) ?? text).slice(0, maxLength)}})
              }
            />
          ))}
        </FormCard>
        {this.pictures(0, '商品图片：', 'goodsThumb', 1)}
        {this.pictures(1, '商品轮播图：', 'goodsBanner', 9)}
        <FreeShipping
          isInline
          value={{is_exempt, exempt_nums}}
          onChange={free => this.record.edit({is_exempt: free.is_exempt ?? 0, exempt_nums: free.exempt_nums ?? ''})}
        />
      </>
    );
  }
  protected foot() {
    return <BottomActionBar data={[{name: '确认修改', callback: this.save}]} />;
  }
}
