/*
 * Collects an express company and a parcel number and answers with both as one record; the request
 * that sends the order is left to the opener. The companies come from local storage at first, or
 * from the server when the list is opened while still empty. They are picked in a second sheet
 * nested in the first, so choosing one returns to the form. `send` answers only when both parts
 * are there, and otherwise leads the user to the part that is missing.
 */
import {ChevronRight} from 'lucide-react-native';
import {createRef} from 'react';
import {ScrollView, StyleSheet, Text, View} from 'react-native';
import type {CacheRecord} from '../../../api/APIHelper';
import {ask} from '../../../api/ask';
import {behindHud} from '../../../api/waiting';
import {Button} from '../../../Component/Button';
import {Living} from '../../../Component/Living';
import {LoadStateView} from '../../../Component/LoadStateView';
import {SheetModal} from '../../../Component/SheetModal';
import type {Answers} from '../../../Component/screen/Opened';
import {TextInput} from '../../../Component/TextInput';
import {Touch} from '../../../Component/Touch';
import {recall} from '../../../host/LocalStorage';
import {toast} from '../../../host/toast';
import * as s from '../../../style';
import {recordsIn} from '../../../util';
import type {ExpressCompany} from '../api';

interface Props extends Answers<ExpressCompany & {kd_sn: string}> {
  /** As it was read from the label; '' to type it. */
  expressNumber: string;
}
interface State {
  expressNumber: string;
  /**
   * Undefined until one is tapped; the form then shows its placeholder and `send` will not answer.
   */
  company?: ExpressCompany;
  companies: ExpressCompany[];
}
interface CompanyList {
  list?: ExpressCompany[];
}
/**
 * Serves both as the key for `recall` and as the path for `ask`, so the stored answer is looked up
 * under the name of the request.
 */
const COMPANIES = 'zq_seller_get_kd_list';
const MOST = 50;

/** Sends an order by express: which company, and the number on its label. */
export class ExpressSendModal extends Living<Props, State> {
  /**
   * The prop only gives the first value; typing changes the state alone. `render` compares the two
   * for `asksFirst`, so an edited number counts as a change and an untouched one does not.
   */
  state: State = {expressNumber: this.props.expressNumber, companies: []};
  private sheet = createRef<SheetModal>();
  private list = createRef<SheetModal>();
  private field = createRef<TextInput>();

  componentDidMount() {
    // The stored list of companies shows at once, for it hardly ever changes.
    void this.latest('stored', recall<CacheRecord>(COMPANIES)).then(stored => {
      // What is stored is a whole answer, so the list lies two `data` levels down. An empty list
      // is not put into the state, which leaves `openList` to ask the server.
      const list = recordsIn((stored?.data as {data?: CompanyList} | undefined)?.data?.list);
      if (list.length) this.setState({companies: list});
    });
  }

  /**
   * Waits for the companies before showing the sheet, and asks only while there are none. After a
   * failure the sheet still opens, with 暂无数据 in it, and the next tap asks again because the state
   * stayed empty.
   */
  private openList = async () => {
    if (!this.state.companies.length) {
      const {ok, data} = await this.latest(
        'companies',
        behindHud(ask(COMPANIES, {}, {cacheFor: 600, forAnybody: true})),
      );
      if (ok) this.setState({companies: recordsIn(data?.list)});
    }
    this.list.current?.show();
  };
  private choose = (company: ExpressCompany) => {
    this.setState({company});
    this.list.current?.hide();
  };

  /**
   * The company is checked before the number. With neither given, the user is first taken to the
   * list and must tap 确定 again; with a company but no number, the field gets the focus. Number
   * '75001' with a chosen company answers that company's fields plus `kd_sn: '75001'`.
   */
  private send = () => {
    const {company, expressNumber} = this.state;
    if (!company) {
      toast('请选择快递公司');
      return void this.openList();
    }
    if (expressNumber) return this.props.answer({...company, kd_sn: expressNumber});
    toast('请输入快递单号');
    this.field.current?.focus();
  };

  render() {
    const {company, companies, expressNumber} = this.state;
    return (
      <SheetModal
        ref={this.sheet}
        title={this.props.expressNumber ? '请确认快递单号' : '填写快递单号'}
        asksFirst={expressNumber !== this.props.expressNumber}
      >
        <View style={[s.ph_16, s.gap_12]}>
          <Touch onPress={this.openList} style={styles.field}>
            <Text style={[s.flex1, s.fs_16, company ? s.c_3 : s.c_9]}>{company?.kd_company ?? '请选择快递公司'}</Text>
            <ChevronRight size={18} color={s.color9} />
          </Touch>
          <TextInput
            ref={this.field}
            value={expressNumber}
            onChangeText={text => this.setState({expressNumber: text})}
            placeholder="请输入快递单号"
            placeholderTextColor={s.color9}
            accessibilityLabel="快递单号"
            maxLength={MOST}
            style={[styles.field, s.fs_16, s.c_3]}
          />
          <View style={[s.flexRow, s.gap_12]}>
            <Button text="取消" look="grey" onPress={() => this.sheet.current?.hide()} style={s.flex1} />
            <Button text="确定" onPress={this.send} style={s.flex1} />
          </View>
        </View>
        <SheetModal ref={this.list} title="选择快递公司">
          {companies.length ? (
            <ScrollView style={{maxHeight: s.SCREEN_HEIGHT * 0.6}}>
              {companies.map(each => {
                // Compared by code and not by object, so the mark survives when `companies` is
                // replaced by a freshly read list.
                const isChosen = each.kd_company_code === company?.kd_company_code;
                return (
                  <Touch
                    key={each.kd_company_code}
                    role="radio"
                    selected={isChosen}
                    onPress={() => this.choose(each)}
                    style={[s.jCenter, s.border_b, s.ph_16, {height: 52}]}
                  >
                    <Text style={[s.fs_16, isChosen ? [s.c_t, s.fw_m] : s.c_3]}>{each.kd_company}</Text>
                  </Touch>
                );
              })}
            </ScrollView>
          ) : (
            <View style={{height: 240}}>
              <LoadStateView promptText="暂无数据" hideBtn />
            </View>
          )}
        </SheetModal>
      </SheetModal>
    );
  }
}

const styles = StyleSheet.create({
  field: {
    ...s.flexRow,
    ...s.aCenter,
    height: 50,
    borderRadius: 10,
    paddingHorizontal: 14,
    backgroundColor: s.colorBg,
  },
});
