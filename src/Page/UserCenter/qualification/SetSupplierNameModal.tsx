/*
 * A form for a wholesaler's shop name and its way of selling, used both to open a shop and to
 * change one. The owner calls `_show` through a ref, which fills the fields and shows the card.
 * Confirming checks the length, then asks for sensitive words, and then writes. After success the
 * identity is loaded again, the owner is told and the card hides.
 */
import {Check} from 'lucide-react-native';
import {createRef} from 'react';
import {Image, StyleSheet, Text, View} from 'react-native';
import {Acting} from '../../../Component/Acting';
import {Button} from '../../../Component/Button';
import {CloseMark} from '../../../Component/CloseMark';
import {ModalCard} from '../../../Component/ModalCard';
import {TextInput} from '../../../Component/TextInput';
import {Touch} from '../../../Component/Touch';
import {imageUrl} from '../../../host/images';
import {toast} from '../../../host/toast';
import {checkText, loadSupplierIdentity} from '../../../services/member';
import * as s from '../../../style';

/**
 * The constant and the type share one name, so callers can use `WholesalerKind` both as a value
 * and as a type.
 */
export const WholesalerKind = {Supplier: 'Supplier', CitySupplier: 'CitySupplier'} as const;
export type WholesalerKind = (typeof WholesalerKind)[keyof typeof WholesalerKind];

/**
 * `type` is the number that is sent with the request, `kind` the name used within the form. The
 * choices are drawn in this order.
 */
const kinds: {kind: WholesalerKind; type: number; title: string; about: string; picture: string}[] = [
  {
    kind: 'Supplier',
    type: 1,
    title: '全国批发商',
    about: '花材发往全国，使用物流发货',
    picture: 'supplier_kind_all.png',
  },
  {
    kind: 'CitySupplier',
    type: 2,
    title: '同城批发商',
    about: '只服务同城花店，当天配送',
    picture: 'supplier_kind_city.png',
  },
];

interface Props {
  /** Runs when the wholesaler's shop was opened, or has changed how it sells. */
  callback: () => void;
}
interface State {
  /**
   * Held as typed, with any blanks around it; `open` trims it before checking and sending.
   */
  name: string;
  kind: WholesalerKind;
}

/** Opens a wholesaler's shop: its name and how it sells. */
export class SetSupplierNameModal extends Acting<Props, State> {
  state: State = {name: '', kind: 'Supplier'};
  private card = createRef<ModalCard>();
  /** There is a shop already. */
  private isOpen = false;

  /** Opens the form; with a name it changes the shop that exists. */
  _show = (name = '', type: unknown = 1): void => {
    // Decides the heading and the messages; the request is the same either way. It is a plain
    // field, so the `setState` that follows is what gets it drawn.
    this.isOpen = !!name;
    // Both fields are set at each opening, so nothing is left from the last one. 2 or '2' chooses
    // the city kind, and any other value the national one.
    this.setState({name, kind: Number(type) === 2 ? 'CitySupplier' : 'Supplier'});
    this.card.current?.show();
  };
  private close = () => this.card.current?.hide();

  private open = async () => {
    const name = this.state.name.trim();
    // Counted after trimming, so a single letter between blanks is refused. The upper limit of 20
    // comes from the input's `maxLength`.
    if (name.length < 2) return toast('请输入2-20个字的店铺名');
    // This must finish before the write. When a word is found the form stays open with the name in
    // place, so it can be corrected.
    const word = await this.latest('word', checkText(name));
    if (word) return toast(`店铺名存在敏感词“${word}”，请修改后再提交`);
    // The lookup below always finds an entry, because `kinds` covers both members of the union; a
    // new kind needs an entry there as well.
    void this.write({
      path: 'hc_supplier_user_openSupplier',
      params: {supplier_name: name, supplier_type: kinds.find(({kind}) => kind === this.state.kind)!.type},
      cover: true,
      says: this.isOpen ? '修改成功' : '开通成功',
      fails: this.isOpen ? '修改失败' : '开通失败',
      // The card is hidden here and not on the tap, so the input stays visible until the write is
      // done.
      done: () => {
        // Not awaited: the owner's callback and the closing don't wait for the identity to arrive.
        void loadSupplierIdentity();
        this.props.callback();
        this.close();
      },
    });
  };

  render() {
    const {name, kind} = this.state;
    return (
      <ModalCard ref={this.card} style={styles.card}>
        <Image source={{uri: imageUrl('zq_userCenter/pifa_icon.png')}} style={styles.picture} />
        <Text accessibilityRole="header" style={[s.fs_18, s.fw_m, s.c_3, s.ta_c]}>
          {this.isOpen ? '更换身份类型' : '开通批发商店铺'}
        </Text>
        <TextInput
          value={name}
          maxLength={20}
          onChangeText={name => this.setState({name})}
          placeholder="请输入店铺名"
          placeholderTextColor={s.color9}
          style={styles.input}
        />
        <View style={[s.flexRow, s.gap_12]}>
          {kinds.map(each => {
            // Compared by kind, so exactly one choice is marked at a time.
            const isChosen = each.kind === kind;
            return (
              <Touch
                key={each.kind}
                role="radio"
                selected={isChosen}
                style={[s.center, styles.kind, isChosen && styles.chosen]}
                onPress={() => this.setState({kind: each.kind})}
              >
                <Image source={{uri: imageUrl(`zq_userCenter/${each.picture}`)}} style={{width: 40, height: 40}} />
                <Text style={[s.fs_14, s.fw_m, s.c_3, s.mt_8]}>{each.title}</Text>
                <Text style={[s.fs_11, s.c_9, s.ta_c, s.mt_4]}>{each.about}</Text>
                {isChosen && <Check size={16} color={s.colorHcTheme} style={styles.tick} />}
              </Touch>
            );
          })}
        </View>
        <CloseMark onPress={this.close} />
        <View style={[s.flexRow, s.gap_12, s.mt_16]}>
          <Button text="取消" look="grey" style={s.flex1} onPress={this.close} />
          <Button text="确定" colors={['#138F40', '#35AE5E']} style={s.flex1} onPress={this.open} />
        </View>
      </ModalCard>
    );
  }
}

/**
 * The picture is 76 high and sits at -38, so half of it rises above the card; `overflow` has to
 * stay visible or that half would be cut off. The top padding of 46 leaves 8 below its lower half.
 */
const styles = StyleSheet.create({
  card: {
    width: s.SCREEN_WIDTH - 64,
    borderRadius: 20,
    paddingHorizontal: 20,
    paddingBottom: 20,
    paddingTop: 46,
    overflow: 'visible',
  },
  picture: {position: 'absolute', top: -38, alignSelf: 'center', width: 76, height: 76},
  input: {
    ...s.fs_15,
    ...s.c_3,
    height: 46,
    marginVertical: 14,
    paddingHorizontal: 14,
    borderRadius: 8,
    backgroundColor: s.colorBg,
  },
  kind: {flex: 1, height: 130, borderRadius: 10, borderWidth: 1, borderColor: s.colorLine, paddingHorizontal: 8},
  chosen: {borderColor: s.colorHcTheme, backgroundColor: '#F1FBF4'},
  tick: {position: 'absolute', right: 6, top: 6},
});
