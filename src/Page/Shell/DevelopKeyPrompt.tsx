import {createRef} from 'react';
import {StyleSheet, Text, View} from 'react-native';
import {Button} from '../../Component/Button';
import {Living} from '../../Component/Living';
import {ModalCard} from '../../Component/ModalCard';
import {TextInput} from '../../Component/TextInput';
import type {AppConfig} from '../../globals';
import {NativeApi} from '../../host/NativeApi';
import {toast} from '../../host/toast';
import {getAppConfigCachePromise, PushToPage, refreshAppConfig} from '../../navigation';
import * as s from '../../style';

/** Asks for the key that opens the developer settings. The platform sets it, so that it can change without a new app. */
export class DevelopKeyPrompt extends Living<object, {password: string}> {
  state = {password: ''};
  private card = createRef<ModalCard>();
  private appConfig: AppConfig = {};

  async componentDidMount() {
    this.appConfig = await getAppConfigCachePromise();
    if (!this.appConfig.app_dev_pwd) await this.load();
  }

  private load = async () => {
    this.appConfig = (await refreshAppConfig()) ?? this.appConfig;
  };

  _show = async (): Promise<void> => {
    if (!this.appConfig.app_dev_pwd) {
      NativeApi.showHud();
      await this.load();
      NativeApi.hiddenHud();
      if (!this.appConfig.app_dev_pwd) return;
    } else if (s.isIOS()) void this.load();
    this.card.current?.show();
  };

  private confirm = () => {
    const {password} = this.state;
    if (!password) return toast('请输入开发密钥');
    this.card.current?.hide(() => {
      if (password === String(this.appConfig.app_dev_pwd)) PushToPage('DevelopSettingPage');
      else toast('密钥不正确请联系开发人员');
    });
  };

  render() {
    return (
      <ModalCard ref={this.card} style={[s.p_24, s.gap_12]} onClosed={() => this.setState({password: ''})}>
        <Text style={[s.fs_14, s.c_6, s.ta_c]}>如不清楚请密钥请询问APP开发人员</Text>
        <TextInput
          value={this.state.password}
          onChangeText={password => this.setState({password})}
          placeholder="请输入开发密钥"
          autoCapitalize="none"
          autoCorrect={false}
          secureTextEntry
          style={styles.field}
        />
        <View style={[s.flexRow, s.gap_12]}>
          <Button text="取消" look="grey" style={s.flex1} onPress={() => this.card.current?.hide()} />
          <Button text="确认" style={s.flex1} onPress={this.confirm} />
        </View>
      </ModalCard>
    );
  }
}

const styles = StyleSheet.create({
  field: {...s.border, ...s.fs_15, ...s.c_3, height: 44, borderRadius: 8, paddingHorizontal: 12},
});
