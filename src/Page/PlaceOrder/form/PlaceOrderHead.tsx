import {Camera, CircleQuestionMark, FileInput} from 'lucide-react-native';
import type {ReactNode} from 'react';
import {Text, View} from 'react-native';
import {NavBar} from '../../../Component/NavBar';
import {Touch} from '../../../Component/Touch';
import {zq_third_party_order_import_url} from '../../../host/settings';
import {WebViewType} from '../../../model/webPage';
import {needLogin, PushToPage} from '../../../navigation';
import * as s from '../../../style';

interface Props {
  /** Begins the entry by photo; without it the platform does not offer that. */
  photo?: () => void;
}

const importOrders = () =>
  needLogin() &&
  PushToPage('WebViewPage', {
    url: zq_third_party_order_import_url,
    title: '外部订单导入',
    type: WebViewType.Type_ShowStatusBar,
    isHideShare: true,
  });

const Entry = ({icon, text, onPress}: {icon: ReactNode; text: string; onPress: () => void}) => (
  <Touch onPress={onPress} style={[s.flexRow, s.aCenter, {gap: 2, minHeight: 44}]}>
    {icon}
    <Text maxFontSizeMultiplier={1} style={[s.fs_11, s.c_3, {lineHeight: 13}]}>
      {text}
    </Text>
  </Touch>
);

/** The bar of the form, with the quicker ways to an order. */
export const PlaceOrderHead = ({photo}: Props) => (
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
        {photo && (
          <View style={[s.flexRow, s.aCenter]}>
            <Entry icon={<Camera size={18} color={s.colorTheme} />} text={'快速\n拍照下单'} onPress={photo} />
            <Touch
              label="拍照下单说明"
              onPress={() => PushToPage('AIPlaceOrderDescPage')}
              style={[s.center, {width: 24, height: 44}]}
            >
              <CircleQuestionMark size={13} color={s.color9} />
            </Touch>
          </View>
        )}
        <Entry
          icon={<FileInput size={17} color={s.colorTheme} />}
          text={'第三方订单\n下单到Zinquo'}
          onPress={importOrders}
        />
      </View>
    )}
  />
);
