/*
 * Shows log entries as a timeline in a sheet. `show` replaces the whole list in the state and then
 * opens the sheet; rendering turns each entry into a title and a formatted time.
 */
import {createRef} from 'react';
import {ScrollView} from 'react-native';
import {Living} from '../../../Component/Living';
import {SheetModal} from '../../../Component/SheetModal';
import {Timeline} from '../../../Component/Timeline';
import * as s from '../../../style';
import {dateFtt, recordsIn} from '../../../util';

export interface DeliveryLogEntry {
  log_msg?: string;
  /** Seconds. */
  log_time?: number | string;
}

/** What a delivery has gone through, the newest first. */
export class DeliveryLogModal extends Living<object, {list: DeliveryLogEntry[]}> {
  state = {list: [] as DeliveryLogEntry[]};
  private sheet = createRef<SheetModal>();

  show = ({list}: {list?: DeliveryLogEntry[]}): void => {
    this.setState({list: recordsIn(list)});
    this.sheet.current?.show();
  };

  /**
   * `log_time` counts seconds while `Date` takes milliseconds, so '1700000000' becomes
   * 1700000000000. An entry without a time gets second 0, the start of 1970.
   */
  render() {
    return (
      <SheetModal ref={this.sheet} title="配送详情" closesOutside={false}>
        <ScrollView style={{flexGrow: 0, minHeight: 200, maxHeight: 400}} contentContainerStyle={s.ph_16}>
          <Timeline
            entries={this.state.list.map(({log_msg, log_time}) => ({
              title: log_msg,
              time: dateFtt('MM-dd hh:mm', new Date(Number(log_time ?? 0) * 1000)),
            }))}
          />
        </ScrollView>
      </SheetModal>
    );
  }
}
