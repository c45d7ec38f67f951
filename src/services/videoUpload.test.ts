/*
 * Runs the chunked upload against a host that answers inside the test process. Three shared
 * variables steer that host: `lost` makes it refuse chunks, `finished` decides how the joined film
 * answers, and `arrived` records each chunk request. They go back to their defaults before each
 * test, together with the host. Time is faked, so most tests go through `upload`, which starts the
 * work and then moves the clock itself.
 */
import {host} from '../../standin/host';
import {blobAt, keepBlob} from '../../standin/host/blobs';
import {json} from '../../standin/host/network';
import {phoneFiles} from '../../standin/host/phoneFiles';
import {videoServer} from '../../standin/host/videoServer';
import {onAndroid} from '../../test/openApp';
import {video_upload_url} from './settings';
import {fetchWithTimeout, startUpload, uploadVideoInChunks, type VideoUpload} from './videoUpload';

jest.useFakeTimers();
const MB = 1024 * 1024;
/**
 * The pattern of 251 values does not fit evenly into a chunk of 2097152 bytes: chunk 1 starts with
 * byte 47, chunk 2 with 94. Chunks joined in the wrong order therefore differ from the original.
 */
const film = (bytes: number, name = 'film.mp4'): string =>
  keepBlob(new Blob([new Uint8Array(bytes).map((_, at) => at % 251)]), name);
/** Chunks in the order in which they arrived, and which of them the line loses, how often. */
let arrived: string[] = [];
let lost: Record<string, number> = {};
let finished: 'there' | 'slow' | 'missing' = 'there';
host.serve(
  video_upload_url,
  request => {
    const chunk = String(request.params.chunk);
    arrived.push(chunk);
    // Counts down per chunk: with {1: 2} chunk 1 is refused twice and then passes. For a chunk
    // that is not listed the count is NaN, which is never above 0.
    if (lost[chunk]-- > 0) return json({code: 1}, 500);
    return videoServer(request);
  },
  'as files',
);
host.serve('file:///phone/', async ({path}) => {
  if (finished === 'slow') await new Promise(() => {});
  return finished === 'there' ? new Response('') : json({}, path ? 404 : 500);
});
beforeEach(() => {
  host.reset();
  arrived = [];
  lost = {};
  finished = 'there';
});
async function upload(path: string): Promise<VideoUpload> {
  const answer = uploadVideoInChunks(path);
  // Longer than the 2000 ms that the look at the finished film may take, so a film that stays
  // silent is decided here too. The upload must not be awaited before the clock moves.
  await jest.advanceTimersByTimeAsync(2500);
  return answer;
}

test('a lost chunk is sent again alone, and the member keeps the film', async () => {
  const path = film(5 * MB);
  lost = {1: 2};
  const answer = await upload(path);
  // 5 MB make three chunks, the last of 1 MB. They travel side by side, so the order of arrival is
  // sorted away.
  expect(arrived.sort()).toEqual(['0', '1', '1', '1', '2']);
  const joined = await blobAt(answer.status ? answer.data.video_url : '');
  expect(Buffer.from(await joined.arrayBuffer()).equals(Buffer.from(await (await blobAt(path)).arrayBuffer()))).toBe(
    true,
  );
  expect(await phoneFiles.size(path)).toBe(5 * MB);
});

test('a second attempt sends only what the first one could not', async () => {
  const path = film(5 * MB);
  // Three losses use up all attempts of the first upload and leave the count at 0, so the second
  // upload gets chunk 1 through.
  lost = {1: 3};
  expect(await upload(path)).toEqual({status: false, data: '上传失败'});
  arrived = [];
  expect(await upload(path)).toMatchObject({status: true});
  expect(arrived).toEqual(['1']);
});

test('two films of one name stay apart', async () => {
  const answers = await Promise.all([film(3 * MB, 'a/video.mp4'), film(4 * MB, 'b/video.mp4')].map(upload));
  const sizes = answers.map(({status, data}) => (status ? phoneFiles.size(data.video_url) : 0));
  expect(await Promise.all(sizes)).toEqual([3 * MB, 4 * MB]);
});

test.each<[string, () => string, {lost?: object; finished?: string}, string]>([
  ['no file', () => '', {}, '视频读取失败'],
  ['a file that is gone', () => 'content://gone.mp4', {}, '视频读取失败'],
  ['an empty file', () => film(0), {}, '视频处理失败'],
  ['a chunk that never arrives', () => film(3 * MB), {lost: {0: 9}}, '上传失败'],
  ['a film that is not there afterwards', () => film(100), {finished: 'missing'}, '视频上传失败'],
])('%s', async (_, path, setup, message) => {
  // A copy, because the server counts the numbers down. The paths are functions for a similar
  // reason: films are made after the reset, not when the table is built.
  lost = {...setup.lost};
  finished = (setup.finished ?? 'there') as typeof finished;
  expect(await upload(path())).toEqual({status: false, data: message});
});

// An iPhone copies the film first, also to where this server answers.
onAndroid('the largest film passes, one byte more does not, and nothing of it is read before', async () => {
  const LARGEST = 524288000;
  const size = jest.spyOn(phoneFiles, 'size');
  const cut = jest.spyOn(phoneFiles, 'cut').mockResolvedValue('');
  // Only the reported size is faked, so no film of 500 MB is needed.
  size.mockResolvedValueOnce(LARGEST + 1);
  expect(await upload('large.mp4')).toEqual({status: false, data: '视频文件过大，请使用电脑端上传'});
  expect(cut).not.toHaveBeenCalled();
  size.mockResolvedValueOnce(LARGEST);
  await upload('large.mp4');
  expect(cut.mock.calls.length).toBeGreaterThan(0);
  size.mockRestore();
  cut.mockRestore();
});

onAndroid('a film that takes its time to answer counts as there', async () => {
  finished = 'slow';
  expect(await upload(film(100))).toMatchObject({status: true});
});

onAndroid('films are sent one after another, up to one that fails', async () => {
  const films = [film(10, 'one.mp4'), 'content://gone.mp4', film(10, 'three.mp4')].map(url => ({
    url,
    playableDuration: 8,
  }));
  // The second film cannot be read, so the third is never begun.
  expect(await startUpload(films)).toEqual([{video_url: expect.any(String), video_name: 'one.mp4', duration: 8}]);
  expect(arrived).toHaveLength(1);
});

test('a request without options is a POST and ends with its time', async () => {
  const methods: string[] = [];
  host.serve('https://slow.example/', ({method}) => {
    methods.push(method);
    return new Promise(() => {});
  });
  const answer = fetchWithTimeout('https://slow.example/').catch(error => error.message);
  await jest.advanceTimersByTimeAsync(5000);
  expect([await answer, methods]).toEqual(['请求超时', ['POST']]);
});
