/*
 * Offers the choice between all notices (0) and unread ones (1); the parent holds the choice, and
 * the unread count shows only above zero.
 */
import {Chips} from '../../../Component/Chips';

/** All messages, or those that nobody has read. */
export const AllUnreadChips = ({
  unread,
  value,
  onChange,
}: {
  unread: number;
  value: number;
  onChange: (value: number) => void;
}) => (
  <Chips
    options={[
      {value: 0, label: '全部消息'},
      {value: 1, label: unread > 0 ? `未读 ( ${unread} )` : '未读'},
    ]}
    value={value}
    onChange={onChange}
    style={{marginHorizontal: 8, marginTop: 8}}
  />
);
