import type {ReactNode} from 'react';
import {Text, View} from 'react-native';
import {ask} from '../../../api/ask';
import {PagedList} from '../../../Component/PagedList';
import {namesOne, RecordPage} from '../../../Component/RecordPage';
import {toast} from '../../../host/toast';
import {
  type InvoiceRequestRecord,
  type InvoiceRouteParams,
  type InvoiceSide,
  type GroupedRequest as Request,
  requestKey,
} from '../../../model/invoice';
import * as s from '../../../style';
import {keepDeadline} from './deadline';
import {GroupedRequest} from './GroupedRequest';

const keyOf = ({invoice_id}: Request) => invoice_id;
const oneGroup = () => '开票申请明细';
const drawHeading = (title: string) => (
  <Text accessibilityRole="header" style={[s.fs_15, s.fw_m, s.c_3, s.bgc_bg, {paddingBottom: 8}]}>
    {title}
  </Text>
);

/** Whether a push message is about a request for an invoice, whichever. */
export const isAboutRequest = (push?: {url?: string}) => /[?&]invoice_id=/.test(push?.url ?? '');

/**
 * A screen about one request for an invoice, or about several that one invoice covers; those are listed below the
 * cards.
 */
export abstract class InvoiceRequestPage<S = object> extends RecordPage<InvoiceRouteParams, InvoiceRequestRecord, S> {
  protected abstract readonly side: InvoiceSide;
  protected scrolls = !this.params.is_group;
  private get server() {
    return this.side === 'shop' ? ('seller_invoice' as const) : ('buyer_invoice' as const);
  }

  protected abstract cards(record: InvoiceRequestRecord): ReactNode;
  /** What a tap on one of several requests does; nothing when absent. */
  protected openGrouped(_record: InvoiceRequestRecord): ((request: Request) => void) | undefined {
    return undefined;
  }

  /**
   * A message names a single request. A page of several doesn't know their ids, so any message about requests counts.
   */
  protected isNamed = (push?: {url?: string}) =>
    this.params.is_group ? isAboutRequest(push) : namesOne(push?.url, this.names());
  protected load = async () => {
    const answer = await ask(`${this.server}_invoice_info` as const, requestKey(this.params));
    if (answer.data) keepDeadline(answer.data);
    return answer;
  };
  protected failed(msg: string, isUnanswered?: boolean) {
    toast(msg || '数据加载失败，请稍候再试');
    // While no server answers, the loaded record stays, and so do files that were just uploaded.
    if (isUnanswered && this.record.loaded) return;
    // The request was withdrawn, or its group no longer exists: the opener reads its list again.
    this.call('callback');
    this.close(1);
  }
  /** After a change: tells the opener and reads the request again. */
  protected changed = () => {
    this.call('callback');
    return this.reload();
  };

  private loadGrouped = (page: number, size: number) =>
    ask(`${this.server}_group_invoice_list` as const, {page, size, group_id: this.params.group_id ?? ''});
  private drawGrouped = (request: Request) => {
    const open = this.record.value && this.openGrouped(this.record.value);
    return <GroupedRequest request={request} onPress={open ? () => open(request) : undefined} />;
  };

  protected draw(record: InvoiceRequestRecord) {
    if (!this.params.is_group) return this.cards(record);
    return (
      <PagedList
        load={this.loadGrouped}
        keyOf={keyOf}
        renderRow={this.drawGrouped}
        silent
        isLive
        noMoreTitle=" "
        contentStyle={s.p_12}
        onPull={this.reload}
        empty={<View />}
        groupOf={oneGroup}
        renderGroup={drawHeading}
        header={<View style={[s.gap_12, s.mb_12]}>{this.cards(record)}</View>}
      />
    );
  }
}
