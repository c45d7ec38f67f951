/*
 * Keeps a list of types handed in through setList and offers their names in an action sheet. The
 * list has to be filled before _show is called, since an empty one brings up a toast and no sheet.
 * The choice goes to the callback prop as a whole record, and then the sheet closes.
 */
import {Component, createRef} from 'react';
import {ActionSheetModal} from '../../Component/ActionSheetModal';
import {toast} from '../../host/toast';

export interface SuggestType {
  type_id: string;
  c_id: string;
  type_name: string;
  next_type?: SuggestType[];
}

/** Chooses what kind of matter within its category a feedback is about. */
export class FeedbackTypePicker extends Component<{callback: (type: SuggestType) => void}, {list: SuggestType[]}> {
  state = {list: [] as SuggestType[]};
  private sheet = createRef<ActionSheetModal>();

  setList = (list?: SuggestType[]): void => {
    if (list) this.setState({list});
  };
  _show = (): void => (this.state.list.length ? this.sheet.current?._show() : toast('暂无数据'));
  _hide = (): void => this.sheet.current?._close();

  private choose = (_: string, index: number) => {
    // The sheet knows only the names, so the position leads back to the record; items must
    // therefore keep the order of the list.
    this.props.callback(this.state.list[index]);
    this._hide();
  };

  render() {
    const items = this.state.list.map(({type_name}) => type_name);
    return <ActionSheetModal ref={this.sheet} title="反馈类型" items={items} callback={this.choose} />;
  }
}
