/*
 * Draws the pictures, title and description of a group-buy and reports edits through `change`.
 * Pictures are translated both ways: `thumbnail` and `imgUrl` of a banner become `url` and `name`
 * in the grid, and are turned back on each change. The grid stops at nine; the minimum is only
 * told here and enforced by `groupRules`.
 */
import type {Ref} from 'react';
import {Text} from 'react-native';
import {ChoiceRow, FieldView, FormCard, TextRow} from '../../../../Component/forms';
import {PictureGrid} from '../../../../Component/PictureGrid';
import * as s from '../../../../style';
import {recordsIn} from '../../../../util';
import type {HcsGroupPurchase} from '../records';
import {FEWEST_PICTURES} from './group';

interface Props {
  data: HcsGroupPurchase;
  change: (part: HcsGroupPurchase) => void;
  /** Opens the dialog for the description. */
  setRemark: () => void;
  /**
   * Passed straight to the grid, so the page that owns the ref can ask for unsent pictures before
   * it saves.
   */
  grid: Ref<PictureGrid>;
}

/** What a group-buy looks like: its pictures, title and description. */
export const HcSGroupInfoSection = ({data, change, setRemark, grid}: Props) => (
  <FormCard title="团购信息">
    <FieldView field="banners">
      <PictureGrid
        ref={grid}
        byHost="mall"
        max={9}
        addText="添加团购轮播图"
        pictures={recordsIn(data.banners).map(({thumbnail, imgUrl}) => ({url: thumbnail, name: imgUrl}))}
        onChange={pictures => change({banners: pictures.map(({url, name}) => ({thumbnail: url, imgUrl: name}))})}
        style={s.pv_12}
      />
      <Text style={[s.fs_12, s.c_9, s.mb_12]}>轮播图至少{FEWEST_PICTURES}张，第一张用于分享。</Text>
    </FieldView>
    <TextRow
      label="团购标题"
      required
      field="title"
      maxLength={50}
      value={data.title}
      onChange={title => change({title})}
    />
    <ChoiceRow label="团购描述" placeholder="请输入团购描述" value={data.remark} lines={3} onPress={setRemark} />
  </FormCard>
);
