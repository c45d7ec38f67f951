/*
 * Mounts a small screen built on `Acting` and checks that each kind of dialog hands its answer
 * back to the code that opened it. A tap calls a handler, the handler awaits the dialog, and the
 * answer lands in the shared list `heard`, which the tests compare as a whole, so the order of the
 * answers counts too. Because an answer arrives after its dialog has closed, the tests wait before
 * they read the list. Everything runs once as Android and once as iOS.
 */
import {createRef, useState} from 'react';
import {Platform, Text, TextInput} from 'react-native';
import {openComponent} from '../../../test/openApp';
import {LOSES_WORK} from '../../services/appDialog';
import {Acting} from '../Acting';
import {ModalCard} from '../ModalCard';
import {SheetModal} from '../SheetModal';
import type {Answers} from './Opened';
import type {Ground} from './ScreenContext';

const Price = ({order, answer}: {order: string} & Answers<number>) => (
  <ModalCard>
    <Text onPress={() => answer(18)}>{`${order}加价`}</Text>
  </ModalCard>
);

/**
 * `asksFirst` follows the text: an untouched sheet closes at once, while a single typed character
 * makes leaving it a question.
 */
const Remark = ({answer}: Answers<string>) => {
  const [text, type] = useState('');
  return (
    <SheetModal title="备注" asksFirst={!!text}>
      <TextInput accessibilityLabel="备注" value={text} onChangeText={type} />
      <Text onPress={() => answer(text)}>完成</Text>
    </SheetModal>
  );
};

let heard: unknown[] = [];
class Screen extends Acting {
  private sheet = createRef<SheetModal>();
  private ask = async (text: string) => heard.push(await this.confirm({text, ok: `${text}好`, cancel: `${text}不`}));
  /**
   * Neither call is awaited, so both questions are pending after one tap and the second has to
   * queue behind the first.
   */
  private askTwice = () => [this.ask('先'), this.ask('后')];
  /**
   * Asks the same `LOSES_WORK` twice within one tap, as an arrow and a key pressed together would.
   * `then` records each answer as it comes, without one waiting for the other.
   */
  private leaveTwice = () => {
    for (const _ of ['arrow', 'key']) void this.confirm(LOSES_WORK).then(goes => heard.push(goes));
  };
  private askRemark = async () => heard.push(await this.dialog(Remark, {}));
  private askPassword = async () => heard.push(await (this.context as Ground).dialogs.current?.askPassword(''));
  private askPrice = async () => heard.push(await this.dialog(Price, {order: '玫瑰'}));
  /**
   * Mixes a plain string with a value that has its own label: tapping '从相册选择' is heard as '相册'.
   */
  private askWay = async () => heard.push(await this.oneOf('照片', ['拍照', {value: '相册', label: '从相册选择'}]));
  render = () => (
    <>
      <Text onPress={this.askPrice}>问价</Text>
      <Text onPress={this.askTwice}>提问</Text>
      <Text onPress={this.leaveTwice}>返回</Text>
      <Text onPress={this.askPassword}>付款</Text>
      <Text onPress={this.askRemark}>写备注</Text>
      <Text onPress={() => this.sheet.current?.show()}>打开</Text>
      <SheetModal ref={this.sheet}>
        <Text onPress={this.askWay}>换照片</Text>
      </SheetModal>
    </>
  );
}

// An iPhone says when a dialog has gone, and only then the next one may come.
describe.each(['android', 'ios'] as const)('on %s', phone => {
  beforeEach(() => {
    heard = [];
    // `restoreAllMocks` below puts the replaced property back, so one platform does not leak into
    // the next run.
    jest.replaceProperty(Platform, 'OS', phone);
  });
  afterEach(() => jest.restoreAllMocks());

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
    // Cancelling the choice gives undefined, and the sheet that opened it is still there
    // afterwards.
    expect(heard).toEqual([18, '相册', undefined]);
    await app.sees('换照片');
  });

  test('one question comes after the other, and each hears the button that was tapped; leaving it is a no', async () => {
    const app = await openComponent(Screen);
    await app.tap('提问');
    await app.seesNot('后好');
    await app.tap('先好');
    // Half a second after a tap the next one counts, however long the dialog took to go.
    await app.wait(0.72);
    await app.press('后不');
    await app.seesNot('后不');
    await app.wait(1);
    await app.tap('提问');
    await app.leaveDialog();
    await app.sees('后好');
    await app.tap('后好');
    await app.wait(1);
    // Two rounds of two answers: yes to 先 and no to 后, then 先 left without a button, which counts
    // as false, and yes to 后.
    expect(heard).toEqual([true, false, false, true]);
  });

  test('two ways back at once ask once, and only one of them goes on', async () => {
    const app = await openComponent(Screen);
    await app.tap('返回');
    await app.tap('确认返回');
    await app.wait(1);
    await app.seesNot('确认返回');
    // The call that gets no dialog of its own is heard first, as false; the tapped one follows as
    // true. Two values of true would go back twice.
    expect(heard).toEqual([false, true]);
  });

  test('a sheet asks before what was typed in it is lost, and only then', async () => {
    const app = await openComponent(Screen);
    await app.tap('写备注');
    await app.leaveDialog();
    await app.wait(1);
    expect(heard).toEqual([undefined]);
    await app.tap('写备注');
    await app.type('备注', '配绿丝带');
    // Both ways out have to ask, and 继续填写 has to keep the sheet open, or the next round would find
    // nothing to leave.
    for (const leave of [app.leaveDialog, () => app.tap('关闭')]) {
      await leave();
      await app.tap('继续填写');
      await app.wait(1);
    }
    await app.leaveDialog();
    await app.tap('确认返回');
    await app.wait(2);
    // The typed remark is not handed over: a confirmed loss gives undefined, just like leaving an
    // empty sheet.
    expect(heard).toEqual([undefined, undefined]);
    await app.seesNot('完成');
  });

  test('the pay password comes as it was typed; leaving it gives none', async () => {
    const app = await openComponent(Screen);
    await app.tap('付款');
    await app.type('请输入Zinquo支付密码', '123456');
    await app.tap('确定');
    await app.wait(1);
    for (const leave of [() => app.tap('关闭'), app.leaveDialog]) {
      await app.tap('付款');
      await leave();
      await app.wait(1);
    }
    // Leaving gives '' and not undefined. `Writer` takes either as no password and sends nothing.
    expect(heard).toEqual(['123456', '', '']);
  });
});
