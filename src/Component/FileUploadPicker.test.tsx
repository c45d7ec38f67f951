/*
 * Drives the picker by taps and checks both what it draws and what a form would read through its
 * ref. The tests cover sending and removing, the size limit, a lost connection and a refused
 * permission. `app.host` sets how the phone and the server answer, so each test sets those
 * outcomes before the tap that needs them.
 */
import {createRef} from 'react';
import {NativeModules} from 'react-native';
import {type App, onAndroid, openComponent} from '../../test/openApp';
import {AppPMType} from '../host/HostApi';
import {NativeApi} from '../host/NativeApi';
import {isIOS} from '../style/sizes';
import {FileUploadPicker} from './FileUploadPicker';

const picker = createRef<FileUploadPicker>();
const Form = () => <FileUploadPicker ref={picker} />;
const files = () => picker.current!._getFileData().map(({file_name}) => file_name);

/** The member has granted the storage before. */
const openForm = async () => {
  const app = await openComponent(Form);
  // Waits for the grant before any tap, so that adding a file goes straight to the choice of its
  // kind.
  await new Promise<void>(granted => NativeApi.getAppPermisionAuth(AppPMType.ALBUM, () => granted()));
  return app;
};
/** A tap, long enough after the one before. */
const tap = async (app: App, text: string) => {
  await app.wait(0.5);
  await app.press(text);
};
const addVideo = async (app: App, name: string) => {
  await tap(app, '添加文件');
  await tap(app, '视频文件');
  await app.wait(0.5);
  await app.press(`选择${name}.mp4`);
  await tap(app, '确认选择(1)');
  await app.settle();
};

test('files are sent at once; removing one leaves the answer of another in its place', async () => {
  const app = await openForm();
  expect(picker.current?._isUploading()).toBe(false);
  await addVideo(app, 'bouquet');
  await app.settle(250);
  await app.sees('40.00%');
  expect(picker.current?._isUploading()).toBe(true);
  // The first upload has to end here, because a tile offers its removal only once its file is
  // sent.
  await app.wait(1);
  await addVideo(app, 'delivery');
  await app.press('删除第1个文件');
  await app.wait(1);
  // There the album's files are copied.
  expect(files()).toEqual([isIOS() ? expect.stringMatching(/^uploads.*mp4$/) : 'films/delivery.mp4']);

  app.host.outcomes.file = 'sample';
  for (const sound of [2, 3]) {
    await tap(app, '添加文件');
    await tap(app, '音频文件');
    await app.wait(2);
    await app.sees(`上传音视频文件（${sound}/3）`);
  }
  // With three files attached the adding tile is no longer drawn.
  await app.seesNot('添加文件');
  expect(picker.current?._isUploading()).toBe(false);
});

// The limit itself still passes: 20971520 bytes are attached, while one byte more is refused
// although the rounded text also reads 20.00MB.
test.each([
  [20 * 1024 * 1024, '上传音视频文件（1/3）'],
  [20 * 1024 * 1024 + 1, '当前文件为20.00MB,文件大小不能超过20MB'],
  [-1, '文件不存在'],
])('a video of %i bytes: %s', async (size, said) => {
  const app = await openForm();
  const measured = jest.spyOn(NativeModules.ZinquoFiles, 'size').mockResolvedValueOnce(10).mockResolvedValueOnce(size);
  await addVideo(app, 'bouquet');
  await app.sees(said);
  measured.mockRestore();
});

test('a file that the server does not get is taken off again', async () => {
  const app = await openForm();
  await addVideo(app, 'bouquet');
  await app.sees('上传音视频文件（1/3）');
  app.host.setOnline(false);
  await app.wait(1);
  await app.sees('上传音视频文件（0/3）');
});

onAndroid(
  'without the storage permission the settings are offered, but only after a refusal of the phone',
  async () => {
    const app = await openComponent(Form);
    // The first tap declines the app's own question, so no hint at the settings follows; the
    // second accepts it and meets the phone's refusal.
    app.host.outcomes.permission = {2: false};
    await tap(app, '添加文件');
    await tap(app, '暂不使用');
    await app.seesNot('视频文件');
    await tap(app, '添加文件');
    await tap(app, '确认');
    await app.sees('Zinquo需要访问您的存储权限，开启后即可读取并上传音频文件。');
    app.host.outcomes.permission = {2: true};
    await tap(app, '我已了解并前往');
    await tap(app, '添加文件');
    await app.sees('视频文件');
  },
);
