import { BIRTHDAY_VALIDATOR, formatBirthday } from './birthday';
import { subYears } from './dates';
import { CARD_DETAILS, deriveNextCardIndex, getUnmaskedLength } from './masks';
import * as rules from './validators';

const [defaultCard, amex, diners] = CARD_DETAILS;
const anEmail = 'Please enter a valid email address';
const anAllowedEmail = 'Email addresses with .con and .ney domain are not allowed.';
const aUsername = 'Username can include a-z, A-Z, 0-9, _ and non repeating .';
const aZipCode = 'Please enter a valid zip code';
const aCardNumber = 'Please enter a valid card number';
const aHandle = 'This username is not valid.';
const something = 'This field is required';

type Case = readonly [value: string | undefined, complaint: string | undefined];

const cases: Record<string, readonly [rules.Validator, ...Case[]]> = {
  username: [
    rules.USERNAME_VALIDATOR,
    ['  anna ', undefined],
    ['_ann', undefined],
    ['abc', 'Minimum length is 4 characters'],
    ['a'.repeat(21), 'Maximum length is 20 characters'],
    ['a..bc', aUsername],
    ['anna.', aUsername],
    ['.anna', aUsername],
    ['   ', something],
    [undefined, something],
  ],
  email: [
    rules.EMAIL_BASE_VALIDATOR,
    ['joe@mail.com', undefined],
    ['joe.b+box@mail.co.uk', undefined],
    ['joe@mail.con', anAllowedEmail],
    ['joe@mail.ney', anAllowedEmail],
    ['joe@mail.CON', undefined],
    ['joe.mail.com', anEmail],
    ['joe@mail', anEmail],
    ['', something],
    [undefined, something],
  ],
  'phone number': [
    rules.PHONE_NUM_VALIDATOR,
    ['13105550123', undefined],
    ['', undefined],
    ['310555012', 'Please enter a valid phone number'],
  ],
  'ZIP code': [
    rules.ZIP_CODE_VALIDATOR,
    ['90012', undefined],
    ['90012-1234', undefined],
    ['1234', aZipCode],
    ['90012-12', aZipCode],
    ['', 'Zip code is required'],
  ],
  street: [
    rules.AREA_VALIDATOR,
    ['12 Main St., No-4', undefined],
    ["12 O'Hara St", 'Please enter a valid Street address'],
    ['', 'Street address is required'],
  ],
  'full name': [
    rules.FULLNAME_VALIDATOR,
    ['Ann Miller', undefined],
    [' Ann ', 'First name and last name are required'],
    ['', 'First name and last name are required'],
  ],
  'first name': [
    rules.FIRST_NAME_VALIDATOR,
    ['Jo', undefined],
    ['J ', 'First name is required'],
    [undefined, 'First name is required'],
  ],
  Instagram: [
    rules.INSTAGRAM_VALIDATOR,
    ['', undefined],
    ['a'.repeat(30), undefined],
    ['a'.repeat(31), aHandle],
  ],
  TikTok: [rules.TIKTOK_VALIDATOR, ['ann', undefined], ['an', aHandle]],
  'card number': [
    rules.CARD_NUMBER_VALIDATOR(defaultCard),
    ['4242 4242 4242 4242', undefined],
    ['4242424242424242', undefined],
    ['4242 4242 4242 4', aCardNumber],
    ['0242 4242 4242 4242', aCardNumber],
    ['', aCardNumber],
  ],
  'American Express number': [
    rules.CARD_NUMBER_VALIDATOR(amex),
    ['3782 822463 10005', undefined],
    ['3782 822463 1000', aCardNumber],
  ],
  'card code': [
    rules.CVC_CODE_VALIDATOR(defaultCard),
    ['123', undefined],
    ['12', 'Please enter a valid CVV'],
  ],
  'American Express code': [
    rules.CVC_CODE_VALIDATOR(amex),
    ['1234', undefined],
    ['123', 'Please enter a valid CVV'],
  ],
};

test.each(Object.entries(cases))('%s', (_, [validate, ...values]) => {
  expect(values.map(([value]) => [value, validate(value)])).toEqual(values);
});

test('a birthday is that of a customer between 13 and 123 years', () => {
  const bornAgo = (years: number) => BIRTHDAY_VALIDATOR(subYears(new Date(), years));
  expect(bornAgo(12)).toBe('You must be 13 years old to sign up for Mivo');
  expect(bornAgo(14)).toBeUndefined();
  expect(bornAgo(130)).toBe('Please enter a valid date of birth');
  expect(BIRTHDAY_VALIDATOR('1994-03-07')).toBeUndefined();
  expect(BIRTHDAY_VALIDATOR('soon')).toBe('Please enter a valid date of birth');
  expect(BIRTHDAY_VALIDATOR(null)).toBe(something);
  expect([formatBirthday('1994-03-07'), formatBirthday('')]).toEqual(['07 Mar 1994', '']);
});

test('the first two digits choose the masks of a card', () => {
  const typeOf = (number: string) => CARD_DETAILS[deriveNextCardIndex(number)];
  expect(['', '3', '35', '42'].map(typeOf)).toEqual(Array(4).fill(defaultCard));
  expect(['34', '3782 8'].map(typeOf)).toEqual([amex, amex]);
  expect(typeOf('36')).toBe(diners);
  expect(CARD_DETAILS.map(({ mask }) => getUnmaskedLength(mask))).toEqual([16, 15, 14]);
  expect(getUnmaskedLength('[00]/[00]')).toBe(5);
});
