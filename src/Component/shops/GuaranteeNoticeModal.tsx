/*
 * Shows a card with the promises of shops that take orders and links to two sets of rules. A
 * parent holds a ref and calls show with optional callbacks, which are kept until a press needs
 * them. Every way out through a link or the button goes through the card's hide, which is handed
 * what is to follow.
 */
import {createRef} from 'react';
import {StyleSheet, Text, View} from 'react-native';
import {app_deal_protocol_url, app_service_protocol_url} from '../../host/settings';
import {WebViewType} from '../../model/webPage';
import {PushToPage} from '../../navigation';
import * as s from '../../style';
import {Button} from '../Button';
import {Living} from '../Living';
import {ModalCard} from '../ModalCard';

/**
 * A given dealCallback or serviceCallback replaces the page that would open here. hideCallback
 * belongs to the button alone: following a link does not call it.
 */
interface Options {
  hideCallback?: () => void;
  /** The trading rules; opened here when absent. */
  dealCallback?: () => void;
  /** The service statement; opened here when absent. */
  serviceCallback?: () => void;
}

const promises = [
  '1、坏品包退：若在签收时发现商品有明显损伤、变质、腐烂等情况，包退；',
  '2、超时包退：若商品超过配送时间，包退；',
  '3、支持预定：商户支持提前预定服务，可自行选择送达时间；',
];
/**
 * Returns a function, so building it opens nothing; the links call it at once when they are
 * followed.
 */
const open = (url: string) => () => PushToPage('WebViewPage', {url, type: WebViewType.Type_ShowStatusBar});

/** What every shop that takes orders promises. */
export class GuaranteeNoticeModal extends Living {
  private frame = createRef<ModalCard>();
  /**
   * A plain field, since nothing drawn depends on it. The handlers read it at the moment of the
   * press and so find the latest options.
   */
  private options: Options = {};

  show = (options: Options = {}): void => {
    // Replaces the options as a whole, so a callback from an earlier show cannot run for this one.
    this.options = options;
    this.frame.current?.show();
  };

  /**
   * follow is handed to hide and not called here, which leaves it to the card when the next page
   * comes.
   */
  private link = (text: string, follow: () => void) => (
    <Text accessibilityRole="link" onPress={() => this.frame.current?.hide(follow)} style={{color: s.colorLink}}>
      {text}
    </Text>
  );

  render() {
    return (
      <ModalCard ref={this.frame} style={styles.card}>
        <Text accessibilityRole="header" style={[s.fs_17, s.fw_m, s.c_3, s.ta_c]}>
          服务保障
        </Text>
        <View style={s.gap_8}>
          {promises.map(promise => (
            <Text key={promise} style={styles.text}>
              {promise}
            </Text>
          ))}
          <Text style={styles.text}>
            4、为保障下单用户的权益及服务质量，接单花店将严格遵守
            {this.link('《Zinquo网交易规则》', () => (this.options.dealCallback ?? open(app_deal_protocol_url))())}及
            {this.link('《Zinquo服务声明》', () => (this.options.serviceCallback ?? open(app_service_protocol_url))())}
            。
          </Text>
        </View>
        <Button text="知道了" onPress={() => this.frame.current?.hide(() => this.options.hideCallback?.())} />
      </ModalCard>
    );
  }
}

const styles = StyleSheet.create({
  card: {padding: 20, gap: 16},
  text: {...s.fs_14, ...s.c_6, lineHeight: 23},
});
