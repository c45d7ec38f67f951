import type {WriteTo} from '../../../Component/screen/Writer';
import {shows} from '../../../services/Arrival';
import {isOn, recordsIn} from '../../../util';

/** Offers a title to orders of outside shops, or no longer. */
export const titleSwitch = (id = '', is_open: '0' | '1'): WriteTo<'invoice_set_open_switch'> => ({
  path: 'invoice_set_open_switch',
  params: {id, is_open},
  busy: '',
  fails: '操作失败',
  made: shows('invoice_invoice_address_list', {page: 1, limit: 100}, ({list}) =>
    recordsIn(list).some(title => title.id === id && isOn(title.is_open) === isOn(is_open)),
  ),
});
