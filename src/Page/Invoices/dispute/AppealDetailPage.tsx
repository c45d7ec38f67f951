/*
 * Shows one invoice case to the shop or the releaser and offers the next moves. `isReceive` picks
 * the seller or buyer request that loads the record. From that record `draw` builds a status card,
 * the invoice's files and a card for each step that has happened, while `actionsOf` chooses the
 * buttons at the foot. A button either writes at once or opens a form, and the forms get a
 * callback that ends in `changed`, so both the opener and this page follow what was done there.
 */
import {StyleSheet, Text, View} from 'react-native';
import {ask} from '../../../api/ask';
import {Fact, Section} from '../../../Component/Fact';
import {showPictures} from '../../../Component/ImagePagerModal';
import {NavBar} from '../../../Component/NavBar';
import {RecordPage} from '../../../Component/RecordPage';
import {InvoiceAppealType, InvoiceRecordStatus, type InvoiceRouteParams, requestKey} from '../../../model/invoice';
import {PushToPage} from '../../../navigation';
import * as s from '../../../style';
import {is_pdf, isOn, recordsIn} from '../../../util';
import {withdrawFromPlatform, withdrawObjection} from '../request/askedActions';
import {ActionFoot, type FootAction} from '../shared/ActionFoot';
import {InvoiceFileThumb} from '../shared/InvoiceFileThumb';
import {StatusCard} from '../shared/StatusCard';
import {type CaseFile, hasHappened, type InvoiceCase, stepCards} from './steps';

export interface AppealDetailParams extends InvoiceRouteParams {
  /** '1' for the shop. */
  isReceive?: string;
  /** '1': opened to look at, which only changes the title. */
  isDetail?: string;
}

/**
 * The constants are compared with `String(invoice_status)` throughout, because the record may
 * carry its status as a number or as a string.
 */
const {complain_inProgress, complain_intervention, complain_complete} = InvoiceRecordStatus;
/**
 * For each party: the tag's words, their colour and the background. The keys match `by` in
 * `stepCards`, and `shop` and `releaser` also serve as `side` in `draw`.
 */
const who = {
  releaser: ['鲜花经销商', s.colorTheme, '#FEF2F2'],
  shop: ['接单方', '#12A205', '#E6F6E5'],
  platform: ['平台', '#2F85FB', '#EEF5FF'],
} as const;

/** The platform has turned the invoice down: what each side reads until there is a new one. */
const rejected = {
  shop: '平台已驳回发票，请尽快重新开票。',
  releaser: '平台已驳回发票，等待接单方重新开票。',
};
/**
 * True from the platform's rejection until the shop has handed in a new invoice. With the status
 * at intervention, a `platform_reject` of {reject_reason: 'x'} and an empty `reject_upinvoice`
 * give true; once `reject_upinvoice` holds a field the result is false, even if the status has not
 * moved. Both the status card's text and the reissue button hang on this.
 */
const awaitsNewInvoice = ({invoice_status, platform_reject, reject_upinvoice}: InvoiceCase) =>
  String(invoice_status) === complain_intervention && hasHappened(platform_reject) && !hasHappened(reject_upinvoice);

/** What both sides and the platform have said about an invoice, and what can be done next. */
export default class AppealDetailPage extends RecordPage<AppealDetailParams, InvoiceCase> {
  /**
   * The order of these fields matters: `path` reads `isReceive` and `storedAs` reads `path`, and
   * class fields are set from top to bottom.
   */
  private isReceive = isOn(this.params.isReceive);
  private path = `${this.isReceive ? 'seller' : 'buyer'}_invoice_invoice_complain_detail` as const;
  /**
   * The side is part of the key through `path`, so the seller's and the buyer's view of the same
   * invoice are stored apart. Missing ids become empty parts of the key.
   */
  protected storedAs = `${this.path}_${this.params.invoice_id ?? ''}_${this.params.group_id ?? ''}`;

  protected load = () => ask(this.path, requestKey(this.params));
  /** Tells nothing: a record on show stays, and without one the page itself shows the failure. */
  protected failed() {}

  /**
   * Tells the opener first, then reads this page's own record again. It returns the reload's
   * result, so a caller can wait for the new record.
   */
  private changed = () => {
    this.call('callback');
    return this.reload();
  };

  /**
   * Without a record the title stays neutral. The appeal titles need both a matching status and a
   * record that has been loaded in this visit; until then a stored record gets the re-request
   * titles.
   */
  private titleOf(record: InvoiceCase | null) {
    if (!record) return '详情';
    const isDetail = isOn(this.params.isDetail);
    const isAppeal = [complain_intervention, complain_complete].some(state => state === String(record.invoice_status));
    // A stored record may be out of date.
    if (isAppeal && this.record.loaded) return isDetail ? '申诉详情' : '申诉处理';
    return isDetail ? '索要发票详情' : '处理索要发票';
  }
  protected head(record: InvoiceCase | null) {
    // The notice about linked applications is for the shop alone, and only while the re-request
    // still waits for its answer, since that answer is what carries over to the others.
    const waits = record && String(record.invoice_status) === complain_inProgress;
    return (
      <>
        <NavBar title={this.titleOf(record)} />
        {this.isReceive && waits && !!this.params.is_group && (
          <Text style={[s.fs_12, s.c_t, styles.notice]}>
            此发票关联多个开票申请，处理后其他开票申请也会同步处理哦～
          </Text>
        )}
      </>
    );
  }

  protected draw(record: InvoiceCase) {
    const side = this.isReceive ? 'shop' : 'releaser';
    return (
      <>
        <StatusCard
          record={{invoice_status: record.invoice_status}}
          side={side}
          turn={awaitsNewInvoice(record) ? rejected[side] : undefined}
          onChange={this.reload}
        />
        <Section title="发票">{this.drawFiles(recordsIn(record.invoice_img), true)}</Section>
        {stepCards.map(({name, by, title, time, texts, files}) => {
          // An untouched step arrives as an empty object, which is truthy, so `hasHappened` has to
          // look for keys. The `!step` test is there for the types: `hasHappened` returns a plain
          // boolean and narrows nothing.
          const step = record[name];
          if (!step || !hasHappened(step)) return null;
          const [tag, color, backgroundColor] = who[by];
          const said = texts(step);
          // A step without `files` has no label and passes undefined to `recordsIn`; the label is
          // drawn only when there are pictures, so it is not missed.
          const [label, pictures] = [files?.[0], recordsIn(files?.[1](step))];
          return (
            <View key={name} style={[s.card, s.gap_8]}>
              <View style={[s.flexRow, s.aCenter, s.gap_8]}>
                <Text style={[s.fs_12, styles.tag, {color, backgroundColor}]}>{tag}</Text>
                <Text style={[s.flex1, s.fs_15, s.fw_m, s.c_3]}>{title}</Text>
              </View>
              <Text style={[s.fs_12, s.c_6]}>{time(step)}</Text>
              {(said.length > 0 || pictures.length > 0) && <View style={s.border_b} />}
              {said.map(([label, text]) => (
                <Fact key={label} name={`${label}：`} value={text} />
              ))}
              {pictures.length > 0 && (
                <>
                  <Text style={[s.fs_14, s.c_6]}>{label}：</Text>
                  {this.drawFiles(pictures)}
                </>
              )}
            </View>
          );
        })}
      </>
    );
  }

  /**
   * The pager shows pictures only, so its start index is looked up in the filtered list and not
   * taken from the strip. For a PDF followed by pictures b and c, a tap on c is place 2 in the
   * strip but opens the pager at 1. `filter` keeps the same objects, which is why `indexOf` finds
   * the tapped one.
   */
  private drawFiles(files: readonly CaseFile[], isLarge = false) {
    const pictures = files.filter(({img_original}) => !is_pdf(img_original));
    const show = (file: CaseFile) =>
      showPictures(
        pictures.map(({img_original}) => ({url: img_original})),
        pictures.indexOf(file),
      );
    return (
      <View style={[s.flexRow, s.flexWrap, s.gap_8]}>
        {files.map((file, at) => (
          <InvoiceFileThumb
            key={at}
            url={file.img_thumb}
            clickCallBack={() => show(file)}
            style={!isLarge && styles.small}
          />
        ))}
      </View>
    );
  }

  /**
   * Hands the form the ids of this case and a callback that refreshes both pages. `own` is spread
   * last, so it adds to these values and would win over one with the same name.
   */
  private open = (name: 'RejectAppealPage' | 'AgreeUploadInvoicePage' | 'ReissueInvoicePage', own: object = {}) => {
    const {invoice_id, group_id, is_group} = this.params;
    PushToPage(name, {invoice_id, group_id, is_group, callback: () => void this.changed(), ...own});
  };
  private withdraw = () =>
    this.write({
      ...withdrawObjection(requestKey(this.params)),
      // The case may have moved on, so the opener reads it again.
      refused: () => void this.call('callback'),
      done: () => this.finish({message: '已取消索要发票'}),
    });
  private callPlatform = () => {
    const {invoice_id, group_id, is_group} = this.params;
    PushToPage('OrderInvoiceAppealPage', {
      pageType: InvoiceAppealType.PlatformAppeal,
      invoice_id,
      group_id,
      is_group,
      callback: this.changed,
    });
  };

  /** What can be done now; of several rules the first one holds. */
  private actionsOf(record: InvoiceCase): FootAction[] {
    // The order carries meaning. A re-request in progress hides everything else, and a releaser
    // who can cancel an intervention sees that button even if `if_paltform_complain` is set as
    // well.
    const {isReceive} = this;
    const status = String(record.invoice_status);
    if (status === complain_inProgress)
      return isReceive
        ? [
            {text: '驳回', look: 'line', run: () => this.open('RejectAppealPage')},
            {text: '同意并上传', run: () => this.open('AgreeUploadInvoicePage')},
          ]
        : [{text: '取消索要', run: this.withdraw}];
    if (!isReceive && record.if_cancel_paltform_complain)
      return [
        {
          text: '取消平台介入',
          // Passing `changed` as the reload refreshes the opener along with this page, which stays
          // open after the withdrawal.
          run: () => this.write({...withdrawFromPlatform(record.invoice_sn), reload: this.changed}),
        },
      ];
    if (record.if_paltform_complain) {
      // A count of '2' gives the wording for applying again; 0 or a missing count, which becomes
      // NaN, gives the wording for a first time.
      const again = Number(record.complain_platform_num) > 0;
      return [{text: `${again ? '重新' : ''}申请平台介入`, run: this.callPlatform}];
    }
    // From here on only a shop in a running intervention has something to do.
    if (!isReceive || status !== complain_intervention) return [];
    if (awaitsNewInvoice(record))
      return [
        {
          text: '重新开票',
          // The platform's reason travels along as a parameter, because the form shows it without
          // loading the case.
          run: () => this.open('ReissueInvoicePage', {reason: record.platform_reject?.reject_reason}),
        },
      ];
    // Evidence can be added once: a filled `platform_appeal` takes the button away.
    if (hasHappened(record.platform_appeal)) return [];
    return [{text: '补充凭证', run: () => this.open('RejectAppealPage', {supplement: '1'})}];
  }
  protected foot(record: InvoiceCase) {
    return <ActionFoot actions={this.actionsOf(record)} />;
  }
}

/**
 * Five thumbnails share a row, with 80 held back for gaps and padding: a screen 375 wide gives
 * (375 - 80) / 5 = 59.
 */
const SMALL = (s.SCREEN_WIDTH - 80) / 5;
const styles = StyleSheet.create({
  notice: {backgroundColor: '#FFE6E6', paddingHorizontal: 12, paddingVertical: 8, lineHeight: 18},
  tag: {borderRadius: 4, paddingHorizontal: 6, lineHeight: 20, overflow: 'hidden'},
  small: {width: SMALL, height: SMALL},
});
