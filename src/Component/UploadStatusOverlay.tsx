import {CircleAlert} from 'lucide-react-native';
import {ActivityIndicator, StyleSheet, Text, View} from 'react-native';
import * as s from '../style';
import {Button} from './Button';
import {useTheme} from './theme';

/** A paper is on its way and being read, or the platform has turned it down. */
export const TYPE_UPLOAD = '1';
export const TYPE_AUDIT_FAIL = '2';

const kinds = {
  [TYPE_UPLOAD]: {
    title: '证件识别中',
    text: '正在上传并识别证件信息，请稍候',
    note: '网络较慢时可取消后重新上传',
    button: '取消',
  },
  [TYPE_AUDIT_FAIL]: {
    title: '审核未通过',
    text: '资料不清晰，请重新上传',
    note: '请按照上传规范重新提交资料',
    button: '重新上传',
  },
};

interface Props {
  isOpen: boolean;
  type: keyof typeof kinds;
  /** In place of the usual words, what the platform remarked for example. */
  content?: string;
  /** Its button was tapped; the owner closes the layer. */
  callback: () => void;
}

/** Lies over a whole form while a paper is read, or says why it was turned down. */
export const UploadStatusOverlay = ({isOpen, type, content, callback}: Props) => {
  const {color} = useTheme();
  if (!isOpen) return null;
  const {title, text, note, button} = kinds[type];
  return (
    <View style={[s.fill, s.center, styles.layer]} accessibilityViewIsModal>
      <View style={styles.card}>
        {type === TYPE_UPLOAD ? (
          <ActivityIndicator size="large" color={color} />
        ) : (
          <CircleAlert size={44} color={s.colorTheme} strokeWidth={1.6} />
        )}
        <Text accessibilityRole="header" style={[s.fs_18, s.fw_b, s.c_3]}>
          {title}
        </Text>
        <Text style={[s.fs_14, s.c_6, s.ta_c, {lineHeight: 22}]}>{content || text}</Text>
        <View style={styles.line} />
        <Text style={[s.fs_12, s.c_9, s.ta_c]}>{note}</Text>
        <Button text={button} onPress={callback} textStyle={s.fs_16} style={{alignSelf: 'stretch'}} />
      </View>
    </View>
  );
};

const styles = StyleSheet.create({
  layer: {backgroundColor: 'rgba(0,0,0,0.25)', zIndex: 100, elevation: 100},
  card: {...s.aCenter, ...s.bgc_w, width: s.SCREEN_WIDTH - 64, borderRadius: 12, padding: 20, gap: 12},
  line: {alignSelf: 'stretch', borderTopWidth: 1, borderStyle: 'dashed', borderColor: '#DDDDDD'},
});
