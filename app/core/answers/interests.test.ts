/*
 * Checks that interestsOf keeps only sleep of three chosen interests while the birth year is up to
 * four years before the latest one, and all three from five years on.
 */
import { latestBirthYear } from 'domain/answers';
import { interestsOf } from './interests';
import { answerLabels } from './labels';

const { orgasm, contraception, sleep } = answerLabels.interests;

test.each([
  ['a girl of 13', 0, [sleep]],
  ['a girl of 17', 4, [sleep]],
  ['a woman of 18', 5, [orgasm, contraception, sleep]],
])('interests fit the age: %s', (_, olderBy, expected) => {
  const answers = {
    'birth-year.0': [String(latestBirthYear() - olderBy)],
    'interests.0': [orgasm, contraception, sleep],
  };
  expect(interestsOf('cycle', answers)).toEqual(expected);
});
