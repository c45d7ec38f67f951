import {createRef, type ReactNode} from 'react';
import {Image, StyleSheet, Text, View} from 'react-native';
import {BottomClose} from '../../../Component/CommonAlertModal';
import {Living} from '../../../Component/Living';
import {ModalCard} from '../../../Component/ModalCard';
import {imageUrl} from '../../../host/images';
import * as s from '../../../style';

interface Props {
  /** Picture behind the card, by name; behind its head alone when that has a picture of its own. */
  background?: string;
  /** In the middle of the head. */
  picture?: string;
  title?: string;
  children?: ReactNode;
  closesOutside?: boolean;
  keepsOnBack?: boolean;
  /** A round closing mark below the card. */
  closable?: boolean;
}

/** A notice on a card with a picture at its head. */
export class PictureCard extends Living<Props> {
  private frame = createRef<ModalCard>();
  show = () => this.frame.current?.show();
  hide = (then?: () => void) => this.frame.current?.hide(then);

  render() {
    const {background, picture, title, children, closesOutside, keepsOnBack, closable} = this.props;
    return (
      <ModalCard
        ref={this.frame}
        closesOutside={closesOutside}
        keepsOnBack={keepsOnBack}
        below={closable && <BottomClose onPress={() => this.hide()} />}
      >
        {background && (
          <Image source={{uri: imageUrl(background)}} resizeMode="cover" style={picture ? styles.head : s.fill} />
        )}
        <View style={[styles.body, s.gap_12]}>
          {picture && <Image source={{uri: imageUrl(picture)}} resizeMode="contain" style={styles.picture} />}
          {!!title && (
            <Text accessibilityRole="header" style={[styles.title, s.fw_m, s.c_3, s.ta_c]}>
              {title}
            </Text>
          )}
          {children}
        </View>
      </ModalCard>
    );
  }
}

const styles = StyleSheet.create({
  head: {position: 'absolute', left: 0, right: 0, top: 0, height: 128},
  body: {padding: 20, paddingTop: 24},
  picture: {width: 84, height: 84, alignSelf: 'center', marginBottom: 12},
  title: {fontSize: 18, lineHeight: 26},
});
