/*
 * Draws one finding of the diagnosis as a line of text with a spinner, tick or cross, and supplies
 * the small link used beside it. The state alone picks both the word and the icon.
 */
import {CircleCheck, CircleX} from 'lucide-react-native';
import {ActivityIndicator, StyleSheet, Text, View} from 'react-native';
import {Touch} from '../../../Component/Touch';
import * as s from '../../../style';
import {PermissionCheckState} from './diagnosis';

const {CHECKING, ENABLE, DISABLE, ERROR} = PermissionCheckState;
const words = {[CHECKING]: '检测中', [ENABLE]: '是', [ERROR]: '检测失败', [DISABLE]: '否'};
/**
 * Replaces two words and keeps the others, so ENABLE reads 正常 for a network row and 是 elsewhere.
 */
const networkWords = {...words, [ENABLE]: '正常', [ERROR]: '错误'};

interface Props {
  name: string;
  state: PermissionCheckState;
  isNetwork?: boolean;
  /** What can be done about a no. */
  action?: string;
  /**
   * Reached only through the link, which needs both DISABLE and an `action`. An ERROR row shows
   * the cross without a link, because a failed check does not say that the right is missing.
   */
  onPress?: () => void;
}

/** One question of the diagnosis with its answer. */
export const DiagnosisRow = ({name, state, isNetwork, action, onPress}: Props) => (
  <View style={styles.row}>
    <Text style={[s.fs_14, s.c_3, {flexShrink: 1}]}>
      {name}：{(isNetwork ? networkWords : words)[state]}
    </Text>
    {state === CHECKING ? (
      <ActivityIndicator size="small" color={s.color9} />
    ) : state === ENABLE ? (
      <CircleCheck size={16} color="#2BA471" />
    ) : (
      <CircleX size={16} color={s.colorTheme} />
    )}
    {state === DISABLE && !!action && <LinkText text={`${action} >`} onPress={onPress} />}
  </View>
);

/**
 * The `hitSlop` widens the touch area beyond the short text.
 */
export const LinkText = ({text, onPress}: {text: string; onPress?: () => void}) => (
  <Touch onPress={onPress} hitSlop={8}>
    <Text style={[s.fs_14, {color: s.colorLink}]}>{text}</Text>
  </Touch>
);

const styles = StyleSheet.create({row: {...s.flexRow, ...s.aCenter, gap: 8, minHeight: 36}});
