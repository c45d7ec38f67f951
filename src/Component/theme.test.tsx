/*
 * Checks that a button takes its gradient from the theme of its surroundings. `fillOf` finds the
 * colour actually drawn, and the tests compare it with the two theme colours, first on one page
 * opened with different parameters, then in a question raised from the main tabs.
 */
import {act} from '@testing-library/react-native';
import {StyleSheet} from 'react-native';
import {type App, openApp} from '../../test/openApp';
import {store} from '../store';
import {changeUserType} from '../store/zqData';
import * as s from '../style';

/** What the button with this text is filled with. */
const fillOf = (app: App, text: string) => {
  let node: {props: {style?: object}; parent: unknown} | null = app.screen.getByText(text);
  // Climbs from the text towards the root, and the nearest gradient wins. Without one the result
  // is '', in which no colour is found, so the expectation fails.
  while (node) {
    const style = StyleSheet.flatten(node.props.style) as {experimental_backgroundImage?: string} | undefined;
    if (style?.experimental_backgroundImage) return style.experimental_backgroundImage;
    node = node.parent as typeof node;
  }
  return '';
};

test('buttons and questions wear the colours of the screen they stand on, the main tabs those of the member', async () => {
  const app = await openApp({as: 'receiver', route: 'ComplaintReportPage'});
  expect(fillOf(app, '提交举报')).toContain(s.colorTheme);
  await app.open('ComplaintReportPage', {platformType: 2});
  expect(fillOf(app, '提交举报')).toContain(s.colorHcTheme);

  const newcomer = await openApp({as: 'newShop', tabs: true});
  // The member type changes after the tabs are open, so the question has to follow the store as it
  // is now.
  await act(async () => void store.dispatch(changeUserType('SUPPLIER')));
  await newcomer.press('发布');
  await newcomer.tap('发布商品');
  expect(fillOf(newcomer, '去认证')).toContain(s.colorHcTheme);
});
