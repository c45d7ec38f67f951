/*
 * Chooses the one notice that stands above a shop's list. The tab for waiting invoices shows the
 * legal duty with a link to the rule, whatever the state of the assistant. Other tabs advertise
 * the assistant, and only to a shop that lacks it; otherwise nothing is drawn.
 */
import {ChevronRight} from 'lucide-react-native';
import {StyleSheet, Text} from 'react-native';
import {Touch} from '../../../Component/Touch';
import {zq_invoice_rule} from '../../../host/settings';
import {InvoiceRecordStatus, type InvoiceTab, lacksAssistant} from '../../../model/invoice';
import {WebViewType} from '../../../model/webPage';
import {PushToPage} from '../../../navigation';
import {useStore} from '../../../store';
import * as s from '../../../style';
import {orderAssistant} from '../assistant/pages';

/**
 * Just two tabs have a text of their own; for the others the lookup gives undefined and the
 * general offer takes over.
 */
const offers: Partial<Record<InvoiceTab, string>> = {
  [InvoiceRecordStatus.complain]: '不会开票遭扣罚？马上开通“发票开具助手”，一键开票，免漏单，免扣罚！',
  [InvoiceRecordStatus.had_invoice]: '手动开发票费时费力还麻烦？开通“发票开具助手”，一键开发票超省心！',
};
const OFFER = '开票难？不如开通“发票开具助手”！一键开票，自动回传，省时省心省力！';

/** Above a shop's requests: its duty where invoices wait, else what the assistant could do for it. */
export const InvoiceListNotice = ({tab}: {tab: InvoiceTab}) => {
  // Read even for the tab that does not use it, since a hook may not come after a return that
  // depends on the tab.
  const lacks = useStore(({zqData}) => lacksAssistant(zqData.autoInvoiceStatus));
  if (tab === InvoiceRecordStatus.invoice)
    return (
      <Text style={[s.fs_12, s.c_6, styles.box]}>
        依据国家相关法规，商家销售商品需依法及时开具发票，逾期将面临处罚！点击查看
        <Text
          accessibilityRole="link"
          onPress={() => PushToPage('WebViewPage', {url: zq_invoice_rule, type: WebViewType.Type_ShowStatusBar})}
          style={styles.link}
        >
          商家开票义务说明
        </Text>
        。
      </Text>
    );
  if (!lacks) return null;
  return (
    <Touch onPress={() => orderAssistant()} style={[s.flexRow, s.aCenter, s.gap_8, styles.box]}>
      <Text style={[s.flex1, s.fs_12, s.c_6, {lineHeight: 18}]}>{offers[tab] ?? OFFER}</Text>
      <Text style={[s.fs_12, s.fw_m, s.c_t]}>去开通</Text>
      <ChevronRight size={14} color={s.colorTheme} />
    </Touch>
  );
};

/**
 * The box dresses a Text in one case and a Touch in the other. Text does not take its line height
 * from a surrounding view, which is why the offer sets 18 again itself.
 */
const styles = StyleSheet.create({
  box: {
    lineHeight: 18,
    backgroundColor: '#FFF7F0',
    borderRadius: 8,
    padding: 10,
    marginHorizontal: 12,
    marginTop: 8,
    overflow: 'hidden',
  },
  link: {...s.c_t, textDecorationLine: 'underline'},
});
