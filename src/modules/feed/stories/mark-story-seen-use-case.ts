import { requestStart } from '#/core/database/row-store';
import { createSerialQueue } from '#/platform/serial-queue';

import type { RowStoreSeenStoriesRepository } from './row-store-seen-stories-repository';
import { advanceSeen } from './seen-marks';
import type { StorySlide } from './story-slides';

export class MarkStorySeenUseCase {
  /** Each call looks at the mark that the one before it has left. */
  private readonly calls = createSerialQueue();

  constructor(private readonly seen: RowStoreSeenStoriesRepository) {}

  /** Done once the mark is stored. */
  execute(companyId: string, slide: StorySlide): Promise<void> {
    const start = requestStart();
    return this.calls.run(async () => {
      const previous = (await this.seen.getSeen())[companyId];
      const mark = advanceSeen(previous, slide);
      if (mark !== previous) await this.seen.saveSeen(companyId, mark, start);
    });
  }
}
