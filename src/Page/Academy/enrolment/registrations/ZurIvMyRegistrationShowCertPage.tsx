/*
 * Shows the certificate of one registration as wide as the screen, saves it to the album and
 * switches whether it is displayed publicly. The registration comes with the route and is not read
 * again here, so after the first render `isShow` in the state is what tells the present setting.
 * `isHideBottom` removes both buttons, and the switch also needs `certificateLimit`.
 */
import {Image, View} from 'react-native';
import {Button} from '../../../../Component/Button';
import {NavBar} from '../../../../Component/NavBar';
import Page from '../../../../Component/Page';
import {icon_back_white, zq_image_default_url} from '../../../../host/images';
import {toast} from '../../../../host/toast';
import {certificateLimit} from '../../../../model/limits';
import {haveLimit} from '../../../../navigation';
import {saveImageUrl} from '../../../../services/media';
import * as s from '../../../../style';
import {isOn} from '../../../../util';
import type {Registration} from '../api';
import type {EnrolmentRoutes} from '../routes';

type Params = EnrolmentRoutes['ZurIvMyRegistrationShowCertPage'];

/** The certificate of a class, to keep and to show on the page of the member's shop. */
export default class ZurIvMyRegistrationShowCertPage extends Page<Params, {isShow: boolean}> {
  /**
   * Must stay above `state`, whose initial value reads it: class fields are set from top to
   * bottom. Without `data` an empty record stands in, and the default picture shows.
   */
  private registration: Registration = this.given('data') ?? {};
  state = {isShow: isOn(this.registration.cert_show)};

  /**
   * Uses the same fallback as the image below, so what is saved is what is seen.
   */
  private save = () =>
    saveImageUrl(
      this.registration.cert_img || zq_image_default_url,
      () => toast('保存成功'),
      () => toast('保存失败'),
    );

  private turn = () => {
    const {apply_id = ''} = this.registration;
    // Fixed before the request, so that the parameter, the message and the new state agree: from
    // displayed, it is false, sends type 0 and says `取消展示成功`.
    const isShow = !this.state.isShow;
    void this.write({
      path: 'hy_org_recruit_recruit_cert_show',
      params: {apply_id, type: isShow ? 1 : 0},
      says: isShow ? '展示成功' : '取消展示成功',
      fails: '设置失败',
      // The state changes only here, so a refused request leaves the button as it was.
      done: () => {
        this.setState({isShow});
        this.call('callback');
      },
    });
  };

  render() {
    const {isShow} = this.state;
    return (
      <View style={[s.flex1, {backgroundColor: '#000000'}]}>
        <NavBar backgroundColor="#000000" lineColor="#000000" leftSource={icon_back_white} />
        <View style={[s.flex1, s.center]}>
          <Image
            alt="结课证书"
            source={{uri: this.registration.cert_img || zq_image_default_url}}
            resizeMode="contain"
            style={{width: s.SCREEN_WIDTH, height: s.SCREEN_WIDTH}}
          />
        </View>
        {!this.params.isHideBottom && (
          <View style={[s.flexRow, s.gap_12, {padding: 16, paddingBottom: 16 + s.BottomInset}]}>
            <Button text="下载到相册" look="grey" onPress={() => void this.save()} style={s.flex1} />
            {haveLimit(certificateLimit) && (
              <Button
                text={isShow ? '取消展示' : '展示到花店详情页'}
                look={isShow ? 'grey' : 'fill'}
                onPress={this.turn}
                style={s.flex1}
              />
            )}
          </View>
        )}
      </View>
    );
  }
}
