/*
 * Lets the supplier choose between goods and specs and pick an order, and reports both together as
 * one GoodsSort. Swapping and sorting both end in change, which updates the bar and calls the
 * page. The bar keeps its own state and the page is not told the first one, so both must start
 * alike: goods, in the first order of sorts.
 */
import {ArrowLeftRight, ChevronDown} from 'lucide-react-native';
import {StyleSheet, Text, View} from 'react-native';
import {Acting} from '../../../../Component/Acting';
import {Touch} from '../../../../Component/Touch';
import * as s from '../../../../style';
import {GoodsManageScreenType, type GoodsSort, sorts} from './listQuery';

interface State {
  type: number;
  /**
   * A place in sorts rather than a field name, because each field is there twice, once for each
   * direction.
   */
  sortIndex: number;
}
const levels = [
  {type: GoodsManageScreenType.Goods, name: '商品'},
  {type: GoodsManageScreenType.Spec, name: '规格'},
];

/** Goods items or their specs, and in which order. */
export class HcSGoodsSortBar extends Acting<{callback: (sort: GoodsSort) => void}, State> {
  state: State = {type: GoodsManageScreenType.Goods, sortIndex: 0};

  /**
   * Merges first and uses the result for both calls, since this.state may still be the old one
   * right after setState. With specs shown, choosing index 2 sends type 2, "stock" and "desc".
   */
  private change = (part: Partial<State>) => {
    const next = {...this.state, ...part};
    this.setState(next);
    const {sort_filed, srote_type} = sorts[next.sortIndex] ?? sorts[0]!;
    this.props.callback({type: next.type, sort_filed, srote_type});
  };
  private chooseSort = async () => {
    const options = sorts.map(({label}, value) => ({label, value}));
    const sortIndex = await this.oneOfMany('', options, {present: this.state.sortIndex});
    // Index 0 is a real choice, so the test is for undefined. Choosing the present order is
    // reported too, and the page then reads its rows again.
    if (sortIndex !== undefined) this.change({sortIndex});
  };
  private swap = () => {
    const {Goods, Spec} = GoodsManageScreenType;
    this.change({type: this.state.type === Goods ? Spec : Goods});
  };

  render() {
    const {type, sortIndex} = this.state;
    // Taken apart by position so that the arrows fit between the two; levels must stay a pair with
    // goods first. The label already chosen ignores a press, which would otherwise swap away from
    // it.
    const [goods, specs] = levels.map(level => (
      <Touch
        key={level.type}
        role="radio"
        selected={type === level.type}
        quick
        onPress={() => type !== level.type && this.swap()}
        style={styles.level}
      >
        <Text style={[s.fs_13, type === level.type ? [s.fw_m, s.c_3] : s.c_9]}>{level.name}</Text>
      </Touch>
    ));
    return (
      <View style={styles.bar}>
        {goods}
        <Touch quick label="切换商品和规格" hitSlop={10} onPress={this.swap}>
          <ArrowLeftRight size={13} color={s.color9} />
        </Touch>
        {specs}
        <View style={s.flex1} />
        <Touch quick onPress={this.chooseSort} style={styles.level}>
          <Text style={[s.fs_13, s.c_6]}>{sorts[sortIndex]?.label}</Text>
          <ChevronDown size={13} color={s.color9} />
        </Touch>
      </View>
    );
  }
}

const styles = StyleSheet.create({
  bar: {...s.flexRow, ...s.aCenter, ...s.bgc_w, ...s.border_b, height: 36, paddingHorizontal: 6},
  level: {...s.flexRow, ...s.aCenter, gap: 2, height: 36, paddingHorizontal: 6},
});
