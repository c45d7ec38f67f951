/*
 * Draws one form that serves both for adding a login and for changing one, as decided once from
 * the account_id param. The load step fills the record from the server or from the params and
 * merges in a permission group looked up for the given role. The rows then write each change back
 * into that shared record, and saving checks it, makes sure a pay password exists and hands the
 * whole record to the writer. The phone number remembered while loading decides, in drawing and in
 * saving alike, whether an SMS code is needed.
 */
import {UserRound} from 'lucide-react-native';
import {createRef} from 'react';
import {StyleSheet, Text, View} from 'react-native';
import {type Answer, ask, known} from '../../../api/ask';
import {BottomActionBar} from '../../../Component/BottomActionBar';
import {ChoiceRow, FormCard, FormRow, SmsCodeRow, SwitchRow, TextRow} from '../../../Component/forms';
import {PlaceholderImage} from '../../../Component/PlaceholderImage';
import {RecordPage} from '../../../Component/RecordPage';
import {Touch} from '../../../Component/Touch';
import {placeHolderAvatarImage} from '../../../host/images';
import {NativeApi} from '../../../host/NativeApi';
import {selectImagePick} from '../../../services/media';
import {hasPayPassword, resetPayPassword} from '../../../services/payment';
import * as s from '../../../style';
import {type Flag, isOn, testMobile, verifyInput} from '../../../util';
import type {AccountRoutes} from '../routes';
import {readAccount, saving} from './actions';
import type {GroupRow, SubAccountRecord} from './records';
import {SelectListModal} from './SelectListModal';

/**
 * All fields are optional: with nothing but a callback the page opens as an empty form for a new
 * login.
 */
export interface SubAccountEditParams {
  /** Above 0: the login to change; else a new one. */
  account_id?: Flag;
  /**
   * Prefills real_name of a new login; when a login is changed, the name comes from the server
   * instead.
   */
  account_name?: string;
  /**
   * Prefills the phone of a new login after verifyInput('number'); not read when a login is
   * changed.
   */
  account_phone?: string;
  /** With `identity`: a role whose permission group the new employee gets at once. */
  assignRoleType?: Flag;
  identity?: Flag;
  /** '1': somebody who brings the orders. */
  isDelivery?: Flag;
  callback?: () => void;
  /** Runs when the screen has closed. */
  willUnmount?: () => void;
}
/**
 * The form is sent as it stands, because sentOf in actions spreads every field, so whatever is
 * added here reaches the server too.
 */
interface Form extends SubAccountRecord {
  /**
   * Typed by the user and not part of the stored account; it travels to the server with the rest
   * of the form.
   */
  sms_code?: string;
}
/**
 * A row of the region list. Both fields are copied into the record, the id to be sent and the name
 * to be shown in the row.
 */
interface Team {
  team_id?: string;
  team_name?: string;
}
/** Employees who place orders can have a region. */
const PLACES_ORDERS = '1';

/** Adds an employee's login or changes it. */
export default class SubAccountEditPage extends RecordPage<AccountRoutes['SubAccountEditPage'], Form> {
  /**
   * Field initialisers run from top to bottom, and title, storedAs and load depend on this value,
   * so it has to stay above title and storedAs. A missing id gives NaN, and NaN > 0 is false,
   * which means adding.
   */
  private isEditing = Number(this.params.account_id) > 0;
  /**
   * True by the flag, or when identity and assignRoleType are both 2, as text or as number. One of
   * them alone is not enough: a missing one becomes 'undefined' and fails the comparison. It
   * changes the title and makes the permission group a plain row that cannot be pressed.
   */
  private isDelivery =
    isOn(this.params.isDelivery) ||
    [this.params.identity, this.params.assignRoleType].every(type => String(type) === '2');
  protected title = `${this.isEditing ? '编辑' : '添加'}${this.isDelivery ? '配送员' : '子账号'}`;
  protected unread = {says: '账号信息获取失败', closes: 1};
  /**
   * Each login has a key of its own, so id 7 gives sub_account_user_info_7 and two employees'
   * records do not mix.
   */
  protected storedAs = this.isEditing ? `sub_account_user_info_${this.params.account_id}` : '';
  /** The phone number that the login has already; only another one needs an SMS code. */
  private knownPhone?: string;
  private groups = createRef<SelectListModal<GroupRow>>();
  private teams = createRef<SelectListModal<Team>>();

  componentDidMount() {
    this.atEnd(() => this.call('willUnmount'));
  }

  /**
   * The account and the group do not depend on each other, so they are asked for together. A
   * failed account answer is returned as it is, before knownPhone is touched. The group is spread
   * last and so replaces the one in the record; an empty object from givenGroup leaves the
   * record's own group alone.
   */
  protected load = async (): Promise<Answer<Form>> => {
    const {account_id, account_name = '', account_phone = ''} = this.params;
    const [answer, group] = await Promise.all([
      this.isEditing
        ? readAccount(account_id)
        : known<Form>({status: '1', real_name: account_name, account_phone: verifyInput('number', account_phone)}),
      this.givenGroup(),
    ]);
    if (!answer.ok) return answer;
    // The empty text for a new login is not nullish, so the ??= in draw cannot later take a
    // half-typed number for the known one.
    this.knownPhone = this.isEditing ? (answer.data.account_phone ?? '') : '';
    return {...answer, data: {...answer.data, ...group}};
  };
  /**
   * Values that are missing, zero or not numeric become undefined, and if neither is left no
   * request is made. An answer without a group_id yields no fields, so the page still opens and
   * the group is simply not prefilled.
   */
  private async givenGroup(): Promise<Partial<Form>> {
    const [role, identity] = [this.params.assignRoleType, this.params.identity].map(type =>
      Number(type) > 0 ? type : undefined,
    );
    if (!role && !identity) return {};
    const {data} = await ask('sub_account_role_add_assign', {role, identity});
    return data?.group_id ? {group_id: data.group_id, group_name: data.group_name, role: data.role} : {};
  }
  /**
   * A new login needs a code in any case. For an existing one the code row appears as soon as the
   * typed number differs and goes away when the old number is typed again. The comparison is
   * strict, so both sides must be texts.
   */
  private needsCode = ({account_phone}: Form) => !this.isEditing || account_phone !== this.knownPhone;
  /**
   * Shared by save and by the SMS row, so that a code is not requested for a number that save
   * would turn down. Each entry holds the condition, the message and the field it belongs to.
   */
  private phoneRules = ({account_phone}: Form) =>
    [
      [account_phone, '请输入手机号', 'account_phone'],
      [testMobile(account_phone), '请输入正确的手机号', 'account_phone'],
    ] as const;

  private changeAvatar = async () => {
    // The same value for width and height asks for a square picture, which suits the round avatar.
    const {SCREEN_WIDTH: width} = s;
    const {path} = await selectImagePick({width, height: width, cropperCancelText: '取消', cropperChooseText: '确定'});
    // The upload answers through a callback, possibly after the screen has closed, hence the test
    // of this.gone before the record is edited. The url is what draw shows; the name goes into the
    // record beside it.
    NativeApi.uploadPhotos([{url: path}], uploaded => {
      const [picture] = uploaded ?? [];
      // Without an answer the old picture stays.
      if (picture?.url && !this.gone) this.record.edit({account_avatar_url: picture.url, account_avatar: picture.name});
    });
  };

  private save = async (form: Form) => {
    // The last rule passes at once when no code is needed and otherwise asks for a code that is
    // not empty, so it follows the same condition as the visible row.
    const fine = this.checks([
      [form.real_name, '请输入姓名', 'real_name'],
      [form.group_id, '请选择权限组', 'group_id'],
      ...this.phoneRules(form),
      [!this.needsCode(form) || form.sms_code, '请输入验证码', 'sms_code'],
    ]);
    if (!fine || !this.canSave()) return;
    // Only a definite false stops here; any other result goes on to the write, which asks for the
    // pay password itself. After the question the method returns whatever the answer was, so the
    // user has to submit again.
    if ((await hasPayPassword()) === false) {
      const text = '新增/编辑子账号需需验证支付密码。\n是否前往设置？';
      if (await this.confirm({text, ok: '前往设置', cancel: '暂不设置'})) resetPayPassword();
      return;
    }
    // The path depends on form.account_id, which readAccount puts into the record, and not on
    // isEditing. Losing the id from the form would therefore add a second login instead of
    // changing the first.
    void this.write({...saving(form), done: () => this.finish({message: '保存成功'})});
  };

  protected draw(form: Form) {
    // If a form is drawn before load has set the number, the number in that form counts as known.
    // Load assigns without a condition, so its value replaces this one.
    this.knownPhone ??= form.account_phone;
    const {account_avatar_url, real_name, group_name, role, team_name, account_phone, sms_code = '', status} = form;
    // The role may be one value or a list: '1' becomes ['1'], ['1', '3'] stays as it is, and a
    // missing role matches nothing. Choosing another group also replaces the role, so this row can
    // appear or vanish while editing.
    const mayHaveTeam = this.isEditing && [role].flat().some(id => String(id) === PLACES_ORDERS);
    return (
      <>
        <Touch onPress={() => void this.changeAvatar()} style={styles.avatar}>
          <PlaceholderImage url={account_avatar_url} image={placeHolderAvatarImage} style={styles.picture} />
          {account_avatar_url ? (
            <Text style={styles.strip}>修改头像</Text>
          ) : (
            <View style={styles.badge}>
              <UserRound size={14} color={s.colorW} />
            </View>
          )}
        </Touch>
        <FormCard>
          <TextRow
            label="姓名"
            required
            field="real_name"
            maxLength={20}
            value={real_name}
            onChange={real_name => this.record.edit({real_name})}
          />
          {this.isDelivery ? (
            <FormRow label="权限组" required field="group_id">
              <Text style={[s.fs_15, group_name ? s.c_3 : s.c_9]}>{group_name || '请选择'}</Text>
            </FormRow>
          ) : (
            <ChoiceRow
              label="权限组"
              required
              field="group_id"
              value={group_name}
              placeholder="请选择"
              onPress={() => this.groups.current?._show([form])}
            />
          )}
          {mayHaveTeam && (
            <ChoiceRow
              label="区域划分"
              value={team_name}
              placeholder="请选择"
              onPress={() => this.teams.current?._show([form])}
            />
          )}
          <TextRow
            label="手机号码"
            required
            field="account_phone"
            kind="number"
            maxLength={11}
            placeholder="请输入手机号码"
            value={account_phone}
            onChange={account_phone => this.record.edit({account_phone})}
          />
          {this.needsCode(form) && (
            <SmsCodeRow
              label="手机验证码"
              required
              field="sms_code"
              value={sms_code}
              onChange={sms_code => this.record.edit({sms_code})}
              mobile={() => (this.checks(this.phoneRules(form)) ? account_phone : undefined)}
            />
          )}
          <SwitchRow label="是否启用" on={isOn(status)} onChange={on => this.record.edit({status: on ? '1' : '0'})} />
        </FormCard>
        <SelectListModal<GroupRow>
          ref={this.groups}
          title="权限组"
          path="sub_account_role_list"
          idOf={({group_id}) => group_id}
          nameOf={({group_name}) => group_name}
          emptyText="暂无权限组，请先在“权限管理”中添加"
          onDone={([group]) =>
            group && this.record.edit({group_id: group.group_id, group_name: group.group_name, role: group.role})
          }
        />
        <SelectListModal<Team>
          ref={this.teams}
          title="区域划分"
          path="sub_account_team_list"
          idOf={({team_id}) => team_id}
          nameOf={({team_name}) => team_name}
          emptyText="暂无区域"
          onDone={([team]) => team && this.record.edit({team_id: team.team_id, team_name: team.team_name})}
        />
      </>
    );
  }

  protected foot(form: Form) {
    return <BottomActionBar data={[{name: '确认提交', callback: () => void this.save(form)}]} />;
  }
}

const styles = StyleSheet.create({
  avatar: {width: 96, height: 96, marginVertical: 18, alignSelf: 'center'},
  picture: {width: 96, height: 96, borderRadius: 48},
  strip: {
    ...s.fs_11,
    ...s.c_w,
    ...s.ta_c,
    position: 'absolute',
    left: 12,
    right: 12,
    bottom: 0,
    lineHeight: 20,
    borderRadius: 10,
    overflow: 'hidden',
    backgroundColor: '#00000088',
  },
  badge: {
    ...s.center,
    position: 'absolute',
    right: 0,
    bottom: 0,
    width: 28,
    height: 28,
    borderRadius: 14,
    borderWidth: 2,
    borderColor: s.colorW,
    backgroundColor: s.colorTheme,
  },
});
