import {useState} from 'react';
import {View} from 'react-native';
import {Choice} from '../../../Component/Choice';
import {CommonAlertModal} from '../../../Component/CommonAlertModal';
import type {Answers} from '../../../Component/screen/Opened';
import * as s from '../../../style';
import {isOn} from '../../../util';
import {JOINED, OWN, type PlatformAuthEntry} from './records';

interface Props extends Answers<number> {
  entry: PlatformAuthEntry;
}

/** Asks how the shop wants to use a platform: with an account of its own, or through the network's. */
export const PlatformBindModeModal = ({entry, answer}: Props) => {
  const [index, setIndex] = useState(isOn(entry.own_status) || !isOn(entry.is_juhe) ? OWN : JOINED);
  const name = entry.name_cn ?? '';
  const options: [index: number, isPossible: boolean, text: string][] = [
    [OWN, !!entry.url, `使用自有的${name}账号（授权后即可发单，与${name}里价格、优惠一致，充值需在${name}充值）`],
    [JOINED, isOn(entry.is_juhe), 'Zinquo聚合配送（开通后用Zinquo余额即可发单，无需额外支付发单服务费）'],
  ];
  return (
    <CommonAlertModal title={`${name}授权配送`} cancelText="返回" okText="下一步" okCallback={() => answer(index)}>
      <View style={s.gap_8}>
        {options.map(([value, isPossible, text]) => (
          <Choice
            key={value}
            radio
            text={isPossible ? text : `${text}(暂不支持)`}
            on={index === value}
            onPress={() => isPossible && setIndex(value)}
            textStyle={[s.flex1, {lineHeight: 21}, !isPossible && s.c_9]}
          />
        ))}
      </View>
    </CommonAlertModal>
  );
};
