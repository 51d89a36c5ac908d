/*
 * Starts the service and walks through it as a client would, printing answers for a reader to
 * judge; it asserts nothing. The HTTP calls run first, and the token from the sign-in serves the
 * later ones and the sockets. The last part expires the tokens, takes the service away and brings
 * it back, then closes everything.
 */
import { io } from 'socket.io-client';
import { startService } from '/work/main/service/startService';
(async () => {
  const s = await startService();
  // Paths carry no leading slash, as they are appended to the service's url. The status is not
  // looked at: a refusal with a JSON body comes back like a success.
  const j = async (m: string, p: string, b?: object, t?: string) => {
    const r = await fetch(s.url + p, { method: m, headers: { 'content-type': 'application/json', 'device-id': 'd1', ...(t && { authorization: 'Bearer ' + t }) }, body: b && JSON.stringify(b) });
    return r.json();
  };
  const f = await j('POST', 'api/v5/feed', { access: 'public' });
  console.log(f.data.length, f.data.map((x: any) => x._id).join(' '));
  console.dir(f.data[0], { depth: 2 });
  const t = await j('POST', 'api/auth/token', { grant_type: 'client_credentials', client_id: 'ann@mivo.test', client_secret: 'welcome1' });
  console.log(t);
  // By VOTE_POLICY a first vote earns 0.05, so a balance of 3 would read 3.05 on the next line.
  console.log(await j('PUT', 'api/v1/post/vote', { recommended: [f.data[0]._id] }, t.access_token).then(x => x.creditAdded));
  console.log((await j('GET', 'api/user/me/v2', undefined, t.access_token)).user.totalCredits);
  console.log((await j('POST', 'api/v5/feed/curated/introFeedMen?page=1', { access: 'public', excludeIds: [] })).data.map((x: any) => x._id).join(' '));
  console.log(await j('POST', 'api/shop/cart/item/v1', { productItemId: s.world.shop.products[0]?._id, quantity: 2 }, t.access_token).then(x => x.data[0].quantity));
  console.log(await j('POST', 'api/shop/order/v2', { paymentMethodCode: 'cc' }, t.access_token).then(x => x.order.grandTotal));
  for (const p of ['people/mira.tiny.webp', 'people/mira.jpg', 'products/noor-slip-dress.thumb.webp', 'looks/zola-golden-roof', 'looks/zola-golden-roof&ts=12', 'looks/zola-golden-roof.mp4', '../startService.ts', '%2e%2e/manifest', 'nope.webp']) {
    // Asks for the first hundred bytes; a server that honours this answers 206 with a
    // content-range.
    const r = await fetch(s.url + 'media/' + p, { headers: { range: 'bytes=0-99' } });
    console.log(p, r.status, r.headers.get('content-type'), r.headers.get('content-range'));
  }
  const c = io(s.url, { auth: { token: t.access_token }, transports: ['websocket'] });
  c.on('message', m => { console.log('message', m); });
  await new Promise<void>(r => c.on('connect', () => r()));
  c.emit('sendMessage', { content: 'hi' });
  await new Promise(r => setTimeout(r, 200));
  s.world.accounts.expireTokens();
  const d = io(s.url, { auth: { token: t.access_token }, transports: ['websocket'], forceNew: true });
  // Waits for the refusal itself: if the expired token were accepted, the script would stay here.
  await new Promise<void>(r => d.on('connect_error', e => { console.log('connect_error', e.message); r(); }));
  // Has to be listening before the service vanishes, or the break would go unprinted.
  c.on('disconnect', r => console.log('disconnect', r));
  await s.vanish(); await new Promise(r => setTimeout(r, 100)); await s.comeBack();
  await new Promise<void>(r => c.on('connect', () => { console.log('again?'); r(); })) ;
  c.close(); d.close();
  await s.close();
  // Names what still keeps the process alive after closing, such as an open socket or a timer.
  console.log('closed', process.getActiveResourcesInfo());
})();
