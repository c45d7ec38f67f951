/*
 * Collects a reason, pictures and a description, and sends them either to the shop as a renewed
 * request or to the platform as an appeal. `pageType` picks an entry of `kinds`, which settles the
 * title, the wording and the request path. The reason comes from a sheet that loads its list each
 * time it is asked to show and hands the choice back through a callback into the form's state.
 * `send` then passes everything to `write`, with `step` supplying the parameters and the check
 * against the case.
 */
import {TriangleAlert} from 'lucide-react-native';
import {createRef} from 'react';
import {Keyboard, Text, View} from 'react-native';
import {ask} from '../../../api/ask';
import {ChoiceRow, FormCard, FormPage} from '../../../Component/forms';
import {Living} from '../../../Component/Living';
import {NavBar} from '../../../Component/NavBar';
import type {Picture} from '../../../Component/PictureGrid';
import {SheetModal} from '../../../Component/SheetModal';
import {Touch} from '../../../Component/Touch';
import {complainReasons, InvoiceAppealType, type InvoiceRouteParams} from '../../../model/invoice';
import * as s from '../../../style';
import {recordsIn} from '../../../util';
import {EvidenceFields, namesOf} from '../shared/EvidenceFields';
import {step} from './steps';

export interface OrderInvoiceAppealParams extends InvoiceRouteParams {
  /** What is asked for; another invoice when absent. */
  pageType?: InvoiceAppealType;
}
/**
 * `reason` is an empty string until one is chosen, and that is what the check in `send` catches.
 */
interface State {
  reason: string;
  pictures: Picture[];
  text: string;
}

/**
 * `word` is put in front of the labels, so one form reads correctly for both kinds. `path` also
 * tells `step` which step of the case to look for afterwards.
 */
const kinds = {
  [InvoiceAppealType.Appeal]: {title: '重新索要', word: '索要', path: 'buyer_invoice_invoice_complain'} as const,
  [InvoiceAppealType.PlatformAppeal]: {
    title: '平台介入',
    word: '申诉',
    path: 'buyer_invoice_invoice_platform',
  } as const,
};
/**
 * Whatever is not a platform appeal, an absent type included, falls back to the renewed request.
 */
const kindOf = (type?: InvoiceAppealType) =>
  kinds[type === InvoiceAppealType.PlatformAppeal ? type : InvoiceAppealType.Appeal];
const DAY = 86400;

/** The releaser objects to an invoice: it asks the shop for another one, or the platform to decide. */
export default class OrderInvoiceAppealPage extends FormPage<OrderInvoiceAppealParams, State> {
  state: State = {reason: '', pictures: [], text: ''};
  protected button = '确定提交';
  private kind = kindOf(this.params.pageType);
  /**
   * Compares by identity, which works because `kindOf` returns the objects in `kinds` themselves
   * and not copies.
   */
  private isAppeal = this.kind === kinds.appeal;
  private sheet = createRef<InvoiceComplainReasonSheet>();

  protected head() {
    return (
      <>
        <NavBar title={this.kind.title} />
        {this.isAppeal && (
          <View style={[s.flexRow, s.gap_8, s.ph_12, s.pv_8, {backgroundColor: '#FFE6E6'}]}>
            <TriangleAlert size={15} color={s.colorTheme} style={{marginTop: 2}} />
            <Text style={[s.flex1, s.fs_12, s.c_3, {lineHeight: 18}]}>
              如果接单方上传的发票信息有误，您可以在这里重新索要发票。重新索要发票后，如果接单方驳回，您可以申请平台客服介入处理。
            </Text>
          </View>
        )}
      </>
    );
  }

  protected fields() {
    const {reason, pictures, text} = this.state;
    const {word} = this.kind;
    return (
      <>
        <FormCard>
          <ChoiceRow
            label={`${word}原因`}
            required
            field="reason"
            value={reason}
            onPress={() => {
              // The keyboard may still be up from the description field, so it is put away before
              // the sheet rises from the bottom.
              Keyboard.dismiss();
              // The current reason goes along so that the sheet can mark it as selected.
              void this.sheet.current?._show(reason);
            }}
          />
        </FormCard>
        <EvidenceFields
          word={word}
          hint="请上传与接单方沟通记录或其他截图，最多传5张"
          placeholder={`补充有关发票的详细${word}描述${this.isAppeal ? '' : '，有利于平台处理…'}`}
          max={300}
          height={150}
          pictures={pictures}
          onPictures={this.set('pictures')}
          text={text}
          onText={this.set('text')}
        />
        <InvoiceComplainReasonSheet ref={this.sheet} type={this.params.pageType} callback={this.set('reason')} />
      </>
    );
  }

  protected send() {
    const {reason, pictures, text} = this.state;
    // Only the reason is required. An empty description and no pictures pass, and the case later
    // shows '无' for an empty description.
    if (!this.checks([[reason, '请选择申诉原因', 'reason']])) return;
    // The words are kept apart from the pictures because `step` compares each word with what the
    // case holds afterwards, while the files are merely sent. A field added here must therefore
    // come back from the server unchanged.
    const words = {complain_reason: reason, complain_content: text};
    const {path} = this.kind;
    void this.write<typeof path>({
      path,
      ...step(path, this.params, words, {complain_pic: namesOf(pictures)}),
      // The case may have moved on, so the opener reads it again.
      refused: () => void this.call('callback'),
      busy: '',
      fails: '提交失败',
      done: () => this.finish({message: '提交成功'}),
    });
  }
}

interface SheetProps {
  type?: InvoiceAppealType;
  callback: (reason: string) => void;
}
interface SheetState {
  /**
   * `value` may be missing, in which case the row uses an empty string. It also serves as the
   * row's key, so the reasons have to differ from each other.
   */
  reasons: {value?: string}[];
  chosen: string;
}
/** What is wrong with the invoice, to choose from. */
export class InvoiceComplainReasonSheet extends Living<SheetProps, SheetState> {
  state: SheetState = {reasons: [], chosen: ''};
  private sheet = createRef<SheetModal>();

  /**
   * Waits for the list before it opens the sheet, so the rows and the mark are in place when it
   * appears. The request may be answered from the cache for up to `DAY`.
   */
  _show = async (chosen = ''): Promise<void> => {
    const {data} = await this.latest('reasons', ask('buyer_invoice_get_complain_reason', {}, {cacheFor: DAY}));
    const reasons = recordsIn(data);
    // A reason is required, so the built-in ones show when the server sends none.
    this.setState({chosen, reasons: reasons.length ? reasons : complainReasons});
    this.sheet.current?.show();
  };
  _hide = (): void => this.sheet.current?.hide();

  render() {
    const {reasons, chosen} = this.state;
    return (
      <SheetModal ref={this.sheet} title={`${kindOf(this.props.type).word}原因`}>
        {reasons.map(({value = ''}) => (
          <Touch
            key={value}
            selected={value === chosen}
            onPress={() => {
              // The choice goes straight to the form and is not kept in `chosen`; the next `_show`
              // brings it back as its argument.
              this.props.callback(value);
              this._hide();
            }}
            style={[s.jCenter, s.br_t, s.ph_16, {height: 48}]}
          >
            <Text style={[s.fs_15, value === chosen ? s.c_t : s.c_3]}>{value}</Text>
          </Touch>
        ))}
      </SheetModal>
    );
  }
}
