import type { FeedPost } from '#/modules/feed';

/** A post of one photo, which nobody has liked yet. */
export function feedPost(id: string, more: Partial<FeedPost> = {}): FeedPost {
  return {
    id,
    caption: null,
    createdAt: '2026-03-05T09:00:00Z',
    likeCount: 0,
    likedByMe: false,
    savedByMe: false,
    images: [{ id: `photo of ${id}`, photoBlobId: 'b1' }],
    author: null,
    service: null,
    cta: null,
    address: null,
    companyId: 'lumen',
    companyName: 'Lumen',
    companySlug: 'lumen',
    companyDescription: '',
    companyProfilePhotoBlobId: null,
    companyContactWhatsApp: null,
    companyWhatsAppMessage: null,
    ...more,
  };
}
