/*
 * Collects a refund claim on an order and sends it, either as a normal application or, with
 * `isPlatformIntervention`, to the platform. The reasons are loaded first; with `isEdit` the
 * stored application is then filled into the form. The chosen reason brings its own demands, and
 * the chosen demand decides whether an amount is asked for. `send` checks the state and writes it,
 * and `sent` either finishes the page or keeps it open with a notice that leads on to another
 * page.
 */
import {CircleHelp} from 'lucide-react-native';
import {createRef} from 'react';
import {Text} from 'react-native';
import {ask} from '../../../api/ask';
import {behindHud} from '../../../api/waiting';
import {FileUploadPicker} from '../../../Component/FileUploadPicker';
import {ChoiceRow, CountedText, FormCard, FormPage, FormRow} from '../../../Component/forms';
import {MoneyInput} from '../../../Component/MoneyInput';
import type {Picture} from '../../../Component/PictureGrid';
import {Touch} from '../../../Component/Touch';
import {toast} from '../../../host/toast';
import {toPage} from '../../../services/toPage';
import * as s from '../../../style';
import {cents, recordsIn, textsIn} from '../../../util';
import type {RefundApplication} from '../api';
import {AboutOrder} from './AboutOrder';
import {type AfterSaleDemand, type AfterSaleReason, AfterSaleReasonSheet} from './AfterSaleReasonSheet';
import {EvidencePictures, MOST} from './EvidencePictures';
import type {PromptConfig} from './records';
import {openRules} from './rules';
import {word} from './word';

export interface ApplyRefundParams {
  order_id?: string;
  /** The last application is changed. */
  isEdit?: boolean;
  /** So many applications the order still allows. */
  haveRefundNum?: number;
  /** The application goes to the platform, which rules on it. */
  isPlatformIntervention?: boolean;
  callback?: () => void;
}
interface State {
  sData?: AfterSaleReason;
  iData?: AfterSaleDemand;
  customMoney: string;
  reason: string;
  imageList: Picture[];
}

/** The demand whose amount the applicant names. */
const NAMED_AMOUNT = '5100';
/**
 * Both keys are compared as text, so a number 5100 would match '5100'. Without a match the result
 * is undefined, which the form shows as not chosen.
 */
const demandOf = (reason: AfterSaleReason | undefined, key?: string) =>
  recordsIn(reason?.svalue).find(({ikey}) => String(ikey) === String(key));

/** The shop that has placed an order wants money back, and says why. */
export default class ApplyRefundPage extends FormPage<ApplyRefundParams, State> {
  state: State = {customMoney: '', reason: '', imageList: []};
  private isPlatformIntervention = !!this.params.isPlatformIntervention;
  /**
   * Fields are initialised from top to bottom, so this has to stay below `isPlatformIntervention`;
   * above it, the title would read '申请售后' in both modes.
   */
  protected title = this.isPlatformIntervention ? '平台介入' : '申请售后';
  protected button = '确认提交';
  private sheet = createRef<AfterSaleReasonSheet>();
  private data: AfterSaleReason[] = [];
  private order_id = this.params.order_id ?? '';
  /** The application was sent to the platform, so leaving the screen loses nothing. */
  private isSent = false;
  protected holdsWork(): boolean {
    return !this.isSent && super.holdsWork();
  }

  /**
   * The promise of the first load. `chooseReason` waits for this one instead of asking a second
   * time.
   */
  private reading?: Promise<unknown>;

  componentDidMount() {
    this.reading = this._getData();
  }
  private _getData = async () => {
    const {order_id} = this;
    const {ok, data} = await this.latest('reasons', ask('buyer_subject', {order_id, subject_id: '0'}));
    if (!ok) {
      toast('获取数据失败');
      // Without reasons nothing can be chosen and so nothing sent, which is why the page closes.
      return this.close(1);
    }
    this.data = recordsIn(data);
    // The stored application comes after the reasons because `fill` looks its subject up in
    // `this.data`. If this second request fails, the form just stays empty and can be filled by
    // hand.
    if (!this.params.isEdit) return;
    const stored = await this.latest('stored', behindHud(ask('buyer_refund_order_info', {order_id})));
    if (stored.ok) this.fill(stored.data ?? {});
  };
  /**
   * The reason is found by its name, the demand by its key within that reason. If the name is no
   * longer in the list, both stay unchosen and the checks in `send` ask for them. A picture's name
   * is what follows the last slash, so 'a/b/c.jpg' gives 'c.jpg'; `send` puts these names in
   * `attachment`.
   */
  private fill({subject, refund_need, refund_reason = '', amount = '', refund_image}: RefundApplication) {
    const sData = this.data.find(({sname}) => sname === subject);
    this.setState({
      sData,
      iData: demandOf(sData, refund_need),
      reason: refund_reason,
      customMoney: amount,
      imageList: textsIn(refund_image).map(url => ({url, name: url.slice(url.lastIndexOf('/') + 1)})),
    });
  }

  /** Opens the reasons. If they are still being loaded, the tap waits for them. */
  private chooseReason = async () => {
    // The wait is skipped as soon as there are reasons, even if the stored application is still on
    // its way. If the load brought none, the sheet stays shut.
    if (!this.data.length && this.reading) await behindHud(this.reading);
    if (this.data.length) this.sheet.current?._show('1', this.data);
  };
  private choose = (type: '1' | '2', item: AfterSaleReason | AfterSaleDemand) => {
    // `type` tells which of the two shapes `item` has, so the casts rely on the sheet passing the
    // kind of the list it showed.
    if (type === '2') return this.setState({iData: item as AfterSaleDemand});
    const sData = item as AfterSaleReason;
    // The chosen demand stays if the new reason allows it too.
    this.setState(({iData}) => ({sData, iData: demandOf(sData, iData?.ikey)}));
  };
  /**
   * Demands hang on a reason, so before one is chosen there is no list to open.
   */
  private chooseDemand = () => {
    const {sData} = this.state;
    if (sData) this.sheet.current?._show('2', recordsIn(sData.svalue));
    else toast('请选择售后原因');
  };
  /**
   * Before a demand is chosen this compares 'undefined' with '5100' and is false, so the amount
   * row stays away.
   */
  private get isNamed() {
    return String(this.state.iData?.ikey) === NAMED_AMOUNT;
  }

  protected send = async () => {
    // After an accepted platform application the same button reads '返回' and still calls `send`.
    // This line makes it leave the page; without it a press would go on to a second application.
    if (this.isSent) return this.close();
    const {order_id, isPlatformIntervention, isNamed} = this;
    const {sData, iData, customMoney, reason, imageList} = this.state;
    const files = this.attached.current;
    // The amount counts only for the demand '5100': there, one that comes to 0 cents is stopped.
    // For other demands it passes unread and is left out of what is sent, even if something was
    // typed earlier.
    const fine = this.checks([
      [sData, '请选择售后原因', 'reason'],
      [iData, '请选择售后诉求', 'demand'],
      [!isNamed || cents(customMoney) > 0, '请填写退款金额', 'amount'],
      [reason.trim(), '请填写详细原因', 'text'],
      [imageList.length, '请上传售后凭证', 'pictures'],
      [!files?._isUploading(), '上传文件中'],
    ]);
    if (!fine) return;
    // The file picker is drawn only for the platform. In the normal mode the ref is empty, so the
    // upload check passes and `complain_video` is left out.
    const videos = files?._getFileData().map(({file_name}) => file_name) ?? [];
    await this.write({
      path: isPlatformIntervention ? 'buyer_complain_new' : 'buyer_refund_new',
      // The number of applications is limited, so none may be sent twice.
      ...word(true, imageList, {
        order_id,
        refund_subject: sData?.skey,
        refund_need: iData?.ikey,
        custom_reason: reason,
        attachment: imageList.map(({name}) => name).join(','),
        ...(videos.length > 0 && {complain_video: videos.join(',')}),
        ...(isNamed && {refund_money: customMoney}),
      }),
      cover: true,
      fails: '提交失败',
      // The detail page passes its `reload` as this callback, so after a refusal it reads the case
      // again.
      refused: () => void this.call('callback'),
      done: ({msg, data}) => this.sent(msg, data?.prompt_config),
    });
  };

  private sent = async (msg = '', prompt?: PromptConfig) => {
    this.isSent = true;
    // Without a notice to show, the page ends with the server's message, or with '提交成功' when that
    // is empty.
    if (!this.isPlatformIntervention || !prompt?.contents) return this.finish({message: msg || '提交成功'});
    this.call('callback');
    // Draws the screen again: there is nothing more to send, and the way back asks no question any more.
    this.button = '返回';
    // `button` is a plain field and not state, so changing it draws nothing by itself.
    this.forceUpdate();
    // The next page opens only once this notice is done with.
    await this.tell({text: prompt.contents, ok: '联系客服'});
    void toPage(prompt);
  };

  protected fields() {
    const {sData, iData, customMoney, reason, imageList} = this.state;
    const {haveRefundNum = 0} = this.params;
    return (
      <>
        <AboutOrder order_id={this.order_id} />
        <FormCard>
          <ChoiceRow
            label="售后原因"
            required
            field="reason"
            value={sData?.sname}
            onPress={() => void this.chooseReason()}
          />
          <ChoiceRow label="售后诉求" required field="demand" value={iData?.ivalue} onPress={this.chooseDemand} />
          {this.isNamed && (
            <FormRow label="退款金额" required field="amount">
              <MoneyInput
                value={customMoney}
                onChangeText={this.set('customMoney')}
                placeholder="请输入退款金额"
                accessibilityLabel="退款金额"
                maxLength={8}
              />
            </FormRow>
          )}
        </FormCard>
        <FormCard title="详细原因" required>
          <CountedText
            field="text"
            value={reason}
            onChange={this.set('reason')}
            max={100}
            placeholder="请输入投诉的详细原因~"
          />
        </FormCard>
        <EvidencePictures
          byHost
          field="pictures"
          title={`售后凭证（${imageList.length}/${MOST}）`}
          pictures={imageList}
          onChange={this.set('imageList')}
        />
        {this.isPlatformIntervention && (
          <FormCard style={s.pv_12}>
            <FileUploadPicker ref={this.attached} onChange={this.redraw} />
          </FormCard>
        )}
        <Touch onPress={openRules} style={[s.flexRow, s.aCenter, s.gap_4, s.minH]}>
          <CircleHelp size={15} color={s.color6} />
          <Text style={[s.fs_13, s.c_6, {textDecorationLine: 'underline'}]}>查看售后处理规则</Text>
        </Touch>
        <Text style={[s.fs_12, s.c_t, {lineHeight: 18}]}>
          {this.isPlatformIntervention
            ? '*平台将根据双方凭证裁定，请上传真实、完整的凭证。'
            : `*请如实填写，虚假申请将影响您的信用。此订单还可提交${haveRefundNum}次申请。`}
        </Text>
        <AfterSaleReasonSheet ref={this.sheet} callback={this.choose} />
      </>
    );
  }
}
