/*
 * Shows three order tabs with pages that change by tap or swipe. The index is held here, and
 * titles, counts and pages are matched by position.
 */
import {useState} from 'react';
import {Text, View} from 'react-native';
import {TabPages} from '../../src/Component/TabPages';
import * as s from '../../src/style';

const titles = ['待接单', '配送中', '已完成'];
/**
 * Looks the title up by index, so titles needs an entry for each page.
 */
const drawPage = (index: number) => (
  <View style={[s.flex1, s.center]}>
    <Text style={s.c_6}>{`${titles[index]}的订单`}</Text>
  </View>
);

const Example = () => {
  const [index, setIndex] = useState(0);
  return (
    <View style={[s.bgc_w, {height: 160}]}>
      <TabPages lazy titles={titles} counts={[3, 0, 12]} index={index} onChange={setIndex} renderPage={drawPage} />
    </View>
  );
};

export default [{title: '点击或左右滑动切换', element: <Example />}];
