/*
 * Shows the state of a request in its colour and, below it, one sentence on what comes next.
 * StatusCard settles the heading and the way to the history; Terms chooses the sentence from the
 * fine, the state or the time left. onChange serves twice, as the callback given to the history
 * page and as the end of the countdown. The colours are shared with the rows of the lists through
 * stateColour.
 */
import {ChevronRight} from 'lucide-react-native';
import {StyleSheet, Text, View} from 'react-native';
import {LabeledText} from '../../../Component/LabeledText';
import {Touch} from '../../../Component/Touch';
import {
  InvoiceRecordStatus,
  type InvoiceRequestRecord,
  type InvoiceRouteParams,
  type InvoiceSide,
  isDisputed,
  requestStateText,
  SystemInvoiceStatus,
} from '../../../model/invoice';
import {PushToPage} from '../../../navigation';
import * as s from '../../../style';
import {timeLeft} from './deadline';

interface Props {
  record: InvoiceRequestRecord;
  side: InvoiceSide;
  /** With it a tap leads to what has happened since the invoice was issued. */
  request?: InvoiceRouteParams;
  /** Whose turn it is, where the state alone does not tell. */
  turn?: string;
  /** Runs when the deadline has passed, or something was done about the invoice. */
  onChange: () => void;
}

/**
 * These serve as keys and in strict comparisons with text, so a status goes through String()
 * first.
 */
const {not_invoice, invoice, had_invoice, complain_agree, complain_intervention, complain_complete} =
  InvoiceRecordStatus;
/** Whose turn it is, from the re-request on. */
const turns: Record<InvoiceSide, Record<string, string>> = {
  shop: {
    3: '鲜花经销商对发票有异议，请尽快处理。',
    4: '您已驳回，鲜花经销商可以申请平台介入。',
    5: '新的发票已上传。',
    6: '平台正在处理，请留意处理进度。',
  },
  releaser: {
    3: '已通知接单方，请等待处理。',
    4: '接单方驳回了您的索要，您可以申请平台介入。',
    5: '接单方已重新上传发票。',
    6: '平台已介入，请留意处理进度。',
  },
};
/**
 * A state without an entry takes colorWarn.
 */
const colours: Record<string, string> = {
  [not_invoice]: s.colorTheme,
  [had_invoice]: '#12A205',
  [complain_agree]: '#12A205',
  [complain_complete]: '#12A205',
};

/**
 * A number and its text find the same colour; undefined looks up '' like any unknown state.
 */
export const stateColour = (status: string | number | undefined) => colours[String(status ?? '')] ?? s.colorWarn;

/** Where a request stands, until when, and what a missed deadline has cost. */
export const StatusCard = ({record, side, request, turn, onChange}: Props) => {
  const status = String(record.invoice_status ?? '');
  const name = requestStateText(status, side);
  // A state without a name hides the whole card, and with it the countdown that would call
  // onChange.
  if (!name) return null;
  // Without a request is_group is undefined, and Terms speaks of a single request.
  const {invoice_id, group_id, is_group} = request ?? {};
  const hasHistory = !!request && isDisputed(status);
  const openHistory = () =>
    PushToPage('AppealDetailPage', {
      ...(side === 'shop' && {isReceive: '1'}),
      isDetail: '1',
      invoice_id,
      group_id,
      is_group,
      callback: onChange,
    });
  // A given turn replaces Terms altogether, so no countdown runs then; an empty one counts as not
  // given.
  return (
    <Touch disabled={!hasHistory} onPress={openHistory} style={[s.card, s.gap_4]}>
      <View style={[s.flexRow, s.aCenter]}>
        <Text style={[s.flex1, s.fs_18, s.fw_b, {color: stateColour(status)}]}>{name}</Text>
        {hasHistory && (
          <>
            <Text style={[s.fs_13, s.c_9]}>查看进度</Text>
            <ChevronRight size={15} color={s.color9} />
          </>
        )}
      </View>
      {turn ? (
        <Text style={styles.terms}>{turn}</Text>
      ) : (
        <Terms record={record} side={side} isGroup={!!is_group} onEnd={onChange} />
      )}
    </Touch>
  );
};

/** The deadline or the fine, in a sentence. */
const Terms = ({
  record,
  side,
  isGroup,
  onEnd,
}: {
  record: InvoiceRequestRecord;
  side: InvoiceSide;
  isGroup: boolean;
  onEnd: () => void;
}) => {
  const {kou_rate = '', kou_amount} = record;
  const status = String(record.invoice_status ?? '');
  // A missing kou_amount gives NaN, which is not above 0, so the request goes on to the sentences
  // by state.
  if (status === not_invoice && Number(kou_amount) > 0)
    return (
      <Text style={styles.terms}>
        {side === 'shop'
          ? `按Zinquo交易规则，已从您的账户扣罚${kou_amount}元转给鲜花经销商，此发票申请完结`
          : `接单方超时未开票，扣罚的${kou_amount}元已转入您的账户，此发票申请完结`}
      </Text>
    );
  // Past this block the state is always the one that waits for an invoice, the only one with a
  // countdown.
  if (status !== invoice) {
    const {if_appeal, if_check_invoice} = record;
    let turn = turns[side][status];
    // Overrides the sentence from the table for the shop alone; the releaser keeps the general
    // one.
    if (status === complain_intervention && side === 'shop' && if_appeal)
      turn = '平台已介入，请及时补充凭证或重新开票。';
    // Once it was found right, nobody is asked to check it again.
    if (status === complain_agree && if_check_invoice) turn = '接单方已重新上传发票，请核对。';
    // A state without a sentence leaves just its name on the card.
    return turn ? <Text style={styles.terms}>{turn}</Text> : null;
  }
  const left = timeLeft(record);
  // Asked only once no time is left, so a running countdown comes before this notice.
  if (!left && String(record.three_invoice_status) === SystemInvoiceStatus.issuing)
    return <Text style={styles.terms}>系统正在开票，请耐心等待～</Text>;
  // A single request without a deadline ends here, while a group goes on with 0.
  if (!left && !isGroup) return null;
  const isShop = side === 'shop';
  // kou_rate is inserted as it comes: '5%' gives the shop '将扣罚发票金额的5%给鲜花经销商'.
  const fine = isShop ? `将扣罚发票金额的${kou_rate}给鲜花经销商` : `您将获赔发票金额的${kou_rate}`;
  const missed = isShop ? '未上传' : '未开票';
  // The sentence is split around the time: a single request goes on with '后未上传，', a group puts its
  // consequence on a new line.
  return (
    <LabeledText
      data={left}
      frontText={isGroup ? '最近的开票申请，到期时间剩余' : ''}
      frontTextStyle={styles.terms}
      textStyle={[s.fw_m, s.c_t]}
      callback={onEnd}
    >
      {isGroup ? `\n超时${missed}，${fine}` : `后${missed}，${fine}`}
    </LabeledText>
  );
};

const styles = StyleSheet.create({terms: {...s.fs_13, ...s.c_6, lineHeight: 20}});
