/*
 * Gives one member five categories on two levels, with no goods yet; 952 and 953 lie under 951
 * through its id as text.
 */
import type {MicroStoreRecords} from './records';

export function seedMicroStore(): MicroStoreRecords {
  const category = (cat_id: number, cat_name: string, parent = '') => ({
    cat_id: String(cat_id),
    member_id: '10001',
    cat_name,
    parent: String(parent),
  });
  return {
    nk_categories: [
      category(951, '节日鲜花'),
      category(952, '生日', '951'),
      category(953, '情人节', '951'),
      category(954, '日常花束'),
      category(955, '开业花篮'),
    ],
    nk_goods: [],
  };
}
