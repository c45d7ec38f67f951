/*
 * Shows a strip above the shop's work when the assistant is held up, with one press leading to the
 * remedy. The stored status picks the text and the action, so the strip changes or disappears when
 * that status is read again after a web page closes or a login succeeds.
 */
import {ChevronRight, Info} from 'lucide-react-native';
import {useRef} from 'react';
import {StyleSheet, Text} from 'react-native';
import {Touch} from '../../../Component/Touch';
import {AutoInvoiceStatus} from '../../../model/invoice';
import {TEXT_INVOICE_HELPER} from '../../../model/names';
import {store, useStore} from '../../../store';
import * as s from '../../../style';
import {AutoInvoiceLoginModal} from './AutoInvoiceLoginModal';
import {authoriseAssistant, verifyAssistant} from './pages';

/**
 * A status without an entry shows no bar. An entry without a third element has no web page to open
 * and falls back to the login sheet.
 */
const tips: Record<number, [text: string, button: string, open?: () => void]> = {
  [AutoInvoiceStatus.NotPermission]: [
    `还未完成${TEXT_INVOICE_HELPER}授权，请前往授权！`,
    '立即授权',
    authoriseAssistant,
  ],
  [AutoInvoiceStatus.NotAuth]: [`还未完成${TEXT_INVOICE_HELPER}认证，请前往认证！`, '立即认证', verifyAssistant],
  [AutoInvoiceStatus.AuthInvalid]: [`${TEXT_INVOICE_HELPER}认证失效，请前往认证！`, '立即认证', verifyAssistant],
  [AutoInvoiceStatus.LoginInvalid]: ['电子税务局登录已失效，请重新登录！', '立即登录'],
};

/** What keeps the assistant from working, and the way to mend it. */
export const AutoInvoiceTipBar = () => {
  const tip = tips[useStore(({zqData}) => zqData.autoInvoiceStatus)];
  // Stays above the early return: hooks must run in the same order on every render, with or
  // without a tip.
  const login = useRef<AutoInvoiceLoginModal>(null);
  if (!tip) return null;
  const [text, button, open] = tip;
  // The account is read at the press, not at render, so the sheet starts with the latest one.
  const act = () => (open ? open() : login.current?._show(store.getState().zqData.autoInvoiceAccount));
  return (
    <>
      <Touch onPress={act} style={[s.flexRow, s.aCenter, s.gap_8, styles.bar]}>
        <Info size={15} color={s.colorWarn} />
        <Text style={[s.flex1, s.fs_12, s.c_3]}>{text}</Text>
        <Text style={[s.fs_12, s.fw_m, s.c_t]}>{button}</Text>
        <ChevronRight size={14} color={s.colorTheme} />
      </Touch>
      <AutoInvoiceLoginModal ref={login} />
    </>
  );
};

const styles = StyleSheet.create({
  bar: {backgroundColor: '#FFF2E9', minHeight: 40, paddingHorizontal: 12, paddingVertical: 8},
});
