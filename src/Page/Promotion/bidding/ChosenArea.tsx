/*
 * Draws the card of one chosen area, from its price per day to the expected place and the total.
 * The card appears before its `item` has arrived, with a spinner that gives way to the rows. It
 * changes nothing itself: taps go to the parent, which passes the area back in with new values,
 * and the helpers from `bids` work out days and cost anew on each render.
 */
import {ActivityIndicator, StyleSheet, Text} from 'react-native';
import {ChoiceRow, FieldView, FormCard, FormRow} from '../../../Component/forms';
import {Touch} from '../../../Component/Touch';
import * as s from '../../../style';
import {changeTwoDecimal_f} from '../../../util';
import {costOf, daysOf, daysText, daysUntil, placeWord, sumText} from './bids';
import type {OpenPlace, SemAreaItem, SemTile} from './records';

/** An area that the shop has chosen; what a place costs there is on its way at first. */
export interface Chosen extends SemTile {
  item?: SemAreaItem;
}
interface Props {
  /**
   * Its `area_id` also names the fields: area 12 is `area12` as a card and `until12` at its date
   * row, so whoever refers to a field has to build the same names.
   */
  area: Chosen;
  /** The place that the shop has there, which the new one replaces. */
  held?: OpenPlace;
  onCancel: () => void;
  /**
   * This handler and the two after it receive the loaded item, so they cannot be called while the
   * spinner stands; cancelling can.
   */
  onPrice: (item: SemAreaItem) => void;
  onDate: (item: SemAreaItem) => void;
  onRanking: (item: SemAreaItem) => void;
}

/** A place to bid for: which one, until when, and what that comes to. */
export const ChosenArea = ({area, held, onCancel, onPrice, onDate, onRanking}: Props) => {
  const {item} = area;
  // With 0 bidders, or none reported, the last row turns grey, says so and has no press handler,
  // so an empty ranking is not opened.
  const bidders = Number(item?.area_sem_count) || 0;
  // The held place goes into `costOf` as a list of one, or as an empty list if there is none. The
  // note about the deducted remainder depends on days being left on that place, so it stays away
  // once the place has run out.
  return (
    <FieldView field={`area${area.area_id}`}>
      <FormCard>
        <FormRow
          right={
            <Touch label={`取消选择${area.area_name}`} onPress={onCancel} style={[s.jCenter, s.minH]}>
              <Text style={[s.fs_13, s.c_9]}>取消选择</Text>
            </Touch>
          }
        >
          <Text style={[s.fs_15, s.fw_m, s.c_3]}>{area.area_name}</Text>
        </FormRow>
        {!item && <ActivityIndicator color={s.color9} style={styles.coming} />}
        {item && (
          <ChoiceRow label="选择竞价" value={`${changeTwoDecimal_f(item.price)}元/天`} onPress={() => onPrice(item)} />
        )}
        {item && (
          <ChoiceRow
            label="推广日期"
            field={`until${item.area_id}`}
            value={daysText(item)}
            placeholder="选择推广日期"
            onPress={() => onDate(item)}
          />
        )}
        {item && (
          <FormRow label="预计排名" onPress={() => onDate(item)}>
            <Text style={[s.fs_14, s.c_6, {lineHeight: 21}]}>
              <Text style={s.c_t}>（{placeWord(item.possible_sort)}）</Text>共{daysOf(item)}天，
              {sumText(costOf(item, held ? [held] : []))}
              {daysUntil(held?.end_time) > 0 && '（已减去原推广未使用的金额）'}
            </Text>
          </FormRow>
        )}
        {item && (
          <Touch onPress={bidders ? () => onRanking(item) : undefined} style={[s.center, styles.ranking]}>
            <Text style={[s.fs_13, bidders ? s.c_t : s.c_9]}>
              {bidders ? `查看当前区域竞价排名(${bidders})` : '当前区域还没有花店参与竞价排名'}
            </Text>
          </Touch>
        )}
      </FormCard>
    </FieldView>
  );
};

/**
 * If a row is added to the card or taken from it, the spinner's height has to follow, or the cards
 * below jump when the item arrives.
 */
const styles = StyleSheet.create({
  ranking: {minHeight: 44},
  // As high as what it stands for.
  coming: {height: 194},
});
