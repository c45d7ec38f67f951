/*
 * Lists the qualifications a shop needs, each with a stamp when done or a button leading to its
 * step. What is done comes from the member's record in the store: `reload` fetches it there and
 * the connected props bring it back for drawing. When the page serves for joining the union, it
 * shows two of the rows, reads a certification record as well, and sends that record back on
 * submit. Loading starts on mounting and again on a login event; a push message refreshes the
 * member's record.
 */
import {Image, RefreshControl, ScrollView, StyleSheet, Text, View} from 'react-native';
import {connect} from 'react-redux';
import {ask} from '../../../api/ask';
import {Button} from '../../../Component/Button';
import {LoadStateView} from '../../../Component/LoadStateView';
import {NavBar} from '../../../Component/NavBar';
import Page from '../../../Component/Page';
import {AppIsLogin} from '../../../globals';
import {EventName_LoginStatusListener, EventName_ReceivePush} from '../../../host/events';
import {imageUrl} from '../../../host/images';
import {NativeApi} from '../../../host/NativeApi';
import {AuthType, hasDone} from '../../../model/qualification';
import {GoBack} from '../../../navigation';
import {toStep} from '../../../services/qualification';
import {type RootState, store} from '../../../store';
import {getUserCenterData} from '../../../store/zqData';
import * as s from '../../../style';
import {type Flag, isOn, keyValueNotNull} from '../../../util';
import type {CertificationRecord} from '../../Account';

export interface AuthGuideParams {
  /** Runs when the page closes, whichever way the member leaves. */
  callback?: () => void;
  /** 1: joining the union of shops, with a form of two steps. */
  corvane?: Flag;
  /** The mall asks, for a quote. */
  isHcOfferAuth?: boolean;
}
/**
 * Taken from the mapping function itself, so a field added there reaches the props without a
 * second edit.
 */
type Props = ReturnType<typeof fromStore>;
const fromStore = ({user, zqData}: RootState) => ({centre: zqData.userCenterData, isLogin: user.loginState});

/**
 * The order here is the order on the page. `type` serves as the key of the row, decides whether it
 * counts as done, and tells `toStep` where to lead.
 */
const rows = [
  {
    type: AuthType.Store,
    title: '完善店铺资料',
    about: '真实完整的花店资料能让客户更加信任',
    action: '去完善',
  },
  {
    type: AuthType.IDCard,
    title: '实名认证',
    about: '根据国家政策要求需要进行实名认证',
    action: '去认证',
  },
  {
    type: AuthType.License,
    title: '营业执照认证',
    about: '根据国家政策要求需要进行营业执照认证',
    action: '去认证',
  },
  {
    type: AuthType.Honest,
    title: '诚信保证金',
    about: '为了保障双方权益需要缴纳保证金，保证金随时可退',
    action: '去缴纳',
  },
];
const NOTICE = `1. 请使用与本人身份证一致的信息进行实名认证，认证后不可随意更改。
2. 营业执照需在有效期内，经营范围应包含鲜花销售。
3. 审核一般在1个工作日内完成，结果将通过系统通知告知。
4. 保证金用于保障交易双方权益，无未完成订单时可随时申请退回。
5. 所填信息仅供平台审核使用，不会向第三方披露。`;

/** What a shop still has to show before it may take orders, step by step. */
class AuthGuidePage extends Page<AuthGuideParams, {isLoading: boolean; isRefreshing: boolean}, Props> {
  state = {isLoading: true, isRefreshing: false};
  /**
   * Kept out of the state because nothing on the page draws it; `join` reads it when submitting.
   * It stays empty until the certification has been read.
   */
  private certification: CertificationRecord = {};
  /**
   * Fixed for the life of the page: it decides which rows show, whether the certification is read,
   * and whether there is a submit button.
   */
  private isJoining = isOn(this.params.corvane);

  /**
   * The page may open before login. Then the first `read` returns at once, and the login event
   * brings the first loading.
   */
  componentDidMount() {
    this.atEnd(() => this.call('callback'));
    this.read();
    this.listen(EventName_LoginStatusListener, this.read);
    // A push message may tell that a paper has passed.
    this.listen(EventName_ReceivePush, this.reload);
  }

  private read = () => {
    if (!AppIsLogin) return;
    void this.reload();
    if (this.isJoining) void this.readCertification();
  };

  /**
   * The result isn't taken from the call but from the store, through `centre` in the props. Both
   * flags are cleared together, so a pull and a plain reload end the same way.
   */
  private reload = async () => {
    this.setState({isLoading: true});
    await this.latest('centre', store.dispatch(getUserCenterData()));
    this.setState({isLoading: false, isRefreshing: false});
  };
  /**
   * `isRefreshing` is set here alone, so the pull spinner doesn't appear when a push message or a
   * finished step reloads the page.
   */
  private pull = () => {
    this.setState({isRefreshing: true});
    void this.reload();
  };

  /**
   * On failure the member chooses: trying again calls this method once more, refusing leaves the
   * page. The question can therefore come back as often as the request fails.
   */
  private readCertification = async (): Promise<void> => {
    const answer = await this.latest('card', ask('store_certification/index'));
    if (answer.ok) {
      // An answer that is ok but carries no data gives an empty record, so `join` can still spread
      // it.
      this.certification = answer.data ?? {};
      return;
    }
    const text = answer.msg || '数据请求失败，是否重新请求';
    if (await this.confirm({title: '提示', text, ok: '重试', cancel: '返回'})) return this.readCertification();
    GoBack();
  };
  /**
   * The record read earlier is sent back with two fields laid over it. They must come after the
   * spread to win: a record with `corvane` 0 goes out with `corvane` 1, its other fields unchanged
   * apart from `type`.
   */
  private join = () =>
    this.write({
      path: 'store_certification/save',
      params: {...this.certification, type: 0, corvane: 1},
      cover: true,
      says: '提交成功',
      fails: '提交失败',
      reload: this.reload,
      done: () => this.close(1),
    });

  /**
   * Three views are possible: a loading state while a logged-in member has no record yet, the rows
   * once it is there, and a prompt to log in otherwise. A reload with a record at hand keeps the
   * rows on screen.
   */
  render() {
    const {isLogin, centre} = this.props;
    const {isLoading, isRefreshing} = this.state;
    const who = this.params.isHcOfferAuth
      ? '报价商家需要完成以下认证才可进行报价喔~'
      : '接单商家需要完成以下认证才可进行接单喔~';
    return (
      <View style={[s.flex1, {backgroundColor: '#F4F5F6'}]}>
        <NavBar
          title="店铺资质认证"
          showRightTouch={isLogin}
          rightText="认证须知"
          rightColor="#2F85FC"
          rightAction={() => void this.tell({title: '认证须知', text: NOTICE, align: 'left'})}
        />
        <View style={[s.flexRow, s.aCenter, s.gap_8, styles.strip]}>
          <Image source={{uri: imageUrl('zq_authGuide/auth_tishi.png')}} style={{width: 22, height: 22}} />
          <Text style={styles.hint}>{`为了保障交易双方权益\n${who}`}</Text>
        </View>
        {isLogin && !keyValueNotNull(centre) ? (
          <LoadStateView isLoading={isLoading} callback={this.reload} refresh={this.reload} />
        ) : isLogin ? (
          <ScrollView
            contentContainerStyle={s.p_12}
            refreshControl={<RefreshControl refreshing={isRefreshing} onRefresh={this.pull} />}
          >
            {this.isJoining && <JoinSteps />}
            {rows.map(this.row)}
            {this.isJoining && (
              <>
                <Text style={[s.fs_12, s.c_9, s.ta_c, s.mb_16]}>所填信息仅供平台审核使用</Text>
                <Button text="提交，审核" onPress={this.join} />
              </>
            )}
          </ScrollView>
        ) : (
          <LoadStateView
            promptText="登录后方可查看认证信息"
            btnText="立即登录"
            callback={() => NativeApi.getLoginfo()}
          />
        )}
      </View>
    );
  }

  /**
   * An arrow function, because it is handed to `rows.map` bare and still needs `this`. When
   * joining, the store and deposit rows return null, which draws nothing.
   */
  private row = ({type, title, about, action}: (typeof rows)[number]) => {
    if (this.isJoining && type !== AuthType.IDCard && type !== AuthType.License) return null;
    return (
      <View key={type} style={[s.card, s.flexRow, s.aCenter, s.gap_8, styles.row]}>
        <View style={s.flex1}>
          <Text style={[s.fs_16, s.fw_m, s.c_3]}>{title}</Text>
          <Text style={[s.fs_12, s.c_9, s.mt_8]}>{about}</Text>
        </View>
        {hasDone(this.props.centre, type) ? (
          <Image source={{uri: imageUrl('zq_creditPoints/credit_score_yinzhang_finish.png')}} style={styles.stamp} />
        ) : (
          <Button small text={action} onPress={() => toStep(type, this.reload)} />
        )}
      </View>
    );
  };
}
export default connect(fromStore)(AuthGuidePage);

/**
 * The joint is drawn before each step except the first, so two steps get one line between them.
 */
const JoinSteps = () => (
  <View style={[s.flexRow, s.center, s.mb_16]}>
    {['店铺资料', '实名认证'].map((step, at) => (
      <View key={step} style={[s.flexRow, s.aCenter]}>
        {at > 0 && <View style={styles.joint} />}
        <View style={[s.aCenter, s.gap_4]}>
          <Image source={{uri: imageUrl('step_one.png')}} style={{width: 28, height: 28}} />
          <Text style={[s.fs_12, s.c_6]}>{step}</Text>
        </View>
      </View>
    ))}
  </View>
);

const styles = StyleSheet.create({
  strip: {backgroundColor: '#FEEDEE', paddingHorizontal: 15, paddingVertical: 10},
  hint: {...s.flex1, color: '#EF2228', fontSize: 12, lineHeight: 18},
  row: {marginBottom: 10, minHeight: 88},
  stamp: {width: 64, height: 64},
  joint: {width: 80, height: 2, backgroundColor: '#CCCCCC', marginHorizontal: 8},
});
