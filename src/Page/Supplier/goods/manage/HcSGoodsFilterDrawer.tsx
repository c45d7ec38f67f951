/*
 * Draws the filter as a drawer of sections: grade chips when the kind is flowers, then one from-to
 * pair for each entry of ranges. The drawer hands its child function the filter being edited and a
 * change function, and each control reports only the field it touched. upsideDown is given as the
 * check, and the confirmed filter goes out through callback.
 */
import type {Ref} from 'react';
import {Chips} from '../../../../Component/Chips';
import {FilterDrawer, FilterSection} from '../../../../Component/FilterDrawer';
import {FromTo} from '../../../../Component/forms';
import {CategoryType, flowerGrades} from '../records';
import type {GoodsFilter} from './listQuery';

/** The sections in their order; grades are for flowers only. */
const DrawerType = {Spec: 'spec', Price: 'price', Stock: 'stock', Sale: 'sale'} as const;
/**
 * One entry gives a section its title, its input kind and both its keys, and upsideDown walks the
 * same table. The ends are compared as numbers, since as text "9" would come after "10": 50 to 20
 * is refused, while 50 with no upper end passes.
 */
const ranges = [
  {key: DrawerType.Price, title: '价格区间(元）', from: 'min_price', to: 'max_price', kind: 'price'},
  {key: DrawerType.Stock, title: '总库存', from: 'min_stock', to: 'max_stock', kind: 'number'},
  {key: DrawerType.Sale, title: '近30日销量', from: 'min_sales', to: 'max_sales', kind: 'number'},
] as const;

/**
 * The page starts from this and lights its filter button as soon as one value is truthy, so a
 * default such as "0" here would mark the list as filtered from the start.
 */
export const NO_FILTER: GoodsFilter = {
  specifications: '',
  min_price: '',
  max_price: '',
  min_stock: '',
  max_stock: '',
  min_sales: '',
  max_sales: '',
};

/** The field puts a range right when it is left, which a tap on the button does not do. */
const upsideDown = (filter: GoodsFilter) =>
  ranges.some(({from, to}) => filter[from] && filter[to] && Number(filter[from]) > Number(filter[to])) &&
  '请输入正确的区间';

interface Props {
  type: CategoryType;
  value: GoodsFilter;
  /**
   * Receives a whole filter, so the page can put it in place of its own without merging.
   */
  callback: (filter: GoodsFilter) => void;
  ref?: Ref<FilterDrawer<GoodsFilter>>;
}

/** Which goods a list shows: by grade, price, stock and sales. */
export const HcSGoodsFilterDrawer = ({type, value, callback, ref}: Props) => (
  <FilterDrawer ref={ref} value={value} none={NO_FILTER} check={upsideDown} onConfirm={callback}>
    {(filter, change) => (
      <>
        {type === CategoryType.Flowers && (
          <FilterSection title="花材等级">
            <Chips
              columns={3}
              options={['', ...flowerGrades].map(grade => ({value: grade, label: grade || '全部'}))}
              value={filter.specifications}
              onChange={specifications => change({specifications})}
            />
          </FilterSection>
        )}
        {ranges.map(({key, title, from, to, kind}) => (
          <FilterSection key={key} title={title}>
            <FromTo
              from={filter[from]}
              to={filter[to]}
              kind={kind}
              hints={['最低', '最高']}
              follows
              onChange={end => change('from' in end ? {[from]: end.from} : {[to]: end.to})}
            />
          </FilterSection>
        ))}
      </>
    )}
  </FilterDrawer>
);
