import {ChevronRight} from 'lucide-react-native';
import {Text} from 'react-native';
import {ShopListCell} from '../../../Component/shops/ShopListCell';
import {Touch} from '../../../Component/Touch';
import type {ShopRecord} from '../../../model/shop';
import {PushToPage} from '../../../navigation';
import * as s from '../../../style';
import {ResultList} from './ResultList';

interface Props {
  data: ShopRecord[];
  /** What stands in the field at the moment, searched for or not. */
  keywords: string;
}

/** The shops that were found, and the way to all others. */
export const SearchShopResultList = ({data, keywords}: Props) => (
  <ResultList
    data={data}
    draw={shop => <ShopListCell data={shop} />}
    emptyText="暂未找到匹配花店"
    emptyButton="查看其它花店"
    onEmpty={() => PushToPage('FindShopPage')}
    footer={
      <Touch
        onPress={() => PushToPage('FindShopPage', {searchKey: keywords})}
        style={[s.flexRow, s.center, s.gap_4, {minHeight: 48}]}
      >
        <Text style={[s.fs_13, s.c_6]}>查看更多花店信息</Text>
        <ChevronRight size={14} color={s.color9} />
      </Touch>
    }
  />
);
