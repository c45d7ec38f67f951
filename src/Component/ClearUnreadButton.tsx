import {Image, Text} from 'react-native';
import {imageUrl} from '../host/images';
import {GetMessageCount} from '../store/messageCounts';
import * as s from '../style';
import {Acting} from './Acting';
import {Touch} from './Touch';

interface Props {
  /** It shows only while there is something to clear. */
  count: unknown;
  /** What the server calls the kinds of messages; several are cleared one after the other. */
  types: readonly number[];
  /** Clears what the server does not count among its messages: chats, other apps. */
  also?: () => unknown;
  /** Everything is read, and the counts follow. */
  onCleared: () => void;
}

/** Marks all messages of a list as read, after a question. */
export class ClearUnreadButton extends Acting<Props> {
  private clear = async () => {
    if (!(await this.confirm('确认清除所有未读消息吗？'))) return;
    for (const type of this.props.types) {
      const {ok} = await this.write({
        path: 'new_message_clear_mess',
        params: {type},
        cover: true,
        fails: '清除失败',
      });
      if (!ok) return void GetMessageCount();
    }
    await this.props.also?.();
    void GetMessageCount();
    this.props.onCleared();
  };

  render() {
    if (!(Number(this.props.count) > 0)) return null;
    return (
      <Touch onPress={() => void this.clear()} style={[s.center, s.minH, {minWidth: 52, marginRight: 6}]}>
        <Image source={{uri: imageUrl('im_clear_message.png')}} style={{width: 18, height: 18}} />
        <Text style={[s.fs_11, s.c_6, {marginTop: 2}]}>清除未读</Text>
      </Touch>
    );
  }
}
