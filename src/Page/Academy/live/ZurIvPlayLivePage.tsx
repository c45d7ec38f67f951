/*
 * Puts four lists of live classes behind tabs, with a link to the viewing history in the bar. Tabs
 * and TabPages share the index in state and both report changes to turn, so a tap and a change of
 * page take the same path. The filter chips show on the recordings tab only.
 */
import {createRef} from 'react';
import {Chips} from '../../../Component/Chips';
import Page from '../../../Component/Page';
import {TabPages} from '../../../Component/TabPages';
import {Tabs} from '../../../Component/Tabs';
import {needLogin, PushToPage} from '../../../navigation';
import * as s from '../../../style';
import type {AcademyRoutes} from '../routes';
import {ZavazaZerPlayLiveType} from './api';
import {HyLiveList} from './HyLiveList';
import {LiveFrame} from './LiveFrame';

/**
 * Must stand in the order of ZavazaZerPlayLiveType, since a tab finds its type by position alone.
 */
const tabs = [{label_name: '我的预约'}, {label_name: '正在直播'}, {label_name: '直播预告'}, {label_name: '直播回放'}];
const titles = tabs.map(({label_name}) => label_name);
/**
 * Gives [1, 2, 3, 4], the order of declaration, so tab 0 asks for type 1 and PLAYBACKS becomes 3.
 */
const types = Object.values(ZavazaZerPlayLiveType);
const PLAYBACKS = types.indexOf(ZavazaZerPlayLiveType.PLAYBACK);
const filters = [
  {value: '', label: '全部'},
  {value: '1', label: '精选'},
];

/** The live classes: reserved ones, those on air, announced and recorded ones. */
export default class ZurIvPlayLivePage extends Page<
  AcademyRoutes['ZurIvPlayLivePage'],
  {index: number; filter: string}
> {
  /**
   * Accepts the route's index as number or text: '2' opens the third tab. A missing one becomes
   * NaN and 7 has no title, so both open the first.
   */
  state = {index: titles[Number(this.params.index)] ? Number(this.params.index) : 0, filter: ''};
  private reserved = createRef<HyLiveList>();

  private turn = (index: number) => {
    this.setState({index});
    // Only the reserved classes are read again on each turn to their tab. The ref may still be
    // empty, and then nothing happens.
    if (!index) this.reserved.current?._refreshData();
  };
  /**
   * The filter stays in state when another tab is shown, but the other lists get ''. Only the
   * first one is given the ref that turn uses.
   */
  private drawTab = (index: number) => (
    <HyLiveList
      ref={index ? undefined : this.reserved}
      type={types[index]!}
      filter={index === PLAYBACKS ? this.state.filter : ''}
    />
  );

  render() {
    const {index, filter} = this.state;
    return (
      <LiveFrame
        title="直播课堂"
        rightText="浏览记录"
        rightAction={() => needLogin() && PushToPage('ZurIvPlayLiveHistoryPage')}
      >
        <TabPages
          titles={titles}
          index={index}
          onChange={this.turn}
          bar={
            <>
              <Tabs isEven tabs={titles} index={index} onChange={this.turn} style={s.bgc_w} />
              {index === PLAYBACKS && (
                <Chips
                  options={filters}
                  value={filter}
                  onChange={value => this.setState({filter: value})}
                  style={{paddingHorizontal: 12, paddingTop: 10}}
                />
              )}
            </>
          }
          renderPage={this.drawTab}
          turn={filter}
        />
      </LiveFrame>
    );
  }
}
