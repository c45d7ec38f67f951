/*
 * Supplies RecordPage with the request for the certification record, the reactions to its outcome
 * and the drawing. The status of info_1 decides all of it: a passed record is noted in the store
 * and may lead a receiving member on to the shop profile or the deposit, a rejected or missing one
 * offers a new start in V1AuthenticationPage, and one under review shows a waiting notice.
 */
import {createRef} from 'react';
import {Image, StyleSheet, Text, View} from 'react-native';
import {ask} from '../../../api/ask';
import {Button} from '../../../Component/Button';
import {FormCard, FormRow} from '../../../Component/forms';
import {RecordPage} from '../../../Component/RecordPage';
import {ToDepositModal} from '../../../Component/ToDepositModal';
import {Touch} from '../../../Component/Touch';
import {AppIsLogin, ZqUserCenterData, ZqUserType} from '../../../globals';
import {imageUrl} from '../../../host/images';
import {AuthType, hasDone} from '../../../model/qualification';
import {UserType} from '../../../model/userType';
import {PushToPage} from '../../../navigation';
import {store} from '../../../store';
import {getUserCenterData, realNamePassed} from '../../../store/zqData';
import * as s from '../../../style';
import type {AccountRoutes} from '../routes';
import {CertificationView} from './CertificationView';
import {maskIdCard, maskName} from './masks';
import {AuditStatus, type CertificationRecord, statusOf} from './papers';

/** The same each time: it is not asked again while it stands. */
const PROFILE_FIRST = {text: '完善店铺资料，解锁接单功能', ok: '去开通'};
/**
 * Used by both the passed and the failed layout.
 */
const openFeedback = () => PushToPage('AddFeedbackPage', {isMyFreeBack: true});

/** What has become of the member's real-name verification, and what a shop does next. */
export default class NewAuthCard extends RecordPage<AccountRoutes['NewAuthCard'], CertificationRecord> {
  protected title = '实名认证';
  /**
   * Empty until draw has mounted the dialog, hence the optional call in _showNextStepModal.
   */
  private deposit = createRef<ToDepositModal>();

  componentDidMount() {
    // Left to atEnd and not to one button, because the page is left in several ways: by close and
    // by closeTo with three different targets.
    this.atEnd(() => this.call('authSuccessCallback'));
  }

  protected load = () => ask('store_certification/index');
  /** While the papers are under review, any push message may be about them. */
  protected isNamed = () => statusOf(this.record.value?.info_1) === AuditStatus.review;
  /**
   * Any status but passed needs no action here, since draw shows it. A passed one is put into the
   * store at once, and the next step is looked up only for members of type RECEIVE.
   */
  protected loaded({info_1}: CertificationRecord) {
    if (statusOf(info_1) !== AuditStatus.passed) return;
    void store.dispatch(realNamePassed());
    if (ZqUserType === UserType.RECEIVE) void this._showNextStepModal();
  }
  /**
   * With no record there is nothing to show, so the member either tries again or leaves the page.
   */
  protected async failed(msg: string) {
    // For visitors the page itself offers the login.
    if (!AppIsLogin) return;
    // An empty message falls back to a general question.
    const text = msg || '数据请求失败，是否重新请求';
    if (await this.confirm({title: '提示', text, ok: '重试', cancel: '返回'})) void this.reload();
    else this.close();
  }

  private _showNextStepModal = async () => {
    // Awaited first, because both checks below read ZqUserCenterData and should find it refreshed.
    await this.latest('centre', store.dispatch(getUserCenterData()));
    // Only a plain false counts as undone, so an unknown answer opens no dialog. The shop profile
    // goes before the deposit: while it is missing the deposit is not mentioned, even if the
    // member declines.
    if (hasDone(ZqUserCenterData, AuthType.Store) === false) {
      if (await this.confirm(PROFILE_FIRST)) this.closeTo('OpenShopPage');
      // Draws the screen first, for the dialog may not be mounted yet.
    } else if (hasDone(ZqUserCenterData, AuthType.Honest) === false)
      this.forceUpdate(() => this.deposit.current?._show());
  };

  /**
   * With isResetRz the form begins empty instead of being filled with the rejected papers. After a
   * rejection isNeedFace is '1', which makes that page go on to the face check once the new papers
   * are under review. With no papers on record it is '0'.
   */
  private again = () =>
    this.closeTo('V1AuthenticationPage', {
      isResetRz: true,
      isNeedFace: statusOf(this.record.value?.info_1) === AuditStatus.failed ? '1' : '0',
      // This page is replaced, so the end of the next one is passed on to whoever opened this one.
      callback: () => this.call('callback'),
    });

  /**
   * The deposit dialog is drawn whatever the status, so that its ref can be filled before it is
   * asked to show.
   */
  protected draw({info_1}: CertificationRecord) {
    const status = statusOf(info_1);
    return (
      <>
        {status === AuditStatus.passed && this.drawPassed(info_1?.realname, info_1?.idcard)}
        {(status === AuditStatus.failed || status === AuditStatus.missing) && this.drawFailed(info_1?.remark)}
        {status === AuditStatus.review && (
          <CertificationView status={status} title="审核中" text="通常几分钟内有结果，审核通过后会通知您。" />
        )}
        <ToDepositModal ref={this.deposit} toDeposit={() => this.closeTo('V2DepositRechargePage')} />
      </>
    );
  }

  private drawTop = (title: string, picture: string) => (
    <View style={[s.card, s.aCenter, styles.top]}>
      <Image source={{uri: imageUrl(`zq_authGuide/${picture}.png`)}} style={styles.picture} resizeMode="contain" />
      <Text accessibilityRole="header" style={[s.fw_b, s.c_3, {fontSize: 22}]}>
        {title}
      </Text>
    </View>
  );

  /**
   * A name or number that masks to nothing is shown as stars, 18 of them for the number, so
   * neither row is left blank.
   */
  private drawPassed = (name?: string, number?: string) => (
    <>
      {this.drawTop('认证成功', 'auth_success')}
      <FormCard>
        {[
          ['姓名', maskName(name) || '***'],
          ['身份证号码', maskIdCard(number) || '*'.repeat(18)],
        ].map(([label, value]) => (
          <FormRow key={label} label={label}>
            <Text style={[s.fs_15, s.c_3, s.ta_r]}>{value}</Text>
          </FormRow>
        ))}
      </FormCard>
      <View style={[s.flexRow, s.gap_12, s.mt_12]}>
        <Button look="line" text="我要反馈" onPress={openFeedback} style={s.flex1} />
        <Button text="账户更名" onPress={() => PushToPage('ChangeAuthPage')} style={s.flex1} />
      </View>
    </>
  );

  /**
   * Serves rejected and missing papers alike. Missing ones have no remark, so the general reason
   * stands in for it.
   */
  private drawFailed = (reason?: string) => (
    <>
      {this.drawTop('认证失败', 'auth_fail')}
      <View style={[s.card, s.flexRow, s.aCenter, s.gap_8]}>
        <Image source={{uri: imageUrl('icon_auth_status_2.png')}} style={{width: 18, height: 18}} />
        <Text style={[s.flex1, s.fs_14, s.c_t, {lineHeight: 21}]}>失败原因：{reason || '审核失败'}</Text>
      </View>
      <Button text="重新提交" onPress={this.again} style={s.mt_12} />
      <Touch onPress={openFeedback} style={[s.center, s.minH]}>
        <Text style={[s.fs_14, {color: s.colorLink}]}>我要反馈</Text>
      </Touch>
    </>
  );
}

const styles = StyleSheet.create({
  top: {gap: 12, paddingVertical: 28},
  picture: {width: 120, height: 96},
});
