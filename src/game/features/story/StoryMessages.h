#pragma once

// What the client says of stories.
struct StoryMessages {
    static void CG_PLAY_STORY_OVER(int storyId);
};
