/*
 * Lets the viewer order the hall by one of three sorts and narrow it to one skill. The choices
 * live in this bar's state, and the owner hears of them through `callback`, with both values each
 * time. The skills are read once after mounting; until they arrive, or when there are none, only
 * the tabs show.
 */
import {StyleSheet, View} from 'react-native';
import {ask} from '../../../api/ask';
import {Chips} from '../../../Component/Chips';
import {Living} from '../../../Component/Living';
import {Tabs} from '../../../Component/Tabs';
import * as s from '../../../style';
import {recordsIn} from '../../../util';
import type {Skill} from '../profile/api';

export const FamousTeacherSort = {PLAY: '1', HOT: '2', COURSE: '3', GOOD: '4'} as const;
/**
 * The order matters: `state.sort` is an index into this list. The first entry is what the bar
 * shows at the start, and the page begins with the same code in its own state.
 */
const sorts: [code: string, title: string][] = [
  [FamousTeacherSort.PLAY, '播放最多'],
  [FamousTeacherSort.HOT, '最受欢迎'],
  [FamousTeacherSort.COURSE, '课程最多'],
];

interface Props {
  callback: (sort: string, categoryId?: string) => void;
}
interface State {
  /**
   * An index into `sorts`, not the code that goes to the server.
   */
  sort: number;
  /** Undefined until a category can be chosen. */
  category?: string;
  skills: Skill[];
}
/** How the famous florists are ordered, and what they must be good at. */
export class HyFamousTeacherFilterBar extends Living<Props, State> {
  state: State = {sort: 0, skills: []};

  async componentDidMount() {
    const {ok, data} = await this.latest('skills', ask('hy_lession_category_get_teacher_cate_list', {}, {waits: true}));
    const skills = ok ? recordsIn(data, 'category_id') : [];
    // The empty string selects "全部". The owner is not called here, since nothing has been narrowed
    // yet. After a failed read `category` stays undefined and the chips stay away.
    if (skills.length) this.setState({skills, category: ''});
  }
  /**
   * The callback waits until the state is set, so it reads the new value together with the one
   * left alone: with category "7" chosen, a tap on the second tab reports ("2", "7").
   */
  private choose = (change: Pick<State, 'sort'> | Pick<State, 'category'>) =>
    this.setState(change as State, () => this.props.callback(sorts[this.state.sort]![0], this.state.category));

  render() {
    const {sort, category, skills} = this.state;
    return (
      <View style={[s.bgc_w, styles.bar]}>
        <Tabs isEven tabs={sorts.map(([, title]) => title)} index={sort} onChange={at => this.choose({sort: at})} />
        {skills.length > 0 && (
          <Chips
            scrolls
            value={category}
            onChange={value => this.choose({category: value})}
            options={[
              {value: '', label: '全部'},
              ...skills.map(({category_id, name}) => ({value: String(category_id), label: name})),
            ]}
          />
        )}
      </View>
    );
  }
}

const styles = StyleSheet.create({
  bar: {paddingBottom: 6, borderTopLeftRadius: 16, borderTopRightRadius: 16, overflow: 'hidden'},
});
