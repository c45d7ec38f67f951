import {createRef} from 'react';
import {BottomCancelSheet} from '../../../Component/BottomCancelSheet';
import {Living} from '../../../Component/Living';
import {getLivingBody} from '../../../services/phone';

type Result = Awaited<ReturnType<typeof getLivingBody>>;

/** Offers the face in place of a code to a phone that is gone. */
export class FaceAuthModal extends Living<{callback: (result: Result) => void}> {
  private sheet = createRef<BottomCancelSheet>();

  _show = (): void => this.sheet.current?._show(this.check);
  _hide = (): void => this.sheet.current?._hide();

  // The phone's camera comes up when the sheet has gone.
  private check = () =>
    void this.after(0.5, async () => {
      const result = await this.latest('face', getLivingBody());
      this.props.callback(result);
    });

  render() {
    return <BottomCancelSheet ref={this.sheet} text="人脸识别认证" />;
  }
}
