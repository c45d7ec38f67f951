/*
 * Draws one region as a card and hands its actions back to the list. Editing opens the add page
 * with the region's id, while deleting passes the whole record to `delData`, which needs the name
 * for its question as well as the id.
 */
import {type StyleProp, Text, View, type ViewStyle} from 'react-native';
import {Button} from '../../../Component/Button';
import {Touch} from '../../../Component/Touch';
import {PushToPage} from '../../../navigation';
import * as s from '../../../style';
import type {RegionRecord} from './region';

interface Props {
  data: RegionRecord;
  /** Runs when the region was changed. */
  callback: () => void;
  /**
   * Expected to ask before it deletes: the button calls it straight away.
   */
  delData: (region: RegionRecord) => void;
  style?: StyleProp<ViewStyle>;
}

/** A region as a card. */
export const RegionRow = ({data, callback, delData, style}: Props) => {
  // The record's fields are all optional. A missing remark or time leaves its line out, a missing
  // count shows as 0.
  const {team_id = '', team_name, team_remark, area_count, user_count, created_time} = data;
  // Shared by the card and its edit button. The id is what makes the add page edit; the list opens
  // it without one to add.
  const edit = () => PushToPage('RegionAddPage', {team_id, callback});
  return (
    <Touch card onPress={edit} style={[s.card, {marginHorizontal: 12, marginBottom: 12, gap: 6}, style]}>
      <Text numberOfLines={1} style={[s.fs_16, s.fw_b, s.c_3]}>
        {team_name}
      </Text>
      {!!team_remark && (
        <Text numberOfLines={1} style={[s.fs_13, s.c_6]}>
          {team_remark}
        </Text>
      )}
      <Text style={[s.fs_13, s.c_6]}>
        地区数量：<Text style={s.c_t}>{area_count || 0}</Text>
        {'     '}关联员工账号：<Text style={s.c_t}>{user_count || 0}</Text>
      </Text>
      {!!created_time && <Text style={[s.fs_12, s.c_6]}>添加时间：{created_time}</Text>}
      <View style={[s.flexRow, s.flexWrap, s.jEnd, s.gap_8, s.mt_4]}>
        <Button small look="grey" text="删除" onPress={() => delData(data)} />
        <Button small look="line" text="编辑" onPress={edit} />
      </View>
    </Touch>
  );
};
