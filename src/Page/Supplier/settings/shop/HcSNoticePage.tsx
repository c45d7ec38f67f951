import {createRef} from 'react';
import {StyleSheet, Text, View} from 'react-native';
import {ask} from '../../../../api/ask';
import {BottomActionBar} from '../../../../Component/BottomActionBar';
import {NavBar} from '../../../../Component/NavBar';
import Page from '../../../../Component/Page';
import {PagedList} from '../../../../Component/PagedList';
import {Touch} from '../../../../Component/Touch';
import {PushToPage} from '../../../../navigation';
import * as s from '../../../../style';
import {RowButton} from '../../goods/spec/RowButton';
import type {HcsNotice} from '../records';

/** What a shop tells its buyers. */
export default class HcSNoticePage extends Page {
  private list = createRef<PagedList<HcsNotice>>();
  private rows: readonly HcsNotice[] = [];

  private load = (page: number, size: number) => ask('hcs_notice_getNoticeList', {page, size});
  private reload = () => this.list.current?.reload();

  private open = (mark: 'add' | 'edit' | 'detail', item?: HcsNotice) =>
    PushToPage('HcSNoticeEditPage', {mark, ...(item && {item}), callback: () => void this.reload()});
  private remove = ({notice_id = ''}: HcsNotice) =>
    void this.write({
      path: 'hcs_notice_delNotice',
      params: {notice_id},
      question: '确认删除该公告吗？',
      says: () => '已删除',
      fails: '删除失败',
      reload: this.reload,
      made: () => !this.rows.some(notice => notice.notice_id === notice_id),
    });

  private drawRow = (notice: HcsNotice) => (
    <Touch card onPress={() => this.open('detail', notice)} style={styles.card}>
      <Text numberOfLines={3} style={[s.fs_14, s.c_3, {lineHeight: 21}]}>
        {notice.notice_content}
      </Text>
      <View style={[s.flexRow, s.aCenter, s.gap_8]}>
        <Text style={[s.flex1, s.fs_12, s.c_9]}>{notice.add_time}</Text>
        <RowButton text="删除" muted onPress={() => this.remove(notice)} />
        <RowButton text="修改" onPress={() => this.open('edit', notice)} />
      </View>
    </Touch>
  );

  render() {
    return (
      <View style={[s.flex1, s.bgc_bg]}>
        <NavBar title="公告管理" />
        <PagedList
          ref={this.list}
          load={this.load}
          keyOf={({notice_id}) => notice_id}
          renderRow={this.drawRow}
          onAnswer={({rows}) => {
            this.rows = rows;
          }}
          emptyText="暂无公告"
          noMoreTitle="我是有底线的~"
        />
        <BottomActionBar data={[{name: '创建公告', callback: () => this.open('add')}]} />
      </View>
    );
  }
}

const styles = StyleSheet.create({
  card: {...s.bgc_w, ...s.radius, marginHorizontal: 12, marginTop: 12, padding: 12, gap: 10},
});
