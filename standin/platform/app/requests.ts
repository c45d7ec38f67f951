/*
 * Answers the app's own start-up, version and reporting requests. Most answers are fixed; settings
 * come from `world.configuration`, which is read at each request, so a changed field shows in the
 * next answer.
 */
import {done, type HandlersOf} from '../answers';
import {newcomerDeals} from '../growth/newcomers';
import {unionNews} from '../promotion/programmes';
import {world} from '../world';

/** Texts that may not be published. */
const forbidden = ['违禁词', '赌博', '代开发票'];

/** What the app itself needs: configuration, version, adverts, small reports. */
export const appHandlers: HandlersOf = {
  // The configuration is spread last, so it wins over the defaults. The merge is shallow: a
  // laid-over `beta_version_info` replaces the whole object.
  index_get_splash_img: () =>
    done({
      is_view: '0',
      is_close_hcsc_web: '1',
      app_dev_pwd: 'zinquo-dev',
      area_version: '1',
      bd_client_id: '',
      bd_client_secret: '',
      beta_version_info: {
        beta_status: '0',
        beta_version_name: '',
        beta_id: '',
        beta_update_text: '',
        beta_update_url: '',
      },
      launch_adv: {},
      zq_tab: {},
      ...world.configuration,
    }),
  /** The running version is the newest, unless the configuration names one. */
  index_new_get_new_version_info() {
    const newest = String(world.configuration.newest_version ?? '1.0.0');
    // The empty maker yields the plain `app_android_new_version`; with `app_new_version`, seven
    // fields carry the same number.
    const makers = ['', '_xiaomi', '_huawei', '_vivo', '_oppo', '_honor'];
    const fields = ['app_new_version', ...makers.map(maker => `app_android_new_version${maker}`)];
    return done(Object.fromEntries(fields.map(field => [field, newest])));
  },
  index_new_active_time: () => done(),
  index_new_adv_click: () => done(),
  index_interface: () => done(),
  buyer_new_douyin_md_log: () => done(),
  new_message_push_store_click_count: () => done(),
  // Gives the first match in the order of `forbidden`, or '' when the text may pass.
  index_new_check_text: call => done({word: forbidden.find(word => call.text('text').includes(word)) ?? ''}),
  index_new_get_ticker: ({text}) => done({list: (text('type') === 'union' ? unionNews() : newcomerDeals()) as never[]}),
};
