/*
 * Shows a refresh button that turns once when pressed.
 */
import {createRef} from 'react';
import {View} from 'react-native';
import {RefreshButton} from '../../src/Component/RefreshButton';
import * as s from '../../src/style';

/**
 * The button's own onPress uses this ref, which is filled by the time it can be pressed.
 */
const button = createRef<RefreshButton>();

export default [
  {
    title: '点一下转一圈',
    element: (
      <View style={[s.ph_16, {alignSelf: 'flex-start'}]}>
        <RefreshButton ref={button} label="刷新" onPress={() => button.current?.turn(1)} />
      </View>
    ),
  },
];
