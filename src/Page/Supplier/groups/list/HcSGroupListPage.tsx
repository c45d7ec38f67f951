/*
 * Shows the wholesaler's group-buys in tabs, one list for each state, above a button that adds a
 * new one. The page keeps the index of the open tab and a reference to each mounted list. Turning
 * to a tab, or the callback of the page that adds a group-buy, has the open list read again.
 */
import {View} from 'react-native';
import {BottomActionBar} from '../../../../Component/BottomActionBar';
import {NavBar} from '../../../../Component/NavBar';
import Page from '../../../../Component/Page';
import {TabPages} from '../../../../Component/TabPages';
import {PushToPage} from '../../../../navigation';
import * as s from '../../../../style';
import {GroupListType} from '../records';
import {HcSGroupStatusList} from './HcSGroupStatusList';

/**
 * The place here is the index of the tab, of its list and of its entry in `lists`.
 */
const tabs = [
  {title: '进行中', type: GroupListType.UnderWay},
  {title: '未开始', type: GroupListType.NotStart},
  {title: '已结束', type: GroupListType.HadEnd},
  {title: '审核未通过', type: GroupListType.AuditFail},
];

/** A wholesaler's group-buys by state. */
export default class HcSGroupListPage extends Page<object, {index: number}> {
  state = {index: 0};
  /**
   * By tab index; an entry is absent or null while its list is not mounted.
   */
  private lists: (HcSGroupStatusList | null)[] = [];

  /**
   * Looks up the index when it is called. `turn` therefore runs it once `setState` is done;
   * earlier, it would refresh the list that is being left.
   */
  _refreshList = (): void => void this.lists[this.state.index]?.refresh();
  /** The clock and what was done in another list have moved some here. */
  private turn = (index: number) => this.setState({index}, this._refreshList);

  private renderList = (index: number) => (
    <HcSGroupStatusList
      ref={list => {
        // React passes null when the list goes away, which clears the entry.
        this.lists[index] = list;
      }}
      type={tabs[index]!.type}
    />
  );

  render() {
    return (
      <View style={[s.flex1, s.bgc_bg]}>
        <NavBar title="我的团购" lineColor={s.colorClear} />
        <TabPages
          titles={tabs.map(({title}) => title)}
          index={this.state.index}
          onChange={this.turn}
          isFixed={!s.isIOS()}
          renderPage={this.renderList}
        />
        <BottomActionBar
          data={[{name: '添加团购', callback: () => PushToPage('HcSCreatGroupPage', {callback: this._refreshList})}]}
        />
      </View>
    );
  }
}
