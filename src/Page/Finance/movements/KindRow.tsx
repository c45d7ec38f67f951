import {ListFilter} from 'lucide-react-native';
import {createRef} from 'react';
import {Text, View} from 'react-native';
import {Chips} from '../../../Component/Chips';
import {Living} from '../../../Component/Living';
import {Touch} from '../../../Component/Touch';
import * as s from '../../../style';
import {DealKind} from './DealKind';
import {DealKindMenu} from './DealKindMenu';

interface Props {
  /** Code of the chosen kind. */
  kind: string;
  /** Also runs when the chosen chip is tapped again. */
  onChoose: (kind: string) => void;
  /** Where the menu of all kinds begins; see `DealKindMenu`. */
  menuTop?: number;
}

const options = DealKind.map(({title, code}) => ({value: code as string, label: title}));

/** The kinds of movements in one row, and all of them in a menu. */
export class KindRow extends Living<Props> {
  private menu = createRef<DealKindMenu>();

  render() {
    const {kind, onChoose, menuTop} = this.props;
    return (
      <View style={[s.flexRow, s.aCenter, s.bgc_w, {height: 48}]}>
        <Chips repeats scrolls options={options} value={kind} onChange={onChoose} style={s.flex1} />
        <Touch
          quick
          onPress={() => this.menu.current?._show(kind)}
          style={[s.flexRow, s.center, s.gap_4, s.ph_12, s.minH]}
        >
          <Text style={[s.fs_13, s.c_3]}>筛选</Text>
          <ListFilter size={14} color={s.color6} />
        </Touch>
        <DealKindMenu ref={this.menu} marginTop={menuTop} callback={({code}) => onChoose(code)} />
      </View>
    );
  }
}
