/*
 * Shows a header that folds away before the list beneath it scrolls. The offset reported by the
 * header goes into state, and the strip that stays on top prints it, so the movement can be read
 * while scrolling.
 */
import {useState} from 'react';
import {FlatList, Image, Text, View} from 'react-native';
import {NestedScrollView, NestedScrollViewHeader} from '../../src/Component/NestedScrollView';
import {imageUrl} from '../../src/host/images';
import * as s from '../../src/style';

const Example = () => {
  // Takes contentOffset.y from the header's scroll events; a changed offset re-renders the
  // example, and 47.6 is printed as 48.
  const [offset, setOffset] = useState(0);
  return (
    <View style={[s.bgc_w, {height: 420}]}>
      <NestedScrollView>
        <NestedScrollViewHeader stickyHeight={32} onScroll={event => setOffset(event.nativeEvent.contentOffset.y)}>
          <Image source={{uri: imageUrl('flowers/peony-pink-9.png')}} style={{height: 180}} />
          <View style={[s.center, {height: 32, backgroundColor: '#FFF1EE'}]}>
            <Text style={[s.fs_12, s.c_9]}>{`留在上面的一条（已滚动 ${Math.round(offset)}）`}</Text>
          </View>
        </NestedScrollViewHeader>
        <FlatList
          data={Array.from({length: 40}, (_, at) => at + 1)}
          keyExtractor={String}
          renderItem={({item}) => <Text style={[s.fs_14, s.c_6, s.p_16, s.border_b]}>课程 {item}</Text>}
        />
      </NestedScrollView>
    </View>
  );
};

export default [{title: '先收起上面，再滚动列表', element: <Example />}];
