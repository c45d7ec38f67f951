import {type ComponentProps, type ReactElement, useState} from 'react';
import {StyleSheet, View} from 'react-native';
import {TabView} from 'react-native-tab-view';
import * as s from '../style';
import {clipped} from './dragging';
import {Later} from './Later';
import {Tabs} from './Tabs';

interface Props extends Pick<ComponentProps<typeof Tabs>, 'index' | 'onChange' | 'counts' | 'textColor'> {
  titles: readonly string[];
  /** The tabs share the width of the screen; else each is as wide as its text, and many of them scroll. */
  isEven?: boolean;
  /** A bar of one's own in place of the tabs: `bar={<Chips … />}`. It changes `index` itself. */
  bar?: ReactElement | null;
  /** Pages change by their tabs only. */
  isFixed?: boolean;
  /** A page is made when it is first seen; else it is there from the start. */
  lazy?: boolean | ((index: number) => boolean);
  /** Must stay the same function; `turn` changes when the pages have something new to show. */
  renderPage: (index: number) => ReactElement;
  turn?: unknown;
}

/** Pages beside each other, chosen by their tab or by a swipe. */
export const TabPages = ({
  titles,
  index,
  onChange,
  isEven = true,
  bar,
  isFixed,
  lazy,
  renderPage,
  turn,
  ...look
}: Props) => {
  const routes = titles.map((title, at) => ({key: String(at), title}));
  const [first] = useState(index);
  const isLazy = (at: number) => (typeof lazy === 'function' ? lazy(at) : !!lazy);
  /** The pages beside the first one are made once that can be seen. */
  const draw = (at: number) => (at === first || isLazy(at) ? renderPage(at) : <Later>{renderPage(at)}</Later>);
  return (
    <View style={s.flex1}>
      {bar === undefined ? (
        <Tabs isEven={isEven} tabs={titles} index={index} onChange={onChange} {...look} style={[s.bgc_w, s.border_b]} />
      ) : (
        bar
      )}
      <TabView
        navigationState={{index, routes, turn} as {index: number; routes: typeof routes}}
        renderScene={({route}) => draw(Number(route.key))}
        onIndexChange={onChange}
        renderTabBar={() => null}
        // The library takes a function too, though its types do not say so.
        lazy={(({route}: {route: {key: string}}) => isLazy(Number(route.key))) as unknown as boolean}
        swipeEnabled={!isFixed}
        initialLayout={styles.layout}
        animationEnabled={false}
        style={clipped}
      />
    </View>
  );
};

const styles = StyleSheet.create({layout: {width: s.SCREEN_WIDTH}});
