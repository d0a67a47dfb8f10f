/** What came of a post, for the company that published it. */
export interface PostMetrics {
  postId: string;
  likes: number;
  saves: number;
  views: number;
  /** People: each may have seen it several times. */
  viewers: number;
}
