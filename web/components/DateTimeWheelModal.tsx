/*
 * Awaits two dialogs from one useDialogs hook: a wheel for a date with time, and a picker for a
 * day within the last year.
 */
import {useDialogs} from '../../src/Component/Acting';
import {DateTimePickerModal} from '../../src/Component/DateTimePickerModal';
import {DateTimeWheelModal} from '../../src/Component/DateTimeWheelModal';
import {toast} from '../../src/host/toast';
import {dateFtt, dateYMD} from '../../src/util';
import {opens} from '../opens';

const yearAgo = new Date(Date.now() - 365 * 86400000);
const Moments = () => {
  const {dialog} = useDialogs();
  return opens({
    送达时间: async () => {
      // Only a title is passed, so any limit on the moment is the modal's own.
      const moment = await dialog(DateTimeWheelModal, {title: '送达时间'});
      if (moment) toast(dateFtt('yyyy-MM-dd hh:mm', moment));
    },
    // The day picker gets explicit bounds, and its result is formatted without a time.
    选择日期: async () => {
      const day = await dialog(DateTimePickerModal, {mode: 'date', minDate: yearAgo, maxDate: new Date()});
      if (day) toast(dateYMD(day));
    },
  });
};

export default [{title: '至少半小时以后；一年以内的一天', element: <Moments />}];
