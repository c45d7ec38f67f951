import {TriangleAlert} from 'lucide-react-native';
import {Text, View} from 'react-native';
import {FormPage} from '../../../Component/forms';
import {NavBar} from '../../../Component/NavBar';
import type {Picture} from '../../../Component/PictureGrid';
import type {InvoiceRouteParams} from '../../../model/invoice';
import * as s from '../../../style';
import {isOn} from '../../../util';
import {EvidenceFields, namesOf} from '../shared/EvidenceFields';
import {step} from './steps';

export interface RejectAppealParams extends InvoiceRouteParams {
  /** '1': adds evidence to a case that the platform looks at; else a re-request is turned down. */
  supplement?: string;
}

/** The shop's side of the matter, with evidence. */
export default class RejectAppealPage extends FormPage<RejectAppealParams, {pictures: Picture[]; text: string}> {
  state = {pictures: [] as Picture[], text: ''};
  protected button = '确定提交';
  private adds = isOn(this.params.supplement);
  private word = this.adds ? '补充' : '驳回';

  protected head() {
    return (
      <>
        <NavBar title={this.adds ? '补充凭证' : '驳回索要发票'} />
        <View style={[s.flexRow, s.aCenter, s.gap_8, s.ph_12, s.pv_8, {backgroundColor: '#FFF2E8'}]}>
          <TriangleAlert size={14} color={s.colorWarn} />
          <Text style={[s.fs_12, {color: s.colorWarn}]}>为保障您的权益，请提供准确的凭证</Text>
        </View>
      </>
    );
  }

  protected fields() {
    return (
      <EvidenceFields
        word={this.word}
        required
        hint="请上传开具的正确发票或者沟通截图等凭证，最多传5张"
        placeholder="补充有关发票的详细描述，有利于平台处理…"
        max={500}
        height={200}
        pictures={this.state.pictures}
        onPictures={this.set('pictures')}
        text={this.state.text}
        onText={this.set('text')}
      />
    );
  }

  protected send() {
    const {pictures, text} = this.state;
    const fine = this.checks([
      [pictures.length, `请上传${this.word}凭证`, 'pictures'],
      [text, `请输入${this.word}描述`, 'text'],
    ]);
    if (!fine) return;
    const path = this.adds ? 'seller_invoice_invoice_replenish_appeal' : 'seller_invoice_invoice_reject';
    const words = {appeal_content: text};
    void this.write<typeof path>({
      path,
      ...step(path, this.params, words, {appeal_pic: namesOf(pictures)}),
      // The case may have moved on, so the opener reads it again.
      refused: () => void this.call('callback'),
      busy: '',
      fails: '提交失败',
      // A refusal closes the page with the history of the case too.
      done: () => this.finish({message: `已${this.word}`, screens: this.adds ? 1 : 2}),
    });
  }
}
