/*
 * Shows either what blocks the closing of the account or what will be lost by it, depending on the
 * loaded record. A blocking reason leads to the place where it can be settled, found by words in
 * its text. Coming back from a host screen loads the record again, which may switch the page from
 * reasons to consequences. From there the button opens a sheet, and confirming in the sheet sends
 * the request and moves on to the final page.
 */
import {createRef} from 'react';
import {StyleSheet, Text, View} from 'react-native';
import {ask} from '../../../api/ask';
import {BottomActionBar} from '../../../Component/BottomActionBar';
import {Button} from '../../../Component/Button';
import {RecordPage} from '../../../Component/RecordPage';
import {SheetModal} from '../../../Component/SheetModal';
import {Touch} from '../../../Component/Touch';
import {EventName_OnActivityResult, EventName_OnResumeListener} from '../../../host/events';
import {TEXT_NK} from '../../../model/names';
import {PushToPage} from '../../../navigation';
import * as s from '../../../style';
import {type Flag, isOn, recordsIn} from '../../../util';
import {type Check, waysOut} from './obstacles';

interface Reason {
  desc?: string;
  /** '1': there is a place to settle it. */
  status?: Flag;
}
export interface CancelInfo {
  /** 0: something is in the way. */
  type?: Flag;
  arrInfo?: Reason[];
}
/**
 * The lines listed by consequences; each text is also its key, so no two may be equal.
 */
const cleared = [
  '身份、账号信息',
  '交易记录',
  '个人隐私信息',
  '红包、优惠券',
  '店铺等级信息',
  '接单、下单记录',
  '购买的竞价霸榜、优先抢单、发票开具助手等增值服务将失效',
  `您签约的第三方渠道推广服务${TEXT_NK}、Corvane直卖、团购外卖将失效`,
  '您在Zinquo学院购买的VIP服务以及充值的花瓣余额将失效',
];
/** The place of the one reason that has no link. */
const UNLINKED = 3;
/** A reason comes in words alone: these tell what it is about, and so where it is settled. */
const subjects: [RegExp, Check][] = [
  [/发票/, 'invoice_status'],
  [/商城|花材/, 'hczg_order'],
  [/学院|课程/, 'zuriv_order'],
  [/余额|保证金/, 'member_balance'],
  [/订单/, 'zinquo_order'],
];

/** Ends an account together with its verified name. */
export default class CancelRealNameAuthPage extends RecordPage<object, CancelInfo> {
  protected title = '注销实名认证';
  /**
   * Set while the consequences are drawn; with reasons on screen there is no sheet, hence the
   * optional calls.
   */
  private sheet = createRef<SheetModal>();
  protected load = () => ask('store_certification/cancel_info');
  /** Any push message may be about something that was in the way. */
  protected isNamed = () => true;

  componentDidMount() {
    this.listen(s.isIOS() ? EventName_OnResumeListener : EventName_OnActivityResult, this.reload);
  }

  /**
   * The first matching subject wins, so the order of the list counts: a text with both 发票 and 订单
   * goes to the invoices, because the general word for orders stands last. A missing or unmatched
   * text leads to the page that lists the obstacles. The ways out get a callback that loads this
   * record again.
   */
  private settle = ({desc = ''}: Reason) => {
    const check = subjects.find(([words]) => words.test(desc))?.[1];
    if (check === 'zuriv_order') PushToPage('ZurIvPage');
    else if (check) waysOut[check](() => void this.reload());
    else PushToPage('NonCancellationAccountPage');
  };
  /**
   * The request is the callback of hide, so it starts from the closing of the sheet and not beside
   * it.
   */
  private signOut = () =>
    this.sheet.current?.hide(
      () =>
        void this.write({
          path: 'store_certification/cancel',
          fails: '注销失败',
          cover: true,
          reload: this.reload,
          silence: '网络中断，注销申请可能已经提交。如需放弃注销，请重新登录账号。',
          // The final page closes itself at once unless isSent is exactly true.
          done: () => PushToPage('FinishCancellationAccountPage', {isSent: true}),
        }),
    );

  protected draw({type, arrInfo}: CancelInfo) {
    // A missing type counts as blocked, like 0, '0' and '', so an incomplete answer never offers
    // the closing. Another value, such as 1, leads to the consequences.
    const isBlocked = ['0', ''].includes(String(type ?? ''));
    return isBlocked ? this.reasons(recordsIn(arrInfo)) : this.consequences();
  }

  /**
   * Reasons carry no id, so their position serves as the key and, plus one, as the number shown.
   * UNLINKED is such a position counted from 0: the reason it means is shown as number 4.
   */
  private reasons = (reasons: Reason[]) => (
    <View style={[s.card, s.gap_12]}>
      <Text style={[s.fs_16, s.fw_b, s.c_3]}>由于以下原因，您现在不能注销账户</Text>
      {reasons.map((reason, at) => (
        <Touch key={at} onPress={() => this.settle(reason)} style={[s.flexRow, s.gap_8, s.minH]}>
          <Text style={styles.flag}>{at + 1}</Text>
          <Text style={[s.flex1, s.fs_14, s.c_6, {lineHeight: 22}]}>
            {reason.desc}
            {isOn(reason.status) && at !== UNLINKED && <Text style={{color: s.colorLink}}> 点击前往&gt;</Text>}
          </Text>
        </Touch>
      ))}
    </View>
  );

  /**
   * The button here sends nothing; it opens the sheet, whose second action is the one that calls
   * signOut.
   */
  private consequences = () => (
    <>
      <View style={[s.card, s.gap_8]}>
        <Text style={[s.fs_16, s.fw_b, s.c_3]}>注意，账户注销</Text>
        <Text style={[s.fs_13, s.c_9]}>以下信息将被清空且无法找回</Text>
        {cleared.map(text => (
          <View key={text} style={[s.flexRow, s.gap_8]}>
            <View style={styles.dot} />
            <Text style={[s.flex1, s.fs_14, s.c_6, {lineHeight: 22}]}>{text}</Text>
          </View>
        ))}
      </View>
      <Button text="立即注销" onPress={() => this.sheet.current?.show()} style={s.mt_12} />
      <Text style={[s.fs_12, s.c_9, s.ta_c]}>注销账号后不可恢复，请谨慎操作</Text>
      <SheetModal ref={this.sheet} title="确认注销账号">
        <Text style={[s.fs_14, s.c_6, s.ta_c, s.ph_24, s.pv_16, {lineHeight: 22}]}>
          实名认证将随账号一起注销。30个工作日内登录账号，即可取消注销。
        </Text>
        <BottomActionBar
          data={[{callback: () => this.sheet.current?.hide()}, {name: '确认注销', callback: this.signOut}]}
        />
      </SheetModal>
    </>
  );
}

/**
 * Both marks are aligned to the first line of a text whose lines are 22 high. The flag takes 2
 * above and 18 of its own, which leaves 2 below; the dot spans 9 to 14, close to the middle at 11.
 * A change of the line height needs new margins here.
 */
const styles = StyleSheet.create({
  flag: {
    ...s.fs_11,
    ...s.c_w,
    ...s.ta_c,
    width: 18,
    height: 18,
    marginTop: 2,
    lineHeight: 18,
    borderRadius: 4,
    overflow: 'hidden',
    backgroundColor: s.color6,
  },
  dot: {width: 5, height: 5, marginTop: 9, borderRadius: 3, backgroundColor: '#CCCCCC'},
});
