import { HttpError } from '#/core/http/http-error';
import { PhotoNotSavedError } from '#/core/query/photo-not-saved-error';
import { UnknownOutcomeError } from '#/core/query/settle-write';
import { InvalidFlowMessageError, InvalidTemplateError } from '#/modules/conversations';

import { conversationsErrorKey } from './conversations-error-key';

test.each([
  [new InvalidFlowMessageError('buttons'), 'conversations.problem.flow.buttons'],
  [new InvalidTemplateError('name'), 'conversations.problem.template.name'],
  [new Error('no answer'), 'clients.needs-network'],
  [new HttpError(403, 'CLIENT_HAS_NO_PHONE', ''), 'conversations.forbidden'],
  [new HttpError(409, 'CLIENT_HAS_NO_PHONE', ''), 'conversations.problem.client-no-phone'],
  [new HttpError(401, null, ''), 'conversations.save-failed'],
  [new HttpError(404, null, ''), 'business.artist.error-service-gone'],
  [new PhotoNotSavedError('c', { cause: new HttpError(500, null, '') }), 'conversations.save-failed'],
  [new UnknownOutcomeError(), 'common.unknown-outcome'],
])('%s is told as %s', (error, key) => {
  expect(conversationsErrorKey(error)).toBe(`quorvane.${key}`);
});
