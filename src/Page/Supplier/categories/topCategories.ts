import {ask} from '../../../api/ask';
import type {Living} from '../../../Component/Living';
import {LocalStorage, recall} from '../../../host/LocalStorage';
import {EventName_Hc_FirstClass} from '../../../host/storageKeys';
import {CategoryType, categoriesIn, type HcCategoryNode} from '../goods/records';

/** Flowers first, as the pages stand. */
export const topCategories: HcCategoryNode[] = [
  {cate_id: CategoryType.Flowers, cate_name: '花材批发'},
  {cate_id: CategoryType.Packing, cate_name: '包装耗材'},
];
const FRESH = 0.5;

/** What the mall calls its kinds of goods: at once as the phone knows it, and soon as the server does. */
export async function nameTopCategories(screen: Living, tell: (tabs: HcCategoryNode[]) => void): Promise<void> {
  const load = async () => {
    const {ok, data} = await screen.latest('top', ask('hc_supplier_api_goods_getTopCate', {}, {waits: true}));
    if (!ok) return;
    void LocalStorage.keep(EventName_Hc_FirstClass, data ?? {});
    const tabs = categoriesIn(data?.top_cate);
    if (tabs.length) tell(tabs);
  };
  const kept = await recall<{top_cate?: HcCategoryNode[]}>(EventName_Hc_FirstClass);
  if (screen.gone) return;
  const tabs = categoriesIn(kept?.top_cate);
  if (!tabs.length) return load();
  tell(tabs);
  screen.after(FRESH, load);
}
