/*
 * Lets the releaser compare sample pictures with the shop's finished photos and then pass or
 * refuse them. `load` asks for the order by `order_id`, `draw` lays out the answer, and the chips
 * and the remark field write into `reason_ids` and `mark` of the state. Both buttons of `foot`
 * lead to `_submitExamine`, which reads that state and sends it with the verdict. The reasons come
 * in groups, but the state holds their ids in one flat list, so an id must not occur in two
 * groups.
 */
import {StyleSheet, Text, View} from 'react-native';
import {ask} from '../../../api/ask';
import {BannerSwiper} from '../../../Component/BannerSwiper';
import {Button} from '../../../Component/Button';
import {Chips} from '../../../Component/Chips';
import {Fact, Section} from '../../../Component/Fact';
import {CountedText} from '../../../Component/forms';
import {showPictures} from '../../../Component/ImagePagerModal';
import {PlaceholderImage} from '../../../Component/PlaceholderImage';
import {RecordPage} from '../../../Component/RecordPage';
import {Touch} from '../../../Component/Touch';
import {toast} from '../../../host/toast';
import * as s from '../../../style';
import {type Flag, recordsIn, splice} from '../../../util';
import {ExamineSubmitBanner} from './ExamineSubmitBanner';

export interface FlowerPhotoExamineParams {
  order_id?: string;
  callback?: () => void;
}
/**
 * `id` goes back to the server in `reason_ids`, while `name` is just the label of the chip.
 */
interface Reason {
  id: string;
  name: string;
}
/**
 * Without `placeorder` the pictures and the waiting time are left out and the facts get no values,
 * yet the reasons and the remark are still drawn.
 */
export interface Examination {
  placeorder?: {
    goods_image?: string[];
    send_image?: string[];
    examine_submit_time?: Flag;
    examine_count?: Flag;
    goods_material?: string;
    to_name?: string;
    receive_address?: string;
    store_mobile?: string;
    store_qq?: string;
  };
  reason?: {name?: string; list?: Reason[]}[];
}
interface State {
  /** In the order of choosing. */
  reason_ids: string[];
  /**
   * Sent as `remark`. An empty one does not hold back either verdict.
   */
  mark: string;
}

/** The releaser holds the shop's photos against what was ordered. */
export default class FlowerPhotoExaminePage extends RecordPage<FlowerPhotoExamineParams, Examination, State> {
  state: State = {reason_ids: [], mark: ''};
  protected title = '订单花图审核';

  /**
   * A missing `order_id` becomes an empty string, here and in `_submitExamine`, so that the
   * request has a string in any case.
   */
  protected load = () => ask('pin_kong/get_orderinfo', {order_id: this.params.order_id ?? ''});

  /**
   * Sends the verdict as `type`: 1 passes the photos, 2 refuses them. The chosen reasons and the
   * remark go along in both cases.
   */
  private _submitExamine = (pass: boolean) => {
    const {reason_ids, mark} = this.state;
    // Only a refusal needs a reason. The check stands before `write`, so nothing is sent without
    // one.
    if (!pass && !reason_ids.length) return toast('请选择审核不通过理由');
    void this.write({
      path: 'pin_kong/examine_image',
      params: {order_id: this.params.order_id ?? '', reason_ids, remark: mark, type: pass ? 1 : 2},
      cover: true,
      fails: '数据获取失败',
      // The photos may have passed by themselves meanwhile, so the opener reads the order again.
      refused: () => void this.call('callback'),
      // `||` rather than `??`, so that an empty `msg` also gives way to the fixed text.
      done: ({msg}) => this.finish({message: msg || '审核完成', tells: 'after'}),
    });
  };

  /** Keeps the reasons in the order in which they were ticked, across all groups. */
  private choose = (group: string[], ticked: string[]) =>
    this.setState(({reason_ids}) => ({
      reason_ids: [
        ...reason_ids.filter(id => !group.includes(id) || ticked.includes(id)),
        ...ticked.filter(id => !reason_ids.includes(id)),
      ],
    }));

  protected foot() {
    return (
      <View style={[s.bgc_w, s.br_t, s.gap_8, styles.foot]}>
        <Button text="通过" colors={['#FF6C63', '#F0262B']} onPress={() => this._submitExamine(true)} />
        <Button text="不通过" look="line" onPress={() => this._submitExamine(false)} />
      </View>
    );
  }

  protected draw({placeorder, reason}: Examination) {
    const {reason_ids, mark} = this.state;
    const {goods_material, to_name, receive_address, store_mobile, store_qq} = placeorder ?? {};
    return (
      <>
        {placeorder && (
          <View style={[s.flexRow, s.between]}>
            {this.renderPictures('产品样图', splice(placeorder.goods_image))}
            {this.renderPictures('订单多角度完工实拍图', splice(placeorder.send_image))}
          </View>
        )}
        <Section>
          {placeorder && <ExamineSubmitBanner data={placeorder} />}
          <Text style={[s.fs_15, s.fw_b, s.c_3, s.mt_8]}>发单方要求</Text>
          <Text style={[s.fs_14, s.c_6, styles.text]}>{goods_material}</Text>
          <Fact name="接单方：" value={to_name} />
          <Fact name="地址：" value={receive_address} />
          {!!store_mobile && <Fact name="电话：" value={store_mobile} />}
          {!!store_qq && <Fact name="QQ：" value={store_qq} />}
        </Section>
        <Section title="审核不通过理由">
          {recordsIn(reason).map(({name, list}, at) => {
            // The same list serves twice: it labels the chips, and its values tell `choose` which
            // ids belong to this group. `Chips` gets the ids of all groups as its value, so
            // `choose` needs that boundary to leave the other groups alone.
            const options = recordsIn(list).map(({id, name: label}) => ({value: id, label}));
            return (
              <View key={at} style={s.mb_12}>
                <Text style={[s.fs_13, s.c_6, s.mb_8]}>{name}</Text>
                <Chips
                  options={options}
                  value={reason_ids}
                  onChange={ticked =>
                    this.choose(
                      options.map(({value}) => value),
                      ticked,
                    )
                  }
                />
              </View>
            );
          })}
        </Section>
        <Section title="备注说明">
          <CountedText value={mark} onChange={this.set('mark')} max={200} placeholder="填写您的备注说明哦~" />
        </Section>
      </>
    );
  }

  /**
   * Draws one square with its title laid over the top left corner. A touch hands the whole list to
   * `showPictures` together with the index of the touched picture, so the viewer can open at that
   * one. Labels count from 1: the picture at index 0 ends in "1".
   */
  private renderPictures(title: string, urls: string[]) {
    return (
      <View style={styles.pictures}>
        <BannerSwiper autoplay containerStyle={s.fill}>
          {urls.map((url, at) => (
            <Touch
              key={at}
              role="imagebutton"
              label={`查看${title}${at + 1}`}
              onPress={() =>
                showPictures(
                  urls.map(each => ({url: each})),
                  at,
                )
              }
              style={s.fill}
            >
              <PlaceholderImage url={url} style={s.fill} />
            </Touch>
          ))}
        </BannerSwiper>
        <Text style={[s.fs_11, s.c_w, styles.title]}>{title}</Text>
      </View>
    );
  }
}

/**
 * Half the screen less 18, so that the two squares side by side leave 36 over: on a screen 390
 * wide each is 177, together 354.
 */
const SIDE = s.SCREEN_WIDTH / 2 - 18;
const styles = StyleSheet.create({
  foot: {paddingHorizontal: 12, paddingTop: 10, paddingBottom: s.BottomInset + 10},
  text: {lineHeight: 21, marginVertical: 4},
  pictures: {width: SIDE, height: SIDE, borderRadius: 10, overflow: 'hidden', backgroundColor: s.colorW},
  title: {
    position: 'absolute',
    left: 0,
    top: 0,
    paddingHorizontal: 8,
    lineHeight: 22,
    borderBottomRightRadius: 10,
    backgroundColor: 'rgba(0,0,0,0.5)',
    overflow: 'hidden',
  },
});
