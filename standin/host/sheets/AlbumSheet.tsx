/*
 * Builds the questions that replace the phone's album and camera. Both show the same photo grid
 * and answer through `done`: the album with a list in the order of choice, the camera with one
 * item or null. In a browser, files from the computer can be used as well. The album sheet keeps
 * its own list and choice in state, so nothing reaches the caller until `done` is called or the
 * sheet is closed.
 */
import {useState} from 'react';
import {Image, Pressable, ScrollView, Text, View} from 'react-native';
import * as s from '../../../src/style';
import {type AlbumItem, pickFiles} from '../album';
import {inBrowser} from '../settings';
import {type Question, showToast} from '../surfaces';
import {Button} from './controls';

interface GridProps {
  /**
   * Addresses must differ within a grid: they serve as React keys and decide which photos are
   * marked.
   */
  items: AlbumItem[];
  /** Places in the order of choice, by address. */
  chosen?: string[];
  onPress(item: AlbumItem): void;
}
function PhotoGrid({items, chosen = [], onPress}: GridProps) {
  return (
    <View style={[s.flexRow, s.flexWrap, {margin: -2}]}>
      {items.map(item => {
        // -1 means not chosen. The badge shows the place plus one, so when the first of three
        // photos is taken away, the other two become 1 and 2.
        const at = chosen.indexOf(item.url);
        return (
          <View key={item.url} style={{width: '33.33%', padding: 2}}>
            <Pressable
              accessibilityRole="button"
              accessibilityLabel={item.name}
              accessibilityState={{selected: at >= 0}}
              onPress={() => onPress(item)}
            >
              <Image
                source={{uri: item.cover ?? item.url}}
                style={{width: '100%', aspectRatio: 1, borderRadius: 6, backgroundColor: s.colorBg}}
              />
              {at >= 0 && (
                <View
                  style={[
                    s.center,
                    {
                      position: 'absolute',
                      right: 4,
                      top: 4,
                      width: 22,
                      height: 22,
                      borderRadius: 11,
                      backgroundColor: s.colorTheme,
                    },
                  ]}
                >
                  <Text style={[s.fs_12, s.c_w, s.fw_b]}>{at + 1}</Text>
                </View>
              )}
              <Text numberOfLines={1} style={[s.fs_11, s.c_6, s.ta_c, {paddingVertical: 3}]}>
                {item.name}
              </Text>
            </Pressable>
          </View>
        );
      })}
    </View>
  );
}

function AlbumSheet({items, max, done}: {items: AlbumItem[]; max: number; done(chosen: AlbumItem[]): void}) {
  // A copy, to which files from the computer are added. It is taken when the sheet opens; a later
  // change of `items` is not followed.
  const [all, setAll] = useState(items);
  const [chosen, setChosen] = useState<AlbumItem[]>([]);
  const choose = (item: AlbumItem) => {
    // With room for one photo the tap itself is the answer, which is why the button 完成 appears
    // just for larger limits.
    if (max === 1) return done([item]);
    // Checked before the limit, so that a full choice can still be reduced.
    if (chosen.includes(item)) return setChosen(chosen.filter(other => other !== item));
    if (chosen.length >= max) return showToast(`最多选择${max}张`);
    setChosen([...chosen, item]);
  };
  const addOwn = async () => {
    const own = await pickFiles('image/*', max > 1);
    // A single file answers at once, like a tap. If the file dialog gave nothing, the lines below
    // leave list and choice as they were.
    if (max === 1 && own.length) return done(own);
    setAll([...own, ...all]);
    // Files past the limit join the grid without being chosen: with a limit of 3 and two photos
    // chosen, the first of two new files takes place 3 and the second stays unmarked.
    setChosen([...chosen, ...own].slice(0, max));
  };
  return (
    <>
      <ScrollView style={s.flex1}>
        <PhotoGrid items={all} chosen={chosen.map(({url}) => url)} onPress={choose} />
      </ScrollView>
      <View style={[s.flexRow, s.gap_12]}>
        {inBrowser && <Button label="从电脑选择" colour="" onPress={addOwn} style={[s.flex1, s.bgc_w]} />}
        {max > 1 && <Button label={`完成(${chosen.length})`} onPress={() => done(chosen)} style={s.flex1} />}
      </View>
    </>
  );
}

/**
 * Closing the sheet answers with an empty list, even if photos were already marked.
 */
export const albumSheet = (items: AlbumItem[], max: number): Question<AlbumItem[]> => ({
  title: '手机相册',
  text: max > 1 ? `按顺序选择，最多${max}张。` : '选择一张照片。',
  full: true,
  closed: [],
  content: done => <AlbumSheet items={items} max={max} done={done} />,
});

/**
 * `video` changes the wording and the kinds of file offered, not `items`: the caller passes those
 * that fit. Closing answers null.
 */
export const cameraSheet = (items: AlbumItem[], video: boolean): Question<AlbumItem | null> => ({
  title: '相机',
  text: `手机会打开相机${video ? '，可以拍照或录像' : ''}。选一张作为刚拍的照片：`,
  full: true,
  closed: null,
  // The grid gets no chosen list, so it shows no badges, and a tap hands its item straight to
  // `done`.
  content: done => (
    <>
      <ScrollView style={s.flex1}>
        <PhotoGrid items={items} onPress={done} />
      </ScrollView>
      {inBrowser && (
        <View style={s.flexRow}>
          <Button
            label="用电脑里的文件"
            colour=""
            style={[s.flex1, s.bgc_w]}
            onPress={async () => {
              const [own] = await pickFiles(video ? 'image/*,video/*' : 'image/*');
              // Without a file the sheet stays open, and a photo can still be picked from the
              // grid.
              if (own) done(own);
            }}
          />
        </View>
      )}
    </>
  ),
});
