/*
 * Supplies three receivers to start with, all in Hangzhou and all owned by member 10002. Area ids
 * are looked up by name, so they follow the tree.
 */
import type {AddressRecords} from './records';
import {areaId} from './tree';

export function seedAddresses(): AddressRecords {
  const entry = (
    id: string,
    name: string,
    phone: string,
    district: string,
    address: string,
    detail: string,
    x: string,
    y: string,
  ) => ({
    id,
    member_id: '10002',
    name,
    phone,
    address,
    address_detail: detail,
    ...areaId('杭州市', district),
    longitude: x,
    latitude: y,
  });
  // The third phone carries its extension behind "_", the form `readAddressText` also produces.
  return {
    consignees: [
      entry('851', '沈清和', '13700001102', '西湖区', '青石巷12号', '3单元501室', '120.110400', '30.265700'),
      entry('852', '许知夏', '13700001103', '西湖区', '莲汀路58号', '3幢201室', '120.097300', '30.281200'),
      entry('853', '宋予安', '13700001104_123', '拱墅区', '桥西直街21号', '', '120.143100', '30.324500'),
    ],
  };
}
