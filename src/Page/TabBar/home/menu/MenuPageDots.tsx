import {Component} from 'react';
import {StyleSheet, View} from 'react-native';
import * as s from '../../../../style';

interface DotsProps {
  /** One element for each page. */
  total: readonly unknown[];
}
/** Tells which page of a menu is on show. */
export class MenuPageDots extends Component<DotsProps, {index: number}> {
  state = {index: 0};
  _atIndex = (index: number) => this.setState({index});

  render() {
    return (
      <View style={[s.flexRow, s.jCenter, styles.dots]}>
        {this.props.total.map((_, index) => (
          <View
            key={index}
            style={[styles.dot, {backgroundColor: index === this.state.index ? s.colorTheme : s.colorLine}]}
          />
        ))}
      </View>
    );
  }
}

/** The same dots under any other menu. */
export const HomeMenuDotIndicator = MenuPageDots;

const styles = StyleSheet.create({
  dots: {marginTop: 6, gap: 4},
  dot: {width: 20, height: 4, borderRadius: 2},
});
