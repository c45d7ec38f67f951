/*
 * Puts yes-or-no questions on the screen one at a time and answers through promises. Questions
 * wait in a queue while `state.asked` holds the one being shown. Closing it brings up the next,
 * and an empty queue clears the state, so that a later `ask` starts the queue again itself.
 */
import {createRef} from 'react';
import {CommonAlertModal} from '../Component/CommonAlertModal';
import {Living} from '../Component/Living';
import type {Question} from '../services/appDialog';

interface Asked extends Question {
  answer: (yes: boolean) => void;
}

/** Asks the member on behalf of the app's services, one question after another. */
export class AppDialog extends Living<object, {asked?: Asked}> {
  state: {asked?: Asked} = {};
  private alert = createRef<CommonAlertModal>();
  private waiting: Asked[] = [];

  ask = (question: Question) =>
    new Promise<boolean>(answer => {
      this.waiting.push({...question, answer});
      if (!this.state.asked) this.next();
    });

  private closed = () => {
    // Read before `next` replaces it. The late false changes nothing once a button has settled the
    // promise.
    const {asked} = this.state;
    // Closed by the back key: the buttons answer before this.
    void Promise.resolve().then(() => asked?.answer(false));
    this.next();
  };
  private next = () => {
    const asked = this.waiting.shift();
    this.setState({asked}, () => asked && this.alert.current?._show(asked.text, yes => asked.answer(yes)));
  };

  render() {
    const {title, okText, cancelText} = this.state.asked ?? {};
    return (
      <CommonAlertModal
        ref={this.alert}
        title={title ?? ''}
        okText={okText}
        cancelText={cancelText}
        closeCallBack={this.closed}
      />
    );
  }
}
