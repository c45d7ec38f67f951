import {Image, StyleSheet, Text, View} from 'react-native';
import {Button} from '../../../Component/Button';
import {imageUrl} from '../../../host/images';
import {WaitToDo} from '../../../host/toast';
import type {RouteName} from '../../../routes';
import {useStore} from '../../../store';
import * as s from '../../../style';
import {isOn, type Row, recordIn} from '../../../util';
import {toReceiveOrder} from '../../../webProjects';

/** A check that was sent in and turned down. */
const isRejected = (state: unknown) => String(state ?? '') === '2';
const WIDTH = s.SCREEN_WIDTH - 80;

interface Props {
  /** Ends the card, and goes on after it. */
  leave: (then?: () => void) => void;
  /** Another screen takes the place of the card. */
  open: (name: RouteName, params?: Row) => void;
}

/** After a first deposit: orders can be taken now. A shop without a verified licence hears what it misses. */
export const UnlockedCard = ({leave, open}: Props) => {
  const {is_business, is_complete, is_card, business_certdata} = useStore(({zqData}) => zqData.userCenterData);
  const verify = () => {
    if (!isOn(is_complete)) return WaitToDo('请先完善店铺资料', () => open('OpenShopPage', {type: 1}));
    if (!isOn(is_card))
      return WaitToDo('请先完成实名认证', () => open(isRejected(is_card) ? 'NewAuthCard' : 'V1AuthenticationPage'));
    const {status, remark} = recordIn(business_certdata as Row);
    open('V1AuthenticationPage', {status_type: 1, auditFail: isRejected(status), auditFailText: remark || ''});
  };
  return (
    <View style={[s.bgc_w, s.aCenter, styles.card]}>
      <Image source={{uri: imageUrl('NewUserCompleteGuide_Bg.png')}} style={styles.picture} />
      <Text accessibilityRole="header" style={[s.fs_18, s.fw_m, s.c_3, {marginTop: WIDTH * 0.42}]}>
        恭喜您已解锁接单功能
      </Text>
      <Text style={[s.fs_14, s.c_6, s.mt_8]}>可以去接单赚钱啦！</Text>
      {!isOn(is_business) && (
        <Text style={[s.fs_12, s.c_9, s.ta_c, s.mt_12, {lineHeight: 18}]}>
          {'如未通过营业执照认证，您的店铺将不会\n展示在花店列表哦！'}
          <Text accessibilityRole="link" style={s.c_t} onPress={verify}>
            去认证&gt;
          </Text>
        </Text>
      )}
      <View style={[s.flexRow, s.gap_12, {marginTop: 20, alignSelf: 'stretch'}]}>
        <Button look="grey" text="稍后再去" onPress={() => leave()} style={s.flex1} />
        <Button text="马上去接单" onPress={() => leave(toReceiveOrder)} style={s.flex1} />
      </View>
    </View>
  );
};

const styles = StyleSheet.create({
  card: {width: WIDTH, borderRadius: 14, paddingHorizontal: 16, paddingBottom: 20},
  picture: {position: 'absolute', top: -WIDTH * 0.2, width: WIDTH, height: (WIDTH * 683) / 620},
});
