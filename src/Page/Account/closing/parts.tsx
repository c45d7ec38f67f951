/*
 * Draws the shared pieces of the pages that end an account and holds the longer texts they show.
 * The components keep no state and depend on their props alone. Both lists in `consequences` fit
 * the `points` of `ClosingPoints`, which adds the numbers itself, so the texts carry none.
 */
import type {LucideIcon} from 'lucide-react-native';
import type {ReactNode} from 'react';
import {StyleSheet, Text, View} from 'react-native';
import * as s from '../../../style';

interface HeadProps {
  Icon: LucideIcon;
  title: string;
  /**
   * An empty string counts as absent: `!!text` keeps it from landing bare in a View, where React
   * Native accepts strings only inside Text.
   */
  text?: string;
  /**
   * Has to be six-digit hex, because two alpha digits are appended for the circle: '#FF8800'
   * becomes '#FF88001A', about 10% opaque.
   */
  color?: string;
}
/** What a page of this flow says first. */
export const ClosingHead = ({Icon, title, text, color = '#FF8800'}: HeadProps) => (
  <View style={[s.aCenter, styles.head]}>
    <View style={[s.center, styles.icon, {backgroundColor: `${color}1A`}]}>
      <Icon size={30} color={color} />
    </View>
    <Text accessibilityRole="header" style={[s.fs_18, s.fw_m, s.c_3, s.ta_c]}>
      {title}
    </Text>
    {!!text && <Text style={[s.fs_14, s.c_6, s.ta_c, {lineHeight: 21}]}>{text}</Text>}
  </View>
);

/** A title with its grey line. */
export const ClosingFact = ({title, text}: {title: string; text: string}) => (
  <View style={[s.flex1, s.gap_4]}>
    <Text style={[s.fs_16, s.fw_b, s.c_3]}>{title}</Text>
    <Text style={[s.fs_13, s.c_6, {lineHeight: 20}]}>{text}</Text>
  </View>
);

/** Numbered points in grey. */
export const ClosingPoints = ({title, points}: {title: ReactNode; points: readonly string[]}) => (
  <View style={s.gap_8}>
    <Text style={[s.fs_14, s.fw_m, s.c_3]}>{title}</Text>
    {points.map((point, at) => (
      <Text key={at} style={[s.fs_13, s.c_6, {lineHeight: 20}]}>
        {at + 1}. {point}
      </Text>
    ))}
  </View>
);
/**
 * Spread into the middle of both lists, so these become points 3 to 5 of 6; a point added here
 * renumbers the last one in each.
 */
const common = [
  '您的账号在注销前，须结清与账号相关的所有资金事项。',
  '账号开通的增值服务，如优先抢单、发票开具助手、竞价霸榜、Zinquo学院会员等都将停止服务。',
  '在账号注销期间，如账号涉及投诉、国家机关调查、诉讼或仲裁，Zinquo有权自行终止注销，无需另行征得您的同意。',
];
/** What the end of an account means, before it is asked for and afterwards. */
export const consequences = {
  before: [
    '账号将无法登录和使用，您的联系人也无法通过该账号联系到您。',
    '账号的个人资料和历史信息（昵称、头像、二维码名片、消息记录、花商圈动态、图片、收藏等）都将无法找回。',
    ...common,
    '注销后您将无法再次注册和使用Zinquo的服务。注销账号不代表注销前的账号行为和相关责任得到豁免或减轻。',
  ],
  after: [
    '账号将无法登录和使用，您的好友也无法通过该账号联系到您。',
    '账号的个人资料和历史信息（昵称、头像、订单、合作店铺、消息记录、花商圈动态、图片、收藏等）都将无法找回。',
    ...common,
    '注销后您将无法再次注册和使用Zinquo的服务。',
  ],
};

/**
 * The radius is half of width and height, which makes the icon's background a circle.
 */
const styles = StyleSheet.create({
  head: {paddingVertical: 20, paddingHorizontal: 12, gap: 10},
  icon: {width: 60, height: 60, borderRadius: 30},
});
