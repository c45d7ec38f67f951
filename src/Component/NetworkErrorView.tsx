/*
 * Offers a way out when a page cannot load: a line that leads to the network guide and, unless
 * `isHideAgain` is '1', a button that tries again. The retry tests the connection first, so
 * `refresh` runs only with a line.
 */
import {ChevronRight} from 'lucide-react-native';
import {Image, type ImageStyle, type StyleProp, Text, View} from 'react-native';
import {icon_empty_network} from '../host/images';
import {checkNetStatus} from '../host/network';
import {WaitToDo} from '../host/toast';
import {PushToPage} from '../navigation';
import * as s from '../style';
import {Button} from './Button';
import {Touch} from './Touch';
import {useTheme} from './theme';

export interface NetworkErrorViewProps {
  refresh?: () => void;
  imgSourceStyle?: StyleProp<ImageStyle>;
  /** '1' leaves out the retry button. */
  isHideAgain?: string;
  btnBgColor?: string;
}

/**
 * Exported so that the offline strip, this view and its toast show the same words.
 */
export const OFFLINE_TEXT = '网络连接发生问题，请检查你的网络设置';

/** What stands in place of the content while the phone is offline. */
export const NetworkErrorView = ({refresh, imgSourceStyle, isHideAgain, btnBgColor}: NetworkErrorViewProps) => {
  const theme = useTheme();
  const colour = btnBgColor ?? theme.color;
  // Asks at the moment of the tap. Offline, the toast appears and `refresh` is left alone; online,
  // a missing `refresh` makes the tap do nothing.
  const retry = () => checkNetStatus(connected => (connected ? refresh?.() : WaitToDo(OFFLINE_TEXT)));
  return (
    <View style={s.aCenter}>
      <Image source={icon_empty_network} resizeMode="contain" style={[{width: 270, height: 194}, imgSourceStyle]} />
      <Touch onPress={() => PushToPage('AppNetworkCheckGuidePage')} style={[s.flexRow, s.center, s.gap_4, s.minH]}>
        <Text style={[s.fs_14, s.c_6]}>{OFFLINE_TEXT}</Text>
        <ChevronRight size={16} color={s.color9} />
      </Touch>
      {isHideAgain !== '1' && (
        <Button text="重新加载" colors={[colour, colour]} onPress={retry} style={{marginTop: 12, minWidth: 160}} />
      )}
    </View>
  );
};
