import {LocalStorage} from '../../../host/LocalStorage';
import {Pro_City_Area_Id, ReceiveOrder_Coordinates, Zq_Area_Data, Zq_Hot_City_Data} from '../../../host/storageKeys';
import {loadingToast, toast} from '../../../host/toast';
import {clearFileCache} from '../../../services/files';
import {EventName_WebBase_Local_AppVersion, getNKVersionInfo, loadLocalHtml} from '../../../webProjects';

/** Parts of the names under which orders, adverts and the mall's categories are kept. */
const parts = [
  'WaitReceiveOrderDetailPage',
  'HomeAdvModal_',
  ReceiveOrder_Coordinates,
  'hc_Category_getCategoryNew?v=HcFlowerGrowerPage',
];
const names = [
  'index/area_list',
  'index/hot_city',
  Zq_Area_Data,
  Zq_Hot_City_Data,
  Pro_City_Area_Id,
  EventName_WebBase_Local_AppVersion,
];

/** Removes what can be fetched again. The web pages that come with the app are unpacked anew. */
export async function clearCaches(): Promise<void> {
  const keys = (await LocalStorage.getAllKeys()) ?? [];
  await LocalStorage.multiRemove(keys.filter(key => names.includes(key) || parts.some(part => key.includes(part))));
  const hide = loadingToast('清理中...');
  await clearFileCache();
  hide();
  toast('缓存信息已清理完成');
  await LocalStorage.keep(EventName_WebBase_Local_AppVersion, '');
  setTimeout(() => void loadLocalHtml().then(() => getNKVersionInfo(0)), 500);
}
