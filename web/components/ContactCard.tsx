/*
 * Shows an editable receiver card whose three text fields live in one state object owned by the
 * example.
 */
import {useState} from 'react';
import {View} from 'react-native';
import {ContactCard} from '../../src/Component/forms';
import * as s from '../../src/style';

const Receiver = () => {
  const [{name, phone, door}, set] = useState({name: '林晚', phone: '13800001111', door: '2幢301室'});
  // Merges one field into the latest state, so editing door keeps name and phone. The updater form
  // stops two quick changes from overwriting each other.
  const change = (part: object) => set(now => ({...now, ...part}));
  return (
    <View style={s.mh_12}>
      <ContactCard
        who="receiver"
        name={name}
        phone={phone}
        place="浙江省杭州市西湖区学院弄4号"
        door={door}
        onName={text => change({name: text})}
        onPhone={text => change({phone: text})}
        onDoor={text => change({door: text})}
        onPlace={() => {}}
      />
    </View>
  );
};

export default [{title: '收货人', element: <Receiver />}];
