import {StyleSheet, Text, View} from 'react-native';
import type {Answer} from '../../api/ask';
import * as s from '../../style';
import {recordsIn} from '../../util';
import {Chips} from '../Chips';
import {Living} from '../Living';
import {LineChart, type TrendPoint} from './LineChart';

/** A figure whose course can be shown. */
export interface TrendKind {
  /** The server's name for it. */
  type: string;
  title: string;
  unit: string;
}
interface Props {
  kinds: readonly TrendKind[];
  load: (type: string) => Promise<Answer<TrendPoint[]>>;
  /** Loads the courses of all kinds together; else each when it is chosen. */
  loadsAll?: boolean;
  height?: number;
  /** Stands before the unit; else the figure's own title does. */
  unitTitle?: string;
  /** The area below the line is filled too. */
  isFilled?: boolean;
}
interface State {
  kind: string;
  courses: Record<string, TrendPoint[]>;
}

/** The course of one figure in a line, with chips for the others. */
export class TrendChart extends Living<Props, State> {
  state: State = {kind: this.props.kinds[0]?.type ?? '', courses: {}};

  /** Loads anew, for another period perhaps: the other kinds' courses are out of date. */
  _getData = (): Promise<void> => {
    const {kind, courses} = this.state;
    if (!this.props.loadsAll) this.setState({courses: {[kind]: courses[kind] ?? []}});
    return this.load();
  };
  /** A failure leaves what is drawn. */
  private load = async (): Promise<void> => {
    const {kinds, load, loadsAll} = this.props;
    const types = loadsAll ? kinds.map(({type}) => type) : [this.state.kind];
    const answers = await this.latest('course', Promise.all(types.map(load)));
    const fresh = answers.flatMap((answer, at) => (answer.ok ? [[types[at]!, recordsIn(answer.data)]] : []));
    this.setState(({courses}) => ({courses: {...courses, ...Object.fromEntries(fresh)}}));
  };

  private choose = (kind: string) =>
    this.setState({kind}, () => {
      if (!this.props.loadsAll) void this.load();
    });

  render() {
    const {kinds, height = 180, isFilled, unitTitle} = this.props;
    const {kind, courses} = this.state;
    const {title = '', unit = ''} = kinds.find(({type}) => type === kind) ?? {};
    const points = courses[kind] ?? [];
    return (
      <View>
        {kinds.length > 1 && (
          <Chips
            scrolls
            value={kind}
            onChange={this.choose}
            options={kinds.map(each => ({value: each.type, label: each.title}))}
          />
        )}
        <Text style={[s.fs_12, s.c_9, styles.unit]}>
          {unitTitle ?? title}：{unit}
        </Text>
        {points.length ? (
          <LineChart points={points} title={title} unit={unit} height={height} isFilled={isFilled} />
        ) : null}
      </View>
    );
  }
}

const styles = StyleSheet.create({unit: {paddingHorizontal: 12, paddingVertical: 8}});
