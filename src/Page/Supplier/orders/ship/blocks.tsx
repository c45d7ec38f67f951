/*
 * Draws the cards of a shipping form: freight and carrier, cartons, missing goods, and the
 * delivery voucher. The blocks shown keep no copy of what is entered; they read it from `data` and
 * hand back the changed fields through `change`, so the owner of the record decides what is drawn
 * next. Rows for cartons and missing goods are replaced as whole new arrays, with the id coming
 * from a dialog and the rest from CountedRows. The `field` names have to match those in the rules
 * of shipments.ts, or a failed rule can't be tied to its row. The voucher is kept as a name and an
 * address, and both become empty when its picture is removed.
 */
import {useRef} from 'react';
import {Text, View} from 'react-native';
import {useDialogs} from '../../../../Component/Acting';
import {Choice} from '../../../../Component/Choice';
import {ChoiceRow, FormCard, FormRow, TextRow} from '../../../../Component/forms';
import {PictureGrid} from '../../../../Component/PictureGrid';
import {haveLimit, PushToPage} from '../../../../navigation';
import * as s from '../../../../style';
import {HcSLogisticsCompanyModal} from '../../settings/freight/HcSLogisticsCompanyModal';
import {CountedRows} from './CountedRows';
import {boxSize, HcSBoxSpecModal, HcSStockoutGoodsModal} from './choosers';
import type {HcShipPageData} from './records';

export interface BlockProps {
  /** What was entered so far; all blocks of the form read and write the same record. */
  data: HcShipPageData;
  /**
   * Takes just the fields that differ. A list such as `selected_pack_fee` has to be passed whole,
   * since a part names fields and not single rows.
   */
  change: (part: Partial<HcShipPageData>) => void;
  /** Reads again what the server knows of the order. */
  reload: () => void;
}

/**
 * The values are numbers, while the record may hold text, so the comparison goes through Number:
 * '1' and 1 both mark the first choice.
 */
const waybillChoices = [
  {value: 1, label: '有运单号'},
  {value: 0, label: '无运单号'},
];

/** What the carrier charged, which one it is, and how the goods are found. */
export const HcSShipLogisticsBlock = ({data, change, reload}: BlockProps) => {
  // Without carriers a press on the carrier row calls `reload` instead of opening an empty list,
  // so the user has to press again once they are there.
  const carriers = data.deploy_express_delivery ?? [];
  // Opened by hand through `_show`. Its callback gives a name, which is looked up in `carriers` so
  // that the whole carrier, with the `appoint_id` that is sent later, goes into the record. Of two
  // carriers with the same name the first is taken.
  const modal = useRef<HcSLogisticsCompanyModal>(null);
  // Decides which inputs are drawn: a waybill number, or a contact with a phone. Switching changes
  // `is_wabill` alone, so what was typed for the other choice stays in the record.
  const hasWaybill = Number(data.is_wabill) === 1;
  return (
    <>
      <FormCard>
        <TextRow
          label="实际运费"
          required
          field="freight"
          kind="price"
          maxLength={8}
          value={data.actual_freight}
          onChange={actual_freight => change({actual_freight})}
          right={<Text style={[s.fs_14, s.c_6]}>元</Text>}
          tip="低于买家已付运费的部分，发货后退回买家。"
        />
        <ChoiceRow
          label="物流公司"
          required
          field="carrier"
          value={data.selected_express_delivery?.logistics_company}
          onPress={() => (carriers.length ? modal.current?._show() : reload())}
        />
        <FormRow label="运单">
          <View style={[s.flexRow, s.flexWrap, {columnGap: 12}]}>
            {waybillChoices.map(({value, label}) => (
              <Choice
                key={value}
                radio
                text={label}
                on={Number(data.is_wabill) === value}
                onPress={() => change({is_wabill: value})}
              />
            ))}
          </View>
        </FormRow>
        {hasWaybill ? (
          <TextRow
            label="物流单号"
            required
            field="waybill"
            maxLength={30}
            clearButtonMode="while-editing"
            value={data.waybill_number}
            onChange={waybill_number => change({waybill_number})}
          />
        ) : (
          <TextRow
            label="联系人"
            required
            field="driver"
            maxLength={10}
            value={data.courier_name}
            onChange={courier_name => change({courier_name})}
          />
        )}
        {!hasWaybill && (
          <TextRow
            label="联系方式"
            required
            field="mobile"
            kind="number"
            maxLength={11}
            value={data.courier_mobile}
            onChange={courier_mobile => change({courier_mobile})}
          />
        )}
      </FormCard>
      <HcSLogisticsCompanyModal
        ref={modal}
        data={carriers}
        callback={({logistics_company}) =>
          change({selected_express_delivery: carriers.find(one => one.logistics_company === logistics_company)})
        }
      />
    </>
  );
};

/** The cartons that were used; the form begins with those that the buyer has paid for. */
export const HcSShipBoxBlock = ({data, change, reload}: BlockProps) => {
  const {dialog, confirm} = useDialogs();
  const rows = data.selected_pack_fee ?? [];
  const boxes = data.pack_fee_list ?? [];
  // Sets the carton of row `at`. It either leads to the page where sizes are set or opens the
  // chooser, never both in one press.
  const choose = async (at: number) => {
    if (!boxes.length) {
      // Who lacks this permission still gets the dialog, but merely as a notice.
      const may = haveLimit('supplier_tools');
      const text = `您还没有设置纸箱规格${may ? '，是否前往设置？' : '，请联系主账号设置'}`;
      // `may` is tested again after the answer, because the button of the plain notice confirms
      // too and must not open the page. The page gets `reload`, so that new sizes can reach
      // `pack_fee_list`.
      if ((await confirm({text, ok: may ? '前往设置' : '知道了'})) && may)
        PushToPage('HcSPackagFeeEditPage', {callback: reload});
      return;
    }
    // All rows go along, so that the chooser can disable the sizes that are taken.
    const pack_fee_id = await dialog(HcSBoxSpecModal, {data: boxes, rows});
    // No answer leaves the rows alone. With rows [{pack_fee_id: 3, number: 2}, {}], `at` 1 and the
    // answer 5, the result is [{pack_fee_id: 3, number: 2}, {pack_fee_id: 5}]; a count that was
    // entered before is kept.
    if (pack_fee_id) change({selected_pack_fee: rows.map((row, i) => (i === at ? {...row, pack_fee_id} : row))});
  };
  return (
    <FormCard>
      <FormRow
        label="箱子明细"
        field="boxes"
        tip="填写实际用到的箱子，多收的打包费退回买家。"
        below={
          <CountedRows
            rows={rows}
            what="箱子"
            unit="个"
            nameOf={({pack_fee_id}) => {
              // Ids may be text or numbers, so they are compared as text. A row without a choice
              // finds no carton and gets no name.
              const box = boxes.find(one => String(one.pack_fee_id) === String(pack_fee_id));
              return box && boxSize(box);
            }}
            choose={at => void choose(at)}
            onChange={selected_pack_fee => change({selected_pack_fee})}
          />
        }
      />
    </FormCard>
  );
};

/**
 * Choosing 1 while there are no rows also adds one empty row to fill in; rows that exist are kept.
 */
const stockChoices = [
  {value: 0, label: '无缺货'},
  {value: 1, label: '有缺货'},
];
/** Goods that were ordered and are not there; the buyer gets their price back. */
export const HcSShipStockoutBlock = ({data, change}: BlockProps) => {
  const {dialog} = useDialogs();
  const rows = data.out_of_stock_flowers ?? [];
  const goods = data.goods_list ?? [];
  // With any other value the rows are hidden but stay in the record; `contents` in shipments.ts
  // then leaves them out of the rules and the request.
  const isMissing = Number(data.out_of_stock) === 1;
  const choose = async (at: number) => {
    const goods_id = await dialog(HcSStockoutGoodsModal, {data: goods, rows});
    // Replaces the goods of row `at` and keeps its count, as the carton block does.
    if (goods_id) change({out_of_stock_flowers: rows.map((row, i) => (i === at ? {...row, goods_id} : row))});
  };
  return (
    <FormCard>
      <FormRow
        label="是否缺货"
        field="missing"
        below={
          isMissing && (
            <CountedRows
              rows={rows}
              what="缺货花材"
              unit="件"
              nameOf={({goods_id}) => goods.find(one => String(one.goods_id) === String(goods_id))?.goods_name}
              choose={at => void choose(at)}
              onChange={out_of_stock_flowers => change({out_of_stock_flowers})}
            />
          )
        }
      >
        <View style={[s.flexRow, s.flexWrap, {columnGap: 12}]}>
          {stockChoices.map(({value, label}) => (
            <Choice
              key={value}
              radio
              text={label}
              on={Number(data.out_of_stock) === value}
              onPress={() => change({out_of_stock: value, ...(value && !rows.length && {out_of_stock_flowers: [{}]})})}
            />
          ))}
        </View>
      </FormRow>
    </FormCard>
  );
};

/** The picture that proves that the goods were handed over. */
export const HcSShipVoucherBlock = ({data, change}: BlockProps) => (
  <FormCard>
    <FormRow
      label="上传三方配送凭证："
      labelWidth={160}
      required
      field="voucher"
      below={
        <PictureGrid
          byHost="mall"
          max={1}
          side={72}
          addText="上传凭证"
          addMark="上传凭证"
          pictures={data.delivery_vouchers ? [{name: data.delivery_vouchers, url: data.voucher_url ?? ''}] : []}
          onChange={([one]) => change({delivery_vouchers: one?.name ?? '', voucher_url: one?.url ?? ''})}
          style={{paddingBottom: 12}}
        />
      }
    />
  </FormCard>
);
