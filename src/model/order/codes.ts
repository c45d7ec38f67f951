// Codes of flower orders as the servers send them, each beside its meaning. Compare them as text.

const states = {
  // Not published
  complete: '200',
  incomplete: '201',
  withdrawn: '202',
  imported: '22',
  // On its way to a shop
  toPay: '25',
  /** Open to every shop until it expires. */
  open: '40',
  toCooperating: '45',
  toAssigned: '50',
  /** Not taken, or not paid, in time. */
  expired: '3',
  // With a shop
  taken: '55',
  onTheWay: '60',
  delivered: '70',
  finished: '80',
  cancelled: '1',
  // After-sale
  refundAsked: '5',
  refundRefused: '6',
  refunded: '7',
  appeal: '11',
  appealDone: '12',
};
/** `order_state`: where an order stands, for both sides. */
export const OrderState: Readonly<Record<keyof typeof states, string>> = states;

/** States that are asked for together. */
export const OrderStates = {
  unpublished: [OrderState.complete, OrderState.incomplete, OrderState.withdrawn, OrderState.imported],
  /** No shop has it yet. */
  waiting: [OrderState.toPay, OrderState.open, OrderState.toCooperating, OrderState.toAssigned],
  /** One shop is asked whether it takes it. */
  assigned: [OrderState.toCooperating, OrderState.toAssigned],
  /** The flowers have left their shop. */
  sent: [OrderState.onTheWay, OrderState.delivered, OrderState.finished],
  /** Over, after an after-sale case too. */
  ended: [OrderState.finished, OrderState.refunded, OrderState.appealDone],
  underWay: [OrderState.taken, OrderState.onTheWay, OrderState.delivered],
  /** The two sides argue about it. */
  inCase: [OrderState.refundAsked, OrderState.refundRefused, OrderState.appeal],
  /** The two sides argue about the order, or did. */
  afterSale: [
    OrderState.refundAsked,
    OrderState.refundRefused,
    OrderState.refunded,
    OrderState.appeal,
    OrderState.appealDone,
  ],
};

/** `order_type`: how an order comes to its shop. */
export const OrderType = {
  Assign: '1',
  Normal: '2',
  Price: '3',
  Transfer: '4',
  /** From an outside shop, still to be completed by the releaser. */
  Channel: '5',
} as const;

/** `examine_status`: review of the photos of the finished flowers. */
export const FlowerAuditStatus = {Not: '0', Wait: '1', Audit: '2', Success: '3', Fail: '4'} as const;
const unreviewed: string[] = [FlowerAuditStatus.Wait, FlowerAuditStatus.Audit, FlowerAuditStatus.Fail];
/** The flowers must not leave the shop yet. */
export const awaitsPhotoReview = ({examine_status}: {examine_status?: string | number}) =>
  unreviewed.includes(String(examine_status));

/** `deliver_type`: what the releaser asked for (0, 2), then how the shop sent the flowers off. */
export const DeliverType = {own: '0', courier: '1', pickUp: '2', express: '3', platform: '4'} as const;

/** Ways of delivery that a shop chooses from. */
export const DeliveryOrderWay = {SELF: 1, THIRD: 2, TLY: 3, EXPRESS_SCAN: 4, EXPRESS_INPUT: 5} as const;
export type DeliveryOrderWay = (typeof DeliveryOrderWay)[keyof typeof DeliveryOrderWay];

/** `invoice_status`: how the releaser's wish for an invoice stands. */
export const OrderInvoiceStatus = {
  none: '0',
  asked: '1',
  issued: '2',
  appeal: ['3', '4', '5', '6'],
  appealDone: '7',
  refused: '8',
} as const;
/** The state of an invoice in words; '' when there is nothing to say. */
export function invoiceText(status: string | number | undefined, side: 'released' | 'received'): string {
  const code = String(status ?? '0');
  const texts: Record<string, string> = {
    1: side === 'released' ? '开具发票中' : '待开具发票',
    2: '已开具发票',
    7: '开具发票已申诉完成',
    8: '不同意开具发票',
  };
  return OrderInvoiceStatus.appeal.some(each => each === code) ? '开具发票申诉中' : (texts[code] ?? '');
}

/** Kinds of orders that are searched. */
export const SearChOrderType = {
  All: '0',
  /** Taken, and released, on the platform. */
  Receive: '1',
  Release: '2',
  /** Flowers that the member bought in the city's shops. */
  Buyer: '3',
  /** Taken in the member's micro-store. */
  Nkd: '4',
} as const;
export type SearChOrderType = (typeof SearChOrderType)[keyof typeof SearChOrderType];
