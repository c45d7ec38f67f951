import {Text} from 'react-native';
import type {Question} from '../../../services/appDialog';
import * as s from '../../../style';

/** Asks before something with a name goes for good. */
export const deleteQuestion = (name = '', isMarked = false): Question => ({
  text: (
    <Text>
      确定要删除“<Text style={isMarked && s.c_t}>{name}</Text>”吗？{'\n'}
      <Text style={s.c_t}>删除后将不可恢复</Text>
    </Text>
  ),
});
