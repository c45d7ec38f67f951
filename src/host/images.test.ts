import {imageUrl, ossImageUrl, webPicture, zq_image_default_avatar_url} from './images';
import {zq_img_static_url, zq_static_oss_url} from './settings';

test('a built-in picture is never fetched; any other name is looked up in the remote folder', () => {
  expect(imageUrl('no_data.png')).toMatch(/no_data\.png$/);
  expect(imageUrl('no_data.png')).not.toContain(zq_img_static_url);
  expect(imageUrl('zq_placeOrder/choosed.png')).toBe(`${zq_img_static_url}zq_placeOrder/choosed.png`);
  expect(imageUrl()).toBe(zq_img_static_url);
  expect(imageUrl('constructor')).toBe(`${zq_img_static_url}constructor`);
});

test('others see a built-in picture by its address on the web', () => {
  expect(webPicture(zq_image_default_avatar_url)).toBe(`${zq_img_static_url}avatar_default_blue.png`);
  for (const address of ['https://x.example/a.png', 'file:///album/1.jpg', ''])
    expect(webPicture(address)).toBe(address);
});

test('a versioned resource keeps its address all day, or has a new one each second', () => {
  const at = (moment: string, ...how: [boolean?, boolean?]) => {
    jest.useFakeTimers({now: new Date(moment)});
    return ossImageUrl('qr_code.png', ...how).replace(zq_static_oss_url, '');
  };
  expect(at('2027-03-01T08:00:00')).toBe('qr_code.png');
  expect(at('2027-03-01T08:00:00', true)).toBe('qr_code.png?v=2027-03-01');
  expect(at('2027-03-01T23:59:59', true)).toBe('qr_code.png?v=2027-03-01');
  expect(at('2027-03-02T00:00:00', true)).toBe('qr_code.png?v=2027-03-02');
  expect(at('2027-03-02T00:00:01', true, false)).toBe('qr_code.png?v=20270302000001');
});
