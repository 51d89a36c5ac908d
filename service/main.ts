import { startService } from './startService';

startService({ port: Number(process.env['PORT'] ?? 4100) }).then(({ url, world }) => {
  console.log(`The local service listens at ${url}`);
  world.outbox.onLetter(({ to, text, code }) => console.log(`To ${to}: ${text}: ${code}`));
});
