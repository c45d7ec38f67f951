/*
 * Runs one page for two proofs, chosen by status_type: a member's identity card or a shop's
 * licence. Once the login is known, load reads the record and chooses between the form, the stored
 * papers and a result. Photos go through the reader and the upload into imageData, _apply sends
 * them after a confirmation, and look reads the record until there is a verdict. The flags begins,
 * isSent and isRenewal tell whether everything is proved anew, whether a result is awaited, and
 * whether a licence is being replaced.
 */
import {createRef} from 'react';
import type {Params} from '../../../api/APIHelper';
import {ask} from '../../../api/ask';
import {BottomActionBar} from '../../../Component/BottomActionBar';
import {CommonAlertModal} from '../../../Component/CommonAlertModal';
import {FormFrame} from '../../../Component/forms';
import {FailedArea, LoadingArea} from '../../../Component/LoadStateView';
import Page from '../../../Component/Page';
import {TYPE_AUDIT_FAIL, TYPE_UPLOAD, UploadStatusOverlay} from '../../../Component/UploadStatusOverlay';
import {AppIsLogin, ZqUserCenterData, ZqUserType} from '../../../globals';
import {certfcation, emit} from '../../../host/events';
import {AppPMType, type UploadedImage} from '../../../host/HostApi';
import {recall} from '../../../host/LocalStorage';
import {NativeApi} from '../../../host/NativeApi';
import {ZQ_USERCENTER_IDENTIFIER} from '../../../host/storageKeys';
import {loadingToast, toast} from '../../../host/toast';
import {AuthType, hasDone} from '../../../model/qualification';
import {UserType} from '../../../model/userType';
import {PushToPage} from '../../../navigation';
import {prepareReader, UserAuthOCRModel} from '../../../services/ocr';
import {hasPermission, requestPermission} from '../../../services/permissions';
import {compared} from '../../../services/proof';
import {store} from '../../../store';
import {getUserCenterData, realNamePassed} from '../../../store/zqData';
import * as s from '../../../style';
import {isOn} from '../../../util';
import type {AccountRoutes} from '../routes';
import {CertificationView} from './CertificationView';
import {ConfirmAgainModal, type Entries} from './ConfirmAgainModal';
import {IdentityChecks} from './IdentityChecks';
import {LicenceForm} from './LicenceForm';
import {LicenseOcrFailModal} from './LicenseOcrFailModal';
import {maskIdCard, maskName} from './masks';
import {PhotoExampleModal} from './PhotoExampleModal';
import {
  AuditStatus,
  type CertificationRecord,
  captureOf,
  haveArrived,
  isDone,
  licenceChecks,
  licenceParams,
  noPapers,
  type Paper,
  papersOf,
  realNameChecks,
  realNameParams,
  registeredIn,
  Slot,
  statusOf,
  type_TitleArr,
} from './papers';
import {RealNameForm} from './RealNameForm';

/**
 * The view decides both what is drawn and what the button does, so render, applyText and _apply
 * have to agree on it.
 */
interface State {
  /**
   * One paper for each Slot, at the index the slot stands for. Neither the order nor the length
   * may change, since change and the forms find papers by position.
   */
  imageData: Paper[];
  /** Null until the platform has told what it holds. */
  data: CertificationRecord | null;
  /**
   * Shown with a retry only while data is null. Once a record was read, a later failure leaves the
   * page as it is.
   */
  failure: string;
  /**
   * Stored means papers that had already passed when the page opened, result the outcome of papers
   * that are under review or judged.
   */
  view: 'form' | 'stored' | 'result';
  /** The legal person as the register has it. */
  three_name: string;
  /**
   * Null keeps the overlay shut.
   */
  overlay: typeof TYPE_UPLOAD | typeof TYPE_AUDIT_FAIL | null;
}
/** How often the page asks what has become of papers under review. */
const LOOK = 5;
/**
 * Sent to AuthSuccessPage as its type when the member's own licence passes.
 */
const PASSED_LICENCE = 1;
/**
 * The same for a food permit that passes as soon as it is saved.
 */
const PASSED_PERMIT = 4;

/** Where members prove who they are, and shops their licence. */
export default class V1AuthenticationPage extends Page<AccountRoutes['V1AuthenticationPage'], State> {
  state: State = {imageData: noPapers(), data: null, failure: '', view: 'form', three_name: '', overlay: null};
  /**
   * Must stay above begins, whose initial value reads it, because class fields are set from top to
   * bottom.
   */
  private isLicence = isOn(this.params.status_type);
  /**
   * Whether the form begins empty, for everything is proved again. Only screens of the app can ask for that, since a
   * verified name needs an SMS code first. The licence behind a food permit is somebody else's.
   */
  private begins =
    [this.params.isResetRz, this.params.isResetAllRz].includes(true) || (this.isLicence && !!this.params.foodAuth);
  /**
   * Stays empty for a member without a shop. Later steps only ask whether it is empty, to choose
   * between the shop's pages and simply closing.
   */
  private store_id = '';
  /** What was sent here waits for its result. */
  private isSent = false;
  /**
   * Changes the title and the question on leaving. It can also become true later, when stored
   * papers are replaced.
   */
  private isRenewal = !!this.params.isUpdataCertfcation;
  /**
   * Does nothing until showResult puts a running timer's stop here, so it may be called at any
   * time.
   */
  private stopLooking = () => {};
  private identity = createRef<IdentityChecks>();

  componentDidMount() {
    prepareReader(this);
    // Collected in atEnd because the page is left from many places. The event goes out only for a
    // renewal or a food permit, and the user centre is refreshed only for a member who is logged
    // in.
    this.atEnd(() => {
      if (this.params.isUpdataCertfcation || this.params.foodAuth) emit(certfcation);
      this.call('callback');
      if (AppIsLogin) void store.dispatch(getUserCenterData());
    });
    // The answer may come after the page has gone. The shop's number is stored before load starts,
    // as everything that follows depends on it, and without a login there is no record to ask for,
    // so the page closes.
    NativeApi.getLoginfo((loggedIn, info) => {
      if (this.gone) return;
      this.store_id = (loggedIn && (info as {store_id?: string} | null)?.store_id) || '';
      if (loggedIn) void this.load();
      else this.close();
    });
  }

  /**
   * One record holds both proofs: info_5 is the licence and info_1 the real name.
   */
  private itemOf = (data: CertificationRecord | null) => (this.isLicence ? data?.info_5 : data?.info_1);
  private get status() {
    return statusOf(this.itemOf(this.state.data));
  }

  /**
   * Reads the record for load, for look and for the comparison when papers are saved. A failure
   * gives undefined and keeps the data already held. A success without data becomes an empty
   * record, which differs from null: the platform has answered and holds nothing.
   */
  private async read(): Promise<CertificationRecord | undefined> {
    const {ok, data, msg} = await this.latest('record', ask('store_certification/index'));
    this.setState({failure: ok ? '' : msg || '数据获取失败'});
    if (!ok) return undefined;
    const record = data ?? {};
    // Done on the licence page too, since the record tells of both proofs.
    if (statusOf(record.info_1) === AuditStatus.passed) void store.dispatch(realNamePassed());
    this.setState({data: record});
    return record;
  }

  /**
   * The order of the cases matters. A supplement goes straight to the face check, papers under
   * review block the form, and a fresh start keeps the form empty. Only then are the recorded
   * papers filled in.
   */
  private load = async () => {
    const record = await this.read();
    if (!record) return;
    const status = statusOf(this.itemOf(record));
    const isPassed = status === AuditStatus.passed;
    if (isOn(this.params.isSupplement)) return this.identity.current?._getLiveBodyData();
    // While papers are under review no others can be sent.
    if (status === AuditStatus.review && !this.params.foodAuth) return this.showResult(status);
    if (this.begins) {
      // The SMS code was entered already, but an account in the old name may still prevent the change. Members whom the
      // platform asks to prove the same name again may keep their accounts.
      if (isPassed && !this.isLicence && !this.params.isResetAllRz) void this.identity.current?._getUserBindInfo(true);
      return;
    }
    // The caller can report a rejection through auditFail, but a passed record overrules it.
    // Papers that passed are shown as stored, except for a food permit, which needs the form.
    const failed = status === AuditStatus.failed || this.params.auditFail;
    this.setState({
      imageData: papersOf(record),
      view: isPassed && !this.params.foodAuth ? 'stored' : 'form',
      overlay: this.isLicence && failed && !isPassed ? TYPE_AUDIT_FAIL : null,
    });
  };

  /**
   * Merges into the state as it is at that moment, because results of the reader and the register
   * can arrive after the member has typed. A change of text1 leaves the photo and the number of
   * that paper alone.
   */
  private change = (slot: Slot, fields: Paper) =>
    this.setState(({imageData}) => ({
      imageData: imageData.map((paper, at) => (at === slot ? {...paper, ...fields} : paper)),
    }));

  // Photos

  private photograph = async (slot: Slot) => {
    // Samples are shown for the front and the photo in hand. The back and the licence go directly
    // to the permission check.
    if (slot === Slot.front || slot === Slot.inHand) {
      const wish = await this.dialog(PhotoExampleModal, {isCard: slot === Slot.front});
      // The next line ends this path as well, since only 'takes' leads on to the camera.
      if (wish === 'asks') PushToPage('AddFeedbackPage');
      if (wish !== 'takes') return;
    }
    await this._checkAuthorizationStatus(slot);
  };
  /**
   * Opened from the form and after a licence photo that could not be read. Any answer but 'reads'
   * just returns to the form.
   */
  private showRules = async () => {
    if ((await this.dialog(LicenseOcrFailModal, {})) === 'reads') PushToPage('LicenseQueryGuidePage');
  };

  /**
   * On iOS a missing camera permission is explained in a dialog. Elsewhere the camera and then the
   * album are requested, and refusing either opens the system settings; the album is not asked for
   * once the camera was refused.
   */
  _checkAuthorizationStatus = async (slot: Slot): Promise<void> => {
    if (s.isIOS()) {
      const text = '请在"设置-Zinquo-相机"选项中，打开相机权限';
      if (!(await hasPermission(AppPMType.CAMERA))) return this.tell({title: '请检查相机设置', text});
    } else if (!((await requestPermission(AppPMType.CAMERA)) && (await requestPermission(AppPMType.ALBUM))))
      return NativeApi.toAPPSystemSetting();
    // The page may have been left while the permission was being asked for.
    if (!this.gone) this._clickImg(slot);
  };

  /**
   * Reads the photo first, then uploads it and fetches its base64 text side by side, and only then
   * writes to the slot. A failed upload therefore leaves the earlier paper untouched.
   */
  private _clickImg = (slot: Slot) =>
    UserAuthOCRModel.ocr(captureOf[slot], async result => {
      // What is not named here stays in read, from which the dates and the issuing office are
      // taken by field name.
      const {filePath, error = 0, name, num, principal, socialCreditCode, ...read} = result ?? {};
      if (this.gone) return;
      // A negative error or a missing file means nothing was read. For a licence the rules are
      // shown, for the other papers a short message.
      if (Number(error) < 0 || !filePath)
        return slot === Slot.licence ? void this.showRules() : toast('证件识别失败，请重新拍摄');
      this.setState({overlay: TYPE_UPLOAD});
      // The key 'photo' is shared with closeOverlay, which starts an empty task under it so that
      // this result no longer counts.
      const [picture, base64] = await this.latest('photo', Promise.all([upload(filePath), textOf(filePath)]));
      this.setState({overlay: null});
      if (!picture?.url) return toast('图片上传失败，请重新上传');
      const photo: Paper = {filename: picture.name, url: picture.url, base64};
      // Gives an empty object for a field that was not read, so spreading it cannot wipe out an
      // earlier value.
      const text = (field: string) => (read[field] ? {[field]: String(read[field])} : {});
      // A name or number the reader did not find leaves what the member typed. The expiry date of
      // the back is different: it is replaced each time, by an empty string if need be, so that an
      // old card's date does not stay beside a new photo.
      if (slot === Slot.front) this.change(slot, {...photo, ...(name && {text1: name}), ...(num && {text2: num})});
      else if (slot === Slot.back)
        this.change(slot, {
          ...photo,
          idcard_end_date: String(read.expiryDate ?? ''),
          ...text('idcard_start_date'),
          ...text('idcard_sign_unit'),
        });
      else if (slot === Slot.inHand) this.change(slot, photo);
      else {
        this.change(slot, {
          ...photo,
          ...(principal && {name: principal}),
          ...(socialCreditCode && {text: socialCreditCode}),
        });
        // Comes after the change above, so that the register's data are laid over what was read
        // from the photo. Without a code there is nothing to look up.
        if (socialCreditCode) void this._getYYzzinfoBynumber(socialCreditCode);
      }
    });
  private closeOverlay = () => {
    // An upload that is still under way is dropped.
    void this.latest('photo', Promise.resolve());
    this.setState({overlay: null});
  };

  /**
   * Fills the licence from the register, for a code read from a photo or handed up by the form.
   * When nothing is found the paper stays as it is and only a message appears.
   */
  _getYYzzinfoBynumber = async (code: string): Promise<void> => {
    const hide = loadingToast();
    // Takes the loading sign away if the page ends before the answer. Once the answer is there,
    // forget withdraws this and hide is called directly.
    const forget = this.atEnd(hide);
    const asked = ask('store_contry/get_yyzzinfo_bynumber', {yyzz_credit: code});
    const {ok, data, msg, status} = await this.latest('register', asked);
    forget();
    hide();
    // The status is compared as text, so a number 1 would count as not found.
    if (!ok || status !== '1' || !data) return toast(msg || '信息查询失败');
    toast('营业执照上传成功！', 1);
    const licence = registeredIn(data);
    const name = licence.name || '未识别';
    // '企业' takes the second title of the list, every other type the first.
    const main_types = type_TitleArr[licence.main_types === '企业' ? 1 : 0];
    // Kept apart from the paper, so that a later change of the paper's name does not alter what
    // licenceParams is told the register says.
    this.setState({three_name: name});
    this.change(Slot.licence, {...licence, text: licence.text || code, name, main_types});
  };

  // Sending

  _apply = () => {
    // In the stored and result views the button sends nothing: it starts over or moves on. From
    // the form, the papers are checked first and then shown for confirmation.
    const {view, imageData} = this.state;
    if (view === 'stored') return void this._resetData();
    if (view === 'result') return this.goOn();
    const [licence, front] = imageData as [Paper, Paper];
    const {foodAuth, certificate_id = ''} = this.params;
    const permit = foodAuth ? {certificate_id} : {};
    if (this.isLicence) {
      if (!this.checks(licenceChecks(licence, !!foodAuth))) return;
      // The number and name are split off for the comparison, and the rest still carries the
      // status.
      const {idcard, realname, ...real} = this.state.data?.info_1 ?? {};
      // The identity counts as known only if it has passed and both number and name equal those of
      // the front paper. Only then is no_pan sent along.
      const isKnown = statusOf(real) === AuditStatus.passed && idcard === front.text2 && realname === front.text1;
      const params = licenceParams(licence, this.state.three_name, this.store_id);
      const rows: Entries = [
        ['社会统一编码', licence.text],
        ['法人', licence.name],
        ['公司名称', licence.market_main_name],
      ];
      void this._applyConfimData(rows, {type: 1, ...params, ...permit, ...(isKnown && {no_pan: '1'})});
    } else if (this.checks(realNameChecks(front))) {
      // Shown unmasked here, since the member is to compare them with the card.
      const rows: Entries = [
        ['姓名', front.text1],
        ['身份证号码', front.text2],
      ];
      void this._applyConfimData(rows, {type: 0, ...realNameParams(imageData), ...permit});
    }
  };

  /**
   * Nothing is written unless the member confirms. The comparison sets the record read afterwards
   * against the one from before, and for the real name also against what was sent.
   */
  _applyConfimData = async (rows: Entries, params: Params): Promise<unknown> =>
    (await this.dialog(ConfirmAgainModal, {rows})) &&
    this.write({
      path: 'store_certification/save',
      ...compared(
        params,
        () => this.read(),
        (now, before) => haveArrived(this.itemOf(now), this.itemOf(before), this.isLicence ? undefined : params),
      ),
      cover: '提交中...',
      fails: '提交失败',
      reload: this.look,
      // Decides who reports the outcome. For the member's own papers it sets isSent, without which
      // look ignores a status while the form is shown. For a licence behind a food permit the
      // outcome has to be reported here.
      done: ({data, msg}) => {
        const status = Number(data?.status);
        const {foodAuth} = this.params;
        // The record tells of the member's own licence, never of the one behind a food permit.
        this.isSent = !(this.isLicence && foodAuth);
        // A food permit may pass at once, and then the success page follows without waiting for
        // look.
        if (foodAuth && status === AuditStatus.passed)
          return this.closeTo('AuthSuccessPage', {type: PASSED_PERMIT, isStore: this.store_id ? 1 : 0});
        if (this.isSent) return;
        toast(msg || '提交成功');
        // After a rejection the page stays open with the form as it was, so the papers can be
        // corrected.
        if (status !== AuditStatus.failed && status !== AuditStatus.missing) this.close(1);
      },
    });

  /** What has become of what was sent; false when that could not be read. */
  private look = async (): Promise<boolean> => {
    // Serves both as the reload after saving and as the repeated question while papers are under
    // review.
    const record = await this.read();
    if (!record) return false;
    const item = this.itemOf(record);
    const status = statusOf(item);
    // Without a new submission an old result is not reported.
    if (this.closing || !(this.isSent || this.state.view === 'result')) return true;
    if (status === AuditStatus.passed) this.passed();
    else if (
      status === AuditStatus.review &&
      this.isSent &&
      isOn(this.params.isNeedFace) &&
      this.state.view === 'form'
    ) {
      // The view turns to 'result' before the face check begins. As this case requires the form
      // view, the next look cannot start the check a second time.
      this.showResult(status);
      this.identity.current?._getLiveBodyData();
    } else this.showResult(status);
    return true;
  };

  /**
   * Stops the old timer before a new one is set, so two never run together. Only papers under
   * review are asked about again, and every other status ends the asking.
   */
  private showResult(status: number) {
    this.stopLooking();
    this.stopLooking = status === AuditStatus.review ? this.every(LOOK, () => void this.look()) : () => {};
    this.setState({view: 'result'});
  }

  /**
   * A passed licence leads to the success page, which receives the caller's callback. A real name
   * is finished in _idCardAuthSuccess.
   */
  private passed() {
    this.stopLooking();
    if (!this.isLicence) return this._idCardAuthSuccess();
    this.closeTo('AuthSuccessPage', {
      type: PASSED_LICENCE,
      isStore: this.store_id ? 1 : 0,
      callback: this.params.callback,
    });
  }

  /**
   * The store learns of it first, whichever way the page is left. The 1 passed on closing is in
   * seconds and gives the message time to be read.
   */
  _idCardAuthSuccess(): void {
    void store.dispatch(realNamePassed());
    toast('恭喜你已完成实名认证', 1);
    if (this.params.foodAuth) this.close(1);
    else this.closeTo('NewAuthCard', {authSuccessCallback: this.params.callback}, 1);
  }

  /** The button below a result. */
  private goOn() {
    // Follows the same order as applyText, so that the button does what it says: start over, go to
    // the shop, or close.
    if (!isDone(this.status)) void this._resetData();
    else if (this.store_id) this.closeTo('OpenShopPage', {type: 1});
    else this.close();
  }

  /**
   * Begins anew with all flags in step. With begins set, the old verdict is no longer shown above
   * new papers and holdsWork notices what is added; with isSent cleared and the timer stopped, a
   * late result cannot push the form aside.
   */
  private empty = () => {
    this.begins = true;
    this.isSent = false;
    this.stopLooking();
    this.setState({imageData: noPapers(), view: 'form'});
  };
  _resetData = async (): Promise<void> => {
    const isStored = this.state.view === 'stored';
    const text = isStored ? '确认继续认证？' : '确定重新认证?';
    if (!(await this.confirm({title: '提示', text, cancel: '暂不'}))) return;
    // A stored real name stays on the screen for now. IdentityChecks looks at the member's
    // accounts first and itself calls for the empty form or for the account check.
    if (isStored && !this.isLicence) return this.identity.current?._getUserBindInfo();
    // Once true it stays true, so starting over again from a result still counts as a renewal.
    this.isRenewal ||= isStored;
    this.empty();
  };

  // Leaving

  protected holdsWork(): boolean {
    // Before the record is known, and for a food permit, the page closes without a question.
    // Otherwise it asks when there are new papers or the proof is not done, even if the form was
    // not touched.
    const {data, imageData, view} = this.state;
    if (!data || this.params.foodAuth) return false;
    // New papers exist only in this form, whatever has become of the old ones.
    const hasNew = this.begins && view === 'form' && imageData.some(paper => Object.values(paper).some(Boolean));
    return hasNew || !(Number(imageData[Slot.licence]?.status) === AuditStatus.passed || isDone(this.status));
  }
  /**
   * Chooses the words of the question by what would remain undone: an update, the functions of a
   * training organisation, or taking orders and withdrawing money.
   */
  protected leaves = async (): Promise<void> => {
    if (!this.holdsWork()) return this.close();
    // Only for type OLDER is the stored type looked up. If none is stored, ZqUserType decides
    // after all.
    const legacy = ZqUserType === UserType.OLDER && (await recall<UserType>(ZQ_USERCENTER_IDENTIFIER));
    const text =
      isDone(this.status) || (this.isLicence && this.isRenewal)
        ? `您的${this.isLicence ? '营业执照' : '实名认证'}尚未更新完成，赶紧去完成吧。`
        : (legacy || ZqUserType) === UserType.HYORG
          ? '您的认证尚未完成，为保证正常使用培训机构相关功能，赶紧去完成吧。'
          : '您的认证尚未完成，为保证能正常\n接单、提现，赶紧去完成吧。';
    // The back key closes only the question.
    const goesOn = await this.dialog(CommonAlertModal, {contentText: text, okText: '继续认证', cancelText: '暂不认证'});
    if (goesOn === false) this.close();
  };

  render() {
    const {imageData, data, failure, view, overlay} = this.state;
    // A real name has one title, while a licence has another for a renewal.
    const title = !this.isLicence ? '实名认证' : this.isRenewal ? '更新营业执照' : '营业执照认证';
    // The overlay and IdentityChecks stand outside the branches of the form, because load may call
    // the identity ref before the form is drawn. The button appears only once a record is there.
    return (
      <>
        <FormFrame
          ref={this.form}
          title={title}
          {...this.waysBack}
          foot={data && <BottomActionBar data={[{name: this.applyText, callback: this._apply}]} />}
        >
          {!data && failure ? (
            <FailedArea words={failure} retry={this.load} />
          ) : !data ? (
            <LoadingArea />
          ) : view !== 'form' ? (
            this.drawState()
          ) : this.isLicence ? (
            <LicenceForm
              item={this.begins ? undefined : data.info_5}
              paper={imageData[Slot.licence]!}
              onPhoto={() => this.photograph(Slot.licence)}
              onChange={fields => this.change(Slot.licence, fields)}
              onLookUp={this._getYYzzinfoBynumber}
              onRules={this.showRules}
            />
          ) : (
            <RealNameForm
              item={this.begins ? undefined : data.info_1}
              papers={imageData}
              onPhoto={this.photograph}
              onChange={this.change}
            />
          )}
        </FormFrame>
        <UploadStatusOverlay
          isOpen={!!overlay}
          type={overlay ?? TYPE_UPLOAD}
          content={overlay === TYPE_AUDIT_FAIL ? this.params.auditFailText || this.itemOf(data)?.remark : ''}
          callback={this.closeOverlay}
        />
        <IdentityChecks
          ref={this.identity}
          onLeave={seconds => this.close(seconds)}
          onBegin={this.empty}
          onProve={tel => this.closeTo('CommentVerifyAccountPage', {title: '验证账号', tel})}
        />
      </>
    );
  }

  /**
   * An unfinished result offers a new start. A finished one names the shop step, and only a plain
   * false from hasDone makes it speak of completing the profile.
   */
  private get applyText(): string {
    const {view} = this.state;
    if (view === 'form') return '提交';
    if (view === 'stored') return this.isLicence ? '更新营业执照' : '更新实名认证';
    if (!isDone(this.status)) return '重新认证';
    if (!this.store_id) return '完成';
    return hasDone(ZqUserCenterData, AuthType.Store) === false ? '完善店铺资料' : '查看店铺资料';
  }

  /**
   * Draws both the stored and the result view, from the status alone. A rejection without a remark
   * gets the general reason.
   */
  private drawState() {
    const {imageData, data} = this.state;
    const {status} = this;
    const [licence, front] = imageData as [Paper, Paper];
    if (status === AuditStatus.review)
      return (
        <CertificationView status={status} title="提交成功，审核中" text="通常几分钟内有结果，审核通过后会通知您。" />
      );
    if (status !== AuditStatus.passed)
      return (
        <CertificationView
          status={status}
          title="认证失败"
          text={`失败原因：${this.itemOf(data)?.remark || '审核失败'}`}
        />
      );
    // The rows come from the papers in the form's state, not from the record. A member's name and
    // number are masked here, a licence's data are not.
    const rows: [string, string | undefined][] = this.isLicence
      ? [
          ['社会信用代码', licence.text],
          ['公司名称', licence.market_main_name],
          ['法人', licence.name],
        ]
      : [
          ['姓名', maskName(front.text1)],
          ['身份证号码', maskIdCard(front.text2)],
        ];
    return <CertificationView status={status} title="审核通过" rows={rows} />;
  }
}

/**
 * Sends a list of one and takes its first result. An empty or missing list gives undefined, which
 * _clickImg reports as a failed upload.
 */
const upload = (url: string) =>
  new Promise<UploadedImage | undefined>(resolve => NativeApi.uploadPhotos([{url}], list => resolve(list?.[0])));
/**
 * A failure gives an empty string instead of a rejection, so the upload running beside it can
 * still be used.
 */
const textOf = (path: string) =>
  new Promise<string>(resolve => NativeApi.imageToBase64(path, (ok, answer) => resolve((ok && answer?.data) || '')));
