/*
 * Gives one receiver address to the opener, either from a form or from a searchable list of saved
 * entries. The form's content is `address`, while `picked` is just the mark in the list; changing
 * tabs sets the mark back to the form's id. What the form began with stays in `before`, and
 * comparing the two tells whether there is unsaved work. The confirm button saves the form or
 * hands over the marked row, depending on the tab. A separate selection for deletion lives outside
 * the state and, while active, changes what a tap on a row does.
 */
import isEqual from 'fast-deep-equal';
import {createRef} from 'react';
import {View} from 'react-native';
import {ask} from '../../../api/ask';
import {BottomActionBar} from '../../../Component/BottomActionBar';
import {FormFrame} from '../../../Component/forms';
import {NavBar} from '../../../Component/NavBar';
import Page from '../../../Component/Page';
import {PagedList} from '../../../Component/PagedList';
import {SearchField} from '../../../Component/SearchField';
import {type Mark, Selection, SelectionBar} from '../../../Component/Selection';
import {TabPages} from '../../../Component/TabPages';
import {toast} from '../../../host/toast';
import {type ConsigneeAddress, isReceiverPhone} from '../../../model/address';
import {joinArea} from '../../../model/area';
import {PushToPage} from '../../../navigation';
import {readAddress} from '../../../services/addresses';
import {among, shows} from '../../../services/proof';
import * as s from '../../../style';
import type {PlaceOrderRoutes} from '../routes';
import {AddressForm} from './AddressForm';
import {AddressListEmptyView} from './AddressListEmptyView';
import {AddressRow} from './AddressRow';

/**
 * Spread beneath a given or listed address, this makes missing fields empty strings, so the form
 * and the comparison with `before` work on a full set of fields.
 */
const EMPTY: ConsigneeAddress = {
  name: '',
  phone: '',
  area: '',
  province_id: '',
  city_id: '',
  area_id: '',
  address: '',
  address_detail: '',
  latitude: '',
  longitude: '',
};
const [FORM, LIST] = [0, 1];

interface State {
  tab: number;
  /** What the form holds. */
  address: ConsigneeAddress;
  /** The marked row of the list. */
  picked?: string;
  /**
   * Follows each keystroke, while `keyword` changes on submit or when the field is emptied; typing
   * alone therefore sends no search.
   */
  word: string;
  /** What the list was searched for. */
  keyword: string;
  /**
   * Starts as true, so that deleting is not offered before the list has answered with rows.
   */
  isEmpty: boolean;
}

/** The receiver of an order: typed in, pasted, or chosen among those kept in the address book. */
export default class AddressMangeMainPage extends Page<PlaceOrderRoutes['AddressMangeMainPage'], State> {
  state: State = {
    tab: FORM,
    address: {...EMPTY, ...this.given('selectAddress')},
    picked: this.given('selectAddress')?.id,
    word: '',
    keyword: '',
    isEmpty: true,
  };
  private list = createRef<PagedList<ConsigneeAddress>>();
  /**
   * The selection is not part of the state, so its changes reach the screen only through
   * forceUpdate.
   */
  private toDelete = new Selection<ConsigneeAddress>({idOf: ({id}) => id, onChange: () => this.forceUpdate()});

  /** What the form began with. */
  private before = this.state.address;
  /**
   * Compares by content, so an edit that is typed and then undone doesn't count as work.
   */
  protected holdsWork(): boolean {
    return !isEqual(this.state.address, this.before);
  }
  /**
   * With nothing changed in the form, leaving hands over the loaded row that has the form's id, so
   * the opener gets the entry as the list now has it. With changes, or without such a row,
   * leaves() takes over.
   */
  protected leavesByKey = () => {
    if (!this.isInFront()) return false;
    // Ids are compared as text, so 12 matches '12'; a row without an id matches nothing, not even
    // a form without one.
    const kept = !this.holdsWork() && this.rows.find(({id}) => id && String(id) === String(this.state.address.id));
    if (kept) this.finish({give: [kept]});
    else void this.leaves();
    return true;
  };
  private get rows() {
    // The list's ref is empty while the list is not mounted, and then there are simply no rows.
    return this.list.current?.loader.rows ?? [];
  }

  /**
   * Merges into the latest state rather than this.state, so two patches in one batch don't undo
   * each other.
   */
  private change = (patch: Partial<ConsigneeAddress>) =>
    this.setState(({address}) => ({address: {...address, ...patch}}));
  /**
   * Changing tabs drops a mark that was not confirmed: `picked` returns to the id of the address
   * in the form.
   */
  private goTo = (tab: number) => {
    this.toDelete.end();
    this.setState(({address}) => ({tab, picked: address.id}));
  };
  /**
   * Sets `before` and the form to the same object, so holdsWork answers false until the next edit.
   * Any new content that should count as untouched has to come in this way.
   */
  private begin(row: ConsigneeAddress, tab = this.state.tab) {
    // An entry without a position comes without its fields.
    const address = {...EMPTY, ...row};
    this.before = address;
    this.setState({address, picked: address.id, tab});
  }
  private edit = (address: ConsigneeAddress) => {
    this.toDelete.end();
    this.begin(address, FORM);
  };

  private load = async () => {
    const answer = await ask('address/address_list', {keyword: this.state.keyword});
    return answer.ok ? answer : {...answer, msg: answer.msg || '地址获取失败,请稍后重试'};
  };

  /**
   * Tells AddressForm whether the text may be emptied. The flag is set inside the submitted work
   * and stays false unless an address came back.
   */
  private read = async (text: string): Promise<boolean> => {
    if (!text.trim()) {
      toast('请先粘贴地址');
      return false;
    }
    let found = false;
    await this.submit(
      async () => {
        const {address, msg} = await this.latest('read', readAddress(text));
        // Replaces the form's address as a whole instead of merging a patch. `before` stays as it
        // was, so a differing result counts as unsaved work.
        if (address) this.setState({address});
        else toast(msg || '获取失败，请重新粘贴地址');
        found = !!address;
      },
      {loading: ''},
    );
    return found;
  };

  private toArea = () =>
    PushToPage('ChooseAdd', {
      areaInfo: this.state.address,
      callback: ({
        province_id,
        city_id,
        area_id,
        province,
        city,
        area,
        address = '',
        latitude = '',
        longitude = '',
      }) => {
        // A single id is enough to go on, since a place may lack the lower levels; only a result
        // with none of the three is refused.
        if (!province_id && !city_id && !area_id) return toast('地址解析失败，请重新选择');
        // The street and coordinates were defaulted to '' above, so a choice without a position
        // clears the old one instead of leaving coordinates of another place. address_detail is
        // not touched.
        const place = {province_id, city_id, area_id, address, latitude, longitude};
        this.change({...place, area: joinArea(province, city, area)});
      },
    });

  /**
   * The ids go out as one string with a comma after each: rows 3 and 5 become '3,5,'.
   */
  private remove = (rows: ConsigneeAddress[]) =>
    this.write({
      path: 'address/del_address',
      params: {id: rows.map(({id}) => `${id},`).join('')},
      cover: true,
      says: () => '删除成功',
      fails: '删除地址失败,请稍后重试',
      reload: () => this.list.current?.readAgain(),
      done: () => {
        this.call('deleteAddress');
        this.begin(EMPTY);
        // Deleted rows are taken out of the loaded list by returning null for them, which spares a
        // new request.
        this.list.current?.update(row => (rows.some(({id}) => id === row.id) ? null : row));
        // Reads the rows after the update above. Once the last one is gone, choosing ends and
        // isEmpty takes the delete and confirm buttons off the list tab.
        if (this.rows.length) return;
        this.toDelete.end();
        this.setState({isEmpty: true});
      },
    });

  private ok = () => {
    if (this.state.tab === FORM) return void this.save();
    // The mark may point to a row that the current search doesn't show; then nothing is found and
    // the button does nothing.
    const row = this.rows.find(({id}) => !!id && String(id) === String(this.state.picked));
    if (row) this.finish({give: [row]});
  };
  private save() {
    const {isHideList} = this.params;
    const {address} = this.state;
    const {area, name, phone} = address;
    // With isHideList the first check passes even for a missing phone, leaving the verdict on it
    // to isReceiverPhone in the second.
    const fine = this.checks([
      [phone || isHideList, '请输入收货人电话', 'phone'],
      [isReceiverPhone(phone), isHideList ? '请输入正确的手机格式' : '请检查手机或分机号是否正确', 'phone'],
      [area, '请选择收货区域', 'place'],
      // The screens that open this one need a place.
      [address.address, '请选择收货地址', 'place'],
      [name, '请填写收货人姓名', 'name'],
    ]);
    if (!fine) return;
    // In this mode the address goes straight to the opener and is not written to the address book.
    if (isHideList) return this.finish({give: [address]});
    const {id = '', address_detail, province_id, city_id, area_id, latitude, longitude} = address;
    const place = {address: address.address, address_detail, province_id, city_id, area_id, latitude, longitude};
    // The line breaks keep neighbouring fields apart: without them 'ab' + 'c' and 'a' + 'bc' would
    // count as the same receiver.
    const textOf = (row: ConsigneeAddress) => `${row.name}\n${row.phone}\n${row.address}\n${row.address_detail}`;
    // Holds the entry found by the check for a new receiver below, so that `done` still has an id
    // when the answer brings none.
    let kept: ConsigneeAddress | undefined;
    return this.write({
      path: 'address/change_address',
      params: {id, name, phone, ...place},
      cover: true,
      fails: '添加地址失败,请稍后重试',
      // A new receiver must not be added twice.
      made: id
        ? undefined
        : shows('address/address_list', {keyword: phone}, rows =>
            among(
              rows,
              row => textOf(row) === textOf(address),
              row => {
                // The first matching row wins; later ones don't replace it.
                kept ??= row;
              },
            ),
          ),
      // For a new receiver with data 57, both id and address_id become '57'. For a corrected entry
      // with id '12' and no data, id stays '12' and address_id is ''.
      done: ({data = kept?.id}) => {
        const address_id = String(data ?? '');
        // The opener gets the id too, so that a later correction changes this entry instead of adding another.
        this.finish({message: '保存成功', give: [{...address, id: id || address_id, address_id}]});
      },
    });
  }

  private press = (row: ConsigneeAddress) =>
    this.toDelete.isChoosing ? this.toDelete.toggle(row) : this.setState({picked: row.id});
  /**
   * One mark serves two purposes: chosen for deletion while choosing, otherwise the picked
   * receiver.
   */
  private renderRow = (row: ConsigneeAddress, {isPicked, isChoosing, isSelect}: {isPicked: boolean} & Mark) => (
    <AddressRow
      address={row}
      on={isChoosing ? isSelect : isPicked}
      onPress={() => this.press(row)}
      onEdit={() => this.edit(row)}
    />
  );

  private renderPage = (tab: number) => (tab === FORM ? this.renderForm() : this.renderList());
  private renderForm = () => (
    <AddressForm address={this.state.address} onChange={this.change} onArea={this.toArea} onRead={this.read} />
  );
  /**
   * Submitting first stores the trimmed word and refreshes in the setState callback, because load
   * reads the keyword from the state and would otherwise ask for the old one. Emptying the field
   * clears the keyword too, which changes the list's query without a submit.
   */
  private renderList() {
    const {word, keyword, picked} = this.state;
    const search = () => this.setState({keyword: word.trim()}, () => this.list.current?.refresh());
    return (
      <View style={s.flex1}>
        <View style={[s.flexRow, s.ph_12, s.pv_8, s.bgc_w]}>
          <SearchField
            value={word}
            onChange={text => this.setState(text ? {word: text} : ({word: '', keyword: ''} as never))}
            onSubmit={search}
            placeholder="搜索收货人信息（电话、姓名、地址）"
          />
        </View>
        <PagedList<ConsigneeAddress, string, {isPicked: boolean}>
          ref={this.list}
          load={this.load}
          query={keyword}
          endsWith={() => true}
          keyOf={({id}) => id}
          selection={this.toDelete}
          rowState={({id}) => ({isPicked: !!id && String(id) === String(picked)})}
          renderRow={this.renderRow}
          onAnswer={({rows}) => this.setState({isEmpty: !rows.length})}
          empty={<AddressListEmptyView onClick={() => this.list.current?.reload()} />}
          renderEnd={() => null}
        />
      </View>
    );
  }

  render() {
    const {tab, address, isEmpty} = this.state;
    const {isHideList} = this.params;
    const {isChoosing, start, end} = this.toDelete;
    // Besides the delete button, this decides whether the list tab has a confirm button; the form
    // tab has one in any case.
    const mayDelete = !isHideList && tab === LIST && !isEmpty;
    return (
      <FormFrame
        ref={this.form}
        scrolls={false}
        {...this.waysBack}
        head={
          <NavBar
            title="地址管理"
            showRightTouch={mayDelete}
            rightText={isChoosing ? '完成' : '删除'}
            rightAction={isChoosing ? end : start}
          />
        }
        foot={
          isChoosing ? (
            <SelectionBar selection={this.toDelete} action="删除" onAction={this.remove} none="请选择地址" />
          ) : (
            (tab === FORM || mayDelete) && <BottomActionBar data={[{name: '确 定', callback: this.ok}]} />
          )
        }
      >
        {isHideList ? (
          this.renderForm()
        ) : (
          <TabPages
            titles={[address.id ? '地址编辑' : '添加地址', '地址管理']}
            index={tab}
            onChange={this.goTo}
            renderPage={this.renderPage}
            turn={{}}
          />
        )}
      </FormFrame>
    );
  }
}
