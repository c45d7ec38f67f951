import {createRef} from 'react';
import {Text} from 'react-native';
import {openComponent} from '../../../test/openApp';
import {Acting} from '../Acting';
import {ModalCard} from '../ModalCard';
import {SheetModal} from '../SheetModal';
import type {Answers} from './Opened';

const Price = ({order, answer}: {order: string} & Answers<number>) => (
  <ModalCard>
    <Text onPress={() => answer(18)}>{`${order}加价`}</Text>
  </ModalCard>
);

const heard: unknown[] = [];
class Screen extends Acting {
  private sheet = createRef<SheetModal>();
  private askPrice = async () => heard.push(await this.dialog(Price, {order: '玫瑰'}));
  private askWay = async () => heard.push(await this.oneOf('照片', ['拍照', {value: '相册', label: '从相册选择'}]));
  render = () => (
    <>
      <Text onPress={this.askPrice}>问价</Text>
      <Text onPress={() => this.sheet.current?.show()}>打开</Text>
      <SheetModal ref={this.sheet}>
        <Text onPress={this.askWay}>换照片</Text>
      </SheetModal>
    </>
  );
}

test('a dialog opens with what it is about, closes, and then gives its answer; from a sheet it shows above it', async () => {
  const app = await openComponent(Screen);
  await app.tap('问价');
  await app.tap('玫瑰加价');
  await app.seesNot('玫瑰加价');
  await app.wait(1);
  expect(heard).toEqual([18]);

  await app.tap('打开');
  await app.tap('换照片');
  await app.tap('从相册选择');
  await app.wait(1);
  await app.tap('换照片');
  await app.tap('取消');
  await app.wait(1);
  expect(heard).toEqual([18, '相册', undefined]);
  await app.sees('换照片');
});
