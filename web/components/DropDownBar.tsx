/*
 * Shows a bar of drop-down menus above list content. The first two menus carry options with a
 * controlled value; the third has onPress instead and runs an action directly.
 */
import {useState} from 'react';
import {Text, View} from 'react-native';
import {DropDownBar} from '../../src/Component/DropDownBar';
import {toast} from '../../src/host/toast';
import * as s from '../../src/style';

const sorts = [
  {value: '1', label: '默认排序'},
  {value: '2', label: '最新发布', count: 12},
  {value: '3', label: '即将配送'},
];
/**
 * The label doubles as the value, so labels must be unique.
 */
const distances = ['3公里内', '10公里内', '20公里内'].map(label => ({value: label, label}));

const Example = () => {
  const [sort, setSort] = useState('1');
  // '' means no distance is chosen. With clears set, tapping the chosen distance again returns to
  // it.
  const [distance, setDistance] = useState('');
  return (
    <View style={{height: 260}}>
      <DropDownBar
        menus={[
          {title: '排序', options: sorts, value: sort, onChange: setSort},
          {title: '选择距离', options: distances, value: distance, onChange: setDistance, clears: true},
          {title: '筛选', onPress: () => toast('打开筛选'), isOn: true},
        ]}
      >
        <View style={[s.flex1, s.center]}>
          <Text style={s.c_6}>列表在这里</Text>
        </View>
      </DropDownBar>
    </View>
  );
};

export default [{title: '选项在列表上方展开，再次点击已选距离即取消', element: <Example />}];
