/*
 * Collects a grade, a text and up to nine pictures about one class in a sheet and sends them as
 * the member's evaluation. The parent opens it through a ref with `_show`, which puts the
 * registration into the state, where `send` later finds it. Sending uploads the pictures first,
 * because the request carries only their names. After success the sheet closes and the parent
 * hears of it through `callback`.
 */
import {Frown, type LucideIcon, Meh, Smile} from 'lucide-react-native';
import {createRef} from 'react';
import {ScrollView, StyleSheet, Text, View} from 'react-native';
import {Acting} from '../../../../Component/Acting';
import {Button} from '../../../../Component/Button';
import {CountedText} from '../../../../Component/forms';
import {SheetModal} from '../../../../Component/SheetModal';
import {Touch} from '../../../../Component/Touch';
import {ToolType} from '../../../../model/pickedMedia';
import type {Told} from '../../../../services/proof';
import * as s from '../../../../style';
import {MediaTiles} from '../../media/MediaTiles';
import {type MediaItem, sendMedia} from '../../media/media';
import type {Registration} from '../api';

/**
 * The number is what the request carries as `grade` and what the state compares with, so it must
 * stay in step with the server, while the order here is only the order of the buttons.
 */
const grades: [grade: number, name: string, Icon: LucideIcon][] = [
  [1, '好评', Smile],
  [2, '中评', Meh],
  [3, '差评', Frown],
];
/**
 * Has to stay a six-digit hex colour: the chosen style appends two digits for opacity, and
 * `#F28A32` becomes `#F28A3214`, about 8% opaque.
 */
const ORANGE = '#F28A32';
/**
 * The hint under the tiles names the same number in words, so both have to change together.
 */
const MOST_PICTURES = 9;

interface Props {
  /** Tells after a lost answer whether the evaluation has arrived; undefined while nobody knows. */
  isEvaluated: (registration: Registration) => Promise<Told>;
  /** Runs when the class was evaluated. */
  callback: () => void;
}
interface State {
  /**
   * Undefined until the first `_show`.
   */
  data?: Registration;
  grade: number;
  text: string;
  images: MediaItem[];
}

/** What a learner thinks of a class. It keeps what was entered for as long as its screen is there. */
export class HyRecruitEvaluateModal extends Acting<Props, State> {
  state: State = {grade: 1, text: '', images: []};
  private sheet = createRef<SheetModal>();

  _show = (data: Registration): void => {
    this.setState({data});
    this.sheet.current?.show();
  };
  _hide = (): void => this.sheet.current?.hide();

  private send = () => {
    const {data = {}, grade, text, images} = this.state;
    void this.write({
      path: 'hy_org_recruit_submit_recruit_eval',
      about: data.recruit_title,
      // A function and not a plain object, since the names of the pictures exist only after their
      // upload. When `sendMedia` gives nothing, that same empty result is returned in place of the
      // parameters.
      params: async () => {
        const sent = await sendMedia(images);
        // An empty text is left undefined, and the names become one string separated by commas:
        // `a.jpg` and `b.jpg` give `a.jpg,b.jpg`.
        return sent && {recruit_id: data.recruit_id ?? '', grade, content: text || undefined, img: sent.names.join()};
      },
      says: '评价成功',
      fails: '评价失败',
      // Asks about the registration taken from the state when sending began, even if `_show` has
      // put another one there since.
      made: () => this.props.isEvaluated(data),
      done: () => {
        this._hide();
        this.props.callback();
      },
    });
  };

  render() {
    const {grade, text, images} = this.state;
    return (
      <SheetModal ref={this.sheet} title="评价">
        <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={{paddingHorizontal: 16, gap: 4}}>
          <View accessibilityRole="radiogroup" style={[s.flexRow, s.gap_12]}>
            {grades.map(([value, name, Icon]) => {
              const isChosen = value === grade;
              const color = isChosen ? ORANGE : s.color9;
              return (
                <Touch
                  key={value}
                  quick
                  role="radio"
                  selected={isChosen}
                  onPress={() => this.setState({grade: value})}
                  style={[s.center, s.flexRow, s.flex1, styles.grade, isChosen && styles.chosen]}
                >
                  <Icon size={20} color={color} />
                  <Text style={[s.fs_14, {color}]}>{name}</Text>
                </Touch>
              );
            })}
          </View>
          <CountedText
            max={300}
            value={text}
            onChange={next => this.setState({text: next.slice(0, 300)})}
            placeholder="展开说说对本次招生的想法吧"
          />
          <MediaTiles
            items={images}
            onChange={next => this.setState({images: next})}
            max={MOST_PICTURES}
            only={ToolType.Photos}
            columns={3}
          />
          <Text style={[s.fs_12, s.c_9, {lineHeight: 18, marginVertical: 8}]}>
            建议尺寸≥288*516，格式jpg、png，文件大小≤5MB,最多上传9张
          </Text>
          <Button text="发布" onPress={this.send} />
        </ScrollView>
      </SheetModal>
    );
  }
}

const styles = StyleSheet.create({
  grade: {height: 44, gap: 6, borderRadius: 8, borderWidth: 1, borderColor: s.colorLine},
  chosen: {borderColor: ORANGE, backgroundColor: `${ORANGE}14`},
});
