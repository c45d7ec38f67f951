import {TriangleAlert} from 'lucide-react-native';
import {Image, StyleSheet, Text, View} from 'react-native';
import {Living} from '../../../Component/Living';
import {Touch} from '../../../Component/Touch';
import {icon_back, icon_back_white} from '../../../host/images';
import {GoBack, handlerOnceTap} from '../../../navigation';
import * as s from '../../../style';

interface Props {
  isHideBack?: boolean;
  /** Instead of going back one screen. */
  goBack?: () => void;
  copy?: () => void;
  complaintReport?: () => void;
}

/** Lies over an order's pictures and becomes a bar as the page scrolls. */
export class OrderDetailNavBar extends Living<Props, {navAlpha: number}> {
  state = {navAlpha: 0};

  /** The page tells its offset on every scroll. */
  _setNaviAlpha = (offsetY: number) => {
    const navAlpha = Math.min(1, offsetY / s.NavBarHeight);
    if (navAlpha !== this.state.navAlpha) this.setState({navAlpha});
  };

  shouldComponentUpdate(props: Props, {navAlpha}: {navAlpha: number}) {
    return navAlpha !== this.state.navAlpha || props.isHideBack !== this.props.isHideBack;
  }

  render() {
    const {navAlpha} = this.state;
    const {isHideBack} = this.props;
    const solid = navAlpha > 0.5;
    const colour = solid ? s.color3 : s.colorW;
    const pill = [s.flexRow, s.aCenter, s.gap_4, styles.pill, solid ? styles.plain : styles.dark];
    return (
      <View
        pointerEvents="box-none"
        style={[styles.bar, {backgroundColor: `rgba(255,255,255,${Math.max(0, navAlpha)})`}]}
      >
        {isHideBack ? (
          <View style={styles.back} />
        ) : (
          <Touch
            label="返回"
            hitSlop={8}
            onPress={() => (this.props.goBack ?? GoBack)()}
            style={[s.center, styles.back, navAlpha <= 0.1 && {backgroundColor: 'rgba(0,0,0,0.3)'}]}
          >
            <Image source={solid ? icon_back : icon_back_white} style={{width: 22, height: 22}} />
          </Touch>
        )}
        {solid && (
          <Text accessibilityRole="header" style={[s.c_3, s.fw_m, s.ta_c, styles.title]}>
            订单详情
          </Text>
        )}
        <View style={[s.flexRow, s.gap_8, styles.actions]}>
          <Touch quick onPress={() => handlerOnceTap(this.props.copy)} hitSlop={7} style={pill}>
            <Text style={[s.fs_13, {color: colour}]}>复制信息</Text>
          </Touch>
          <Touch onPress={() => this.props.complaintReport?.()} hitSlop={7} style={pill}>
            <TriangleAlert size={13} color={colour} />
            <Text style={[s.fs_13, {color: colour}]}>举报</Text>
          </Touch>
        </View>
      </View>
    );
  }
}

const styles = StyleSheet.create({
  bar: {position: 'absolute', left: 0, right: 0, top: 0, height: s.NavBarHeight, zIndex: 10},
  back: {position: 'absolute', left: 12, top: s.NavBarHeight - 39, width: 34, height: 34, borderRadius: 17},
  title: {
    position: 'absolute',
    left: 60,
    right: 60,
    top: s.NavBarHeight - 34,
    fontSize: 17,
    lineHeight: 24,
    zIndex: -1,
  },
  actions: {position: 'absolute', right: 12, top: s.NavBarHeight - 35},
  pill: {height: 26, borderRadius: 13},
  dark: {backgroundColor: 'rgba(0,0,0,0.5)', paddingHorizontal: 8},
  plain: {paddingHorizontal: 2},
});
