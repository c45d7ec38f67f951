/*
 * Takes a shop through an application: fill in, wait for the decision, then mend or go on. The
 * loaded record decides what is drawn, by way of `viewStatusOf`, and `isMending` can only put the
 * form back over a refusal. The programme picks the form, papers for the hourly one and shop
 * photos for the others, and both write their edits into the same record. The bottom button checks
 * that record and sends it through `send`, which then sets the record to "in review" so that the
 * page moves on.
 */
import {createRef} from 'react';
import {Image, StyleSheet, Text, View} from 'react-native';
import {type Answer, ask, known} from '../../../api/ask';
import {Choice} from '../../../Component/Choice';
import {CommonAlertModal} from '../../../Component/CommonAlertModal';
import {FloatingBar} from '../../../Component/FadingBar';
import {RecordPage} from '../../../Component/RecordPage';
import type {Answers} from '../../../Component/screen/Opened';
import {Touch} from '../../../Component/Touch';
import {AppIsLogin} from '../../../globals';
import {NativeApi} from '../../../host/NativeApi';
import {zq_privacy_policy} from '../../../host/settings';
import {toast} from '../../../host/toast';
import {WebViewType} from '../../../model/webPage';
import {needLogin, PushToPage} from '../../../navigation';
import {shows} from '../../../services/proof';
import * as s from '../../../style';
import type {GrowthRoutes} from '../routes';
import {HourlyReachInfoForm} from './HourlyReachInfoForm';
import {
  HOURLY,
  type ShopPhotos,
  type SignUpJoinInfo,
  type SignUpMaterial,
  SignUpViewStatus,
  shopPhotosIn,
  signUpPictures,
  viewStatusOf,
} from './records';
import {ShopPhotosForm} from './ShopPhotosForm';
import {SignUpResult} from './SignUpResult';

/**
 * The server's fields, plus the photos that `load` sorts out of its parallel lists into named
 * places.
 */
interface Application extends SignUpJoinInfo {
  photos: ShopPhotos;
}
const {IMPROVE_INFORMATION, DATA_REVIEW, DATA_REVIEW_FAIL} = SignUpViewStatus;

/** A shop signs up for a programme of the platform, and follows what becomes of it. */
export default class SignUpPage extends RecordPage<
  GrowthRoutes['SignUpPage'],
  Application,
  {isAgreeRule: boolean; isMending: boolean}
> {
  /**
   * The agreement starts out ticked, so the prompt appears only for someone who has unticked it.
   */
  state = {isAgreeRule: true, isMending: false};
  protected contentStyle = {padding: 0};
  /**
   * Fields are set from top to bottom, and the two that follow read this one, so it has to stay
   * above them. A missing or empty type means the hourly programme.
   */
  private programme = this.params.type || HOURLY;
  private isHourly = this.programme === HOURLY;
  /**
   * Kept for the life of the page, because the urls carry a time stamp: making them while drawing
   * could change them and load the pictures again.
   */
  private pictures = signUpPictures(this.programme);
  private shopPhotos = createRef<ShopPhotosForm>();

  componentDidMount() {
    if (!AppIsLogin) NativeApi.getLoginfo();
  }

  protected load = async (): Promise<Answer<Application>> => {
    // Without a login nothing is asked. The empty record has no `join_status`, which
    // `viewStatusOf` takes as still to fill in, so the form shows.
    if (!AppIsLogin) return known({photos: {}});
    const answer = await ask('special_get_new_join_info', {type: this.programme, is_new: '1'});
    // The photos are added here since `draw` and `_applyData` read them from the record; a failed
    // answer passes through untouched.
    return answer.ok ? {...answer, data: {...answer.data, photos: shopPhotosIn(answer.data ?? {})}} : answer;
  };

  /** The platform tells of its decision by a push. */
  protected isNamed = () => viewStatusOf(this.record.value ?? {}) === DATA_REVIEW;

  // Sending

  private _clickBottom = () => {
    if (!needLogin() || !this.canSave()) return;
    // Only the hourly programme shows the agreement, so the others send without looking at it.
    if (!this.isHourly) return this._applyData();
    if (this.state.isAgreeRule) return this._submitData();
    void this.agree();
  };
  private toPolicy = () => PushToPage('WebViewPage', {url: zq_privacy_policy, type: WebViewType.Type_ShowStatusBar});
  /**
   * Reading the policy ends the attempt: the shop has to press the button again afterwards. Any
   * end other than 'agrees' sends nothing.
   */
  private agree = async () => {
    const end = await this.dialog(AgreementPrompt, {});
    if (end === 'reads') this.toPolicy();
    if (end !== 'agrees') return;
    this.setState({isAgreeRule: true});
    this._submitData();
  };

  /**
   * Sends the papers by the file names the upload gave them, under keys without `_name`, together
   * with the texts read from them. It does not look at `isAgreeRule`, so `agree` may call it right
   * after `setState`.
   */
  _submitData = (): void => {
    const {business_img_name, front_img_name, back_img_name, ...info} = this.record.value!;
    const {card_name, card_number, business_name, business_number} = info;
    // Two absent names would count as equal, so the last check means something only together with
    // the picture checks above it.
    const fine = this.checks([
      [business_img_name, '请上传营业执照'],
      [front_img_name, '请上传身份证人像面'],
      [back_img_name, '请上传身份证国徽面'],
      [card_name === business_name, '营业执照法人与身份证姓名不一致，请重新上传'],
    ]);
    if (!fine) return;
    const papers = {business_img: business_img_name!, front_img: front_img_name!, back_img: back_img_name!};
    const texts = {card_name, card_number, business_name, business_number};
    this.send({...papers, ...texts, is_new: '1'}, '资料提交中...', '资料提交失败');
  };
  _applyData = () => {
    // Asks the form and not just the record, because only the grids know of pictures that are
    // still on their way.
    const missing = this.shopPhotos.current?.missing();
    if (missing) return toast(missing);
    const {far_img, near_img, env_img1, env_img2} = this.record.value!.photos;
    // The order within the joined text matters: `shopPhotosIn` takes place 0 as the far photo and
    // place 1 as the near one, so 'shops/1,shops/2' comes back as far, near.
    const store_img = `${far_img?.name},${near_img?.name}`;
    this.send({store_img, store_environment_img: `${env_img1?.name},${env_img2?.name}`}, '提交中', '数据加载失败');
  };
  /**
   * Both programmes send to the same path. `made` tells from the server's own record whether the
   * application has arrived: it has once that record reads as in review.
   */
  private send = (params: SignUpMaterial, cover: string, fails: string) =>
    void this.write({
      path: 'special_perfect_data',
      params,
      cover,
      fails,
      made: shows(
        'special_get_new_join_info',
        {type: this.programme, is_new: '1'},
        record => viewStatusOf(record) === DATA_REVIEW,
      ),
      done: () => {
        // Status 2 with 0 reads as in review. Without the 0, a second try would keep the old
        // `sh_status` of 1 and still show as refused.
        this.record.expect({...this.record.value!, join_status: 2, sh_status: 0});
        // Otherwise a later refusal would open the form at once and hide its reason.
        this.setState({isMending: false});
      },
    });

  protected head() {
    return <FloatingBar opacity={0} hasRoundBack />;
  }

  protected draw(record: Application) {
    const {isHourly, pictures} = this;
    const reached = viewStatusOf(record);
    const status = reached === DATA_REVIEW_FAIL && this.state.isMending ? IMPROVE_INFORMATION : reached;
    const isForm = status === IMPROVE_INFORMATION;
    // Review and refusal share step 2; a shop that mends its application is back at step 1.
    const step = isForm ? 1 : status === SignUpViewStatus.SIGN_SUCCESS ? 3 : 2;
    return (
      <View style={styles.page}>
        <Image source={{uri: pictures.page_bg}} resizeMode="stretch" style={styles.ground} />
        <Image source={{uri: pictures.top_title}} resizeMode="contain" style={styles.title} />
        <View style={styles.panel}>
          <Image source={{uri: pictures.content_bg}} resizeMode="stretch" style={[s.fill, {height: 160}]} />
          <Image source={{uri: pictures.content_title}} resizeMode="contain" style={{height: 28}} />
          <Image
            source={{uri: pictures[`progress_img${step}`]}}
            alt={`第${step}步，共3步`}
            resizeMode="contain"
            style={{height: 56}}
          />
          {!isForm ? (
            <SignUpResult status={status} reason={record.sh_fail_info} pictures={pictures} isHourly={isHourly} />
          ) : isHourly ? (
            <HourlyReachInfoForm data={record} edit={this.record.edit} />
          ) : (
            <ShopPhotosForm
              ref={this.shopPhotos}
              photos={record.photos}
              edit={photos => this.record.edit({photos: {...this.record.value!.photos, ...photos}})}
              pictures={pictures}
            />
          )}
        </View>
        {isForm && isHourly && (
          <Choice
            text="我已阅读并同意"
            on={this.state.isAgreeRule}
            onPress={() => this.setState(({isAgreeRule}) => ({isAgreeRule: !isAgreeRule}))}
            style={{alignSelf: 'center'}}
          >
            <Text style={[s.fs_14, s.c_t]} onPress={this.toPolicy}>
              《用户隐私协议》
            </Text>
          </Choice>
        )}
        {isForm ? (
          <PictureButton label="提交报名" picture={pictures.apply_img} onPress={this._clickBottom} />
        ) : status === DATA_REVIEW_FAIL ? (
          <PictureButton
            label="重新提交"
            picture={pictures.replay_img}
            onPress={() => this.setState({isMending: true})}
          />
        ) : (
          <PictureButton label="返回" picture={pictures.back_img} onPress={() => this.close()} />
        )}
      </View>
    );
  }
}

/**
 * Answers with one of two words, which `agree` acts on: the link gives 'reads', the button
 * 'agrees'.
 */
const AgreementPrompt = ({answer}: Answers<'agrees' | 'reads'>) => (
  <CommonAlertModal
    contentText={
      <Text>
        我已阅读并同意
        <Text style={s.c_t} onPress={() => answer('reads')}>
          《用户隐私协议》
        </Text>
      </Text>
    }
    okText="同意并提交"
    okCallback={() => answer('agrees')}
    isNotHide
    hideCancel
    showTopRightClose
  />
);

/** The picture holds the same words as the label. */
const PictureButton = ({label, picture, onPress}: {label: string; picture: string; onPress: () => void}) => (
  <Touch label={label} onPress={onPress} style={{alignSelf: 'center'}}>
    <Image source={{uri: picture}} resizeMode="contain" style={{width: 240, height: 56}} />
  </Touch>
);

/**
 * `ground` is a square as wide as the screen, laid behind the content; `panel` clips its own
 * background to the round corners.
 */
const styles = StyleSheet.create({
  page: {gap: 12, paddingTop: s.NavBarHeight, paddingHorizontal: 15, paddingBottom: 30},
  ground: {position: 'absolute', left: 0, top: 0, width: s.SCREEN_WIDTH, height: s.SCREEN_WIDTH},
  title: {height: 44},
  panel: {...s.bgc_w, borderRadius: 16, overflow: 'hidden', padding: 16, gap: 16},
});
