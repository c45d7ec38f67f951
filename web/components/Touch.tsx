/*
 * Shows the touch area in three uses: an ordinary press with a long press, a quick one that counts
 * each tap, and a checkbox.
 */
import {useState} from 'react';
import {Text} from 'react-native';
import {Touch} from '../../src/Component/Touch';
import {toast} from '../../src/host/toast';
import * as s from '../../src/style';

const wide = [s.card, s.center, s.minH, {marginHorizontal: 16}];

/**
 * The state drives both selected and the visible text, so the reported state and the label can't
 * drift apart.
 */
const Tick = () => {
  const [on, setOn] = useState(false);
  return (
    <Touch role="checkbox" selected={on} onPress={() => setOn(!on)} style={wide}>
      <Text style={[s.fs_15, on ? {color: s.colorTheme} : s.c_3]}>{on ? '已同意协议' : '同意协议'}</Text>
    </Touch>
  );
};
/**
 * Makes quick visible: fast taps raise the number, where the first example takes a double tap as
 * one.
 */
const Counter = () => {
  const [count, setCount] = useState(0);
  return (
    <Touch quick onPress={() => setCount(count + 1)} style={wide}>
      <Text style={[s.fs_15, s.c_3]}>{`数量 ${count}`}</Text>
    </Touch>
  );
};

export default [
  {
    title: '双击只算一次，也可长按',
    element: (
      <Touch onPress={() => toast('点了一下')} onLongPress={() => toast('长按')} style={wide}>
        <Text style={[s.fs_15, s.c_3]}>点我</Text>
      </Touch>
    ),
  },
  {title: '每次都算（quick）', element: <Counter />},
  {title: '勾选', element: <Tick />},
];
