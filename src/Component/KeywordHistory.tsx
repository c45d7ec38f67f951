/*
 * Draws earlier search words as rows of chips, folded to a few lines, with a mode for deleting
 * them. Each word is laid out twice: a hidden copy of the full list tells through `onLayout` which
 * line a word falls on, and the visible list shows only words whose `atLine` is within the limit.
 * That number is written onto the entries of `words` themselves, so the owner of the list sees it
 * too. Deletions go out through `words.keep`.
 */
import {ChevronDown, ChevronUp, Trash2, X} from 'lucide-react-native';
import {Component} from 'react';
import {type LayoutChangeEvent, StyleSheet, Text, View} from 'react-native';
import * as s from '../style';
import {type Keywords, MOST_LINES, type SearchHistoryKeyword} from './keywords';
import {Touch} from './Touch';
import {useTheme} from './theme';

interface Props {
  words: Pick<Keywords, 'list' | 'keep'>;
  onSearch: (keyword: string) => void;
}
interface State {
  isEdit: boolean;
  isMore: boolean;
}
/**
 * The line number in `measure` is worked out from these two, so the chip styles must go on using
 * them for height, top margin and nothing else vertical.
 */
const CHIP = 28;
const GAP = 10;
/** Before they are unfolded. */
const FEW_LINES = 3;

/** What was searched for before, to search again or to delete. */
export class KeywordHistory extends Component<Props, State> {
  state: State = {isEdit: false, isMore: false};

  /** Where a keyword lies when all are drawn; the next search keeps no more than fits. */
  private measure = (entry: SearchHistoryKeyword) => (event: LayoutChangeEvent) => {
    // Each chip has its gap above it, so the first line lies at y 10: (10 + 28) / 38 = 1. The
    // second lies at 48: 76 / 38 = 2. Rounding absorbs fractions of a pixel.
    const line = Math.round((event.nativeEvent.layout.y + CHIP) / (CHIP + GAP));
    if (line === entry.atLine) return;
    // React does not notice a change inside an entry, hence the forced redraw below; the check
    // above spares one when the line is the same.
    entry.atLine = line;
    this.forceUpdate();
  };

  /**
   * A tap on a chip searches for its word, or deletes the word while editing.
   */
  private press = (keyword: string) => {
    const {words, onSearch} = this.props;
    if (!this.state.isEdit) return onSearch(keyword);
    const rest = words.list.filter(({key}) => key !== keyword);
    // The card disappears with its last word but keeps its state; without this it would come back
    // in edit mode when there are words again.
    if (!rest.length) this.setState({isEdit: false});
    void words.keep(rest);
  };

  render() {
    const {isEdit, isMore} = this.state;
    const history = this.props.words.list.filter(({key}) => key);
    if (!history.length) return null;
    // Editing unfolds the list without touching `isMore`, so afterwards it is folded or unfolded
    // as before.
    const lines = isEdit || isMore ? MOST_LINES : FEW_LINES;
    const Arrow = isMore ? ChevronUp : ChevronDown;
    return (
      <View style={s.card}>
        <View style={[s.flexRow, s.aCenter, s.between, {minHeight: 32}]}>
          <Text accessibilityRole="header" style={[s.fs_16, s.fw_m, s.c_3]}>
            历史搜索
          </Text>
          {isEdit ? (
            <View style={[s.flexRow, {gap: 20}]}>
              <Word
                text="全部删除"
                onPress={() => {
                  this.setState({isEdit: false});
                  void this.props.words.keep([]);
                }}
              />
              <Word text="完成" onPress={() => this.setState({isEdit: false})} />
            </View>
          ) : (
            <Touch label="删除历史搜索" onPress={() => this.setState({isEdit: true})} hitSlop={12}>
              <Trash2 size={17} color={s.color6} />
            </Touch>
          )}
        </View>
        <View style={styles.measure} aria-hidden importantForAccessibility="no-hide-descendants">
          <View style={styles.chips}>
            {/* Browsers tell only of a new size: whatever moves up or down is drawn, and measured, anew. */}
            {history.map((entry, at) => (
              <View key={`${at}${entry.key}`} style={styles.chip} onLayout={this.measure(entry)}>
                <Keyword text={entry.key} />
              </View>
            ))}
          </View>
        </View>
        <View style={styles.chips}>
          {history
            .filter(({atLine}) => atLine <= lines)
            .map(({key}) => (
              <Touch key={key} quick={isEdit} onPress={() => this.press(key)} hitSlop={4} style={styles.chip}>
                <Keyword text={key} />
                {isEdit && <X size={12} color={s.color9} style={{marginLeft: 4}} />}
              </Touch>
            ))}
        </View>
        {!isEdit && history.some(({atLine}) => atLine > FEW_LINES) && (
          <Touch
            label={isMore ? '收起历史搜索' : '展开历史搜索'}
            onPress={() => this.setState({isMore: !isMore})}
            style={[s.center, {height: 36, marginBottom: -8}]}
          >
            <Arrow size={18} color={s.color9} />
          </Touch>
        )}
      </View>
    );
  }
}

/**
 * Used by the hidden and the visible chips alike, so that measured widths match. One line at most:
 * a long word is cut off and its chip keeps the fixed height.
 */
const Keyword = ({text}: {text: string}) => (
  <Text numberOfLines={1} style={[s.fs_13, s.c_3, {flexShrink: 1}]}>
    {text}
  </Text>
);
const Word = ({text, onPress}: {text: string; onPress: () => void}) => {
  const {c_t} = useTheme();
  return (
    <Touch onPress={onPress} hitSlop={10}>
      <Text style={[s.fs_13, c_t]}>{text}</Text>
    </Touch>
  );
};

const styles = StyleSheet.create({
  chips: {...s.flexRow, ...s.flexWrap, columnGap: GAP},
  chip: {
    ...s.flexRow,
    ...s.aCenter,
    height: CHIP,
    maxWidth: '100%',
    marginTop: GAP,
    paddingHorizontal: 12,
    borderRadius: CHIP / 2,
    backgroundColor: s.colorBg,
  },
  measure: {height: 0, overflow: 'hidden'},
});
