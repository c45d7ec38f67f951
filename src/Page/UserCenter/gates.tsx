import {Text} from 'react-native';
import {ask} from '../../api/ask';
import type {Acting} from '../../Component/Acting';
import {AppIsLogin, AppLoginInfo, isVerified, ZqUserCenterData} from '../../globals';
import {NativeApi} from '../../host/NativeApi';
import {toast, WaitToDo} from '../../host/toast';
import {CameraPageType} from '../../model/cameraPage';
import type {SupplierRecord} from '../../model/home';
import {AuthType, hasDone, supplierId} from '../../model/qualification';
import {PushToPage} from '../../navigation';
import {isRunning} from '../../services/academy';
import {canPayLabels, MOST_LABELS} from '../../services/labelFee';
import {toRealName} from '../../services/qualification';
import {pickPhotos} from '../../services/recognition';
import {store} from '../../store';
import {getHyUserInfo} from '../../store/hyUser';
import {isOn, keyValueNotNull, type Row} from '../../util';

type Screen = Pick<Acting, 'confirm' | 'tell'>;
type Reload = () => void;

/** The member's name is verified, by its record or, while that has not come, by the login. */
export const hasName = () => hasDone(ZqUserCenterData, AuthType.IDCard) ?? isVerified();

/** Leads to the store's form, with `needsName` '1' only once the member is verified. */
export function _toOpenStore(reload: Reload, needsName = '0'): unknown {
  if (isOn(needsName) && !hasName()) return PushToPage('V1AuthenticationPage', {callback: reload});
  NativeApi.getLoginfo(isLogin => {
    if (isLogin) PushToPage('OpenShopPage', {type: Number(AppLoginInfo?.store_id) ? 1 : 0});
  });
}

/**
 * Offers to read a shipping label by photo or from the album. Reading costs a little, so the balance is checked first.
 */
export async function _getRechargeModal({oneOf}: Pick<Acting, 'oneOf'>): Promise<void> {
  if (!(await canPayLabels(1, '数据获取失败'))) return;
  const type = CameraPageType.IMPORT_ORDER;
  const way = await oneOf('', ['拍照识别', '从手机相册选择照片识别']);
  if (way === '拍照识别') return PushToPage('WaybillPhotoCapturePage', {type});
  const images = way ? await pickPhotos(MOST_LABELS, true) : [];
  if (images.length) PushToPage('WaybillPhotoCapturePage', {type, images});
}

/** What only an approved training organisation may use. */
export async function _orgAuth(screen: Screen, reload: Reload, what: string): Promise<void> {
  const {org} = store.getState().hyUser.orgInfo;
  if (isRunning(org)) {
    // Certified, as the login says; what was tapped needs the record, which has not come.
    if (!org) {
      reload();
      toast('数据加载中，请稍候');
    }
    return;
  }
  const state = String(org?.audit_status ?? '');
  const isCard = hasName();
  const words: Record<string, [word: string, colour: string]> = {
    0: ['正在审核中', '#2F85FC'],
    2: ['审核未通过', '#F54E52'],
  };
  const known = words[state];
  const red = {color: '#F54E52'};
  const text = !isCard ? (
    <Text>
      完成<Text style={red}>实名认证</Text>和<Text style={red}>机构资质认证</Text>
      ，即可畅享培训机构全部功能，请先实名认证。
    </Text>
  ) : known ? (
    <Text>
      您的培训机构资质认证<Text style={{color: known[1]}}>{known[0]}</Text>,审核通过后才能使用{what}。
    </Text>
  ) : (
    `只有培训机构才能使用${what}，请先进行机构认证。`
  );
  const [ok, cancel] = !isCard ? ['去实名认证', '暂不认证'] : known ? ['去查看', '我已知晓'] : ['去认证', '暂不认证'];
  if (!(await screen.confirm({text, ok, cancel}))) return;
  if (isCard) PushToPage('ZurIvRegisterOrgPage', {callback: reload});
  else toRealName(reload);
}

/** The way to a wholesaler's shop; `openShop` is its last step. */
export async function _supplierAuth(
  screen: Screen,
  reload: Reload,
  supplier: SupplierRecord,
  openShop: () => void,
): Promise<void> {
  if (!hasName()) {
    if (await screen.confirm({text: '开通批发商身份，需完成实名认证', ok: '去认证'})) toRealName(reload);
  } else if (isOn(ZqUserCenterData.need_pay_deposit)) {
    if (await screen.confirm({text: '缴纳保证金，解锁成为批发商', ok: '去缴纳'}))
      PushToPage('V2DepositRechargePage', {callback: reload, isSupplier: '1'});
  } else if (supplierId(supplier)) WaitToDo('您已成为批发商，请刷新数据!');
  else openShop();
}

/** Leads to the certification as a florist; `kind` 'MyIncome' when the member wanted to see the income. */
export async function _toAuthHyTeacher(screen: Screen, kind = ''): Promise<void> {
  const own = store.getState().hyUser.memberInfo;
  if (isVerified() && !keyValueNotNull(own)) {
    void store.dispatch(getHyUserInfo());
    return toast('数据加载中，请稍候');
  }
  if (isVerified() && isOn(own.is_teacher)) return toast('您已是花艺师');
  const [title, text, ok] = isVerified()
    ? [
        '您尚未完成花艺师认证',
        `只有认证通过的花艺师才可以${kind === 'MyIncome' ? '查看收益' : '上传课程'}哦`,
        '去认证花艺师',
      ]
    : ['您尚未完成实名认证', '请实名认证通过后再进行花艺师认证', '去实名认证'];
  if (!(await screen.confirm({title, text, ok}))) return;
  if (isVerified()) PushToPage('ZurIvAuthPage');
  else PushToPage('V1AuthenticationPage', {status_type: '0'});
}

/** What the platform says about the shop's pictures; {} without a shop. */
export async function _getZqStoreAuditData(): Promise<Row> {
  const store_id = AppLoginInfo?.store_id;
  if (!AppIsLogin || !Number(store_id)) return {};
  const options = {cacheFor: 3600, cacheKey: `store_get_store_audit${store_id}`};
  return (await ask('store_get_store_audit', {store_id}, options)).data ?? {};
}
