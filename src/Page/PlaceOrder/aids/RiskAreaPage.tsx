/*
 * Lists areas with their delivery difficulty, below one tile with a figure for each difficulty.
 * The area chooser and the level filter write to state; render turns that into the query of
 * PagedList, which fetches its pages through load. One answer feeds both parts: load hands it on
 * to the list and copies its three counts into state for the tiles. difficulties and colours are
 * matched by position, and position plus one is the number the platform uses.
 */
import {ChevronDown, CircleQuestionMark} from 'lucide-react-native';
import {createRef} from 'react';
import {ImageBackground, StyleSheet, Text, View} from 'react-native';
import {ask} from '../../../api/ask';
import {CityAreaChooser} from '../../../Component/CityAreaChooser';
import {difficulties, difficultyNotice} from '../../../Component/difficulty';
import {NavBar} from '../../../Component/NavBar';
import Page from '../../../Component/Page';
import {PagedList} from '../../../Component/PagedList';
import {Touch} from '../../../Component/Touch';
import {icon_back_white, ossImageUrl} from '../../../host/images';
import type {AreaChoice} from '../../../model/area';
import * as s from '../../../style';
import {figureIn} from '../../../util';
import type {PlaceOrderRoutes} from '../routes';
import {type Level, LevelFilter} from './LevelFilter';
import {RankCell} from './RankCell';

interface RiskArea {
  area_info?: string;
  type?: string | number;
}
interface Counts {
  type_1_num?: string | number;
  type_2_num?: string | number;
  type_3_num?: string | number;
}
interface State {
  provinceInfo: AreaChoice;
  cityInfo: AreaChoice;
  /** Nothing before a level was chosen. */
  deliveryDifficulty?: Level;
  /**
   * Unset until an answer arrives that is ok; a failed one leaves the last figures standing.
   */
  counts?: Counts;
}

/**
 * Text and background colour by position in difficulties. A further difficulty needs a pair here,
 * because colours[at]! in render relies on finding one.
 */
const colours = [
  ['#E4403A', '#FFE9E7'],
  ['#E9882B', '#FFF2E2'],
  ['#555555', '#F0F0F0'],
] as const;
/**
 * The entry for all comes first with its own code, so the code of a difficulty is its position in
 * difficulties plus one: the first gets '1', the second '2'. These codes go out as risk_type.
 */
const filters: Level[] = [
  {title: '全部难度', code: '0'},
  ...difficulties.map(({title}, at) => ({title: `配送难度${title}`, code: String(at + 1)})),
];
const EVERYWHERE = '全部地区';

/** Where orders pile up, so that flowers sold there may come late. */
export default class RiskAreaPage extends Page<PlaceOrderRoutes['RiskAreaPage'], State> {
  state: State = {provinceInfo: {}, cityInfo: {}};
  private areas = createRef<CityAreaChooser>();
  private filter = createRef<LevelFilter>();

  private load = async (page: number, size: number, query: Record<string, string>) => {
    const answer = await this.latest('areas', ask('index_new/get_risk_area', {...query, page, size: String(size)}));
    if (answer.ok) {
      // An ok answer without data still sets counts, with three undefined values, for which the
      // tiles fall back to 0.
      const {type_1_num, type_2_num, type_3_num} = answer.data ?? {};
      this.setState({counts: {type_1_num, type_2_num, type_3_num}});
    }
    return answer;
  };
  private drawRow = ({area_info, type}: RiskArea, {at}: {at: number}) => {
    // Turns the type into a position in colours and difficulties: '1' gives 0, '2' gives 1, and
    // '3', a missing or an unknown type gives 2. The result stays within 0 to 2, which the lookups
    // below rely on.
    const level = Number(type) === 1 || Number(type) === 2 ? Number(type) - 1 : 2;
    const [color, backgroundColor] = colours[level]!;
    return (
      <View style={[s.flexRow, s.aCenter, s.border_b, styles.row]}>
        <RankCell at={at} />
        <Text numberOfLines={2} style={[s.flex1, s.ta_c, s.fs_14, s.c_3]}>
          {area_info || '-'}
        </Text>
        <View style={styles.level}>
          <Text style={[s.fs_13, styles.badge, {color, backgroundColor}]}>{difficulties[level]!.title}</Text>
        </View>
      </View>
    );
  };

  render() {
    // Before a level is chosen, risk_type is '' and the bar shows the title for all. Choosing that
    // entry sends '0' instead; the arrow stays grey in both cases, since neither code is above 0.
    const {provinceInfo, cityInfo, deliveryDifficulty, counts} = this.state;
    // The narrowest name wins, so a chosen 杭州市 is shown without its 浙江省.
    const region = cityInfo.area_name || provinceInfo.area_name || EVERYWHERE;
    return (
      <View style={[s.flex1, s.bgc_bg]}>
        <ImageBackground source={{uri: ossImageUrl('riskAreaPage_bg.png')}} style={styles.head}>
          <NavBar
            title="配送困难地区"
            titleColor={s.colorW}
            leftSource={icon_back_white}
            backgroundColor={s.colorClear}
            lineColor={s.colorClear}
            rightContent={() => (
              <Touch
                onPress={() => void this.tell(difficultyNotice('数据说明'))}
                style={[s.flexRow, s.aCenter, {gap: 2, height: 44, paddingRight: 12}]}
              >
                <Text style={[s.fs_12, s.c_w]}>数据说明</Text>
                <CircleQuestionMark size={13} color={s.colorW} />
              </Touch>
            )}
          />
          <View style={[s.flexRow, s.gap_8, s.ph_12, s.pv_12]}>
            {difficulties.map(({title}, at) => (
              <View key={title} style={[s.flex1, s.center, s.bgc_w, s.radius, s.gap_4, {minHeight: 78}]}>
                <Text style={[s.fw_b, {fontSize: 24, color: colours[at]![0]}]}>
                  {figureIn(counts, all => all[`type_${at + 1}_num` as keyof Counts] ?? 0)}
                </Text>
                <Text style={[s.fs_12, s.c_6]}>
                  配送难度“<Text style={{color: colours[at]![0]}}>{title}</Text>”
                </Text>
              </View>
            ))}
          </View>
        </ImageBackground>
        <View style={styles.panel}>
          <View style={[s.flexRow, s.aCenter, s.border_b]}>
            {this.drawChoice(region, !!provinceInfo.area_id, () =>
              this.areas.current?.show({callback: this.chooseArea}),
            )}
            <View style={{width: 1, height: 16, backgroundColor: s.colorLine}} />
            {this.drawChoice(deliveryDifficulty?.title ?? filters[0]!.title, Number(deliveryDifficulty?.code) > 0, () =>
              this.filter.current?._show(),
            )}
          </View>
          <View style={[s.flexRow, s.aCenter, {height: 36}]}>
            <Text style={[s.fs_12, s.c_9, s.ta_c, {width: 60}]}>排名</Text>
            <Text style={[s.fs_12, s.c_9, s.ta_c, s.flex1]}>地区</Text>
            <Text style={[s.fs_12, s.c_9, s.ta_c, {width: 90}]}>难度等级</Text>
          </View>
          <PagedList
            load={this.load}
            size={30}
            silent
            query={{
              province_id: provinceInfo.area_id ?? '',
              city_id: cityInfo.area_id ?? '',
              risk_type: deliveryDifficulty?.code ?? '',
            }}
            keyOf={({area_info = '', type = ''}: RiskArea) => `${area_info} ${type}`}
            rowState={(_, at) => ({at})}
            renderRow={this.drawRow}
            emptyText="暂无配送困难地区"
          />
        </View>
        <CityAreaChooser ref={this.areas} isShowAll="1" isEndToCity="1" />
        <LevelFilter
          ref={this.filter}
          data={filters}
          callback={deliveryDifficulty => this.setState({deliveryDifficulty})}
        />
      </View>
    );
  }

  /**
   * No district is taken, as the chooser ends at the city. A level left out becomes an empty
   * object, whose missing area_id is sent as ''.
   */
  private chooseArea = (province: AreaChoice, city: AreaChoice) =>
    this.setState({provinceInfo: province ?? {}, cityInfo: city ?? {}});

  /**
   * One half of the bar above the list. isChosen affects just the colour of the arrow; the caller
   * has to pass the fitting text.
   */
  private drawChoice(text: string, isChosen: boolean, open: () => void) {
    return (
      <Touch onPress={open} style={[s.flex1, s.flexRow, s.center, s.gap_4, {height: 46}]}>
        <Text numberOfLines={1} style={[s.fs_14, s.c_3, {flexShrink: 1}]}>
          {text}
        </Text>
        <ChevronDown size={14} color={isChosen ? s.colorTheme : s.color9} />
      </Touch>
    );
  }
}

/**
 * The head has 22 of padding at its foot and the panel is pulled up by 14, so the rounded corners
 * lie over the picture while 8 remain free below the tiles' row.
 */
const styles = StyleSheet.create({
  head: {width: '100%', paddingBottom: 22, backgroundColor: '#EF5B45'},
  panel: {
    ...s.flex1,
    ...s.bgc_w,
    marginTop: -14,
    borderTopLeftRadius: 14,
    borderTopRightRadius: 14,
    overflow: 'hidden',
  },
  row: {minHeight: 50},
  level: {...s.center, width: 90},
  badge: {...s.ta_c, width: 40, lineHeight: 24, borderRadius: 4, overflow: 'hidden'},
});
