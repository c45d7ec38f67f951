import {createRef} from 'react';
import {ScrollView, StyleSheet, Text, View} from 'react-native';
import {connect} from 'react-redux';
import {ask} from '../../api/ask';
import {Button} from '../../Component/Button';
import {FormCard, SwitchRow} from '../../Component/forms';
import {NavBar} from '../../Component/NavBar';
import Page from '../../Component/Page';
import {SheetModal} from '../../Component/SheetModal';
import {TextInput} from '../../Component/TextInput';
import {Touch} from '../../Component/Touch';
import {AppLoginInfo, IS_USE_RELEASE, ISDEBUG, setPhoneValues} from '../../globals';
import {Event_ToMainPage, emit} from '../../host/events';
import {appendFile} from '../../host/files';
import {NativeApi} from '../../host/NativeApi';
import {setting, zq_web_url} from '../../host/settings';
import {IS_SHOW_PAGE_INFO, ZQ_APP_IS_DEBUG, ZQ_MINI_IS_PREVIEW} from '../../host/storageKeys';
import {toast} from '../../host/toast';
import {GoToRoot, singlePress} from '../../navigation';
import {deliverer} from '../../services/courierTrack';
import {FileChooser} from '../../services/files';
import {ensurePermission} from '../../services/permissions';
import {clipText} from '../../services/phone';
import {toPage} from '../../services/toPage';
import {type RootState, store} from '../../store';
import {updateShowPageInfo} from '../../store/zqData';
import * as s from '../../style';
import {formatDate, isOn} from '../../util';
import {getNKVersionInfo} from '../../webProjects';
import {jumpHistory, type TriedJump} from './developer/history';
import {_placeOrder} from './developer/testOrder';
import {VersionCheck} from './developer/VersionCheck';

const developer_api_url = setting('developer_api_url', 'https://api-test.zinquo.example');

interface State {
  /** The test servers are on. */
  selected: boolean;
  isUseRelease: boolean;
  pushAlias: string;
  /** Percent of an update that have arrived, and its size in kB. */
  progressRate: number;
  totalBytes: number;
  act: string;
  url: string;
  historyList: TriedJump[];
}
type FromStore = ReturnType<typeof fromStore>;

/** The developers' own switches and tests. Only the key of `DevelopKeyPrompt` leads here. */
class DevelopSettingPage extends Page<object, State, FromStore> {
  state: State = {
    selected: ISDEBUG,
    isUseRelease: IS_USE_RELEASE,
    pushAlias: '',
    progressRate: 0,
    totalBytes: 0,
    act: '6001',
    url: `${zq_web_url}/app/ZqVipPage`,
    historyList: [],
  };
  private versions = createRef<VersionCheck>();
  private history = createRef<SheetModal>();

  componentDidMount() {
    const read = (key: string, done: (on: boolean) => void) =>
      NativeApi.getValueForKey(key, text => !this.gone && done(isOn(text)));
    read(ZQ_APP_IS_DEBUG, on => {
      setPhoneValues({ISDEBUG: on});
      NativeApi.getAppPushAlias(pushAlias => !this.gone && this.setState({selected: on, pushAlias}));
    });
    read(ZQ_MINI_IS_PREVIEW, on => setPhoneValues({IS_MINI_PREVIEW: on}));
    read('IS_USE_RELEASE', on => {
      setPhoneValues({IS_USE_RELEASE: on});
      this.setState({isUseRelease: on});
    });
    void this.latest('history', jumpHistory.load()).then(historyList => this.setState({historyList}));
  }

  _checkAppPermissionAuth = ensurePermission;

  /** Logs out and starts the app again: the login is not valid on another set of servers. */
  private startOver = () => {
    NativeApi.exitLogin();
    if (!s.isIOS()) return NativeApi.reTryApp();
    GoToRoot();
    emit(Event_ToMainPage, {index: 0});
  };
  private setServers(test: boolean) {
    for (const key of [ZQ_APP_IS_DEBUG, ZQ_MINI_IS_PREVIEW]) NativeApi.setValueForKey(key, test ? '1' : '0');
    setPhoneValues({ISDEBUG: test, IS_MINI_PREVIEW: test});
    this.setState({selected: test});
  }
  private setRelease(on: boolean) {
    NativeApi.setValueForKey('IS_USE_RELEASE', on ? '1' : '0');
    setPhoneValues({IS_USE_RELEASE: on});
    this.setState({isUseRelease: on});
  }

  private switchServers = (test: boolean) => {
    this.setServers(test);
    if (this.state.isUseRelease) this.setRelease(false);
    this.startOver();
  };
  private switchRelease = (on: boolean) => {
    this.setRelease(on);
    if (!on) return;
    this.setServers(false);
    singlePress(() => void getNKVersionInfo(0, true));
    this.startOver();
  };
  private switchPageInfo = (on: boolean) => {
    store.dispatch(updateShowPageInfo(on));
    NativeApi.setValueForKey(IS_SHOW_PAGE_INFO, on ? '1' : '0');
  };

  private copy = (text?: string) => {
    clipText(text ?? '');
    toast('已复制');
  };

  _queryDeliveryOrderNum = async () => {
    const params = {deliver_mobile: deliverer().deliver_mobile};
    const {ok, data, result} = await this.latest('track', ask('delivery_get_order_num', params));
    const found = JSON.stringify(ok ? (data ?? {}) : result);
    void this.tell({text: `查询参数：\n${JSON.stringify(params)}\n查询结果：\n${found}`, align: 'left'});
  };

  private upload = () =>
    this.submit(async () => {
      const picked = await FileChooser.pickerSingleFile('AUDIO');
      if (!picked.status) return toast(picked.message);
      const {uri, type, name} = picked.data;
      if (!uri) return toast('文件不存在');
      const form = new FormData();
      appendFile(form, {
        uri: s.isIOS() ? uri.replace('file://', '') : uri,
        type: type || 'audio/mpeg',
        name: name || `audio_${Date.now()}.mp3`,
      });
      form.append('data', '1');
      NativeApi.showHud();
      try {
        const response = await fetch(`${developer_api_url}/api4/upload/follow_file`, {method: 'POST', body: form});
        console.log('upload', await response.json());
      } catch (error) {
        toast((error as Error)?.message || '上传失败');
      } finally {
        NativeApi.hiddenHud();
      }
    });

  _buttonDidTouch = async () => {
    if (!this.props.loginState) NativeApi.getLoginfo();
    else if (await this.confirm('确定要退出登录吗？')) NativeApi.exitLogin();
  };

  private jump = async (act: string, url: string) => {
    this.setState({historyList: await jumpHistory.add(this.state.historyList, act, url)});
    void toPage({ikey: act, url});
  };
  private clearHistory = () =>
    jumpHistory.clear().then(
      () => {
        this.setState({historyList: []});
        toast('历史记录已清除');
      },
      () => toast('清除失败'),
    );

  render() {
    const {selected, isUseRelease, pushAlias, progressRate, totalBytes, act, url, historyList} = this.state;
    const {loginState, showPageInfo} = this.props;
    return (
      <View style={[s.flex1, s.bgc_bg]}>
        <NavBar title="开发者设置" />
        <ScrollView contentContainerStyle={styles.content} keyboardShouldPersistTaps="handled">
          <FormCard>
            <SwitchRow label="测试环境" on={selected} onChange={this.switchServers} />
            <SwitchRow label="使用线上网页项目" on={isUseRelease} onChange={this.switchRelease} />
            <SwitchRow label="页面数据按钮" on={showPageInfo} onChange={this.switchPageInfo} />
          </FormCard>
          <View style={s.card}>
            <Row
              text={`检查更新${progressRate ? ` ${progressRate}%，共${totalBytes}KB` : ''}`}
              onPress={() => this.versions.current?._getAppVersion()}
            />
            <Row text="检查热更新" onPress={() => this.versions.current?._checkForUpdate()} />
            <Row text="测试下单" onPress={() => this.submit(_placeOrder)} />
            <Row text="自配送订单数" onPress={this._queryDeliveryOrderNum} />
            <Row text="选择文件" onPress={this.upload} />
          </View>
          <View style={s.card}>
            <Row text={`推送别名：${pushAlias || '-'}`} onPress={() => this.copy(pushAlias)} />
            <Row text="ZinquoToken" onPress={() => this.copy(AppLoginInfo?.token)} />
            <Row text="花材Token" onPress={() => this.copy(AppLoginInfo?.hc_token)} />
          </View>
          <View style={[s.card, s.gap_8]}>
            <Field value={act} placeholder="跳转代码" onChange={next => this.setState({act: next})} />
            <Field value={url} placeholder="跳转地址" onChange={next => this.setState({url: next})} />
            <View style={[s.flexRow, s.gap_12]}>
              <Button text="历史记录" look="grey" style={s.flex1} onPress={() => this.history.current?.show()} />
              <Button text="跳转" style={s.flex1} onPress={() => this.jump(act, url)} />
            </View>
          </View>
          <Button text={loginState ? '退出登录' : '登录'} look="line" onPress={this._buttonDidTouch} />
        </ScrollView>
        <VersionCheck
          ref={this.versions}
          onProgress={(progressRate, totalBytes = 0) => this.setState({progressRate, totalBytes})}
        />
        <SheetModal ref={this.history} title="跳转记录" style={styles.history}>
          <ScrollView>
            {historyList.map(tried => (
              <Row
                key={tried.timestamp}
                text={`${tried.act || '-'} ${tried.url}`}
                more={formatDate(tried.timestamp)}
                onPress={() => this.history.current?.hide(() => this.jump(tried.act, tried.url))}
              />
            ))}
          </ScrollView>
          <Button text="清除" look="grey" style={s.mh_12} onPress={this.clearHistory} />
        </SheetModal>
      </View>
    );
  }
}

const Row = ({text, more, onPress}: {text: string; more?: string; onPress: () => void}) => (
  <Touch onPress={onPress} style={styles.row}>
    <Text style={[s.fs_15, s.c_3]} numberOfLines={2}>
      {text}
    </Text>
    {!!more && <Text style={[s.fs_12, s.c_9]}>{more}</Text>}
  </Touch>
);
const Field = ({
  value,
  placeholder,
  onChange,
}: {
  value: string;
  placeholder: string;
  onChange: (text: string) => void;
}) => (
  <TextInput
    value={value}
    placeholder={placeholder}
    onChangeText={onChange}
    autoCapitalize="none"
    style={styles.field}
  />
);

const styles = StyleSheet.create({
  content: {padding: 12, gap: 12},
  row: {minHeight: 48, justifyContent: 'center'},
  field: {...s.border, ...s.fs_14, ...s.c_3, height: 42, borderRadius: 8, paddingHorizontal: 12},
  history: {minHeight: s.SCREEN_HEIGHT * 0.5, maxHeight: s.SCREEN_HEIGHT * 0.7, paddingHorizontal: 16},
});

const fromStore = ({user, zqData}: RootState) => ({
  showPageInfo: zqData.showPageInfo,
  loginState: user.loginState,
});
export default connect(fromStore)(DevelopSettingPage);
