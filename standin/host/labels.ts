import {platform} from '../platform';

const receivers = [
  ['周敏', '17012345678转1024', '浙江省杭州市西湖区文三路88号3幢402室'],
  ['何先生', '17098765432转5566', '上海市浦东新区银杏路12号1801室'],
  // The number is masked beside the name and stands in full below.
  ['沈女士', '170****6666', '浙江省杭州市拱墅区莫干山路20号', '虚拟号 17055556666转7788'],
  ['韩小姐', '17033334444转2468', '北京市朝阳区望京西路6号2单元901'],
  // Something is missing or was torn off.
  ['吴先生', '17044445555转1357', ' '],
  ['冯女士', ' ', '江苏省苏州市姑苏区平江路33号'],
  ['蒋小姐', '17066667777转9753', '浙江省宁波市鄞州区百丈路19号', '无单号'],
  ['曹先生', '17077778888转8642', '四川省成都市锦江区春熙路5号', '模糊'],
  ['许女士', '17088889999转3141', '广东省广州市天河区体育东路8号1204'],
];

/** Photos of the labels of the channel orders whose receivers the platform does not know. */
export const labelPhotos = (): {url: string; name: string}[] =>
  platform.world.orders
    .filter(({is_no_info, order_source}) => is_no_info && order_source === '22')
    .map(({seller_order, goods}, at) => {
      const [name, mobile, address, note = ''] = receivers[at % receivers.length];
      const number = note === '无单号' ? ' ' : `订单编号：${seller_order}`;
      const text = [name, mobile, address, note || (goods[0]?.material ?? ''), number].join('|');
      const file = note === '模糊' ? 'blurred' : 'channel';
      return {
        url: `${platform.pictureBase}waybill/${file}-${at + 1}~${encodeURIComponent(text)}.png`,
        name: `订单面单 ${at + 1}`,
      };
    });
