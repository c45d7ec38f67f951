/*
 * Shows the choice between several phone numbers of one shop. The dialog is awaited, and its
 * answer goes into a toast.
 */
import {useDialogs} from '../../src/Component/Acting';
import {PhoneChooseModal} from '../../src/Component/PhoneChooseModal';
import {toast} from '../../src/host/toast';
import {opens} from '../opens';

const phones = ['13700001101', '0571-87001234'];
/**
 * A component of its own, because useDialogs is a hook and must run during a render.
 */
const Contact = () => {
  const {dialog} = useDialogs();
  return opens({联系花店: async () => toast((await dialog(PhoneChooseModal, {phones})) ?? '没有选择')});
};

export default [{title: '店铺有多个电话时', element: <Contact />}];
