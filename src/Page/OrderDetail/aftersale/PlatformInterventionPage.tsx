/*
 * Builds one form for two answers to an after-sale case: refusing the refund, or calling the
 * platform in. The `type` parameter settles which when the page is made, and with it the title,
 * the rows shown and the path that is written to. The rows write into state, `send` runs the
 * checks of its mode, and both modes meet in `answer`, which adds the shared fields and hands the
 * request to `write`. The demands to choose from are read on mount, and once more on a tap if the
 * list is still empty.
 */
import {createRef} from 'react';
import {Text, View} from 'react-native';
import {ask} from '../../../api/ask';
import {behindHud} from '../../../api/waiting';
import {FileUploadPicker} from '../../../Component/FileUploadPicker';
import {ChoiceRow, CountedText, FormCard, FormPage, TextRow} from '../../../Component/forms';
import type {Picture, PictureGrid} from '../../../Component/PictureGrid';
import {EventName_OrderList_Refresh, emit} from '../../../host/events';
import {toast} from '../../../host/toast';
import {ReceiveOrderGroup} from '../../../model/order';
import * as s from '../../../style';
import {textsIn} from '../../../util';
import {EVIDENCE_THAT_COUNTS} from '../evidence/hints';
import {AboutOrder} from './AboutOrder';
import {EvidencePictures} from './EvidencePictures';
import {word} from './word';

export interface PlatformInterventionParams {
  /**
   * Has to read as a number other than 0; with anything else the page says so and closes on mount.
   */
  order_id?: string | number;
  /** '0', also when absent: the shop calls the platform in; else it refuses the refund. */
  type?: string;
  callback?: () => void;
}
interface State {
  /**
   * Holds the label of the demand itself, not a code: `namesAmount` searches in it and the row
   * shows it as it is.
   */
  refund_type: string;
  refund_amount: string;
  /** '1' yes, '2' no, '' not said. */
  flower_done: string;
  /**
   * Coded like `flower_done`. Neither of the two is among the checks, so both may still be '' when
   * the form is sent.
   */
  flower_send: string;
  describe: string;
  /**
   * Stay in state when the shop takes back that the flowers are made, but are then neither
   * demanded nor sent.
   */
  flowers: Picture[];
  evidence: Picture[];
  subjectList: string[];
}

/**
 * Searched for inside the chosen demand, not compared with it, so a label with more words around
 * it still opens the amount row.
 */
const CUSTOM_AMOUNT = '自定义金额';
/** What is to be chosen: the field, and its answers by code. */
const choices = {
  '1': {field: 'refund_type', title: '请选择售后诉求', answers: []},
  '2': {field: 'flower_done', title: '鲜花是否已制作', answers: ['花已制作', '花未制作']},
  '3': {field: 'flower_send', title: '鲜花是否已送出', answers: ['花已送出', '花未送出']},
} as const;
/**
 * Codes count from 1 and the list from 0: '2' gives the second answer. '' becomes index -1, hence
 * undefined, and the row has no value to show.
 */
const answerOf = (type: '2' | '3', code: string) => choices[type].answers[Number(code) - 1];
/** The server takes a comma after each name. */
const names = (pictures: Picture[]) => pictures.map(({name}) => `${name},`).join('');

type Answering = 'seller/complain_new' | 'seller/order_refund';
/** The fields that only one of the two paths takes. */
type Own =
  {complain_img: string; amount?: string; complain_video?: string} | {attachment: string; refund_state: string};

/** The shop that has made the order answers an application for a refund: it refuses, or calls the platform in. */
export default class PlatformInterventionPage extends FormPage<PlatformInterventionParams, State> {
  state: State = {
    refund_type: '',
    refund_amount: '',
    flower_done: '',
    flower_send: '',
    describe: '',
    flowers: [],
    evidence: [],
    subjectList: [],
  };
  /**
   * Absent, '' and '0' call the platform in, any other value refuses. It must stand before
   * `title`, since class fields are set in the order they are written.
   */
  private refuses = String(this.params.type || '0') !== '0';
  protected title = this.refuses ? '拒绝退款' : '平台介入';
  protected button = '提交处理';
  /**
   * The flower grid is on screen only while `isMade` holds, so `current` is null at other times
   * and readers have to allow for that.
   */
  private flowerGrid = createRef<PictureGrid>();
  private evidenceGrid = createRef<PictureGrid>();

  componentDidMount() {
    // An absent id becomes NaN and '' becomes 0, so both fall through to the message and the
    // closing.
    if (Number(this.params.order_id)) return void this._getSubjects();
    toast('数据异常');
    this.close();
  }
  /**
   * Stores the list for later taps and also returns it, because `choose` needs it at once and
   * can't count on `this.state` being up to date right after `setState`.
   */
  private _getSubjects = async (): Promise<string[]> => {
    const {data} = await this.latest('subjects', ask('seller/subject', {}, {waits: true}));
    const subjectList = textsIn(data);
    this.setState({subjectList});
    return subjectList;
  };

  /**
   * Makes the press handler for a row. Demands are offered as plain texts from the server, the two
   * flower questions as labels with codes: 花未制作 stands at index 1 and is stored as '2'.
   */
  private choose = (type: keyof typeof choices) => async () => {
    const {field, title, answers} = choices[type];
    const coded = answers.map((label, at) => ({label, value: String(at + 1)}));
    const {subjectList} = this.state;
    // Empty when the first read has failed or is still under way; then the tap reads again and
    // waits. It is a function so that the other two questions never start this read.
    const demands = async () => (subjectList.length ? subjectList : behindHud(this._getSubjects()));
    const chosen = await this.oneOf(title, type === '1' ? await demands() : coded);
    // Without a choice the old answer stays. The cast is needed because TypeScript widens a
    // computed key to any string, which doesn't fit the state.
    if (chosen) this.setState({[field]: chosen} as never);
  };

  /**
   * Governs the second question, the flower pictures, their check and `flower_img` alike, so what
   * is hidden is not demanded.
   */
  private get isMade() {
    return this.state.flower_done === '1';
  }
  /**
   * Stays false in a refusal, where the demand row is not drawn and `refund_type` remains ''.
   */
  private get namesAmount() {
    return this.state.refund_type.includes(CUSTOM_AMOUNT);
  }

  protected send = () => (this.refuses ? this._refuse() : this._submit());

  /**
   * A check holds a value that must be truthy, the text to show when it is not, and the `field`
   * name of the row concerned. The amount passes unasked unless the demand names one.
   */
  private _submit = () => {
    const {refund_type, refund_amount, evidence} = this.state;
    const files = this.attached.current;
    const fine = this.checks([
      [refund_type, '请选择售后诉求', 'demand'],
      [evidence.length, '请上传售后凭证', 'evidence'],
      [!this.namesAmount || refund_amount, '请输入退款金额', 'amount'],
      ...this.flowerChecks(),
      [!files?._isUploading(), '上传文件中'],
    ]);
    // Joined without a comma at the end, unlike `names`: two files a and b give 'a,b' here but
    // 'a,b,' for pictures. With no video the key is left out altogether.
    const videos = files?._getFileData().map(({file_name}) => file_name) ?? [];
    if (fine)
      return this.answer('seller/complain_new', 1, {
        complain_img: names(evidence),
        ...(this.namesAmount && {amount: refund_amount}),
        ...(videos.length > 0 && {complain_video: videos.join(',')}),
      });
  };
  /**
   * Unlike a call to the platform, a refusal needs a description, and one of blanks alone doesn't
   * count.
   */
  private _refuse = () => {
    const {evidence, describe} = this.state;
    const fine = this.checks([
      [evidence.length, '请上传售后凭证', 'evidence'],
      ...this.flowerChecks(),
      [describe.trim(), '请输入详细描述', 'text'],
    ]);
    // State '2' refuses; `RefundPasswordModal` sends '3' on the same path to agree.
    if (fine) return this.answer('seller/order_refund', 1.5, {attachment: names(evidence), refund_state: '2'});
  };
  private flowerChecks() {
    // The first text that either grid gives for unsent pictures serves as both condition and
    // message. When there is none, or a grid is not mounted, '' makes the check pass.
    const unsent = [this.flowerGrid, this.evidenceGrid].map(({current}) => current?.unsent()).find(Boolean) ?? '';
    return [
      [!this.isMade || this.state.flowers.length, '请上传完工实拍图', 'flowers'],
      [!unsent, unsent],
    ] as [unknown, string, string?][];
  }

  /**
   * The common end of both modes. `own` is spread last, so a field of the single path would win
   * over a shared one of the same name.
   */
  private answer = (path: Answering, seconds: number, own: Own) => {
    const {flower_done, flower_send, describe, refund_type, flowers, evidence} = this.state;
    return this.write({
      path,
      ...word(false, evidence, {
        order_id: this.params.order_id,
        is_goods: flower_done,
        is_send_goods: flower_send,
        refund_reason: describe,
        appeal_need: refund_type,
        ...(this.isMade && {flower_img: names(flowers)}),
        ...own,
      }),
      cover: true,
      fails: '操作失败',
      // The case may have moved on meanwhile, so the opener reads it again.
      refused: () => void this.call('callback'),
      // The list of refund orders is told before the page finishes. The server's own words are
      // shown if it sent any.
      done: ({msg}) => {
        emit(EventName_OrderList_Refresh, {group: ReceiveOrderGroup.Receive_Group_Refund});
        this.finish({message: msg || '操作成功', seconds, tells: 'late', unlessLeft: true});
      },
    });
  };

  /**
   * The file picker is drawn only when calling the platform in, so `attached.current` is null in a
   * refusal. Its files are read from the picker on sending and are not in `state`, hence the
   * redraw on change.
   */
  protected fields() {
    const {refund_type, refund_amount, flower_done, flower_send, describe, flowers, evidence} = this.state;
    return (
      <>
        {!!Number(this.params.order_id) && <AboutOrder isReceive order_id={String(this.params.order_id)} />}
        <FormCard>
          {!this.refuses && (
            <ChoiceRow label="售后诉求" required field="demand" value={refund_type} onPress={this.choose('1')} />
          )}
          {this.namesAmount && (
            <TextRow
              label="退款金额"
              required
              field="amount"
              keyboardType="decimal-pad"
              textAlign="right"
              value={refund_amount}
              onChange={this.set('refund_amount')}
            />
          )}
          <ChoiceRow
            label="鲜花是否已制作"
            labelWidth={112}
            placeholder="请选择"
            value={answerOf('2', flower_done)}
            onPress={this.choose('2')}
          />
          {this.isMade && (
            <ChoiceRow
              label="鲜花是否已送出"
              labelWidth={112}
              placeholder="请选择"
              value={answerOf('3', flower_send)}
              onPress={this.choose('3')}
            />
          )}
        </FormCard>
        {this.isMade && (
          <EvidencePictures
            field="flowers"
            title="鲜花完工实拍图片（必传，最多传5张）"
            tip="完工实拍图是处理订单纠纷的重要凭证，请务必上传清晰、多角度拍摄的照片"
            grid={this.flowerGrid}
            pictures={flowers}
            onChange={this.set('flowers')}
          />
        )}
        <EvidencePictures
          field="evidence"
          title="售后凭证（必传，最多传5张）"
          tip="请上传您与对方的聊天记录截图、通话记录截图、配送凭证截图等作为退款凭证"
          grid={this.evidenceGrid}
          pictures={evidence}
          onChange={this.set('evidence')}
        />
        <FormCard title="详细描述" required={this.refuses}>
          <CountedText
            field="text"
            value={describe}
            onChange={this.set('describe')}
            max={254}
            placeholder="补充详细退款描述，有利于更快处理纠纷…"
          />
        </FormCard>
        {!this.refuses && (
          <View style={[s.card, s.gap_12]}>
            <FileUploadPicker ref={this.attached} onChange={this.redraw} />
            <Text style={[s.fs_13, s.c_9, {lineHeight: 21}]}>{EVIDENCE_THAT_COUNTS}</Text>
          </View>
        )}
      </>
    );
  }
}
