/*
 * Shows the shop's violations and its rewards on two tabs, each a paged list with its own request.
 * The tab and the chosen dates live in the page's state, and the dates limit the violations alone.
 * A choice of dates changes the state, the state goes to the list as its query, and the loader
 * reads the same state when it asks for a page. Both the tab bar and the pager report to the one
 * `index`, so they stay in step.
 */
import {ChevronDown, X} from 'lucide-react-native';
import {StyleSheet, Text, View} from 'react-native';
import {ask} from '../../../api/ask';
import {NavBar} from '../../../Component/NavBar';
import Page from '../../../Component/Page';
import {PagedList} from '../../../Component/PagedList';
import {TabPages} from '../../../Component/TabPages';
import {Touch} from '../../../Component/Touch';
import {PushToPage} from '../../../navigation';
import {chooseDays, type Days} from '../../../services/days';
import * as s from '../../../style';
import {ViolationRecordRow, type VioRecord} from './ViolationRecordRow';

/**
 * `index` is a position in `titles`; `days` is null while no dates limit the list.
 */
interface State {
  index: number;
  days: Days | null;
}
/**
 * The order matters, since `page` draws the rewards at index 1. The tab bar uses the texts as keys
 * too, so they must differ.
 */
const titles = ['违规记录', '奖励记录'];
/**
 * A record does not say which kind it is, so each list fixes it here. Being made once, these
 * functions stay the same through every render.
 */
const violationRow = (record: VioRecord) => <ViolationRecordRow record={record} type={0} />;
const rewardRow = (record: VioRecord) => <ViolationRecordRow record={record} type={1} />;

/** What the platform has taken from the shop and what it has credited. */
export default class ViolistPage extends Page<{callback?: () => void}, State> {
  state: State = {index: 0, days: null};

  componentDidMount() {
    // The opener shows the number of unread violations, so it reads it again.
    this.atEnd(() => this.call('callback'));
  }

  /**
   * Takes the dates from the state when it is called, so a request after a new choice carries the
   * new ones. Without dates both go out as empty strings.
   */
  private violations = (page: number, pagesize: number) => {
    const {start: start_time = '', end: end_time = ''} = this.state.days ?? {};
    return ask('violation/violation_list', {page, pagesize, start_time, end_time});
  };
  /**
   * Sends no dates: the filter bar belongs to the violations page.
   */
  private rewards = (page: number, pagesize: number) => ask('violation/reward_list', {page, pagesize});
  /**
   * The old dates stay in force until the chooser has answered.
   */
  private choose = async () => this.setState({days: await this.latest('days', chooseDays())});

  /**
   * Index 1 gives the rewards, anything else the violations with their filter bar. Violations are
   * keyed by `id`, rewards get no key.
   */
  private page = (index: number) => {
    const {days} = this.state;
    if (index === 1)
      return (
        <PagedList keyOf={() => undefined} load={this.rewards} renderRow={rewardRow} isLive emptyText="暂无奖励记录" />
      );
    return (
      <View style={s.flex1}>
        <View style={[s.flexRow, s.aCenter, s.between, s.bgc_w, styles.filter]}>
          <Text style={[s.fs_13, s.c_6]}>{days ? `${days.start} 至 ${days.end}` : '全部记录'}</Text>
          <View style={[s.flexRow, s.aCenter, s.gap_12]}>
            {days && (
              <Touch label="清除日期" hitSlop={10} onPress={() => this.setState({days: null})}>
                <X size={14} color={s.color9} />
              </Touch>
            )}
            <Touch style={[s.flexRow, s.aCenter, s.gap_4]} hitSlop={10} onPress={this.choose}>
              <Text style={[s.fs_13, s.c_3]}>选择日期</Text>
              <ChevronDown size={13} color={s.color6} />
            </Touch>
          </View>
        </View>
        <PagedList
          keyOf={({id}) => id}
          load={this.violations}
          query={days}
          renderRow={violationRow}
          isLive
          emptyText="暂无违规记录"
        />
      </View>
    );
  };

  /**
   * `this.page` is the same function at each render and so cannot show that the dates changed;
   * `days` goes along as `turn`.
   */
  render() {
    const {index, days} = this.state;
    return (
      <View style={[s.flex1, s.bgc_bg]}>
        <NavBar
          title="违规查询"
          showRightTouch
          rightText="举报"
          rightAction={() => PushToPage('ViolationReportPage')}
        />
        <TabPages
          titles={titles}
          index={index}
          onChange={index => this.setState({index})}
          bar={<RecordTabs index={index} onChange={index => this.setState({index})} />}
          renderPage={this.page}
          turn={days}
        />
      </View>
    );
  }
}

/**
 * The selected tab has no handler, so `onChange` runs only for a change to the other one.
 */
const RecordTabs = ({index, onChange}: {index: number; onChange: (index: number) => void}) => (
  <View accessibilityRole="tablist" style={[s.flexRow, s.around, s.bgc_w, styles.tabs]}>
    {titles.map((title, at) => (
      <Touch
        key={title}
        role="tab"
        selected={at === index}
        style={[s.center, styles.tab]}
        onPress={at === index ? undefined : () => onChange(at)}
      >
        <Text style={[s.fs_15, s.c_3, at === index && s.fw_b]}>{title}</Text>
        {at === index && <View style={styles.line} />}
      </Touch>
    ))}
  </View>
);

/**
 * The line is placed absolutely, so marking a tab does not move its text.
 */
const styles = StyleSheet.create({
  tabs: {height: 45},
  tab: {height: 45, paddingHorizontal: 20},
  line: {position: 'absolute', bottom: 5, width: 20, height: 3, borderRadius: 2, backgroundColor: '#FF8A1F'},
  filter: {height: 45, paddingHorizontal: 16, borderTopWidth: 0.5, borderTopColor: s.colorLine},
});
