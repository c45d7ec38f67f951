import type {WebPageRecords} from '../records/webPages';

const materials: [supplier: string, name: string, spec: string, yuan: number, stock: number, image: string][] = [
  ['301', '卡罗拉红玫瑰', 'A级 20枝/扎', 26, 120, 'flowers/rose-red-20'],
  ['301', '白百合', '双头 10枝/扎', 38, 60, 'flowers/lily-white-10'],
  ['301', '向日葵', '10枝/扎', 22, 80, 'flowers/sunflower-10'],
  ['301', '尤加利叶', '500克/扎', 12, 200, 'flowers/eucalyptus'],
  ['302', '粉色康乃馨', '20枝/扎', 18, 90, 'flowers/carnation-pink-20'],
  ['302', '郁金香', '黄色 10枝/扎', 32, 40, 'flowers/tulip-yellow-10'],
];

export const seedWebPages = (): WebPageRecords => ({
  contracts: [],
  offline_invoices: [],
  materials: materials.map(([supplier_id, goods_name, specifications, yuan, stock, image], at) => ({
    goods_id: String(9001 + at),
    supplier_id,
    goods_name,
    specifications,
    price: yuan * 100,
    stock,
    image,
  })),
  material_orders: [],
});
