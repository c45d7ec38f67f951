import {cents, dateWithString, getGoodsImg, getOrderNo, isOn, showDistance, splice} from '../../../util';
import {
  type DeliveryOrderDetail,
  DeliveryOrderStatus,
  DeliveryType,
  DeliveryTypeUtil,
  deliveryStatusText,
  receiverAddress,
} from '../records';

const {
  DELIVERY_ORDER_TYPE_WAIT_PAY: unpaid,
  DELIVERY_ORDER_TYPE_WAIT_RECEIVE: called,
  DELIVERY_ORDER_TYPE_WAIT_SEND: coming,
  DELIVERY_ORDER_TYPE_SENDING: sending,
  DELIVERY_ORDER_TYPE_SUCCEED: delivered,
  DELIVERY_ORDER_TYPE_CANCELED: cancelled,
  DELIVERY_ORDER_TYPE_ERROR: failed,
  DELIVERY_ORDER_TYPE_CANCELING: cancelling,
  DELIVERY_ORDER_TYPE_WAIT_CONFIRM: disputed,
} = DeliveryOrderStatus;

/** A delivery as one of the two shops sees it. */
export interface Seen {
  order: DeliveryOrderDetail;
  state?: DeliveryOrderStatus;
  /** Ordered from the shop's own outside platforms, not from the courier service. */
  isOutside: boolean;
}
/** The shop that released the flower order looks on. */
export const isReleasing = ({order}: Pick<Seen, 'order'>) => isOn(order.is_release);
export const isThird = ({order}: Seen) => String(order.type) === String(DeliveryType.THIRDTYPE);
const isUnderWay = ({state}: Seen) => state === called || state === coming || state === sending;
const isOnMap = ({state}: Seen) => state === called || state === sending;

/** The rider does not have the flowers yet. */
export const isBeforePickup = ({state}: Seen) => state === called || state === coming;
/** A rider of an outside platform who has the flowers brings them. */
export const mayCancel = (seen: Seen) => isBeforePickup(seen) || (seen.state === sending && !isThird(seen));

/** When and how far: that is for whoever sends the flowers. */
const isUrgent = (seen: Seen) => seen.state === coming || (isOnMap(seen) && !isReleasing(seen));

export type DeliveryDetailView = 'plain' | 'map' | 'warning';
export function viewOf(seen: Seen): DeliveryDetailView {
  if (isOnMap(seen) || (seen.state === coming && isReleasing(seen))) return 'map';
  return seen.state === coming || !seen.state ? 'plain' : 'warning';
}

/** One line of a card. The titles carry their own colons and spacing. */
export interface DeliveryInfoLine {
  type?:
    | 'status'
    /** The value is the moment itself, shown as people say it. */
    | 'due'
    | 'delivery_way'
    | 'delivery_man'
    | 'receive_tel'
    | 'goods_type'
    | 'goods_pic'
    | 'delivery_amount'
    | 'line';
  title?: string;
  value?: string;
  /** How the order is called out. */
  num?: string;
  /** To call. */
  tel?: string;
  isValueBold?: boolean;
  labels?: string[];
  photos?: string[];
}

function carrierOf(seen: Seen): string {
  const {delivery, type} = seen.order;
  if (delivery?.platform) return delivery.platform;
  // An outside platform is only named once it is known.
  if (seen.isOutside && isUnderWay(seen)) return '';
  return delivery?.de_member_name ? '店员配送' : (DeliveryTypeUtil.getNameByKey(type) ?? '');
}
const timeOf = ({re_time_str, re_time, on_time}: DeliveryOrderDetail) =>
  (Number(on_time ?? 0) ? re_time : re_time_str) || re_time || '';

type Line = (seen: Seen) => DeliveryInfoLine | false;
const lines = {
  status: ({state, order}) => ({
    type: 'status',
    title: state === delivered ? '已送达' : state && deliveryStatusText[state],
    num: `#${getOrderNo(order.order_no)}`,
  }),
  carrier: seen => ({type: 'delivery_way', title: '物流承运：', value: carrierOf(seen)}),
  rider: ({isOutside, order: {delivery}}) => {
    const name = delivery?.de_member_name ?? '';
    const value = isOutside ? `骑手 ${name} 将为您配送` : `${name.includes('骑手') ? '' : '骑手'}${name}  将为您配送`;
    return {type: 'delivery_man', value, tel: delivery?.de_member_phone};
  },
  riderName: ({order}) => ({title: '骑        手：', value: order.delivery?.de_member_name}),
  riderPhone: ({order}) => ({title: '联系骑手：', value: order.delivery?.de_member_phone}),

  time: seen => ({
    type: isUnderWay(seen) ? 'due' : undefined,
    title: '配送时间：',
    value: timeOf(seen.order),
    isValueBold: isUrgent(seen),
  }),
  distance: seen => ({
    title: '配送距离：',
    value: showDistance(seen.order.distance),
    isValueBold: isUrgent(seen),
  }),
  fee: ({order}) => ({type: 'delivery_amount', title: '配送费用：', value: `${order.order_price || 0}元`}),
  line: () => ({type: 'line'}),
  number: ({order}) => ({title: '订  单  号: ', value: order.order_no}),
  platformNumber: ({isOutside, order}) =>
    isOutside && !!order.dw_order_sn && {title: '配送单号：', value: order.dw_order_sn},
  receiver: ({order}) => ({title: '收  货  人：', value: order.re_name || '未填写'}),
  phone: seen => ({
    type: 'receive_tel',
    title: '联系电话：',
    value: seen.order.re_phone,
    tel:
      !isReleasing(seen) && [coming, failed, disputed].some(state => state === seen.state) ? seen.order.re_phone : '',
  }),
  address: ({order}) => ({title: '收货地址：', value: receiverAddress(order)}),
  goods: ({isOutside, order}) =>
    !isOutside && {
      type: 'goods_type',
      title: '货品类型：',
      labels: [...splice(order.goods), `${order.goods_weight || 2}kg`],
    },
  remarks: ({isOutside, order}) => !isOutside && {title: '备        注：', value: order.remarks},
  photos: ({isOutside, order}) => ({
    type: 'goods_pic',
    title: isOutside ? '发货实拍：' : '商  品  图：',
    value: isOutside ? '暂无完工实拍图' : '',
    photos: getGoodsImg(order.goods_imgs),
  }),
  code: seen => {
    const code = String(seen.order.delivery?.code ?? '');
    return !seen.isOutside && isUnderWay(seen) && !!code && code !== '0' && {title: '取  件  码: ', value: code};
  },
} satisfies Record<string, Line>;

type LineName = keyof typeof lines;
const draw = (seen: Seen, names: (LineName | false | LineName[])[]) =>
  names.flatMap((entry): DeliveryInfoLine[] =>
    [entry].flat().flatMap(name => {
      const line = name && (lines[name] as Line)(seen);
      return line ? [line] : [];
    }),
  );

/** How far the delivery is and who carries it. */
export function statusLines(seen: Seen): DeliveryInfoLine[] {
  const {state, isOutside, order} = seen;
  if (state === delivered) return draw(seen, ['status', 'carrier', 'riderName', 'riderPhone']);
  if (state === coming) return draw(seen, ['status', 'carrier', 'rider']);
  if (!isOnMap(seen)) return [];
  const hasRider = state === sending && isThird(seen);
  return draw(seen, [
    'status',
    (!isOutside || !!carrierOf(seen)) && 'carrier',
    !isOutside && isReleasing(seen) && !!order.delivery?.de_member_name && !hasRider && 'riderName',
    hasRider && 'rider',
  ]);
}

/** What is brought where, and what that costs. */
export function detailLines(seen: Seen): DeliveryInfoLine[] {
  const receiver: LineName[] = ['receiver', 'phone', 'address'];
  const goods: LineName[] = ['goods', 'remarks', 'photos', 'code'];
  if (seen.state === coming) return draw(seen, ['time', 'distance', 'line', 'number', receiver, goods]);
  if (seen.state === delivered)
    return draw(seen, ['time', 'distance', isThird(seen) && 'fee', 'platformNumber', 'number', goods]);
  if (!isOnMap(seen)) return draw(seen, ['carrier', 'distance', 'number', receiver, goods]);
  return draw(seen, [
    'time',
    'distance',
    (seen.state === called || isThird(seen)) && 'fee',
    'number',
    'platformNumber',
    isReleasing(seen) && receiver,
    goods,
  ]);
}

export type DeliveryActionKind = 'pay' | 'call_user' | 'release' | 'delete' | 'confirm';
interface DeliveryAction {
  title: string;
  type: DeliveryActionKind;
}
export interface Headline {
  title: string;
  desc: string;
  image: 'pay' | 'delivered' | 'warning' | 'cancel';
  /** The first is the one that is wanted. */
  action: DeliveryAction[];
}
const toDelete: DeliveryAction = {title: '删除订单', type: 'delete'};

/** The service waits so long for its money. */
const PAY_TIME = 30 * 60_000;
/** Until when an order of the courier service can be paid; outside platforms name no end. */
export const payUntil = ({isOutside, order: {send_create_time}}: Seen): number | undefined =>
  isOutside || !send_create_time ? undefined : dateWithString(send_create_time).getTime() + PAY_TIME;

/** What the warning view says above the cards. `deliveredAt`: when the flowers arrived, where that is known. */
export function headlineOf(seen: Seen, deliveredAt = '', now = Date.now()): Headline {
  const {state, isOutside, order} = seen;
  const isOver = (payUntil(seen) ?? Number.POSITIVE_INFINITY) <= now;
  const {title = '', info = ''} = order.info?.unarried ?? {};
  const headlines: Partial<Record<DeliveryOrderStatus, Headline>> = {
    [unpaid]: isOver
      ? {title: '订单待支付', desc: '订单已自动取消', image: 'warning', action: [toDelete]}
      : {
          title: '订单待支付',
          desc: '',
          image: 'pay',
          action: [{title: '立即支付', type: 'pay'}, isOutside ? {...toDelete, title: '取消订单'} : toDelete],
        },
    [delivered]: {
      title: '已送达',
      desc: isOutside ? deliveredAt : timeOf(order),
      image: 'delivered',
      action: [],
    },
    [cancelled]: {
      title: '订单已取消',
      desc: '超时未支付或订单被取消',
      image: 'warning',
      action: [{title: '重新下单', type: 'release'}, toDelete],
    },
    [failed]: {
      title: title || '订单无法送达',
      desc: info,
      image: 'warning',
      action: [
        {title: '我已确认', type: 'confirm'},
        {title: '联系客户', type: 'call_user'},
      ],
    },
    [cancelling]: {title: '订单取消中', desc: '第三方平台正在取消中，请稍等', image: 'cancel', action: []},
    [disputed]: {
      title: '订单待确认',
      desc: '当前订单在Zinquo售后中，请立即处理',
      image: 'warning',
      action: [{title: '联系鲜花经销商', type: 'call_user'}],
    },
  };
  const headline = (state && headlines[state]) ?? {title: '', desc: '', image: 'warning', action: []};
  return isReleasing(seen) ? {...headline, action: []} : headline;
}

/** Whether the shop has to pay for a cancellation. */
export const costsToCancel = ({cans_amount}: DeliveryOrderDetail) => cents(cans_amount) > 0;
