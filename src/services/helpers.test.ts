/*
 * Checks the shared helpers against a simulated phone, server and store. Pure functions are tested
 * by tables of input and result; the others run in an opened app, often logged in as a certain
 * kind of member. What the phone will answer is written to the host's outcomes before the helper
 * needs it, and the test then reads the result, the toast or the current page. Helpers that wait
 * for a dialog are started without await, because the test itself has to press the button that
 * lets them go on.
 */
import {Linking} from 'react-native';
import {host} from '../../standin/host';
import {album} from '../../standin/host/album';
import {keepBlob} from '../../standin/host/blobs';
import {json} from '../../standin/host/network';
import {phoneFiles} from '../../standin/host/phoneFiles';
import {onAndroid, openApp, people} from '../../test/openApp';
import {isHyOrg} from '../globals';
import {addListener, EventName_ChangeHyIdentityListener} from '../host/events';
import {hy_api_url} from '../host/settings';
import {topRoute} from '../navigation';
import {getPublicImUrl} from '../navigation/chat';
import {store} from '../store';
import {patchUserInfo} from '../store/member';
import {updateUserCenterData} from '../store/zqData';
import {isIOS} from '../style/sizes';
import {getAdvUrlWithType} from './adverts';
import {calculateFileSize, checkStoragePermission, FileChooser, getMimeType} from './files';
import {openCameraWithCrop, saveImageUrl, saveImageUrlSync, selectImagePick, uploadImage} from './media';
import {changeIdentity, checkText, getAddPriceNum, getHcOfferIsAuthZqStore, getNKStoreInfo} from './member';
import {isInstallPayWay, PushToDeposit, showNoPayPassDialog} from './payment';
import {ensurePermission} from './permissions';
import {callMobile, getLivingBody, regexPhoneMobile} from './phone';
import {reminderMemory} from './reminders';
import {getImageUrl} from './uploads';

/**
 * Read anew at each call, since saving a picture changes which one comes first.
 */
const photo = () => album()[0]!;
const toast = () => host.surfaces.get().toast?.text;

// Spaces go, and an extension after a mobile number is set off by a comma, whichever of the three
// separators was typed. The hyphen of a landline number stays.
test.each([
  ['138 0000 0000', '13800000000'],
  ['17012345678转1234', '17012345678,1234'],
  ['17012345678_1234', '17012345678,1234'],
  ['17012345678-1234', '17012345678,1234'],
  ['0571-88886666', '0571-88886666'],
  [null, ''],
])('dials %s', (typed, number) => expect(regexPhoneMobile(typed)).toBe(number));

test.each([
  ['照片.JPG', 'image/jpeg'],
  ['a.b/读我', 'application/octet-stream'],
  ['账单.xlsx', 'application/vnd.openxmlformats-officedocument.spreadsheetml.sheet'],
])('%s', (name, type) => expect(getMimeType(name)).toBe(type));

// The mark belongs to the query, so it goes before the fragment and is joined with & when a query
// exists. An empty address stays empty.
test.each([
  ['https://a.example/x', 'https://a.example/x?advType=home_menu'],
  ['https://a.example/x?y=1#part', 'https://a.example/x?y=1&advType=home_menu#part'],
  ['', ''],
])('marks %s', (url, marked) => expect(getAdvUrlWithType(url, 'home_menu')).toBe(marked));

test('a phone that cannot dial says the number', async () => {
  await openApp();
  host.outcomes.missingApps = ['tel:'];
  await callMobile('13800000000');
  expect([toast(), host.openedLinks]).toEqual(['您的设备不支持该功能，请手动拨打 13800000000', []]);
});

test('files are measured as the phone has them', async () => {
  // Measured at the same time, as several videos may be. The index that map passes along is
  // ignored, because the function takes one argument.
  const answers = await Promise.all(
    ['', 'content://gone', keepBlob(new Blob([]), '0'), keepBlob(new Blob([new Uint8Array(1536)]), '1')].map(
      calculateFileSize,
    ),
  );
  // The missing file fails at different steps: iOS already fails to copy it, while Android finds
  // out when asking for the size. The last one holds 1536 bytes, and 1536 / 1024 gives 1.50KB.
  expect(answers).toMatchObject([
    {status: false, data: '文件路径不能为空'},
    {status: false, data: isIOS() ? '获取文件路径失败' : '文件不存在'},
    {status: false, data: '获取文件大小失败'},
    {status: true, data: {size: 1536, sizeStr: '1.50KB'}},
  ]);
});

test('a document is taken up to its size', async () => {
  await openApp();
  const failed = jest.fn();
  host.outcomes.file = 'sample';
  expect(await FileChooser.pickerSingleFile('PDF')).toMatchObject({status: true, data: {name: '电子发票.pdf'}});
  // One byte more than 10 * 1024 * 1024, the smallest size that is refused.
  host.outcomes.file = keepBlob(new Blob([new Uint8Array(10485761)]), 'large.pdf');
  await FileChooser.pickerSingleFile('PDF', undefined, failed);
  host.outcomes.file = '';
  await FileChooser.pickerSingleFile('AUDIO', undefined, failed);
  // The cast gets an unsupported kind past the type, to reach the check made at run time.
  await FileChooser.pickerSingleFile('ZIP' as never, undefined, failed);
  expect(failed.mock.calls).toEqual([
    [{status: false, code: 'FILE_SIZE_LIMIT', message: '文件大小不能超过10MB'}],
    [{status: false, code: 'CANCELLED', message: ''}],
    [{status: false, code: 'UNKNOWN', message: '不支持的文件类型: ZIP'}],
  ]);
});

test('pictures come from camera and album, and go there', async () => {
  const app = await openApp();
  host.outcomes.permission = {1: false, 2: true};
  expect(await openCameraWithCrop()).toBeNull();
  expect(toast()).toBe('未获取到相机权限，请开启后重试');
  await app.wait(3);
  host.outcomes.album = [];
  const cancelled = selectImagePick();
  host.outcomes.album = [photo().url];
  // The cancelled pick is not awaited by itself; the race shows that the later one answers without
  // waiting for it.
  expect(await Promise.race([cancelled, selectImagePick()])).toMatchObject({path: photo().url});

  await saveImageUrl('https://a.example/qr.png');
  // The saved picture is now the first of the album.
  expect([toast(), photo().url]).toEqual(['保存成功', 'https://a.example/qr.png']);
  host.setOnline(false);
  const failed = jest.fn();
  await saveImageUrl('https://a.example/2.png', undefined, failed);
  expect(failed.mock.calls).toEqual([['保存失败，请检查网络']]);
  // Here failure is a plain false, where the other function reports through its callback.
  expect(await saveImageUrlSync('https://a.example/2.png')).toBe(false);
});

// Android only, since on iOS the storage check answers 1 without asking anybody.
onAndroid('the member is asked before a permission, and shown the way after a refusal', async () => {
  const app = await openApp({as: 'receiver'});
  host.outcomes.permission = {2: false, 4: false};
  const declined = checkStoragePermission();
  await app.press('暂不使用');
  expect(await declined).toBe(0);
  await app.wait(1);
  const refused = checkStoragePermission();
  await app.press('确认');
  // The member agreed and the phone then refused, which gives -1 and not the 0 of the declined
  // question above.
  expect(await refused).toBe(-1);
  const located = ensurePermission(4, '需要您的位置');
  await app.sees('需要您的位置');
  // The permission is granted while the dialog is still open. The pending call nevertheless
  // answers false for its own attempt, and only the next call sees the change.
  host.outcomes.permission = {4: true};
  await app.wait(1);
  await app.press('我已了解并前往');
  expect(await located).toBe(false);
  expect(await ensurePermission(4)).toBe(true);
});

test('pictures for the academy that do not arrive leave the list shorter', async () => {
  await openApp({as: 'florist'});
  expect(await getImageUrl([photo(), photo()])).toHaveLength(2);
  // Counts uploads so that just the second is refused. The two others keep their order and leave
  // no gap: kept/1, kept/3.
  let turn = 0;
  host.serve(`${hy_api_url}hy_upload_upload`, () =>
    json(++turn === 2 ? {code: 0, msg: '图片太大'} : {code: 1, data: {img: {dir_path: `kept/${turn}`}}}),
  );
  expect(await getImageUrl([photo(), photo(), photo()])).toEqual(['kept/1', 'kept/3']);
  // The waiting sign must be gone although one upload failed.
  expect([toast(), host.surfaces.get().hud]).toEqual(['图片太大', undefined]);
  // Uploading must leave the member's own picture on the phone.
  expect(await phoneFiles.size(photo().url)).toBeGreaterThan(0);
  expect(await uploadImage(photo())).toMatchObject({code: 1});
  host.setOnline(false);
  // A single upload rejects when offline, unlike the list above, which drops what did not arrive.
  await expect(uploadImage(photo())).rejects.toThrow('上传失败');
});

test('the academy role changes only when the academy agrees', async () => {
  const app = await openApp({as: 'florist'});
  await app.wait(1);
  const heard = jest.fn();
  const listening = addListener(EventName_ChangeHyIdentityListener, heard);
  // The elements are evaluated from left to right, so the role and the calls are read after the
  // change has been answered. The role is a live import and shows its present value.
  expect([await changeIdentity(2), isHyOrg, heard.mock.calls.length]).toEqual([false, false, 0]);
  host.logIn(people.school.member);
  await app.wait(1);
  // Events heard up to and during the login must not count towards the one expected from the
  // change.
  heard.mockClear();
  expect(await changeIdentity(1)).toBe(true);
  expect(heard).toHaveBeenCalledTimes(1);
  listening.remove();
});

// A known code gets a sentence of its own; another one is quoted within a general message.
test.each([
  ['222351', '身份证号与姓名不匹配'],
  ['500', 'AI认证失败，错误码：500'],
])('face check %s', async (code, msg) => {
  host.outcomes.face = code;
  expect(await getLivingBody()).toMatchObject({status: false, msg});
});

test('what other areas ask of the member and the shop', async () => {
  const app = await openApp({as: 'receiver'});
  expect(await getAddPriceNum()).toEqual({
    can_add_price_num: expect.stringMatching(/^(-1|\d+)$/),
    deduction_proportion: '2',
  });
  // The answer is the offending part of the text, not the whole of it, and is empty when nothing
  // is found.
  expect([await checkText('代开发票找我'), await checkText('红玫瑰')]).toEqual(['代开发票', '']);
  expect(await getNKStoreInfo()).toMatchObject({status: true});
  // Numbers and texts are mixed on purpose of the check: 1 and '1' both count as a completed step.
  const steps = {is_complete: 1, is_card: '1', is_business: '1', is_security: '1'};
  void store.dispatch(updateUserCenterData(steps));
  expect(getHcOfferIsAuthZqStore()).toBe(true);
  // One open step is enough to fail, and so is a record without any of the fields.
  for (const record of [{...steps, is_security: '0'}, {}]) {
    void store.dispatch(updateUserCenterData(record));
    expect(getHcOfferIsAuthZqStore()).toBe(false);
  }

  store.dispatch(patchUserInfo({store_id: '', avatar: ''}));
  // The & in the nickname would cut the parameter short if it were not encoded. The member's
  // avatar was emptied above, yet the link must still carry some picture.
  const chat = new URL(getPublicImUrl(false, {userProfile: {userID: 'zq_5', nick: '周 & 禾'}}));
  expect(JSON.parse(chat.searchParams.get('paramObj')!)).toMatchObject({
    myIMid: 'zq_10001',
    conversationName: 'zq_5',
    chatName: '周 & 禾',
    myAvatar: expect.stringMatching(/./),
  });
  PushToDeposit();
  expect(topRoute()).toMatchObject({name: 'V2DepositPage', params: {isSupplier: '0'}});

  await app.wait(1);
  void showNoPayPassDialog();
  await app.press('去设置');
  await app.at('PasswordSetPage');
  host.logOut();
  await app.wait(1);
  // Compared exactly, so after the logout the answer holds nothing besides its status.
  expect(await getNKStoreInfo()).toEqual({status: false});
});

test('a method of payment needs its app', async () => {
  host.outcomes.missingApps = ['weixin:'];
  // Only the method that needs the missing app is turned down; paying from the balance needs none.
  expect(await Promise.all(['all_wxpay', 'ws_alipay', 'predeposit'].map(code => isInstallPayWay(code)))).toEqual([
    false,
    true,
    true,
  ]);
  expect(toast()).toBe('请先安装微信App');
  // When the phone cannot say whether the app is there, the method counts as available. The
  // rejection applies to one call only.
  jest.spyOn(Linking, 'canOpenURL').mockRejectedValueOnce(new Error('not declared'));
  expect(await isInstallPayWay('wxpay')).toBe(true);
});

test('a reminder comes once a day, and a silenced one after 30 days', async () => {
  await openApp();
  const memory = reminderMemory('test_reminder');
  // Moves the clock without running timers; 86400000 milliseconds make a day.
  const days = (count: number) => jest.setSystemTime(Date.now() + count * 86400000);
  expect(await memory.isDue()).toBe(true);
  await memory.shown();
  expect(await memory.isDue()).toBe(false);
  days(1);
  expect(await memory.isDue()).toBe(true);
  await memory.silence();
  days(29);
  expect(await memory.isDue()).toBe(false);
  // Together with the 29 days this makes 30.1 since the silencing, just past the limit.
  days(1.1);
  expect(await memory.isDue()).toBe(true);
});
