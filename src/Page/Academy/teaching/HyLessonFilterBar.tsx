/*
 * Builds the row of drop-down filters above a list of lessons or collections. The type decides
 * which menus appear, unless the parent passes a shorter list. The chosen values live in the
 * parent: they come in through `value`, and a choice goes out through `onChange` with the name of
 * its field. Only the category options are held here, since they are loaded after mounting.
 */
import type {ReactNode} from 'react';
import {type DropDown, DropDownBar, type DropDownOption} from '../../../Component/DropDownBar';
import {Living} from '../../../Component/Living';
import type {ManageFilter} from './api';
import {categoryOptions} from './categories';

/** What a list of one's own holds: single lessons or collections. */
export const LessonItemType = {SingleClass: 1, CollectedClass: 2} as const;
export type LessonItemType = (typeof LessonItemType)[keyof typeof LessonItemType];

type Field = Exclude<keyof ManageFilter, 'keyword'>;
/** Undefined where nothing was chosen; '' is the choice of no limit. */
export type LessonChoice = Partial<Record<Field, string>>;

/**
 * Turns short pairs into options: ['已上架', '1'] becomes {label: '已上架', value: '1'}.
 */
const choices = (...options: [label: string, value: string][]): DropDownOption[] =>
  options.map(([label, value]) => ({label, value}));
/**
 * `satisfies` makes the compiler demand a menu for each filter field, so a field added to
 * `ManageFilter` fails to compile until it has one here. The category menu has no options yet
 * because they are loaded.
 */
const menus = {
  cate_id: {title: '课程分类'},
  lession_type: {
    title: '课程类型',
    options: choices(['不限', ''], ['免费课程', '1'], ['VIP课程', '2'], ['精品课程', '3']),
  },
  charge_model: {title: '付费模式', options: choices(['不限', ''], ['按课程收费', '1'], ['整套收费', '2'])},
  is_sale: {title: '上架情况', options: choices(['不限', ''], ['已上架', '1'], ['已下架', '2'])},
  filter_tab: {title: '默认排序', options: choices(['默认排序', ''], ['最新上传', '1'], ['播放最多', '2'])},
} satisfies Record<Field, Omit<DropDown, 'onChange'>>;
/**
 * The two types differ in one place: single lessons filter by lesson type, collections by how they
 * are charged.
 */
const bars: Record<LessonItemType, Field[]> = {
  [LessonItemType.SingleClass]: ['cate_id', 'lession_type', 'is_sale', 'filter_tab'],
  [LessonItemType.CollectedClass]: ['cate_id', 'charge_model', 'is_sale', 'filter_tab'],
};

interface Props {
  type: LessonItemType;
  /** Fewer choices than there are for the type. */
  fields?: readonly Field[];
  value: LessonChoice;
  onChange: (field: Field, code?: string) => void;
  /** The list that the choices are about. */
  children?: ReactNode;
}

/** Choices above the lessons that one runs. A choice tapped again is given up. */
export class HyLessonFilterBar extends Living<Props, {categories: DropDownOption[]}> {
  /**
   * Until the categories arrive, their menu has an empty list of options.
   */
  state: {categories: DropDownOption[]} = {categories: []};

  async componentDidMount() {
    this.setState({categories: await this.latest('categories', categoryOptions())});
  }

  /**
   * Later spreads override earlier ones, so the loaded options and the collection title must come
   * after the fixed menu. For other fields `isCategory` is false, and spreading false adds
   * nothing.
   */
  private menu = (field: Field): DropDown => {
    const {type, value, onChange} = this.props;
    const isCategory = field === 'cate_id';
    return {
      ...menus[field],
      ...(isCategory && {options: this.state.categories}),
      ...(isCategory && type === LessonItemType.CollectedClass && {title: '合集分类'}),
      value: value[field],
      clears: true,
      // A choice given up is passed on as undefined, which differs from '', the chosen option of
      // no limit.
      onChange: (code, isGivenUp) => onChange(field, isGivenUp ? undefined : code),
      style: {flex: 1, paddingHorizontal: 1},
    };
  };

  render() {
    const {type, fields = bars[type], children} = this.props;
    return (
      <DropDownBar closesFirst menus={fields.map(this.menu)}>
        {children}
      </DropDownBar>
    );
  }
}
