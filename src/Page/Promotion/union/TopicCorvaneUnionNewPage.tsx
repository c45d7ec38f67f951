/*
 * Invites a shop to apply for the union and, once it has applied, leads to its progress instead.
 * `hasApplied` steers this: `load` clears it and asks again on mounting, and is also what the
 * login event and `whenBackOnline` are given. The single button at the foot runs `apply`, which
 * settles the login, then the earlier application, and just then sends a new one. Success opens a
 * dialog whose button goes to `TopicCorvaneUnionPage`. The ticker of news loads apart from all
 * this, so the page does not wait for it.
 */
import {Headset} from 'lucide-react-native';
import {createRef, type RefObject} from 'react';
import {Image, ScrollView, StyleSheet, Text, View} from 'react-native';
import {ask} from '../../../api/ask';
import {Button} from '../../../Component/Button';
import {FloatingBar} from '../../../Component/FadingBar';
import {Later} from '../../../Component/Later';
import {ModalCard} from '../../../Component/ModalCard';
import Page from '../../../Component/Page';
import {RunAwayTicker} from '../../../Component/RunAwayTicker';
import {Touch} from '../../../Component/Touch';
import {AppIsLogin} from '../../../globals';
import {EventName_LoginStatusListener} from '../../../host/events';
import {imageUrl, ossImageUrl} from '../../../host/images';
import {loggedIn} from '../../../host/NativeApi';
import {whenBackOnline} from '../../../host/network';
import {PushToPage} from '../../../navigation';
import * as s from '../../../style';
import {recordsIn} from '../../../util';
import {QrModal} from '../QrModal';
import {UnionSections} from './UnionSections';

/**
 * `hasApplied` has three values: undefined for unknown, false for a shop that can apply, true for
 * one that has. `apply` treats the first two differently, so unknown must not be stored as false.
 */
interface State {
  /** The shop has applied; unknown until the platform has said so. */
  hasApplied?: boolean;
  /** Who has joined lately. */
  news: {title?: string}[];
}

/** Invites shops to join the union that takes the partner brand's live-room orders. */
export default class TopicCorvaneUnionNewPage extends Page<object, State> {
  state: State = {news: []};
  private success = createRef<ModalCard>();
  private contact = createRef<QrModal>();

  componentDidMount() {
    // `load` is passed bare here and in the next line, which works because it is an arrow field
    // bound to this page.
    this.listen(EventName_LoginStatusListener, this.load);
    this.atEnd(whenBackOnline(this.load));
    void this.load();
    // Not awaited, like the line above: both requests run side by side and each sets its own part
    // of the state.
    void this.loadNews();
  }
  /** Undefined while the platform has not said so. */
  private isApplied = async () => {
    const {ok, data} = await this.latest('state', ask('store_business/union_info'));
    // Step 1 means not applied yet, so '1' gives false and '2' gives true. A successful answer
    // without a step becomes NaN, and NaN > 1 is false, which also counts as not applied.
    const hasApplied = ok ? Number(data?.step) > 1 : undefined;
    this.setState({hasApplied});
    // Returned as well as stored, since `setState` need not have taken effect when the caller goes
    // on; `apply` and `load` use this value directly.
    return hasApplied;
  };
  /** Loads whether the shop has applied; false when that failed. */
  private load = async () => {
    // Clears the old answer first, so that one from a former login is not taken for the present
    // shop while the request runs.
    this.setState({hasApplied: undefined});
    // Logged out there is nothing to ask, and that counts as success. Otherwise a known answer, be
    // it true or false, is success, hence the comparison with undefined instead of a test for
    // truth.
    return !AppIsLogin || (await this.isApplied()) !== undefined;
  };
  /**
   * Uses the key 'news' where the application state uses 'state', which keeps the two requests
   * apart in `latest`. With an empty list the ticker is not drawn at all.
   */
  private async loadNews() {
    const {data} = await this.latest('news', ask('index_new_get_ticker', {type: 'union'}, {waits: true}));
    this.setState({news: recordsIn(data?.list)});
  }

  private toProgress = () => PushToPage('TopicCorvaneUnionPage');
  /**
   * Serves both wordings of the button, since the state may have changed between drawing and
   * pressing.
   */
  private apply = async () => {
    // Without a login the press ends here, and nothing has been sent.
    if (!(await loggedIn())) return;
    // After a login the shop may turn out to have applied before.
    if (this.state.hasApplied ?? (await this.isApplied())) return this.toProgress();
    // `??` asks the platform just when the answer is unknown: a stored false goes straight on to
    // this request without another read.
    await this.write({
      path: 'store_business/union_apply',
      cover: true,
      fails: '报名失败，请稍后再试',
      reload: this.load,
      done: () => {
        // Set from the accepted application itself, so the button offers the progress from now on
        // and a further press does not apply twice.
        this.setState({hasApplied: true});
        this.success.current?.show();
      },
    });
  };

  render() {
    const {hasApplied, news} = this.state;
    return (
      <View style={[s.flex1, {backgroundColor: DARK}]}>
        <ScrollView contentContainerStyle={styles.page}>
          <Text style={[s.fs_12, {color: GOLD}]}>Zinquo × Corvane</Text>
          <Text accessibilityRole="header" style={styles.title}>
            加入鲜花联盟
          </Text>
          <Text style={[s.fs_14, s.c_w, s.ta_c, s.ph_16]}>承接抖音直播间订单，指定单直接派到店</Text>
          <Later>
            <UnionSections />
          </Later>
          {news.length > 0 && (
            <View style={styles.news}>
              <RunAwayTicker data={news} scrollHeight={36} kbContainer={{height: 72}} />
            </View>
          )}
        </ScrollView>
        <FloatingBar opacity={0} hasRoundBack />
        <Touch label="联系客服" onPress={() => this.contact.current?._show()} style={styles.service}>
          <Headset size={24} color={s.colorW} />
        </Touch>
        <View style={styles.foot}>
          <Button text={hasApplied ? '查看入驻进度' : '立即报名入驻'} onPress={this.apply} />
        </View>
        <UnionSignUpSuccessModal frame={this.success} callback={this.toProgress} />
        <QrModal
          ref={this.contact}
          code={ossImageUrl('TopicCorvaneUnionNewPage_contact_me_qr.png', true)}
          saves="closing"
          button="立即保存"
          size={200}
          width={320}
        >
          <Text style={styles.words}>
            {'如有任何疑问，您可保存上方二维码\n微信扫一扫添加专属客服，为您一对一服务！'}
          </Text>
        </QrModal>
      </View>
    );
  }
}

interface SuccessProps {
  frame: RefObject<ModalCard | null>;
  /** Runs when the member has closed it by its button, the only way out. */
  callback: () => void;
}
/**
 * The page owns the ref and opens the card through it; this part just draws it. `callback` is
 * handed to `hide` instead of being called beside it, which leaves it to the card to run the
 * navigation as part of closing.
 */
const UnionSignUpSuccessModal = ({frame, callback}: SuccessProps) => (
  <ModalCard ref={frame} keepsOnBack style={styles.success}>
    <Image source={{uri: imageUrl('zq_topicCorvaneUnion/zq_cv_success.png')}} style={{width: 80, height: 80}} />
    <Text style={[s.fs_17, s.fw_m, s.c_3]}>恭喜您报名成功</Text>
    <Text style={[s.fs_14, s.c_6]}>请尽快完善资料</Text>
    <Button text="下一步" onPress={() => frame.current?.hide(callback)} style={{alignSelf: 'stretch'}} />
  </ModalCard>
);

const DARK = '#241C2E';
const GOLD = '#F7DCA6';
/**
 * The 72 of `news` is twice the 36 given to the ticker as `scrollHeight`, and `overflow` cuts off
 * what moves beyond it. Change these numbers together, along with the container height passed to
 * the ticker. The radius of `service` is half its side of 50, which makes it a circle.
 */
const styles = StyleSheet.create({
  page: {...s.aCenter, gap: 16, paddingTop: s.NavBarHeight + 24, paddingBottom: 24},
  title: {...s.fw_b, color: GOLD, fontSize: 30, lineHeight: 40},
  news: {width: s.SCREEN_WIDTH - 20, height: 72, borderRadius: 10, overflow: 'hidden', backgroundColor: '#FFFFFF14'},
  service: {
    ...s.center,
    position: 'absolute',
    right: 4,
    top: '46%',
    width: 50,
    height: 50,
    borderRadius: 25,
    backgroundColor: '#E9872F',
  },
  foot: {paddingHorizontal: 24, paddingTop: 10, paddingBottom: 10 + s.BottomInset, backgroundColor: DARK},
  success: {...s.aCenter, width: 275, gap: 12, padding: 24},
  words: {...s.fs_13, ...s.c_6, ...s.ta_c, lineHeight: 20},
});
