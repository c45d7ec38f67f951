import type {ComponentProps, ReactElement} from 'react';
import {StyleSheet, View} from 'react-native';
import {TabView} from 'react-native-tab-view';
import * as s from '../style';
import {Tabs} from './Tabs';

interface Props extends Pick<ComponentProps<typeof Tabs>, 'index' | 'onChange' | 'counts' | 'color' | 'textColor'> {
  titles: readonly string[];
  /** A page is made when it is first seen; else all of them are there from the start. */
  lazy?: boolean;
  /** Must stay the same function; `turn` changes when the pages have something new to show. */
  renderPage: (index: number) => ReactElement;
  turn?: unknown;
}

/** Pages beside each other, chosen by their tab or by a swipe. */
export const TabPages = ({titles, index, onChange, lazy, renderPage, turn, ...look}: Props) => {
  const routes = titles.map((title, at) => ({key: String(at), title}));
  return (
    <View style={s.flex1}>
      <Tabs isEven tabs={titles} index={index} onChange={onChange} {...look} style={[s.bgc_w, s.border_b]} />
      <TabView
        navigationState={{index, routes, turn} as {index: number; routes: typeof routes}}
        renderScene={({route}) => renderPage(Number(route.key))}
        onIndexChange={onChange}
        renderTabBar={() => null}
        lazy={lazy}
        initialLayout={styles.layout}
        animationEnabled={false}
      />
    </View>
  );
};

const styles = StyleSheet.create({layout: {width: s.SCREEN_WIDTH}});
