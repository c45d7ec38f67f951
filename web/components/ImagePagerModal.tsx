/*
 * Opens the picture viewer by a plain function call, with no element to mount here.
 */
import {showPictures} from '../../src/Component/ImagePagerModal';
import {imageUrl} from '../../src/host/images';
import {toast} from '../../src/host/toast';
import {opens} from '../opens';

/**
 * The start index counts from zero: showPictures(pictures, 1) opens on the lily. slice(1, 2)
 * passes that picture alone, so its index is 0.
 */
const pictures = ['rose-red-11', 'lily-white-9', 'sunflower-6'].map(name => ({url: imageUrl(`flowers/${name}.png`)}));

export default [
  {
    title: '滑动换图，双击或两指放大，点一下关闭',
    element: opens({
      三张图片: () => showPictures(pictures, 1),
      一张图片: () => showPictures(pictures.slice(0, 1)),
      可以更换: () => showPictures(pictures.slice(1, 2), 0, () => toast('更换图片')),
    }),
  },
];
