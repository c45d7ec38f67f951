/*
 * Draws the title bar of the order form with its shortcuts on the right: first whatever the page
 * passes as children, such as the photo entry, then the way to import orders from outside, which
 * opens as a web page.
 */
import {FileInput} from 'lucide-react-native';
import type {ReactNode} from 'react';
import {Text, View} from 'react-native';
import {NavBar} from '../../../Component/NavBar';
import {zq_third_party_order_import_url} from '../../../host/settings';
import {WebViewType} from '../../../model/webPage';
import {needLogin, PushToPage} from '../../../navigation';
import * as s from '../../../style';
import {Entry} from './Entry';

/**
 * The web page opens only when `needLogin` returns true; otherwise the tap ends there.
 */
const importOrders = () =>
  needLogin() &&
  PushToPage('WebViewPage', {
    url: zq_third_party_order_import_url,
    title: '外部订单导入',
    type: WebViewType.Type_ShowStatusBar,
    isHideShare: true,
  });

/** The bar of the form, with the quicker ways to an order. */
export const PlaceOrderHead = ({children}: {children?: ReactNode}) => (
  <NavBar
    centerContent={() => (
      <Text
        accessibilityRole="header"
        numberOfLines={1}
        maxFontSizeMultiplier={s.BAR_GROWTH}
        style={[s.flex1, s.fs_17, s.fw_m, s.c_3]}
      >
        下订单
      </Text>
    )}
    rightContent={() => (
      <View style={[s.flexRow, s.aCenter, {paddingRight: 8, gap: 8}]}>
        {children}
        <Entry
          icon={<FileInput size={17} color={s.colorTheme} />}
          text={'第三方订单\n下单到Zinquo'}
          onPress={importOrders}
        />
      </View>
    )}
  />
);
