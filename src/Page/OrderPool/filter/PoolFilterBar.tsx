/*
 * Three menus stand above the pool's list: the place opens the area sheet, while kind and order
 * drop down their options. Nothing is stored here; the current choices come in as props and new
 * ones go out through the callbacks, so the owner must pass the changed index or area back for the
 * bar to show it.
 */
import {MapPin} from 'lucide-react-native';
import {Component, createRef, type ReactNode} from 'react';
import {View} from 'react-native';
import {DropDownBar} from '../../../Component/DropDownBar';
import {AppIsLogin, isVerified} from '../../../globals';
import * as s from '../../../style';
import type {PoolOption} from '../codes';
import type {PoolArea, PoolAreaFilter} from '../records';
import {PoolAreaChooser} from './PoolAreaChooser';

interface Props {
  /** Null: everywhere. */
  areaInfo: PoolAreaFilter | null;
  typeItemArr: readonly PoolOption[];
  typeItemIndex: number;
  sortItemArr: readonly PoolOption[];
  sortItemIndex: number;
  chooseAreaCallback: (province?: PoolArea, city?: PoolArea, districts?: PoolArea[]) => void;
  chooseTypeCallback: (option: PoolOption) => void;
  chooseSortCallback: (option: PoolOption) => void;
  toRealNameAuth?: () => void;
  /** What the menus drop over. */
  children: ReactNode;
}

/**
 * Turns pool options into a menu, with `sort` as the value. It must be unique within a list, since
 * `onChange` takes the first option that matches. An index outside the list gives an empty title
 * and no chosen value.
 */
const menuOf = (options: readonly PoolOption[], index: number, choose: (option: PoolOption) => void) => ({
  title: options[index]?.title ?? '',
  options: options.map(({sort, title}) => ({value: sort, label: title})),
  value: options[index]?.sort,
  onChange: (value: string) => choose(options.find(({sort}) => sort === value)!),
});

/** Where, what kind, in which order: the choices above the pool, with the list below them. */
export class PoolFilterBar extends Component<Props> {
  private area = createRef<PoolAreaChooser>();

  render() {
    const {areaInfo, typeItemArr, typeItemIndex, sortItemArr, sortItemIndex, toRealNameAuth, children} = this.props;
    // For a logged-in member without verification, picking an order calls `toRealNameAuth` instead
    // and leaves the sorting as it is. Guests, and bars without that callback, go on to
    // `chooseSortCallback`.
    const unverified = AppIsLogin && !isVerified();
    // The server sorts for members who are not verified yet.
    const chooseSort = unverified && toRealNameAuth ? toRealNameAuth : this.props.chooseSortCallback;
    return (
      <View style={s.flex1}>
        <DropDownBar
          menus={[
            {
              title: areaInfo?.area_names || '全国',
              label: `选择地区，${areaInfo?.area_names || '全国'}`,
              icon: <MapPin size={15} color={s.colorTheme} />,
              onPress: () => this.area.current?._show(),
              style: [s.flex1, {justifyContent: 'flex-start'}],
            },
            menuOf(typeItemArr, typeItemIndex, this.props.chooseTypeCallback),
            menuOf(sortItemArr, sortItemIndex, chooseSort),
          ]}
        >
          {children}
        </DropDownBar>
        <PoolAreaChooser ref={this.area} callback={this.props.chooseAreaCallback} />
      </View>
    );
  }
}
