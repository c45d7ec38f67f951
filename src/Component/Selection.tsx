import {StyleSheet, Text, View} from 'react-native';
import {toast} from '../host/toast';
import * as s from '../style';
import {Button} from './Button';
import {Choice} from './Choice';
import {useTheme} from './theme';

/** What a row shows of the selection. */
export interface Mark {
  /** Rows can be ticked now. */
  isChoosing: boolean;
  isSelect: boolean;
}

interface Options<Row> {
  /** What is sent for a row; a reloaded row keeps its tick by it. */
  idOf: (row: Row) => string | number | undefined;
  /** Draws the screen again: `() => this.forceUpdate()`. */
  onChange: () => void;
  /** Whether the row can be ticked; all of them when absent. */
  allows?: (row: Row) => boolean;
  /** Said when the row that was tapped can't be ticked. */
  refuses?: string;
}

/** The ticks in a list. Hand it to its `PagedList` as `selection`; rows that are no longer listed lose their tick. */
export class Selection<Row> {
  isChoosing = false;
  private ids: string[] = [];
  private rows: readonly Row[] = [];

  constructor(private options: Options<Row>) {}

  private idOf = (row: Row) => String(this.options.idOf(row) ?? '');
  private allowed = () => this.rows.filter(row => this.options.allows?.(row) ?? true);

  /** The ticked rows, in the order of choosing. */
  get chosen(): Row[] {
    const listed = new Map(this.rows.map(row => [this.idOf(row), row]));
    return this.ids.flatMap(id => listed.get(id) ?? []);
  }
  get count(): number {
    return this.ids.length;
  }
  get isAll(): boolean {
    return this.count > 0 && this.count === this.allowed().length;
  }

  /** Begins or ends the choosing; no row is ticked afterwards. */
  start = () => this.turn(true);
  end = () => this.turn(false);
  private turn(isChoosing: boolean) {
    if (isChoosing === this.isChoosing && !this.count) return;
    this.isChoosing = isChoosing;
    this.ids = [];
    this.options.onChange();
  }

  toggle = (row: Row) => {
    const id = this.idOf(row);
    if (this.ids.includes(id)) this.ids = this.ids.filter(other => other !== id);
    else if (this.options.allows?.(row) ?? true) this.ids = [...this.ids, id];
    else if (this.options.refuses) toast(this.options.refuses);
    this.options.onChange();
  };
  toggleAll = () => {
    this.ids = this.isAll ? [] : this.allowed().map(this.idOf);
    this.options.onChange();
  };

  /** What the row shows. */
  of = (row: Row): Mark => ({
    isChoosing: this.isChoosing,
    isSelect: this.isChoosing && this.ids.includes(this.idOf(row)),
  });

  /** The list shows other rows now. */
  listed = (rows: readonly Row[]) => {
    if (rows === this.rows) return;
    this.rows = rows;
    if (!this.isChoosing) return;
    const present = new Set(this.allowed().map(this.idOf));
    this.ids = this.ids.filter(id => present.has(id));
    this.options.onChange();
  };
}

interface Props<Row> {
  selection: Selection<Row>;
  /** What the button does with the ticked rows; several names make several buttons. */
  action: string | readonly string[];
  onAction: (rows: Row[], action: string) => void;
  /** Said when nothing is ticked. */
  none?: string;
  /** Ends the choosing, for screens that have no other place for that. */
  onCancel?: () => void;
  /** It stands above the main tabs instead of at the foot of the screen. */
  isInTab?: boolean;
  /** Once all are ticked, its words offer to take the ticks away; always so with several buttons. */
  offersNone?: boolean;
}

/** Stands below a list while rows are chosen: all of them, how many, and what to do with them. */
export function SelectionBar<Row>(props: Props<Row>) {
  const {selection, action, onAction, none = '请先选择', onCancel, isInTab, offersNone} = props;
  const {c_t} = useTheme();
  const {isChoosing, isAll, count, toggleAll, chosen} = selection;
  if (!isChoosing) return null;
  return (
    <View
      style={[
        s.flexRow,
        s.aCenter,
        s.gap_8,
        s.bgc_w,
        s.br_t,
        styles.bar,
        !isInTab && {paddingBottom: 8 + s.BottomInset},
      ]}
    >
      {onCancel && <Button text="取消" look="grey" onPress={onCancel} />}
      <Choice
        text={(onCancel || offersNone || typeof action !== 'string') && isAll ? '取消全选' : '全选'}
        on={isAll}
        onPress={toggleAll}
        size={20}
      />
      {!onCancel && (
        <Text numberOfLines={1} maxFontSizeMultiplier={1} style={[s.fs_14, s.c_6, s.flex1]}>
          已选
          <Text maxFontSizeMultiplier={1} style={[c_t, s.fw_m]}>
            {count}
          </Text>
          个
        </Text>
      )}
      {[action].flat().map(name => (
        <Button
          key={name}
          text={onCancel && count ? `${name}(${count})` : name}
          onPress={() => (count ? onAction(chosen, name) : toast(none))}
          style={onCancel && s.flex1}
        />
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  bar: {paddingHorizontal: 12, paddingVertical: 8},
});
