/*
 * Shows a navigation bar that changes with the scroll position of the page beneath it.
 */
import {createRef} from 'react';
import {ScrollView, Text, View} from 'react-native';
import {FadingBar} from '../../src/Component/FadingBar';
import {Gradient} from '../../src/Component/Gradient';
import * as s from '../../src/style';

/**
 * The scroll handler passes the raw offset straight to the bar through its ref, so scrolling
 * causes no React render. The bar comes after the ScrollView to lie on top of it, and the content
 * is far taller than the 260-unit box, so there is room to scroll.
 */
const Page = ({title, ...bar}: {title: string; isLight?: boolean; ground?: string; hasRoundBack?: boolean}) => {
  const ref = createRef<FadingBar>();
  return (
    <View style={{height: 260, overflow: 'hidden'}}>
      <ScrollView
        scrollEventThrottle={16}
        onScroll={({nativeEvent}) => ref.current?._setNaviAlpha(nativeEvent.contentOffset.y)}
      >
        <Gradient colors={['#8FB3E8', '#F2A7B5']} style={{height: 200}} />
        <Text style={[s.fs_14, s.c_6, s.p_16, {lineHeight: 40}]}>{'页面内容\n'.repeat(12)}</Text>
      </ScrollView>
      <FadingBar ref={ref} title={title} {...bar} />
    </View>
  );
};

export default [
  {title: '随页面滚动出现，返回键有圆底', element: <Page hasRoundBack title="云打印机" />},
  {title: '深色底，标题一直是白色', element: <Page isLight ground="#1E212A" title="优先抢单" />},
];
