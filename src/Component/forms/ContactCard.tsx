/*
 * Draws one party's rows as a single card and keeps no state. Each row shows a prop and hands
 * edits to the parent's callback, so typed text stays only if the parent passes it back.
 */
import type {ReactNode} from 'react';
import {ChoiceRow} from './ChoiceRow';
import {FormCard} from './FormRow';
import {TextRow} from './TextRow';

/**
 * Both entries need the same six keys, for the card reads them all whichever `who` is given.
 */
const words = {
  receiver: {
    name: '收货人',
    phone: '联系电话',
    place: '收货地址',
    door: '门牌号',
    whose: '请填写收货人姓名',
    number: '手机号，分机号用“转”隔开',
  },
  sender: {
    name: '姓名',
    phone: '电话',
    place: '所在地区',
    door: '详细地址',
    whose: '请填写发货人姓名',
    number: '请输入电话',
  },
};

interface Props {
  who: keyof typeof words;
  name: string | undefined;
  phone: string | undefined;
  /** The place on the map, in words. */
  place: string | undefined;
  /**
   * Shown only when `onDoor` is given too.
   */
  door?: string;
  onName: (name: string) => void;
  onPhone: (phone: string) => void;
  onPlace: () => void;
  /** Without it the place says all. */
  onDoor?: (door: string) => void;
  /** Below the place. */
  tip?: string;
  /** Further rows. */
  children?: ReactNode;
}

/** Who sends or receives flowers, and where. Its fields for `checks`: name, phone, place, door. */
export const ContactCard = ({who, children, tip, ...props}: Props) => {
  // These are labels and hints; the values stay in `props`: for a receiver `name` is '收货人' and
  // `props.name` is what was typed.
  const {name, phone, place, door, whose, number} = words[who];
  // `required` only draws the star, so the parent must run `checks` itself. `lines={0}` lifts the
  // limit of two lines from the address.
  return (
    <FormCard>
      <TextRow
        label={name}
        required
        field="name"
        value={props.name}
        onChange={props.onName}
        maxLength={20}
        placeholder={whose}
      />
      <TextRow
        label={phone}
        required
        field="phone"
        kind="phone"
        value={props.phone}
        onChange={text => props.onPhone(text.trim())}
        maxLength={20}
        placeholder={number}
      />
      <ChoiceRow label={place} required field="place" value={props.place} lines={0} tip={tip} onPress={props.onPlace} />
      {props.onDoor && (
        <TextRow
          label={door}
          required={who === 'sender'}
          field="door"
          value={props.door}
          onChange={props.onDoor}
          maxLength={60}
          placeholder="如 3幢2单元501室"
        />
      )}
      {children}
    </FormCard>
  );
};
