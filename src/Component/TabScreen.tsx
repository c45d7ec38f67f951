import {type ReactElement, useState} from 'react';
import {View} from 'react-native';
import * as s from '../style';
import {NavBar} from './NavBar';
import {TabPages} from './TabPages';

interface Props {
  title: string;
  tabs: readonly string[];
  /** Must stay the same function. */
  renderPage: (index: number) => ReactElement;
}
/** A whole screen of pages beside each other; each is made when it is first seen. */
export const TabScreen = ({title, tabs, renderPage}: Props) => {
  const [index, setIndex] = useState(0);
  return (
    <View style={[s.flex1, s.bgc_bg]}>
      <NavBar title={title} lineColor={s.colorClear} />
      <TabPages titles={tabs} index={index} onChange={setIndex} lazy renderPage={renderPage} />
    </View>
  );
};
