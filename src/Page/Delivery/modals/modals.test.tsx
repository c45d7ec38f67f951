/*
 * Drives two dialogs by what a member taps and sees. The first test leads one confirmation through
 * a dismissal, a failed request and a successful one; the second opens the choice of mode for
 * three kinds of platform and collects the answers.
 */
import {act} from '@testing-library/react-native';
import {createRef} from 'react';
import {Text} from 'react-native';
import {seeded} from '../../../../standin/platform/orders/seeded';
import {openComponent} from '../../../../test/openApp';
import {useDialogs} from '../../../Component/Acting';
import {PlatformBindModeModal} from '../platforms/PlatformBindModeModal';
import {JOINED, OWN} from '../platforms/records';
import {ConfirmPostModal} from './ConfirmPostModal';

test('a confirmation stays after a failure, and tells its screen a second after the success', async () => {
  const modal = createRef<ConfirmPostModal>();
  const app = await openComponent(() => <ConfirmPostModal ref={modal} />);
  app.host.logIn('10001');
  const callback = jest.fn();
  const fields = {order_id: seeded.readyToSend, tip: '确定删除订单？', url: 'delivery/del' as const, callback};
  const show = () => act(async () => modal.current?.show(fields));
  await show();
  // No button: closed without a word to the servers.
  await app.tap('确定删除订单？');
  await app.seesNot('确定删除订单？');
  await show();
  app.platform.weather.mode = 'failing';
  await app.tap('确认');
  await app.sees('服务器开小差了，请稍后再试');
  app.platform.weather.mode = 'fine';
  // The dialog has kept its fields after the failure, so the same button sends again without
  // another `show`.
  await app.tap('确认');
  await app.sees('操作成功');
  expect(callback).not.toHaveBeenCalled();
  // This tap falls into the second between success and closing; the single call counted below
  // shows that it does not lead to another `callback`.
  await app.tap('确认');
  await app.wait(1);
  expect(callback).toHaveBeenCalledTimes(1);
  await app.seesNot('确定删除订单？');
  expect(app.world.couriers.some(({order_id}) => order_id === seeded.readyToSend)).toBe(false);
});

const chosen: unknown[] = [];
const Platforms = () => {
  const {dialog} = useDialogs();
  // Joint delivery alone preselects JOINED; an own account that is already authorised, or no joint
  // delivery, preselects OWN.
  return [{is_juhe: '1'}, {is_juhe: '1', own_status: '1'}, {is_juhe: '0'}].map((ways, at) => {
    const entry = {name: 'uu', name_cn: 'UU', url: 'own', ...ways};
    const ask = async () => chosen.push(await dialog(PlatformBindModeModal, {entry}));
    return <Text key={at} onPress={ask}>{`授权${at}`}</Text>;
  });
};
test('a platform is first offered in the way that it can be used', async () => {
  const app = await openComponent(Platforms);
  for (const at of [0, 1, 2]) {
    await app.tap(`授权${at}`);
    await app.tap('下一步');
    await app.wait(1);
  }
  expect(chosen).toEqual([JOINED, OWN, OWN]);
});
