/*
 * Builds the card of invoice tools, with one set of five tiles for a shop and another for a
 * releaser. Each tile comes from the same helper, which ties it to a right and puts the login
 * before its action. The store supplies the count on the shop's first tile and the flag that picks
 * the releaser's page. Below the tiles a releaser with the right also gets the card for automatic
 * requests.
 */
import {View} from 'react-native';
import {type Tile, TileGrid, TitledCard} from '../../../Component/TileGrid';
import {AppIsLogin} from '../../../globals';
import {NativeApi} from '../../../host/NativeApi';
import {InvoicePageType} from '../../../model/invoice';
import type {LimitCode} from '../../../model/limits';
import type {UserType} from '../../../model/userType';
import {haveLimit, PushToPage} from '../../../navigation';
import {useStore} from '../../../store';
import * as s from '../../../style';
import {isOn} from '../../../util';
import {HowToInvoiceLink} from '../assistant/HowToInvoiceModal';
import {orderAssistant, showInvoiceFigures} from '../assistant/pages';
import {AutoApplyInvoiceCard} from './AutoApplyInvoiceCard';
import {showReleaseFigures} from './pages';

const InvoiceToolKey = {
  OrderInvoice: 'orderInvoice',
  OfflineInvoice: 'offlineInvoice',
  InvoiceHelper: 'invoiceHelper',
  InvoiceStatistics: 'invoiceStatistics',
  ServiceInvoice: 'serviceInvoice',
  ApplyInvoice: 'applyInvoice',
  TitleManage: 'titleManage',
} as const;
type InvoiceToolKey = (typeof InvoiceToolKey)[keyof typeof InvoiceToolKey];

/** What a shop does about the invoices that it owes, and a releaser about those that it waits for. */
export const InvoiceToolGrid = ({type}: {type: UserType}) => {
  // Read before the early return further down, since hooks must run in the same order on every
  // render.
  const {receiveInvoiceCount, userCenterData} = useStore(({zqData}) => zqData);
  const isShop = type === 'RECEIVE';
  // The key serves just to find the picture: orderInvoice gives InvoiceTool_orderInvoice.png. Both
  // sides can therefore share a key and still differ in label, right and target. A tile whose
  // right is missing stays in the array with shows false.
  const tool = (key: InvoiceToolKey, label: string, right: LimitCode, open: () => void, badge?: unknown): Tile => ({
    label,
    picture: `InvoiceTool_${key}.png`,
    // The login is looked at on the tap, not when the tile is built. Without one the login is
    // asked for in place of opening the tool.
    onPress: () => (AppIsLogin ? open() : NativeApi.getLoginfo()),
    badge: badge as Tile['badge'],
    shows: haveLimit(right),
  });
  const {OrderInvoice, OfflineInvoice, InvoiceHelper, InvoiceStatistics, ServiceInvoice, ApplyInvoice, TitleManage} =
    InvoiceToolKey;
  const serviceInvoice = () => PushToPage('InvoicePage');
  const tiles = isShop
    ? [
        tool(
          OrderInvoice,
          '订单发票',
          'store_wait_invoice',
          () => PushToPage('OrderInvoiceManagePage', {pageType: InvoicePageType.Order}),
          receiveInvoiceCount.total_count,
        ),
        tool(OfflineInvoice, '线下发票', 'store_wait_invoice', () =>
          PushToPage('OrderInvoiceManagePage', {pageType: InvoicePageType.Offline}),
        ),
        tool(InvoiceHelper, '开票助手', 'store_invoice_service', orderAssistant),
        tool(InvoiceStatistics, '发票统计', 'store_invoice_service', showInvoiceFigures),
        tool(ServiceInvoice, '服务发票', 'store_service_invoice', serviceInvoice),
      ]
    : [
        tool(OrderInvoice, '发票管理', 'invoice', () =>
          PushToPage(isOn(userCenterData.show_new_invoice) ? 'ReleaseInvoiceManagePage' : 'InvoicePage'),
        ),
        tool(ApplyInvoice, '申请开票', 'invoice', () => PushToPage('ChooseOrderInvoicePage')),
        tool(TitleManage, '抬头管理', 'invoice', () => PushToPage('InvoiceTitlePage')),
        tool(InvoiceStatistics, '发票统计', 'invoice', showReleaseFigures),
        tool(ServiceInvoice, '服务发票', 'invoice', serviceInvoice),
      ];
  // One visible tile is enough to keep the card. A shop's tiles hang on three different rights,
  // but a releaser's five all need the right named invoice, so without it the whole card goes,
  // title included.
  if (!tiles.some(({shows}) => shows)) return null;
  return (
    <TitledCard title="发票工具" right={isShop && <HowToInvoiceLink />}>
      <TileGrid columns={5} tiles={tiles} />
      {!isShop && haveLimit('invoice') && (
        <View style={[s.ph_12, {paddingBottom: 8}]}>
          <AutoApplyInvoiceCard />
        </View>
      )}
    </TitledCard>
  );
};
