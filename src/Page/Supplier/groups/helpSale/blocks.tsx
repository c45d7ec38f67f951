/*
 * Draws the cards of the help-sale settings, each for one switch or one choice among options. None
 * of them keeps state: the present value comes in as `on` or `value`, and a press goes out through
 * `onChange`. The two cards with options share one list of radio rows. Through `frames` a caller
 * can wrap a single switch or row, which it knows by name.
 */
import type {ReactNode} from 'react';
import {StyleSheet, Text, View} from 'react-native';
import {RadioMark} from '../../../../Component/Choice';
import {FormCard} from '../../../../Component/forms';
import {Toggle} from '../../../../Component/Toggle';
import {Touch} from '../../../../Component/Touch';
import * as s from '../../../../style';
import {CommissionType, DistributionType} from '../records';

/** Puts a frame around what is explained; nothing where it is used. */
export type Frames = (name: string, block: ReactNode) => ReactNode;
/**
 * The default: gives back the block itself, so no extra view gets into the layout.
 */
export const plain: Frames = (_, block) => block;

const Note = ({text}: {text: string}) => <Text style={[s.fs_12, s.c_9, {lineHeight: 18}]}>{text}</Text>;

interface Switch {
  on: boolean;
  onChange: (on: boolean) => void;
  /**
   * Called with 'switch' for the main switch and with 'optional' for the one about leaving goods
   * out.
   */
  frames?: Frames;
}
/** Whether others help to sell at all. */
export const SwitchBox = ({on, onChange, frames = plain}: Switch) => (
  <FormCard>
    <View style={styles.box}>
      <View style={[s.flexRow, s.aCenter, s.between]}>
        <Title text="是否开启帮卖" />
        {frames('switch', <Toggle label="是否开启帮卖" on={on} onChange={onChange} />)}
      </View>
      <Note text="开启帮卖后，您可以通过设置佣金，激励更多用户帮忙售卖您的商品，从而提高店铺销量" />
    </View>
  </FormCard>
);
/**
 * Defined below `SwitchBox`, which works because it is read when that is drawn and not while the
 * module loads.
 */
const Title = ({text}: {text: string}) => <Text style={[s.fs_15, s.fw_m, s.c_3]}>{text}</Text>;

interface Option {
  /**
   * Goes to `onChange`, and serves as the key of the row and, as text, as its name for `frames`.
   */
  value: number;
  name: string;
  note: string;
}
interface Choice {
  /**
   * Compared with `===`, so it has to be a number: a '1' from the server would mark no option.
   * `settingsOf` converts it beforehand.
   */
  value: number;
  onChange: (value: number) => void;
  /**
   * Options are named by their value, so both modes and commissions come as '1' and '2'. Whoever
   * frames both cards has to tell them apart by giving each its own function.
   */
  frames?: Frames;
}
/**
 * The key sits on the outer view, so it holds whatever `frames` returns.
 */
const Options = ({options, value, onChange, frames = plain}: Choice & {options: readonly Option[]}) => (
  <>
    {options.map(option => (
      <View key={option.value}>
        {frames(
          String(option.value),
          <Touch
            role="radio"
            selected={option.value === value}
            quick
            label={option.name}
            onPress={() => onChange(option.value)}
            style={[s.flexRow, s.gap_8, s.pv_8]}
          >
            <RadioMark on={option.value === value} />
            <View style={[s.flex1, s.gap_4]}>
              <Text style={[s.fs_14, s.c_3]}>{option.name}</Text>
              <Note text={option.note} />
            </View>
          </Touch>,
        )}
      </View>
    ))}
  </>
);

/**
 * These values are stored as `distribution_type`, and Copy is the one that opens free pricing and
 * the choice of goods.
 */
const modes: Option[] = [
  {
    value: DistributionType.Share,
    name: '分享帮卖',
    note: '帮卖团长直接转发您的团购，对客户展示您的信息',
  },
  {
    value: DistributionType.Copy,
    name: '复制帮卖',
    note: '帮卖团长复制您的团购，对客户展示帮卖团长的信息，且支持帮卖团长自行定价',
  },
];
/** Under whose name others sell. */
export const ModeBox = (choice: Choice) => (
  <FormCard title="选择帮卖模式" hasBar>
    <View style={styles.options}>
      <Options options={modes} {...choice} />
    </View>
  </FormCard>
);

/**
 * `CommissionBox` filters these by mode: under Share only the fixed commission is left, under Copy
 * both. At a price of 20 and 5%, the seller gets 1 and the wholesaler 19. With a supply price of
 * 15 and a sale at 22, the wholesaler gets 15 and the seller 7.
 */
const commissions: Option[] = [
  {
    value: CommissionType.Fixed,
    name: '固定佣金',
    note: '您设置商品售价和佣金比例后，帮卖团长卖出商品\n您的收益=售价-佣金，帮卖团长获得相应佣金',
  },
  {
    value: CommissionType.Free,
    name: '自由定价',
    note: '您设置商品供货价后，帮卖团长自由设置售价，卖出商品后\n您的收益=供货价，帮卖团长收益=售价-供货价',
  },
];
/** What others have of it, with its figures below. Prices of their own are for those who sell under their own name. */
export const CommissionBox = ({mode, children, ...choice}: Choice & {mode: number; children?: ReactNode}) => (
  <FormCard title="选择佣金类型" hasBar>
    <View style={styles.options}>
      <Options
        options={commissions.filter(({value}) => mode === DistributionType.Copy || value === CommissionType.Fixed)}
        {...choice}
      />
    </View>
    {children}
  </FormCard>
);

/** Whether others may leave goods out. */
export const OptionalBox = ({on, onChange, frames = plain}: Switch) => (
  <FormCard title="选填项" hasBar>
    <View style={[s.flexRow, s.aCenter, s.between, {minHeight: 50}]}>
      <Text style={[s.flex1, s.fs_14, s.c_3]}>允许团长任选商品开团</Text>
      {frames('optional', <Toggle label="允许团长任选商品开团" on={on} onChange={onChange} />)}
    </View>
  </FormCard>
);

const styles = StyleSheet.create({
  box: {paddingVertical: 14, gap: 8},
  options: {paddingVertical: 6},
});
