import {createRef, type ReactNode} from 'react';
import {Pressable, StyleSheet, Text, View} from 'react-native';
import {Acting} from '../../../Component/Acting';
import {Button} from '../../../Component/Button';
import {ModalCard} from '../../../Component/ModalCard';
import * as s from '../../../style';

interface Props {
  /** A tap that meets no button closes it. */
  transparentIsClick?: boolean;
  width?: number;
}

/** The overlay of the courier's dialogs. A field that is not given keeps what the last `show` said. */
export abstract class DeliveryBaseModal<Fields extends object, Extra = object> extends Acting<
  Props & Extra,
  Partial<Fields>
> {
  state: Partial<Fields> = {};
  private frame = createRef<ModalCard>();

  protected abstract _getModalView(): ReactNode;
  /** Stands below the card. */
  protected below: ReactNode;

  show = (fields: Fields, done?: () => void): void => {
    this.setState(fields, done);
    this.frame.current?.show();
  };
  hide = (): void => this.frame.current?.hide();

  render() {
    const {transparentIsClick = true, width} = this.props;
    return (
      <ModalCard
        ref={this.frame}
        dim={0.6}
        closesOutside={transparentIsClick}
        below={this.below}
        style={[styles.card, !!width && {width}]}
      >
        <Pressable accessible={false} onPress={transparentIsClick ? this.hide : undefined} style={styles.inside}>
          {this._getModalView()}
        </Pressable>
      </ModalCard>
    );
  }
}

interface Post {
  reload?: () => unknown;
  order_id: string;
  /** Where the flower order's id is sent. */
  url: 'delivery/cans' | 'delivery/finish' | 'delivery/del';
  callback?: () => void;
}
/** A dialog that confirms one request, and stays open when it fails. */
export abstract class DeliveryPostModal<Fields extends object> extends DeliveryBaseModal<Post & Fields> {
  private get post(): Partial<Post> {
    return this.state;
  }
  private _submit = async () => {
    const {url, order_id = '', reload, callback} = this.post;
    const {outcome} = await this.write({
      path: url!,
      params: {order_id},
      cover: '加载中...',
      says: () => '操作成功',
      fails: '操作失败',
      reload,
      done: () => {
        this.closing = true;
        this.after(1, () => {
          this.closing = false;
          callback?.();
          this.hide();
        });
      },
    });
    // The page below shows what has become of it.
    if (outcome === 'silent') this.hide();
  };

  protected renderButtons() {
    return (
      <View style={[s.flexRow, s.gap_12, s.mt_24]}>
        <Button look="grey" text="取消" onPress={this.hide} style={s.flex1} />
        <Button text="确认" onPress={() => void this._submit()} style={s.flex1} />
      </View>
    );
  }
}

/** The heading of these dialogs. */
export const DialogTitle = ({text}: {text: string}) => (
  <Text accessibilityRole="header" style={[s.fs_17, s.fw_m, s.c_3, s.ta_c, s.mb_16]}>
    {text}
  </Text>
);
/** What something is, with its value at the right. */
export const DialogLine = ({name, value, red}: {name: string; value?: string; red?: boolean}) => (
  <View style={[s.flexRow, s.between, s.gap_12, styles.line]}>
    <Text style={[s.fs_14, s.c_6]}>{name}</Text>
    <Text style={[s.flex1, s.ta_r, s.fs_14, s.fw_m, red ? s.c_t : s.c_3]}>{value}</Text>
  </View>
);

const styles = StyleSheet.create({
  card: {width: s.SCREEN_WIDTH * 0.8},
  inside: {paddingHorizontal: 20, paddingTop: 24, paddingBottom: 20},
  line: {minHeight: 32, alignItems: 'center'},
});
