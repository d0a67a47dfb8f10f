import { carouselPage } from './carousel-page';

test.each([
  ['at rest', 390, 390, 3, 1],
  ['less than half way', 194, 390, 3, 0],
  ['half way', 195, 390, 3, 1],
  ['pulled beyond the start', -200, 390, 3, 0],
  ['pulled beyond the end', 1200, 390, 3, 2],
  ['not laid out yet', 390, 0, 3, 0],
  ['without pages', 390, 390, 0, 0],
])('a pager %s', (_, offset, pageWidth, count, page) => {
  expect(carouselPage(offset, pageWidth, count)).toBe(page);
});
