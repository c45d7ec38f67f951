/*
 * Draws the product description as a fixed column of cards from the texts in content. Chapter
 * frames a titled card and Tile draws one icon with its text; the other pieces arrange themselves
 * around these two. Nothing here holds state or loads data, and the only action is the call to the
 * service number. Texts serve as React keys throughout, so they have to be unique within their
 * list.
 */
import {Headset, type LucideIcon} from 'lucide-react-native';
import type {ReactNode} from 'react';
import {Image, StyleSheet, Text, View} from 'react-native';
import {Gradient} from '../../../Component/Gradient';
import {Touch} from '../../../Component/Touch';
import {imageUrl} from '../../../host/images';
import {zq_service_phone} from '../../../host/settings';
import {callMobile} from '../../../services/phone';
import * as s from '../../../style';
import {abilities, comparison, guarantees, guidance, measures, parts, questions} from './content';

/** A part of the presentation, with its title over a short rule. */
const Chapter = ({title, children}: {title: string; children: ReactNode}) => (
  <View style={[s.card, s.mh_12, s.pv_16, s.gap_12]}>
    <View style={[s.aCenter, s.gap_4]}>
      <Text accessibilityRole="header" style={[s.fs_18, s.fw_b, s.c_3]}>
        {title}
      </Text>
      <Gradient colors={s.themeColors} style={styles.rule} />
    </View>
    {children}
  </View>
);
/**
 * The width is an equal share of the row: 3 columns give 33.3% each, so six tiles wrap into two
 * rows, and 4 columns give 25%. React Native counts the padding within that width, so it does not
 * push a tile onto the next line. The title is left out when absent or empty.
 */
const Tile = ({Icon, title, text, columns}: {Icon: LucideIcon; title?: string; text: string; columns: number}) => (
  <View style={[s.aCenter, s.gap_4, {width: `${100 / columns}%`, paddingHorizontal: 2}]}>
    <View style={[s.center, styles.icon]}>
      <Icon size={24} color={s.colorTheme} strokeWidth={1.8} />
    </View>
    {!!title && <Text style={[s.fs_15, s.fw_m, s.c_3]}>{title}</Text>}
    <Text style={[s.ta_c, s.c_6, styles.small]}>{text}</Text>
  </View>
);

/**
 * Object.entries keeps the order in which these text keys were written, so the first entry gets
 * the grey side (index 0 is falsy) and the second the theme colours. Swapping the entries in
 * content would swap the colours too. The VS layer covers both sides and ignores touches, so they
 * pass to what lies beneath.
 */
const Comparison = () => (
  <View style={[s.mh_12, s.flexRow, s.gap_8]}>
    {Object.entries(comparison).map(([name, lines], at) => (
      <Gradient key={name} colors={at ? s.themeColors : ['#8D8F96', '#6F7178']} angle={180} style={styles.side}>
        <Text style={[s.fs_15, s.fw_b, s.c_w, s.ta_c]}>{name}</Text>
        {lines.map(line => (
          <Text key={line} style={[s.fs_12, s.c_w, s.ta_c, styles.claim]}>
            {line}
          </Text>
        ))}
      </Gradient>
    ))}
    <View pointerEvents="none" style={[s.fill, s.center]}>
      <Text style={styles.versus}>VS</Text>
    </View>
  </View>
);

/**
 * Each row is keyed by the name in its first cell, so a row must not be empty. Rows 0, 2 and 4 are
 * tinted. In a row of two the second cell gets 1.25 of 2.25 parts, about 56% of the space after
 * the gap; a lone cell has flex 1 and fills the row. Long values shrink to fit their single line.
 */
const Measures = () => (
  <Chapter title="机身尺寸">
    <Image
      source={{uri: imageUrl('zq_printer/printer_white.png')}}
      accessibilityLabel="云打印机"
      resizeMode="contain"
      style={{height: 140}}
    />
    <Text style={[s.fs_14, s.fw_m, s.c_3]}>数据参数</Text>
    <View>
      {measures.map((row, at) => (
        <View key={row[0]![0]} style={[s.flexRow, styles.measure, at % 2 === 0 && s.bgc_bg]}>
          {row.map(([name, value], column) => (
            <Text
              key={name}
              numberOfLines={1}
              adjustsFontSizeToFit
              style={[s.c_6, styles.small, {flex: column ? 1.25 : 1}]}
            >
              <Text style={[s.fw_b, s.c_3]}>{name}</Text>
              {value}
            </Text>
          ))}
        </View>
      ))}
    </View>
  </Chapter>
);

/**
 * The number shown and the number called are the same setting, so they cannot differ.
 */
const Service = () => (
  <Chapter title="售后服务">
    <View style={[s.aCenter, s.gap_8]}>
      <Headset size={36} color={s.colorTheme} strokeWidth={1.6} />
      <Text style={[s.fs_15, s.fw_m, s.c_3]}>{'正品保障  专业服务'}</Text>
      <Touch onPress={() => void callMobile(zq_service_phone)} style={[s.center, s.minH]}>
        <Text style={[s.fs_15, s.c_3]}>
          客服热线：<Text style={[s.fw_m, s.c_t]}>{zq_service_phone}</Text>
        </Text>
      </Touch>
      <Text style={[s.fs_13, s.c_6]}>远程一对一全程指导</Text>
      <View style={[s.flexRow, s.gap_8]}>
        {guidance.map(name => (
          <Text key={name} style={[s.fs_12, s.c_t, styles.label]}>
            {name}
          </Text>
        ))}
      </View>
    </View>
  </Chapter>
);

/** All that the page says below its head. */
export const ProductSections = () => (
  <>
    <Comparison />
    <Chapter title="六大核心功能">
      <View style={[s.flexRow, s.flexWrap, {rowGap: 16}]}>
        {abilities.map(([Icon, text]) => (
          <Tile key={text} columns={3} {...{Icon, text}} />
        ))}
      </View>
    </Chapter>
    <Measures />
    <Chapter title="配件清单">
      <View style={s.flexRow}>
        {parts.map(([Icon, text]) => (
          <Tile key={text} columns={4} {...{Icon, text}} />
        ))}
      </View>
    </Chapter>
    <Service />
    <Chapter title="退换货/保修服务">
      <View style={s.flexRow}>
        {guarantees.map(([Icon, title, text]) => (
          <Tile key={text} columns={3} {...{Icon, title, text}} />
        ))}
      </View>
    </Chapter>
    <Chapter title="常见问题">
      {questions.map(([question, answer]) => (
        <View key={question}>
          <View style={[s.flexRow, s.aCenter, s.gap_8, s.border_b, {paddingBottom: 8}]}>
            <View style={styles.bar} />
            <Text style={[s.flex1, s.fs_15, s.fw_b, s.c_3]}>{question}</Text>
          </View>
          <Text style={[s.fs_13, s.c_6, s.mt_8, {lineHeight: 21}]}>{answer}</Text>
        </View>
      ))}
    </Chapter>
  </>
);

/**
 * A claim's minimum height of 52 is two lines of 18 plus padding of 8 above and below, so one-line
 * claims stand level with two-line ones across both sides. The VS mark is round because its width
 * and line height are 32 and its radius 16; hiding the overflow makes iOS clip a Text's background
 * to that radius.
 */
const styles = StyleSheet.create({
  rule: {width: 36, height: 4, borderRadius: 2},
  icon: {width: 48, height: 48, borderRadius: 24, backgroundColor: '#FFF1EE'},
  small: {fontSize: 12, lineHeight: 18},
  side: {...s.flex1, ...s.radius, gap: 10, paddingVertical: 16, paddingHorizontal: 8},
  claim: {lineHeight: 18, minHeight: 52, paddingVertical: 8, borderRadius: 8, backgroundColor: '#FFFFFF24'},
  versus: {
    ...s.fs_13,
    ...s.fw_b,
    ...s.c_t,
    ...s.bgc_w,
    ...s.ta_c,
    width: 32,
    lineHeight: 32,
    borderRadius: 16,
    overflow: 'hidden',
  },
  measure: {gap: 8, paddingHorizontal: 8, paddingVertical: 7},
  label: {paddingHorizontal: 10, lineHeight: 24, borderRadius: 12, backgroundColor: '#FFF1EE', overflow: 'hidden'},
  bar: {width: 4, height: 16, borderRadius: 2, backgroundColor: s.colorTheme},
});
