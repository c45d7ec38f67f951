/*
 * Explains that the shop has no invoice quota yet and where to get one. The button and the
 * underlined document title both answer true, leaving it to the caller to open the guide. The
 * hotline is dialled from here and gives no answer.
 */
import {Phone} from 'lucide-react-native';
import {StyleSheet, Text} from 'react-native';
import {CommonAlertModal} from '../../../Component/CommonAlertModal';
import type {Answers} from '../../../Component/screen/Opened';
import {callMobile} from '../../../services/phone';
import * as s from '../../../style';

/**
 * One value for both the text shown and the number dialled, so the two cannot differ.
 */
const TAX_LINE = '12366';

/** The tax office allows the shop no invoices yet: true to read how they are applied for. */
export const NoQuotaModal = ({answer}: Answers<true>) => (
  <CommonAlertModal
    contentTextAlign="left"
    okText="查看帮助文档"
    okCallback={() => answer(true)}
    contentText={
      <Text>
        检测到您未申请发票额度，可以直接前往当地税务局办理，或者参考
        <Text accessibilityRole="link" onPress={() => answer(true)} style={styles.link}>
          《数电发票额度申请操作流程》
        </Text>
        在电脑上办理。{'\n'}
        如有疑问，请拨打税务服务热线：{'\n'}
        <Text accessibilityRole="link" onPress={() => void callMobile(TAX_LINE)} style={styles.link}>
          <Phone size={14} color={s.colorTheme} />
          {`\u00a0${TAX_LINE}`}
        </Text>
      </Text>
    }
  />
);

const styles = StyleSheet.create({link: {...s.c_t, textDecorationLine: 'underline'}});
