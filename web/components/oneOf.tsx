/*
 * Shows the choice of one option out of three and out of a long list, both through the same call.
 */
import {useDialogs} from '../../src/Component/Acting';
import {toast} from '../../src/host/toast';
import {range} from '../../src/util';
import {opens} from '../opens';

const Choices = () => {
  const {oneOf} = useDialogs();
  // Works in two steps: ask runs during render, and the function it returns opens the dialog on
  // press.
  const ask = (title: string, options: string[]) => async () => toast((await oneOf(title, options)) ?? '没有选择');
  return opens({
    三个选项: ask('选择照片', ['拍照', '从相册选择', '删除']),
    很多选项: ask(
      '名次和每天的价格',
      range(1, 20).map(place => `第${place}名`),
    ),
  });
};

export default [{title: 'this.oneOf(标题, 选项)', element: <Choices />}];
