import {Copy, MapPin, Trash2} from 'lucide-react-native';
import {createRef} from 'react';
import {Image, ScrollView, StyleSheet, Text, View} from 'react-native';
import {ask} from '../../../api/ask';
import {BottomActionBar} from '../../../Component/BottomActionBar';
import {Button} from '../../../Component/Button';
import {ChoiceRow, FormCard, FormRow, TextRow} from '../../../Component/forms';
import {ImagePagerModal} from '../../../Component/ImagePagerModal';
import type {Picture} from '../../../Component/PictureGrid';
import {PictureGrid} from '../../../Component/PictureGrid';
import {RecordPage} from '../../../Component/RecordPage';
import {ToDepositModal} from '../../../Component/ToDepositModal';
import {Touch} from '../../../Component/Touch';
import {AppIsLogin, hasShop, ZQTabBarIndex} from '../../../globals';
import {
  Event_ToMainPage,
  EventName_Store_Complete_Auth,
  EventName_UserInfoEditListener,
  emit,
} from '../../../host/events';
import {ossImageUrl, zq_image_default_avatar_url} from '../../../host/images';
import {NativeApi} from '../../../host/NativeApi';
import {toast} from '../../../host/toast';
import {GoToRoot, PushToPage} from '../../../navigation';
import {checkText} from '../../../services/member';
import {clipText} from '../../../services/phone';
import {store} from '../../../store';
import {getUserCenterData} from '../../../store/zqData';
import * as s from '../../../style';
import {isOff, isOn, type Row, testNumber} from '../../../util';
import type {StoreRoutes} from '../routes';
import {BusinessHoursPicker} from './BusinessHoursPicker';
import {
  type Audit,
  addressOpens,
  fromMap,
  type MapAddress,
  mapAddress,
  maskedMobile,
  type Profile,
  type ProfileAnswer,
  readProfile,
} from './profile';

/** What the form is for. */
const PageMode = {TYPE_STORE_OPEN: 0, TYPE_STORE_EDIT: 1, TYPE_USER_EDIT: 2} as const;

const examples = [
  ['室外门店全景', 'store_mentou_front.jpg'],
  ['室内正面全景', 'store_mentou_inside.jpg'],
  ['室内侧面全景', 'store_mentou_inside_side.jpg'],
  ['恒温柜展示照', 'store_mentou_inside_fridge.jpg'],
].map(([title, name]) => ({title: title!, url: ossImageUrl(name!)}));
const doorExample = [{url: ossImageUrl('store_mentou.jpg')}];

interface State {
  /** Something waits to be saved. */
  isChange: boolean;
  /** Words that must not stand in the shop's name and in its introduction. */
  nameWord: string;
  descWord: string;
}
const wordTip = (word: string) => (word ? `存在敏感词“${word}”, 请修改！` : undefined);

/** Opens a shop or changes its public profile, with the data of whoever runs it. */
export default class OpenShopPage extends RecordPage<StoreRoutes['OpenShopPage'], Profile, State> {
  state: State = {isChange: false, nameWord: '', descWord: ''};
  protected title = '资料设置';
  private mode =
    String(this.params.type) === String(PageMode.TYPE_USER_EDIT) ||
    isOn(this.params.isOnlyShowUserInfo) ||
    this.props.route?.name === 'UserInfoPage'
      ? PageMode.TYPE_USER_EDIT
      : hasShop()
        ? PageMode.TYPE_STORE_EDIT
        : PageMode.TYPE_STORE_OPEN;
  private store_id = '';
  private isSaved = false;
  private hours = createRef<BusinessHoursPicker>();
  private viewer = createRef<ImagePagerModal>();
  private deposit = createRef<ToDepositModal>();
  private doorGrid = createRef<PictureGrid>();
  private roomsGrid = createRef<PictureGrid>();
  private asksHours = isOn(this.params.isSetBusinessTime);

  componentDidMount() {
    super.componentDidMount();
    this.atEnd(() => this.isSaved && this.call('callback'));
  }
  protected load = async () => {
    const answer = await ask<ProfileAnswer & {store_info?: {store_id?: string}}>('store_store_info', {
      store_id: this.store_id,
    });
    if (answer.ok) this.store_id = String(answer.data?.store_info?.store_id ?? '');
    return readProfile(answer);
  };
  protected loaded() {
    if (this.asksHours) this.chooseHours();
    this.asksHours = false;
  }
  protected failed(msg: string) {
    toast(msg || '请求失败，请稍后再试');
  }

  private edit = (patch: Partial<Profile>) => {
    this.record.edit(patch);
    this.setState({isChange: true});
  };
  private editMember = (patch: Partial<Profile['member']>) =>
    this.edit({member: {...this.record.value!.member, ...patch}});

  /** Numbers are changed elsewhere; what is typed here stays. */
  private phonesChanged = async () => {
    if (!this.state.isChange) return this.reload();
    const answer = readProfile(
      await this.latest('phones', ask<ProfileAnswer>('store_store_info', {store_id: this.store_id})),
    );
    if (!answer.ok) return;
    const {member_mobile, backup_mobiles, default_mobile} = answer.data.member;
    this.editMember({member_mobile, backup_mobiles, default_mobile});
  };

  private checkWords = async (field: 'nameWord' | 'descWord', text: string) => {
    const word = await this.latest(field, checkText(text));
    this.setState({[field]: word} as Pick<State, 'nameWord'>);
  };
  private chooseHours = () => {
    const {working_start_time: start, working_end_time: end} = this.record.value!;
    this.hours.current?._show(start && end ? `${start}-${end}` : '08:00-20:00');
  };
  private takeHours = (working_start_time: string, working_end_time: string) => {
    const {working_start_time: start, working_end_time: end} = this.record.value!;
    if (start !== working_start_time || end !== working_end_time) this.edit({working_start_time, working_end_time});
  };
  private toAddress = () => {
    const profile = this.record.value!;
    PushToPage('StoreAddressPage', {
      // The platform keeps watch over changed addresses; the map always hands one back.
      storeInfo: {is_alter: 1, lest_day: 90},
      isCanEdit: !isOff(profile.address_type),
      address: mapAddress(profile),
      addressCallBack: (address: MapAddress) => this.edit(fromMap(address)),
    });
  };

  // Saving

  private save = () => {
    const profile = this.record.value;
    if (!profile || !this.canSave()) return;
    if (!AppIsLogin) return NativeApi.getLoginfo();
    const {nameWord, descWord} = this.state;
    const {member, door, rooms, store_name: name} = profile;
    const unsent = this.doorGrid.current?.unsent() || this.roomsGrid.current?.unsent() || '';
    const isStore = this.mode !== PageMode.TYPE_USER_EDIT;
    const {member_qq: qq} = member;
    const fine = this.checks([
      ...(isStore
        ? ([
            [!unsent, unsent, 'door'],
            [door.length, '请选择店铺门头照', 'door'],
            [name, '请输入实际店铺名称', 'name'],
            [testNumber(name), '店铺名不能是纯数字', 'name'],
            [name.length <= 15, '店铺名称最多15个字符', 'name'],
            [!nameWord, `店铺名称存在敏感词“${nameWord}”, 请修改后再保存！`, 'name'],
            [profile.area_info, '请选择店铺地址', 'address'],
            [profile.store_description, '请输入店铺简介', 'desc'],
            [!descWord, `店铺简介存在敏感词“${descWord}”, 请修改后再保存！`, 'desc'],
            [rooms.length, '请选择店铺环境照', 'rooms'],
          ] as const)
        : []),
      [member.member_truename, '请输入联系人', 'truename'],
      [!qq || /^[1-9]\d*$/.test(qq), 'QQ号格式错误', 'qq'],
    ]);
    if (!fine) return;
    void this.write<{store_id?: string}>({
      path: 'store_store_edit',
      params: {
        member_name: member.member_name,
        member_truename: member.member_truename,
        member_qq: qq,
        member_wechat: member.member_wechat,
        member_avatar: member.member_avatar_old,
        ...(this.store_id && {store_id: this.store_id}),
        ...(isStore && this.storeFields(profile)),
      },
      cover: true,
      fails: '保存失败，请稍后再试',
      done: ({data}) => this.saved(profile, String(data?.store_id ?? '')),
    });
  };
  private storeFields = (profile: Profile) => {
    const names = (pictures: Picture[]) =>
      pictures
        .map(({name}) => name)
        .filter(Boolean)
        .join(',');
    const {store_address, store_address_detail, door, rooms} = profile;
    const {area_info, store_name, store_description, provinceid, cityid, areaid, x_axis, y_axis} = profile;
    const {working_start_time, working_end_time} = profile;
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
    const isOpenStore = this.mode === PageMode.TYPE_STORE_OPEN;
    this.isSaved = true;
    this.record.saved();
    this.setState({isChange: false});
    NativeApi.updateLocalData();
    const {store_name, door} = profile;
    emit(EventName_UserInfoEditListener, {store_id, store_name, store_label: door[0]?.url ?? '', isOpenStore});
    // Whoever goes on from here changes the shop that was just opened.
    if (store_id) this.store_id = store_id;
    if (isOpenStore) this.mode = PageMode.TYPE_STORE_EDIT;
    void this.reload();

    // Not every way here has read it before.
    await this.latest('centre', store.dispatch(getUserCenterData()));
    const centre: Row = store.getState().zqData.userCenterData;
    if (!isOn(centre.is_card as string)) {
      const text = '完成实名认证即可解锁接收指定订单功能。';
      if (await this.confirm({text, ok: '立即认证', cancel: '暂不认证'})) this.closeTo('V1AuthenticationPage');
      else this.close();
    } else if (!isOn(centre.is_security as string)) this.deposit.current?._show();
    else if (isOpenStore) this.toCentre();
    else {
      toast('保存成功');
      this.close();
    }
  };
  /** A new shop begins where its owner finds everything about it. */
  private toCentre() {
    toast('保存成功');
    GoToRoot();
    if (ZQTabBarIndex.current !== 4) emit(Event_ToMainPage, {index: 4});
    setTimeout(() => emit(EventName_Store_Complete_Auth), 1000);
  }

  private changeAvatar = () =>
    NativeApi.selectAndUploadImages(1, ([picture]: Picture[] = [] as never) => {
      if (!picture || this.gone) return;
      void this.write({
        path: 'store_store_edit',
        params: {member_avatar: picture.name},
        cover: true,
        says: () => '修改成功',
        fails: '修改失败',
        done: () => {
          const {url} = picture;
          const {member} = this.record.value!;
          NativeApi.updateAvatar(url);
          emit(EventName_UserInfoEditListener, {avatar: url});
          if (!this.state.isChange) void this.reload();
          else this.record.edit({member: {...member, member_avatar: url, member_avatar_old: picture.name}});
        },
      });
    });

  // The form

  protected foot() {
    return this.state.isChange && <BottomActionBar data={[{name: '确认保存', callback: this.save}]} />;
  }
  protected draw(profile: Profile) {
    const isStore = this.mode !== PageMode.TYPE_USER_EDIT;
    return (
      <>
        {isStore && this.renderStore(profile)}
        {this.renderMember(profile, isStore)}
        {!isStore && (
          <FormCard>
            <ChoiceRow
              label="我的身份"
              value=""
              placeholder="查看或切换身份"
              onPress={() => PushToPage('UserTypeSetPage')}
            />
          </FormCard>
        )}
        <BusinessHoursPicker ref={this.hours} callback={this.takeHours} />
        <ImagePagerModal ref={this.viewer} />
        <ToDepositModal ref={this.deposit} toDeposit={() => this.closeTo('V2DepositRechargePage')} />
      </>
    );
  }

  private renderStore(profile: Profile) {
    const {nameWord, descWord} = this.state;
    const {store_address, store_address_detail, working_start_time, working_end_time} = profile;
    const opens = addressOpens(profile);
    const isLocked = isOff(profile.address_type);
    return (
      <FormCard title="店铺信息">
        <FormRow
          field="door"
          label="店铺门头照"
          required
          below={
            <>
              <AuditLine {...profile.doorAudit} />
              <PictureGrid
                ref={this.doorGrid}
                pictures={profile.door}
                onChange={door => this.edit({door})}
                max={1}
                columns={4}
                style={styles.photos}
              />
            </>
          }
        >
          <Text style={[s.fs_12, s.c_9, {lineHeight: 18}]}>
            门头照需包含店铺门面全景{'  '}
            <Text
              accessibilityRole="link"
              onPress={() => this.viewer.current?.show(doorExample)}
              style={{color: s.colorLink}}
            >
              查看示例
            </Text>
          </Text>
        </FormRow>
        <TextRow
          label="店铺名称"
          required
          field="name"
          value={profile.store_name}
          onChange={store_name => this.edit({store_name})}
          onEndEditing={() => void this.checkWords('nameWord', profile.store_name)}
          maxLength={20}
          placeholder="请输入实际店铺名称"
          below={<Wrong text={wordTip(nameWord)} />}
        />
        <ChoiceRow
          label="店铺地址"
          required
          field="address"
          value={[store_address, store_address_detail].filter(Boolean).join(' ')}
          placeholder="请选择店铺地址"
          right={!isLocked && <MapPin size={16} color={s.color6} />}
          onPress={this.toAddress}
          lines={3}
          tip={isLocked ? `地址每90天只能修改一次${opens && `，${opens}起可修改`}` : undefined}
        />
        <ChoiceRow
          label="营业时间"
          value={working_start_time && working_end_time ? `${working_start_time} - ${working_end_time}` : ''}
          placeholder="请选择营业时间"
          onPress={this.chooseHours}
          tip="仅作展示，不影响店铺接单"
        />
        <TextRow
          label="店铺简介"
          required
          field="desc"
          multiline
          value={profile.store_description}
          onChange={store_description => this.edit({store_description})}
          onEndEditing={() => void this.checkWords('descWord', profile.store_description)}
          placeholder="输入您的店铺简介，示例：本花店从业15年，拥有丰富包花经验，能承接各种款式花束花篮礼盒，以及婚庆办公用户。"
          below={<Wrong text={wordTip(descWord)} />}
        />
        <FormRow
          field="rooms"
          label="店铺环境照"
          required
          below={
            <>
              <AuditLine {...profile.roomsAudit} />
              <PictureGrid
                ref={this.roomsGrid}
                pictures={profile.rooms}
                onChange={rooms => this.edit({rooms})}
                max={4}
                columns={4}
                style={styles.photos}
              />
              <Text style={[s.fs_13, s.c_3, styles.examplesHead]}>示例图</Text>
              <ScrollView horizontal showsHorizontalScrollIndicator={false} contentContainerStyle={s.gap_8}>
                {examples.map(({title, url}, at) => (
                  <Touch key={title} label={`示例：${title}`} onPress={() => this.viewer.current?.show(examples, at)}>
                    <Image source={{uri: url}} style={styles.example} />
                    <Text style={styles.band}>{title}</Text>
                  </Touch>
                ))}
              </ScrollView>
              <Text style={[s.fs_12, s.c_9, styles.note]}>
                请务必按示例图要求上传：室外门店全景、室内正面全景、室内侧面全景及恒温柜展示照，未按规范提交将影响接单功能。
              </Text>
            </>
          }
        />
      </FormCard>
    );
  }

  private renderMember({member}: Profile, isStore: boolean) {
    const {member_name, backup_mobiles: numbers} = member;
    const toNumber = (tel: string) =>
      PushToPage('StandbyPhonePage', {
        allStandbyMobile: numbers,
        tel,
        is_default: tel && tel === member.default_mobile ? '1' : '0',
        callback: this.phonesChanged,
      });
    return (
      <FormCard title={isStore ? '个人信息' : undefined}>
        {!isStore && (
          <Touch onPress={this.changeAvatar} style={[s.center, s.gap_8, {paddingVertical: 16}]}>
            <Image source={{uri: member.member_avatar || zq_image_default_avatar_url}} style={styles.avatar} />
            <Text style={[s.fs_13, s.c_9]}>点击更换头像</Text>
          </Touch>
        )}
        <FormRow
          label="会员名"
          tip="会员名与订单交易关联，不支持修改!"
          right={
            !!member_name && (
              <Touch
                label="复制会员名"
                onPress={() => {
                  clipText(member_name);
                  toast('会员名已复制');
                }}
                style={styles.icon}
              >
                <Copy size={16} color={s.color9} />
              </Touch>
            )
          }
        >
          <Text style={[s.fs_15, s.c_9]}>{member_name}</Text>
        </FormRow>
        <TextRow
          label="联系人"
          required
          field="truename"
          value={member.member_truename}
          onChange={member_truename => this.editMember({member_truename})}
          maxLength={20}
        />
        <ChoiceRow
          label="手机号"
          required
          value={maskedMobile(member.member_mobile)}
          placeholder="请输入手机号"
          onPress={() => PushToPage('MyPhonePage')}
        />
        {numbers.map((number, at) => (
          <FormRow
            key={number}
            label={`备用手机号${numbers.length > 1 ? at + 1 : ''}`}
            right={
              <Touch label={`删除${number}`} onPress={() => this._deleteTel(number)} style={styles.icon}>
                <Trash2 size={16} color={s.color9} />
              </Touch>
            }
          >
            <Touch onPress={() => toNumber(number)} style={[s.flexRow, s.aCenter, s.minH, s.gap_8]}>
              <Text style={[s.fs_15, s.c_3]}>{number}</Text>
              {number === member.default_mobile && <Text style={styles.tag}>默认</Text>}
            </Touch>
          </FormRow>
        ))}
        {numbers.length < 3 && (
          <View style={[s.gap_8, {paddingVertical: 12}]}>
            <Button
              small
              look="line"
              text="+ 添加备用手机号"
              onPress={() => toNumber('')}
              style={{alignSelf: 'flex-start'}}
            />
            <Text style={[s.fs_12, s.c_9, {lineHeight: 18}]}>
              可设置默认手机号，设置后优先对外展示；未设置则默认展示登录手机号，以方便沟通。
            </Text>
          </View>
        )}
        <TextRow
          label="QQ号"
          field="qq"
          kind="number"
          value={member.member_qq}
          onChange={member_qq => this.editMember({member_qq})}
          maxLength={20}
        />
        <TextRow
          label="微信号"
          value={member.member_wechat}
          onChange={member_wechat => this.editMember({member_wechat})}
          maxLength={20}
        />
      </FormCard>
    );
  }
  private _deleteTel = (mobile: string) =>
    void this.write({
      path: 'user_del_mobile_spare',
      params: {mobile},
      question: '确认删除该备用手机号？',
      reload: this.phonesChanged,
    });
}

const Wrong = ({text}: {text?: string}) =>
  text ? <Text style={[s.fs_12, s.c_t, {lineHeight: 18, paddingBottom: 8}]}>{text}</Text> : null;

/** What became of photos that were sent in; nothing once they were accepted. */
const AuditLine = ({audit_status, audit_reason}: Audit) => {
  const status = String(audit_status ?? '');
  if (status === '1') return <Text style={[s.fs_12, {color: '#F28A32', paddingBottom: 8}]}>审核中</Text>;
  return <Wrong text={status === '3' ? `审核不通过${audit_reason ? `（原因：${audit_reason}）` : ''}` : ''} />;
};

const styles = StyleSheet.create({
  photos: {paddingBottom: 12},
  examplesHead: {...s.br_t, paddingTop: 12, paddingBottom: 8},
  example: {width: 104, height: 78, borderRadius: 6, backgroundColor: s.colorBg},
  band: {
    ...s.fs_11,
    ...s.c_w,
    ...s.ta_c,
    position: 'absolute',
    left: 0,
    right: 0,
    bottom: 0,
    lineHeight: 18,
    backgroundColor: '#00000080',
    borderBottomLeftRadius: 6,
    borderBottomRightRadius: 6,
    overflow: 'hidden',
  },
  note: {lineHeight: 18, paddingTop: 8, paddingBottom: 14},
  avatar: {width: 72, height: 72, borderRadius: 36, backgroundColor: s.colorBg},
  icon: {...s.center, width: 40, height: 40, marginRight: -10},
  tag: {
    ...s.fs_10,
    ...s.c_t,
    borderWidth: 0.5,
    borderColor: s.colorTheme,
    borderRadius: 3,
    paddingHorizontal: 4,
    lineHeight: 15,
  },
});
