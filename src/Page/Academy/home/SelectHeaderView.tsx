/*
 * Puts the choice of subject, fee and order above a list that is passed in as children. The choice
 * is not kept here: value comes from the parent, and each pick goes back through onChange as a
 * complete new filter. The only state is the list of subjects, read after mounting and again
 * whenever the parent calls read through a ref. Subjects are offered twice, in the scrolling row
 * and in the first menu's panel, and both set the same category_id.
 */
import {createRef, type ReactNode} from 'react';
import {View} from 'react-native';
import {Chips} from '../../../Component/Chips';
import {DropDownBar} from '../../../Component/DropDownBar';
import {Living} from '../../../Component/Living';
import * as s from '../../../style';
import {lessonCategories} from '../teaching/categories';
import type {LessonCategory} from './api';

/** What a list of lessons shows; '0' is everything. */
export interface LessonFilter {
  category_id: string;
  sort: string;
  lession_type: string;
}
/**
 * Picks are laid over a copy, so this shared object is not changed by them.
 */
export const NO_FILTER: LessonFilter = {category_id: '0', sort: '0', lession_type: '0'};

const sorts = [
  {value: '0', label: '默认排序'},
  {value: '2', label: '最新上传'},
  {value: '3', label: '播放最多'},
];
const fees = [
  {value: '0', label: '全部课程'},
  {value: '1', label: '免费课程'},
  {value: '2', label: 'VIP课程'},
  {value: '3', label: '精品课程'},
];

interface Props {
  value: LessonFilter;
  onChange: (value: LessonFilter) => void;
  /** Runs when a menu was opened or closed. */
  onToggle?: (isOpen: boolean) => void;
  /** The list that the menus drop over. */
  children: ReactNode;
}

/** Chooses lessons by their subject, their fee and in which order. */
export class SelectHeaderView extends Living<Props, {categories: LessonCategory[]}> {
  state = {categories: [] as LessonCategory[]};
  private bar = createRef<DropDownBar>();

  componentDidMount() {
    this.readAlways(this.read);
  }
  /** What could be read before stays. */
  read = async (): Promise<void> => {
    // gone is tested after the wait because the component may have left the screen in the
    // meantime. An empty array still counts as an answer and replaces the subjects; only a missing
    // one leaves them alone.
    const categories = await lessonCategories();
    if (categories && !this.gone) this.setState({categories});
  };

  render() {
    const {value, onChange, onToggle, children} = this.props;
    // Lays one change over the present filter, so the other fields survive: picking sort '2' on
    // category '5' and fee '1' gives '5', '2' and '1'. It builds on the value of this render, so
    // the parent has to pass the new filter back before the next pick.
    const choose = (change: Partial<LessonFilter>) => onChange({...value, ...change});
    // Ids are turned into text because the filter compares as text: 7 becomes '7'. The first
    // option is added here and carries the '0' that NO_FILTER starts with, so it is the one chosen
    // at first, even before the subjects have been read.
    const categories = [
      {value: '0', label: '全部'},
      ...this.state.categories.map(({category_id, name = ''}) => ({
        value: String(category_id),
        label: name,
      })),
    ];
    const chooseCategory = (category_id: string) => choose({category_id});
    return (
      <View style={s.flex1}>
        <View style={[s.bgc_w, {paddingTop: 10}]}>
          <Chips scrolls options={categories} value={value.category_id} onChange={chooseCategory} />
        </View>
        <DropDownBar
          ref={this.bar}
          onToggle={onToggle}
          menus={[
            {
              title: '全部分类',
              // This menu draws its own content instead of giving options, so it has to close
              // itself. That happens before the subject is passed on to the parent.
              panel: close => (
                <View style={s.p_12}>
                  <Chips
                    columns={4}
                    options={categories}
                    value={value.category_id}
                    repeats
                    onChange={category_id => {
                      close();
                      chooseCategory(category_id);
                    }}
                  />
                </View>
              ),
            },
            {title: '默认排序', options: sorts, value: value.sort, onChange: sort => choose({sort})},
            {
              title: '全部课程',
              options: fees,
              value: value.lession_type,
              onChange: lession_type => choose({lession_type}),
            },
          ]}
        >
          {children}
        </DropDownBar>
      </View>
    );
  }
}
