import {store} from '../../../store';
import {getAutoInvoiceStatus} from '../../../store/zqData';
import {
  auto_invoice_auth_url,
  auto_invoice_data_url,
  auto_invoice_permission_url,
  auto_invoice_service_url,
  PushToNewZinquo,
} from '../../../webProjects';

/** Opens one of the assistant's web pages. When it closes, the shop's state with the assistant is read again. */
const open =
  (goPath: string) =>
  (then?: () => void): void =>
    void PushToNewZinquo({
      goPath,
      isMustLogin: 1,
      callback: () => {
        void store.dispatch(getAutoInvoiceStatus());
        then?.();
      },
    });

export const orderAssistant = open(auto_invoice_service_url);
export const authoriseAssistant = open(auto_invoice_permission_url);
export const verifyAssistant = open(auto_invoice_auth_url);
export const showInvoiceFigures = open(auto_invoice_data_url);
export const showYearlyFigures = open(`${auto_invoice_data_url}?year=1`);
