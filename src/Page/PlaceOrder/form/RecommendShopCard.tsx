/*
 * Shows one shop and leads to its page, to a call and to handing it the order. The page and the
 * button both end in assignCallback; the button first waits for mayOrderTo, while the page gets
 * the callback among its parameters. The guarantee notice and the contact are mounted with the
 * card and opened through refs.
 */
import {Phone} from 'lucide-react-native';
import {Component, createRef} from 'react';
import {StyleSheet, Text, View} from 'react-native';
import {Button} from '../../../Component/Button';
import {PlaceholderImage} from '../../../Component/PlaceholderImage';
import {GuaranteeNoticeModal} from '../../../Component/shops/GuaranteeNoticeModal';
import {ShopContact} from '../../../Component/shops/ShopContact';
import {ShopMarks} from '../../../Component/shops/ShopMarks';
import {Touch} from '../../../Component/Touch';
import type {ShopRecord} from '../../../model/shop';
import {PushToPage} from '../../../navigation';
import {mayOrderTo} from '../../../services/shops';
import * as s from '../../../style';

interface Props {
  data: ShopRecord;
  /** The order shall go to this shop. */
  assignCallback: () => void;
  /** The list loads anew. */
  refresh: () => void;
}

/** A shop near the receiver that would like to have the order. */
export class RecommendShopCard extends Component<Props> {
  private guarantee = createRef<GuaranteeNoticeModal>();
  private contact = createRef<ShopContact>();

  /**
   * The list passes a new assignCallback arrow on each render, so comparing props by identity
   * would redraw every time. Only the content of data counts here. open and assign read this.props
   * when tapped and so still find the newest callbacks, but ShopContact keeps the refresh of the
   * last drawing, which therefore has to stay the same function.
   */
  shouldComponentUpdate({data}: Props) {
    return JSON.stringify(data) !== JSON.stringify(this.props.data);
  }

  private open = () => {
    const {data, refresh, assignCallback} = this.props;
    // A record without is_ad counts as not promoted and goes to the page as '0'.
    const {store_id, distance, is_ad = '0'} = data;
    // An order placed on its page is the one of this form.
    PushToPage('ShopDetailPage', {
      ...{store_id, distance, is_ad},
      refreshList: refresh,
      isAssign: '1',
      callback: assignCallback,
    });
  };
  /**
   * The callback is read after the wait, so it is the one that holds by then. A refusal changes
   * nothing in the form.
   */
  private assign = async () => {
    if (await mayOrderTo(this.props.data)) this.props.assignCallback();
  };

  render() {
    const {data} = this.props;
    // A distance that is missing or '0' fails the test above zero and is filtered out, so the
    // address then stands alone without the separator.
    const {store_name = '', store_label, store_address, distance, three_month_order} = data;
    return (
      <View style={styles.card}>
        <View style={[s.flexRow, s.flexWrap, s.aCenter, s.jEnd, s.gap_8]}>
          <Touch onPress={this.open} style={[s.flexRow, s.aCenter, s.gap_8, styles.shop]}>
            <PlaceholderImage url={store_label} style={styles.picture} />
            <View style={[s.flex1, s.gap_4]}>
              <Text numberOfLines={1} style={[s.fs_15, s.fw_m, s.c_3]}>
                {store_name}
              </Text>
              <Text numberOfLines={1} style={[s.fs_12, s.c_6]}>
                {[Number(distance) > 0 && `${distance}km`, store_address].filter(Boolean).join(' | ')}
              </Text>
              {Number(three_month_order) > 0 && <Text style={[s.fs_12, s.c_9]}>近3月接单{three_month_order}单</Text>}
            </View>
          </Touch>
          <Touch
            label={`电话联系${store_name}`}
            onPress={() => void this.contact.current?.call(data)}
            style={[s.center, {width: 36, height: 40}]}
          >
            <Phone size={18} color={s.color6} />
          </Touch>
          <Button small text="下单给TA" onPress={() => void this.assign()} />
        </View>
        <View style={[s.flexRow, s.aCenter, s.gap_8]}>
          <ShopMarks shop={data} style={s.flex1} />
          <Touch onPress={() => this.guarantee.current?.show()} hitSlop={10}>
            <Text style={[s.fs_12, {color: s.colorLink}]}>服务保障</Text>
          </Touch>
        </View>
        <GuaranteeNoticeModal ref={this.guarantee} />
        <ShopContact ref={this.contact} refresh={this.props.refresh} />
      </View>
    );
  }
}

const styles = StyleSheet.create({
  card: {gap: 10, paddingVertical: 12},
  // Without room for its name the buttons go to a line of their own.
  shop: {flexGrow: 1, flexShrink: 1, flexBasis: 180},
  picture: {width: 52, height: 52, borderRadius: 8},
});
