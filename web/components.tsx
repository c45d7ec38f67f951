/*
 * Collects the example modules, reads them and shows them on one searchable page. Each module
 * becomes a Shown, with its examples or with the reason it could not be read; Catalogue keeps
 * these in state and draws a link and a section for each one that matches the search. Failures are
 * caught at two levels, when a module loads and when an example renders, so the others stay on the
 * page.
 */
import {Component, type ReactElement, type ReactNode, useEffect, useState} from 'react';
import {Text, TextInput, View} from 'react-native';
import {Chips} from '../src/Component/Chips';
import {Themed} from '../src/Component/theme';
import * as s from '../src/style';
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

/**
 * Vite expands this pattern when it builds, so it has to be a literal. Each path leads to a
 * function that imports its file only when called.
 */
const files = import.meta.glob<{default: Example[]}>('./components/*.tsx');

/** `?components` shows all of them, `?components=WheelSheet` one. */
const wanted = new URLSearchParams(location.search).get('components');

/**
 * './components/Button.tsx' loses its folders and its ending and becomes 'Button'. The filter
 * stands before the reading, so asking for one component imports one file. A rejected import is
 * turned into an entry with a failure; otherwise Promise.all would reject and show none.
 */
const readAll = (): Promise<Shown[]> =>
  Promise.all(
    Object.entries(files)
      .map(([path, read]) => ({name: path.replace(/^.*\/|\.tsx$/g, ''), read}))
      .filter(({name}) => !wanted || name === wanted)
      .map(({name, read}) =>
        read().then(
          file => ({name, examples: file.default}),
          error => ({name, examples: [], failure: String(error)}),
        ),
      ),
  );

/** An example that breaks takes nothing else with it. */
class Guard extends Component<{children: ReactNode}, {failure?: string}> {
  state: {failure?: string} = {};
  /**
   * React calls this with what a child threw while rendering and merges the result into the state.
   * Nothing clears it, so the message stays until the Guard is mounted anew. Errors in event
   * handlers do not come here.
   */
  static getDerivedStateFromError = (error: unknown) => ({failure: String(error)});
  render() {
    return this.state.failure ? (
      <Text style={[s.fs_13, {color: '#C0392B'}]}>{this.state.failure}</Text>
    ) : (
      this.props.children
    );
  }
}

/**
 * The id is what the links and the address's hash point to; the scroll margin keeps the heading
 * clear of the search bar that sticks to the top.
 */
const Section = ({name, examples, failure}: Shown) => (
  <section id={name} style={{scrollMarginTop: 72, padding: '20px 0 8px'}}>
    <a href={`#${name}`} style={{textDecoration: 'none'}}>
      <Text accessibilityRole="header" style={[s.fs_18, s.fw_b, s.c_3, {paddingHorizontal: 16}]}>
        {name}
      </Text>
    </a>
    {!!failure && <Text style={[s.fs_13, {color: '#C0392B', padding: 16}]}>{failure}</Text>}
    {examples.map(({title, element}) => (
      <View key={title} style={{marginTop: 12}}>
        <Text style={[s.fs_12, s.c_9, {paddingHorizontal: 16, paddingBottom: 6}]}>{title}</Text>
        <Guard>{element}</Guard>
      </View>
    ))}
  </section>
);

const themes: {value: s.ThemeName; label: string}[] = [
  {value: 'usual', label: '通用'},
  {value: 'mall', label: '商城'},
  {value: 'academy', label: '学院'},
  {value: 'blue', label: '统计'},
];

function Catalogue() {
  const [all, setAll] = useState<Shown[]>([]);
  const [words, setWords] = useState('');
  const [theme, setTheme] = useState<s.ThemeName>('usual');
  // An effect may return only a cleanup function, so void drops the promise.
  useEffect(() => void readAll().then(setAll), []);
  // The sections do not exist yet when the browser first looks for the hash, so the jump is made
  // once they are drawn. It depends on `all` alone: typing a search does not scroll.
  useEffect(() => {
    if (all.length) document.getElementById(location.hash.slice(1))?.scrollIntoView();
  }, [all]);

  // The name or any title may match, without regard to case or outer spaces. Blank words match
  // everything, and a file that failed can still be found by its name.
  const found = all.filter(({name, examples}) =>
    [name, ...examples.map(({title}) => title)].some(text => text.toLowerCase().includes(words.trim().toLowerCase())),
  );
  return (
    <div style={{height: '100%', overflowY: 'auto', background: s.colorBg, paddingBottom: 120}}>
      <View style={[s.bgc_w, {padding: 12, position: 'sticky' as 'absolute', top: 0, zIndex: 5}]}>
        <TextInput
          value={words}
          onChangeText={setWords}
          placeholder="搜索组件"
          placeholderTextColor={s.color9}
          style={[s.fs_15, s.c_3, {height: 40, borderRadius: 20, paddingHorizontal: 16, backgroundColor: s.colorLine}]}
        />
        <Themed as={theme}>
          <Chips columns={4} options={themes} value={theme} onChange={setTheme} style={{marginTop: 6}} />
        </Themed>
      </View>
      <View accessibilityRole="list" style={[s.flexRow, s.flexWrap, s.gap_8, s.bgc_w, {padding: 16, paddingTop: 4}]}>
        {found.map(({name}) => (
          <a key={name} href={`#${name}`} style={{textDecoration: 'none'}}>
            <Text style={[s.fs_13, {color: s.colorLink, lineHeight: 24}]}>{name}</Text>
          </a>
        ))}
        {!!all.length && !found.length && <Text style={[s.fs_13, s.c_6]}>没有找到</Text>}
      </View>
      <Themed as={theme}>
        {found.map(shown => (
          <Section key={shown.name} {...shown} />
        ))}
      </Themed>
    </div>
  );
}

/** Every shared component with real content, for whoever builds screens with them. */
export default () => <Frame first={Catalogue} />;
