/*
 * Shows the swiper as a picture carousel and as a vertical ticker. In the ticker the line height
 * equals the container's height of 34, so one text fills one page, and numberOfLines keeps a long
 * one from taking a second line.
 */
import {Image, Text, View} from 'react-native';
import {BannerSwiper} from '../../src/Component/BannerSwiper';
import {Touch} from '../../src/Component/Touch';
import {imageUrl} from '../../src/host/images';
import {toast} from '../../src/host/toast';
import * as s from '../../src/style';

/**
 * Each name serves as key, label and toast, and gets its ending only for the address:
 * 'flowers/lily-white-9' asks for 'flowers/lily-white-9.png'.
 */
const pictures = ['flowers/rose-red-11', 'flowers/lily-white-9', 'flowers/sunflower-6'];

export default [
  {
    title: '三张图片，自动翻页，可以滑动',
    element: (
      <BannerSwiper autoplay containerStyle={{height: 180, marginHorizontal: 12, borderRadius: 10, overflow: 'hidden'}}>
        {pictures.map(name => (
          <Touch key={name} label={name} onPress={() => toast(name)}>
            <Image source={{uri: imageUrl(`${name}.png`)}} style={{width: '100%', height: 180}} />
          </Touch>
        ))}
      </BannerSwiper>
    ),
  },
  {
    title: '竖向文字，不能滑动',
    element: (
      <View style={[s.flexRow, s.aCenter, s.gap_8, s.bgc_w, s.ph_12]}>
        <BannerSwiper
          autoplay
          horizontal={false}
          showsPagination={false}
          scrollEnabled={false}
          containerStyle={{height: 34, flex: 1}}
        >
          {['母亲节花材预订开始', '昆明产区本周降价', '新手接单指南'].map(text => (
            <Text key={text} numberOfLines={1} style={[s.fs_14, s.c_6, {lineHeight: 34}]}>
              {text}
            </Text>
          ))}
        </BannerSwiper>
      </View>
    ),
  },
];
