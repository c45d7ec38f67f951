/*
 * Draws two tabs for order and service invoices and reports a change to its parent. The chosen tab
 * lives in its own state, which starts from the type property.
 */
import {StyleSheet, Text, View} from 'react-native';
import {Living} from '../../../Component/Living';
import {Touch} from '../../../Component/Touch';
import * as s from '../../../style';

interface Props {
  type?: number;
  callback: (type: number) => void;
}
/**
 * The position is the type handed to the callback: 0 for 订单发票, 1 for 服务发票. Reordering the texts
 * would change what parents receive.
 */
const kinds = ['订单发票', '服务发票'];

/** Invoices of shops, or those of the platform itself. It stands over its parent. */
export class InvoiceKindSwitch extends Living<Props, {type: number}> {
  /**
   * Read once at the start; a later change of the property does not move the tab.
   */
  state = {type: this.props.type ?? 0};

  /**
   * Moves the tab without calling the callback.
   */
  _setType = (type: number): void => this.setState({type});
  private choose(type: number) {
    // A tap on the chosen tab is ignored, so the parent is not told of a change that did not
    // happen.
    if (type === this.state.type) return;
    this.props.callback(type);
    this._setType(type);
  }

  render() {
    return (
      <View accessibilityRole="tablist" style={[s.flexRow, styles.pill]}>
        {kinds.map((kind, type) => {
          const isChosen = type === this.state.type;
          return (
            <Touch
              key={kind}
              quick
              role="tab"
              selected={isChosen}
              hitSlop={6}
              onPress={() => this.choose(type)}
              style={[s.flex1, s.center, isChosen && styles.chosen]}
            >
              <Text style={[s.fs_14, isChosen ? styles.chosenText : s.c_3]}>{kind}</Text>
            </Touch>
          );
        })}
      </View>
    );
  }
}

/**
 * Also used to centre the pill: on a screen 372 wide, left becomes (372 - 172) / 2 = 100.
 */
const WIDTH = 172;
const styles = StyleSheet.create({
  pill: {
    position: 'absolute',
    top: 6,
    left: (s.SCREEN_WIDTH - WIDTH) / 2,
    width: WIDTH,
    height: 32,
    borderRadius: 7,
    padding: 2,
    backgroundColor: '#FEF2F2',
  },
  chosen: {...s.bgc_w, borderRadius: 5},
  chosenText: {...s.fw_m, color: '#EF2228'},
});
