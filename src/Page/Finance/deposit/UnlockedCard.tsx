/*
 * Draws the news that a shop may take orders, together with what it still has to complete. The
 * member's record in the store yields the open steps, and these decide the wording and whether the
 * licence link appears. The card never closes itself: it calls `leave` or `open`, so the same
 * content serves a modal that hides its frame and a screen that goes back.
 */
import {Image, StyleSheet, Text, View} from 'react-native';
import {Button} from '../../../Component/Button';
import {imageUrl} from '../../../host/images';
import {WaitToDo} from '../../../host/toast';
import {AuthType, licenceParams, openSteps, stepNames} from '../../../model/qualification';
import type {RouteName} from '../../../navigation';
import {useStore} from '../../../store';
import * as s from '../../../style';
import type {Row} from '../../../util';
import {toReceiveOrder} from '../../../webProjects';

/**
 * Leaves 40 on either side. A screen 360 wide gives 280, which is not narrow; one of 320 gives
 * 240, which gets small buttons and loses the forced line break.
 */
const WIDTH = s.SCREEN_WIDTH - 80;
const isNarrow = WIDTH < 280;

interface Props {
  /** Closes the card, and then runs `then`. */
  leave: (then?: () => void) => void;
  /** Closes the card and opens another screen. */
  open: (name: RouteName, params?: Row) => void;
}

/** After a first deposit: orders can be taken now, or once the shop has done what it still lacks. */
export const UnlockedCard = ({leave, open}: Props) => {
  // Taken through the hook, so the card is drawn again when the record changes while it is open.
  const centre = useStore(({zqData}) => zqData.userCenterData);
  // The deposit has just been paid, even if the record does not say so yet.
  const left = (openSteps(centre) ?? []).filter(step => step !== AuthType.Honest);
  // Names one missing step at a time, in the order shop, identity, licence. With both the shop and
  // the identity open, only the shop is asked for.
  const verify = () => {
    if (left.includes(AuthType.Store)) return WaitToDo('请先完善店铺资料', () => open('OpenShopPage', {type: 1}));
    // `is_card` is turned into a string first, so 2 and '2' lead to the same screen.
    if (left.includes(AuthType.IDCard))
      return WaitToDo('请先完成实名认证', () =>
        open(String(centre.is_card) === '2' ? 'NewAuthCard' : 'V1AuthenticationPage'),
      );
    // Reached only when neither the shop nor the identity is open any more.
    open('V1AuthenticationPage', licenceParams(centre));
  };
  // The picture is placed absolutely and takes no room, so the heading's top margin keeps the text
  // clear of it. `leave` is wrapped for the grey button so that no argument of the press can be
  // taken for `then`.
  return (
    <View style={[s.bgc_w, s.aCenter, styles.card]}>
      <Image source={{uri: imageUrl('NewUserCompleteGuide_Bg.png')}} style={styles.picture} />
      <Text accessibilityRole="header" style={[s.fs_18, s.fw_m, s.ta_c, s.c_3, {marginTop: WIDTH * 0.42}]}>
        恭喜您已解锁接单功能
      </Text>
      <Text style={[s.fs_14, s.c_6, s.ta_c, s.mt_8]}>
        {left.length > 0 && `完成${stepNames(left)}后，就`}可以去接单赚钱啦！
      </Text>
      {left.includes(AuthType.License) && (
        <Text style={[s.fs_12, s.c_9, s.ta_c, s.mt_12, {lineHeight: 18}]}>
          如未通过营业执照认证，您的店铺将不会{!isNarrow && '\n'}展示在花店列表哦！
          <Text accessibilityRole="link" style={s.c_t} onPress={verify}>
            去认证&gt;
          </Text>
        </Text>
      )}
      <View style={[s.flexRow, s.gap_12, {marginTop: 20, alignSelf: 'stretch'}]}>
        <Button small={isNarrow} look="grey" text="稍后再去" onPress={() => leave()} style={s.flex1} />
        <Button small={isNarrow} text="马上去接单" onPress={() => leave(toReceiveOrder)} style={s.flex1} />
      </View>
    </View>
  );
};

/**
 * The picture begins a fifth of the width above the card, 56 for a width of 280. A parent that
 * clips its content would cut that part off, which is why the modal around it sets `overflow:
 * 'visible'`.
 */
const styles = StyleSheet.create({
  card: {width: WIDTH, borderRadius: 14, paddingHorizontal: 16, paddingBottom: 20},
  picture: {position: 'absolute', top: -WIDTH * 0.2, width: WIDTH, height: (WIDTH * 683) / 620},
});
