import { api } from '@/api/client';
import { aCustomer } from '../service/builders/aCustomer';
import { startApp } from './startApp';

test('service answers', async () => {
  const { service } = await startApp({ signedInAs: aCustomer({ totalCredits: 3 }) });
  expect(await api.get('/api/config')).toMatchObject({ ok: true });
  service.answer('GET /api/config', { status: 503 });
  expect(await api.get('/api/config')).toMatchObject({ ok: false, problem: 'SERVER_ERROR' });
  service.answer('GET /api/config', { connection: 'lost' });
  console.log((await api.get('/api/config')).problem);
  await service.vanish();
  console.log((await api.get('/api/config')).problem);
  await service.comeBack();
  service.clearAnswers();
  console.log((await api.get('/api/config')).problem);
  const form = new FormData();
  form.append('a', 'b');
  console.log(
    await api.post('/api/config', form, { headers: { 'Content-Type': 'multipart/form-data' } }),
    service.requests.at(-1)?.body,
  );
});
