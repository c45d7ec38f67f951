import {X} from 'lucide-react-native';
import {createRef} from 'react';
import {Text, View} from 'react-native';
import * as s from '../style';
import {Living} from './Living';
import {ModalCard, type ModalCardProps} from './ModalCard';
import {Touch} from './Touch';

interface Props extends Omit<ModalCardProps, 'place' | 'below'> {
  title?: string;
  /** A word in place of the closing mark. */
  mark?: string;
  /** The closing mark was tapped; a tap beside the sheet only closes it. */
  onMark?: () => void;
}

/** A sheet that comes up from below, with a title and a closing mark. A tap beside it closes it, unless told otherwise. */
export class SheetModal extends Living<Props> {
  private frame = createRef<ModalCard>();

  show = () => this.frame.current?.show();
  hide = (then?: () => void) => this.frame.current?.hide(then);

  render() {
    const {title, mark, onMark, children, style, ...frame} = this.props;
    return (
      <ModalCard
        closesOutside
        {...frame}
        ref={this.frame}
        place="bottom"
        style={[{paddingBottom: s.BottomInset + 12}, style]}
      >
        {title !== undefined && (
          <View style={[s.flexRow, s.aCenter, s.ph_16, {minHeight: 52}]}>
            <View style={{width: 40}} />
            <Text accessibilityRole="header" style={[s.flex1, s.ta_c, s.fs_16, s.fw_m, s.c_3]}>
              {title}
            </Text>
            <Touch
              label={mark ? undefined : '关闭'}
              onPress={() => void this.frame.current?.leave(onMark)}
              style={[s.center, s.minH, {minWidth: 40}]}
            >
              {mark ? <Text style={[s.fs_14, s.c_6]}>{mark}</Text> : <X size={20} color={s.color9} />}
            </Touch>
          </View>
        )}
        {children}
      </ModalCard>
    );
  }
}
