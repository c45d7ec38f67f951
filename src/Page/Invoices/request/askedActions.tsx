/*
 * Builds the request objects for what a releaser can do, each with its path, parameters and texts.
 * Nothing is sent here; the detail page spreads an object into write and adds its own reload or
 * done.
 */
import {Text} from 'react-native';
import type {requestKey} from '../../../model/invoice';
import * as s from '../../../style';

type Key = ReturnType<typeof requestKey>;

// What the releaser can do about a request with one tap

export const cancelRequest = (params: Key) => ({
  path: 'buyer_invoice_cancel_invoice' as const,
  params,
  question: '确认取消开票申请?',
  fails: '操作失败',
});
export const withdrawObjection = (params: Key) => ({
  path: 'buyer_invoice_invoice_cancel_complain' as const,
  params,
  question: {
    text: (
      <Text>
        确定取消索要发票？{'\n'}
        <Text style={[s.fs_12, s.c_t]}>取消索要发票后不可再发起索要，请谨慎操作！</Text>
      </Text>
    ),
  },
  fails: '取消失败',
});
export const withdrawFromPlatform = (invoice_sn?: string) => ({
  path: 'buyer_invoice_invoice_cancel_platform' as const,
  params: {invoice_sn},
  question: '确定取消平台介入？',
  says: () => '已取消平台介入',
  fails: '操作失败',
});
/**
 * Has no question, because the detail page has already asked in its own dialog before it gets
 * here.
 */
export const confirmInvoice = (invoice_sn?: string) => ({
  path: 'buyer_invoice_invoice_check' as const,
  params: {invoice_sn},
  says: () => '已核对发票无误',
  fails: '操作失败',
});
