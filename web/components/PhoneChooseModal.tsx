import {createRef} from 'react';
import {PhoneChooseModal} from '../../src/Component/PhoneChooseModal';
import {opens} from '../opens';

const phones = createRef<PhoneChooseModal>();

export default [
  {
    title: '店铺有多个电话时',
    element: (
      <>
        {opens({联系花店: () => phones.current?.show(['13700001101', '0571-87001234'])})}
        <PhoneChooseModal ref={phones} />
      </>
    ),
  },
];
