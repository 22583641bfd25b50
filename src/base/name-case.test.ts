import { checkCases } from '#host/testing/check-cases';
import { getSnakeCase } from './name-case';

checkCases('name case', [[['bookId', 'ContentsHome', 'userIDs', ''].map(getSnakeCase), ['book_id', 'contents_home', 'user_i_ds', '']]]);
