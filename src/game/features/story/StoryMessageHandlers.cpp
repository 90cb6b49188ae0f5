/*
 * Takes the server's order to play a story and passes the story's id on to the story controller,
 * which loads it.
 */
#include "game/features/story/StoryMessageHandlers.h"

#include "game/config/OpcodeTable.h"
#include "game/features/story/StoryScriptController.h"
#include "game/frame/ControllerRegistry.h"

StoryMessageHandlers::StoryMessageHandlers() {
    on(OpcodeTable::GC_PLAY_STORY, &StoryMessageHandlers::GC_PLAY_STORY);
}

void StoryMessageHandlers::GC_PLAY_STORY(ByteReader& body) {
    // The id is read from the body as one int.
    controllers().story().loadStory(body.readInt());
}
