#pragma once

struct StoryMessages {
    static void CG_PLAY_STORY_OVER(int storyId);
};
