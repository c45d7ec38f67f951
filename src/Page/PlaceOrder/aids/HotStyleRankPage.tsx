/*
 * Shows the ranking of ordered styles for one day and one area. The day is kept as text in state:
 * the picker and the two step buttons write it, and render reads it back into a date for the
 * picker and the query. The chosen area supplies both the label and the area_id. PagedList
 * receives day and area through its query prop and asks the platform with load; a tapped row opens
 * PriceTrendPage.
 */
import {ArrowDown, ArrowUp, ChevronDown, ChevronLeft, ChevronRight, Flame} from 'lucide-react-native';
import {createRef} from 'react';
import {ImageBackground, StyleSheet, Text, View} from 'react-native';
import {ask} from '../../../api/ask';
import {CityAreaChooser} from '../../../Component/CityAreaChooser';
import {DateTimePickerModal} from '../../../Component/DateTimePickerModal';
import {NavBar} from '../../../Component/NavBar';
import {useToday} from '../../../Component/orders/DeliveryWhen';
import Page from '../../../Component/Page';
import {PagedList} from '../../../Component/PagedList';
import {Touch} from '../../../Component/Touch';
import {ossImageUrl} from '../../../host/images';
import type {AreaChoice} from '../../../model/area';
import {PushToPage} from '../../../navigation';
import * as s from '../../../style';
import {dateYMD} from '../../../util';
import type {HotStyle} from '../api';
import type {PlaceOrderRoutes} from '../routes';
import {movedDay, readDay, timeTypeOf, writeDay} from './days';
import {RankCell} from './RankCell';

interface State {
  dateText: string;
  area: {province: AreaChoice; city: AreaChoice; district: AreaChoice};
}

const YEAR = 31_536_000_000;
const load = (_page: number, _size: number, query: {date: string; area_id: string}) =>
  ask('flower_get_hot_style_list', query);

/** A municipality is named once. */
function regionOf({province, city, district}: State['area']): string {
  // Without a province id no area counts as chosen, whatever names are set.
  if (!province.area_id) return '全国';
  const names = [city.area_name, district.area_name];
  // With equal province and city ids, 北京市 and 朝阳区 give 北京市朝阳区 without a second 北京市. Different ids
  // put the province in front, as in 浙江省杭州市西湖区. Levels that were not chosen have no name and are
  // filtered out, so a province alone yields just its own name.
  return (province.area_id === city.area_id ? names : [province.area_name, ...names]).filter(Boolean).join('');
}

/** What was ordered most on a day, and for how much. */
export default class HotStyleRankPage extends Page<PlaceOrderRoutes['HotStyleRankPage'], State> {
  state: State = {dateText: writeDay(new Date()), area: {province: {}, city: {}, district: {}}};
  private areas = createRef<CityAreaChooser>();
  /**
   * Fixed when the page is built, whereas chooseDay reads the upper limit anew at each opening of
   * the picker, so a page left open over midnight offers the new day there.
   */
  private earliest = new Date(Date.now() - YEAR);

  private chooseDay = async (defaultDate?: Date) => {
    const range = {minDate: this.earliest, maxDate: new Date()};
    const day = await this.dialog(DateTimePickerModal, {mode: 'date', defaultDate, ...range});
    if (day) this.setState({dateText: writeDay(day)});
  };
  private step = (by: number) => {
    // movedDay gives '' for a text it can't read as a day, and the state then stays as it was.
    // From 2027年1月31日 a step of 1 leads to 2027年2月1日.
    const dateText = movedDay(this.state.dateText, by);
    if (dateText) this.setState({dateText});
  };
  private drawRow = ({name, price, riseFall, type, newprice}: HotStyle, {at}: {at: number}) => {
    // type may come as a number or as text, so it is compared as text. '1' draws an upward arrow
    // in the theme colour, '2' a downward one in the other colour; a different value keeps that
    // other colour but gets no arrow.
    const rises = String(type) === '1';
    const colour = rises ? s.colorTheme : s.colorHcTheme;
    const Arrow = rises ? ArrowUp : String(type) === '2' ? ArrowDown : null;
    return (
      <Touch onPress={() => PushToPage('PriceTrendPage')} style={[s.flexRow, s.aCenter, s.border_b, {height: 50}]}>
        <RankCell at={at} />
        <Text numberOfLines={2} style={[s.flex1, s.fs_13, s.c_3, s.ph_8, {lineHeight: 18}]}>
          {name}
        </Text>
        <View style={[s.center, styles.price]}>
          <Text style={[s.fs_14, s.fw_m, s.c_3]}>￥{price || '-'}</Text>
          <View style={[s.flexRow, s.aCenter]}>
            <Text style={[s.fs_11, {color: colour}]}>￥{riseFall || '-'}</Text>
            {Arrow && <Arrow size={11} color={colour} />}
          </View>
        </View>
        <View style={[s.flexRow, s.center, styles.price]}>
          <Text style={[s.fs_13, s.c_6]}>￥{newprice || '-'}</Text>
          <ChevronRight size={13} color={s.color9} />
        </View>
      </Touch>
    );
  };

  render() {
    const {dateText, area} = this.state;
    // The query further down sends the narrowest id chosen: the district's, else the city's, else
    // the province's, and '' for the whole country.
    const {province, city, district} = area;
    const day = readDay(dateText);
    return (
      <View style={[s.flex1, s.bgc_bg]}>
        <ImageBackground source={{uri: ossImageUrl('hotStyleRankPage_bg.png')}} style={styles.head}>
          <NavBar title="热门款式下单排行" backgroundColor={s.colorClear} lineColor={s.colorClear} />
          <View style={[s.flexRow, s.aCenter, s.between, s.ph_12, {height: 60}]}>
            <Step text="前一天" by={-1} from={dateText} onPress={this.step} />
            <Touch onPress={() => void this.chooseDay(day)} style={[s.center, s.gap_4]}>
              <View style={[s.flexRow, s.aCenter, s.gap_4]}>
                <Text style={[s.fs_16, s.fw_m, s.c_3]}>{dateText}</Text>
                <ChevronDown size={14} color={s.color6} />
              </View>
              <Text style={[s.fs_11, s.c_6]}>榜单每小时更新一次</Text>
            </Touch>
            <Step text="后一天" by={1} from={dateText} onPress={this.step} />
          </View>
        </ImageBackground>
        <View style={styles.panel}>
          <View style={[s.flexRow, s.aCenter, s.between, s.ph_12, {height: 46}]}>
            <View style={[s.flexRow, s.aCenter, s.gap_4]}>
              <Flame size={17} color={s.colorTheme} />
              <Text style={[s.fs_15, s.fw_m, s.c_3]}>实时排行</Text>
            </View>
            <Touch
              onPress={() => this.areas.current?.show({callback: this.chooseArea})}
              style={[s.flexRow, s.aCenter, s.gap_4, s.minH, {maxWidth: '60%'}]}
            >
              <Text numberOfLines={1} style={[s.fs_13, s.c_6, {flexShrink: 1}]}>
                {regionOf(area)}
              </Text>
              <ChevronDown size={13} color={s.color9} />
            </Touch>
          </View>
          <View style={[s.flexRow, s.aCenter, {height: 32}]}>
            <Text style={[s.fs_12, s.c_9, s.ta_c, {width: 60}]}>排行</Text>
            <Text style={[s.fs_12, s.c_9, s.flex1, s.ph_8]}>款式</Text>
            <Text style={[s.fs_12, s.c_9, s.ta_c, styles.price]}>最新均价</Text>
            <Text style={[s.fs_12, s.c_9, s.ta_c, styles.price]}>上小时均价</Text>
          </View>
          <PagedList
            load={load}
            // The ranking comes whole.
            endsWith={() => true}
            silent
            query={{date: dateYMD(day), area_id: district.area_id || city.area_id || province.area_id || ''}}
            keyOf={({name = ''}: HotStyle) => name}
            rowState={(_, at) => ({at})}
            renderRow={this.drawRow}
            emptyText="暂无热门款式"
          />
        </View>
        <CityAreaChooser ref={this.areas} isShowAll="1" />
      </View>
    );
  }

  /**
   * Levels that the chooser leaves out become empty objects, because regionOf and render read
   * area_id from them without a check.
   */
  private chooseArea = (province: AreaChoice, city: AreaChoice, district: AreaChoice) =>
    this.setState({area: {province: province ?? {}, city: city ?? {}, district: district ?? {}}});
}

/** A day back or forward, between today's date of last year and today. */
const Step = ({text, by, from, onPress}: {text: string; by: 1 | -1; from: string; onPress: (by: number) => void}) => {
  // The result isn't used: the call makes the button draw again when the day changes. Otherwise
  // one that was disabled for today would stay so past midnight.
  useToday();
  // For timeTypeOf 1 is the day one year back and 2 is today, so going back stops at the first and
  // going forward at the second; the days between leave both buttons on.
  const isOver = timeTypeOf(from) === (by < 0 ? 1 : 2);
  return (
    <Touch
      quick
      disabled={isOver}
      onPress={() => onPress(by)}
      style={[s.flexRow, s.aCenter, s.minH, {opacity: isOver ? 0.7 : 1}]}
    >
      {by < 0 && <ChevronLeft size={15} color={s.color3} />}
      <Text style={[s.fs_13, isOver ? s.c_9 : s.c_3]}>{text}</Text>
      {by > 0 && <ChevronRight size={15} color={s.color3} />}
    </Touch>
  );
};

/**
 * The head is 230 high at a width of 375 and scales with the screen. The panel's negative margin
 * takes that height back and adds NavBarHeight + 68, so its top edge keeps the same distance from
 * the top of the head on any width. Of the 68, the row of day buttons takes 60 and 8 remain as a
 * gap.
 */
const styles = StyleSheet.create({
  head: {width: '100%', height: (s.SCREEN_WIDTH * 230) / 375, backgroundColor: '#FFDCD3'},
  panel: {
    ...s.flex1,
    ...s.bgc_w,
    marginTop: -(s.SCREEN_WIDTH * 230) / 375 + s.NavBarHeight + 68,
    borderTopLeftRadius: 14,
    borderTopRightRadius: 14,
    overflow: 'hidden',
  },
  price: {width: 86},
});
