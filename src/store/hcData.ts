/*
 * Holds the mall's part of the store: cart figures, coupons, the marks of a new member, the mall's
 * home and the member's centre there. Loads ask the server and hand the answer to `fill`, the one
 * reducer, which the plain update functions use too. A logout puts the member's fields back and
 * leaves the others.
 */
import {createSlice, type PayloadAction} from '@reduxjs/toolkit';
import {ask} from '../api/ask';
import {AppIsLogin, memberId} from '../globals';
import {LocalStorage} from '../host/LocalStorage';
import {keyValueNotNull, type Row} from '../util';
import {changeLoginState} from './member';
import {type Load, load} from './thunk';

/**
 * Spread into the start state and again at each logout. A field of the member that is added to
 * `start` alone would outlive the logout.
 */
const atLogout = {
  shopCartCount: '0' as string | number,
  newUserCartNumber: 0 as string | number,
  showNewUser: '0',
  /** The member is new to the mall. */
  zqShowHcNewUser: '0',
  cartGoodsCateNums: {} as Row,
  hcMineData: {} as Row,
};
const start = {
  tabIndex: 0,
  isAddShopCart: false,
  flowerGrowerCoupon: {} as Row | string,
  hcHomeData: {} as Row,
  growerPlatform: [] as Row[],
  ...atLogout,
};
type HcData = typeof start;

const slice = createSlice({
  name: 'hcData',
  initialState: start,
  reducers: {
    // Merges one level deep: an object such as `hcHomeData` is replaced whole.
    fill: (state, {payload}: PayloadAction<Partial<HcData>>) => ({...state, ...payload}),
  },
  extraReducers: builder =>
    builder.addCase(changeLoginState, (state, {payload}) =>
      payload ? state : {...state, ...atLogout, shopCartCount: 0},
    ),
});
const {fill} = slice.actions;
export const hcData = slice.reducer;

export const updateIsAddShopCart = (isAddShopCart: boolean) => fill({isAddShopCart});
export const updateFlowerGrowerCoupon = (flowerGrowerCoupon: Row | string) => fill({flowerGrowerCoupon});
export const updateHcHomeData = (hcHomeData: Row) => fill({hcHomeData});
export const updateGrowerPlatform = (growerPlatform: Row[]) => fill({growerPlatform});
export const updateTabIndex = (tabIndex: number) => fill({tabIndex});

/** For a visitor the field takes `otherwise` without a request. */
const ofMember =
  (otherwise: Partial<HcData>, ofLoggedIn: () => Load): Load =>
  async dispatch => {
    // Login is looked up when the load is dispatched, not when it is created.
    if (AppIsLogin) await dispatch(ofLoggedIn());
    else dispatch(fill(otherwise));
  };

export const getHcCartNumber = () =>
  ofMember({shopCartCount: '0'}, () =>
    load('hc_cart_Number', {}, data => fill({shopCartCount: String(data.number ?? '0')})),
  );
export const getCartGoodsCateNums = () =>
  ofMember({cartGoodsCateNums: {}}, () =>
    load('hc_Cart_getCartGoodsCateNums', {}, data => fill({cartGoodsCateNums: data})),
  );
/**
 * An answer that `keyValueNotNull` turns down is stored as the string '0', so readers must expect
 * a string as well as a record.
 */
export const getFlowerGrowerCoupon = () =>
  load('hc_Coupon_getHybCouponList', {page: 1, page_size: 50}, data =>
    updateFlowerGrowerCoupon(keyValueNotNull(data) ? data : '0'),
  );
export const getNewActiveNumber = () =>
  load('hc_Cart_newActiveNumber', {}, data => fill({newUserCartNumber: String(data.number ?? '0')}));
/**
 * The parameters are a function so that `memberId()` is read at dispatch.
 */
export const getShowNewUser = () =>
  load(
    'hc_Coupon_getShowNewUser',
    () => ({zinquo_member_id: memberId(), type: '2'}),
    data => fill({showNewUser: String(data.status ?? '0'), zqShowHcNewUser: String(data.is_zinquo_new_member ?? '0')}),
  );
export const getHcHomeData = () =>
  load('hc_index_indexData', {is_open: 1}, data => {
    void LocalStorage.keep('hc_index_indexData', data);
    return updateHcHomeData(data);
  });
/**
 * The member's centre at the mall, with the number of waiting orders. An old number is worth nothing, so a failure
 * empties it.
 */
export const getHcMineData = (useCache = true) =>
  ofMember({hcMineData: {}}, () => async dispatch => {
    // Uses `ask` directly because `load` would keep the old figures after a failure.
    const {data} = await ask('hc_mine', {}, useCache ? {cacheFor: 60} : {});
    dispatch(fill({hcMineData: data ?? {}}));
  });
