/*
 * Shows one shop as it stands in a list, with address, distance, levels and certified marks filled
 * in.
 */
import {ShopListCell} from '../../src/Component/shops/ShopListCell';
import {imageUrl} from '../../src/host/images';

const shop = {
  store_id: '1',
  store_name: '苔与云雀花艺',
  store_label: imageUrl('flowers/mixed-2.png'),
  store_address: '浙江省杭州市西湖区学院弄4号',
  distance: '2.4km',
  security_deposit_level: 2,
  vip_level: 3,
  is_security_deposit: '1',
  name_auth: '1',
};

export default [{title: '列表中的花店', element: <ShopListCell data={shop} />}];
