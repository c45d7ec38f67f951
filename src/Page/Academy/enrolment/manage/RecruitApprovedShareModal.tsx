/*
 * Asks the server whether there is a class to be shared and, if so, offers it in a dialog. The
 * dialog does no navigating: it answers with a word, and `offerToShare` acts on that word. Control
 * thus runs from the request through the dialog to the class's page, and stops quietly at the
 * first step that yields nothing.
 */
import {PartyPopper} from 'lucide-react-native';
import {StyleSheet, Text, View} from 'react-native';
import {ask} from '../../../../api/ask';
import type {Acting} from '../../../../Component/Acting';
import {Button} from '../../../../Component/Button';
import {BottomClose} from '../../../../Component/CommonAlertModal';
import {ModalCard} from '../../../../Component/ModalCard';
import {PlaceholderImage} from '../../../../Component/PlaceholderImage';
import type {Answers} from '../../../../Component/screen/Opened';
import {useTheme} from '../../../../Component/theme';
import {zq_image_default_url} from '../../../../host/images';
import type {HyRecruitItem} from '../../../../model/enrolment';
import {PushToPage} from '../../../../navigation';
import * as s from '../../../../style';
import {keyValueNotNull} from '../../../../util';
import {RecruitPrice} from '../RecruitPrice';

/**
 * 'share' comes from the main button, 'closed' from the close control below the card.
 */
interface Props extends Answers<'share' | 'closed'> {
  data: HyRecruitItem;
}
/** A class has passed its review: the moment to tell others of it. */
const RecruitApprovedShareModal = ({data, answer}: Props) => {
  const {color, c_t} = useTheme();
  return (
    <ModalCard dim={0.5} closesOutside below={<BottomClose onPress={() => answer('closed')} />}>
      <View style={[s.flexRow, s.aCenter, s.gap_12, styles.band]}>
        <PartyPopper size={34} color={color} />
        <View style={s.flex1}>
          <Text style={[s.fs_15, s.fw_m, c_t]}>您发布的招生信息审核通过啦!</Text>
          <Text style={[s.fs_14, c_t, s.mt_4]}>赶紧去分享吧～</Text>
        </View>
      </View>
      <View style={[s.p_16, s.gap_12]}>
        <PlaceholderImage url={data.recruit_img || zq_image_default_url} style={styles.picture} />
        <Text numberOfLines={2} style={[s.fs_15, s.fw_m, s.c_3, {lineHeight: 21}]}>
          {data.recruit_title ?? ''}
        </Text>
        <RecruitPrice data={data} />
        <Button text="去分享" onPress={() => answer('share')} />
      </View>
    </ModalCard>
  );
};

/** Each class is offered once. The button opens its page, ready to be shared. */
export async function offerToShare(screen: Acting): Promise<void> {
  // A failed request shows no message here, since the offer is an extra that the user did not ask
  // for.
  const {ok, data} = await ask('hy_index_get_share_recruit', {}, {waits: true});
  // The order of the conditions matters: the dialog opens after the answer has proved good and
  // filled, and its own answer is awaited last. Anything but 'share' ends here. `isAutoShare` is
  // what tells the opened page that sharing was already chosen.
  if (ok && keyValueNotNull(data) && (await screen.dialog(RecruitApprovedShareModal, {data})) === 'share')
    PushToPage('ZurIvEnrollmentIntroductionPage', {recruit_id: data.recruit_id ?? '', isAutoShare: true});
}

/**
 * The picture keeps the proportion 750 to 420, so at a width of 300 it is 168 high.
 */
const styles = StyleSheet.create({
  band: {padding: 16, backgroundColor: '#EAF8F2'},
  picture: {width: '100%', aspectRatio: 750 / 420, borderRadius: 8, backgroundColor: '#F2F2F4'},
});
