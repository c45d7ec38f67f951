/*
 * The two parts meet only here: the scroll view tells the button its offset through one ref, and a
 * tap on the button scrolls the list to 0 through the other. The text is three screens high, to
 * leave enough to scroll.
 */
import {createRef} from 'react';
import {ScrollView, Text, View} from 'react-native';
import {BackToTopButton} from '../../src/Component/BackToTopButton';
import * as s from '../../src/style';

const button = createRef<BackToTopButton>();
const list = createRef<ScrollView>();

export default [
  {
    title: '滚动超过一屏后出现',
    element: (
      <View style={[{height: 260}, s.bgc_w]}>
        <ScrollView
          ref={list}
          scrollEventThrottle={16}
          onScroll={({nativeEvent}) => button.current?._changeDisplayToTop(nativeEvent.contentOffset.y)}
        >
          <Text style={[s.fs_14, s.c_6, s.p_16, {height: s.SCREEN_HEIGHT * 3}]}>向上滚动</Text>
        </ScrollView>
        <BackToTopButton ref={button} callback={() => list.current?.scrollTo({y: 0})} />
      </View>
    ),
  },
];
