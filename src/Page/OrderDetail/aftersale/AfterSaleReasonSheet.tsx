/*
 * Lets an applicant pick from one list at a time: `_show` stores the list with its kind in state
 * and opens the sheet, and a tap hands the chosen row and that kind to `callback`, then closes it.
 * The same sheet serves both kinds in turn. It keeps no choice of its own; that belongs to the
 * caller.
 */
import {createRef} from 'react';
import {ScrollView, Text} from 'react-native';
import {Living} from '../../../Component/Living';
import {SheetModal} from '../../../Component/SheetModal';
import {Touch} from '../../../Component/Touch';
import * as s from '../../../style';

/** What the applicant may ask for. */
export interface AfterSaleDemand {
  ikey: string;
  ivalue?: string;
  subject_desc?: string;
}
/** Why money is asked back, and the demands that go with it. */
export interface AfterSaleReason {
  skey: string;
  sname?: string;
  subject_desc?: string;
  svalue?: AfterSaleDemand[];
}
interface Lists {
  /** Reasons. */
  '1': AfterSaleReason;
  /** Demands. */
  '2': AfterSaleDemand;
}
type Kind = keyof Lists;
interface Props {
  callback: <K extends Kind>(type: K, item: Lists[K]) => void;
}
interface State {
  type: Kind;
  items: readonly Lists[Kind][];
}

/** Reasons or demands to choose from, each with what it means. */
export class AfterSaleReasonSheet extends Living<Props, State> {
  state: State = {type: '1', items: []};
  private sheet = createRef<SheetModal>();

  /**
   * The state is set first, so the sheet comes up with the title and rows of this list and not of
   * the one shown before.
   */
  _show = <K extends Kind>(type: K, items: readonly Lists[K][]) => {
    this.setState({type, items});
    this.sheet.current?.show();
  };
  _hide = () => this.sheet.current?.hide();

  /**
   * The kind comes from state, so the caller learns which list the row is from.
   */
  private choose = (item: Lists[Kind]) => {
    this.props.callback(this.state.type, item);
    this._hide();
  };

  render() {
    const {type, items} = this.state;
    return (
      <SheetModal ref={this.sheet} title={type === '1' ? '请选择售后原因' : '请选择售后诉求'} style={{height: 400}}>
        <ScrollView>
          {items.map((item, at) => (
            <Touch key={at} onPress={() => this.choose(item)} style={[s.gap_4, s.ph_16, s.pv_12, at > 0 && s.br_t]}>
              <Text style={[s.fs_15, type === '1' && s.fw_m, s.c_3]}>{'skey' in item ? item.sname : item.ivalue}</Text>
              {!!item.subject_desc && <Text style={[s.fs_12, s.c_9]}>{item.subject_desc}</Text>}
            </Touch>
          ))}
        </ScrollView>
      </SheetModal>
    );
  }
}
