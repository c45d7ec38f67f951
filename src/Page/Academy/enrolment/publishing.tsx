import {Text} from 'react-native';
import {ask} from '../../../api/ask';
import type {Acting} from '../../../Component/Acting';
import {isHyOrg} from '../../../globals';
import {EventName_ChangeHyIdentityListener, emit} from '../../../host/events';
import {HyIdentityType} from '../../../model/userType';
import {PushToPage} from '../../../navigation';
import {organisationGate} from '../../../services/academy';
import {changeIdentity} from '../../../services/member';
import * as s from '../../../style';
import {isOn} from '../../../util';

/** Reads the academy's record of the member again after a change of the organisation's certification. */
export const identityChanged = () => emit(EventName_ChangeHyIdentityListener);

/**
 * Whether the organisation may publish at the moment. One that learners have complained about is barred for a while, and
 * is told for how long. Undefined when nobody could say.
 */
export async function mayPublish(
  screen: Pick<Acting, 'tell'>,
  answer = ask('hy_org_recruit_echek_org_recruit'),
): Promise<boolean | undefined> {
  const {ok, data} = await answer;
  if (!ok) return undefined;
  if (!isOn(data?.type)) return true;
  const days = Number(data.day) || 0;
  await screen.tell({
    title: '',
    ok: '我知道了',
    text: close => (
      <Text>
        当前不能发布招生
        {days > 0 && `\n${days}天后恢复招生权限`}
        {'\n如有疑问，请'}
        <Text
          accessibilityRole="link"
          onPress={() => close(() => PushToPage('UserCustomerServicePage'))}
          style={{color: s.colorTheme}}
        >
          联系我们
        </Text>
      </Text>
    ),
  });
  return false;
}

/** Lets the member act as its organisation. Whoever has none learns what is missing. */
export async function becomeOrganisation(screen: Pick<Acting, 'confirm'>): Promise<boolean> {
  if (isHyOrg) return true;
  const isCertified = await organisationGate('发布招生', {confirm: screen.confirm, callback: identityChanged});
  return isCertified && changeIdentity(HyIdentityType.HY_ORGANIZATION);
}
