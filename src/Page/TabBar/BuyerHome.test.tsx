/*
 * Checks that a buyer whose requests fail at the start sees a message and gets past it by
 * reloading.
 */
import {platform} from '../../../standin/platform';
import {openApp} from '../../../test/openApp';

test('buyers whose store pages cannot be reached can try again', async () => {
  const app = await openApp({
    tabs: true,
    as: 'buyer',
    world() {
      platform.weather.mode = 'failing';
    },
  });
  await app.sees('暂时打不开花店页面');
  platform.weather.mode = 'fine';
  await app.press('重新加载');
  await app.seesNot('首页');
});
