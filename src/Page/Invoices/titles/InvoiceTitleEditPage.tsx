/*
 * A draft copy of one invoice title is edited in state, with the company-or-person choice and the
 * bound shops kept beside it. Typed text and the default switch go through `change` into the
 * draft, while the two sheets fill `channels` and `shops`. Channels come first, because the shop
 * list is asked for by channel type. Saving and deleting both finish in `end`, which tells the
 * opener and closes the page. The enabled switch is different: it writes at once and leaves the
 * page open.
 */
import {createRef} from 'react';
import {View} from 'react-native';
import {ask} from '../../../api/ask';
import {Button} from '../../../Component/Button';
import {ChoiceRow, FormCard, FormPage, SwitchRow} from '../../../Component/forms';
import {toast} from '../../../host/toast';
import {type Channel, type ChannelShop, type InvoiceTitle, InvoiceType} from '../../../model/invoice';
import {added} from '../../../services/proof';
import * as s from '../../../style';
import {isOff, isOn, recordsIn} from '../../../util';
import {SeveralSheet} from './SeveralSheet';
import {TitleFields} from './TitleFields';
import {titleSwitch} from './titleSwitch';

export interface InvoiceTitleEditParams {
  data?: InvoiceTitle | null;
  /** Runs when the title was saved, deleted, or turned on or off. */
  refresh?: () => void;
  /** Runs when the screen has closed, whatever was done. */
  callback?: () => void;
}
interface State {
  title: InvoiceTitle;
  isCompany: boolean;
  /** The platforms that the bound shops belong to. */
  channels: Channel[];
  /**
   * Emptied each time the channel sheet is confirmed, so that no shop of a dropped channel stays
   * bound.
   */
  shops: ChannelShop[];
}

/**
 * Sent only for a company. `send` puts '' for a field that the draft lacks.
 */
const companyFields = [
  InvoiceType.Duty,
  InvoiceType.Address,
  InvoiceType.Mobile,
  InvoiceType.Name,
  InvoiceType.Account,
] as const;

/**
 * The sheet compares ids as strings, so the type is turned into one; a missing type becomes ''.
 */
const typeOf = ({type = ''}: Channel) => String(type);
const nameOf = ({three_store_name = ''}: Channel | ChannelShop) => three_store_name;
const named = (chosen: (Channel | ChannelShop)[]) => chosen.map(nameOf).join('、');
/**
 * A saved title lists only its shops, so its channels are derived from them. The map keeps one
 * entry per `three_store_type`: shops of types 1, 1 and 2 give two channels. The channel's name is
 * put into `three_store_name`, which lets `nameOf` serve channels and shops alike.
 */
const channelsOf = (shops: ChannelShop[]): Channel[] => {
  const names = new Map(shops.map(shop => [shop.three_store_type, shop.three_channel_name]));
  return [...names].map(([type, three_store_name]) => ({type, three_store_name}));
};

/** A title to add, change or delete. */
export default class InvoiceTitleEditPage extends FormPage<InvoiceTitleEditParams, State> {
  /**
   * Must stay above the fields below, since `isNew`, `title` and `state` read it while the object
   * is being built. Absent, null or empty `data` all mean a new title.
   */
  private before = this.given('data') ?? {};
  private isNew = !Object.keys(this.before).length;
  protected title = this.isNew ? '新增发票抬头' : '修改发票抬头';
  /**
   * A new title starts as a company's. A saved one opens as a company's only if it has a tax
   * number.
   */
  state: State = {
    title: {...this.before},
    isCompany: this.isNew || !!this.before.invoice_duty,
    channels: channelsOf(recordsIn(this.before.three_store_list)),
    shops: recordsIn(this.before.three_store_list),
  };
  private channelSheet = createRef<SeveralSheet<ChannelShop>>();
  private shopSheet = createRef<SeveralSheet<ChannelShop>>();

  componentDidMount() {
    this.atEnd(() => this.call('callback'));
  }

  private change = this.setIn('title');
  /**
   * The types of all chosen channels go out in one request, joined by commas: channels of types 1
   * and 3 ask for "1,3". Without a channel there is nothing to ask by, so a toast shows and the
   * sheet stays shut.
   */
  private chooseShops = () => {
    const {channels, shops} = this.state;
    if (!channels.length) return toast('请先选择渠道');
    const type = channels.map(typeOf).join(',');
    this.shopSheet.current?._show(() => ask('invoice_get_three_store_list', {type}), shops);
  };

  protected fields() {
    const {title, isCompany, channels, shops} = this.state;
    return (
      <>
        <TitleFields
          title={title}
          isCompany={isCompany}
          onKind={isCompany => this.setState({isCompany})}
          onChange={this.change}
        >
          <ChoiceRow
            label="选择渠道："
            placeholder="请选择渠道"
            value={named(channels)}
            onPress={() => this.channelSheet.current?._show(() => ask('invoice_get_three_store_list'), channels)}
          />
          <ChoiceRow
            label="选择店铺："
            placeholder="请选择店铺"
            value={named(shops)}
            onPress={this.chooseShops}
            tip="设置好店铺信息后，系统会在三方渠道订单发布时，根据绑定的渠道店铺信息，自动填充对应的发票抬头。"
          />
        </TitleFields>
        {!this.isNew && (
          <FormCard>
            <SwitchRow
              label="是否启用"
              on={!isOff(title.is_open)}
              onChange={this.turn}
              onHelp={() =>
                void this.tell({
                  title: '是否启用说明',
                  text: '若停用发票抬头后，填写发票信息时将不会显示该发票抬头信息。',
                  align: 'left',
                })
              }
            />
          </FormCard>
        )}
        <FormCard>
          <SwitchRow
            label="设为默认抬头"
            on={isOn(title.is_default)}
            onChange={on => this.change({is_default: on ? '1' : '0'})}
            onHelp={() =>
              void this.tell({
                title: '设为默认抬头说明',
                text: '开启默认抬头设置后，填写发票信息时会将默认抬头展示在第一个。',
                align: 'left',
              })
            }
          />
        </FormCard>
        <SeveralSheet
          ref={this.channelSheet}
          title="选择渠道"
          emptyText="暂无已绑定的渠道"
          idOf={typeOf}
          nameOf={nameOf}
          callback={channels => this.setState({channels, shops: []})}
        />
        <SeveralSheet
          ref={this.shopSheet}
          title="选择店铺"
          emptyText="暂无店铺"
          idOf={({three_store_id = ''}) => three_store_id}
          nameOf={nameOf}
          callback={shops => this.setState({shops})}
        />
      </>
    );
  }

  private turn = () => {
    const {title} = this.state;
    const is_open = isOn(title.is_open) ? '0' : '1';
    void this.write({
      ...titleSwitch(title.id, is_open),
      // Takes the title as it stands when the answer arrives, not the one read above, so that text
      // typed in the meantime is kept and only `is_open` is replaced.
      done: () => {
        this.call('refresh');
        // The switch is saved at once, so it does not count as an unsaved change.
        this.setState(({title}) => ({title: {...title, is_open}}));
      },
    });
  };

  /**
   * A person needs just a name, a company also a tax number. `foot` gives the save button no
   * action until this holds, so `send` does not check again.
   */
  private isFilled = () => {
    const {title, isCompany} = this.state;
    return !!title.invoice_company && (!isCompany || !!title.invoice_duty);
  };
  /**
   * The draft may still hold company fields after a switch to a person. They are left out then,
   * because spreading `false` adds no keys.
   */
  protected send() {
    const {title, isCompany, shops} = this.state;
    const params = {
      invoice_address_id: title.id ?? '',
      invoice_company: title.invoice_company,
      is_default: title.is_default,
      ...(isCompany && Object.fromEntries(companyFields.map(field => [field, title[field] ?? '']))),
      ...(shops.length && {three_store_id: shops.map(({three_store_id}) => three_store_id).join(',')}),
    };
    void this.write({
      path: 'invoice_invoice_address_save',
      ...(this.isNew
        ? added(params, {
            // A new title has no id to look for, so `added` is told how to find it: among the
            // first 100 titles, by the name that was sent.
            list: () => ask('invoice_invoice_address_list', {page: 1, limit: 100}),
            rows: ({list}) => list,
            id: row => row.id,
            is: row => row.invoice_company === params.invoice_company,
          })
        : {params}),
      fails: this.isNew ? '保存失败' : '修改失败',
      done: () => this.end(this.isNew ? '已保存' : '已修改'),
    });
  }
  /**
   * Takes the id from the title the page was opened with. `foot` shows the button only if there is
   * one.
   */
  private remove = () =>
    this.write({
      path: 'invoice_invoice_address_del',
      params: {invoice_address_id: this.before.id ?? ''},
      question: '是否确认删除？',
      fails: '删除失败',
      done: () => this.end('已删除'),
    });
  /**
   * `callback` is not called here, because `componentDidMount` has tied it to the closing of the
   * page, which also happens without a save.
   */
  private end(message: string) {
    this.call('refresh');
    toast(message);
    this.close(2);
  }

  protected foot() {
    const ready = this.isFilled();
    return (
      <View style={s.foot}>
        {!!this.before.id && <Button text="删除" look="grey" onPress={() => void this.remove()} style={s.flex1} />}
        <Button
          text={this.isNew ? '保存' : '确认修改'}
          look={ready ? 'fill' : 'grey'}
          onPress={ready ? () => this.send() : undefined}
          style={s.flex1}
        />
      </View>
    );
  }
}
