/*
 * Draws one carrier's freight template as a card: its state in a ribbon, a block for each delivery
 * rule, and a row of buttons. tagOf and feeOf turn the numeric codes of a rule into words, and the
 * kind of template selects the buttons through actionsOf. The card changes nothing itself; a tap
 * hands the action and the template to onAction. Codes go through Number before they are tested,
 * because as text '0' would count as true.
 */
import {TriangleAlert} from 'lucide-react-native';
import {StyleSheet, Text, View} from 'react-native';
import {useTheme} from '../../../../Component/theme';
import * as s from '../../../../style';
import {recordsIn} from '../../../../util';
import {RowButton} from '../../goods/spec/RowButton';
import {type ListedFreightRule, type ListedFreightTemplate, LogisticsType} from '../records';

export const LogisticsActionType = {
  Recommend: 'Recommend',
  Modify: 'Modify',
  ActiveStatus: 'ActiveStatus',
  Delete: 'Delete',
} as const;
/**
 * Shares its name with the object above, so one import serves as value and as type. The union is
 * derived from the object: a new action there makes the compiler ask for its entry in labels.
 */
export type LogisticsActionType = (typeof LogisticsActionType)[keyof typeof LogisticsActionType];

/**
 * Also sets the order of the buttons. Flower templates can be recommended and disabled but have no
 * delete button; consumable ones can be changed or deleted.
 */
const actionsOf: Record<LogisticsType, LogisticsActionType[]> = {
  [LogisticsType.Flower]: ['Recommend', 'Modify', 'ActiveStatus'],
  [LogisticsType.Consumable]: ['Modify', 'Delete'],
};
/**
 * The text says what a tap will do, not what holds now: a recommended template offers '取消推荐', and
 * one with status 0 offers '开启'.
 */
const labels: Record<LogisticsActionType, (template: ListedFreightTemplate) => string> = {
  Recommend: ({is_recommend}) => (Number(is_recommend) ? '取消推荐' : '设置推荐'),
  Modify: () => '修改',
  ActiveStatus: ({status}) => (Number(status) ? '禁用' : '开启'),
  Delete: () => '删除',
};

/**
 * FREE belongs to exempt_type, the two constants below to valuation_type. FREE and BY_WEIGHT are
 * both 1 but are not interchangeable.
 */
const FREE = 1;
const BY_WEIGHT = 1;
const BY_PIECE = 2;

/** How freight is counted, or when it is free. */
function tagOf(rule: ListedFreightRule): string {
  const {exempt_type, exempt_goods_nums, exempt_goods_amount, valuation_type} = rule;
  // An exempt_type of 0 or none means there is no free shipping, so the tag names the way of
  // counting. Otherwise 1 is free without condition, 2 is free from a number of pieces, and other
  // values are free from an amount: type 2 with 5 pieces reads '满5件包邮'.
  if (!Number(exempt_type)) return Number(valuation_type) === BY_WEIGHT ? '按重量计价' : '按件数计价';
  if (Number(exempt_type) === FREE) return '无门槛包邮';
  return Number(exempt_type) === 2 ? `满${exempt_goods_nums || '0'}件包邮` : `满${exempt_goods_amount || '0.00'}元包邮`;
}
/**
 * Per piece there is a single price. By weight there is a first step and a repeated one: 3 kg for
 * 10 yuan, then 2 yuan for each further 1 kg. Missing numbers are shown as zero.
 */
const feeOf = (rule: ListedFreightRule): string =>
  Number(rule.valuation_type) === BY_PIECE
    ? `${rule.carton_one_price || '0'}元/件`
    : `首重${rule.first_weight || '0'}公斤${rule.first_weight_price || '0.00'}元；每增加${rule.every_weight || '0'}公斤，增加运费${rule.every_weight_price || '0.00'}元。`;

const Line = ({label, text}: {label: string; text?: string}) => (
  <View style={[s.flexRow, s.gap_8]}>
    <Text style={[s.fs_13, s.c_6, styles.text]}>{label}</Text>
    <Text numberOfLines={2} style={[s.flex1, s.fs_13, s.c_3, styles.text]}>
      {text}
    </Text>
  </View>
);
/**
 * A rule that is free without condition shows neither fee nor carton size. One that is free from a
 * threshold (exempt_type above 1) still shows its fee, with a warning, because that fee applies
 * below the threshold. The tag background appends two hex digits for opacity to color, which works
 * for a colour in #RRGGBB form.
 */
const Rule = ({rule}: {rule: ListedFreightRule}) => {
  const {color, c_t} = useTheme();
  const isFree = Number(rule.exempt_type) === FREE;
  return (
    <View style={styles.rule}>
      <View style={[s.flexRow, s.aCenter, s.between]}>
        <Text style={[s.fs_13, s.c_9]}>运送到</Text>
        <Text style={[s.fs_12, styles.tag, c_t, {backgroundColor: `${color}14`}]}>{tagOf(rule)}</Text>
      </View>
      <Text numberOfLines={2} style={[s.fs_14, s.c_3, {lineHeight: 21}]}>
        {rule.area_ids}。
      </Text>
      {Number(rule.exempt_type) > FREE && (
        <View style={[s.flexRow, s.aCenter, s.gap_4]}>
          <TriangleAlert size={13} color={s.colorWarn} />
          <Text style={[s.fs_12, {color: s.colorWarn}]}>
            未达到包邮门槛时{Number(rule.valuation_type) === BY_WEIGHT ? '按重量' : '按件数'}计算
          </Text>
        </View>
      )}
      {!isFree && Number(rule.valuation_type) === BY_PIECE && <Line label="纸箱尺寸" text={rule.carton_data} />}
      {!isFree && <Line label="运费" text={feeOf(rule)} />}
    </View>
  );
};

interface Props {
  data: ListedFreightTemplate;
  /**
   * Has to be the kind that data belongs to, since it alone decides which buttons appear.
   */
  type: LogisticsType;
  onAction: (type: LogisticsActionType, template: ListedFreightTemplate) => void;
}

/** A carrier's rules, and what can be done with them. */
export const HcSFreightTemplateCard = ({data, type, onAction}: Props) => {
  // A missing status counts as disabled. Being disabled goes before being recommended: a template
  // that is both gets the red ribbon '已禁用'.
  const isOff = !Number(data.status);
  return (
    <View style={styles.card}>
      <View style={[s.flexRow, s.aCenter, s.between]}>
        <Text numberOfLines={1} style={[s.flex1, s.fs_16, s.fw_b, s.c_3]}>
          {data.logistics_company}
        </Text>
        {(isOff || !!Number(data.is_recommend)) && (
          <Text style={[s.fs_12, s.c_w, styles.ribbon, {backgroundColor: isOff ? '#E0393C' : s.colorHcTheme}]}>
            {isOff ? '已禁用' : '已推荐'}
          </Text>
        )}
      </View>
      {recordsIn(data.child).map((rule, at) => (
        <Rule key={at} rule={rule} />
      ))}
      <View style={[s.flexRow, s.flexWrap, s.jEnd, s.gap_8, styles.rule]}>
        {actionsOf[type].map(action => (
          <RowButton
            key={action}
            text={labels[action](data)}
            label={`${labels[action](data)}${data.logistics_company}`}
            muted={action === 'Delete'}
            onPress={() => onAction(action, data)}
          />
        ))}
      </View>
    </View>
  );
};

/**
 * The card's padding of 12 and the ribbon's margins of -12 belong together, as they bring the
 * ribbon to the card's edge. The hidden overflow of the card then cuts it to the corner.
 */
const styles = StyleSheet.create({
  card: {...s.bgc_w, ...s.radius, marginHorizontal: 12, marginTop: 12, padding: 12, gap: 10, overflow: 'hidden'},
  rule: {...s.br_t, paddingTop: 10, gap: 6},
  text: {lineHeight: 19},
  tag: {lineHeight: 20, paddingHorizontal: 8, borderRadius: 4, overflow: 'hidden'},
  // In the card's corner.
  ribbon: {
    marginTop: -12,
    marginRight: -12,
    lineHeight: 24,
    paddingHorizontal: 12,
    borderBottomLeftRadius: 10,
    overflow: 'hidden',
  },
});
