import {useDialogs} from '../../src/Component/Acting';
import {AfterSaleCountDown} from '../../src/Component/orders/AfterSaleCountDown';
import {CardRemarkModal} from '../../src/Component/orders/CardRemarkModal';
import {toast} from '../../src/host/toast';
import {opens} from '../opens';

/**
 * A component of its own, because useDialogs is a hook and cannot run in the list below.
 */
const Notes = () => {
  const {dialog} = useDialogs();
  return opens({
    // The dialog is awaited for its result; null or undefined reads as no change.
    贺卡: async () =>
      toast(
        (await dialog(CardRemarkModal, {type: 'card', text: '愿你的每一天都有花香相伴，生日快乐！'})) ?? '没有改动',
      ),
    备注: async () => toast((await dialog(CardRemarkModal, {type: 'remark'})) ?? '没有改动'),
  });
};

/**
 * The end lies 90061000 ms after this module loads: 1 day, 1 hour, 1 minute and 1 second.
 */
export default [
  {title: '贺卡与备注', element: <Notes />},
  {title: '售后倒计时', element: <AfterSaleCountDown type="2" until={Date.now() + 90061000} />},
];
