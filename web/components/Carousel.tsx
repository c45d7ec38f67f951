/*
 * Four colored pages that stop at both ends, turned by hand or by the buttons, which call the
 * carousel through its ref.
 */
import {createRef} from 'react';
import {Text, View} from 'react-native';
import {Carousel} from '../../src/Component/Carousel';
import * as s from '../../src/style';
import {opens} from '../opens';

const pages = createRef<Carousel>();

export default [
  {
    title: '到头为止，也可以从外面翻页',
    element: (
      <>
        <Carousel ref={pages} endless={false} style={{height: 120, marginBottom: 12}}>
          {['#FB3C3F', '#00B28B', '#048F40', '#3E7BFA'].map((color, at) => (
            <View key={color} style={[s.flex1, s.center, {backgroundColor: color}]}>
              <Text style={[s.fs_18, s.fw_b, s.c_w]}>第 {at + 1} 页</Text>
            </View>
          ))}
        </Carousel>
        {opens({
          // A step of -1 goes back; without an argument, as in the next line, it goes forward.
          上一页: () => pages.current?.turn(-1),
          下一页: () => pages.current?.turn(),
          // Pages count from 0, so 3 is the fourth.
          第四页: () => pages.current?.goTo(3),
        })}
      </>
    ),
  },
];
