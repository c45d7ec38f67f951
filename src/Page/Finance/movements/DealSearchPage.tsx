/*
 * Joins a search field, a choice of kind and a list of movements. Both inputs go through `search`,
 * whose count is the list's `key`, so each search starts a new list.
 */
import {View} from 'react-native';
import Page from '../../../Component/Page';
import * as s from '../../../style';
import {DealSearchHeader} from './DealSearchHeader';
import {FinanceDetailList} from './FinanceDetailList';
import {KindRow} from './KindRow';

interface State {
  keyword: string;
  kind: string;
  /** Counts the searches: each has a list of its own. */
  turn: number;
}
/**
 * No balance card here, so the menu opens higher.
 */
const MENU_TOP = s.NavBarHeight + (s.isIOS() ? 44 : 0);

/** Finds the movements of an order by its number. */
export default class DealSearchPage extends Page<object, State> {
  state: State = {keyword: '', kind: '', turn: 0};

  /**
   * Merges the change, so a new keyword keeps the kind and the reverse. Repeating the same search
   * also loads again.
   */
  private search = (change: Partial<State>) => this.setState(state => ({...state, ...change, turn: state.turn + 1}));

  render() {
    const {keyword, kind, turn} = this.state;
    return (
      <View style={[s.flex1, s.bgc_bg]}>
        <DealSearchHeader placeholder="请输入订单号" callbackKeyword={text => this.search({keyword: text.trim()})} />
        <KindRow kind={kind} onChoose={chosen => this.search({kind: chosen})} menuTop={MENU_TOP} />
        <FinanceDetailList key={turn} type={kind} keyword={keyword} style={{marginTop: 10}} />
      </View>
    );
  }
}
