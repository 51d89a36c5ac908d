import '../../checkoutMocks';
import { runStorm } from '../runStorm';
import { shopAnHour } from './shopAnHour';

// Less haste than the votes have: drawing real screens must not use up a request's timeout.
runStorm({ promise: 'everybody pays what they keep, once', live: shopAnHour, haste: 10 });
