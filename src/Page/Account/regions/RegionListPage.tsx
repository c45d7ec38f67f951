/*
 * Lists the regions page by page, with a search field on top and ways to add, edit and delete.
 * Typing fills `typed`; a pause or a submit copies it to `team_name`, which is the query the list
 * loads with. The rows and the add page all receive `reload` as their callback, so a change made
 * there is fetched again here.
 */
import {TriangleAlert} from 'lucide-react-native';
import {createRef} from 'react';
import {Text, View} from 'react-native';
import {ask} from '../../../api/ask';
import {BottomActionBar} from '../../../Component/BottomActionBar';
import {NavBar} from '../../../Component/NavBar';
import Page from '../../../Component/Page';
import {PagedList} from '../../../Component/PagedList';
import {SearchField} from '../../../Component/SearchField';
import {PushToPage} from '../../../navigation';
import * as s from '../../../style';
import {deleteQuestion} from '../staff/deleteQuestion';
import {RegionRow} from './RegionRow';
import type {RegionRecord} from './region';

/** Places that are looked after together, each with its employees. */
export default class RegionListPage extends Page<object, {typed: string; team_name: string}> {
  /**
   * `typed` follows the keystrokes, `team_name` is the search in force. Keeping them apart spares
   * a request for each letter.
   */
  state = {typed: '', team_name: ''};
  private list = createRef<PagedList<RegionRecord>>();
  /**
   * Cancels the waiting search. It starts as an empty function so that the first keystroke can
   * call it unchecked.
   */
  private forget = () => {};

  private load = (page: number, limit: number, team_name: string) =>
    ask('sub_account_team_list', {page, limit, team_name});
  private reload = () => this.list.current?.reload();

  private type = (typed: string) => {
    this.setState({typed});
    // Drops the timer of the previous key: "ab" typed quickly gives one search, for "ab".
    this.forget();
    this.forget = this.after(0.5, this.search);
  };
  private search = () => {
    // A submit can come while a timer still waits; without this the list would refresh twice.
    this.forget();
    // The updater reads the newest `typed`, and the refresh waits for the callback, when the list
    // already has the new `query`.
    this.setState(
      ({typed}) => ({team_name: typed}),
      () => this.list.current?.refresh(),
    );
  };

  private _delData = ({team_id, team_name}: RegionRecord) =>
    void this.write({
      path: 'sub_account_team_del',
      about: team_name,
      params: {team_id},
      question: deleteQuestion(team_name, true),
      says: '操作成功',
      fails: '操作失败',
      reload: this.reload,
      // A refused deletion reloads too, since the row on screen may no longer match the server.
      refused: () => void this.reload(),
    });
  private row = (region: RegionRecord) => <RegionRow data={region} callback={this.reload} delData={this._delData} />;

  render() {
    // `stored` is given only while `team_name` is empty, so the key stands for the unfiltered list
    // and not for a search result.
    const {typed, team_name} = this.state;
    return (
      <View style={[s.flex1, s.bgc_bg]}>
        <NavBar title="区域管理" />
        <View style={[s.flexRow, s.bgc_w, s.ph_12, s.pv_8]}>
          <SearchField value={typed} onChange={this.type} onSubmit={this.search} placeholder="请输入区域名称" />
        </View>
        <View style={[s.flexRow, s.gap_4, s.ph_12, s.pv_8, {backgroundColor: '#FFF6E8'}]}>
          <TriangleAlert size={14} color="#B07A1E" style={{marginTop: 2}} />
          <Text style={[s.flex1, s.fs_12, {color: '#B07A1E', lineHeight: 18}]}>
            区域划分: 可设置多个地区进行统一管理，例如: 华北区、东北区
          </Text>
        </View>
        <PagedList
          ref={this.list}
          load={this.load}
          query={team_name}
          stored={team_name ? undefined : 'sub_account_team_list'}
          keyOf={({team_id}) => team_id}
          renderRow={this.row}
          contentStyle={{paddingTop: 12}}
        />
        <BottomActionBar
          data={[{name: '添加区域', callback: () => PushToPage('RegionAddPage', {callback: this.reload})}]}
        />
      </View>
    );
  }
}
