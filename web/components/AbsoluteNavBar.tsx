/*
 * The scroll view reports its offset about once per frame, and the bar receives it by a direct
 * call through its ref, with no state here.
 */
import {createRef} from 'react';
import {Image, ScrollView, Text, View} from 'react-native';
import {AbsoluteNavBar} from '../../src/Component/AbsoluteNavBar';
import {imageUrl} from '../../src/host/images';
import * as s from '../../src/style';

/**
 * The element below is created once, as the module loads, where no hook could run.
 */
const bar = createRef<AbsoluteNavBar>();

export default [
  {
    title: '滚动图片，标题栏慢慢出现',
    element: (
      <View style={{height: 320}}>
        <AbsoluteNavBar ref={bar} title="花店主页" />
        <ScrollView
          scrollEventThrottle={16}
          onScroll={({nativeEvent}) => bar.current?._changeOffsetY(nativeEvent.contentOffset.y)}
        >
          <Image source={{uri: imageUrl('shops/21.png')}} style={{width: '100%', height: 260}} />
          <Text style={[s.fs_14, s.c_6, s.p_16, {height: 400}]}>向上滚动</Text>
        </ScrollView>
      </View>
    ),
  },
];
