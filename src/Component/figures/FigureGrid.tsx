import {ArrowDown, ArrowUp, CircleHelp} from 'lucide-react-native';
import {StyleSheet, Text, View} from 'react-native';
import * as s from '../../style';
import {Touch} from '../Touch';
import {TwoColumns} from './TwoColumns';

/** A figure with its change since the period before, both as the server wrote them. */
export interface StatisticFigure {
  title: string;
  /** "单", "元" or "%". */
  unit?: string;
  /** Absent while it is not known. */
  value?: string;
  otherValue: string;
  /** What the figure means. */
  desc?: string;
}

interface ChangeProps {
  /** Signed; 0 and what is no number mean that nothing has changed. */
  change: string | undefined;
  lead: string;
  sign?: string;
  colors?: {rise: string; fall: string};
  color?: string;
}
const usual = {rise: s.colorTheme, fall: s.colorHcTheme};

/** Up or down since the period before, and by how much. */
export const FigureChange = ({change, lead, sign = '', colors = usual, color = s.color9}: ChangeProps) => {
  const number = Number(change) || 0;
  const tone = number < 0 ? colors.fall : colors.rise;
  const Arrow = number < 0 ? ArrowDown : ArrowUp;
  return (
    <View style={[s.flexRow, s.aCenter]}>
      <Text style={[s.fs_12, {color}]}>
        {lead}
        {number ? '' : '持平'}
      </Text>
      {number !== 0 && (
        <>
          <Arrow size={12} color={tone} />
          <Text style={[s.fs_12, {color: tone}]}>
            {Math.abs(number)}
            {sign}
          </Text>
        </>
      )}
    </View>
  );
};

/** Keeps the place of the change while the figure is not known. */
export const NoChange = () => <Text style={s.fs_12}> </Text>;

interface Props {
  figures: readonly StatisticFigure[];
  /** Tells what a figure means. */
  explain: (figure: StatisticFigure) => void;
  /** Round the unit; "()" when absent. */
  brackets?: '（）';
}

/** Figures in two columns, with thin lines between them. */
export const FigureGrid = ({figures, explain, brackets}: Props) => {
  const [before, after] = brackets ?? '()';
  return (
    <TwoColumns>
      {figures.map(figure => {
        const {title, unit, value, otherValue, desc} = figure;
        return (
          <View key={title} style={styles.cell}>
            <Touch quick disabled={!desc} onPress={() => explain(figure)} style={[s.flexRow, s.aCenter, s.gap_4]}>
              <Text numberOfLines={1} style={[s.fs_12, s.c_6, {flexShrink: 1}]}>
                {title}
                {unit && `${before}${unit}${after}`}
              </Text>
              {!!desc && <CircleHelp size={12} color={s.color9} />}
            </Touch>
            <Text numberOfLines={1} adjustsFontSizeToFit style={styles.value}>
              {value ?? '--'}
            </Text>
            {value === undefined ? <NoChange /> : <FigureChange change={otherValue} lead="环比：" sign="%" />}
          </View>
        );
      })}
    </TwoColumns>
  );
};

const styles = StyleSheet.create({
  cell: {gap: 6, paddingHorizontal: 14, paddingVertical: 14},
  value: {...s.c_3, fontSize: 20, fontWeight: '700'},
});
