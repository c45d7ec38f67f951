import {done, type HandlersOf, need} from '../answers';

/** Codes that the platform prints on things, by their first word. */
const meanings: Record<string, (rest: string) => Record<string, string>> = {
  store: store_id => ({type: '2', store_id}),
  weblogin: randnumber => ({type: '4', randnumber}),
  guide: () => ({type: '6'}),
  article: id => ({act: '6001', url: `https://m.zinquo.example/wap/article-${id}.html`}),
};

/** What scanned codes stand for. */
export const codeHandlers: HandlersOf = {
  index_qr_code_decrypt(call) {
    const [kind, rest = ''] = call.text('qr_code').split(':');
    need(Object.hasOwn(meanings, kind!), '暂不支持的二维码');
    return done(meanings[kind!]!(rest));
  },
};
