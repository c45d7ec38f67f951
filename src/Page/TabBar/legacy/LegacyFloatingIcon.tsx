/*
 * Chooses one of two draggable buttons for the legacy home, or none. It holds no state: the page
 * supplies the popup data, the need to follow and both actions.
 */
import {memo} from 'react';
import {Image, View} from 'react-native';
import {EdgeDragButton} from '../../../Component/EdgeDragButton';
import {imageUrl} from '../../../host/images';
import type {HomeAdvert} from '../../../model/home';
import type {HomeAdvData} from '../home/popups/records';

interface Props {
  data?: HomeAdvData;
  needFollowWeChat: boolean;
  callback: (advert: HomeAdvert) => void;
  followWeChatCallback: () => void;
}
/**
 * Shared by both buttons, so they take the same place.
 */
const place = {bottom: 160, lowest: 0, margin: 15};
const SHOWN = 48;
/**
 * Larger than the visible circle on purpose: the margin becomes (48 - 58) / 2 = -5, which cuts 5
 * off each side of the picture.
 */
const DRAWN = 58;

/** Floats over the legacy home: a festival's advert, else the invitation to follow the official account. */
export const LegacyFloatingIcon = memo(({data, needFollowWeChat, callback, followWeChatCallback}: Props) => {
  const festival = data?.qixi;
  // A festival without a picture does not count, and the invitation gets its turn.
  if (festival?.icon)
    return (
      <EdgeDragButton {...place} label="节日活动" width={50} onPress={() => callback(festival)}>
        <Image source={{uri: festival.icon}} style={{width: 50, height: 50}} />
      </EdgeDragButton>
    );
  if (!needFollowWeChat) return null;
  return (
    <EdgeDragButton {...place} label="关注微信公众号" width={SHOWN} onPress={followWeChatCallback}>
      <View style={{width: SHOWN, height: SHOWN, borderRadius: SHOWN / 2, overflow: 'hidden'}}>
        <Image
          source={{uri: imageUrl('zq_home/home_follow_wechat.gif')}}
          style={{width: DRAWN, height: DRAWN, margin: (SHOWN - DRAWN) / 2}}
        />
      </View>
    </EdgeDragButton>
  );
});
