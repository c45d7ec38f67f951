/*
 * Shows the receiver's fields from the address prop and sends each edit back through onChange, so
 * the parent owns the data and this form keeps no copy. The only state held here is the raw pasted
 * text. That text goes to onRead, which leaves filling the fields to the parent; its answer
 * decides just whether the text box is emptied.
 */
import Clipboard from '@react-native-clipboard/clipboard';
import {createRef, PureComponent} from 'react';
import {ScrollView, StyleSheet, Text, View} from 'react-native';
import {Button} from '../../../Component/Button';
import {ContactCard} from '../../../Component/forms';
import {TextInput} from '../../../Component/TextInput';
import {toast} from '../../../host/toast';
import {addressText, type ConsigneeAddress} from '../../../model/address';
import * as s from '../../../style';

interface Props {
  address: ConsigneeAddress;
  /**
   * The patch carries only the field that was edited, so the parent has to merge it into the
   * address it holds.
   */
  onChange: (patch: Partial<ConsigneeAddress>) => void;
  onArea: () => void;
  /** Takes the pasted text apart; true when that was possible. */
  onRead: (text: string) => Promise<boolean>;
}

/** Who receives the flowers, and where; or all of it out of a text that a customer has sent. */
export class AddressForm extends PureComponent<Props, {pasted: string}> {
  state = {pasted: ''};
  private field = createRef<TextInput>();

  private paste = async () => {
    // A clipboard that can't be read counts as an empty one, so both cases end in the same toast
    // and text already in the box stays.
    const pasted = await Clipboard.getString().catch(() => '');
    if (pasted) this.setState({pasted});
    else toast('没有可粘贴的内容');
  };
  private read = async () => {
    // When nothing could be read, the text stays in the box, where it can be corrected and tried
    // again.
    if (!(await this.props.onRead(this.state.pasted))) return;
    this.setState({pasted: ''});
    this.field.current?.blur();
  };

  /**
   * The place line is made from a copy of the address with address_detail emptied, because the
   * detail has its own door field and would otherwise appear twice.
   */
  render() {
    const {address, onChange, onArea} = this.props;
    const {pasted} = this.state;
    return (
      <ScrollView style={s.flex1} contentContainerStyle={styles.content} keyboardShouldPersistTaps="handled">
        <View style={s.card}>
          <TextInput
            ref={this.field}
            value={pasted}
            onChangeText={text => this.setState({pasted: text})}
            multiline
            placeholder="粘贴客户发来的姓名、电话和地址，自动填写"
            placeholderTextColor={s.color9}
            accessibilityLabel="粘贴地址"
            style={styles.paste}
          />
          <View style={[s.flexRow, s.flexWrap, s.jEnd, s.gap_8, s.mt_8]}>
            <Button small look="grey" text="粘贴" onPress={this.paste} />
            <Button small text="识别" onPress={this.read} />
          </View>
        </View>
        <ContactCard
          who="receiver"
          name={address.name}
          phone={address.phone}
          place={addressText({...address, address_detail: ''})}
          door={address.address_detail}
          onName={name => onChange({name})}
          onPhone={phone => onChange({phone})}
          onPlace={onArea}
          onDoor={address_detail => onChange({address_detail})}
        />
        <Text style={[s.fs_12, s.c_9, s.ph_4, {lineHeight: 18}]}>地址越详细，花店送达越准时。</Text>
      </ScrollView>
    );
  }
}

const styles = StyleSheet.create({
  content: {padding: 12, gap: 12},
  paste: {...s.fs_15, ...s.c_3, lineHeight: 22, minHeight: 66, maxHeight: 154, padding: 0, textAlignVertical: 'top'},
});
