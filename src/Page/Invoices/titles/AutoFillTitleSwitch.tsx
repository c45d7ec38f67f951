import {Acting} from '../../../Component/Acting';
import {FormCard, SwitchRow} from '../../../Component/forms';
import {type RootState, store, useStore} from '../../../store';
import {getReleaseInvoiceConfig} from '../../../store/zqData';
import {isOn} from '../../../util';

const TITLE = '渠道店铺绑定抬头后默认开发票';
const TEXT = '在发票抬头设置好渠道及店铺信息后，系统会在三方渠道订单发布时，自动填充店铺绑定的发票抬头。';

interface Props {
  /** The explanation stands below; else a question mark tells it. */
  explains?: boolean;
}

/** Switches whether orders from the member's outside shops take the invoice title that the shop is bound to. */
export const AutoFillTitleSwitch = (props: Props) => <AutoFill {...props} on={useStore(fills)} />;
const fills = ({zqData}: RootState) => isOn(zqData.releaseInvoiceConfig.is_release_auto_invoice);

class AutoFill extends Acting<Props & {on: boolean}> {
  private turn = () => {
    const {on} = this.props;
    return this.write({
      path: 'invoice_set_auto_invoice_switch',
      params: {is_release_auto_invoice: on ? '0' : '1'},
      busy: '',
      fails: '操作失败',
      reload: () => store.dispatch(getReleaseInvoiceConfig()),
    });
  };

  render() {
    const {on, explains} = this.props;
    return (
      <FormCard>
        <SwitchRow
          label={TITLE}
          on={on}
          onChange={() => void this.turn()}
          tip={explains ? TEXT : undefined}
          onHelp={explains ? undefined : () => void this.tell({title: TITLE, text: TEXT, align: 'left'})}
        />
      </FormCard>
    );
  }
}
