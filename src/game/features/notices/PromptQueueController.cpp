/*
 * Queues letters in order of arrival and calls the mail panel, which takes them from the front one
 * at a time.
 */
#include "game/features/notices/PromptQueueController.h"

#include "core/config/SoundEffectIds.h"
#include "core/sound/SoundManager.h"
#include "game/config/FunctionRightIds.h"
#include "game/features/notices/RequestMailPanel.h"
#include "game/frame/FeatureGate.h"
#include "game/frame/ViewManager.h"

void PromptQueueController::receivePrompts(const std::vector<Ref<MessagePromptRecord>>& prompts) {
    // Friend requests are dropped, not kept for later, while the friend feature is hidden.
    for (const Ref<MessagePromptRecord>& prompt : prompts)
        if (prompt->promptType != MessagePromptRecord::FRIEND_REQUEST ||
            FeatureGate::isVisable(FunctionRightIds::FRIEND))
            waiting_.push_back(prompt);
    // A panel that already holds a letter keeps it, and the new ones wait here.
    views().requestMail().show();
    SoundManager::playAudio(SoundEffectIds::GET_MESSAGE);
}

Ref<MessagePromptRecord> PromptQueueController::takeNext() {
    if (waiting_.empty())
        return nullptr;
    const Ref<MessagePromptRecord> next = waiting_.front();
    waiting_.pop_front();
    return next;
}
