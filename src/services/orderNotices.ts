import {AppIsLogin, hasShop} from '../globals';
import {NativeApi} from '../host/NativeApi';
import {PushToPage} from '../navigation';
import {PushToNewZinquo, pagesSetting_orderNotice_index} from '../webProjects';
import type {Question} from './appDialog';

/** The way to what a shop wants to be told about; whoever has none is asked to open one. */
export async function openOrderNotices(confirm: (question: Question) => Promise<boolean>): Promise<void> {
  if (!AppIsLogin) return NativeApi.getLoginfo();
  if (hasShop()) return PushToNewZinquo({goPath: pagesSetting_orderNotice_index});
  const text = '请先开通店铺，开通后Zinquo会根据您的个性化设置推送订单。';
  if (await confirm({text, align: 'left', ok: '去开通'})) PushToPage('OpenShopPage', {type: 1});
}
