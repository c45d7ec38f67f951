/*
 * Shows two overviews of a shop's business under one shared period control. The control reports a
 * new period or a reload to this page, which passes it through refs to whichever overviews are
 * mounted, the hidden one included. Once they have settled, the page tells the control to stop its
 * loading mark. The views keep the period and the data themselves; only the tab index is state
 * here.
 */
import {ArrowLeftRight} from 'lucide-react-native';
import {createRef} from 'react';
import {StyleSheet, Text, View} from 'react-native';
import {type DateType, StatisticDateSelect} from '../../../Component/figures/StatisticDateSelect';
import {NavBar} from '../../../Component/NavBar';
import Page from '../../../Component/Page';
import {TabPages} from '../../../Component/TabPages';
import {Tabs} from '../../../Component/Tabs';
import {Touch} from '../../../Component/Touch';
import {UserType} from '../../../model/userType';
import {PushToPage} from '../../../navigation';
import type {Period} from '../../../services/days';
import * as s from '../../../style';
import {BusinessOverviewView} from './BusinessOverviewView';
import type {OverviewView} from './OverviewView';
import {TransactionOverviewView} from './TransactionOverviewView';

/**
 * Used for the tab bar and for the pages, in the order that renderPage expects.
 */
const titles = ['经营概况', '交易概况'];

/** How a releasing shop's orders and money went over a period. */
export default class ReleaseDataStatisticPage extends Page<object, {index: number}> {
  state = {index: 0};
  /**
   * The refs let this page call the control and the views directly; each is null while its
   * component is not mounted.
   */
  private dates = createRef<StatisticDateSelect>();
  private business = createRef<BusinessOverviewView>();
  private trade = createRef<TransactionOverviewView>();

  /**
   * Loads both pages for the same period. The newest load stops the mark, also when a section was read again meanwhile,
   * for a chip or because the line is back.
   */
  private load = async (start: (view: OverviewView) => Promise<void>) => {
    // Read anew on each load, because a view may have been mounted or removed since the last one.
    const views = [this.business.current, this.trade.current];
    // An unmounted view yields null, which counts as settled at once. With allSettled a rejected
    // load neither hides the other view's outcome nor skips the line that stops the mark.
    await this.latest('load', Promise.allSettled(views.map(view => view && start(view))));
    this.dates.current?._stopAnimation();
  };
  /**
   * Each view stores the new days and drops its old figures before loading.
   */
  private choosePeriod = (type: DateType, days: Period) => this.load(view => view._reloadData(type, days));
  /**
   * Loads again for the days that each view already holds, leaving the old figures on screen
   * meanwhile.
   */
  private reload = () => this.load(view => view._getData());
  /**
   * Serves both the tab bar and the pages, which keeps the two on the same index.
   */
  private toPage = (index: number) => this.setState({index});

  /**
   * Index 0 is the business view and 1 the trade view. Attaching the refs here is what lets load
   * reach them.
   */
  private renderPage = (index: number) =>
    index ? <TransactionOverviewView ref={this.trade} /> : <BusinessOverviewView ref={this.business} />;

  render() {
    const {index} = this.state;
    return (
      <View style={[s.flex1, s.bgc_bg]}>
        <NavBar
          title="经营数据分析"
          lineColor={s.colorClear}
          rightContent={() => (
            <Touch
              onPress={() => PushToPage('DataStatisticTabPage', {type: UserType.RELEASE})}
              hitSlop={10}
              style={[s.flexRow, s.center, s.gap_4, styles.older]}
            >
              <Text style={[s.fs_11, s.c_6]}>切换至旧页面</Text>
              <ArrowLeftRight size={10} color={s.color6} />
            </Touch>
          )}
        />
        <TabPages
          titles={titles}
          index={index}
          onChange={this.toPage}
          isFixed={!s.isIOS()}
          bar={
            <>
              <Tabs isEven tabs={titles} index={index} onChange={this.toPage} textColor={s.color3} style={s.bgc_w} />
              <StatisticDateSelect ref={this.dates} callback={this.choosePeriod} reloadCallback={this.reload} />
            </>
          }
          renderPage={this.renderPage}
        />
      </View>
    );
  }
}

const styles = StyleSheet.create({
  older: {height: 24, marginRight: 8, paddingHorizontal: 8, borderRadius: 12, backgroundColor: '#F5F6FA'},
});
