/*
 * Collects a type, screenshots and a description, and sends them as a violation report. The types
 * are read when the page opens, and FormPage is given the title, the fields and the send step.
 * Sending goes from the login check over the field checks to the write, and a success finishes the
 * page with a message.
 */
import {ask} from '../../api/ask';
import {ChoiceRow, CountedText, FieldView, FormCard, FormPage} from '../../Component/forms';
import {type Picture, PictureGrid} from '../../Component/PictureGrid';
import {toast} from '../../host/toast';
import {needLogin} from '../../navigation';
import {recordsIn} from '../../util';
import type {ReportType} from './api';
import {joined, SENT_PERHAPS} from './rights';

interface State {
  types: ReportType[];
  /**
   * The whole record, undefined until chosen: the row shows its type_name and the request carries
   * its type_id.
   */
  type?: ReportType;
  pictures: Picture[];
  text: string;
}

/** Tells the platform of a page that breaks its rules. */
export default class ViolationReportPage extends FormPage<object, State> {
  state: State = {types: [], pictures: [], text: ''};
  protected title = '举报';

  componentDidMount() {
    // Loads only while no types are held, so running it again later costs no second request.
    this.readAlways(() => this.state.types.length || this.load());
  }
  private chooseType = async () => {
    // Each option carries the record itself as its value, so the answer needs no lookup by id.
    const type = await this.oneOf(
      '',
      this.state.types.map(value => ({value, label: value.type_name})),
    );
    if (type) this.setState({type});
  };
  private load = async () => {
    const {ok, data, msg} = await this.latest('types', ask('report_get_violation_type'));
    // After a failure the list stays empty, and a press on the type row then calls load again
    // instead of opening an empty choice.
    if (ok) this.setState({types: recordsIn(data?.list)});
    else toast(msg || '数据获取失败');
  };

  protected send = () => {
    if (!needLogin()) return;
    const {type, pictures, text} = this.state;
    // Each entry holds a value, the message for when it is missing and the name of its field,
    // which has to match the one given in fields. No pictures count as missing through a length of
    // 0, and a text of spaces alone through trim.
    const fine = this.checks([
      [type, '请选择举报类型', 'type'],
      [pictures.length, '请上传违规页面截图', 'pictures'],
      [text.trim(), '请输入投诉描述', 'text'],
    ]);
    if (!fine) return;
    return this.write({
      path: 'report_add_violation',
      params: {type_id: type?.type_id, images: joined(pictures), content: text},
      cover: true,
      fails: '提交失败',
      silence: SENT_PERHAPS,
      done: () => this.finish({message: '提交成功'}),
    });
  };

  protected fields() {
    // The description is cut to 200 characters on every change as well, so the state can't hold
    // more than the counter allows.
    const {types, type, pictures, text} = this.state;
    return (
      <>
        <FormCard>
          <ChoiceRow
            label="举报类型"
            field="type"
            value={type?.type_name}
            onPress={() => void (types.length ? this.chooseType() : this.load())}
          />
        </FormCard>
        <FormCard title="请上传违规页面截图">
          <FieldView field="pictures" style={{paddingVertical: 12}}>
            <PictureGrid byHost max={3} pictures={pictures} onChange={this.set('pictures')} />
          </FieldView>
        </FormCard>
        <FormCard title="请输入投诉描述">
          <CountedText
            field="text"
            max={200}
            value={text}
            onChange={text => this.set('text')(text.slice(0, 200))}
            placeholder="提供更多信息有助于被快速处理～"
            returnKeyType="send"
          />
        </FormCard>
      </>
    );
  }
}
