import { API_BASE_URL } from '#/core/config';

import * as urls from './image-urls';

test.each([
  [urls.companyPhotoUrl, '/api/companies/7/photo?v=a%2Fb%2Bc'],
  [urls.postImageUrl, '/api/posts/images/7/photo?v=a%2Fb%2Bc'],
  [urls.postThumbUrl, '/api/posts/images/7/photo?v=a%2Fb%2Bc&size=thumb'],
  [urls.servicePhotoUrl, '/api/services/7/photo?v=a%2Fb%2Bc'],
  [urls.employeePhotoUrl, '/api/employees/7/photo?v=a%2Fb%2Bc'],
  [urls.companyApplicationPhotoUrl, '/api/company-applications/photos/7/photo?v=a%2Fb%2Bc'],
  [urls.notificationImageUrl, '/api/clients/notifications/7/image/a/b+c'],
])('%p', (urlOf, address) => {
  expect(urlOf('7', 'a/b+c')).toBe(API_BASE_URL + address);
});
