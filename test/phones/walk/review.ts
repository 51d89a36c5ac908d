import assert from 'node:assert/strict';
import { actionType, stateActionType } from '@/state/kit/actionTypes';
import { findTarget } from '../../routes/routes';
import { CLIP_LENGTH } from '../native/camera';
import type { Step } from './basics';
import { find, findByText, press } from './buttons';
import type { Session } from './session';

const openCamera = async (session: Session, mode: 'video' | 'photo') => {
  const { phone, scene, dispatch, navigate, until, settle } = session;
  const { world, account } = scene;
  const lines = world.shop.products.slice(0, 2).map(item => ({ item, quantity: 1 }));
  world.orders.skipTo(world.orders.place(account, { lines }), 'withCustomer');
  dispatch({ type: actionType('activeOrders', 'fetch') });
  await until('the box', () => scene.service.requestsTo('GET /shop/sales/user-orders/v1').length);
  await settle();
  const chooseMode = { type: stateActionType('shareMode', 'setActiveShareMode'), payload: mode };
  dispatch(chooseMode);
  navigate(findTarget('PhotoStack', scene));
  const findCamera = () => phone.views().find(({ name }) => name.includes('ExpoCamera'));
  await until('the camera', findCamera);
  await settle();
  phone.emit(await until('the camera', findCamera), 'topCameraReady', {});
  return lines.map(({ item }) => item);
};

const UPLOAD = 'POST /advice/posts/video/v3';

/** Gives the item that the review is about. */
const publishReview = async (session: Session) => {
  const { phone, settle } = session;
  const [, second] = await openCamera(session, 'video');
  assert(phone.drag(await find(session, 'Item to review'), { x: -130 }), 'The items are stuck');
  await settle();
  for (const button of ['Record', 'Pause recording', 'Resume recording', 'Pause recording']) {
    await press(session, button);
  }
  await press(session, 'Next');
  assert(phone.drag(await find(session, 'Start of the video'), { x: 80 }), 'The handle is stuck');
  await settle();
  await press(session, 'Next');
  await press(session, 'Publish');
  return second;
};

const PUBLISH_A_REVIEW: Step = {
  name: 'a review is recorded, trimmed and published',
  staysOpen: true,
  async run(session) {
    const { phone, service, until } = session;
    const filesBefore = phone.files.size;
    const second = await publishReview(session);

    await until('the review', () => service.requestsTo('POST /api/advice/reviews/v1').length);
    await until('the files to go', () => phone.files.size === filesBefore);
    const { video } = Object(service.requestsTo(UPLOAD)[0]?.body);
    assert.match(await video.text(), new RegExp(`^[1-9]\\d{3}-${CLIP_LENGTH}$`));
    assert.equal(service.world.looks[0]?.item?._id, second?._id);
  },
};

const CALL_OFF_A_REVIEW: Step = {
  name: 'a review is called off while its clip is on its way',
  staysOpen: true,
  async run(session) {
    const { phone, service, until } = session;
    const filesBefore = phone.files.size;
    const uploadsBefore = service.requestsTo(UPLOAD).length;
    service.answer(UPLOAD, () => new Promise(() => {}));
    await publishReview(session);
    await until('the clip', () => service.requestsTo(UPLOAD).length > uploadsBefore);
    await press(session, 'Cancel Upload');
    await press(session, 'Yes');
    await until('the files to go', () => phone.files.size === filesBefore);
  },
};

const POST_A_PHOTO: Step = {
  name: 'a photo is taken, cropped, tagged and posted',
  staysOpen: true,
  async run(session) {
    const { phone, service, until } = session;
    const [item] = await openCamera(session, 'photo');
    await press(session, 'Take a photo');
    assert(phone.drag(await find(session, 'Your photo'), { x: 30 }), 'The photo is stuck');
    await press(session, 'Next');
    await press(session, 'Tap photo to tag products');
    // By its text: the item's name is also the label of a picture in the Feed, below.
    phone.press(await until('the item', () => findByText(session, item?.description ?? '')));
    await session.settle();
    await press(session, 'Post');
    await until('the post', () => service.world.looks[0]?.mediaType === 'image');
  },
};

export const CAMERA_STEPS: readonly Step[] = [PUBLISH_A_REVIEW, CALL_OFF_A_REVIEW, POST_A_PHOTO];
