/*
 * Runs the app against a simulated world and checks what the academy holds after profile edits,
 * the end of a renewal and a repeated application.
 */
import {openApp} from '../../../../test/openApp';

test('a florist’s new name and picture go out together, and only what is new', async () => {
  const app = await openApp({as: 'florist', route: 'ZurIvEditUserPage'});
  // Looked up anew at each call, so the checks after saving see the current entry; the old values
  // are taken out beforehand.
  const profile = () => app.world.academy_profiles.find(({member_id}) => member_id === '10005')!;
  const {home_img, avatar} = profile();
  app.host.outcomes.album = [`${app.platform.pictureBase}flowers/lily-white-9.png`];
  await app.tap('昵称');
  await app.type('请输入用户名', '林 栀');
  await app.tap('保存');
  await app.sees('昵称只能由文字、数字、字母组成，不支持输入符号！');
  await app.type('请输入用户名', '林栀');
  // This one only hands the name back; the later 保存, on the profile page, sends it with the
  // picture.
  await app.tap('保存');
  await app.wait(1);
  await app.tap('头像');
  await app.wait(1);
  await app.tap('保存');
  await app.sees('保存成功');
  // No card was chosen, so `home_img` must be unchanged.
  expect(profile()).toMatchObject({name: '林栀', home_img});
  expect(profile().avatar).not.toBe(avatar);
});

test('a renewal that was ended beside the agreement is off in the menu too', async () => {
  const app = await openApp({
    as: 'florist',
    route: 'HyMineView',
    world: ({academy_vips}) => {
      // `until` is in seconds, here almost 28 hours ahead.
      academy_vips.push({member_id: '10005', plan: '1', until: Date.now() / 1000 + 99_999, auto: true});
    },
  });
  const isOn = () => app.isOn('VIP连续包月');
  const openMenu = async () => {
    await app.tap('菜单');
    await app.wait(1);
  };
  await openMenu();
  expect(isOn()).toBe(true);
  await app.tap('会员服务协议');
  await app.wait(1);
  await app.tap('取消连续包月');
  await app.tap('确定');
  await app.sees('取消成功');
  await app.tap('返回');
  await app.wait(1);
  await openMenu();
  expect(isOn()).toBe(false);
});

test('who was refused applies again with the works that the academy keeps', async () => {
  const works = ['flowers/peony-pink-9', 'uploads/wedding.mp4'];
  const app = await openApp({
    as: 'florist',
    route: 'ZurIvAuthPage',
    world: ({florists}) => {
      const {profile, ...florist} = florists.find(({member_id}) => member_id === '10005')!;
      Object.assign(florist, {review: 'refused', works});
      // Refills the same array in place, leaving this florist as the only entry, which is why
      // `florists[0]` is checked below.
      florists.splice(0, florists.length, {...florist, profile: {...profile, sex: '1', avatar: 'avatars/1'}});
    },
  });
  await app.tap('重新申请');
  await app.sees('提交成功，请等待审核');
  expect(app.world.florists[0]).toMatchObject({review: 'review', works});
});
