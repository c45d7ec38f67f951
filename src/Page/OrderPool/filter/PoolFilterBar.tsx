import {ChevronDown, MapPin} from 'lucide-react-native';
import {Component, createRef, type ReactNode} from 'react';
import {StyleSheet, Text, View} from 'react-native';
import {Touch} from '../../../Component/Touch';
import {AppIsLogin, isVerified} from '../../../globals';
import * as s from '../../../style';
import type {PoolOption} from '../codes';
import type {PoolArea, PoolAreaFilter} from '../records';
import {PoolAreaChooser} from './PoolAreaChooser';
import {PoolDropDownMenu} from './PoolDropDownMenu';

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
type Menu = 'type' | 'sort';

/** Where, what kind, in which order: the choices above the pool, with the list below them. */
export class PoolFilterBar extends Component<Props, {open?: Menu}> {
  state: {open?: Menu} = {};
  private area = createRef<PoolAreaChooser>();
  private menus = {
    type: createRef<PoolDropDownMenu<PoolOption>>(),
    sort: createRef<PoolDropDownMenu<PoolOption>>(),
  };

  private toggle = (menu: Menu) => {
    const other = menu === 'type' ? 'sort' : 'type';
    this.menus[other].current?._hide();
    const own = this.menus[menu].current;
    if (own?.isShown) return own._hide();
    this.setState({open: menu});
    own?._show();
  };
  private closed = (menu: Menu) => this.setState(({open}) => ({open: open === menu ? undefined : open}));

  private chooseArea = () => {
    for (const menu of Object.values(this.menus)) menu.current?._hide();
    this.area.current?._show();
  };

  private chip(menu: Menu, option: PoolOption | undefined) {
    const open = this.state.open === menu;
    const colour = open ? s.colorTheme : undefined;
    return (
      <Touch quick onPress={() => this.toggle(menu)} style={[s.flexRow, s.aCenter, s.gap_4, styles.chip]}>
        <Text style={[s.fs_13, s.c_3, colour && {color: colour}]}>{option?.title}</Text>
        <ChevronDown size={14} color={colour ?? s.color9} style={open && {transform: [{rotate: '180deg'}]}} />
      </Touch>
    );
  }

  render() {
    const {areaInfo, typeItemArr, typeItemIndex, sortItemArr, sortItemIndex, toRealNameAuth, children} = this.props;
    const unverified = AppIsLogin && !isVerified();
    return (
      <View style={s.flex1}>
        <View style={[s.flexRow, s.aCenter, s.bgc_w, s.ph_12, styles.bar]}>
          <Touch
            label="选择地区"
            onPress={this.chooseArea}
            style={[s.flexRow, s.aCenter, s.flex1, s.gap_4, styles.chip]}
          >
            <MapPin size={15} color={s.colorTheme} />
            <Text numberOfLines={1} style={[s.fs_14, s.fw_m, s.c_3, {flexShrink: 1}]}>
              {areaInfo?.area_names || '全国'}
            </Text>
            <ChevronDown size={14} color={s.color9} />
          </Touch>
          {this.chip('type', typeItemArr[typeItemIndex])}
          {this.chip('sort', sortItemArr[sortItemIndex])}
        </View>
        <View style={s.flex1}>
          {children}
          <PoolDropDownMenu
            ref={this.menus.type}
            data={typeItemArr}
            index={typeItemIndex}
            callback={this.props.chooseTypeCallback}
            hideCallback={() => this.closed('type')}
          />
          <PoolDropDownMenu
            ref={this.menus.sort}
            data={sortItemArr}
            index={sortItemIndex}
            // The server sorts for members who are not verified yet.
            callback={unverified && toRealNameAuth ? toRealNameAuth : this.props.chooseSortCallback}
            hideCallback={() => this.closed('sort')}
          />
        </View>
        <PoolAreaChooser ref={this.area} callback={this.props.chooseAreaCallback} />
      </View>
    );
  }
}

const styles = StyleSheet.create({
  bar: {height: 44, zIndex: 30},
  chip: {height: 44, paddingHorizontal: 6},
});
