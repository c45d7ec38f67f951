/** Flower material as the mall's lists give it. */
export interface MallGoods {
  goods_id?: string;
  goods_name?: string;
  specifications?: string;
  thumbnail_url?: string;
  goods_amount?: string;
  supplier_name?: string;
  supplier_avatar?: string;
  sales_count?: string | number;
}
