import type {ReactElement} from 'react';
import {StyleSheet, View} from 'react-native';
import {TabView} from 'react-native-tab-view';
import {bgc_w, border_b, flex1, SCREEN_WIDTH} from '../style';
import {Tabs} from './Tabs';

interface Props {
  titles: readonly string[];
  index: number;
  onChange: (index: number) => void;
  /** Of the chosen tab's text, when it differs from the line's. */
  textColor?: string;
  /** Must stay the same function; `turn` changes when the pages have something new to show. */
  renderPage: (index: number) => ReactElement;
  turn?: unknown;
}

/** Pages beside each other, chosen by their tab or by a swipe. All of them are there from the start. */
export const TabPages = ({titles, index, onChange, textColor, renderPage, turn}: Props) => {
  const routes = titles.map((title, at) => ({key: String(at), title}));
  return (
    <View style={flex1}>
      <Tabs isEven tabs={titles} index={index} onChange={onChange} textColor={textColor} style={[bgc_w, border_b]} />
      <TabView
        navigationState={{index, routes, turn} as {index: number; routes: typeof routes}}
        renderScene={({route}) => renderPage(Number(route.key))}
        onIndexChange={onChange}
        renderTabBar={() => null}
        initialLayout={styles.layout}
        animationEnabled={false}
      />
    </View>
  );
};

const styles = StyleSheet.create({layout: {width: SCREEN_WIDTH}});
