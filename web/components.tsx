import {Component, type ReactElement, type ReactNode, useEffect, useState} from 'react';
import {Text, TextInput, View} from 'react-native';
import {
  bgc_w,
  c_3,
  c_6,
  c_9,
  color9,
  colorBg,
  colorLine,
  colorLink,
  flexRow,
  flexWrap,
  fs_12,
  fs_13,
  fs_15,
  fs_18,
  fw_b,
  gap_8,
} from '../src/style';
import {Frame} from './Frame';

/** One state of a component, as its example file shows it. */
export interface Example {
  title: string;
  element: ReactElement;
}
interface Shown {
  name: string;
  examples: Example[];
  /** Why its file could not be read. */
  failure?: string;
}

const files = import.meta.glob<{default: Example[]}>('./components/*.tsx');

const readAll = (): Promise<Shown[]> =>
  Promise.all(
    Object.entries(files).map(async ([path, read]) => {
      const name = path.replace(/^.*\/|\.tsx$/g, '');
      return read().then(
        file => ({name, examples: file.default}),
        error => ({name, examples: [], failure: String(error)}),
      );
    }),
  );

/** An example that breaks takes nothing else with it. */
class Guard extends Component<{children: ReactNode}, {failure?: string}> {
  state: {failure?: string} = {};
  static getDerivedStateFromError = (error: unknown) => ({failure: String(error)});
  render() {
    return this.state.failure ? (
      <Text style={[fs_13, {color: '#C0392B'}]}>{this.state.failure}</Text>
    ) : (
      this.props.children
    );
  }
}

const Section = ({name, examples, failure}: Shown) => (
  <section id={name} style={{scrollMarginTop: 72, padding: '20px 0 8px'}}>
    <a href={`#${name}`} style={{textDecoration: 'none'}}>
      <Text accessibilityRole="header" style={[fs_18, fw_b, c_3, {paddingHorizontal: 16}]}>
        {name}
      </Text>
    </a>
    {!!failure && <Text style={[fs_13, {color: '#C0392B', padding: 16}]}>{failure}</Text>}
    {examples.map(({title, element}) => (
      <View key={title} style={{marginTop: 12}}>
        <Text style={[fs_12, c_9, {paddingHorizontal: 16, paddingBottom: 6}]}>{title}</Text>
        <Guard>{element}</Guard>
      </View>
    ))}
  </section>
);

function Catalogue() {
  const [all, setAll] = useState<Shown[]>([]);
  const [words, setWords] = useState('');
  useEffect(() => void readAll().then(setAll), []);
  useEffect(() => {
    if (all.length) document.getElementById(location.hash.slice(1))?.scrollIntoView();
  }, [all]);

  const found = all.filter(({name, examples}) =>
    [name, ...examples.map(({title}) => title)].some(text => text.toLowerCase().includes(words.trim().toLowerCase())),
  );
  return (
    <div style={{height: '100%', overflowY: 'auto', background: colorBg, paddingBottom: 120}}>
      <View style={[bgc_w, {padding: 12, position: 'sticky' as 'absolute', top: 0, zIndex: 5}]}>
        <TextInput
          value={words}
          onChangeText={setWords}
          placeholder="搜索组件"
          placeholderTextColor={color9}
          style={[fs_15, c_3, {height: 40, borderRadius: 20, paddingHorizontal: 16, backgroundColor: colorLine}]}
        />
      </View>
      <View accessibilityRole="list" style={[flexRow, flexWrap, gap_8, bgc_w, {padding: 16, paddingTop: 4}]}>
        {found.map(({name}) => (
          <a key={name} href={`#${name}`} style={{textDecoration: 'none'}}>
            <Text style={[fs_13, {color: colorLink, lineHeight: 24}]}>{name}</Text>
          </a>
        ))}
        {!!all.length && !found.length && <Text style={[fs_13, c_6]}>没有找到</Text>}
      </View>
      {found.map(shown => (
        <Section key={shown.name} {...shown} />
      ))}
    </div>
  );
}

/** Every shared component with real content, for whoever builds screens with them. */
export default () => <Frame first={Catalogue} />;
