/*
 * Asks the servers for a class that has just been approved and, if there is one, shows it in a
 * card with a button for sharing. _offer does the asking and passes the class with a callback to
 * _show, which can also be called directly. The callback waits in a field until the button hides
 * the card.
 */
import {PartyPopper} from 'lucide-react-native';
import {createRef} from 'react';
import {StyleSheet, Text, View} from 'react-native';
import {ask} from '../../../../api/ask';
import {Button} from '../../../../Component/Button';
import {BottomClose} from '../../../../Component/CommonAlertModal';
import {Living} from '../../../../Component/Living';
import {ModalCard} from '../../../../Component/ModalCard';
import {PlaceholderImage} from '../../../../Component/PlaceholderImage';
import {zq_image_default_url} from '../../../../host/images';
import type {HyRecruitItem} from '../../../../model/enrolment';
import {PushToPage} from '../../../../navigation';
import * as s from '../../../../style';
import {keyValueNotNull} from '../../../../util';
import {RecruitPrice} from '../RecruitPrice';

interface Props {
  /**
   * Negated on its way to the card, so a tap outside closes it unless this is set.
   */
  isClickOutsideNotClose?: boolean;
}

/** A class has passed its review: the moment to tell others of it. */
export class RecruitApprovedShareModal extends Living<Props, {data: HyRecruitItem}> {
  /**
   * Empty until the first class is shown; the default picture and an empty title stand in
   * meanwhile.
   */
  state: {data: HyRecruitItem} = {data: {}};
  private frame = createRef<ModalCard>();
  /**
   * Handed to the card's hide by the button alone. Closing the card in another way does not pass
   * it on.
   */
  private share?: () => void;

  _show = (data: HyRecruitItem, callback: () => void): void => {
    // A card in view keeps its class and its callback, so a second offer cannot swap them under
    // the finger.
    if (this.frame.current?.isShown) return;
    this.share = callback;
    this.setState({data});
    this.frame.current?.show();
  };
  _hide = (): void => this.frame.current?.hide();

  /** Each class is offered once. The button opens its page, ready to be shared. */
  _offer = async (): Promise<void> => {
    const {ok, data} = await this.latest('offer', ask('hy_index_get_share_recruit'));
    // A failed request and an empty answer both end silently, as nobody has asked for this card.
    if (ok && keyValueNotNull(data))
      this._show(data, () =>
        PushToPage('ZurIvEnrollmentIntroductionPage', {recruit_id: data.recruit_id ?? '', isAutoShare: true}),
      );
  };

  render() {
    const {data} = this.state;
    return (
      <ModalCard
        ref={this.frame}
        dim={0.5}
        closesOutside={!this.props.isClickOutsideNotClose}
        below={<BottomClose onPress={() => this._hide()} />}
      >
        <View style={[s.flexRow, s.aCenter, s.gap_12, styles.band]}>
          <PartyPopper size={34} color={this.theme.color} />
          <View style={s.flex1}>
            <Text style={[s.fs_15, s.fw_m, this.theme.c_t]}>您发布的招生信息审核通过啦!</Text>
            <Text style={[s.fs_14, this.theme.c_t, s.mt_4]}>赶紧去分享吧～</Text>
          </View>
        </View>
        <View style={[s.p_16, s.gap_12]}>
          <PlaceholderImage url={data.recruit_img || zq_image_default_url} style={styles.picture} />
          <Text numberOfLines={2} style={[s.fs_15, s.fw_m, s.c_3, {lineHeight: 21}]}>
            {data.recruit_title ?? ''}
          </Text>
          <RecruitPrice data={data} />
          <Button text="去分享" onPress={() => this.frame.current?.hide(this.share)} />
        </View>
      </ModalCard>
    );
  }
}

const styles = StyleSheet.create({
  band: {padding: 16, backgroundColor: '#EAF8F2'},
  picture: {width: '100%', aspectRatio: 750 / 420, borderRadius: 8, backgroundColor: '#F2F2F4'},
});
