/*
 * Builds the form with which one side of an order adds evidence to an after-sale case. Pictures
 * live in state, while recordings and videos stay in their picker and are read through a ref at
 * sending time. Sending checks both, then hands a single write to the base class; when that
 * succeeds, the order lists are told to refresh before the page finishes. The order state decides
 * whether the file picker appears, and together with the side it decides which hint is shown.
 */
import {createRef} from 'react';
import {Text} from 'react-native';
import {Section} from '../../../Component/Fact';
import {FileUploadPicker} from '../../../Component/FileUploadPicker';
import {FormPage} from '../../../Component/forms';
import {type Picture, PictureGrid} from '../../../Component/PictureGrid';
import {EventName_OrderList_Refresh, emit} from '../../../host/events';
import {OrderState, ReceiveOrderGroup, ReleaseOrderGroup} from '../../../model/order';
import * as s from '../../../style';
import {word} from '../aftersale/word';
import {EVIDENCE_THAT_COUNTS} from './hints';

/** Who brings the evidence. */
export const OrderSourceType = {Order_Source_Send: '1', Order_Source_Receive: '2'} as const;

export interface UploadEvidenceParams {
  type?: string;
  order_id?: string;
  /** Under the platform's eyes recordings and videos count too. */
  order_state?: string | number;
  callback?: () => void;
}

const MOST = 3;
const HINT = '请上传鲜花图片、差评记录、投诉凭证、退款凭证等';

/** Adds evidence to an after-sale case. */
export default class OrderListUploadEvidencePage extends FormPage<UploadEvidenceParams, {imageList: Picture[]}> {
  state = {imageList: [] as Picture[]};
  protected title = '上传凭证';
  protected button = '确认提交';
  private grid = createRef<PictureGrid>();
  /**
   * A missing or empty type counts as '1', the placing side, and a numeric 2 still matches '2'.
   * Fields are initialised from top to bottom, so this one must stay above isReceive, which reads
   * it.
   */
  private type = String(this.params.type || OrderSourceType.Order_Source_Send);
  private isReceive = this.type === OrderSourceType.Order_Source_Receive;
  private isIntervention = String(this.params.order_state) === OrderState.appeal;

  protected send = () => this._commitOnPress();
  private _commitOnPress = () => {
    const {order_id = ''} = this.params;
    const attachment = this.state.imageList.map(({name}) => name).filter(Boolean);
    const unsent = this.grid.current?.unsent() ?? '';
    const files = this.attached.current;
    // Without intervention no picker is mounted: the list is then empty and the upload check below
    // passes. A file that has no file_name yet counts as still uploading.
    const videos = files?._getFileData().map(({file_name}) => file_name) ?? [];
    // An unsent picture satisfies the first check so that the second can show its own text instead
    // of claiming that there is no picture. Videos do not replace pictures here.
    const fine = this.checks([
      [attachment.length || unsent, '请上传售后凭证'],
      [!unsent, unsent],
      [!files?._isUploading() && videos.every(Boolean), '上传文件中'],
    ]);
    if (!fine) return;
    return this.write({
      path: 'member_complain_voucher_submit',
      ...word(!this.isReceive, this.state.imageList, {
        order_id,
        voucher_source: this.type,
        attachment: attachment.join(','),
        ...(videos.length && {voucher_video: videos.join(',')}),
      }),
      cover: true,
      fails: '提交失败',
      done: this.sent,
    });
  };
  private sent = () => {
    // The group follows the side that sent the evidence, so type '2' refreshes the receiving
    // shop's refund list.
    const group = this.isReceive ? ReceiveOrderGroup.Receive_Group_Refund : ReleaseOrderGroup.Release_Group_Refund;
    emit(EventName_OrderList_Refresh, {order_id: this.params.order_id ?? '', group});
    this.finish({message: '提交成功', tells: 'late'});
  };

  /**
   * Chosen files are not part of state, so the picker reports changes to redraw; pictures redraw
   * through their state.
   */
  protected fields() {
    const {imageList} = this.state;
    return (
      <Section title={`售后凭证（${imageList.length}/${MOST}）`}>
        <PictureGrid
          ref={this.grid}
          columns={5}
          pictures={imageList}
          onChange={this.set('imageList')}
          max={MOST}
          style={s.mb_12}
        />
        {this.isIntervention && <FileUploadPicker ref={this.attached} onChange={this.redraw} />}
        <Text style={[s.fs_13, s.c_9, s.mt_12, {lineHeight: 21}]}>
          {this.isIntervention && this.isReceive ? EVIDENCE_THAT_COUNTS : HINT}
        </Text>
      </Section>
    );
  }
}
