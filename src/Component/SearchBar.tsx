/*
 * Draws a search row: a field whose text lives in state, a mark that clears it, and a button on
 * the right. Searches leave through the callbacks in the props: the keyboard's key and the
 * clearing mark go through `tell`, the button through `press`. With `onFind` one function can
 * serve them all; with neither `onFind` nor `search` the button leaves the screen. The text passes
 * through `withoutBlanks` just before it is sent, so the field itself keeps what was typed.
 */
import {CircleX} from 'lucide-react-native';
import {Component, createRef} from 'react';
import {
  Image,
  type ImageStyle,
  Keyboard,
  type StyleProp,
  StyleSheet,
  Text,
  type TextStyle,
  View,
  type ViewStyle,
} from 'react-native';
import {hy_static_oss_url} from '../host/settings';
import {toast} from '../host/toast';
import {GoBack} from '../navigation';
import * as s from '../style';
import {withoutBlanks} from '../util';
import {TextInput} from './TextInput';
import {Touch} from './Touch';

interface Props {
  /** What the field holds at first. */
  keyword?: string;
  placeholder?: string;
  /** Hears of every search, and of '' when the field was emptied; in place of the next three. */
  onFind?: (keyword: string) => void;
  /** The keyboard's search key, and with '' the clearing mark. */
  callback?: (keyword: string) => void;
  /** The field was emptied by typing. */
  clearCallback?: (keyword: string) => void;
  /** The button on the right; without it that button goes back. */
  search?: (keyword: string) => void;
  searchText?: string;
  /**
   * With the button hidden, the keyboard's key is what sends a typed search.
   */
  isHideSearchTouch?: boolean;
  containerStyle?: StyleProp<ViewStyle>;
  searchStyle?: StyleProp<ViewStyle>;
  imageStyle?: StyleProp<ImageStyle>;
  searchTextStyle?: StyleProp<TextStyle>;
}

export class SearchBar extends Component<Props, {keyword: string}> {
  /**
   * Read once, when the component is created; a later change of the `keyword` prop doesn't alter
   * the field.
   */
  state = {keyword: this.props.keyword ?? ''};
  private field = createRef<TextInput>();

  _focus = (): void => this.field.current?.focus();

  /**
   * `onFind` wins over the named callback; with neither, nothing is called. The keyboard's key may
   * pass '' through here, while `press` answers an empty text with a toast.
   */
  private tell = (of: 'callback' | 'clearCallback', keyword: string) =>
    (this.props.onFind ?? this.props[of])?.(keyword);
  private type = (keyword: string) => {
    this.setState({keyword});
    // Only an emptied field is reported; other typing stays in state until a search is sent.
    if (!keyword) this.tell('clearCallback', '');
  };
  private clear = () => {
    this.setState({keyword: ''});
    // Without `onFind` this reaches `callback`, as a search for '', and not `clearCallback`.
    this.tell('callback', '');
  };
  private press = () => {
    // For the button a given `search` wins over `onFind`.
    const {onFind, search = onFind} = this.props;
    if (!search) return GoBack();
    Keyboard.dismiss();
    const keyword = withoutBlanks(this.state.keyword);
    if (keyword) search(keyword);
    else toast('请输入搜索内容');
  };

  render() {
    const {onFind, placeholder = '搜索课程关键词', isHideSearchTouch} = this.props;
    // Chosen by `onFind` alone: with just `search` given, the button reads '取消' unless
    // `searchText` is set.
    const {searchText = onFind ? '搜索' : '取消'} = this.props;
    const {keyword} = this.state;
    return (
      <View style={[styles.row, this.props.containerStyle]}>
        <View style={[styles.field, this.props.searchStyle]}>
          <Image source={{uri: `${hy_static_oss_url}search.png`}} style={[styles.icon, this.props.imageStyle]} />
          <TextInput
            ref={this.field}
            value={keyword}
            onChangeText={this.type}
            placeholder={placeholder}
            placeholderTextColor={s.color9}
            returnKeyType="search"
            onSubmitEditing={() => this.tell('callback', withoutBlanks(this.state.keyword))}
            accessibilityLabel={placeholder}
            style={styles.input}
          />
          {!!keyword && (
            <Touch label="清空" hitSlop={6} onPress={this.clear} style={styles.clear}>
              <CircleX size={16} color={s.color9} />
            </Touch>
          )}
        </View>
        {!isHideSearchTouch && (
          <Touch onPress={this.press} style={styles.button}>
            <Text style={[s.fs_14, s.c_3, this.props.searchTextStyle]}>{searchText}</Text>
          </Touch>
        )}
      </View>
    );
  }
}

const styles = StyleSheet.create({
  row: {...s.flexRow, ...s.aCenter, minHeight: 44, paddingHorizontal: 12},
  field: {
    ...s.flexRow,
    ...s.aCenter,
    ...s.flex1,
    height: 32,
    borderRadius: 16,
    paddingLeft: 10,
    backgroundColor: s.colorLine,
  },
  icon: {width: 16, height: 16},
  input: {...s.flex1, ...s.fs_14, ...s.c_3, height: 32, minWidth: 0, paddingVertical: 0, paddingHorizontal: 6},
  clear: {...s.center, width: 32, height: 32},
  button: {...s.center, minWidth: 44, minHeight: 44, marginLeft: 4, marginRight: -8},
});
