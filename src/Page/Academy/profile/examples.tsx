/*
 * Two modals that show members a model to follow: a portrait, and a florist's card drawn from a
 * sample picture and sample lines. Both close through `answer`, called without a value.
 */
import {Image, StyleSheet, Text, View} from 'react-native';
import {BottomClose} from '../../../Component/CommonAlertModal';
import {ModalCard} from '../../../Component/ModalCard';
import type {Answers} from '../../../Component/screen/Opened';
import {imageUrl} from '../../../host/images';
import {hy_static_oss_url} from '../../../host/settings';
import * as s from '../../../style';

/** What a good picture of a florist looks like. */
export const HyExamplePictureModal = ({answer}: Answers) => (
  <ModalCard dim={0.5} closesOutside below={<BottomClose onPress={() => answer()} />}>
    <Image source={{uri: imageUrl('hy_icon_default_head')}} alt="头像示例" style={styles.head} />
  </ModalCard>
);

const CARD = s.SCREEN_WIDTH - 30;
/**
 * Keeps the 345:140 shape of the recommended size: on a screen 375 wide the card is 345 by 140.
 */
const CARD_HEIGHT = (CARD * 140) / 345;
/**
 * The first line is styled as the name, since its index 0 is falsy; the rest are smaller. Each
 * line is also its own React key, so they must differ.
 */
const lines = ['姓名', '从业XX年', '202x年 XX比赛冠军', '202x年 荣获XX称号'];

/** What a florist's card looks like, and the size of its picture. */
export const HyTeacherCardExampleModal = ({answer}: Answers) => (
  <ModalCard
    dim={0.5}
    style={styles.card}
    below={
      <>
        <Text style={[s.fs_14, s.c_w, s.mt_12]}>建议尺寸：345*140</Text>
        <BottomClose onPress={() => answer()} />
      </>
    }
  >
    <Image source={{uri: `${hy_static_oss_url}hy_edit_avatar.png`}} style={styles.person} />
    <View style={[s.flex1, {gap: 6}]}>
      {lines.map((line, at) => (
        <Text key={line} numberOfLines={1} style={at ? [s.fs_12, s.c_6] : [s.fs_16, s.fw_m, s.c_3]}>
          {line}
        </Text>
      ))}
    </View>
  </ModalCard>
);

/**
 * The portrait is 40 lower than the card and keeps a 163:199 shape: in a card 140 high it is 100
 * high and about 82 wide.
 */
const styles = StyleSheet.create({
  head: {width: s.SCREEN_WIDTH - 64, height: s.SCREEN_WIDTH - 64},
  card: {...s.flexRow, ...s.aCenter, gap: 16, width: CARD, height: CARD_HEIGHT, paddingHorizontal: 20},
  person: {width: ((CARD_HEIGHT - 40) * 163) / 199, height: CARD_HEIGHT - 40, borderRadius: 6},
});
