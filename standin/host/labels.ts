import {platform} from '../platform';

const receivers = [
  ['周敏', '17012345678转1024', '浙江省杭州市西湖区文三路88号3幢402室'],
  ['何先生', '17098765432转5566', '上海市浦东新区银杏路12号1801室'],
  // The number is masked beside the name and stands in full below.
  ['沈女士', '170****6666', '浙江省杭州市拱墅区莫干山路20号', '虚拟号 17055556666转7788'],
];

/** Photos of the labels of the channel orders whose receivers the platform does not know. */
export const labelPhotos = (): {url: string; name: string}[] =>
  platform.world.orders
    .filter(({is_no_info, order_source}) => is_no_info && order_source === '22')
    .map(({seller_order, goods}, at) => {
      const [name, mobile, address, note] = receivers[at % receivers.length];
      const text = [name, mobile, address, note ?? goods[0]?.material ?? '', `订单编号：${seller_order}`].join('|');
      return {
        url: `${platform.pictureBase}waybill/channel-${at + 1}~${encodeURIComponent(text)}.png`,
        name: `订单面单 ${at + 1}`,
      };
    });
