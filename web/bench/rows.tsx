// A thousand rows, in the app's own list and in a bare one.
import '../../standin/host/install';
import {createRoot} from 'react-dom/client';
import {FlatList, Image, Text, View} from 'react-native';
import {PagedList} from '../../src/Component/PagedList';
import * as s from '../../src/style';

const rows = Array.from({length: 1000}, (_, id) => ({id: String(id), text: `红玫瑰${id}枝配尤加利，下午送达`}));
type Row = (typeof rows)[number];
/**
 * Both lists take their keys from here, so they tell rows apart in the same way.
 */
const keyOf = ({id}: Row) => id;
/**
 * Eight pictures take turns: row 10 shows mixed-2. The fixed height makes each row equally tall,
 * whatever its text.
 */
const draw = ({id, text}: Row) => (
  <View style={[s.card, s.flexRow, s.gap_8, s.mh_12, {marginTop: 8, height: 90}]}>
    <Image source={{uri: `/pictures/app_img/flowers/mixed-${Number(id) % 8}.png`}} style={{width: 66, height: 66}} />
    <Text style={[s.fs_14, s.flex1]}>{text}</Text>
  </View>
);
/**
 * The remaining fields of a successful answer, for the load function below.
 */
const told = {msg: '', status: '1', result: {}};

const own = new URLSearchParams(location.search).has('own');
// The whole list comes as one page of 1000 from a promise that waits for nothing. Neither list has
// a Frame around it, so there is no store or navigation here.
createRoot(document.getElementById('root')!).render(
  <View style={s.flex1}>
    {own ? (
      <PagedList load={async () => ({ok: true, data: rows, ...told})} size={1000} keyOf={keyOf} renderRow={draw} />
    ) : (
      <FlatList
        data={rows}
        renderItem={({item}) => draw(item)}
        keyExtractor={keyOf}
        windowSize={9}
        initialNumToRender={8}
      />
    )}
  </View>,
);
