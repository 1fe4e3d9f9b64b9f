/*
 * Lists the faces of the rating page from best to worst, in the order in which Ratings draws them.
 */
import {
  ratingAwful, ratingAwfulColored, ratingBad, ratingBadColored, ratingGood, ratingGoodColored, ratingGreat, ratingGreatColored, ratingOkay,
  ratingOkayColored,
} from '../../../assets/images/images';

/**
 * The ratingNumber is sent as the rating and matched against the tag options; it must stay above
 * zero, which Ratings reads as no choice. The alias is the label and also the React key, so it
 * must be unique.
 */
export const faces = [
  { ratingNumber: 5, alias: 'Great', color: '#6AB059', imageGray: ratingGreat, imageColored: ratingGreatColored },
  { ratingNumber: 4, alias: 'Good', color: '#A0C65B', imageGray: ratingGood, imageColored: ratingGoodColored },
  { ratingNumber: 3, alias: 'Okay', color: '#E2C73E', imageGray: ratingOkay, imageColored: ratingOkayColored },
  { ratingNumber: 2, alias: 'Bad', color: '#73AECD', imageGray: ratingBad, imageColored: ratingBadColored },
  { ratingNumber: 1, alias: 'Awful', color: '#6A84D8', imageGray: ratingAwful, imageColored: ratingAwfulColored },
];
