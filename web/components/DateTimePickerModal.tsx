/*
 * Asks for a day through the promise-based dialog helper and toasts it.
 */
import {useDialogs} from '../../src/Component/Acting';
import {DateTimePickerModal} from '../../src/Component/DateTimePickerModal';
import {toast} from '../../src/host/toast';
import {dateYMD} from '../../src/util';
import {opens} from '../opens';

/**
 * Fixed when the module loads, while maxDate is made anew on each tap.
 */
const yearAgo = new Date(Date.now() - 365 * 86400000);
const Days = () => {
  const {dialog} = useDialogs();
  return opens({
    选择日期: async () => {
      // A falsy result means no day was chosen, so nothing is toasted.
      const day = await dialog(DateTimePickerModal, {mode: 'date', minDate: yearAgo, maxDate: new Date()});
      if (day) toast(dateYMD(day));
    },
  });
};

export default [{title: '一年以内的一天', element: <Days />}];
