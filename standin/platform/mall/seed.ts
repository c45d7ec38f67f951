import {slotIn} from '../orders/slots';
import {DAY, HOUR} from '../world';
import type {GoodsItem, GoodsSpec, MallCategory, MallOrder, MallRecords} from './records';

const categories: Record<string, Record<string, string>> = {
  鲜花花材: {
    玫瑰: '红色 粉色 香槟',
    百合: '白色 粉色',
    草花: '向日葵 郁金香 康乃馨',
    绣球: '蓝色 粉色',
    配叶: '尤加利 龟背叶',
  },
  包装耗材: {包装纸: '雾面 牛皮', 丝带: '缎带 罗纹', 花泥: '方砖 花泥球'},
};
function seedCategories(): MallCategory[] {
  const list: MallCategory[] = [];
  Object.entries(categories).forEach(([top, kinds], i) => {
    const id = String(i + 1);
    list.push({cate_id: id, cate_name: top, parent_id: '0'});
    Object.entries(kinds).forEach(([kind, varieties], k) => {
      const kindId = `${id}0${k + 1}`;
      list.push({cate_id: kindId, cate_name: kind, parent_id: id});
      varieties.split(' ').forEach((cate_name, v) => {
        list.push({cate_id: `${kindId}0${v + 1}`, cate_name, parent_id: kindId});
      });
    });
  });
  return list;
}

/** Name, category, picture; then of each spec: size, price, stock, state. */
type Row = [name: string, cate: string, picture: string, ...specs: [string, number, number, number][]];
const ofSupplier: Row[] = [
  ['卡罗拉红玫瑰', '10101', 'material/rose-red', ['A级 20枝/扎', 26, 120, 1], ['B级 20枝/扎', 19, 80, 1]],
  ['白百合', '10201', 'material/lily-white', ['双头 10枝/扎', 38, 60, 1]],
  ['向日葵', '10301', 'material/sunflower-yellow', ['10枝/扎', 22, 80, 1]],
  ['尤加利叶', '10501', 'material/eucalyptus', ['500克/扎', 12, 200, 1]],
  ['无尽夏绣球', '10401', 'material/hydrangea-blue', ['单枝 花头18厘米', 8, 300, 1], ['单枝 花头22厘米', 11, 160, 1]],
  ['粉色康乃馨', '10303', 'material/carnation-pink', ['20枝/扎', 18, 90, 1]],
  ['黄色郁金香', '10302', 'material/tulip-yellow', ['10枝/扎', 32, 40, 2], ['20枝/扎', 60, 20, 3]],
  ['雾面包装纸', '20101', 'material/paper-1', ['20张/包', 15, 500, 4], ['60张/包', 39, 200, 2]],
];
/** What shops have left over and sell in their city. */
const leftOver: [member: string, name: string, picture: string, spec: string, yuan: number, stock: number][] = [
  ['10002', '香槟玫瑰', 'material/rose-champagne', '余货 12枝', 15, 3],
  ['10001', '白色小雏菊', 'material/daisy-white', '余货 一扎', 9, 2],
  ['10009', '粉色洋桔梗', 'material/lisianthus-pink', '余货 8枝', 12, 2],
  ['10004', '满天星', 'material/gypsophila-white', '500克/扎', 20, 30],
  ['10004', '红色康乃馨', 'material/carnation-red', '20枝/扎', 16, 40],
];

export function seedMall(start: number): MallRecords {
  let next = 9000;
  const spec = (specifications: string, yuan: number, stock: number, goods_status: number): GoodsSpec => ({
    goods_id: String((next += 1)),
    specifications,
    goods_amount: yuan * 100,
    stock,
    group_purchase_amount: Math.round(yuan * 90),
    group_purchase_stock: Math.round(stock / 2),
    weight: 800,
    goods_status,
    audit_content: goods_status === 4 ? '图片不清楚，请重新上传' : '',
    sold: specifications.startsWith('余货') ? 0 : (next * 37) % 400,
  });
  const item = (at: number, own: Partial<GoodsItem> & Pick<GoodsItem, 'goods_name' | 'specs'>): GoodsItem => ({
    goods_common_id: String(6101 + at),
    member_id: '10003',
    supplier_id: '301',
    goods_type: 1,
    cate_id: '',
    desc: '产地直发，当天采收，冷链包装。',
    media: [],
    time: start - (30 - at) * DAY,
    ...own,
  });
  const goods = [
    ...ofSupplier.map(([goods_name, cate_id, picture, ...specs], at) =>
      item(at, {
        goods_name,
        cate_id,
        goods_type: Number(cate_id[0]),
        media: [picture],
        specs: specs.map(row => spec(...row)),
      }),
    ),
    ...leftOver.map(([member_id, goods_name, picture, size, yuan, stock], at) =>
      item(at + ofSupplier.length, {
        member_id,
        supplier_id: member_id === '10004' ? '302' : '',
        goods_name,
        media: [picture],
        specs: [spec(size, yuan, stock, 1)],
      }),
    ),
  ];
  const onSale = goods
    .filter(({supplier_id}) => supplier_id === '301')
    .flatMap(({specs}) => specs)
    .filter(({goods_status}) => goods_status === 1);

  /** Buyer, which spec, pieces, hours ago, state. */
  const bought: [string, number, number, number, string][] = [
    ['10001', 0, 6, 0.4, '2'],
    ['10002', 2, 4, 1.5, '2'],
    ['10010', 5, 10, 5, '3'],
    ['10009', 3, 2, 9, '3'],
    ['10002', 1, 8, 28, '4'],
    ['10001', 4, 12, 52, '5'],
    ['10010', 6, 5, 80, '5'],
  ];
  const order = ([member_id, at, count, hours, order_state]: (typeof bought)[number], i: number): MallOrder => ({
    order_id: String(6401 + i),
    order_sn: `HC26${6401 + i}`,
    order_type: i === 3 ? 3 : 0,
    order_state,
    member_id,
    supplier_id: '301',
    goods: [{goods_id: onSale[at]!.goods_id, price: onSale[at]!.goods_amount, count}],
    paid_at: start - Math.round(hours * HOUR),
  });
  return {
    wholesalers: ['301', '302'].map(supplier_id => ({
      supplier_id,
      name: '',
      is_open: true,
      hours: ['08', '20'],
      opened_at: start - 300 * DAY,
    })),
    mall_categories: seedCategories(),
    goods,
    activity_entries: [
      ...onSale.map(({goods_id, goods_amount, stock}, at) => ({
        acg_id: String(6201 + at),
        active_id: '2',
        goods_id,
        price: Math.round(goods_amount * 0.78),
        stock: Math.round(stock / 4),
        limit: 5,
        starts: start - HOUR,
        ends: start + 9 * HOUR + 1234,
        acg_check: 1,
        acg_status: 1,
      })),
      ...[2, 3].map((acg_check, at) => ({
        acg_id: String(6231 + at),
        active_id: '3',
        goods_id: onSale[at]!.goods_id,
        price: onSale[at]!.goods_amount - 100,
        stock: 10,
        limit: 0,
        starts: start + DAY,
        ends: start + 4 * DAY,
        acg_check,
        acg_status: 0,
      })),
    ],
    group_buys: [
      ['红玫瑰拼团，5 人成团', 0, -1, 2, 3, 5],
      ['绣球专场，周三截团', 4, -0.5, 1, 7, 10],
      ['百合预售团', 2, 1, 4, 0, 5],
      ['向日葵周末团', 3, -9, -6, 8, 8],
    ].map(([title, at, from, to, joined, member_num], i) => ({
      group_purchase_id: String(6301 + i),
      supplier_id: '301',
      title: String(title),
      banners: goods.find(({specs}) => specs.includes(onSale[Number(at)]!))?.media ?? [],
      goods_ids: [onSale[Number(at)]!.goods_id],
      member_num: Number(member_num),
      joined: Number(joined),
      starts: start + Number(from) * DAY,
      ends: start + Number(to) * DAY,
      is_examine: false,
    })),
    mall_orders: bought.map(order),
    requirements: [
      {
        order_id: '6501',
        member_id: '10007',
        area: ['浙江省', '杭州市', '西湖区'],
        address: '文溪大厦A座大堂',
        x_axis: '120.083100',
        y_axis: '30.301100',
        goods: [
          {name: '卡罗拉红玫瑰', picture: 'material/rose-red', grade: 'A', description: '20枝/扎', count: 3},
          {name: '尤加利叶', picture: 'material/eucalyptus', grade: 'A', description: '500克/扎', count: 2},
          {name: '白百合', picture: 'material/lily-white', grade: 'B', description: '双头 10枝/扎', count: 1},
        ],
        wanted_at: slotIn(1, '5', start).delivery_at,
      },
    ],
  };
}
