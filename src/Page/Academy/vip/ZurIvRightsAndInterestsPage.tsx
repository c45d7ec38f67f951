/*
 * Shows the user ID, the device and a statement about restoring the VIP card, with one button
 * below. Pressing it goes through restore, which shows a toast, waits, and then offers the way to
 * customer service.
 */
import {StyleSheet, Text, View} from 'react-native';
import {Button} from '../../../Component/Button';
import {FormCard, FormFrame, FormRow} from '../../../Component/forms';
import Page from '../../../Component/Page';
import {memberId, Zq_Device_Id} from '../../../globals';
import {toast} from '../../../host/toast';
import {PushToPage} from '../../../navigation';
import * as s from '../../../style';

/** Seconds after which the store should have answered. */
const LATER = 2;
/**
 * Numbered by position when drawn, so the order here is the order on the screen and the texts
 * carry no numbers of their own.
 */
const statements = [
  '若您已付费购买会员，但权益未到账，或权益已到账但更换了新设备，可恢复已购买的商品；',
  '恢复权益仅为刷新操作，Apple不会重复扣费；',
  '请按照提示输入付费时使用的Apple ID；',
  '恢复权益需要一定时间，若点击后未及时生效，请稍后到“我的VIP”页面查看。',
];
/**
 * An empty value is drawn as a dash, so the row never looks blank.
 */
const Fact = ({label, value}: {label: string; value: string}) => (
  <FormRow label={label}>
    <Text numberOfLines={1} style={[s.fs_14, s.c_9, s.ta_r]}>
      {value || '-'}
    </Text>
  </FormRow>
);

/** Brings back the VIP card that was bought in the phone's store. */
export default class ZurIvRightsAndInterestsPage extends Page {
  /**
   * An arrow field, because the button gets it as a bare function and it still needs this.
   */
  private restore = () => {
    toast('正在恢复，请稍后查看');
    // The question comes only after the delay, so the toast can be read first. Declining it leaves
    // the member on this page.
    this.after(LATER, async () => {
      const text = '权益恢复中，若已购买VIP会员但恢复权益失败，请联系客服处理';
      if (await this.confirm({text, ok: '联系客服'})) PushToPage('UserCustomerServicePage');
    });
  };

  render() {
    return (
      <FormFrame
        title="恢复权益"
        foot={
          <View style={s.foot}>
            <Button text="立即恢复权益" onPress={this.restore} style={s.flex1} />
          </View>
        }
      >
        <FormCard>
          <Fact label="用户ID" value={memberId()} />
          <Fact label="会员设备" value={Zq_Device_Id} />
        </FormCard>
        <FormCard>
          <FormRow label="可恢复权益">
            <Text style={[s.fs_14, s.ta_r, {color: s.hyStyleColor}]}>VIP会员</Text>
          </FormRow>
        </FormCard>
        <View style={styles.card}>
          <Text style={[s.fs_15, s.fw_m, s.c_3]}>恢复权益声明</Text>
          {statements.map((statement, at) => (
            <Text key={at} style={[s.fs_13, s.c_6, {lineHeight: 21}]}>
              {at + 1}. {statement}
            </Text>
          ))}
        </View>
      </FormFrame>
    );
  }
}

const styles = StyleSheet.create({card: {...s.bgc_w, gap: 8, padding: 16, borderRadius: 10}});
