/*
 * Offers a form for putting goods into the micro-store, filled in beforehand with the description,
 * price and pictures passed to the page. Edits go into state, while the category picker and the
 * picture grid are also reached through refs, one to open it and the other to ask for unsent
 * pictures. Sending checks the fields and writes the goods once; success closes the page with a
 * message.
 */
import {createRef} from 'react';
import {Text} from 'react-native';
import {Section} from '../../../Component/Fact';
import {ChoiceRow, CountedText, FormCard, FormPage, TextRow} from '../../../Component/forms';
import {type NkCategory, NkStoreCategoryPicker} from '../../../Component/NkStoreCategoryPicker';
import {type Picture, PictureGrid} from '../../../Component/PictureGrid';
import {TEXT_NK} from '../../../model/names';
import * as s from '../../../style';
import {cents, recordsIn} from '../../../util';

export interface AddProductParams {
  tab?: number;
  productDesc?: string;
  productTransPrice?: string | number;
  img_list?: {imgPath?: string}[];
}
interface State {
  goods_name: string;
  price: string;
  cate: NkCategory[];
  images: Picture[];
}
/**
 * A higher amount is replaced by this one while typing, so 12000 becomes 9999.99. It is seven
 * characters long, which is also the limit of the price field.
 */
const HIGHEST = '9999.99';

/** New goods for the shop's micro-store, filled in from an order that it has made. */
export default class AddProduct extends FormPage<AddProductParams, State> {
  /**
   * The params are read once, as starting values. A numeric price becomes text for the input, and
   * entries without an imgPath are dropped. The path also serves as the name, because names are
   * what is sent: a picture taken over from the order goes out under its own path.
   */
  state: State = {
    goods_name: String(this.params.productDesc ?? ''),
    price: String(this.params.productTransPrice ?? ''),
    cate: [],
    images: recordsIn(this.given('img_list')).flatMap(({imgPath = ''}) =>
      imgPath ? {url: imgPath, name: imgPath} : [],
    ),
  };
  protected title = `上架到${TEXT_NK}`;
  protected button = '保存';
  private categories = createRef<NkStoreCategoryPicker>();
  private grid = createRef<PictureGrid>();

  protected send = () => {
    const {goods_name, price, cate, images} = this.state;
    const unsent = this.grid.current?.unsent() ?? '';
    // A description of blanks alone and a price of zero are refused. The category has no check, so
    // without one cat_id is sent as an empty text.
    const fine = this.checks([
      [images.length || unsent, '请上传商品图片'],
      [!unsent, unsent],
      [goods_name.trim(), '请填写商品描述', 'name'],
      [cents(price) > 0, '请填写商品价格', 'price'],
    ]);
    if (!fine) return;
    // Picture names are joined in the order of the grid, which matters because the first one is
    // the main picture. When no result arrives, the silence text sends the user to the store's
    // goods to look, as the goods may have been saved already.
    return this.write({
      path: 'seller_new_add_nk_goods',
      params: {
        goods_name: goods_name.trim(),
        price,
        cat_id: cate.map(({cat_id}) => cat_id).join(','),
        images: images.map(({name}) => name).join(','),
      },
      cover: true,
      fails: '保存失败',
      silence: `网络不稳定，没有收到结果，请到${TEXT_NK}的商品中查看`,
      done: () => this.finish({message: '商品已上架'}),
    });
  };

  /**
   * The chosen categories exist in state alone: the picker hands them over through its callback,
   * the row shows their names and sending uses their ids.
   */
  protected fields() {
    const {goods_name, price, cate, images} = this.state;
    return (
      <>
        <Section title="商品图片">
          <PictureGrid ref={this.grid} pictures={images} onChange={this.set('images')} />
          <Text style={[s.fs_12, s.c_9, s.mt_8]}>第一张为商品主图</Text>
        </Section>
        <Section title="商品描述">
          <CountedText
            field="name"
            value={goods_name}
            onChange={this.set('goods_name')}
            max={200}
            placeholder="花材、数量和包装"
          />
        </Section>
        <FormCard>
          <TextRow
            label="售卖价"
            required
            field="price"
            kind="price"
            maxLength={7}
            value={price}
            onChange={text => this.setState({price: cents(text) > cents(HIGHEST) ? HIGHEST : text})}
            right="元"
          />
          <ChoiceRow
            label="店铺分类"
            value={cate.map(({cat_name}) => cat_name).join('、')}
            placeholder="请选择"
            lines={1}
            onPress={() => this.categories.current?._show()}
          />
        </FormCard>
        <NkStoreCategoryPicker ref={this.categories} callback={this.set('cate')} />
      </>
    );
  }
}
