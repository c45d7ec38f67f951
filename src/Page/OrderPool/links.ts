/*
 * Puts together the addresses of web pages for the pool and opens those of the selected-store
 * programme in the web view.
 */
import {ISDEBUG} from '../../globals';
import {setting, zq_web_url} from '../../host/settings';
import {PushToPage} from '../../navigation';

/**
 * One name serves as the setting's key and as the file name in the address passed along with it.
 */
const page = (name: string) => setting(name, `${zq_web_url}/h5/${name}.html`);
const selectedStore = (name: string, title: string, callback?: () => void) =>
  PushToPage('WebViewPage', {url: page(name), title, type: '1', callback});

/** The contract of the selected-store programme; `callback` runs on coming back. */
export const toQualityStoreJoin = (callback?: () => void) => selectedStore('quality_store_join', '甄选花店', callback);
export const toQualityStoreRule = () => selectedStore('quality_store_rule', '甄选花店规则');

export const app_flower_design_delivery_protocol_url = () =>
  page(`app_flower_design_delivery_protocol_url${ISDEBUG ? '_debug' : ''}`);
