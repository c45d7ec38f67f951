/*
 * Plays sharing and the opening of mini programs, with sheets in place of the other apps. The
 * share methods return nothing; the outcome reaches the app through `done`. After a share or a
 * mini program, EventName_OnResume is signalled, as if the app had come back to the front. Copying
 * a link never leaves the app and sends no such signal.
 */
import Clipboard from '@react-native-clipboard/clipboard';
import {EventName_OnResume} from '../../src/host/events';
import type {HostApi} from '../../src/host/HostApi';
import {maskSecrets} from '../../src/util';
import {later} from './later';
import {outcomes} from './outcomes';
import {WECHAT} from './payment';
import {signal} from './signal';
import {ask, showToast, tell} from './surfaces';

const COPY = '6';
const targets: Record<string, string> = {'1': '微信好友', '2': '朋友圈', '3': 'QQ好友', '4': 'QQ空间', '5': '微博'};

async function shareTo(target: string, title: string, text: string, done?: (ok: boolean) => void) {
  // Any preset outcome skips the sheet, and every value but 'shared' counts as not shared. Closing
  // the sheet is the same as cancelling.
  const shared = outcomes.share
    ? outcomes.share === 'shared'
    : await ask<boolean>({
        title: `分享到${target}`,
        text: [title, text].filter(Boolean).join('\n'),
        colour: WECHAT.colour,
        choices: [
          {label: '分享', value: true, main: true},
          {label: '取消', value: false},
        ],
        closed: false,
      });
  later(() => {
    // The caller learns the result before the app hears that it has resumed.
    done?.(shared);
    signal(EventName_OnResume);
  });
}
const openMiniProgram = (text: string) =>
  void tell('微信小程序', `已打开小程序${text && `：${maskSecrets(text)}`}`, WECHAT.colour).then(() =>
    signal(EventName_OnResume),
  );

export const sharingOperations = {
  shareLinkWithUrl(link, _image, code, title, text, done) {
    // Copying is settled here, before `targets` is consulted, because '6' has no entry there.
    if (code !== COPY) return void shareTo(targets[code] ?? '其他应用', title, text, done);
    Clipboard.setString(link);
    showToast('链接已复制到粘贴板');
    later(() => done?.(true));
  },
  share: (_link, _image, code, title, text, _platform, done) =>
    void shareTo(targets[code] ?? '其他应用', title, text, done),
  shareMiniProgram: (_id, _path, _image, _webUrl, title, text, done) =>
    void shareTo('微信好友（小程序）', title, text, done),
  toWeChatMiniProgram: (_name, path) => openMiniProgram(path),
  toZqWxOfficialAccount: () => openMiniProgram('Zinquo 公众号'),
} satisfies Partial<HostApi>;
