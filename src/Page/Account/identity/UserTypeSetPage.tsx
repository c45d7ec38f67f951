import {Check} from 'lucide-react-native';
import {createRef} from 'react';
import {StyleSheet, Text, View} from 'react-native';
import {ask} from '../../../api/ask';
import {BottomActionBar} from '../../../Component/BottomActionBar';
import {RecordPage} from '../../../Component/RecordPage';
import {Touch} from '../../../Component/Touch';
import type {IdentityItem} from '../../../model/member';
import * as s from '../../../style';
import {isOn, recordsIn} from '../../../util';
import {IdentityConfirmModal} from './IdentityConfirmModal';

interface Identities {
  list: IdentityItem[];
}

/** Who the member is, for what the app recommends. The identity that one works in changes elsewhere. */
export default class UserTypeSetPage extends RecordPage<object, Identities> {
  protected title = '身份设置';
  private modal = createRef<IdentityConfirmModal>();

  protected async load() {
    const answer = await ask('member_get_identity_list');
    return answer.ok ? {...answer, data: {list: recordsIn(answer.data)}} : answer;
  }

  private toggle = (item: IdentityItem) =>
    this.record.edit({
      list: this.record.value!.list.map(each =>
        each === item ? {...each, is_check: isOn(each.is_check) ? '0' : '1'} : each,
      ),
    });

  private save = () => {
    const list = this.record.value?.list ?? [];
    const chosen = list.filter(({is_check}) => isOn(is_check));
    if (!this.canSave() || !this.checks([[chosen.length, '请选择身份']])) return;
    this.modal.current?._show(list, () => {
      void this.write({
        path: 'member_set_identity_list',
        params: {ids: chosen.map(({id}) => id).join(',')},
        fails: '保存失败',
        done: () => this.finish({message: '保存成功'}),
      });
    });
  };

  protected draw({list}: Identities) {
    return (
      <>
        <Text style={[s.fs_13, s.c_6, {lineHeight: 20, paddingHorizontal: 4}]}>
          请选择您的真实身份（可多选），我们将为您推荐相关的内容和服务。
        </Text>
        {list.map((item, at) => {
          const isChosen = isOn(item.is_check);
          return (
            <Touch
              key={at}
              role="checkbox"
              selected={isChosen}
              quick
              onPress={() => this.toggle(item)}
              style={[styles.row, isChosen && styles.chosen]}
            >
              <Text style={[s.flex1, s.fs_16, s.fw_m, isChosen ? s.c_t : s.c_3]}>{item.title}</Text>
              <View style={[s.center, styles.tick, isChosen && styles.ticked]}>
                {isChosen && <Check size={14} color={s.colorW} strokeWidth={3} />}
              </View>
            </Touch>
          );
        })}
        <IdentityConfirmModal ref={this.modal} />
      </>
    );
  }
  protected foot = () => <BottomActionBar data={[{name: '保存', callback: this.save}]} />;
}

const styles = StyleSheet.create({
  row: {
    ...s.flexRow,
    ...s.aCenter,
    ...s.bgc_w,
    ...s.radius,
    height: 60,
    paddingHorizontal: 16,
    borderWidth: 1,
    borderColor: s.colorW,
  },
  chosen: {borderColor: '#FFB9B5', backgroundColor: '#FFF7F6'},
  tick: {width: 22, height: 22, borderRadius: 11, borderWidth: 1, borderColor: '#CCCCCC'},
  ticked: {backgroundColor: s.colorTheme, borderColor: s.colorTheme},
});
