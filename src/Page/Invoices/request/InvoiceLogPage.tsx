/*
 * Shows the notes on one invoice as a timeline and, where `can_add` allows it, a field and a
 * button for a new one. `load` reads the log that `draw` shows. `add` writes the trimmed text and
 * hands over `reload` and the clearing of the field for afterwards. Reading and writing name the
 * invoice by the same `key`.
 */
import {View} from 'react-native';
import {ask} from '../../../api/ask';
import {BottomActionBar} from '../../../Component/BottomActionBar';
import {CountedText, FormCard} from '../../../Component/forms';
import {RecordPage} from '../../../Component/RecordPage';
import {Timeline} from '../../../Component/Timeline';
import {toast} from '../../../host/toast';
import {added} from '../../../services/proof';
import * as s from '../../../style';
import {isOn, recordsIn} from '../../../util';
import type {InvoiceLog} from '../api';
import {isAboutRequest} from '../shared/InvoiceRequestPage';

export interface InvoiceLogParams {
  invoice_sn?: string;
  /** '1' for the shop. */
  is_receive?: string;
  /** '1': a note can be added. */
  can_add?: string;
}

/** What both sides did and noted about an invoice, the newest first. */
export default class InvoiceLogPage extends RecordPage<InvoiceLogParams, InvoiceLog, {text: string}> {
  state = {text: ''};
  protected title = '发票跟进';

  private get key() {
    const {invoice_sn = '', is_receive = ''} = this.params;
    return {invoice_sn, is_receive};
  }
  protected load = () => ask('invoice_invoice_log_list', this.key);
  protected isNamed = isAboutRequest;

  private add = () => {
    const content = this.state.text.trim();
    if (!content) return toast('请输入跟进内容');
    // Taken once, so that the write and the list handed to `added` speak of the same invoice and
    // side.
    const {key} = this;
    void this.write({
      path: 'invoice_invoice_log_add',
      ...added(
        {...key, content},
        {
          list: () => ask('invoice_invoice_log_list', key),
          rows: ({list}) => list,
          // The new note is recognised by its text, so the text compared has to be the trimmed one
          // that is sent.
          is: note => note.content === content,
        },
      ),
      says: () => '添加成功',
      fails: '添加失败',
      reload: this.reload,
      // Empties the field, unless the member has typed something else meanwhile.
      done: () => this.setState(({text}) => (text.trim() === content ? {text: ''} : null)),
    });
  };

  /**
   * Sorts nothing itself: the entries appear in the order in which `recordsIn` gives them.
   */
  protected draw({list}: InvoiceLog) {
    return (
      <>
        {isOn(this.params.can_add) && (
          <FormCard title="添加跟进">
            <CountedText
              max={200}
              value={this.state.text}
              onChange={this.set('text')}
              placeholder="对方也能看到您写的内容"
            />
          </FormCard>
        )}
        <View style={s.card}>
          <Timeline entries={recordsIn(list).map(({content, time, name}) => ({title: content, time, text: name}))} />
        </View>
      </>
    );
  }
  /**
   * Asks the same flag as `draw`, so the field and its button appear together.
   */
  protected foot() {
    return isOn(this.params.can_add) ? <BottomActionBar data={[{name: '添加', callback: this.add}]} /> : null;
  }
}
