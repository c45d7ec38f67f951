/*
 * Shows which conditions a shop has met for direct-sale orders and lets it sign the contract on a
 * web page. `load` reads the application and adds a flag for the deposit, `loaded` leads the shop
 * through the gates, and `draw` lists four conditions with their marks. `sign` and the gates get
 * `reload` as their way back, so what was done elsewhere is read anew and checked again.
 */
import {CircleCheck, CircleDashed} from 'lucide-react-native';
import {createRef} from 'react';
import {StyleSheet, Text, View} from 'react-native';
import {ask} from '../../../api/ask';
import {BottomActionBar} from '../../../Component/BottomActionBar';
import {FormCard} from '../../../Component/forms';
import {Gradient} from '../../../Component/Gradient';
import {RecordPage} from '../../../Component/RecordPage';
import {AppIsLogin, memberId} from '../../../globals';
import {NativeApi} from '../../../host/NativeApi';
import {direct_sale_contract_url} from '../../../host/settings';
import {AuthType, hasDone} from '../../../model/qualification';
import {WebViewType} from '../../../model/webPage';
import * as s from '../../../style';
import {isOn} from '../../../util';
import {PushToWebPage} from '../../../webProjects';
import {DIRECT_SALE_DEPOSIT, gates, passes} from '../gates';
import type {QrModal} from '../QrModal';
import {AdviserQrModal} from './AdviserQrModal';
import type {DirectSaleApplyRecord} from './records';

/**
 * `is_security` is worked out in `load` from the deposit and is not part of the record's own type.
 */
type Application = DirectSaleApplyRecord & {is_security: '1' | '0'};

/** A shop signs the contract that lets it take the partner brand's direct-sale orders. */
export default class DirectSaleApplyPage extends RecordPage<object, Application> {
  protected title = '直卖合作申请';
  private adviser = createRef<QrModal>();

  componentDidMount() {
    if (!AppIsLogin) NativeApi.getLoginfo();
  }
  protected load = async () => {
    const answer = await ask('store_business/settledapply', {member_id: memberId()});
    // A refusal may carry its words in `result.message` instead of `msg`. The empty string at the
    // end keeps `msg` a string.
    if (!answer.ok) return {...answer, msg: answer.msg || String(answer.result.message ?? '')};
    // A deposit of exactly `DIRECT_SALE_DEPOSIT` is enough; only less than that gives '0'. The
    // flag stands after the spread below, so it replaces a field of the same name.
    const is_security = Number(answer.data?.security_deposit) < DIRECT_SALE_DEPOSIT ? '0' : '1';
    return {...answer, data: {...answer.data, is_security} as Application};
  };
  /** The shop hears of the first thing that it still lacks, each time it comes back. */
  protected loaded(record: Application) {
    void passes(this, gates.directSale, record, this.reload);
  }

  private sign = async () => {
    const record = this.record.value!;
    // Only the licence holds the signing back here, while `loaded` goes through the whole list of
    // gates.
    const licence = gates.directSale.filter(([step]) => step === AuthType.License);
    // The signed state is checked first, so a tap on '已签署合作协议' ends here without any question.
    // `passes` is awaited, and the contract opens only if it gives a yes.
    if (isOn(record.is_hezuoagree) || !(await passes(this, licence, record, this.reload))) return;
    PushToWebPage({
      url: direct_sale_contract_url,
      title: '合作协议',
      type: WebViewType.Type_ShowNaviBar,
      callback: this.reload,
    });
  };

  protected draw(record: Application) {
    // The first three rows ask `hasDone`, and the contract has its own flag in the record. `as
    // const` keeps each row a pair of name and boolean.
    const rows = [
      ['实名认证', hasDone(record, AuthType.IDCard)],
      ['营业执照认证', hasDone(record, AuthType.License)],
      [`保证金不低于${DIRECT_SALE_DEPOSIT}元`, hasDone(record, AuthType.Honest)],
      ['签署合作协议', isOn(record.is_hezuoagree)],
    ] as const;
    return (
      <>
        <Gradient colors={['#FFA044', '#FB730F']} angle={120} style={styles.head}>
          <Text style={styles.title}>Corvane直卖</Text>
          <Text style={[s.fs_14, s.c_w, {lineHeight: 21}]}>签约后即可接收直卖指定单，价格稳定，订单直接派到店</Text>
        </Gradient>
        <FormCard title="合作条件">
          {rows.map(([name, isDone]) => {
            const Mark = isDone ? CircleCheck : CircleDashed;
            return (
              <View key={name} style={styles.row}>
                <Text style={[s.flex1, s.fs_14, s.c_3]}>{name}</Text>
                <Text style={[s.fs_13, isDone ? styles.done : s.c_9]}>{isDone ? '已完成' : '未完成'}</Text>
                <Mark size={18} color={isDone ? GREEN : s.color9} />
              </View>
            );
          })}
        </FormCard>
        <AdviserQrModal ref={this.adviser} />
      </>
    );
  }
  protected foot({is_hezuoagree}: Application) {
    return (
      <BottomActionBar
        data={[
          {name: '联系顾问', callback: () => this.adviser.current?._show()},
          {name: isOn(is_hezuoagree) ? '已签署合作协议' : '签署合作协议', callback: this.sign},
        ]}
      />
    );
  }
}

/**
 * `styles` reads this while the module loads, so it must stand above it. `draw` uses it later and
 * may stand before it.
 */
const GREEN = '#33AC63';
const styles = StyleSheet.create({
  head: {...s.radius, padding: 18, gap: 8},
  title: {...s.c_w, ...s.fw_b, fontSize: 22},
  row: {...s.flexRow, ...s.aCenter, gap: 8, minHeight: 50},
  done: {color: GREEN},
});
