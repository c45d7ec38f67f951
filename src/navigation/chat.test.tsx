/*
 * Follows `chatWithData` through its three outcomes: the phone's own chat, a refusal and the web
 * chat. The login decides which one comes, so each part logs in first.
 */
import {logIn} from '../../test/logIn';
import {openApp} from '../../test/openApp';
import {webViews} from '../../test/webView';
import {AppLoginInfo} from '../globals';
import {getUrlQuery, readJson} from '../util';
import {chatWithData} from './chat';

test('the owner chats on the phone, staff on the web, and others not at all', async () => {
  const owner = await openApp({as: 'receiver'});
  chatWithData('zq_10002', '纸鸢三月花礼');
  await owner.sees('纸鸢三月花礼');
  expect(owner.route).toBe('TabBarPage');

  const app = await openApp({as: 'deliverer'});
  logIn({...AppLoginInfo, account_menu: '{}'});
  chatWithData('10002', '纸鸢');
  await app.sees('您暂无该功能权限，请联系主账号开通');
  // The key alone grants the right, even with null as its value.
  logIn({...AppLoginInfo, account_menu: '{"im_msg": null}'});
  for (const id of ['zq_10002', 10002]) {
    chatWithData(id, '纸鸢&三月');
    // Outlasts the 500 ms in which `singlePress` would drop the second push.
    await app.settle(600);
    const {paramObj} = getUrlQuery(webViews.at(-1)!.url);
    expect(readJson(paramObj)).toMatchObject({conversationName: 'zq_10002', myIMid: 'zq_10001', chatName: '纸鸢&三月'});
  }
});
