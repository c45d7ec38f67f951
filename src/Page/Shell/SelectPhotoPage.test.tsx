/*
 * Tests the rules of choice on `MediaChoice` alone, then the whole picker inside the running app.
 * The first group calls `toggle` directly and compares its refusal text and the resulting items.
 * The later tests open `SelectPhotoPage`, tap by visible text or label, and watch what reaches
 * `callback` and `pageback`. Their steps build on each other, so the order of taps decides the
 * expected numbers and names.
 */
import {NativeModules} from 'react-native';
import {type App, onAndroid, openApp} from '../../../test/openApp';
import type {PickedMedia} from '../../model/pickedMedia';
import {PushToPage} from '../../navigation';
import {MediaChoice, type MediaLimits} from './MediaChoice';

/** A tap, long enough after the one before. */
const tap = async (app: App, text: string) => {
  await app.wait(1);
  await app.press(text);
};
const photo = (url: string): PickedMedia => ({url, type: 'image/jpeg'});
/**
 * `bytes` is the length of the padding, so a video's size can be set from its address alone. The
 * address text counts too: 'v' with 1 + MB bytes of padding carries MB + 2 characters, just over a
 * limit of 1 MB.
 */
const video = (url: string, seconds = 10, bytes = 10): PickedMedia => ({
  url: `data:video/mp4,${url}${'x'.repeat(bytes)}`,
  type: 'video/mp4',
  playableDuration: seconds,
});
const MB = 1024 * 1024;

describe('what may be chosen', () => {
  const [a, b, c] = ['a', 'b', 'c'].map(photo);
  // An empty refusal means the item must be added. In the first case a `limitCount` of 0 falls
  // back to nine, so eight photos and one more still fit.
  const cases: [why: string, limits: MediaLimits, chosen: PickedMedia[], next: PickedMedia, refusal: string][] = [
    ['no count means nine', {limitCount: 0}, 'abcdefgh'.split('').map(photo), photo('i'), ''],
    ['the tenth', {}, 'abcdefghi'.split('').map(photo), photo('j'), '最多只能选中9张照片'],
    ['a video beside a photo', {}, [a], video('v'), '最多只能选中1个视频'],
    ['a photo beside a video', {limitCount: 2}, [video('v')], a, ''],
    ['both counted together', {limitCount: 2, isMergeSelect: true}, [a, b], video('v'), '照片和视频最多只能选2个'],
    ['a size given as text', {limitVideoSize: '1'}, [], video('v', 10, 1 + MB), '视频大小不能超过1M'],
    ['a limit above the largest', {limitVideoSize: 150}, [], video('v'), '视频大小不能超过100M'],
    ['exactly as long as allowed', {limitDuration: 600}, [], video('v', 600), ''],
    ['a second longer', {limitDuration: 600}, [], video('v', 601), '视频时长不能超过600秒'],
  ];
  test.each(cases)('%s', async (_, limits, chosen, next, refusal) => {
    const choice = new MediaChoice(limits, chosen);
    expect(await choice.toggle(next)).toBe(refusal);
    expect(choice.items).toHaveLength(chosen.length + (refusal ? 0 : 1));
  });

  // Removing b moves c from 3 to 2, so the film gets 3. Both film toggles start before its file is
  // measured; the second finds the address already being checked and adds nothing.
  test('taking one out closes the gap, and a video tapped twice while its file is read counts once', async () => {
    const choice = new MediaChoice({isMergeSelect: true}, [a, b, c]);
    await choice.toggle(b);
    const film = video('v');
    await Promise.all([choice.toggle(film), choice.toggle(film)]);
    expect(choice.items.map(({url, sortNum}) => [url, sortNum])).toEqual([
      ['a', 1],
      ['c', 2],
      [film.url, 3],
    ]);
  });
});

// Sunflower and rose fill the limit of two, so lily is refused. Removing the first item takes
// sunflower out, and lily is then chosen in the preview, which leaves rose first and lily second.
test('photos are handed over once, in the order of choice, after the album has closed', async () => {
  const told: unknown[] = [];
  const app = await openApp({
    as: 'receiver',
    route: 'SelectPhotoPage',
    params: {
      limitType: 'Photos',
      limitCount: 2,
      // The route is recorded at the moment of the call, which proves that the picker has already
      // gone. A wrong call of `pageback` would add 'left' to the same list.
      callback: (type, items) => told.push(app.route, type, ...items.map(({name}) => name)),
      pageback: () => told.push('left'),
    },
  });
  await tap(app, '选择sunflower-6.png');
  await tap(app, '选择rose-red-11.png');
  await tap(app, '选择lily-white-9.png');
  await app.sees('最多只能选中2张照片');
  await tap(app, '移除第1项');
  await tap(app, '查看lily-white-9.png');
  await app.at('ImageVideoPreviewPage');
  await tap(app, '选择');
  await tap(app, '返回');
  await tap(app, '确认选择(2)');
  await app.wait(1);
  expect(told).toEqual(['TabBarPage', 'image/jpeg', 'rose-red-11.png', 'lily-white-9.png']);
});

// The second round makes the reading fail. The item must still arrive, without `base64Data`, and
// the loading sign must be gone in both rounds.
test('the contents come along when asked for, and the items without them when a file is gone', async () => {
  const read = jest.spyOn(NativeModules.ZinquoFiles, 'readBase64');
  for (const fails of [false, true]) {
    const told: (string | undefined)[] = [];
    read.mockImplementation(async () => (fails ? Promise.reject(new Error()) : 'QUJD'));
    const app = await openApp({
      as: 'receiver',
      route: 'SelectPhotoPage',
      params: {
        selectImages: [photo('a')],
        isNeedBase64: true,
        callback: (_, items) => told.push(...items.map(({base64Data}) => base64Data)),
      },
    });
    await tap(app, '确认选择(1)');
    await app.wait(1);
    expect(told).toEqual([fails ? undefined : 'data:image/png;base64,QUJD']);
    expect(app.host.surfaces.get().hud).toBeUndefined();
  }
  read.mockRestore();
});

test('a refused album leaves the camera, and opens once the settings allow it', async () => {
  const app = await openApp();
  Object.assign(app.host.outcomes, {permission: {1: true, 2: false}, camera: 'data:image/png;base64,QUJD'});
  const pageback = jest.fn();
  PushToPage('SelectPhotoPage', {limitType: 'Photos', pageback});
  await app.sees(/^请允许Zinquo访问您的相册/);
  await tap(app, '拍摄');
  await app.sees('确认选择(1)');
  // The permission changes before the member goes to the settings, so the picker finds the album
  // open on return. The photo taken earlier stays chosen, which makes the rose the second item.
  app.host.outcomes.permission = {2: true};
  await tap(app, '去开启权限');
  await tap(app, '选择rose-red-11.png');
  await app.sees('确认选择(2)');
  expect(pageback).not.toHaveBeenCalled();
  await tap(app, '返回');
  await app.wait(1);
  expect(pageback).toHaveBeenCalledTimes(1);
});

// Declining the settings prompt must leave the member in the picker with nothing chosen.
onAndroid('a refused camera leads to the settings', async () => {
  const app = await openApp();
  app.host.outcomes.permission = {1: false, 2: true};
  PushToPage('SelectPhotoPage', {limitType: 'Photos'});
  await tap(app, '拍摄');
  await app.sees('Zinquo需要访问您的相机及录音权限，开启后即可使用拍摄照片和视频功能。');
  await tap(app, '暂不使用');
  await app.sees('确认选择(0)');
});
