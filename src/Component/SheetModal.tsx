import {X} from 'lucide-react-native';
import {createRef} from 'react';
import {Text, View} from 'react-native';
import {aCenter, BottomInset, c_3, center, color9, flex1, flexRow, fs_16, fw_m, minH, ph_16, ta_c} from '../style';
import {Living} from './Living';
import {ModalCard, type ModalCardProps} from './ModalCard';
import {Touch} from './Touch';

interface Props extends Omit<ModalCardProps, 'place' | 'below'> {
  title?: string;
}

/** A sheet that comes up from below, with a title and a closing mark. A tap beside it closes it, unless told otherwise. */
export class SheetModal extends Living<Props> {
  private frame = createRef<ModalCard>();

  show = () => this.frame.current?.show();
  hide = (then?: () => void) => this.frame.current?.hide(then);

  render() {
    const {title, children, style, ...frame} = this.props;
    return (
      <ModalCard
        closesOutside
        {...frame}
        ref={this.frame}
        place="bottom"
        style={[{paddingBottom: BottomInset + 12}, style]}
      >
        {title !== undefined && (
          <View style={[flexRow, aCenter, ph_16, {height: 52}]}>
            <View style={{width: 40}} />
            <Text accessibilityRole="header" style={[flex1, ta_c, fs_16, fw_m, c_3]}>
              {title}
            </Text>
            <Touch label="关闭" onPress={() => this.hide()} style={[center, minH, {width: 40}]}>
              <X size={20} color={color9} />
            </Touch>
          </View>
        )}
        {children}
      </ModalCard>
    );
  }
}
