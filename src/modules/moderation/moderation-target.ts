/** What is reported, or whose company is muted. */
export type ModerationTarget =
  | {
      kind: 'post';
      /** A story's id when it is one. */
      postId: string;
      companyId: string;
      companyName: string;
      isStory: boolean;
    }
  | { kind: 'company'; companyId: string; companyName: string };
