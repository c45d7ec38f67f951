import {type ReactNode, useContext} from 'react';
import {ScrollView, type StyleProp, type ViewStyle} from 'react-native';
import {ListMayScroll} from '../../../Component/ListMayScroll';
import * as s from '../../../style';

/** A tab without a list; it scrolls once the header above it has gone. */
export const Panel = ({children, style}: {children?: ReactNode; style?: StyleProp<ViewStyle>}) => (
  <ScrollView
    nestedScrollEnabled
    scrollEnabled={useContext(ListMayScroll)}
    style={s.flex1}
    contentContainerStyle={[{padding: 12, paddingBottom: 24}, style]}
  >
    {children}
  </ScrollView>
);
