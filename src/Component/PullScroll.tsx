/*
 * Joins a `ScrollView` with the pull-down of the platform. The caller's properties come after the
 * defaults, so a `style` passed in replaces `flex1`.
 */
import type {Ref} from 'react';
import {ScrollView, type ScrollViewProps} from 'react-native';
import * as s from '../style';
import {PullArea, pullControl} from './PullArea';

interface Props extends ScrollViewProps {
  refreshing: boolean;
  onRefresh: () => void;
  ref?: Ref<ScrollView>;
}

/** A page that scrolls, and is loaded anew when it is pulled down. */
export const PullScroll = ({refreshing, onRefresh, children, ...props}: Props) => {
  // Given to both, because phones pull through `refreshControl` and browsers through the area
  // around the view.
  const pull = {refreshing, onRefresh};
  return (
    <PullArea {...pull}>
      <ScrollView
        style={s.flex1}
        showsVerticalScrollIndicator={false}
        scrollEventThrottle={16}
        refreshControl={pullControl(pull)}
        {...props}
      >
        {children}
      </ScrollView>
    </PullArea>
  );
};
