import type {WriteTo} from '../../../Component/screen/Writer';

/** Offers a title to orders of outside shops, or no longer. */
export const titleSwitch = (id = '', is_open: '0' | '1'): WriteTo<'invoice_set_open_switch'> => ({
  path: 'invoice_set_open_switch',
  params: {id, is_open},
  busy: '',
  fails: '操作失败',
});
