#pragma once
#include "core/mvc/IController.h"
#include "game/features/notices/MessagePromptRecord.h"

#include <deque>

// Keeps the letters of other players until the player opens them.
class PromptQueueController : public IController {
public:
    void receivePrompts(const std::vector<Ref<MessagePromptRecord>>& prompts);
    Ref<MessagePromptRecord> takeNext(); // none when no letter waits

    void clear() override { waiting_.clear(); }

private:
    std::deque<Ref<MessagePromptRecord>> waiting_;
};
