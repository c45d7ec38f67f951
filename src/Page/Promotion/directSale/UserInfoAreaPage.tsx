/*
 * Lets a shop tick the districts in which it takes orders and saves the choice. The districts come
 * with the `areaInfo` param, and their `check` flags give the first selection; from then on only
 * the ids in `chosen` change. Saving sends those ids, and on success the opener gets the whole
 * area record back with fresh flags. Without districts a notice stands in for the form and the
 * save bar is absent.
 */
import {Text, View} from 'react-native';
import {BottomActionBar} from '../../../Component/BottomActionBar';
import {Chips} from '../../../Component/Chips';
import {FormCard, FormFrame} from '../../../Component/forms';
import {LoadStateView} from '../../../Component/LoadStateView';
import Page from '../../../Component/Page';
import {toast} from '../../../host/toast';
import * as s from '../../../style';
import {isOn, recordsIn} from '../../../util';
import type {PromotionRoutes} from '../routes';

/** The districts in which a shop takes orders. */
export default class UserInfoAreaPage extends Page<PromotionRoutes['UserInfoAreaPage'], {chosen: string[]}> {
  private area = this.given('areaInfo') ?? {};
  private districts = recordsIn(this.area.districts);
  /**
   * Ids are held as strings because a record may carry them as numbers, and `save` and the chips
   * compare them strictly.
   */
  state = {chosen: this.districts.filter(({check}) => isOn(check)).map(({area_id}) => String(area_id))};

  private save = () => {
    const {chosen} = this.state;
    // At least one district is required, so an empty list of ids is never sent.
    if (!chosen.length) return toast('请选择接单区域');
    // The flags are rebuilt for every district, so one that was unticked goes from '1' to '0'. The
    // spread makes copies and leaves the param's own records alone.
    const districts = this.districts.map(district => ({
      ...district,
      check: chosen.includes(String(district.area_id)) ? '1' : '0',
    }));
    void this.write({
      path: 'store_receive_areas/save',
      params: {area_ids: chosen.join()},
      cover: true,
      fails: '保存失败',
      // The opener is told only here, so after a failed save it keeps its old flags and this page
      // stays open with the choice intact.
      done: () => {
        this.call('saveButtonTouch', {...this.area, districts});
        this.close();
      },
    });
  };

  render() {
    const {storeName, storeAddress} = this.area;
    return (
      <FormFrame
        title="接单区域"
        {...this.waysBack}
        foot={this.districts.length > 0 && <BottomActionBar data={[{name: '保存', callback: this.save}]} />}
      >
        {this.districts.length ? (
          <>
            <FormCard>
              <View style={[s.gap_4, s.pv_12]}>
                <Text style={[s.fs_15, s.fw_m, s.c_3]}>{storeName}</Text>
                <Text style={[s.fs_13, s.c_6]}>{storeAddress}</Text>
              </View>
            </FormCard>
            <FormCard title="选择接单区域">
              <View style={s.pv_12}>
                <Chips
                  columns={3}
                  options={this.districts.map(({area_id, area_name = ''}) => ({
                    value: String(area_id),
                    label: area_name,
                  }))}
                  value={this.state.chosen}
                  onChange={this.set('chosen')}
                />
              </View>
            </FormCard>
          </>
        ) : (
          <LoadStateView hideBtn promptText="暂无可选区域" />
        )}
      </FormFrame>
    );
  }
}
