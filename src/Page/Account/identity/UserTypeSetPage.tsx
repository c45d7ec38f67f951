/*
 * Lets a member tick the identities that recommendations follow, and saves them as one set. `load`
 * brings the list into the record, `draw` shows it, and `toggle` edits the record's copy without
 * sending anything. `save` reads that copy back, asks for consent and writes the ids. `userType`,
 * which decides the tabs, is not touched here.
 */
import {Check} from 'lucide-react-native';
import {StyleSheet, Text, View} from 'react-native';
import {ask} from '../../../api/ask';
import {BottomActionBar} from '../../../Component/BottomActionBar';
import {RecordPage} from '../../../Component/RecordPage';
import {Touch} from '../../../Component/Touch';
import type {IdentityItem} from '../../../model/member';
import * as s from '../../../style';
import {isOn, recordsIn} from '../../../util';

interface Identities {
  list: IdentityItem[];
}

/** Who the member is, for what the app recommends. The identity that one works in changes elsewhere. */
export default class UserTypeSetPage extends RecordPage<object, Identities> {
  protected title = '身份设置';

  protected async load() {
    const answer = await ask('member_get_identity_list');
    // A good answer is reshaped into the `list` that the other methods expect; a failed one passes
    // through unchanged, so that its error is not lost.
    return answer.ok ? {...answer, data: {list: recordsIn(answer.data)}} : answer;
  }

  /**
   * Builds a new list and a new object for the pressed item instead of changing them in place. The
   * item is found by reference, so it must come from the list now in the record; an item checked
   * as '1' becomes '0'. Order and length stay the same, which is why rows can be keyed by
   * position.
   */
  private toggle = (item: IdentityItem) =>
    this.record.edit({
      list: this.record.value!.list.map(each =>
        each === item ? {...each, is_check: isOn(each.is_check) ? '0' : '1'} : each,
      ),
    });

  private save = async () => {
    // Before anything has loaded the record has no value, and the empty list stands in for it.
    const chosen = (this.record.value?.list ?? []).filter(({is_check}) => isOn(is_check));
    // With nothing ticked the length is 0, which is falsy, so the check fails with its message and
    // neither question nor request follows.
    if (!this.canSave() || !this.checks([[chosen.length, '请选择身份']])) return;
    const text = (
      <Text>
        您是否确认选择以下身份：
        <Text style={[s.fw_b, s.c_t]}>{chosen.map(({title}) => title).join('、')}？</Text>
        确认后，我们将为您精准推送与之匹配的个性化内容。
      </Text>
    );
    const question = {title: '身份确认', text, ok: '确认选择', cancel: '暂不选择', closesOutside: true};
    // `align` is written here and not in `question`, where TypeScript would widen it from the
    // literal 'left' to `string`.
    if (!(await this.confirm({...question, align: 'left'}))) return;
    // The full choice is sent, not the difference from before: ids 3 and 5 go out as '3,5', and an
    // identity left out of it is one the member has unticked.
    await this.write({
      path: 'member_set_identity_list',
      params: {ids: chosen.map(({id}) => id).join(',')},
      fails: '保存失败',
      done: () => this.finish({message: '保存成功'}),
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
