/*
 * Shows the classes the member has looked at, in two columns of tiles. The second list is the
 * empty content of the first: its header says that there is no history and puts a heading above
 * the recordings.
 */
import {CirclePlay} from 'lucide-react-native';
import {StyleSheet, Text, View} from 'react-native';
import * as s from '../../../style';
import {SwipeRefreshList} from '../SwipeRefreshList';
import {drawTile} from './HyLiveList';
import {LiveFrame, NoLives} from './LiveFrame';

/**
 * The const assertion keeps the literal 1, the one value that the request type of this endpoint
 * takes for is_jx.
 */
const choice = {is_jx: 1} as const;
/**
 * For when the choice recordings are empty too: the header has already said that there is nothing,
 * so no second message follows.
 */
const nothing = <View />;

/** The live classes that the member has looked at; until there are any, the choice recordings. */
export default function ZurIvPlayLiveHistoryPage() {
  return (
    <LiveFrame title="浏览记录">
      <SwipeRefreshList
        url="hy_zuriv_index_zhibo_zhibo_uv_list"
        keyOf={({id}) => id}
        renderRow={drawTile}
        columns={2}
        empty={
          <SwipeRefreshList
            url="hy_zuriv_index_zhibo_index"
            params={choice}
            keyOf={({id}) => id}
            renderRow={drawTile}
            columns={2}
            empty={nothing}
            header={
              <>
                <NoLives text="抱歉，当前暂无浏览记录~" />
                <View style={styles.heading}>
                  <CirclePlay size={18} color={s.hyStyleColor} />
                  <Text accessibilityRole="header" style={[s.fs_15, s.fw_m, s.c_3]}>
                    精选回放
                  </Text>
                </View>
              </>
            }
          />
        }
      />
    </LiveFrame>
  );
}

const styles = StyleSheet.create({heading: {...s.flexRow, ...s.aCenter, gap: 6, paddingHorizontal: 12, paddingTop: 8}});
