/*
 * Shows a sheet with the saved invoice titles and hands the chosen one to `callback`. The owner
 * opens it through a ref with `_show`. Choosing, editing and reading the explanation all hide the
 * sheet first and do their work in the callback given to `hide`. The two detours to another page
 * bring the sheet back by calling `_show`, and editing also reloads the list.
 */
import {ChevronRight, Pencil} from 'lucide-react-native';
import {createRef} from 'react';
import {StyleSheet, Text, View} from 'react-native';
import {ask} from '../../api/ask';
import {zq_invoice_Introduction} from '../../host/settings';
import {type InvoiceTitle, noInvoice} from '../../model/invoice';
import {WebViewType} from '../../model/webPage';
import {PushToPage} from '../../navigation';
import * as s from '../../style';
import {PushToInvoiceTitle} from '../../webProjects';
import {Button} from '../Button';
import {Living} from '../Living';
import {PagedList} from '../PagedList';
import {SheetModal} from '../SheetModal';
import {Touch} from '../Touch';

interface Props {
  /** '1' offers to do without an invoice. */
  isNeedHeader?: string;
  callback: (title: InvoiceTitle) => void;
}

/**
 * The sentence ends in a comma because `render` lets it run on into the link text.
 */
const NOTICE =
  '根据相关法律法规，发票应由实际销售商品或提供服务的单位开具。如您购买的商品或服务是由平台上的第三方商家提供，那么发票将由第三方商家为您开具。根据现行税收政策，部分公司会提供电子发票（数电票），';
/**
 * Kept outside the class, like `keyOf`, so the list gets the same function at each drawing.
 */
const load = (page: number, limit: number) => ask('invoice_invoice_address_list', {page, limit, is_open: '1'});
/**
 * A title without an id is known by company and tax number together, so two such titles that agree
 * in both share a key.
 */
const keyOf = ({id, invoice_company, invoice_duty}: InvoiceTitle) => id || `${invoice_company}_${invoice_duty}`;

/** Whom the invoice is made out to: one of the saved titles, or a new one. */
export class InvoiceTitleModal extends Living<Props> {
  private sheet = createRef<SheetModal>();
  private list = createRef<PagedList<InvoiceTitle>>();

  /**
   * An arrow function, because `explain` hands it over as a bare callback and it would lose `this`
   * otherwise.
   */
  _show = () => this.sheet.current?.show();
  _hide = () => this.sheet.current?.hide();

  /**
   * `noInvoice` takes this way too, so the owner hears of "no invoice" through the same `callback`
   * as of a saved title.
   */
  private choose = (title: InvoiceTitle) => this.sheet.current?.hide(() => this.props.callback(title));
  /**
   * Null stands for a new title. When the title page calls back, the sheet is shown first and the
   * list is then read again without being waited for, so the rows it already has are in sight
   * meanwhile.
   */
  private edit = (title: InvoiceTitle | null) =>
    this.sheet.current?.hide(() =>
      PushToInvoiceTitle(title, () => {
        this._show();
        void this.list.current?.reload();
      }),
    );
  /**
   * Nothing can have changed on the explanation page, so the way back only shows the sheet and
   * leaves the list alone.
   */
  private explain = () =>
    this.sheet.current?.hide(() =>
      PushToPage('WebViewPage', {
        url: zq_invoice_Introduction,
        type: WebViewType.Type_ShowStatusBar,
        callback: this._show,
      }),
    );

  /**
   * The tax number decides how a row reads: with one the title is labelled as a company and gets a
   * second line, without one it has the name alone. The pencil is a touch of its own beside the
   * text, so editing does not choose the title.
   */
  private drawRow = (title: InvoiceTitle) => {
    const {invoice_company = '', invoice_duty} = title;
    return (
      <View style={[s.flexRow, s.aCenter, styles.row]}>
        <Touch onPress={() => this.choose(title)} style={[s.flex1, s.jCenter, s.gap_4]}>
          <Text numberOfLines={2} style={[s.fs_14, s.c_3]}>
            {invoice_duty ? '公司抬头：' : '抬头名称：'}
            {invoice_company}
          </Text>
          {!!invoice_duty && <Text style={[s.fs_13, s.c_6]}>公司税号：{invoice_duty}</Text>}
        </Touch>
        <Touch label={`编辑${invoice_company}`} onPress={() => this.edit(title)} style={styles.edit}>
          <Pencil size={18} color={s.color9} />
        </Touch>
      </View>
    );
  };

  render() {
    return (
      <SheetModal ref={this.sheet} title="发票抬头" style={styles.sheet}>
        <Text style={styles.notice}>
          {NOTICE}
          <Text accessibilityRole="link" onPress={this.explain} style={{color: s.colorLink}}>
            点击查看详情&gt;&gt;
          </Text>
        </Text>
        <PagedList
          ref={this.list}
          load={load}
          keyOf={keyOf}
          renderRow={this.drawRow}
          silent
          // Opened again, it shows at once what it had.
          stored="invoice_titles"
          noMoreTitle="我是有底线的~"
          contentStyle={s.ph_16}
          header={
            this.props.isNeedHeader === '1' ? (
              <Touch onPress={() => this.choose(noInvoice)} style={[s.flexRow, s.aCenter, s.between, styles.row]}>
                <Text style={[s.fs_14, s.c_3]}>不需要发票</Text>
                <ChevronRight size={16} color={s.color9} />
              </Touch>
            ) : undefined
          }
        />
        <Button text="新增发票抬头" onPress={() => this.edit(null)} style={[s.ph_16, s.mt_8]} />
      </SheetModal>
    );
  }
}

/**
 * The height is worked out once, when the module loads: a screen 800 high gives a sheet of 600,
 * however few titles there are.
 */
const styles = StyleSheet.create({
  sheet: {height: s.SCREEN_HEIGHT * 0.75},
  notice: {...s.fs_12, ...s.c_6, lineHeight: 19, backgroundColor: '#FFF3F1', paddingHorizontal: 16, paddingVertical: 8},
  row: {...s.border_b, minHeight: 56, paddingVertical: 8, gap: 8},
  edit: {...s.center, width: 44, height: 44},
});
