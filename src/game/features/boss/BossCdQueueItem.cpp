/*
 * Writes the wait as one line with the seconds left, styled alike whether cooling or not.
 */
#include "game/features/boss/BossCdQueueItem.h"

#include "core/res/ResourceStore.h"
#include "core/ui/txt/BaseTextField.h"

void BossCdQueueItem::updateTint(bool) {
    timeField->setStyleName("bossCDItem");
}

void BossCdQueueItem::updateTimeText(bool) {
    timeField->fitText(ResourceStore::getLang("boss_cd", {secondsLeft()}));
}
