import { useState } from 'react';
import { StyleSheet } from 'react-native';

import { postImageUrl } from '#/core/images/image-urls';
import type { StorySlide } from '#/modules/feed';
import { Loading } from '#/ui/kit/loading';
import { Photo } from '#/ui/kit/photo';
import { useColors } from '#/ui/theme/use-colors';

export function StoryPicture({ slide: { imageId, photoBlobId } }: { slide: StorySlide }) {
  const { onMedia } = useColors();
  const [isLoading, setLoading] = useState(true);
  return (
    <>
      {isLoading && <Loading color={onMedia} />}
      <Photo
        source={postImageUrl(imageId, photoBlobId)}
        contentFit="contain"
        onLoadEnd={() => setLoading(false)}
        testID={`story-slide-${imageId}`}
        style={StyleSheet.absoluteFill}
      />
    </>
  );
}
