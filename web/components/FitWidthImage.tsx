/*
 * Shows an image at full screen width; no height is passed, as it follows from the picture's
 * proportions.
 */
import {FitWidthImage} from '../../src/Component/FitWidthImage';
import {imageUrl} from '../../src/host/images';
import {toast} from '../../src/host/toast';
import * as s from '../../src/style';

export default [
  {
    title: '宽度固定，高度按图片比例',
    element: (
      <FitWidthImage
        data={imageUrl('shops/21.png')}
        width={s.SCREEN_WIDTH}
        accessibilityLabel="花店门头"
        callback={() => toast('点了图片')}
      />
    ),
  },
];
