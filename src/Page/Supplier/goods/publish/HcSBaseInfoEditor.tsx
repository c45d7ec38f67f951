/*
 * Edits the basic details of saved goods in a sheet, on a working copy held in the state. Opening
 * it puts the same record into the state and into `untouched`; the blocks then change only the
 * copy. Saving checks the copy and hands the owner a function, in which `changedOn` gets the
 * record as it is at sending, the one opened and the one edited. The sheet hides when the owner
 * calls the second argument.
 */
import isEqual from 'fast-deep-equal';
import {createRef} from 'react';
import {Text} from 'react-native';
import {BottomActionBar} from '../../../../Component/BottomActionBar';
import {checks, FormFrame} from '../../../../Component/forms';
import {Living} from '../../../../Component/Living';
import type {PictureGrid} from '../../../../Component/PictureGrid';
import {SheetModal} from '../../../../Component/SheetModal';
import {toast} from '../../../../host/toast';
import * as s from '../../../../style';
import {changedOn} from '../../fresh';
import type {HcGoodsSpu} from '../records';
import {HcSBaseInfoView, HcSGoodsPictureView, HcSPurchaseNotesView} from './BasicBlocks';
import {type SpuChange, spuRules} from './spu';

interface Props {
  /** Sends what was changed; `saved` closes the editor. */
  save: (change: SpuChange, saved: () => void) => void;
}
const ofSpecs = ['specs', 'exempt'];

/** Name, search words, pictures and notes of saved goods: the platform looks at them again. */
export class HcSBaseInfoEditor extends Living<Props, {data: HcGoodsSpu; turn: number}> {
  state = {data: {} as HcGoodsSpu, turn: 0};
  private sheet = createRef<SheetModal>();
  private form = createRef<FormFrame>();
  private grid = createRef<PictureGrid>();
  /** As it was opened. */
  private untouched: HcGoodsSpu = {};

  _show = (data: HcGoodsSpu): void => {
    this.untouched = data;
    // `turn` is the key of the picture view, so each opening mounts that view anew and nothing it
    // held from the opening before stays in it.
    this.setState(({turn}) => ({data, turn: turn + 1}));
    this.sheet.current?.show();
  };
  private change = (part: HcGoodsSpu) => this.setState(({data}) => ({data: {...data, ...part}}));
  private save = () => {
    const {data} = this.state;
    const unsent = this.grid.current?.unsent();
    if (unsent) return toast(unsent);
    // Specs and free shipping are not edited in this sheet, so their rules are left out: an
    // `exempt_nums` of 0 must not keep a new name from being saved.
    const rules = spuRules(data).filter(([, , field]) => !ofSpecs.includes(field ?? ''));
    // Held in a constant, because the function below may run later, when `_show` could have put
    // another record into the field.
    const {untouched} = this;
    if (checks(rules, this.form.current))
      this.props.save(
        now => changedOn(now, untouched, data),
        () => this.sheet.current?.hide(),
      );
  };

  render() {
    const {data, turn} = this.state;
    const block = {data, onChange: this.change};
    return (
      <SheetModal
        ref={this.sheet}
        title="编辑基本信息"
        asksFirst={!isEqual(data, this.untouched)}
        style={{height: s.SCREEN_HEIGHT * 0.85, paddingBottom: 0}}
      >
        <FormFrame ref={this.form} isInSheet foot={<BottomActionBar data={[{name: '保存', callback: this.save}]} />}>
          <Text style={[s.fs_12, s.c_6, {lineHeight: 18}]}>修改后平台会重新审核，审核期间商品暂停销售。</Text>
          <HcSBaseInfoView {...block} />
          <HcSGoodsPictureView key={turn} ref={this.grid} {...block} />
          <HcSPurchaseNotesView {...block} />
        </FormFrame>
      </SheetModal>
    );
  }
}
