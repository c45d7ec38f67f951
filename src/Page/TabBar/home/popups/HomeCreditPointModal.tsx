/*
 * Shows one warning about one of two scores, though the record carries figures for both. _show
 * stores the record and then opens the card; render compares the two warning counts and takes
 * name, minimum and count from the side with more. HomePopups calls it only when at least one
 * count is above zero, and gets the screen back through onClosed.
 */
import {X} from 'lucide-react-native';
import {Component, createRef} from 'react';
import {Image, StyleSheet, Text} from 'react-native';
import {Button} from '../../../../Component/Button';
import {ModalCard} from '../../../../Component/ModalCard';
import {Touch} from '../../../../Component/Touch';
import {imageUrl} from '../../../../host/images';
import {PushToPage} from '../../../../navigation';
import * as s from '../../../../style';
import type {CreditPunishInfo} from './records';

/** Warns that a credit score of the shop has stayed too low, and how near the ban is. */
export class HomeCreditPointModal extends Component<{onClosed?: () => void}, {record: CreditPunishInfo}> {
  /**
   * Empty until the first _show; render copes with that because number reads each missing field as
   * 0.
   */
  state = {record: {} as CreditPunishInfo};
  private frame = createRef<ModalCard>();

  /**
   * The card opens in setState's callback, when the new record is already in the state; opened
   * earlier, it could show the figures of the previous one.
   */
  _show = (record: CreditPunishInfo) => this.setState({record}, () => this.frame.current?.show());
  _hide = () => this.frame.current?.hide();

  render() {
    const {record} = this.state;
    // Counts may come as numbers or strings. '3' gives 3, a missing or null field gives 0, and
    // text that is no number gives NaN, which the last step turns into 0.
    const number = (field: keyof CreditPunishInfo) => Number(record[field] ?? 0) || 0;
    // Strictly greater, so a tie goes to the other score: 2 against 2 warns about 交易履约.
    const isRefund = number('refund_punish_num') > number('deal_punish_num');
    // The three values must come from the same side. With 3 refund and 1 deal warnings and
    // minimums of 60 and 70, the card names 售后纠纷, 60 and 3.
    const [kind, least, warnings] = isRefund
      ? ['售后纠纷', number('refund_min_point'), number('refund_punish_num')]
      : ['交易履约', number('deal_min_point'), number('deal_punish_num')];
    return (
      <ModalCard ref={this.frame} dim={0.5} tabIndex={0} onClosed={this.props.onClosed} style={styles.card}>
        <Touch label="关闭" onPress={this._hide} style={styles.close}>
          <X size={18} color={s.color9} />
        </Touch>
        <Image source={{uri: imageUrl('Home_Warn_Icon.png')}} resizeMode="contain" style={styles.picture} />
        <Text style={styles.title}>警告</Text>
        <Text style={[s.fs_16, s.c_3, s.fw_m, s.ta_c, {marginTop: 20}]}>
          您的{kind}分<Text style={styles.mark}>持续低于{least}分！</Text>
        </Text>
        <Text style={styles.text}>
          如系统警告<Text style={styles.mark}>{number('max_punish_num')}</Text>次后(已警告{warnings}次)仍不达标，{'\n'}
          您将
          <Text style={styles.mark}>{number('ban_days')}</Text>天内不能接单！
        </Text>
        <Button
          text="立即前往提高分数"
          style={{marginTop: 30, alignSelf: 'stretch'}}
          onPress={() => this.frame.current?.hide(() => PushToPage('CreditPointsPage'))}
        />
      </ModalCard>
    );
  }
}

const styles = StyleSheet.create({
  card: {alignItems: 'center', borderRadius: 20, padding: 20, paddingTop: 28},
  close: {...s.center, position: 'absolute', right: 0, top: 0, width: 44, height: 44},
  picture: {width: 70, height: 53},
  title: {...s.fw_m, fontSize: 18, color: '#EF2228', marginTop: 8},
  mark: {color: '#FD8223'},
  text: {...s.fs_13, ...s.c_6, ...s.ta_c, lineHeight: 21, marginTop: 12},
});
