/*
 * Turns label photos into a list of records that the member corrects and submits together. On
 * mount the photos are loaded, the balance is checked and a charge is opened; then the labels are
 * read, the charge is settled, and the orders are looked up by the numbers found. A card can look
 * up a typed number again or drop its record. The records in state are changed in place, by the
 * lookups and by the check before sending, so those methods call forceUpdate to show the change.
 */
import {createRef} from 'react';
import {ScrollView, Text, View} from 'react-native';
import {ask} from '../../../api/ask';
import {BottomActionBar} from '../../../Component/BottomActionBar';
import {FormFrame} from '../../../Component/forms';
import {LoadStateView} from '../../../Component/LoadStateView';
import Page from '../../../Component/Page';
import {EventName_OrderList_Refresh, emit} from '../../../host/events';
import {type CapturedPhoto, HostFiles} from '../../../host/files';
import {toast} from '../../../host/toast';
import {canPayLabels, chargeLabels, MOST_LABELS, newLabelCharge} from '../../../services/labelFee';
import {withPictureFile} from '../../../services/media';
import * as s from '../../../style';
import {recordsIn} from '../../../util';
import type {PlaceOrderRoutes} from '../routes';
import {ExampleLink, LabelNavBar} from './LabelNavBar';
import {RecognizedOrderCard} from './RecognizedOrderCard';
import {type LabelRecord, readLabels} from './readLabels';
import type {LabelPhoto} from './WaybillPhotoCapturePage';

export interface FoundOrder extends Pick<LabelRecord, 'goods_data' | 'status' | 'delivery_date'> {
  order_sn?: string | number;
  id?: string;
}
interface State {
  data: LabelRecord[];
  /** The photos are being read. */
  aiHanding: boolean;
}

/**
 * Picks what a found order may change in a record. Object.assign thus leaves the phone and address
 * from the label alone, even if the answer has its own.
 */
const orderOf = ({goods_data, id, status, delivery_date}: FoundOrder) => ({
  goods_data: recordsIn(goods_data),
  id,
  status,
  delivery_date,
});
/**
 * Takes one number or several joined by commas, such as 'A1,A2'.
 */
const findOrders = (order_sn: string) => ask('buyer_get_order_list', {order_sn});

/** The receivers of many orders of an outside shop, read from photos of their shipping labels. */
export default class DeliveryConfirmMoreDataPage extends Page<PlaceOrderRoutes['DeliveryConfirmMoreDataPage'], State> {
  state: State = {data: [], aiHanding: false};
  private scroll = createRef<ScrollView>();
  private tops: Record<number, number> = {};
  /** Reading costs money: only what the camera page hands over counts, never the text of a link. */
  private images = recordsIn(this.params.images).slice(0, MOST_LABELS);
  /** The photos were not read yet. */
  private isUnread = this.images.length > 0;

  /** The read labels were paid for and perhaps corrected, so the way back asks first. */
  protected holdsWork(): boolean {
    return this.state.data.length > 0;
  }

  componentDidMount() {
    void this.recognise();
  }

  /**
   * Photos that came without base64 are read from their file. A failed read becomes '' instead of
   * rejecting, since one rejection would make Promise.all lose the other photos too.
   */
  private photos = async (): Promise<CapturedPhoto[]> => {
    const read = async (photo: LabelPhoto) => ({
      url: photo.url,
      base64: photo.base64 || (await withPictureFile(photo, HostFiles.readBase64).catch(() => '')),
    });
    return Promise.all(this.images.map(read));
  };
  /**
   * The order matters: nothing is read before the balance suffices and a charge exists. A return
   * before that leaves isUnread true, so the button of the empty state can start again. Once it is
   * false, the same button closes the page, also when the reading failed and gave an empty list.
   */
  private recognise = async () => {
    const photos = await this.latest('photos', this.photos());
    if (!photos.length || !(await this.latest('balance', canPayLabels(photos.length)))) return;
    const charge = await this.latest('charge', newLabelCharge());
    if (charge === undefined) return;
    this.isUnread = false;
    this.setState({aiHanding: true});
    const data = await readLabels(photos).catch(() => [] as LabelRecord[]);
    // The reading is charged also when the member has left the screen meanwhile.
    chargeLabels(
      charge,
      data.filter(({log_id}) => log_id).map(({log_id}) => log_id),
    );
    // The lookup waits for the setState callback because _getData takes the records from
    // this.state.
    if (!this.gone) this.setState({data, aiHanding: false}, () => void this._getData());
  };

  /** The orders of all labels. */
  _getData = async () => {
    const {data} = this.state;
    const codes = data.map(({orderSn}) => orderSn).filter(Boolean);
    if (!codes.length) return;
    const found = await this.latest('orders', findOrders(codes.join(',')));
    if (!found.ok) return;
    for (const record of data) {
      // The answer may hold the number as a number while the label gives text, hence String. Two
      // labels with the same number both get the order.
      const order = recordsIn(found.data).find(({order_sn}) => String(order_sn) === record.orderSn);
      if (order && record.orderSn) Object.assign(record, orderOf(order));
    }
    this.forceUpdate();
  };

  /** The order of a number that was typed. */
  _saveData = async (code: string, record: LabelRecord) => {
    // The record's key is part of the name, so lookups from two cards do not share one.
    const {ok, data, msg} = await this.latest(`order ${record.key}`, findOrders(code));
    const [order] = ok ? recordsIn(data) : [];
    if (order) {
      toast('查询成功');
      Object.assign(record, orderOf(order), {orderSn: code, isEdit: false, isErrOrderSn: false});
    } else {
      toast((!ok && msg) || '未找到该订单');
      // Without goods _checkData refuses the record, so it cannot be sent with the id of the order
      // found before.
      record.goods_data = [];
    }
    this.forceUpdate();
  };
  private remove = (record: LabelRecord) => this.setState(({data}) => ({data: data.filter(other => other !== record)}));

  /**
   * Leaves 12 above the card: a top of 300 scrolls to 288. A card without a known top scrolls to
   * 0.
   */
  private scrollToItem = (key: number) =>
    this.scroll.current?.scrollTo({y: Math.max(0, (this.tops[key] ?? 0) - 12), animated: true});

  /** The first card with something to mend comes into view and shows where. */
  _checkData = (): boolean => {
    const wrongOrder = {isErrOrderSn: true, isEdit: true};
    for (const record of this.state.data) {
      const {isEdit, orderSn, receive_mobile, receive_address, goods_data} = record;
      // The first broken rule wins, so their order decides the message. A number still being
      // edited comes first: with isEdit set and '123' typed, the member is told to finish the
      // edit, even if the phone is missing too. Missing goods come last, as they mean that no
      // order was found for the number.
      const rules: [broken: unknown, message: string, marks: Partial<LabelRecord>][] = [
        [isEdit && orderSn, '请完成单号修改', {isErrOrderSn: true}],
        [isEdit && !orderSn, '请输入正确的订单号', wrongOrder],
        [!orderSn, '订单不能为空', wrongOrder],
        [!receive_mobile, '请输入隐私号码', {isErrReceiveMobile: true}],
        [!receive_address, '请输入地址', {isErrReceiveAddress: true}],
        [!goods_data?.length, '请核对订单是否存在', wrongOrder],
      ];
      // When no rule is broken, the empty array leaves message undefined and the loop goes on to
      // the next record.
      const [, message, marks] = rules.find(([broken]) => broken) ?? [];
      if (!message) continue;
      toast(message);
      Object.assign(record, marks);
      this.forceUpdate();
      this.scrollToItem(record.key);
      return false;
    }
    return true;
  };

  /**
   * Sends the records in one request, so a single faulty card holds back the rest. An empty list
   * would pass the check, but the button is drawn only while there are records.
   */
  _submitData = () => {
    if (!this._checkData()) return;
    void this.write({
      path: 'buyer_update_order',
      params: {
        order_data: this.state.data.map(({id = '', receive_mobile, receive_address}) => ({
          order_id: id,
          receive_mobile,
          receive_address,
        })),
      },
      cover: true,
      fails: '操作失败',
      done: ({msg}) => {
        emit(EventName_OrderList_Refresh, {});
        this.finish({message: msg || '操作成功'});
      },
    });
  };

  render() {
    const {data, aiHanding} = this.state;
    return (
      <FormFrame scrolls={false} head={<LabelNavBar title="抖店信息确认" right={ExampleLink} />} {...this.waysBack}>
        <Text style={[s.fs_12, s.c_t, s.ph_12, s.pv_8, {lineHeight: 19, backgroundColor: '#FFF3F1'}]}>
          可能存在识别出的抖店单号、隐私号码、地址与识别图片中的不一致，请仔细核对无误之后再提交。
        </Text>
        {data.length ? (
          <>
            <ScrollView
              ref={this.scroll}
              style={s.flex1}
              contentContainerStyle={[s.p_12, s.gap_12]}
              keyboardShouldPersistTaps="handled"
            >
              {data.map(record => (
                <View
                  key={record.key}
                  onLayout={({nativeEvent}) => {
                    this.tops[record.key] = nativeEvent.layout.y;
                  }}
                >
                  <RecognizedOrderCard
                    data={record}
                    editSave={code => void this._saveData(code, record)}
                    delData={() => this.remove(record)}
                  />
                </View>
              ))}
            </ScrollView>
            <BottomActionBar data={[{name: '提交', callback: this._submitData}]} />
          </>
        ) : (
          <LoadStateView
            promptText={aiHanding ? '智能识别中' : '暂无识别订单'}
            hideBtn={aiHanding}
            btnText="立即识别"
            // After a recharge the photos can be read without taking them again.
            callback={() => (this.isUnread ? void this.recognise() : this.close())}
          />
        )}
      </FormFrame>
    );
  }
}
