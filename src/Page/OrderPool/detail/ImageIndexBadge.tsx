/*
 * Keeps the two numbers in its own state, so that the owner can change them through `_reloadView`
 * without drawing itself again.
 */
import {StyleSheet, Text} from 'react-native';
import {Living} from '../../../Component/Living';
import * as s from '../../../style';

interface Props {
  /** From the top of the pictures. */
  marginTop?: number;
  total?: number;
  index?: number;
}

/** Which of an order's pictures is on show, such as 2/5. */
export class ImageIndexBadge extends Living<Props, {total: number; index: number}> {
  /**
   * The props are read once, as starting values; later changes to `total` or `index` have no
   * effect here. `index` is printed as it comes, so the caller counts from 1.
   */
  state = {total: this.props.total ?? 0, index: this.props.index ?? 0};
  _reloadView = (total: number, index: number) => this.setState({total, index});

  render() {
    const {total, index} = this.state;
    // Unlike the numbers, `marginTop` is read at every render.
    return <Text style={[s.fs_12, s.c_w, styles.pill, {top: this.props.marginTop ?? 290}]}>{`${index}/${total}`}</Text>;
  }
}

const styles = StyleSheet.create({
  pill: {
    position: 'absolute',
    right: 12,
    minWidth: 40,
    paddingHorizontal: 8,
    borderRadius: 11,
    lineHeight: 22,
    textAlign: 'center',
    backgroundColor: 'rgba(0,0,0,0.45)',
    overflow: 'hidden',
    zIndex: 1,
  },
});
