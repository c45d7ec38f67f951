/*
 * Lists up to five invoice titles, drawn first from a copy kept for the current login and then
 * from the server. Each successful load writes the copy and the state, so the next mount has
 * something to show before the request ends. Tapping a title opens it for editing, and the editor
 * gets a callback that loads the list again. While there are no titles, one card stands in for
 * loading, failure and emptiness.
 */
import {StyleSheet, Text, View} from 'react-native';
import {ask} from '../../../api/ask';
import {Living} from '../../../Component/Living';
import {LoadStateView} from '../../../Component/LoadStateView';
import {Touch} from '../../../Component/Touch';
import {loginKey} from '../../../globals';
import {LocalStorage, recall} from '../../../host/LocalStorage';
import type {InvoiceTitle} from '../../../model/invoice';
import {PushToPage} from '../../../navigation';
import * as s from '../../../style';
import {recordsIn} from '../../../util';
import {PushToInvoiceTitle} from '../../../webProjects';
import {AutoFillTitleSwitch} from '../titles/AutoFillTitleSwitch';
import {TitleMarks} from '../titles/TitleMarks';
import {SectionHead} from './SectionHead';

interface State {
  /** Undefined until they have come. */
  titles?: InvoiceTitle[];
  /**
   * Begins as true, so the card is already in its loading state before the stored copy has been
   * read.
   */
  isLoading: boolean;
}

/** The member's first titles, and the way to all of them. */
export class InvoiceTitleSection extends Living<object, State> {
  state: State = {isLoading: true};
  /** Of whoever is logged in now, which may be another than at first. */
  private get key() {
    return `InvoiceTitle_${loginKey()}`;
  }

  async componentDidMount() {
    const titles = await this.latest('stored', recall<InvoiceTitle[]>(this.key));
    // Set before the request starts, so the stored titles are on screen while the new ones load.
    if (titles) this.setState({titles: recordsIn(titles)});
    void this._getData();
  }

  _getData = async (): Promise<void> => {
    this.setState({isLoading: true});
    const {ok, data} = await this.latest(
      'titles',
      ask('invoice_invoice_address_list', {page: 1, limit: 5}, {waits: true}),
    );
    // Cleared before the check for failure, or the card would go on loading after a failed
    // request.
    this.setState({isLoading: false});
    // A failure keeps what was there. Titles still undefined give the card a callback that loads
    // again, while an empty array gives it the button that adds a title.
    if (!ok) return;
    const titles = recordsIn(data?.list);
    void LocalStorage.keep(this.key, titles);
    this.setState({titles});
  };
  /**
   * Null stands for a new title, as the button of the empty card passes it.
   */
  private edit = (title: InvoiceTitle | null) => PushToInvoiceTitle(title, () => void this._getData());

  render() {
    const {titles, isLoading} = this.state;
    return (
      <View style={s.gap_8}>
        <SectionHead
          title="发票抬头管理"
          onMore={
            titles?.length ? () => PushToPage('InvoiceTitlePage', {refresh: () => void this._getData()}) : undefined
          }
        />
        <AutoFillTitleSwitch />
        {titles?.map((title, at) => (
          <Touch key={title.id ?? at} onPress={() => this.edit(title)} style={[s.card, s.gap_4]}>
            <View style={[s.flexRow, s.gap_8]}>
              <Text style={[s.fs_15, s.fw_m, s.c_3, styles.name]}>{title.invoice_company ?? ''}</Text>
              <View style={[s.flexRow, s.gap_4, styles.marks]}>
                <TitleMarks title={title} />
              </View>
            </View>
            {!!title.invoice_duty && <Text style={[s.fs_13, s.c_6]}>税号：{title.invoice_duty}</Text>}
          </Touch>
        ))}
        {!titles?.length && (
          <View style={s.card}>
            <LoadStateView
              isLoading={isLoading}
              {...(titles
                ? {promptText: '暂无数据', btnText: '添加抬头', callback: () => this.edit(null)}
                : {callback: this._getData})}
              style={{height: 240}}
            />
          </View>
        )}
      </View>
    );
  }
}

const styles = StyleSheet.create({name: {flexShrink: 1, lineHeight: 22}, marks: {paddingTop: 2}});
