/*
 * Holds the keyword while it is typed and hands it, freed of blanks, to `toSearch`. The keyboard's
 * submit key and the button both end in `search`. The owner steers the bar through a ref:
 * OrderSearchMainPage focuses the field and puts in words from the history that way.
 */
import {ChevronLeft} from 'lucide-react-native';
import {createRef} from 'react';
import {StyleSheet, Text} from 'react-native';
import {Gradient} from '../../../Component/Gradient';
import {Living} from '../../../Component/Living';
import {SearchField} from '../../../Component/SearchField';
import type {TextInput} from '../../../Component/TextInput';
import {Touch} from '../../../Component/Touch';
import {toast} from '../../../host/toast';
import {GoBack} from '../../../navigation';
import * as s from '../../../style';
import {withoutBlanks} from '../../../util';

const LONGEST = 50;

/** The head of the search for orders: back, the field and its button. */
export class OrderSearchBar extends Living<{toSearch: (keyword: string) => void}, {keyword: string}> {
  state = {keyword: ''};
  private field = createRef<TextInput>();

  /**
   * Only a new keyword redraws the bar. A changed `toSearch` needs no redraw, because `search`
   * reads it from the props at the moment of the press.
   */
  shouldComponentUpdate(_: object, {keyword}: {keyword: string}) {
    return keyword !== this.state.keyword;
  }

  /** The keyboard comes once the screen stands still. */
  _focus = () => this.after(1, () => this.field.current?.focus());
  _blur = () => this.field.current?.blur();
  /**
   * Changes the field without searching, so whoever sets a word from outside has to start the
   * search too.
   */
  _setKeyWords = (keyword: string) => this.setState({keyword});

  private search = () => {
    // Cleaned here again because the submit key can come before the field has lost focus, when
    // state still holds the raw text.
    const keyword = withoutBlanks(this.state.keyword);
    if (!keyword) return toast('请输入搜索订单号/收货人电话/订货人电话');
    // Losing focus also runs `onBlur`, which puts the cleaned keyword into the field.
    this._blur();
    this.props.toSearch(keyword);
  };

  render() {
    return (
      <Gradient colors={['#FFDAD6', '#FFEFE9']} style={styles.bar}>
        <Touch label="返回" onPress={() => GoBack()} style={styles.back}>
          <ChevronLeft size={24} color={s.color3} />
        </Touch>
        <SearchField
          ref={this.field}
          isWhite
          value={this.state.keyword}
          onChange={this._setKeyWords}
          onSubmit={this.search}
          onBlur={() => this._setKeyWords(withoutBlanks(this.state.keyword))}
          maxLength={LONGEST}
          placeholder="搜索订单号/收货人电话/订货人电话"
        />
        <Touch onPress={this.search} hitSlop={6}>
          <Gradient colors={s.themeColors} style={styles.button}>
            <Text style={[s.fs_14, s.fw_m, s.c_w]}>搜索</Text>
          </Gradient>
        </Touch>
      </Gradient>
    );
  }
}

/**
 * In React Native a height includes the padding, so `NavBarHeight` has to cover the status bar as
 * well. The back button's margin of -8 cancels the gap of 8 before the field.
 */
const styles = StyleSheet.create({
  bar: {
    ...s.flexRow,
    ...s.aCenter,
    gap: 8,
    height: s.NavBarHeight,
    paddingTop: s.StatusBarHeight,
    paddingRight: 12,
  },
  back: {...s.center, width: 40, height: 44, marginRight: -8},
  button: {...s.center, height: 32, borderRadius: 16, paddingHorizontal: 14},
});
