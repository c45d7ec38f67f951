import {
  Children,
  createContext,
  isValidElement,
  type ReactElement,
  type ReactNode,
  type Ref,
  useEffect,
  useImperativeHandle,
  useRef,
  useState,
} from 'react';
import {
  type NativeScrollEvent,
  type NativeSyntheticEvent,
  ScrollView,
  type StyleProp,
  View,
  type ViewStyle,
} from 'react-native';
import * as s from '../style';
import {ListMayScroll} from './ListMayScroll';
import {scrollOuterFirst} from './outerScroll';
import {PullArea, pullControl} from './PullArea';

interface HeaderProps {
  /** So much of it stays in view. */
  stickyHeight?: number;
  /** While the header scrolls away or comes back. */
  onScroll?: (event: NativeSyntheticEvent<NativeScrollEvent>) => void;
  children?: ReactNode;
}

/** The part of a `NestedScrollView` that scrolls away. */
export const NestedScrollViewHeader = ({children}: HeaderProps) => <View>{children}</View>;

// A list within a scrolling view complains, unless it cannot see that view: here it has its own height.
const {Provider: Hidden} = (ScrollView as {Context?: React.Context<unknown>}).Context ?? createContext<unknown>(null);

/** Its header scrolls away first; then the list below it scrolls. */
export const NestedScrollView = ({
  ref,
  onRefresh,
  refreshing = false,
  children,
  style,
}: {
  /** The outer view, to scroll back to the header or down to the list. */
  ref?: Ref<ScrollView>;
  /** With it all can be pulled down. */
  onRefresh?: () => void;
  refreshing?: boolean;
  children?: ReactNode;
  style?: StyleProp<ViewStyle>;
}) => {
  const scroll = useRef<ScrollView>(null);
  useImperativeHandle(ref, () => scroll.current!);
  const [height, setHeight] = useState(0);
  const [headerHeight, setHeaderHeight] = useState(0);
  const [away, setAway] = useState(false);
  useEffect(() => scrollOuterFirst(scroll.current), []);

  const parts = Children.toArray(children);
  const header = parts.find(
    (part): part is ReactElement<HeaderProps> => isValidElement(part) && part.type === NestedScrollViewHeader,
  );
  const {stickyHeight = 0, onScroll} = header?.props ?? {};
  const pull = onRefresh && {refreshing, onRefresh};
  const page = (
    <View style={[s.flex1, style]} onLayout={({nativeEvent}) => setHeight(nativeEvent.layout.height)}>
      <ScrollView
        ref={scroll}
        refreshControl={pull && pullControl(pull)}
        bounces={!!pull}
        showsVerticalScrollIndicator={false}
        scrollEventThrottle={16}
        onScroll={event => {
          setAway(event.nativeEvent.contentOffset.y >= headerHeight - stickyHeight - 1);
          onScroll?.(event);
        }}
      >
        <View onLayout={({nativeEvent}) => setHeaderHeight(nativeEvent.layout.height)}>{header}</View>
        <View style={{height: Math.max(0, height - stickyHeight)}}>
          <Hidden value={null}>
            <ListMayScroll.Provider value={away || s.isWeb()}>
              {parts.filter(part => part !== header)}
            </ListMayScroll.Provider>
          </Hidden>
        </View>
      </ScrollView>
    </View>
  );
  return pull ? <PullArea {...pull}>{page}</PullArea> : page;
};
