import {createRef} from 'react';
import {FormPage} from '../../../Component/forms';
import type {InvoiceFileEntry, InvoiceRouteParams} from '../../../model/invoice';
import {InvoiceFiles, namesOf} from '../shared/InvoiceFiles';
import {step} from './steps';

/** Hands in an invoice in place of the one that was objected to. */
export abstract class NewInvoicePage<P extends InvoiceRouteParams = InvoiceRouteParams> extends FormPage<
  P,
  {files: InvoiceFileEntry[]}
> {
  state = {files: [] as InvoiceFileEntry[]};
  protected button = '确定提交';
  protected abstract readonly path: 'seller_invoice_invoice_agree' | 'seller_invoice_invoice_reissue';
  /** Screens that close with it. */
  protected screens = 1;
  private strip = createRef<InvoiceFiles>();

  protected files = () => <InvoiceFiles ref={this.strip} files={this.state.files} onChange={this.set('files')} />;

  protected send() {
    const {files} = this.state;
    const fine = this.checks([
      [!this.strip.current?.isUploading(), '文件上传中，请稍后'],
      [files.length, '请至少上传1张发票'],
    ]);
    if (!fine) return;
    void this.write({
      path: this.path,
      ...step(this.path, this.params, {}, {invoice_img: namesOf(files)}),
      // The case may have moved on, so the opener reads it again.
      refused: () => void this.call('callback', ...([] as never)),
      fails: '提交失败',
      done: () => this.finish({message: '已提交', screens: this.screens}),
    });
  }
}
