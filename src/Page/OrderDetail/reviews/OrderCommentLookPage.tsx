/*
 * Shows the reviews that the two sides of an order gave each other, without any means to change
 * them. `type` picks the request in `load` and also goes to `reviewBlocks`, which turns the answer
 * into blocks for `renderBlock`. Both uses must agree on who is looking.
 */
import {Text, View} from 'react-native';
import {ask} from '../../../api/ask';
import {Section} from '../../../Component/Fact';
import {RecordPage} from '../../../Component/RecordPage';
import {Stars} from '../../../Component/Stars';
import * as s from '../../../style';
import {isOn} from '../../../util';
import {PictureRow} from '../blocks/PictureRow';
import {type OrderReviewRecord, type ReviewBlock, reviewBlocks} from './records';

export interface OrderCommentLookParams {
  /** 1: the shop that made the order looks. */
  type?: number | string;
  order_id?: string | number;
}
interface Answer {
  comment?: OrderReviewRecord;
}

/** What both sides of an order say of each other. */
export default class OrderCommentLookPage extends RecordPage<OrderCommentLookParams, Answer> {
  protected title = '评价详情';

  /**
   * The two sides have separate endpoints, and `type` alone decides between them. The id may
   * arrive as a number, so it is made a string.
   */
  protected load = () =>
    ask(isOn(this.params.type) ? 'seller/comment_show' : 'buyer/comment_show', {
      order_id: String(this.params.order_id ?? ''),
    });

  /**
   * An answer without `comment` is handed on as an empty record.
   */
  protected draw({comment}: Answer) {
    return <>{reviewBlocks(comment ?? {}, this.params.type).map(this.renderBlock)}</>;
  }

  /**
   * A `star_level` of 0 stands for a review not yet given: the prompt then replaces the ratings,
   * the text and the pictures. Titles serve as keys, so they must differ between blocks.
   */
  private renderBlock = (block: ReviewBlock) => {
    const {title, not_comment_prompt, star_level, strating, comment, imgList} = block;
    return (
      <Section key={title} title={title} right={star_level > 0 && <Stars value={star_level} />}>
        {star_level > 0 ? (
          <View style={s.gap_8}>
            {strating.map(({name, starCount}) => (
              <View key={name} style={[s.flexRow, s.aCenter, s.between]}>
                <Text style={[s.fs_13, s.c_6]}>{name}</Text>
                <Stars value={starCount} size={13} label={name} />
              </View>
            ))}
            {!!comment && <Text style={[s.fs_14, s.c_3, {lineHeight: 21}]}>{comment}</Text>}
            <PictureRow urls={imgList} columns={3} />
          </View>
        ) : (
          <Text style={[s.fs_14, s.c_9, s.ta_c, s.pv_16]}>{not_comment_prompt}</Text>
        )}
      </Section>
    );
  };
}
