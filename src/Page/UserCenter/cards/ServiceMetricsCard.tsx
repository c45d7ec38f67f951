/*
 * Shows two figures of a shop's service, the rate of punctual deliveries and the average time to
 * reply, each with a note that opens on a tap. The figures come from the `data` prop. A tap first
 * asks for a login, then for a shop, and shows the explanation only if both are there; a member
 * without a shop is offered to open one.
 */
import isEqual from 'fast-deep-equal';
import {Image, StyleSheet, Text, View} from 'react-native';
import {Acting} from '../../../Component/Acting';
import {Touch} from '../../../Component/Touch';
import {hasShop} from '../../../globals';
import {imageUrl} from '../../../host/images';
import {durationParts, replyRules} from '../../../model/shop';
import {needLogin, PushToPage} from '../../../navigation';
import * as s from '../../../style';
import type {Row} from '../../../util';

const Note = () => (
  <Image source={{uri: imageUrl('zq_userCenter/icon_mine_head_zhushi.png')}} style={{width: 12, height: 12}} />
);

/** How punctual the shop is, and how soon it answers. */
export class ServiceMetricsCard extends Acting<{data: Row | null}> {
  /**
   * Compares by content, so a new but equal record from the parent causes no redraw. Anything
   * drawn here has to come from `data`: a change in another prop or in the state would not show.
   * Login and shop are therefore looked up at the tap.
   */
  shouldComponentUpdate({data}: {data: Row | null}) {
    return !isEqual(data, this.props.data);
  }

  /** Whether there is a shop; without one the member is offered to open it, for only shops have these figures. */
  _isOpenStore = (): boolean => {
    // The answer is given at once and doesn't wait for the dialog. Without a shop it is false even
    // if the member agrees to open one, so the explanation stays closed.
    if (hasShop()) return true;
    void this.confirm({text: '您还没有开通店铺，开通后即可查看服务数据', ok: '去开通'}).then(
      yes => yes && PushToPage('OpenShopPage', {type: 1}),
    );
    return false;
  };
  /**
   * The order matters: `needLogin` comes first, so a visitor isn't offered a shop before logging
   * in. Each failed step stops the chain.
   */
  private explain = (title: string, text: string) => () =>
    needLogin() && this._isOpenStore() && void this.tell({title, text, align: 'left'});

  _renderItem = (label: string, value: string, onPress: () => void) => (
    <Touch style={[s.flex1, s.aCenter, s.gap_4]} onPress={onPress}>
      <Text style={[s.fs_15, s.fw_m, s.c_3]}>{value}</Text>
      <View style={[s.flexRow, s.aCenter, s.gap_4]}>
        <Text style={[s.fs_12, s.c_6]}>{label}</Text>
        <Note />
      </View>
    </Touch>
  );
  _renderTimeItem = (label: string, seconds: unknown, onPress: () => void) => {
    // Pairs of value and unit, with the unit as React key, so a unit may occur only once. Minutes
    // alone get the longer word: [5, '分'] by itself reads 5分钟, but beside another part it stays
    // 5分.
    const parts = durationParts(seconds);
    return (
      <Touch style={[s.flexRow, s.center, s.gap_4, {flex: 1.4}]} onPress={onPress}>
        <Text maxFontSizeMultiplier={1} style={[s.fs_12, s.c_6]}>
          {label}
        </Text>
        <Note />
        <Text style={[s.fs_12, s.c_6]}>：</Text>
        {parts.map(([value, unit]) => (
          <Text key={unit} style={[s.fs_13, s.fw_m, s.c_3]}>
            {value}
            <Text style={[s.fs_10, s.fw_n]}>{unit === '分' && parts.length === 1 ? '分钟' : unit}</Text>
          </Text>
        ))}
      </Touch>
    );
  };

  render() {
    // Without a record both are undefined. A missing rate shows as '--' and 98 as '98%'; the
    // number 0 would also give '--', as the test is for a truthy value.
    const {on_time_rate, im_reply_avg_time} = this.props.data ?? {};
    return (
      <View style={[s.flexRow, s.aCenter, s.radius, styles.card]}>
        {this._renderItem(
          '准时送达率',
          on_time_rate ? `${on_time_rate}%` : '--',
          this.explain('准时送达率', '近1月准时送达的订单量占总送达订单量的比例（使用三方同城配送的订单）。'),
        )}
        {this._renderTimeItem('平均回复时长', im_reply_avg_time, this.explain('平均回复时长', replyRules))}
      </View>
    );
  }
}

const styles = StyleSheet.create({
  card: {marginTop: 10, paddingVertical: 12, backgroundColor: '#FFF7F6', borderWidth: 0.5, borderColor: '#FFD8D4'},
});
