/*
 * Fills the list of requests twice: at once from a copy kept on the device, then from the server.
 * A good answer replaces both the rows on screen and the copy. The onEnd of a row and the callback
 * given to the detail page both run the same load again, so a changed request shows up without a
 * new mount.
 */
import {Text, View} from 'react-native';
import {Living} from '../../../Component/Living';
import {loginKey} from '../../../globals';
import {LocalStorage, recall} from '../../../host/LocalStorage';
import {type InvoiceRequestRecord, InvoiceSort, requestOf} from '../../../model/invoice';
import {PushToPage} from '../../../navigation';
import * as s from '../../../style';
import {recordsIn} from '../../../util';
import {listRequests} from '../shared/listRequests';
import {RequestRow} from '../shared/RequestRow';
import {SectionHead} from './SectionHead';

const SHOWN = 3;

/** The newest requests, and the way to all of them. */
export class InvoiceRecordSection extends Living<{onAnswer: () => void}, {rows: InvoiceRequestRecord[] | null}> {
  /**
   * Null means that nothing has come yet, an empty array that there are no requests. The empty
   * card needs a length of exactly 0, so it stays away while rows is null.
   */
  state = {rows: null as InvoiceRequestRecord[] | null};

  /** Of whoever is logged in now, which may be another than at first. */
  private get key() {
    return `InvoiceRecords_${loginKey()}`;
  }

  async componentDidMount() {
    // Those of last time keep the place of the new ones.
    const rows = await this.latest('stored', recall<InvoiceRequestRecord[]>(this.key));
    // onAnswer runs once the stored rows are in state, so the parent need not wait for the server.
    if (rows) this.setState({rows: recordsIn(rows)}, this.props.onAnswer);
    void this._getData();
    this.keepFresh(this._getData);
  }
  _getData = async (): Promise<void> => {
    const {ok, data} = await this.latest(
      'requests',
      listRequests('buyer_invoice_invoice_list', {page: 1, size: SHOWN, is_group: InvoiceSort.RELEASE}),
    );
    if (ok) {
      const rows = recordsIn(data?.list);
      this.setState({rows});
      void LocalStorage.keep(this.key, rows);
    }
    // Outside the check for ok, so a parent that waits for the first answer goes on after a
    // failure too.
    this.props.onAnswer();
  };

  render() {
    const {rows} = this.state;
    return (
      <View>
        <SectionHead title="开票记录" onMore={() => PushToPage('InvoiceRecordPage')} />
        <View style={{marginHorizontal: -12}}>
          {rows?.map((row, at) => (
            <RequestRow
              key={row.group_id || row.invoice_id || at}
              record={row}
              side="releaser"
              onEnd={this._getData}
              onPress={() =>
                PushToPage('ReleaseInvoiceDetailPage', {...requestOf(row), callback: () => void this._getData()})
              }
            />
          ))}
        </View>
        {rows?.length === 0 && (
          <View style={[s.card, s.aCenter]}>
            <Text style={[s.fs_13, s.c_9, s.pv_16]}>暂无开票记录</Text>
          </View>
        )}
      </View>
    );
  }
}
