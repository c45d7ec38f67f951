/*
 * Gives each way of calling a toast its own button.
 */
import {loadingToast, toast, WaitToDo} from '../../src/host/toast';
import {opens} from '../opens';

export default [
  {
    title: '手机显示的提示，也在对话框之上',
    element: opens({
      短消息: () => toast('已复制到剪贴板'),
      长消息: () => toast('该花店今日接单已满，请换一家花店或修改送达时间后再试'),
      // `loadingToast` runs at the press; what it returns is called two seconds later.
      加载中: () => void setTimeout(loadingToast('图片上传中'), 2000),
      说完再做: () => WaitToDo('提交成功', () => toast('然后返回上一页')),
    }),
  },
];
