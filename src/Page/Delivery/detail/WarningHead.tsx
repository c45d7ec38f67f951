/*
 * Shows the headline of a delivery with its icon, its title and either a description or a running
 * countdown. The countdown needs the image 'pay', an end time and an empty description, so a
 * description takes its place.
 */
import {BadgeCheck, CircleAlert, CircleX, WalletCards} from 'lucide-react-native';
import {StyleSheet, Text, View} from 'react-native';
import {Countdown} from '../../../Component/Countdown';
import {FloatingBar} from '../../../Component/FadingBar';
import {Gradient} from '../../../Component/Gradient';
import * as s from '../../../style';
import type {Headline} from './lines';

/**
 * Indexed by the headline's `image`: a new kind needs an entry here, or there is no component to
 * render.
 */
const icons = {pay: WalletCards, delivered: BadgeCheck, warning: CircleAlert, cancel: CircleX};

interface Props {
  headline: Headline;
  /** The end of the time for paying, counted down while nothing else is to be said. */
  until?: number;
  /**
   * Handed to the countdown, so it is not called while a description stands there instead.
   */
  onEnd: () => void;
}

/** What has to be known first, on red. */
export const WarningHead = ({headline: {title, desc, image}, until, onEnd}: Props) => {
  // The capital letter makes JSX take the variable as a component and not as a tag name.
  const Icon = icons[image];
  // `left` counts seconds: 125 gives 2分5秒.
  return (
    <Gradient colors={s.themeColors} style={styles.head}>
      <FloatingBar opacity={0} />
      <View style={[s.flexRow, s.center, s.gap_8]}>
        <Icon size={24} color={s.colorW} />
        <Text accessibilityRole="header" style={[s.fs_18, s.fw_b, s.c_w]}>
          {title}
        </Text>
      </View>
      {image === 'pay' && !desc && !!until && (
        <Countdown until={until} onEnd={onEnd}>
          {left => (
            <Text style={styles.desc}>
              还剩{Math.floor(left / 60)}分{left % 60}秒，订单将自动取消
            </Text>
          )}
        </Countdown>
      )}
      {!!desc && <Text style={styles.desc}>{desc}</Text>}
    </Gradient>
  );
};

const styles = StyleSheet.create({
  head: {paddingTop: s.NavBarHeight, paddingHorizontal: 24, paddingBottom: 24, gap: 8},
  desc: {...s.fs_13, ...s.c_w, ...s.ta_c, lineHeight: 20},
});
