/*
 * Shows an order's history as a timeline in a sheet. Owners call _show with the order's id through
 * a ref; it opens the sheet at once and then fetches the entries.
 */
import {createRef} from 'react';
import {ScrollView} from 'react-native';
import {ask} from '../../api/ask';
import type {CameFrom} from '../../api/contract';
import {Living} from '../../Component/Living';
import {LoadingArea} from '../../Component/LoadStateView';
import {SheetModal} from '../../Component/SheetModal';
import {Timeline} from '../../Component/Timeline';
import {toast} from '../../host/toast';
import * as s from '../../style';
import {formatTimeLine, recordsIn} from '../../util';

/**
 * An absent log means loading, while an empty list is an answer and draws an empty timeline.
 */
interface State {
  log?: CameFrom<'delivery/logistics'>;
}

/** Everything that has happened to an order so far. */
export class OrderLogModal extends Living<object, State> {
  state: State = {};
  private sheet = createRef<SheetModal>();

  _show = async (order_id: string) => {
    // Removes the entries of the previous call, which would otherwise stand under the new order
    // until the answer came.
    this.setState({log: undefined});
    this.sheet.current?.show();
    const {ok, data, msg} = await this.latest('log', ask('delivery/logistics', {order_id}));
    if (ok) return this.setState({log: recordsIn(data)});
    // A failure leaves nothing to look at, so the sheet closes and only the message remains.
    this.sheet.current?.hide();
    toast(msg || '获取失败');
  };

  render() {
    const {log} = this.state;
    return (
      <SheetModal ref={this.sheet} title="订单跟踪">
        {log ? (
          <ScrollView style={{maxHeight: s.SCREEN_HEIGHT * 0.6}} contentContainerStyle={s.ph_16}>
            <Timeline entries={log.map(({log_msg, log_time}) => ({title: log_msg, time: formatTimeLine(log_time)}))} />
          </ScrollView>
        ) : (
          <LoadingArea style={{height: 240}} />
        )}
      </SheetModal>
    );
  }
}
