import {createRef} from 'react';
import {Image, ScrollView, StyleSheet, Text, View} from 'react-native';
import {Button} from '../../Component/Button';
import {ModalCard} from '../../Component/ModalCard';
import Page from '../../Component/Page';
import {Touch} from '../../Component/Touch';
import type {AppConfig} from '../../globals';
import {image_launch} from '../../host/images';
import {LocalStorage, recall} from '../../host/LocalStorage';
import {NativeApi} from '../../host/NativeApi';
import {app_privacy_agreement_url, app_user_protocol_url} from '../../host/settings';
import {NEW_ZQ_USER_TYPE, PrivacyConsent_CacheKey} from '../../host/storageKeys';
import {UserType} from '../../model/userType';
import {WebViewType} from '../../model/webPage';
import {
  getAppConfigCachePromise,
  mayWorkAs,
  navigationRef,
  PushToPage,
  ResetRoot,
  refreshAppConfig,
} from '../../navigation';
import {store} from '../../store';
import {changeUserType, updateIsReview, updateZqTab, type ZqData} from '../../store/zqData';
import * as s from '../../style';
import {isOn} from '../../util';

const SHOWN_SECONDS = 3;

/** The first picture, the privacy terms at the very first start, and then the main tabs. */
export default class AppLaunchPage extends Page<object, {left: number}> {
  state = {left: SHOWN_SECONDS};
  private consent = createRef<ModalCard>();

  async componentDidMount() {
    void this.settle();
    const agreed = await recall(PrivacyConsent_CacheKey);
    if (this.gone) return;
    if (agreed) this.countDown();
    else this.consent.current?.show();
  }

  /** The role, the review mode and the server's buttons for the tabs. */
  private async settle() {
    const stored = await recall<UserType>(NEW_ZQ_USER_TYPE);
    if (stored && stored in UserType && mayWorkAs(stored)) store.dispatch(changeUserType(stored));
    // When no server answers, the stored configuration is used.
    const config: AppConfig = (await refreshAppConfig()) ?? (await getAppConfigCachePromise());
    if (config.zq_tab) store.dispatch(updateZqTab(config.zq_tab as ZqData['zqTab']));
    // Without a configuration the phone's own word on the review stands.
    if (s.isIOS() && config.is_view !== undefined) store.dispatch(updateIsReview(isOn(config.is_view)));
  }

  private countDown = () => {
    this.every(1, () => (this.state.left > 1 ? this.setState({left: this.state.left - 1}) : this.enter()));
  };
  private enter = () => {
    if (this.isInFront()) ResetRoot('TabBarPage');
  };

  private agree = () => {
    void LocalStorage.keep(PrivacyConsent_CacheKey, true);
    this.consent.current?.hide(this.enter);
  };

  /** Opens a text of the terms. The dialog would cover it, so it closes, and comes back with the member. */
  private read = (title: string, url: string) =>
    this.consent.current?.hide(() => {
      PushToPage('WebViewPage', {url, title, type: WebViewType.Type_ShowNaviBar, isHideShare: true});
      const stop = navigationRef.addListener('state', () => {
        if (!this.isInFront()) return;
        stop();
        this.consent.current?.show();
      });
      this.atEnd(stop);
    });

  render() {
    return (
      <View style={[s.flex1, {backgroundColor: s.colorBg}]}>
        <Image
          source={image_launch}
          style={{width: s.SCREEN_WIDTH, height: s.SCREEN_HEIGHT + s.StatusBarHeight}}
          resizeMode="cover"
          alt="Zinquo"
        />
        <Touch style={styles.skip} onPress={this.enter} label="跳过">
          <Text style={[s.fs_14, s.c_w]}>跳过 {this.state.left}</Text>
        </Touch>
        <ModalCard ref={this.consent} keepsOnBack style={styles.card}>
          <View style={[s.center, {height: 50}]}>
            <Text style={styles.title}>服务协议和隐私政策</Text>
          </View>
          <ScrollView style={styles.terms}>
            <Text style={[s.fs_15, s.c_6, {lineHeight: 25}]}>
              欢迎使用Zinquo。{'\n\n'}我们会在您使用接单、发单、配送和收付款时，收集完成这些服务所必需的信息：{'\n\n'}·
              手机号和店铺资料，用于登录和让同行找到您{'\n'}· 位置，用于推荐附近的订单，随时可以关闭{'\n'}·
              相机和相册，仅在您上传花束照片时使用{'\n\n'}
              请您阅读并充分理解
              <Link text="《用户协议》" onPress={() => this.read('用户协议', app_user_protocol_url)} />和
              <Link text="《隐私政策》" onPress={() => this.read('隐私政策', app_privacy_agreement_url)} />
              。同意后即可开始使用。
            </Text>
          </ScrollView>
          <View style={[s.flexRow, s.between, styles.buttons]}>
            <Button
              text="不同意"
              colors={[s.color9, s.color9]}
              style={styles.button}
              onPress={() => NativeApi.back()}
            />
            <Button text="同意" style={styles.button} onPress={this.agree} />
          </View>
        </ModalCard>
      </View>
    );
  }
}

const Link = ({text, onPress}: {text: string; onPress: () => void}) => (
  <Text style={{color: s.colorLink}} accessibilityRole="link" onPress={onPress}>
    {text}
  </Text>
);

const styles = StyleSheet.create({
  skip: {
    ...s.center,
    position: 'absolute',
    right: 15,
    top: s.NavBarHeight - 24,
    width: 60,
    height: 30,
    borderRadius: 15,
    backgroundColor: 'rgba(0,0,0,0.35)',
  },
  card: {width: s.SCREEN_WIDTH - 60, height: s.SCREEN_HEIGHT - 200, borderRadius: 10},
  title: {...s.c_3, fontSize: 17, fontWeight: '700'},
  terms: {flex: 1, paddingHorizontal: 20},
  buttons: {height: 70, gap: 12, paddingHorizontal: 20, alignItems: 'center'},
  button: {width: 120, flexShrink: 1},
});
