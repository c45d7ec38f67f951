import {act, fireEvent, render} from '@testing-library/react-native';
import {createRef} from 'react';
import {openApp} from '../../../test/openApp';
import {ISDEBUG, setPhoneValues} from '../../globals';
import {RawStorage} from '../../host/LocalStorage';
import {GoBack} from '../../navigation';
import {DevelopKeyPrompt} from './DevelopKeyPrompt';

test('only the right key opens the settings', async () => {
  const app = await openApp({as: 'receiver'});
  const prompt = createRef<DevelopKeyPrompt>();
  const {getByPlaceholderText, getByText, queryByText} = render(<DevelopKeyPrompt ref={prompt} />);
  const answer = async (key: string) => {
    await act(async () => prompt.current!._show());
    await act(async () => void fireEvent.changeText(getByPlaceholderText('请输入开发密钥'), key));
    await act(async () => void fireEvent.press(getByText('确认')));
    await app.wait(1);
  };
  await answer('');
  expect(queryByText('确认')).toBeTruthy();
  await answer('guess');
  expect(app.host.surfaces.get().toast?.text).toBe('密钥不正确请联系开发人员');
  expect(app.route).toBe('TabBarPage');
  await answer('zinquo-dev');
  expect(app.route).toBe('DevelopSettingPage');
});

test('other servers need another login', async () => {
  const app = await openApp({as: 'receiver', route: 'DevelopSettingPage'});
  await app.sees('测试环境');
  await act(async () => void fireEvent(app.screen.getByLabelText('测试环境'), 'valueChange', true));
  await app.wait(1);
  expect([ISDEBUG, app.host.currentLogin()]).toEqual([true, null]);
  setPhoneValues({ISDEBUG: false, IS_MINI_PREVIEW: false});
});

test('a tried jump stands once in the history, the last one first', async () => {
  const app = await openApp({as: 'receiver', route: 'DevelopSettingPage'});
  for (const code of ['4006', '3001', '4006']) {
    await app.type('跳转代码', code);
    await app.press('跳转');
    await app.wait(1);
    await act(async () => GoBack());
    await app.wait(1);
  }
  await app.press('历史记录');
  const rows = app.screen.getAllByText(/^(4006|3001) /).map(row => String(row.props.children).slice(0, 4));
  expect(rows).toEqual(['4006', '3001']);
  for (const torn of ['[{"act":"40', '{"act":"4006"}', '[null]']) {
    await RawStorage.setItem('DEVELOP_HISTORY_LIST', torn);
    await app.open('DevelopSettingPage');
    await app.tap('历史记录');
    await app.sees('跳转记录');
  }
});
