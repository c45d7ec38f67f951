/*
 * Shows a sample photo with the points it must meet, for the card alone or for the member holding
 * it. The flag isCard picks the texts and the picture, and also whether the four spoiled samples
 * and the link to customer service appear. The main button answers 'takes' and that link 'asks',
 * and the caller goes on to the camera only after 'takes'. All card pictures come from one image,
 * spoiled while drawing.
 */
import {CircleCheck, CircleX} from 'lucide-react-native';
import {Image, ScrollView, StyleSheet, Text, View} from 'react-native';
import {CommonAlertModal} from '../../../Component/CommonAlertModal';
import type {Answers} from '../../../Component/screen/Opened';
import {imageUrl} from '../../../host/images';
import * as s from '../../../style';

/**
 * With isCard set this one source is drawn five times: once as the good sample and once for each
 * entry of bad.
 */
const card = {uri: imageUrl('documents/idcard.png')};
/**
 * The points serve as React keys, so a list may not hold the same point twice.
 */
const examples = {
  card: {title: '身份证上传示例', points: ['四角完整', '亮度均匀', '照片清晰', '彩色身份证原件', '真实拍摄']},
  inHand: {
    title: '手持照上传示例',
    points: ['身份证信息清晰可见', '手持照需免冠，五官可见，露出完整的手臂与耳朵'],
  },
};
/** What spoils a photo, shown on the good one. */
const bad: {title: string; blur?: number; cut?: boolean; veil?: string}[] = [
  {title: '边框缺失', cut: true},
  {title: '照片模糊', blur: 4},
  {title: '闪光强烈', veil: 'rgba(255,255,255,0.65)'},
  {title: '光线太暗', veil: 'rgba(0,0,0,0.6)'},
];

/** What a good photo looks like, before one is taken of the identity card or of the member with it in hand. */
export const PhotoExampleModal = ({isCard, answer}: {isCard: boolean} & Answers<'takes' | 'asks'>) => {
  // For the photo in hand this gives two points, and the sample is a portrait with the small card
  // laid over it. For the card it gives five points and the card fills the frame.
  const {title, points} = isCard ? examples.card : examples.inHand;
  return (
    <CommonAlertModal title={title} okText="立即上传" hideCancel showTopRightClose okCallback={() => answer('takes')}>
      <ScrollView style={styles.content} contentContainerStyle={s.gap_12}>
        <View style={styles.good}>
          {!isCard && <Image source={{uri: imageUrl('avatars/woman-7.png')}} style={s.fill} />}
          <Image source={card} style={isCard ? s.fill : styles.held} resizeMode="cover" />
        </View>
        <View style={[s.flexRow, s.flexWrap, {columnGap: 12, rowGap: 6}]}>
          {points.map(point => (
            <View key={point} style={[s.flexRow, s.aCenter, s.gap_4, s.maxW]}>
              <CircleCheck size={14} color="#2BA471" />
              <Text style={[s.fs_13, s.c_3, {flexShrink: 1, lineHeight: 19}]}>{point}</Text>
            </View>
          ))}
        </View>
        {isCard && (
          <>
            <View style={[s.flexRow, s.gap_8]}>
              {bad.map(({title, blur, cut, veil}) => (
                <View key={title} style={[s.flex1, s.aCenter, s.gap_4]}>
                  <View style={styles.bad}>
                    <Image
                      source={card}
                      blurRadius={blur}
                      style={[s.fill, cut && {transform: [{scale: 1.7}, {translateX: 12}]}]}
                      resizeMode="cover"
                    />
                    {!!veil && <View style={[s.fill, {backgroundColor: veil}]} />}
                  </View>
                  <CircleX size={14} color={s.colorTheme} />
                  <Text style={[s.fs_11, s.c_6]}>{title}</Text>
                </View>
              ))}
            </View>
            <Text accessibilityRole="link" onPress={() => answer('asks')} style={[s.fs_12, s.c_9, {lineHeight: 18}]}>
              注意：港澳台通行证、居住证暂不支持识别，请点击在线客服，上传证件正反面及手持证件照，等待客服处理
              <Text style={styles.link}>在线客服</Text>
            </Text>
          </>
        )}
      </ScrollView>
    </CommonAlertModal>
  );
};

/**
 * The clipping in bad is what makes the cut sample work: scaled by 1.7, a picture 44 high becomes
 * 74.8, so about 15 are lost at the top and at the bottom. With flexGrow 0 the list is only as
 * tall as its content, up to 60% of the screen, and scrolls beyond that. The held card lies above
 * the portrait because it is drawn after it.
 */
const styles = StyleSheet.create({
  content: {flexGrow: 0, maxHeight: s.SCREEN_HEIGHT * 0.6},
  good: {alignSelf: 'center', width: 190, height: 130, borderRadius: 8, overflow: 'hidden'},
  held: {position: 'absolute', right: 8, bottom: 8, width: 84, height: 56, borderRadius: 4},
  bad: {alignSelf: 'stretch', height: 44, borderRadius: 4, overflow: 'hidden'},
  link: {color: s.colorLink, textDecorationLine: 'underline'},
});
