/*
 * Shows one Choice component used as a radio group and as a lone tick box. Choice keeps no group
 * state here: the parent computes on for each row.
 */
import {useState} from 'react';
import {View} from 'react-native';
import {Choice} from '../../src/Component/Choice';
import * as s from '../../src/style';

const reasons = ['价格太低', '距离太远', '缺少花材'];
const Reasons = () => {
  // Holds an index into reasons, so exactly one row satisfies at === chosen; 0 preselects the
  // first.
  const [chosen, setChosen] = useState(0);
  return (
    <View style={[s.bgc_w, s.p_12]}>
      {reasons.map((reason, at) => (
        <Choice key={reason} radio text={reason} on={at === chosen} onPress={() => setChosen(at)} />
      ))}
    </View>
  );
};
const Silence = () => {
  const [on, setOn] = useState(true);
  return (
    <View style={[s.bgc_w, s.p_12]}>
      <Choice text="不再提醒" on={on} onPress={() => setOn(!on)} />
    </View>
  );
};

export default [
  {title: '选一个', element: <Reasons />},
  {title: '勾选', element: <Silence />},
];
