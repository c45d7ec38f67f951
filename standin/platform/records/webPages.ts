import type {Cents} from './members';

export interface Material {
  goods_id: string;
  supplier_id: string;
  goods_name: string;
  specifications: string;
  price: Cents;
  stock: number;
  image: string;
}
/** What members did on the platform's web pages. */
export interface WebPageRecords {
  contracts: {member_id: string; kind: string; time: number}[];
  offline_invoices: {
    invoice_id: string;
    member_id: string;
    title: string;
    code: string;
    amount: Cents;
    /** Unix seconds of the last submit; issued a little later. */
    time: number;
  }[];
  /** Flower material on sale on the mall's web pages, and who bought or offered what there. */
  materials: Material[];
  material_orders: {order_id: string; member_id: string; goods_id: string; price: Cents; time: number}[];
}
