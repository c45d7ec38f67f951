import type {WriteTo} from '../../../Component/screen/Writer';
import type {Code} from '../../../model/academy';
import {shows} from '../../../services/proof';
import {isOn} from '../../../util';

interface Rating {
  /** A lesson by itself (1), or a collection (2). */
  type: 1 | 2;
  item_id: Code;
  star_level: number;
  content: string;
}

/** A rating for `write`. Everybody rates once, so that after a lost answer the lesson itself tells. */
export const rating = ({type, item_id, ...judgement}: Rating): WriteTo<'hy_index_evaluate_add_evaluate'> => ({
  path: 'hy_index_evaluate_add_evaluate',
  params: {type, item_id, ...judgement},
  cover: true,
  made: shows(
    'hy_special_collection_lession_detail',
    {lession_id: type === 1 ? item_id : '', collection_id: type === 2 ? item_id : ''},
    detail => isOn((type === 2 ? detail?.collection : detail?.lession)?.is_eval),
  ),
});
