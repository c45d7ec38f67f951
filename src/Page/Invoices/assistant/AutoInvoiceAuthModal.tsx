/*
 * Shows the two steps that an ordered assistant still needs and leads to the web page for the one
 * that is due. The number of finished steps decides the ticks, the colours and the button
 * together, so they cannot contradict each other.
 */
import {CircleCheck} from 'lucide-react-native';
import {StyleSheet, Text, View} from 'react-native';
import {CommonAlertModal} from '../../../Component/CommonAlertModal';
import type {Answers} from '../../../Component/screen/Opened';
import {TEXT_INVOICE_HELPER} from '../../../model/names';
import * as s from '../../../style';
import {authoriseAssistant, verifyAssistant} from './pages';

/**
 * The order matters: a step counts as finished when its index is below `done`. With 1, the first
 * gets a tick, the second shows the number 2, and the button leads to verification.
 */
const steps = ['授权电子税务局账号', '完成开票人认证'];

/** What an ordered assistant still needs before it can issue invoices. */
export const AutoInvoiceAuthModal = ({done}: {done: number} & Answers) => (
  <CommonAlertModal
    title={`开通${TEXT_INVOICE_HELPER}`}
    cancelText="暂不开通"
    okText={done ? '立即认证' : '立即授权'}
    okCallback={done ? verifyAssistant : authoriseAssistant}
  >
    <View style={[s.gap_12, styles.steps]}>
      {steps.map((step, at) => (
        <View key={step} style={[s.flexRow, s.aCenter, s.gap_8]}>
          {at < done ? (
            <CircleCheck size={20} color="#12A205" />
          ) : (
            <Text style={[s.fs_12, s.fw_m, s.c_w, s.ta_c, styles.number]}>{at + 1}</Text>
          )}
          <Text style={[s.fs_14, at < done ? s.c_9 : s.c_3]}>{step}</Text>
        </View>
      ))}
    </View>
  </CommonAlertModal>
);

const styles = StyleSheet.create({
  steps: {paddingHorizontal: 28, paddingVertical: 12},
  number: {width: 20, lineHeight: 20, borderRadius: 10, backgroundColor: s.colorTheme, overflow: 'hidden'},
});
