import { render } from '@testing-library/react-native';
import { create } from 'apisauce';
import { createServer } from 'node:http';
import { Text } from 'react-native';
import Animated from 'react-native-reanimated';

test('x', async () => {
  const s = createServer((q, r) => { r.setHeader('content-type','application/json'); r.end('{"a":1}'); });
  await new Promise<void>(f => s.listen(0, f));
  const port = (s.address() as any).port;
  const r = await create({ baseURL: `http://127.0.0.1:${port}/` }).get('/x');
  expect(r.data).toEqual({ a: 1 });
  const v = render(<Animated.View><Text>hi</Text></Animated.View>);
  v.getByText('hi');
  s.close();
});
