/*
 * Puts a bar of menus above a list of lessons: category, order and, where asked for, a switch for
 * lessons not yet studied. The bar owns only the categories, which it reads after mounting; the
 * choices belong to the parent and come in as `value`. A tap reports just the field that changed,
 * and the parent has to merge it with the rest.
 */
import {ToggleLeft, ToggleRight} from 'lucide-react-native';
import type {ReactNode} from 'react';
import {type DropDown, DropDownBar, type DropDownOption} from '../../../Component/DropDownBar';
import {Living} from '../../../Component/Living';
import {needLogin} from '../../../navigation';
import * as s from '../../../style';
import {categoryOptions} from '../teaching/categories';
import type {LessonChoice} from './api';

const sorts: DropDownOption[] = [
  {value: '0', label: '默认'},
  {value: '1', label: '最新'},
  {value: '2', label: '最热'},
];

interface Props {
  value: LessonChoice;
  /**
   * Gets one field at a time, so a parent that replaced its whole value with this would lose the
   * other choices.
   */
  onChange: (change: LessonChoice) => void;
  /** Offers to leave out what one has studied. */
  isShowSwitch?: boolean;
  /** The lessons that the choices are about. */
  children?: ReactNode;
}

/** Choices above the lessons that a florist or an organisation shows. A choice tapped again is given up. */
export class HyTeacherLessonFilterBar extends Living<Props, {categories: DropDownOption[]}> {
  /**
   * Empty until the read is done; the category menu is there from the start, but without options.
   */
  state: {categories: DropDownOption[]} = {categories: []};

  async componentDidMount() {
    this.setState({categories: await this.latest('categories', categoryOptions())});
  }

  private menu = (title: string, field: 'category_id' | 'sort', options: DropDownOption[]): DropDown => ({
    title,
    options,
    value: this.props.value[field],
    clears: true,
    // A choice given up is sent as a key holding undefined, not as an empty object. Merging {sort:
    // undefined} over {sort: '1'} clears the order, whereas {} would leave it at '1'.
    onChange: (code, isGivenUp) => this.props.onChange({[field]: isGivenUp ? undefined : code}),
    style: {flex: 1, paddingHorizontal: 1},
  });
  /**
   * An entry without options: it acts at once when pressed and shows its state by the mark.
   */
  private get switch(): DropDown {
    const isOn = this.props.value.not_learn === '1';
    const Mark = isOn ? ToggleRight : ToggleLeft;
    return {
      title: '仅展示未学',
      isOn,
      mark: <Mark size={22} color={isOn ? this.theme.color : s.color9} />,
      // Without a login nothing changes, as what one has studied is known only for a member. The
      // first press turns undefined into '1', the next gives '0'; the field does not go back to
      // undefined.
      onPress: () => needLogin() && this.props.onChange({not_learn: isOn ? '0' : '1'}),
      style: {flex: 1, paddingHorizontal: 1},
    };
  }

  render() {
    const {isShowSwitch, children} = this.props;
    return (
      <DropDownBar
        menus={[
          this.menu('课程分类', 'category_id', this.state.categories),
          this.menu('排序', 'sort', sorts),
          ...(isShowSwitch ? [this.switch] : []),
        ]}
      >
        {children}
      </DropDownBar>
    );
  }
}
