/*
 * Serves the requests of the web pages: signing contracts, the invoicing assistant, offline
 * invoices, an imported order and the flower material market. The handlers read and write the
 * shared world directly, so a purchase or a surplus offer shows in the next goods list. Input is
 * checked before anything is stored, so a refused request leaves no half-written record. Amounts
 * arrive in yuan, are kept in hundredths, and go out again through `yuan`.
 */
import {projectList} from '../../web/projects';
import {done, type Handlers, need} from '../answers';
import {yuan} from '../money';
import {newOrder} from '../orders/new';
import {pictureUrl} from '../pictures';
import {findMember, newId, now, shopOf, world} from '../world';

/** Whether a member has signed one of the platform's contracts: union, short_video, direct_sale or quality. */
export const hasSigned = (memberId: string, kind: string) =>
  world.contracts.some(contract => contract.member_id === memberId && contract.kind === kind);

const supplierName = (supplierId: string) => {
  const member = world.members.find(({supplier_id}) => supplier_id === supplierId);
  // Uses `||` for the last step, so an empty name as well as a missing member ends in the general
  // wording.
  return (member && (shopOf(member.member_id)?.store_name ?? member.member_name)) || '花材批发商';
};

/** What the platform's own web pages ask for. */
export const webPageHandlers: Handlers = {
  zq_index_new_get_nk_topic_info: () => done({list_data: projectList()}),

  standin_sign(call) {
    const {member_id} = call.me;
    const kind = call.text('kind');
    const shop = shopOf(member_id);
    if (kind === 'quality') need(shop?.complete, '请先完善店铺资料');
    // Signing again adds no second contract and keeps the time of the first one.
    if (!hasSigned(member_id, kind)) world.contracts.push({member_id, kind, time: now()});
    // Runs on a repeated signing too, so signing once more sets the mark again if it was cleared.
    if (kind === 'quality' && shop) shop.selected = true;
    return done(undefined, '签署成功');
  },

  /** The invoicing assistant: ordered, authorised, checked; whatever lapses starts over at ready. */
  standin_assistant(call) {
    const {me} = call;
    // Without `next` the request only reads the step. With it, 1 becomes 2 and 2 becomes 3, while
    // 3 stays; a value above 3 is brought back to 3.
    if (call.text('next')) me.invoice_assistant = me.invoice_assistant < 3 ? me.invoice_assistant + 1 : 3;
    return done({status: me.invoice_assistant});
  },

  standin_offline_invoice(call) {
    const {member_id} = call.me;
    // Both the id and the member must match. Saving with an id that isn't the caller's therefore
    // writes a new invoice under a fresh id instead of touching the other one.
    const old = world.offline_invoices.find(
      invoice => invoice.invoice_id === call.text('invoice_id') && invoice.member_id === member_id,
    );
    // Reading returns before the checks below, as it sends no title or amount. An invoice that
    // isn't found gives an answer without data.
    if (call.text('read')) return done(old && {title: old.title, code: old.code, amount: yuan(old.amount)});
    // Rounding is needed because the product isn't exact in floating point: 19.99 * 100 comes out
    // just under 1999.
    const amount = Math.round(call.number('amount') * 100);
    need(call.text('title'), '请输入发票抬头');
    need(amount > 0, '请输入开票金额');
    const written = {title: call.text('title'), code: call.text('code'), amount, time: now()};
    if (old) Object.assign(old, written);
    else world.offline_invoices.push({invoice_id: newId(), member_id, ...written});
    return done(undefined, '提交成功，正在开票');
  },

  /** An order of another channel, still to be completed and published. */
  standin_import_order(call) {
    // Each call adds another order with the same fixed content; the amounts 16800 and 19800 stand
    // for 168 and 198 yuan.
    const {member_id} = call.me;
    world.orders.push(
      newOrder({
        member_id,
        order_state: '22',
        order_source: '3',
        order_source_str: '订单导入',
        order_amount: 16800,
        sales_price: 19800,
        goods: [{images: ['flowers/rose-pink-11'], material: '粉玫瑰11枝配满天星', quantity: 1}],
        receive_name: '许女士',
        receive_mobile: '13800001234',
      }),
    );
    return done(undefined, '已导入 1 个订单');
  },

  standin_mall_goods(call) {
    const [supplier, goods] = [call.text('supplier_id'), call.text('goods_id')];
    // Both filters are optional and combine when both are sent. Sold-out materials are left out
    // even when asked for by id.
    const offered = world.materials.filter(
      ({supplier_id, goods_id, stock}) =>
        stock > 0 && (!supplier || supplier_id === supplier) && (!goods || goods_id === goods),
    );
    return done(
      offered.map(({price, image, ...material}) => ({
        ...material,
        price: yuan(price),
        image: pictureUrl(image),
        supplier_name: supplierName(material.supplier_id),
      })),
    );
  },
  standin_mall_buy(call) {
    const {member_id} = call.me;
    const material = world.materials.find(({goods_id}) => goods_id === call.text('goods_id'));
    need(material && material.stock > 0, '该花材已售完');
    // One call buys one unit. Check and decrement run without a pause between them, so the stock
    // can't fall below zero. The order stores the price of this moment, so a later price change
    // doesn't alter it.
    material.stock--;
    world.material_orders.push({
      order_id: newId(),
      member_id,
      goods_id: material.goods_id,
      price: material.price,
      time: now(),
    });
    return done(undefined, '下单成功，等待发货');
  },
  standin_mall_surplus(call) {
    const {member_id} = call.me;
    // The price is rounded to hundredths and the stock cut to whole units before the check, so a
    // stock of 0.5 becomes 0 and is refused.
    const [price, stock] = [Math.round(call.number('price') * 100), Math.floor(call.number('stock'))];
    need(call.text('name'), '请输入花材名称');
    need(price > 0 && stock > 0, '请输入单价和数量');
    world.materials.push({
      goods_id: newId(),
      supplier_id: findMember(member_id)?.supplier_id ?? '',
      goods_name: call.text('name'),
      specifications: '余货',
      price,
      stock,
      image: 'flowers/mixed',
    });
    return done(undefined, '发布成功');
  },
};
