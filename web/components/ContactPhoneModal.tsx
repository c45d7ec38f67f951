/*
 * Opens the call-or-text choice for a phone number, which is passed to _show rather than set as a
 * prop.
 */
import {createRef} from 'react';
import {ContactPhoneModal} from '../../src/Component/ContactPhoneModal';
import {opens} from '../opens';

const contact = createRef<ContactPhoneModal>();

export default [
  {
    title: '电话或短信',
    element: (
      <>
        {opens({联系TA: () => contact.current?._show('13700001101')})}
        <ContactPhoneModal ref={contact} />
      </>
    ),
  },
];
