/*
 * Keeps the typed name in its own state and hands it to the list through callbackKeyword, which
 * does the actual search. Typing alone asks for nothing; the button and the keyboard's submit both
 * run the same search, and an emptied field reports at once.
 */
import {createRef} from 'react';
import {StyleSheet, Text, type TextInput, View} from 'react-native';
import {Living} from '../../Component/Living';
import {NavBar} from '../../Component/NavBar';
import {SearchField} from '../../Component/SearchField';
import {Touch} from '../../Component/Touch';
import {icon_back_white} from '../../host/images';
import * as s from '../../style';

interface Props {
  placeholder: string;
  /** '' asks for all again. */
  callbackKeyword: (keyword: string) => void;
}

/** Lies over the picture of a list: the way back, and a search by name. */
export class NameSearchBar extends Living<Props, {keyword: string}> {
  state = {keyword: ''};
  private field = createRef<TextInput>();

  /**
   * Emptying the field brings the whole list back without a press. The argument is tested here
   * because the state may not have changed yet.
   */
  private type = (keyword: string) => {
    this.setState({keyword});
    if (!keyword) this.props.callbackKeyword('');
  };
  /**
   * Gives up the focus first, so that the keyboard does not cover the results.
   */
  private search = () => {
    this.field.current?.blur();
    this.props.callbackKeyword(this.state.keyword);
  };

  render() {
    return (
      <NavBar
        backgroundColor={s.colorClear}
        lineColor={s.colorClear}
        leftSource={icon_back_white}
        leftImageContainer={styles.round}
        centerContent={() => (
          <View style={[s.flex1, s.flexRow, s.aCenter, styles.field]}>
            <SearchField
              isWhite
              ref={this.field}
              value={this.state.keyword}
              onChange={this.type}
              onSubmit={this.search}
              placeholder={this.props.placeholder}
            />
            <Touch onPress={this.search} style={[s.center, styles.button]}>
              <Text style={[s.fs_14, s.fw_m, s.c_w]}>搜索</Text>
            </Touch>
          </View>
        )}
      />
    );
  }
}

const styles = StyleSheet.create({
  round: {width: 32, height: 32, borderRadius: 16, backgroundColor: '#00000040'},
  field: {marginLeft: 4},
  button: {minWidth: 52, height: 44},
});
