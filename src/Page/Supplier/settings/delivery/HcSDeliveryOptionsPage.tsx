/*
 * Shows the three ways to get goods to a buyer as cards, with a switch and a link to the page
 * where the way is set up. The options table drives both drawing and switching. A tap on a switch
 * goes to turn, which either leads to the missing setting first or asks and then writes the
 * flipped value. The switch is drawn from the loaded record and is not flipped locally; reload
 * brings the new state, after a write as well as through the callback given to a setting page.
 */
import {CircleAlert, SquarePen} from 'lucide-react-native';
import {StyleSheet, Text, View} from 'react-native';
import {ask} from '../../../../api/ask';
import {FormCard, SwitchRow} from '../../../../Component/forms';
import {RecordPage} from '../../../../Component/RecordPage';
import {Touch} from '../../../../Component/Touch';
import {PushToPage} from '../../../../navigation';
import * as s from '../../../../style';
import {isOn, keyValueNotNull} from '../../../../util';
import type {DeliveryOptions} from '../api';
import type {SettingsRoutes} from '../routes';

/**
 * A key serves twice: it is the field read from the loaded record and the parameter name that turn
 * sends, so it has to fit both.
 */
type Key = 'self_pickup_open' | 'delivery_open' | 'city_logistics_open';
interface Option {
  name: string;
  key: Key;
  label: string;
  /** What has to be set for it, and where. */
  butText: string;
  page: 'HcSStoreAddressPage' | 'HcSDeliveryFeePage' | 'HcSLogisticsSetPage';
  tips: string;
  /**
   * Tells from the loaded record whether the setting behind this way exists. turn uses it to hold
   * back switching on, and draw to choose the verb of the link.
   */
  isSet: (options: DeliveryOptions) => boolean;
  /** What is turned on and off, as the question names it. */
  whole: string;
  missing: {text: string; ok: string};
}
const options: Option[] = [
  {
    name: '自提',
    key: 'self_pickup_open',
    label: '买家自提',
    butText: '店铺地址',
    page: 'HcSStoreAddressPage',
    tips: '开启后，您可支持买家到店自提花材。',
    isSet: ({address_config}) => isOn(address_config?.is_set_address),
    whole: '买家自提',
    missing: {text: '请您设置自提的店铺地址\n买家将自行前往您的店铺自提花材', ok: '设置地址'},
  },
  {
    name: '配送',
    key: 'delivery_open',
    label: '同城配送',
    butText: '配送费用',
    page: 'HcSDeliveryFeePage',
    tips: '开启后，当同城市的买家下单时，系统会按您的设置计算配送费并由买家支付，请谨慎设置。',
    isSet: ({delivery_config}) => keyValueNotNull(delivery_config),
    whole: '卖家配送',
    missing: {text: '请您设置花材配送费用\n买家在下单时系统将自动计算', ok: '设置配送费'},
  },
  {
    name: '物流',
    key: 'city_logistics_open',
    label: '周边城市发物流',
    butText: '物流费用',
    page: 'HcSLogisticsSetPage',
    tips: '开启后，您可以添加支持一日达的周边城市。买家下单时，系统会按您的设置计算物流费并由买家支付，请谨慎设置。',
    isSet: ({is_have_logistics}) => isOn(is_have_logistics),
    whole: '周边城市发物流',
    missing: {text: '请您设置周边城市发物流的费用', ok: '设置物流费用'},
  },
];
/** The two ways to get goods within the city. When both are off, nobody there can buy. */
const inCity: Key[] = ['self_pickup_open', 'delivery_open'];
const LAST_WAY = '注意：若同时关闭卖家配送和买家自提，用户将无法在您的店铺购买花材';

/** How buyers get the goods: fetched, brought within the city, sent to other cities. */
export default class HcSDeliveryOptionsPage extends RecordPage<
  SettingsRoutes['HcSDeliveryOptionsPage'],
  DeliveryOptions
> {
  protected title = '配送设置';

  componentDidMount() {
    this.atEnd(() => this.call('callback'));
  }
  protected load = () => ask('hcs_city_deliveryOption');

  /**
   * Opens the setting page of an option and passes a callback for its end. The link on a card
   * gives no follow-up, so there the callback just refreshes the record.
   */
  private open = ({page}: Option, then?: () => void) =>
    PushToPage(page, {
      callback: async () => {
        // The reload has to be awaited first: the follow-up from turn looks at this.record, and on
        // the old record the setting would still seem to be missing.
        await this.reload();
        then?.();
      },
    });

  /**
   * Flips one option, in two rounds if its setting is missing. Take pickup that is off and has no
   * address: the first call asks, opens the address page and returns without writing. Once the
   * callback has reloaded the record and the address is there, turn runs again, passes the guard
   * and asks whether to switch on. If the address is still missing, the follow-up stops and does
   * not ask again.
   */
  private turn = async (option: Option) => {
    const record = this.record.value ?? {};
    const {key, whole, missing} = option;
    const wasOn = isOn(record[key]);
    // Only for turning on: an option can always be turned off, even when a setting that it needs is missing.
    if (!wasOn && !option.isSet(record)) {
      // After the missing setting was made, the option is turned on.
      const then = () => option.isSet(this.record.value ?? {}) && void this.turn(option);
      if (await this.confirm(missing)) this.open(option, then);
      return;
    }
    // For delivery_open this finds self_pickup_open, and the other way round. For
    // city_logistics_open it finds the first entry, which means nothing there; the includes test
    // on the next line keeps that case out.
    const other = inCity.find(each => each !== key);
    // True when the last open way within the city is about to be closed. Delivery on and pickup
    // off gives true for turning delivery off; with pickup on it is false. Sending to other cities
    // does not count. The result merely adds a warning to the question, so closing is still
    // possible.
    const isLast = wasOn && inCity.includes(key) && !!other && !isOn(record[other]);
    const next = wasOn ? 0 : 1;
    const question = `是否${wasOn ? '关闭' : '开启'}${whole}？`;
    // The one changed key is sent, so the request says nothing about the other two switches or the
    // fees, though other pages write to the same path.
    void this.write({
      path: 'hc_supplier_api_editSupplierDeliveryConfig',
      params: {[key]: next},
      question: isLast ? `${question}\n${LAST_WAY}` : question,
      fails: '操作失败',
      reload: this.reload,
    });
  };

  protected draw(record: DeliveryOptions) {
    return options.map(option => {
      const {key, name, label, butText, tips, isSet} = option;
      const on = isOn(record[key]);
      // Pickup and delivery have one setting each, so the verb becomes '修改' once it exists. The
      // logistics link keeps '设置' even when isSet is true.
      const verb = key !== 'city_logistics_open' && isSet(record) ? '修改' : '设置';
      return (
        <FormCard key={key}>
          <View style={[s.flexRow, s.aCenter, s.between, {minHeight: 50}]}>
            <Text accessibilityRole="header" style={[s.fs_15, s.fw_m, s.c_3]}>
              {label}
            </Text>
            <Touch onPress={() => this.open(option)} style={[s.flexRow, s.aCenter, s.minH, s.gap_4]}>
              <SquarePen size={14} color={this.theme.color} />
              <Text style={[s.fs_13, this.theme.c_t]}>
                {verb}
                {butText}
              </Text>
            </Touch>
          </View>
          <SwitchRow
            label={`${on ? '关闭' : '开启'}${name}`}
            subject={name}
            on={on}
            onChange={() => void this.turn(option)}
          />
          <View style={styles.tips}>
            <CircleAlert size={14} color={s.color9} style={{marginTop: 2}} />
            <Text style={[s.flex1, s.fs_12, s.c_9, {lineHeight: 18}]}>{tips}</Text>
          </View>
        </FormCard>
      );
    });
  }
}

const styles = StyleSheet.create({tips: {...s.flexRow, gap: 6, paddingVertical: 10}});
