/*
 * Takes the company and number of the parcel in which a printer goes back and writes them to the
 * refund that the route brings. The return address and the companies are loaded independently, so
 * one can fail and be asked for again without the other. The freight vouchers and the account for
 * repayment are shown, checked and sent just for the reason `BAD_QUALITY`. Without a refund id the
 * page closes before it asks for anything.
 */
import {Truck} from 'lucide-react-native';
import {StyleSheet, Text, View} from 'react-native';
import {ask} from '../../../api/ask';
import {FactLink} from '../../../Component/Fact';
import {ChoiceRow, CountedText, FormCard, FormPage, TextRow} from '../../../Component/forms';
import {Gradient} from '../../../Component/Gradient';
import {NavBar} from '../../../Component/NavBar';
import type {Picture} from '../../../Component/PictureGrid';
import {NativeApi} from '../../../host/NativeApi';
import {toast} from '../../../host/toast';
import {PushToPage} from '../../../navigation';
import {clipText} from '../../../services/phone';
import {shows} from '../../../services/proof';
import * as s from '../../../style';
import {recordsIn} from '../../../util';
import type {ExpressCompany, ReturnAddress} from '../records';
import type {PrintersRoutes} from '../routes';
import {BAD_QUALITY, saysEnough, TOO_SHORT} from './codes';
import {VoucherImageGrid, voucherNames} from './VoucherImageGrid';

/**
 * `address` has three states that the card tells apart: undefined while loading, null after a
 * failure, otherwise the record. Empty `companies` make a tap on their row load them.
 */
interface State {
  express: string;
  number: string;
  /** Where the printer goes; null when that could not be loaded. */
  address?: ReturnAddress | null;
  companies: ExpressCompany[];
  vouchers: Picture[];
  account: string;
}
/** The form as it is when it opens, which the servers want with both questions. */
const EMPTY = {params: {id: '', refund_express: '', refund_express_no: ''}};
const notes = ['退回时单独用纸条备注', '1.打印机的具体型号（如WIFI版 ）', '2.Zinquo会员名称、打印机订单号'];

/** The way back of a printer, and who pays for it. */
export default class PrinterLogisticsPage extends FormPage<PrintersRoutes['PrinterLogisticsPage'], State> {
  state: State = {express: '', number: '', companies: [], vouchers: [], account: ''};
  private refund = this.given('data') ?? {id: ''};
  /** The platform pays the way of a printer that does not work. */
  private isPaidFor = Number(this.refund.refund_reason) === BAD_QUALITY;

  componentDidMount() {
    if (!this.refund.id) {
      toast('退款不存在');
      return this.close(1);
    }
    // Asks just while there is no address: once one is in the state, `||` returns it and no
    // request goes out.
    this.readAlways(() => this.state.address || this._getAddress());
    void this._getExpress();
  }
  /**
   * Going back to undefined first takes the failure and its 重试 off the card while the new request
   * runs. An answer without the address itself counts as failed and becomes null, which brings 重试
   * back.
   */
  private _getAddress = async () => {
    this.setState({address: undefined});
    const {data} = await this.latest('address', ask('printer/address_refund', EMPTY));
    this.setState({address: data?.address ? data : null});
  };
  /**
   * Failures are not reported in the state: the list simply stays without records, and
   * `chooseExpress` takes that as the sign to load again.
   */
  private _getExpress = async () => {
    const {data} = await this.latest('companies', ask('printer/express_refund_list', EMPTY, {waits: true}));
    this.setState({companies: recordsIn(data)});
  };

  /**
   * With no companies yet, a tap loads them and opens nothing; the next tap opens the list. The
   * name chosen there comes back through `callback` and lands straight in `express`.
   */
  private chooseExpress = () => {
    const {express, companies} = this.state;
    if (!companies.length) return void this._getExpress();
    PushToPage('ExpressPage', {express, list: companies, callback: this.set('express')});
  };
  /**
   * The defaults keep the word "undefined" out of the copied text when a part is missing.
   */
  private copy = ({address = '', name = '', phone = ''}: ReturnAddress) => {
    clipText(`${address} ${name} ${phone}`);
    toast('已复制到粘贴板');
  };

  protected send = () => {
    const {express, number, vouchers, account} = this.state;
    // The account is checked just where it is shown, since nobody could mend a hidden field. It
    // may stay empty, because `saysEnough` accepts an empty text, but nine characters are held
    // back and ten pass.
    const fine = this.checks([
      [express, '请选择快递公司', 'express'],
      [number, '请填写快递单号', 'number'],
      [!this.isPaidFor || saysEnough(account), TOO_SHORT, 'account'],
    ]);
    if (!fine) return;
    // Spreading `false` adds nothing, so for other reasons the request has no keys for vouchers
    // and account. After a lost answer `made` reads the refund: if it carries the number typed
    // here, the parcel was recorded.
    return this.write({
      path: 'printer/express_refund',
      params: {
        id: this.refund.id,
        refund_express: express,
        refund_express_no: number,
        ...(this.isPaidFor && {refund_voucher: voucherNames(vouchers), refund_content: account || undefined}),
      },
      cover: '请求中...',
      fails: '请求失败，请稍后再试',
      // Lets the opener read the refund again, as a refusal can mean that it has moved on.
      refused: () => void this.call('callback'),
      made: shows(
        'printer/get_refund_info',
        {order_id: this.refund.order_sn ?? ''},
        now => now.refund_express_no === number,
      ),
      done: ({msg}) => {
        // Updates the login record: a printer that was sent back is no longer bound.
        NativeApi.updateLocalData();
        this.finish({message: msg || '已提交', seconds: 0});
      },
    });
  };

  /**
   * The gradient lies behind the bar and the band together, so the bar itself has to be
   * transparent.
   */
  protected head() {
    return (
      <Gradient colors={s.themeColors}>
        <NavBar backgroundColor={s.colorClear} lineColor={s.colorClear} LeftImageAttr={{tintColor: s.colorW}} />
        <View style={styles.band}>
          <View style={[s.flexRow, s.aCenter, s.gap_8]}>
            <Truck size={24} color={s.colorW} />
            <Text accessibilityRole="header" style={[s.fs_18, s.fw_m, s.c_w]}>
              填写退货物流
            </Text>
          </View>
          <Text style={[s.fs_13, s.c_w, {lineHeight: 20}]}>商家同意退款，填写退回物流信息，7天未填退款关闭</Text>
        </View>
      </Gradient>
    );
  }
  protected fields() {
    const {express, number, vouchers, account} = this.state;
    return (
      <>
        <FormCard>
          <ChoiceRow
            label="快递公司"
            required
            field="express"
            value={express}
            placeholder="请选择快递公司"
            onPress={this.chooseExpress}
          />
          <TextRow
            label="快递单号"
            required
            field="number"
            value={number}
            onChange={this.set('number')}
            maxLength={1000}
            textAlign="right"
            placeholder="填写物流单号"
          />
        </FormCard>
        {this.address()}
        {this.isPaidFor && (
          <>
            <FormCard title="上传运费凭证">
              <View>
                <Text style={[s.fs_12, s.c_9, s.mt_8]}>（请上传运费支付凭证，如支付宝/微信支付记录)</Text>
                <VoucherImageGrid vouchers={vouchers} onChange={this.set('vouchers')} />
              </View>
            </FormCard>
            <FormCard title="填写收款账号">
              <CountedText
                field="account"
                max={1000}
                value={account}
                onChange={this.set('account')}
                placeholder="请填写您的支付宝账号(账号+真实姓名）或者银行卡号（卡号+真实姓名），用于运费收款"
              />
            </FormCard>
          </>
        )}
      </>
    );
  }

  /**
   * Null is tested for by itself, since undefined is just as falsy but means that loading still
   * runs. The notes below stay in all three cases, so they can be read without an address.
   */
  private address() {
    const {address} = this.state;
    return (
      <View style={[s.card, s.gap_8]}>
        {address ? (
          <View style={[s.flexRow, s.gap_12]}>
            <View style={[s.flex1, s.gap_4]}>
              <Text style={[s.fs_15, s.fw_m, s.c_3]}>
                {address.name}
                {'  '}
                {address.phone}
              </Text>
              <Text style={[s.fs_14, s.c_3, {lineHeight: 20}]}>{address.address}</Text>
            </View>
            <FactLink text="复制" onPress={() => this.copy(address)} />
          </View>
        ) : address === null ? (
          <View style={[s.flexRow, s.aCenter, s.between]}>
            <Text style={[s.fs_14, s.c_6]}>退货地址加载失败</Text>
            <FactLink text="重试" onPress={() => void this._getAddress()} />
          </View>
        ) : (
          <Text style={[s.fs_14, s.c_6, s.pv_12]}>退货地址加载中...</Text>
        )}
        <Text style={[s.fs_12, s.c_t, {lineHeight: 19}]}>{['注意：', ...notes].join('\n')}</Text>
      </View>
    );
  }
}

const styles = StyleSheet.create({band: {paddingHorizontal: 16, paddingTop: 4, paddingBottom: 20, gap: 6}});
