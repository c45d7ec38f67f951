/*
 * Handles two cases that `id` tells apart. Without an id the record is a draft: the blocks edit it
 * through `change`, and `_submit` checks it and sends it whole. With an id the record comes from
 * the server and the basics are only displayed; the basics sheet, the batch setting and free
 * shipping hand functions to `_submit(false, …)`, and `saveChange` applies them to a record read
 * again for the purpose. Deletions and batch operations end in `changed`, which reads the page
 * again and lets it close if the goods are gone.
 */
import {createRef} from 'react';
import {Text, View} from 'react-native';
import {ask, known} from '../../../../api/ask';
import {BottomActionBar} from '../../../../Component/BottomActionBar';
import {FormCard, FormRow} from '../../../../Component/forms';
import {NavBar} from '../../../../Component/NavBar';
import {PictureGrid} from '../../../../Component/PictureGrid';
import {RecordPage} from '../../../../Component/RecordPage';
import {LocalStorage, recall} from '../../../../host/LocalStorage';
import {toast} from '../../../../host/toast';
import * as s from '../../../../style';
import {recordsIn, textsIn} from '../../../../util';
import {FreeShipping} from '../FreeShipping';
import {type HcGoodsSku, type HcGoodsSpu, kindOf} from '../records';
import type {GoodsRoutes} from '../routes';
import {HcSBatchOperateModal} from '../spec/HcSBatchOperateModal';
import {appliesTo, OpType, opWords} from '../spec/operations';
import {RowButton} from '../spec/RowButton';
import {HcSBaseInfoView, HcSGoodsPictureView, HcSPurchaseNotesView} from './BasicBlocks';
import {HcSBaseInfoEditor} from './HcSBaseInfoEditor';
import {HcSSpecInfoView} from './HcSSpecInfoView';
import {mayDelete, named, newGoods, type SpuChange, sentSpu, spuRules} from './spu';

/**
 * New goods and changed ones are both sent to this path.
 */
const SAVE = 'hc_supplier_api_GoodsNew_saveSpuGoods';
/**
 * The key under which the phone remembers that the message below was shown.
 */
const HcSPublishGoodsTip = 'HcSPublishGoodsTip';
const MAIN_PICTURE = '该商品的主图已调整为轮播图第一张，不再使用第一个规格的主图。';

/** Publishes goods, or changes those that are: then each change is saved at once. */
export default class HcSPublishGoodsMainPage extends RecordPage<GoodsRoutes['HcSPublishGoodsMainPage'], HcGoodsSpu> {
  /**
   * Empty means new goods. A missing parameter gives NaN, and NaN > 0 is false, so it ends here
   * just like 0 or a text that is no number.
   */
  private id = Number(this.params.goods_common_id) > 0 ? String(this.params.goods_common_id) : '';
  private grid = createRef<PictureGrid>();
  private editor = createRef<HcSBaseInfoEditor>();
  private specs = createRef<HcSSpecInfoView>();
  private operations = createRef<HcSBatchOperateModal>();

  protected load = async () => {
    if (this.id) return ask('hc_supplier_api_GoodsNew_spuGoodsDetail', {goods_common_id: this.id});
    const {type, cate_id = '', cate_name = '', goods_name = ''} = this.params;
    const empty = {search_keyword: [], goods_media_info: [], goods_info: [], is_exempt: 0};
    // Nothing is fetched for new goods: the draft starts with what the route brought along.
    // `kindOf` takes every type but 2 for flowers.
    return known<HcGoodsSpu>({goods_type: kindOf(type), cate_id, cate_name, goods_name, ...empty});
  };
  protected loaded() {
    if (this.id) void this.tellOnce();
  }
  private async tellOnce() {
    if (await recall(HcSPublishGoodsTip)) return;
    // Noted before the message opens, so one that is cut short by leaving the screen does not come
    // again.
    await LocalStorage.keep(HcSPublishGoodsTip, '1');
    await this.tell({text: MAIN_PICTURE, align: 'left'});
  }

  // New goods

  private change = (part: HcGoodsSpu) =>
    this.record.edit(
      part.goods_name === undefined ? part : named({goods_info: this.record.value?.goods_info, ...part}),
    );

  /** Publishes new goods. Goods that are saved already are only changed, and the screen stays open. */
  _submit = (isNew = true, change: SpuChange = now => now, saved?: () => void) => {
    if (!isNew) return this.saveChange(change, saved);
    const data = this.record.value ?? {};
    const unsent = this.grid.current?.unsent();
    if (unsent) return toast(unsent);
    // The order counts: the rules make sure that there is at least one spec, and only then are the
    // specs themselves looked through. `openIncomplete` has already opened the faulty one when it
    // returns true.
    if (!this.checks(spuRules(data)) || this.specs.current?.openIncomplete()) return;
    void this.write({
      path: SAVE,
      ...newGoods(data),
      cover: true,
      says: '发布成功',
      fails: '发布失败',
      done: () => {
        this.call('callback');
        this.closeTo('HcSCheckGoodsPage', {}, 1);
      },
    });
  };

  // Saved goods

  private saveChange(change: SpuChange, saved?: () => void) {
    if (!this.canSave()) return;
    void this.write({
      path: SAVE,
      // A function and not a finished record, since `sentSpu` reads the goods again when it runs
      // and applies the change to that. Sending the record on the page would put back pieces that
      // were sold since it was read.
      params: () => sentSpu(this.id, change),
      cover: true,
      says: () => '保存成功',
      fails: '修改失败',
      reload: this.reload,
      done: () => {
        // Only the basics sheet passes `saved`, to hide itself; the batch setting and free
        // shipping have nothing to close.
        saved?.();
        this.call('callback');
      },
    });
  }
  /**
   * Reads the page again after a change that is already on the server. `hasChanged` is true just
   * while this reading runs, which lets `failed` tell it from any other reading.
   */
  private changed = async () => {
    this.call('callback');
    this.hasChanged = true;
    const isThere = await this.reload();
    this.hasChanged = false;
    // A screen that is closing counts as read: the goods went with their last spec, and there is
    // nothing left to show.
    return isThere || this.closing;
  };
  private hasChanged = false;
  /** Deleting the last spec deletes the goods too: when they can't be read afterwards, the screen closes. */
  protected failed(msg: string, isUnanswered?: boolean) {
    // All three have to hold: the reading followed a change, the server did answer, and no spec of
    // the record at hand was on sale. Without an answer the goods may well still exist, so the
    // usual failure is shown instead of closing.
    const isGone = this.hasChanged && !isUnanswered && mayDelete(this.record.value ?? {});
    if (isGone) this.close(1);
    else super.failed(msg, isUnanswered);
  }
  /**
   * Uses `changed` for the reading afterwards: as the goods are no longer there, that reading
   * fails, and `failed` closes the screen.
   */
  private remove = () =>
    void this.write({
      path: 'hc_supplier_api_GoodsNew_delSpuGoods',
      params: {goods_common_id: this.id},
      question: '确认删除该商品吗？',
      says: () => '已删除',
      fails: '操作失败',
      reload: this.changed,
    });

  /**
   * The title depends on the id alone and is right before anything is loaded. Deleting waits for
   * the record, as `mayDelete` has to see that no spec is on sale.
   */
  protected head(data: HcGoodsSpu | null) {
    return (
      <NavBar
        title={this.id ? '编辑商品' : '发布商品'}
        showRightTouch={!!this.id && !!data && mayDelete(data)}
        rightText="删除商品"
        rightAction={this.remove}
      />
    );
  }

  protected draw(data: HcGoodsSpu) {
    // For saved goods the batch setting and free shipping below hand over functions that lay just
    // their own part over the record as it is at sending. For a draft the same blocks write to the
    // record on the page.
    const isEdit = !!this.id;
    const block = {data, onChange: this.change};
    return (
      <>
        {isEdit ? (
          this.drawBasics(data)
        ) : (
          <>
            <HcSBaseInfoView {...block} />
            <HcSGoodsPictureView ref={this.grid} {...block} />
            <HcSPurchaseNotesView {...block} />
          </>
        )}
        <HcSSpecInfoView
          ref={this.specs}
          data={data}
          isEdit={isEdit}
          onChange={(goods_info: HcGoodsSku[]) => this.change({goods_info})}
          callback={this.changed}
          editSpec={change => this._submit(false, now => ({...now, goods_info: recordsIn(now.goods_info).map(change)}))}
          toEditBaseInfo={() => this._modifyBaseInfo(data)}
        />
        <FreeShipping
          value={data}
          onChange={value => (isEdit ? this._submit(false, now => ({...now, ...value})) : this.change(value))}
        />
        <HcSBaseInfoEditor ref={this.editor} save={(change, saved) => this._submit(false, change, saved)} />
        <HcSBatchOperateModal ref={this.operations} callback={this.changed} />
      </>
    );
  }
  private _modifyBaseInfo = (data: HcGoodsSpu) => this.editor.current?._show(data);

  /** What stands in the editor, to look at. */
  private drawBasics(data: HcGoodsSpu) {
    const line = (label: string, text?: string) => (
      <FormRow label={label} isLong>
        <Text style={[s.fs_14, text ? s.c_3 : s.c_9, {lineHeight: 21, paddingVertical: 10}]}>{text || '未填写'}</Text>
      </FormRow>
    );
    // The order is kept, because the caption below marks the picture at position 0 as the main
    // one.
    const pictures = recordsIn(data.goods_media_info).map(({banner_id, thumbnail}) => ({
      name: banner_id,
      url: thumbnail,
    }));
    return (
      <FormCard>
        <View style={[s.flexRow, s.aCenter, s.between, {minHeight: 48}]}>
          <Text accessibilityRole="header" style={[s.fs_15, s.fw_m, s.c_3]}>
            基本信息
          </Text>
          <RowButton text="编辑" label="编辑基本信息" onPress={() => this._modifyBaseInfo(data)} />
        </View>
        {line('当前类目：', data.cate_name)}
        {line('商品名称：', data.goods_name)}
        {line('搜索关键词：', textsIn(data.search_keyword).join('、'))}
        <View style={{paddingVertical: 12}}>
          <PictureGrid pictures={pictures} caption={at => (at ? '' : '主图')} />
        </View>
        {line('购买须知：', data.purchase_notes)}
      </FormCard>
    );
  }

  protected foot(data: HcGoodsSpu) {
    if (!this.id) return <BottomActionBar data={[{name: '提交', callback: () => this._submit()}]} />;
    const specs = recordsIn(data.goods_info);
    // An operation is offered as soon as it applies to one spec; with no specs there are no
    // buttons.
    const possible = Object.values(OpType).filter(type => specs.some(sku => appliesTo(type, sku)));
    // Reversed, so the first of the operations gets the last button, the one whose `isLined` is
    // false: three buttons get true, true, false.
    return (
      <BottomActionBar
        data={possible.reverse().map((type, at, all) => ({
          name: `批量${opWords[type]}`,
          isLined: at < all.length - 1,
          // The sheet receives all specs, also those to which the operation does not apply.
          callback: () => this.operations.current?._show(type, specs),
        }))}
      />
    );
  }
}
