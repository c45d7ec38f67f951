/*
 * Loads one group-buy into `this.record`, lets four sections edit it, and publishes or changes it
 * on the server. The route decides the mode: without an id the form starts from the phone's draft,
 * with one it starts from the server's record. Sections hand partial objects to `change`, which
 * edits the shared record. Saving passes the picture check and `groupRules`, then `sentGroup`
 * builds the parameters. Publishing ends in the success dialog, and leaving may first keep a
 * draft.
 */
import {createRef} from 'react';
import {ask, known} from '../../../../api/ask';
import {BottomActionBar} from '../../../../Component/BottomActionBar';
import {NoticeStrip} from '../../../../Component/NoticeStrip';
import type {PictureGrid} from '../../../../Component/PictureGrid';
import {RecordPage} from '../../../../Component/RecordPage';
import {loginKey} from '../../../../globals';
import {LocalStorage, recall} from '../../../../host/LocalStorage';
import {GroupPurchase_Draft} from '../../../../host/storageKeys';
import {toast} from '../../../../host/toast';
import {among, compared} from '../../../../services/proof';
import {isOn, keyValueNotNull, recordsIn} from '../../../../util';
import {shareGroup} from '../deeds';
import {HcSGroupGoodsSection} from '../goods/HcSGroupGoodsSection';
import {HcSHelpSaleFormSection} from '../helpSale/HcSHelpSaleFormSection';
import {GroupListType, type HcsGroupGoods, type HcsGroupPurchase} from '../records';
import type {GroupsRoutes} from '../routes';
import {draftOf, emptyGroup, groupRules, isBegun, sentGroup} from './group';
import {HcSAutoGroupSection} from './HcSAutoGroupSection';
import {HcSGroupInfoSection} from './HcSGroupInfoSection';
import {HcSGroupSuccessModal} from './HcSGroupSuccessModal';
import {RemarkInputModal} from './RemarkInputModal';

/**
 * Used for new and changed group-buys alike; `sentGroup` adds `group_purchase_id` only for a
 * change.
 */
const SAVE = 'hcs_group_purchase_saveGroupPurchase';
/** Each login has a draft of its own. */
const draftKey = () => `${GroupPurchase_Draft}_${loginKey()}`;
/**
 * A function rather than a constant, so that the login is looked up at each read.
 */
const draft = () => recall<HcsGroupPurchase>(draftKey());

/** The goods of a draft with their present prices and stocks. */
async function asSoldNow(goods: HcsGroupGoods): Promise<HcsGroupGoods> {
  const {goods_id = ''} = goods;
  const {ok, data} = await ask('hcs_supplier_api_GoodsNew_skuGoodsDetail', {goods_id}, {longest: 3});
  // A failed request keeps the stored values. One missing answer therefore neither drops the goods
  // nor stops the whole draft from opening.
  if (!ok || !data) return goods;
  const {group_purchase_amount, group_purchase_stock, goods_amount, stock} = data;
  // Only these four fields are replaced; whatever else the draft holds for the goods, such as a
  // supply amount, stays.
  return {...goods, group_purchase_amount, group_purchase_stock, goods_amount, stock};
}
async function draftNow(): Promise<HcsGroupPurchase> {
  const kept = await draft();
  if (!kept || !keyValueNotNull(kept)) return emptyGroup;
  const fresh = {...kept, goods_list: await Promise.all(recordsIn(kept.goods_list).map(asSoldNow))};
  // The refreshed goods are written back so that the stored draft equals the form. Otherwise a
  // changed price alone would make `isKept` false, and leaving an untouched form would ask about
  // unsaved content.
  await LocalStorage.keep(draftKey(), fresh);
  return fresh;
}

/** A group-buy to publish, to change before it starts, or to publish once more. One that is new can wait on the phone. */
export default class HcSCreatGroupPage extends RecordPage<GroupsRoutes['HcSCreatGroupPage'], HcsGroupPurchase> {
  /**
   * Empty for a new group-buy; an id that is not a positive number counts as none. The fields
   * below are computed from this one in order, so they must stay after it.
   */
  private id = Number(this.params.id) > 0 ? String(this.params.id) : '';
  private isRePublish = !!this.id && (this.params.isRePublish === true || isOn(this.params.isRePublish));
  /**
   * With an id exactly one of `isRePublish` and `isChange` is true; without an id both are false.
   */
  private isChange = !!this.id && !this.isRePublish;
  protected title = this.isChange ? '修改团购' : this.isRePublish ? '重新发布' : '发布团购';
  /**
   * Filled by the picture grid in the info section, so that `_saveData` can ask it about pictures
   * that are not sent yet.
   */
  private grid = createRef<PictureGrid>();

  protected load = async () => {
    // The draft is wrapped with `known` so that `load` returns an answer in both cases.
    if (!this.id) return known(await draftNow());
    const answer = await ask('hcs_group_purchase_purchaseDetail', {group_purchase_id: this.id});
    // A group-buy that is published again needs new times.
    return answer.ok && this.isRePublish ? {...answer, data: draftOf(answer.data ?? {})} : answer;
  };
  /**
   * The page closes only when it has no record to show; a failure with a record present leaves the
   * form open.
   */
  protected failed(msg: string) {
    toast(msg || '数据获取失败，请稍后再试');
    if (!this.record.value) this.close(1);
  }

  // Leaving

  private keepDraft = async (): Promise<void> => {
    const kept = draftOf(this.record.value ?? emptyGroup);
    // The form takes over the cleared times too. If it kept them, it would differ from the stored
    // draft and `isKept` would stay false.
    this.record.edit(kept);
    toast(await LocalStorage.saveData(draftKey(), kept));
  };
  private _saveDataToLocal = () => void this.submit(this.keepDraft);
  protected holdsWork(): boolean {
    // Once published nothing is left to lose. A new form counts as work only when `isBegun` says
    // so: a description alone is not enough.
    return !this.isPublished && (this.id ? super.holdsWork() : isBegun(this.record.value ?? {}));
  }
  /**
   * Compares the JSON texts, so any differing field counts, such as a time picked after the draft
   * was kept.
   */
  private isKept = async () => JSON.stringify(await draft()) === JSON.stringify(this.record.value);
  private _backAction = async () => {
    // Only a new group-buy can be kept as a draft on the phone.
    if (this.id && !(await this.mayLeave())) return;
    // The order matters for a new form: storage is read only when something was entered, and the
    // question comes only when the draft differs.
    if (this.id || !this.holdsWork() || (await this.isKept())) return this.close();
    if (await this.confirm('当前存在未提交的内容，是否选择暂存至本地？')) {
      await this.keepDraft();
      // The phone may have no room for it.
      if (!(await this.isKept())) return;
    }
    // Also reached when keeping was declined; a draft stored earlier then stays as it was.
    this.close();
  };
  /**
   * Must come after `_backAction`, since fields are set in order and it would be undefined before.
   */
  protected leaves = this._backAction;

  // Saving

  /** Reads the group-buys that wait or run. After a lost answer a new one is looked for among them. */
  private readGroups = async () => {
    // Reads the first page of each list at the same time, at most 20 entries per list.
    const [waiting, running] = await Promise.all(
      ([GroupListType.NotStart, GroupListType.UnderWay] as const).map(publish_status =>
        ask('hcs_group_purchase_listData', {publish_status, page: 1, limit: 20}),
      ),
    );
    // If either list fails the result is undefined, so that half a list is not taken for the
    // whole.
    return waiting?.ok && running?.ok ? [...recordsIn(waiting.data.data), ...recordsIn(running.data.data)] : undefined;
  };

  /** The group-buy was published: it can be shared now, but not sent again. */
  private isPublished = false;

  private _saveData = () => {
    if (this.isPublished || !this.canSave()) return;
    const group = this.record.value ?? {};
    // Gives a message while pictures are not ready, and that stops the save. It runs before the
    // rules, which only count pictures.
    const unsent = this.grid.current?.unsent();
    if (unsent) return toast(unsent);
    if (!this.checks(groupRules(group))) return;
    // Publishing again passes no id, so the server gets a new group-buy and not a change to the
    // old one.
    const sent = sentGroup(group, this.isChange ? this.id : undefined);
    const fails = this.id ? '修改失败' : '团购发布失败';
    if (this.isChange)
      return void this.write({
        path: SAVE,
        params: sent,
        cover: true,
        fails,
        done: () => this.finish({message: '已完成修改'}),
      });
    // Remembers the group-buy recognised in the lists, for when the answer to the save carries no
    // id.
    let found: HcsGroupPurchase | undefined;
    void this.write({
      path: SAVE,
      ...compared(sent, this.readGroups, (now, before) => {
        // Ids listed before are excluded because a title alone proves little: a group-buy
        // published again can share it with its source. With 7 and 8 before and 7, 8 and 9 now,
        // only 9 can match.
        const known = before.map(({group_purchase_id}) => group_purchase_id);
        return among(
          now,
          ({group_purchase_id, title}) => !known.includes(group_purchase_id) && title === sent.title,
          group => {
            found ??= group;
          },
        );
      }),
      cover: true,
      fails,
      // The id from the answer comes first, the one found in the lists second. It is joined to the
      // form's values for the dialog and for sharing.
      done: ({data}) =>
        void this.published({...group, group_purchase_id: data?.group_purchase_id ?? found?.group_purchase_id}),
    });
  };
  private published = async (group: HcsGroupPurchase) => {
    // Set before the dialog opens, so that a second press on publish does nothing and leaving asks
    // nothing.
    this.isPublished = true;
    this.call('callback');
    // The draft belongs to new group-buys, so it stays when an old one was changed.
    if (!this.id) void LocalStorage.delete(draftKey()).catch(() => {});
    // Closing the dialog without choosing to share skips `shareGroup`; the page closes in both
    // cases.
    if (await this.dialog(HcSGroupSuccessModal, {group})) await shareGroup(this, group);
    this.close();
  };

  // Drawing

  private change = (part: HcsGroupPurchase) => this.record.edit(part);
  private setRemark = async () => {
    const remark = await this.dialog(RemarkInputModal, {
      text: this.record.value?.remark,
      maxLength: 200,
      title: '团购描述',
      placeHolder: '可在此输入团购相关描述文字，最多200字',
    });
    // An empty text is a valid answer that clears the description; only undefined means the dialog
    // was dismissed.
    if (remark !== undefined) this.change({remark});
  };

  protected offline() {
    return (
      <>
        {super.offline()}
        <NoticeStrip text="您上线的团购商品，将在5分钟后发布成功。" />
      </>
    );
  }
  protected draw(group: HcsGroupPurchase) {
    // The sections get the same record and the same `change`, so an edit in one is seen by the
    // others at the next drawing.
    const section = {data: group, change: this.change};
    return (
      <>
        <HcSGroupInfoSection {...section} setRemark={() => void this.setRemark()} grid={this.grid} />
        <HcSGroupGoodsSection {...section} />
        <HcSAutoGroupSection {...section} />
        <HcSHelpSaleFormSection data={group} callback={changed => this.change({...changed})} />
      </>
    );
  }
  protected foot() {
    // No button for a draft here: `draftKey` names the login and not the group-buy, so keeping
    // this one would replace the draft of a new one.
    if (this.id)
      return <BottomActionBar data={[{name: this.isChange ? '完成修改' : '重新发布', callback: this._saveData}]} />;
    return (
      <BottomActionBar
        data={[
          {name: '保存', isLined: true, callback: this._saveDataToLocal},
          {name: '发布团购', callback: this._saveData},
        ]}
      />
    );
  }
}
