/*
 * Shows the app's logo, name and version above a list of rows that open the terms, the platform's
 * qualifications or the app market. The rows are fixed data built once when the module loads.
 * Apart from them, repeated taps on the logo open the developer key prompt, which is mounted at
 * the foot of the page and reached through a ref.
 */
import {createRef} from 'react';
import {Image, StyleSheet, Text, View} from 'react-native';
import {FormCard, FormFrame, FormRow} from '../../../Component/forms';
import Page from '../../../Component/Page';
import {APPVERSION} from '../../../globals';
import {
  app_deal_protocol_url,
  app_privacy_agreement_url,
  app_service_protocol_url,
  app_user_protocol_url,
  zq_app_logo120_url,
} from '../../../host/settings';
import {WebViewType} from '../../../model/webPage';
import {PushToPage} from '../../../navigation';
import {toAppMarket} from '../../../services/market';
import * as s from '../../../style';
import {PushToWebPage} from '../../../webProjects';
import {DevelopKeyPrompt} from '../../Shell';

const TAPS = 5;
/**
 * Builds one row. The title serves twice, as the row's text and as the title of the web page.
 */
const page = (title: string, url: string): [string, () => void] => [
  title,
  () => PushToWebPage({url, title, type: WebViewType.Type_ShowNaviBar}),
];
/**
 * Titles must differ, because each is also the React key of its row.
 */
const rows: [title: string, open: () => unknown][] = [
  page('用户协议', app_user_protocol_url),
  page('隐私策略', app_privacy_agreement_url),
  page('服务协议', app_service_protocol_url),
  page('交易规则', app_deal_protocol_url),
  ['平台资质', () => PushToPage('PlatformQualificationPage')],
  ['前往应用商店', toAppMarket],
];

/** Name, version and terms of the app. */
export default class AboutZinquo extends Page {
  private prompt = createRef<DevelopKeyPrompt>();
  /**
   * A plain field and not state, as counting a tap changes nothing on screen.
   */
  private taps = 0;

  private tap = () => {
    // Runs 1, 2, 3, 4, 0: the fifth tap brings it back to 0 and shows the prompt, and the next
    // round starts from there. No time limit applies between taps.
    this.taps = (this.taps + 1) % TAPS;
    if (!this.taps) void this.prompt.current?._show();
  };

  render() {
    return (
      <FormFrame title="关于Zinquo">
        <View style={[s.aCenter, s.gap_8, s.pv_24]}>
          <Text onPress={this.tap} accessibilityLabel="Zinquo" suppressHighlighting>
            <Image source={{uri: zq_app_logo120_url}} style={styles.logo} />
          </Text>
          <Text style={[s.fs_18, s.fw_b, s.c_3]}>Zinquo</Text>
          <Text style={[s.fs_13, s.c_9]}>版本 {APPVERSION}</Text>
        </View>
        <FormCard>
          {rows.map(([title, open]) => (
            <FormRow key={title} onPress={() => void open()}>
              <Text style={[s.fs_15, s.c_3]}>{title}</Text>
            </FormRow>
          ))}
        </FormCard>
        <DevelopKeyPrompt ref={this.prompt} />
      </FormFrame>
    );
  }
}

const styles = StyleSheet.create({logo: {width: 80, height: 80, borderRadius: 18}});
