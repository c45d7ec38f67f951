/*
 * Draws one record of a case's history. `kindOf` sorts the record into a kind, looking at the
 * added-evidence mark before the order state, and the kind decides which facts and which evidence
 * are drawn under the title. A record without a kind draws nothing.
 */
import {Fact, Section} from '../../../Component/Fact';
import {OrderState} from '../../../model/order';
import {type Flag, isOn} from '../../../util';
import {Evidence} from './Evidence';
import type {RefundHistoryRecord} from './records';
import {WordTitle} from './WordTitle';

type Kind = 'voucher' | 'asked' | 'refused' | 'refunded' | 'ruled';
/**
 * An appeal shares its kind with an application, so both show a demand and a detailed reason. A
 * state that is not listed here finds undefined, which hides the record.
 */
const kinds: Record<string, Kind> = {
  [OrderState.refundAsked]: 'asked',
  [OrderState.appeal]: 'asked',
  [OrderState.refundRefused]: 'refused',
  [OrderState.refunded]: 'refunded',
  [OrderState.appealDone]: 'ruled',
};
/** What a record tells about; undefined for one that is not shown. */
const kindOf = ({is_add_voucher, order_state}: RefundHistoryRecord): Kind | undefined =>
  is_add_voucher === 1 ? 'voucher' : kinds[String(order_state)];

/** The shop's answer in words; undefined, not "no", when it has given none. */
const saidOf = (flag: Flag | undefined, yes: string, no: string) =>
  String(flag ?? '') === '' ? undefined : isOn(flag) ? yes : no;

/** One word in a case, with the pictures and files that belong to it. */
export const CaseCard = ({record}: {record: RefundHistoryRecord}) => {
  const {title, dateline, need, desc, handle_message, is_goods, is_send_goods, _goods_image, _image, _video} = record;
  const kind = kindOf(record);
  // Rows for all kinds are prepared, but only those of the record's own kind are drawn. `fact`
  // drops a row without a value, so a question the shop left unanswered does not appear.
  const facts: Record<Kind, [label: string, value?: string][]> = {
    voucher: [],
    asked: [
      ['售后诉求', need],
      ['详细原因', desc],
    ],
    refused: [
      ['鲜花是否已制作', saidOf(is_goods, '花已制作', '花未制作')],
      ['鲜花是否已送出', saidOf(is_send_goods, '花已送出', '花未送出')],
      ['拒绝退款原因', desc],
    ],
    refunded: [],
    ruled: [
      ['仲裁处理结果', handle_message],
      ['详细原因', desc],
    ],
  };
  if (!kind) return null;
  // The label is also the React key, so two rows of one kind must not share a label.
  const fact = ([label, value]: [string, string?]) => !!value && <Fact key={label} name={`${label}: `} value={value} />;
  // Applications and refusals show flower pictures and evidence, added evidence only the latter; a
  // refund or a ruling shows neither.
  const shows = kind === 'asked' || kind === 'refused';
  return (
    <Section>
      <WordTitle title={title} time={dateline} />
      {facts[kind].map(fact)}
      {shows && <Evidence label="鲜花完工实拍图：" pictures={_goods_image} />}
      {(shows || kind === 'voucher') && (
        <>
          <Evidence label="售后凭证：" pictures={_image} />
          <Evidence label="售后凭证文件：" files={_video} />
        </>
      )}
      {kind === 'refused' && fact(['详细描述', desc])}
    </Section>
  );
};
