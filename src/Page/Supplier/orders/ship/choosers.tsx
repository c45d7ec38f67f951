/*
 * Lets the user pick one entry from a short list in a modal card. The two exported modals turn
 * cartons or ordered goods into entries with an id and a name, and the ids of the form's rows into
 * the used ones; the shared chooser draws them and answers with the id that was pressed.
 */
import {ScrollView, StyleSheet, Text} from 'react-native';
import {ModalCard} from '../../../../Component/ModalCard';
import type {Answers} from '../../../../Component/screen/Opened';
import {Touch} from '../../../../Component/Touch';
import * as s from '../../../../style';
import type {HcsPackFeeTemplate} from '../../settings/records';
import type {BoxRow, HcShipPageData, MissingRow} from './records';

type Id = string | number;
/**
 * Height of one row, used for the row style and for the card, so both must change together. Three
 * entries give a card of 180, eight give 300 and scroll.
 */
const ROW = 60;
/** More of them scroll. */
const SEEN = 5;

interface Props extends Answers<Id> {
  /**
   * An entry without an id gets '', which the blocks treat as no answer.
   */
  entries: {id: Id; name: string}[];
  /** Stand in another row already. */
  used: readonly (Id | undefined)[];
}
const Chooser = ({entries, used, answer}: Props) => (
  <ModalCard closesOutside style={{height: ROW * Math.min(SEEN, entries.length)}}>
    <ScrollView scrollEnabled={entries.length > SEEN}>
      {entries.map(({id, name}) => {
        // Compared as text, since 5 and '5' mean the same entry. The row being edited counts too,
        // so its present choice is also disabled.
        const isUsed = used.some(other => String(other) === String(id));
        return (
          <Touch key={id} disabled={isUsed} onPress={() => answer(id)} style={styles.row}>
            <Text style={[s.fs_15, isUsed ? s.c_9 : s.c_3]}>{name}</Text>
          </Touch>
        );
      })}
    </ScrollView>
  </ModalCard>
);

/** Which carton was used; each stands in one row only. */
export const HcSBoxSpecModal = ({
  data,
  rows,
  answer,
}: {data: readonly HcsPackFeeTemplate[]; rows: readonly BoxRow[]} & Answers<Id>) => (
  <Chooser
    entries={data.map(box => ({id: box.pack_fee_id ?? '', name: boxSize(box)}))}
    used={rows.map(({pack_fee_id}) => pack_fee_id)}
    answer={answer}
  />
);
/**
 * Missing measures count as 0: lengths 60 and widths 40 alone give "60*40*0".
 */
export const boxSize = ({lengths, widths, heights}: HcsPackFeeTemplate) =>
  `${lengths || 0}*${widths || 0}*${heights || 0}`;

/** Which of the ordered goods are missing. */
export const HcSStockoutGoodsModal = ({
  data,
  rows,
  answer,
}: {data: NonNullable<HcShipPageData['goods_list']>; rows: readonly MissingRow[]} & Answers<Id>) => (
  <Chooser
    entries={data.map(({goods_id = '', goods_name = ''}) => ({id: goods_id, name: goods_name}))}
    used={rows.map(({goods_id}) => goods_id)}
    answer={answer}
  />
);

const styles = StyleSheet.create({row: {...s.center, ...s.border_b, height: ROW}});
