import {Text, View} from 'react-native';
import {ask} from '../../../../api/ask';
import type {Acting} from '../../../../Component/Acting';
import {Button} from '../../../../Component/Button';
import {ModalCard} from '../../../../Component/ModalCard';
import {PlaceholderImage} from '../../../../Component/PlaceholderImage';
import type {Answers} from '../../../../Component/screen/Opened';
import {AppIsLogin, loginKey} from '../../../../globals';
import {LocalStorage, recall} from '../../../../host/LocalStorage';
import {hy_static_oss_url} from '../../../../host/settings';
import {store} from '../../../../store';
import {getHyUserInfo} from '../../../../store/hyUser';
import * as s from '../../../../style';
import {isOn, keyValueNotNull} from '../../../../util';
import {openAppArticle} from '../../../../webProjects';
import {offerToShare} from '../../enrolment/manage/RecruitApprovedShareModal';

/** The article that tells organisations how to begin. */
const GUIDE = 3752;

const OrgCertifiedModal = ({answer}: Answers<'guide' | 'closed'>) => (
  <ModalCard dim={0.5} closesOutside style={{width: 316, height: 237, backgroundColor: '#00000000'}}>
    <PlaceholderImage url={`${hy_static_oss_url}hy_org_success_bg.png`} style={s.fill} />
    <View style={[s.flex1, {justifyContent: 'flex-end', padding: 20, gap: 20}]}>
      <Text style={[s.fs_16, s.fw_m, s.c_3, s.ta_c]}>恭喜你已认证成为培训机构！</Text>
      <View style={[s.flexRow, s.gap_12]}>
        <Button text="取消" look="grey" onPress={() => answer('closed')} style={s.flex1} />
        <Button text="查看攻略" onPress={() => answer('guide')} style={s.flex1} />
      </View>
    </View>
  </ModalCard>
);

const PASSED = 'passed';
const reviewKey = () => `HY_ORG_REVIEW_${loginKey()}`;
const keep = (state: string) => LocalStorage.keep(reviewKey(), state);
/** Notes on this phone that the organisation was sent in, so that the member is told of the result. */
export const awaitReview = () => keep('review');

/**
 * Tells the member that its organisation was certified, once and only on the phone that has seen it in review; else that a
 * class may be shared now.
 */
export async function organisationNews(screen: Acting): Promise<void> {
  if (!AppIsLogin) return;
  const key = reviewKey();
  const known = await recall<string>(key);
  if (known !== PASSED) {
    const {ok, data} = await ask('hy_zuriv_user_org_center');
    if (!ok || key !== reviewKey() || !keyValueNotNull(data?.org)) return;
    const passes = isOn(data.org.audit_status);
    if (!passes) return void awaitReview();
    await keep(PASSED);
    if (known) {
      // Reads the member's record again, which opens the functions of an organisation.
      void store.dispatch(getHyUserInfo());
      if ((await screen.dialog(OrgCertifiedModal, {})) === 'guide') openAppArticle(GUIDE);
      return;
    }
  }
  await offerToShare(screen);
}
