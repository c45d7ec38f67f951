/*
 * Shows the member's present role in the academy and switches to the other one. `change` first
 * asks for the organisation's record, and without an approved one leads to the registration page.
 * Sub accounts then switch through `changeIdentity`, others by a write whose success updates the
 * global role, tells the listeners and closes the page.
 */
import {Building2, GraduationCap} from 'lucide-react-native';
import {StyleSheet, Text, View} from 'react-native';
import {ask} from '../../../api/ask';
import {Button} from '../../../Component/Button';
import {NavBar} from '../../../Component/NavBar';
import Page from '../../../Component/Page';
import {isHyOrg, isSubAccount, setIsHyOrg} from '../../../globals';
import {EventName_ChangeHyIdentityListener, emit} from '../../../host/events';
import {toast} from '../../../host/toast';
import {HyIdentityType} from '../../../model/userType';
import {PushToPage} from '../../../navigation';
import {changeIdentity} from '../../../services/member';
import * as s from '../../../style';
import {isOn} from '../../../util';

const roles = {
  florist: {name: '学员/花艺师', Icon: GraduationCap, code: HyIdentityType.HY_FLOWER_TEACHER},
  organisation: {name: '培训机构', Icon: Building2, code: HyIdentityType.HY_ORGANIZATION},
};

/** As whom the member works in the academy, and the way to the other role. */
export default class ZurIvIdentifyChangePage extends Page {
  /**
   * Taken once when the page is created, so the texts don't flip while it closes after
   * `setIsHyOrg`.
   */
  private isOrg = isHyOrg;

  private change = async () => {
    const {ok, data, msg} = await this.latest('certified', ask('hy_org_org_info'));
    if (!ok) return toast(msg);
    // Checked for both directions, before the kind of account matters.
    if (!isOn(data?.audit_status)) return PushToPage('ZurIvRegisterOrgPage');
    const toOrg = !this.isOrg;
    const type = roles[toOrg ? 'organisation' : 'florist'].code;
    // Only a truthy result closes the page; the write below is not reached.
    if (isSubAccount) return (await changeIdentity(type)) && this.finish({message: '切换成功'});
    await this.write({
      path: 'hy_org_recruit_cut_identity',
      params: {type},
      cover: '切换中',
      fails: '切换失败',
      // Returning true means that the refusal has been dealt with here, by showing the server's
      // reason; false leaves it to the `fails` text.
      refused: ({data: answer, msg: reason}) => {
        // Without a decision of the server the usual message of a failure shows.
        if (!answer) return false;
        void this.tell(reason);
        return true;
      },
      done: () => {
        // The role is set before the event goes out, so that listeners reading `isHyOrg` find the
        // new one.
        setIsHyOrg(toOrg);
        emit(EventName_ChangeHyIdentityListener);
        this.finish({message: '切换成功'});
      },
    });
  };

  /**
   * With `isOrg` false the text names 学员/花艺师 and the button 培训机构. The theme colour must be
   * six-digit hex, because `1A` is appended as its opacity, about 10%.
   */
  render() {
    const own = roles[this.isOrg ? 'organisation' : 'florist'];
    const other = roles[this.isOrg ? 'florist' : 'organisation'];
    return (
      <View style={[s.flex1, s.bgc_w]}>
        <NavBar lineColor={s.colorClear} />
        <View style={[s.flex1, s.aCenter, styles.role]}>
          <View style={[s.center, styles.picture, {backgroundColor: `${this.theme.color}1A`}]}>
            <own.Icon size={40} color={this.theme.color} />
          </View>
          <Text style={[s.fs_16, s.c_3, s.ta_c]}>你当前的身份是“{own.name}”</Text>
        </View>
        <Button
          text={`切换为“${other.name}”角色`}
          onPress={() => void this.submit(this.change)}
          style={styles.button}
        />
      </View>
    );
  }
}

const styles = StyleSheet.create({
  role: {paddingTop: 80, gap: 24, paddingHorizontal: 24},
  picture: {width: 80, height: 80, borderRadius: 40},
  button: {marginHorizontal: 32, marginBottom: 40 + s.BottomInset},
});
