/*
 * Lists a shop's notices by giving `KeptListPage` the loader, the id, the texts and the drawing of
 * a row. Adding, reading and changing all go through `open` to the same edit page, told apart by
 * the mark, and its callback reloads this list.
 */
import {Text, View} from 'react-native';
import {ask} from '../../../../api/ask';
import {Touch} from '../../../../Component/Touch';
import {PushToPage} from '../../../../navigation';
import * as s from '../../../../style';
import {RowButton} from '../../goods/spec/RowButton';
import {KeptListPage, keptCard} from '../KeptListPage';
import type {HcsNotice} from '../records';

/** What a shop tells its buyers. */
export default class HcSNoticePage extends KeptListPage<HcsNotice> {
  protected title = '公告管理';
  protected emptyText = '暂无公告';
  protected addText = '创建公告';

  protected load = (page: number, size: number) => ask('hcs_notice_getNoticeList', {page, size});
  protected idOf = ({notice_id}: HcsNotice) => notice_id;

  protected add = () => this.open('add');
  /**
   * Without a notice the key `item` is left out altogether, and the edit page starts empty.
   */
  private open = (mark: 'add' | 'edit' | 'detail', item?: HcsNotice) =>
    PushToPage('HcSNoticeEditPage', {mark, ...(item && {item}), callback: () => void this.reload()});

  /**
   * The buttons lie inside the touchable card; the innermost touchable takes the tap, so deleting
   * or changing does not open the reader too.
   */
  protected drawRow = (notice: HcsNotice) => {
    const {notice_id = '', notice_content} = notice;
    const remove = () => this.remove('确认删除该公告吗？', {path: 'hcs_notice_delNotice', params: {notice_id}});
    return (
      <Touch card onPress={() => this.open('detail', notice)} style={keptCard}>
        <Text numberOfLines={3} style={[s.fs_14, s.c_3, {lineHeight: 21}]}>
          {notice_content}
        </Text>
        <View style={[s.flexRow, s.jEnd, s.gap_8]}>
          <RowButton text="删除" muted onPress={remove} />
          <RowButton text="修改" onPress={() => this.open('edit', notice)} />
        </View>
      </Touch>
    );
  };
}
