/*
 * Tells the server that a story is over, with the story's id as the one int of the message.
 */
#include "game/features/story/StoryMessages.h"

#include "game/config/OpcodeTable.h"
#include "game/frame/NetworkFacade.h"

void StoryMessages::CG_PLAY_STORY_OVER(int storyId) {
    NetworkFacade::instance().send(OpcodeTable::CG_PLAY_STORY_OVER, ByteWriter().writeInt(storyId));
}
