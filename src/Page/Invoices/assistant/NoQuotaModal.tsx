import {createRef} from 'react';
import {StyleSheet, Text} from 'react-native';
import {CommonAlertModal} from '../../../Component/CommonAlertModal';
import {Living} from '../../../Component/Living';
import {zq_teach_invoice} from '../../../host/settings';
import {WebViewType} from '../../../model/webPage';
import {PushToPage} from '../../../navigation';
import {callPhone} from '../../../services/phone';
import * as s from '../../../style';

const TAX_LINE = '12366';
const openGuide = () => PushToPage('WebViewPage', {url: zq_teach_invoice, type: WebViewType.Type_ShowStatusBar});

/** The tax office allows the shop no invoices yet. */
export class NoQuotaModal extends Living {
  private alert = createRef<CommonAlertModal>();

  _show = (): void => this.alert.current?._show();
  private read = () => {
    this.alert.current?._hide();
    openGuide();
  };

  render() {
    return (
      <CommonAlertModal
        ref={this.alert}
        contentTextAlign="left"
        okText="查看帮助文档"
        okCallback={openGuide}
        contentText={
          <Text>
            检测到您未申请发票额度，可以直接前往当地税务局办理，或者参考
            <Text accessibilityRole="link" onPress={this.read} style={styles.link}>
              《数电发票额度申请操作流程》
            </Text>
            在电脑上办理。{'\n'}
            如有疑问，请拨打税务服务热线：
            <Text accessibilityRole="link" onPress={() => void callPhone(TAX_LINE)} style={styles.link}>
              {TAX_LINE}
            </Text>
          </Text>
        }
      />
    );
  }
}

const styles = StyleSheet.create({link: {...s.c_t, textDecorationLine: 'underline'}});
