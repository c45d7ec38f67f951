/*
 * Runs one form for three tasks: opening a shop, changing its profile, or changing just the
 * details of its member. Loading settles the mode and the shop's id, then reads the profile into
 * the record that draw hands to the cards. Their changes come back through edit, which also sets
 * isChange and so brings up the save bar. Saving checks the fields locally, has the texts checked
 * for forbidden words, and then sends what the mode calls for. After that, saved tells other
 * screens and picks the next step: authentication, deposit, user centre or closing.
 */
import {createRef} from 'react';
import {ask} from '../../../api/ask';
import type {SentTo} from '../../../api/contract';
import {avatarChange, pickAvatar} from '../../../Component/avatar';
import {BottomActionBar} from '../../../Component/BottomActionBar';
import {ChoiceRow, FormCard} from '../../../Component/forms';
import type {Picture, PictureGrid} from '../../../Component/PictureGrid';
import {RecordPage} from '../../../Component/RecordPage';
import {ToDepositModal} from '../../../Component/ToDepositModal';
import {AppIsLogin, AppLoginInfo, hasShop, loginKey, ZQTabBarIndex} from '../../../globals';
import {
  Event_ToMainPage,
  EventName_Store_Complete_Auth,
  EventName_UserInfoEditListener,
  emit,
} from '../../../host/events';
import {thumbnail} from '../../../host/images';
import {NativeApi} from '../../../host/NativeApi';
import {toast} from '../../../host/toast';
import {AuthType, hasDone} from '../../../model/qualification';
import {GoToRoot, PushToPage} from '../../../navigation';
import {checkText} from '../../../services/member';
import {store} from '../../../store';
import {getUserCenterData} from '../../../store/zqData';
import {isOff, isOn, type Row, testNumber} from '../../../util';
import type {StoreRoutes} from '../routes';
import {BusinessHoursPicker} from './BusinessHoursPicker';
import {MemberCard} from './MemberCard';
import {fromMap, type MapAddress, mapAddress, type Profile, readProfile} from './profile';
import {StoreCard} from './StoreCard';

/** What the form is for. */
const PageMode = {TYPE_STORE_OPEN: 0, TYPE_STORE_EDIT: 1, TYPE_USER_EDIT: 2} as const;

/**
 * isChange does more than show the save bar: while it is set, new phone numbers and a new avatar
 * are merged into the form instead of reloading it, which would lose what was typed.
 */
interface State {
  /** Something waits to be saved. */
  isChange: boolean;
  /** Words that must not stand in the shop's name and in its introduction. */
  nameWord: string;
  descWord: string;
}

/** A word that was found stops the save until it has gone from the text. */
const wordRules = (
  {store_name, store_description}: Profile,
  {nameWord, descWord}: Pick<State, 'nameWord' | 'descWord'>,
) =>
  [
    [!nameWord || !store_name.includes(nameWord), `店铺名称存在敏感词“${nameWord}”, 请修改后再保存！`, 'name'],
    [!descWord || !store_description.includes(descWord), `店铺简介存在敏感词“${descWord}”, 请修改后再保存！`, 'desc'],
  ] as const;

/** Opens a shop or changes its public profile, with the data of whoever runs it. */
export default class OpenShopPage extends RecordPage<StoreRoutes['OpenShopPage'], Profile, State> {
  state: State = {isChange: false, nameWord: '', descWord: ''};
  protected title = '资料设置';
  protected unread = {says: '请求失败，请稍后再试'};
  /** Whose shop it is: a visitor may log in here. */
  private owner?: string;
  /**
   * Decides which cards are drawn, which rules are checked, which fields are sent and where a save
   * leads.
   */
  private mode: number = PageMode.TYPE_STORE_OPEN;
  /** '' without a shop: then saving opens one. */
  private store_id = '';
  /**
   * Stays true after the first successful save, so that the caller's callback runs even if later
   * edits are dropped.
   */
  private isSaved = false;
  private deposit = createRef<ToDepositModal>();
  private doorGrid = createRef<PictureGrid>();
  private roomsGrid = createRef<PictureGrid>();
  /**
   * Asks for the opening hours once, after the first load; loaded clears it so that a reload
   * doesn't open the picker again.
   */
  private asksHours = isOn(this.params.isSetBusinessTime);

  /**
   * isSaved is read when the registered function runs, not here, so saves made after mounting
   * count.
   */
  componentDidMount() {
    this.atEnd(() => this.isSaved && this.call('callback'));
  }
  private startFor(owner: string) {
    this.owner = owner;
    this.store_id = AppLoginInfo?.store_id ?? '';
    // Editing the member wins over having a shop, whether it is asked for by type, by flag or by
    // the route's name. Both sides are compared as strings, so a type of 2 and of '2' mean the
    // same.
    this.mode =
      String(this.params.type) === String(PageMode.TYPE_USER_EDIT) ||
      isOn(this.params.isOnlyShowUserInfo) ||
      this.props.route?.name === 'UserInfoPage'
        ? PageMode.TYPE_USER_EDIT
        : hasShop()
          ? PageMode.TYPE_STORE_EDIT
          : PageMode.TYPE_STORE_OPEN;
  }
  protected load = async () => {
    // Runs for a new login key and not on each reload, for saved may have changed store_id and
    // mode since.
    if (this.owner !== loginKey()) this.startFor(loginKey());
    // The shop may have been opened meanwhile, by a save whose answer got lost or on another phone.
    const centre = !this.store_id && (await ask('user/center'));
    // A failed answer becomes the result of the load; going on would read the profile without
    // knowing whether a shop exists.
    if (centre && !centre.ok) return centre;
    if (centre) this.store_id = String(centre.data.store_id ?? '');
    return readProfile(await ask('store_store_info', {store_id: this.store_id}));
  };
  protected loaded() {
    // As the callback of forceUpdate it runs after the form has been rendered, so the picker opens
    // over the loaded profile.
    if (this.asksHours) this.forceUpdate(this.chooseHours);
    this.asksHours = false;
  }
  /**
   * The way for changes that the user still has to save. Calling record.edit directly leaves
   * isChange as it is.
   */
  private edit = (patch: Partial<Profile>) => {
    this.record.edit(patch);
    this.setState({isChange: true});
  };
  /**
   * Profile holds member as one object, so the patch is laid over the current one; passing it
   * alone would drop the other fields. Needs a loaded record.
   */
  private editMember = (patch: Partial<Profile['member']>) =>
    this.edit({member: {...this.record.value!.member, ...patch}});

  /** Phone numbers were changed on another screen: reads them without touching what was typed here. */
  private phonesChanged = async () => {
    // With nothing typed there is nothing to lose, so the whole profile is read again.
    if (!this.state.isChange) return this.reload();
    const answer = readProfile(await this.latest('phones', ask('store_store_info', {store_id: this.store_id})));
    if (!answer.ok) return false;
    // Takes over the three phone fields alone; a contact name or QQ number typed meanwhile stays.
    const {member_mobile, backup_mobiles, default_mobile} = answer.data.member;
    this.editMember({member_mobile, backup_mobiles, default_mobile});
    return true;
  };

  private checkWords = async (field: 'nameWord' | 'descWord', text: string) => {
    // The field's name is the key too, which keeps the check of the name apart from that of the
    // introduction.
    const word = await this.latest(field, checkText(text));
    this.setState({[field]: word} as Pick<State, 'nameWord'>);
  };
  /** Checks both texts again, for a field checks its text only when it is left. */
  private wordsAreFine = async (profile: Profile) => {
    const texts = [profile.store_name, profile.store_description];
    // Promise.all keeps the order of texts, so the first word belongs to the name and the second
    // to the introduction.
    const [nameWord = '', descWord = ''] = await Promise.all(texts.map(checkText));
    this.setState({nameWord, descWord});
    // Uses the words just received, since setState may not have updated this.state yet.
    return this.checks(wordRules(profile, {nameWord, descWord}));
  };
  private chooseHours = async () => {
    const {working_start_time, working_end_time} = this.record.value!;
    // Both times are needed; with one missing the picker starts at 08:00 to 20:00.
    const isSet = working_start_time && working_end_time;
    const before = isSet ? {start: working_start_time, end: working_end_time} : {start: '08:00', end: '20:00'};
    const hours = await this.dialog(BusinessHoursPicker, before);
    // Leaving the picker without an answer or with the same hours doesn't bring up the save bar.
    // Accepting the suggested 08:00 to 20:00 for a shop without hours does, as it differs from
    // what is stored.
    if (!hours || (working_start_time === hours.start && working_end_time === hours.end)) return;
    this.edit({working_start_time: hours.start, working_end_time: hours.end});
  };
  private toAddress = () => {
    const profile = this.record.value!;
    PushToPage('StoreAddressPage', {
      // Lets the map page hand back any address, for the platform checks whether it may change.
      storeInfo: {is_alter: 1, lest_day: 90},
      isCanEdit: !isOff(profile.address_type),
      address: mapAddress(profile),
      // The chosen address becomes a patch like any typed field and still has to be saved.
      addressCallBack: (address: MapAddress) => this.edit(fromMap(address)),
    });
  };

  // Saving

  private save = () => {
    const profile = this.record.value;
    if (!profile || !this.canSave()) return;
    // Without a login the save ends here and the typed data stays in the form.
    if (!AppIsLogin) return NativeApi.getLoginfo();
    // These rules use the words found by the last check of each field; the texts are checked
    // afresh before sending.
    const [nameRule, descRule] = wordRules(profile, this.state);
    const {member, door, rooms, store_name: name, store_description: desc} = profile;
    // Doubles as condition and message: '' from both grids lets the rule pass, any other text
    // fails it and is shown.
    const unsent = this.doorGrid.current?.unsent() || this.roomsGrid.current?.unsent() || '';
    const isStore = this.mode !== PageMode.TYPE_USER_EDIT;
    const {member_qq: qq} = member;
    // Each rule is a condition, the message for when it fails, and the field it belongs to. The
    // shop's rules are left out when just the member is edited, as those fields aren't on the
    // screen. QQ may be empty; otherwise '10001' passes and '012' fails for its leading 0.
    const fine = this.checks([
      ...(isStore
        ? ([
            [!unsent, unsent, 'door'],
            [door.length, '请选择店铺门头照', 'door'],
            [name, '请输入实际店铺名称', 'name'],
            [testNumber(name), '店铺名不能是纯数字', 'name'],
            [name.length <= 15, '店铺名称最多15个字符', 'name'],
            nameRule,
            [profile.area_info, '请选择店铺地址', 'address'],
            [desc, '请输入店铺简介', 'desc'],
            descRule,
            [rooms.length, '请选择店铺环境照', 'rooms'],
          ] as const)
        : []),
      [member.member_truename, '请输入联系人', 'truename'],
      [!qq || /^[1-9]\d*$/.test(qq), 'QQ号格式错误', 'qq'],
    ]);
    if (!fine) return;
    void this.write({
      path: 'store/store_edit',
      // The word check comes after the local rules, and a word found gives undefined in place of
      // the fields. An empty store_id adds no key, which is how a new shop is opened.
      params: async () =>
        isStore && !(await this.wordsAreFine(profile))
          ? undefined
          : {...this.sent(profile), ...(this.store_id && {store_id: this.store_id})},
      cover: true,
      fails: '保存失败，请稍后再试',
      reload: this.reload,
      // A new shop's id comes from the answer; without one there, the known id is kept.
      done: ({data}) => this.saved(profile, String(data?.store_id ?? this.store_id)),
    });
  };
  /**
   * The avatar is sent from member_avatar_old, which changeAvatar fills with the picture's name,
   * while member_avatar holds the address for display. In the member's mode the spread of false
   * adds nothing.
   */
  private sent = (profile: Profile): SentTo<'store/store_edit'> => {
    const {member_name, member_truename, member_qq, member_wechat, member_avatar_old: member_avatar} = profile.member;
    const isStore = this.mode !== PageMode.TYPE_USER_EDIT;
    return {
      ...{member_name, member_truename, member_qq, member_wechat, member_avatar},
      ...(isStore && this.storeFields(profile)),
    };
  };
  private storeFields = (profile: Profile): SentTo<'store/store_edit'> => {
    // Pictures without a name are skipped, so names of 'a', '' and 'b' give 'a,b' without an empty
    // entry.
    const names = (pictures: Picture[]) =>
      pictures
        .map(({name}) => name)
        .filter(Boolean)
        .join(',');
    const {store_address, store_address_detail, door, rooms} = profile;
    const {area_info, store_name, store_description, provinceid, cityid, areaid, x_axis, y_axis} = profile;
    const {working_start_time, working_end_time} = profile;
    // The two parts of the address are joined by a space, which is left out when one of them is
    // empty.
    return {
      ...{area_info, store_name, store_description, provinceid, cityid, areaid, x_axis, y_axis},
      ...{working_start_time, working_end_time},
      store_type: '0',
      store_label: names(door),
      store_environment: names(rooms),
      store_address: [store_address, store_address_detail].filter(Boolean).join(' '),
    };
  };

  private saved = async (profile: Profile, store_id: string) => {
    // Has to be read before the mode changes to editing below, for the event and the last steps
    // depend on it.
    const isOpenStore = this.mode === PageMode.TYPE_STORE_OPEN;
    this.isSaved = true;
    this.record.saved();
    this.setState({isChange: false});
    NativeApi.updateLocalData();
    const {store_name, door} = profile;
    // When only the member's own details were changed, the shop's fields are left out.
    const shop =
      this.mode === PageMode.TYPE_USER_EDIT ? {} : {store_name, store_label: thumbnail(door[0]?.url ?? '', 200)};
    emit(EventName_UserInfoEditListener, {store_id, ...shop, isOpenStore});
    // From now on the screen changes the shop that it has just opened.
    if (store_id) this.store_id = store_id;
    // A further save on this screen then counts as an edit and no longer leads to the user centre.
    if (isOpenStore) this.mode = PageMode.TYPE_STORE_EDIT;

    // The member's record may not have been read yet.
    await this.latest('centre', store.dispatch(getUserCenterData()));
    const centre: Row = store.getState().zqData.userCenterData;
    // The comparison with false is strict: any other result, such as an unknown state, asks for
    // nothing. The identity check goes first, so the deposit is offered once that is no longer
    // open.
    if (hasDone(centre, AuthType.IDCard) === false) {
      const text = '完成实名认证即可解锁接收指定订单功能。';
      if (await this.confirm({text, ok: '立即认证', cancel: '暂不认证'})) this.closeTo('V1AuthenticationPage');
      else this.close();
    } else if (hasDone(centre, AuthType.Honest) === false) this.deposit.current?._show();
    else if (isOpenStore) this.toCentre();
    else {
      toast('保存成功');
      this.close();
    }
  };
  /** After opening a shop: leads to the user centre. */
  private toCentre() {
    // Returns to the root before choosing the tab, and asks for tab 4 just when another one is
    // current.
    toast('保存成功');
    GoToRoot();
    if (ZQTabBarIndex.current !== 4) emit(Event_ToMainPage, {index: 4});
    setTimeout(() => emit(EventName_Store_Complete_Auth), 1000);
  }

  private changeAvatar = async () => {
    const picture = await this.latest('avatar', pickAvatar());
    if (!picture) return;
    void this.write(
      avatarChange(picture, url => {
        // Without unsaved changes the profile is read again. Otherwise the picture is put into the
        // record, its name included, so that the next save sends the new avatar and not the former
        // one.
        const {member} = this.record.value!;
        if (!this.state.isChange) void this.reload();
        else this.record.edit({member: {...member, member_avatar: url, member_avatar_old: picture.name}});
      }),
    );
  };

  // The form

  protected foot() {
    // With no changes this gives false, so there is no bar and no way to start a save.
    return this.state.isChange && <BottomActionBar data={[{name: '确认保存', callback: this.save}]} />;
  }
  protected draw(profile: Profile) {
    const isStore = this.mode !== PageMode.TYPE_USER_EDIT;
    const {nameWord, descWord} = this.state;
    return (
      <>
        {isStore && (
          <StoreCard
            profile={profile}
            edit={this.edit}
            nameWord={nameWord}
            descWord={descWord}
            checkWords={this.checkWords}
            toAddress={this.toAddress}
            chooseHours={this.chooseHours}
            doorGrid={this.doorGrid}
            roomsGrid={this.roomsGrid}
          />
        )}
        <MemberCard
          member={profile.member}
          edit={this.editMember}
          isStore={isStore}
          changeAvatar={this.changeAvatar}
          phonesChanged={this.phonesChanged}
          _deleteTel={this._deleteTel}
        />
        {!isStore && (
          <FormCard>
            <ChoiceRow label="身份设置" value="" placeholder="去设置" onPress={() => PushToPage('UserTypeSetPage')} />
          </FormCard>
        )}
        <ToDepositModal ref={this.deposit} toDeposit={() => this.closeTo('V2DepositRechargePage')} />
      </>
    );
  }

  /**
   * Reloads through phonesChanged, so deleting a number keeps what was typed in the other fields.
   */
  private _deleteTel = (mobile: string) =>
    void this.write({
      path: 'user_del_mobile_spare',
      params: {mobile},
      question: '确认删除该备用手机号？',
      reload: this.phonesChanged,
    });
}
