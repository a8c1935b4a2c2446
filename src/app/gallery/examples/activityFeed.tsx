/*
 * Shows the activity feed in five or fewer sample views, from the box that leads to a post to the
 * comments below one. Entries sit on a LightSurface sized by framed, and those with an author take
 * it from authorOf, so the same sample person writes, posts and comments. Handlers do nothing; the
 * views are for looking at.
 */
import { View } from 'react-native';
import { CommentInputBox } from '@/components/activityFeed/CommentInputBox';
import { CommentList } from '@/components/activityFeed/CommentList';
import { CreatePostScreen } from '@/components/activityFeed/CreatePostScreen';
import { Post } from '@/components/activityFeed/Post';
import { PostBox } from '@/components/activityFeed/PostBox';
import { LightSurface } from '@/components/blocks/LightSurface';
import type { Examples } from '../example';
import { samplePortrait } from '../samplePhotos';
import type { SampleTexts } from '../sampleTexts';

const nothing = () => undefined;
const photo = samplePortrait(200);

/**
 * The keys are the props that Post and the comment rows take, so the result can be spread into
 * them. CreatePostScreen names its props differently and is given the fields one by one.
 */
const authorOf = ({ person }: SampleTexts) => ({
  name: `${person.firstName} ${person.lastName}`,
  designation: person.title,
});

/**
 * With no argument the height stays undefined and the surface is sized by its content, as for the
 * post of unknown length; framed(156) fixes it at 156.
 */
const framed = (height?: number) => ({ flex: 0, flexBasis: 'auto', height }) as const;

export const activityFeed: Examples = {
  'The way to a post': () => (
    <LightSurface style={framed(156)}>
      <PostBox profileImage={photo} onCreatePost={nothing} onSharePhotos={nothing} onShareVideo={nothing} />
    </LightSurface>
  ),
  'Writing a post': ({ texts }) => (
    <LightSurface style={framed(420)}>
      <CreatePostScreen
        title={texts.event}
        action={texts.action}
        isActionEnabled
        userName={authorOf(texts).name}
        userDesignation={texts.person.title}
        profileImage={photo}
      />
    </LightSurface>
  ),
  'A post': ({ texts }) => (
    <LightSurface style={framed()}>
      <Post
        {...authorOf(texts)}
        image={photo}
        timeStamp="9:41"
        content={{ text: texts.paragraph, totalReactions: 12, totalComments: 1 }}
      />
    </LightSurface>
  ),
  // The two rows differ on purpose of display: the user's own has a photo and no likes, the other
  // has 3 likes and no photo.
  Comments: ({ texts }) => (
    <LightSurface style={framed(520)}>
      <CommentList
        style={{ margin: 8 }}
        data={[
          { ...authorOf(texts), timestamp: '9:45', isUser: true, text: texts.sentence, profileImage: photo },
          { ...authorOf(texts), timestamp: '9:52', isUser: false, text: texts.paragraph, likes: 3 },
        ]}
      />
      <View style={{ height: 64 }}>
        <CommentInputBox profileImage={photo} onClick={nothing} />
      </View>
    </LightSurface>
  ),
};
