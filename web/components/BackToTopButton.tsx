import {createRef} from 'react';
import {ScrollView, Text, View} from 'react-native';
import {BackToTopButton} from '../../src/Component/BackToTopButton';
import {bgc_w, c_6, fs_14, p_16, SCREEN_HEIGHT} from '../../src/style';

const button = createRef<BackToTopButton>();
const list = createRef<ScrollView>();

export default [
  {
    title: '滚动超过一屏后出现',
    element: (
      <View style={[{height: 260}, bgc_w]}>
        <ScrollView
          ref={list}
          scrollEventThrottle={16}
          onScroll={({nativeEvent}) => button.current?._changeDisplayToTop(nativeEvent.contentOffset.y)}
        >
          <Text style={[fs_14, c_6, p_16, {height: SCREEN_HEIGHT * 3}]}>向上滚动</Text>
        </ScrollView>
        <BackToTopButton ref={button} callback={() => list.current?.scrollTo({y: 0})} />
      </View>
    ),
  },
];
