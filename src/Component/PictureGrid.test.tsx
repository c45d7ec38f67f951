import {act} from '@testing-library/react-native';
import {createRef, useState} from 'react';
import {NativeModules} from 'react-native';
import {type App, openComponent} from '../../test/openApp';
import type {UploadedImage} from '../host/HostApi';
import {type Picture, PictureGrid} from './PictureGrid';

type Done = (uploaded?: UploadedImage[]) => void;
/**
 * By file name; trying a file again replaces its callback, so `ends` answers the latest attempt.
 */
const uploads: Record<string, Done> = {};
const grid = createRef<PictureGrid>();
let held: Picture[] = [];

const Form = ({byHost}: {byHost?: boolean}) => {
  const [pictures, setPictures] = useState<Picture[]>([{url: 'old', name: 'old'}]);
  // Lets the tests read what `onChange` brought about without looking into the component.
  held = pictures;
  return <PictureGrid ref={grid} pictures={pictures} max={6} byHost={byHost} onChange={setPictures} />;
};
const names = () => held.map(({name}) => name).join(' ');

/** A tap, long enough after the one before. */
const tap = async (app: App, text: string) => {
  await app.wait(1);
  await app.press(text);
};
const flowers = ['rose-red-11', 'rose-champagne-19', 'sunflower-6', 'lily-white-9', 'tulip-pink-20'];
/**
 * With `ok` false the answer is undefined, which the grid takes for a failed upload.
 */
const ends = (flower: string, ok = true) =>
  act(async () => uploads[`${flower}.png`]?.(ok ? [{url: `there/${flower}`, name: flower}] : undefined));

let hold: jest.ReplaceProperty<unknown>;
beforeEach(() => {
  const uploadPhotos = ([{file_name}]: {file_name: string}[], done: Done) => {
    uploads[file_name] = done;
  };
  // Only `uploadPhotos` is caught; other names are still read from the host that was there before.
  hold = jest.replaceProperty(
    NativeModules,
    'NativeApi',
    new Proxy(NativeModules.NativeApi, {get: (host, name) => (name === 'uploadPhotos' ? uploadPhotos : host[name])}),
  );
});
afterEach(() => hold.restore());

test('one of five uploads fails and is tried again; whatever ends first, the order of choice stays', async () => {
  const app = await openComponent(Form);
  await tap(app, '添加图片');
  for (const flower of flowers) await app.press(`选择${flower}.png`);
  await app.press('选择hydrangea-blue-5.png');
  // One old picture out of `max` 6 leaves room for 5, so the sixth choice is refused.
  await app.sees('最多只能选中5张照片');
  await tap(app, '确认选择(5)');
  expect(grid.current?.unsent()).toBe('图片上传中，请稍后');

  await ends('sunflower-6');
  // Two in one go, before the form draws again.
  await act(async () => {
    uploads['tulip-pink-20.png']([{url: 'there/tulip', name: 'tulip-pink-20'}]);
    // The grid must add this to the list it has just told the form; starting from the props, not
    // yet drawn anew, would lose the tulip.
    uploads['rose-red-11.png']([{url: 'there/rose', name: 'rose-red-11'}]);
  });
  await ends('lily-white-9', false);
  await app.sees('图片上传失败，点击图片重新上传');
  // Removed while it is still on its way: its answer comes too late.
  await tap(app, '删除第3张图片');
  // Removing took its turn out of `waits`, so this success must not bring the picture back.
  await ends('rose-champagne-19');
  expect(grid.current?.unsent()).toBe('图片上传失败，点击图片重新上传');
  expect(names()).toBe('old rose-red-11 sunflower-6 tulip-pink-20');

  await tap(app, '重新上传第4张图片');
  await ends('lily-white-9');
  expect(grid.current?.unsent()).toBe('');
  // The lily was fourth of the five chosen and goes back between sunflower and tulip, though it
  // arrived last.
  expect(names()).toBe('old rose-red-11 sunflower-6 lily-white-9 tulip-pink-20');
  await tap(app, '删除第1张图片');
  expect(names()).toBe('rose-red-11 sunflower-6 lily-white-9 tulip-pink-20');
});

test('the phone may choose and upload by itself', async () => {
  const app = await openComponent(() => <Form byHost />);
  const {pictureBase} = app.platform;
  app.host.outcomes.album = flowers.slice(0, 2).map(flower => `${pictureBase}flowers/${flower}.png`);
  await tap(app, '添加图片');
  await app.settle(100);
  expect(names()).toBe('old flowers/rose-red-11 flowers/rose-champagne-19');
});
