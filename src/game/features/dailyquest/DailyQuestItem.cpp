/*
 * Shows one quest as a single line of text whose wording and style follow the quest's status, and
 * passes a tap on to the callback given at construction. The row keeps no quest: setData builds
 * the line anew from the record it gets.
 */
#include "game/features/dailyquest/DailyQuestItem.h"

#include "core/res/ResourceStore.h"
#include "core/ui/txt/NarrowText.h"
#include "core/utils/DisplayUtil.h"
#include "game/features/dailyquest/DailyQuestConstants.h"
#include "game/features/dailyquest/DailyQuestController.h"
#include "game/frame/ControllerRegistry.h"

namespace {

constexpr Rect TAPPED = {-43, -10, 320, 50}; // around the text
constexpr double TITLE_WIDTH = 280;

} // namespace

DailyQuestItem::DailyQuestItem(const Callback<void()>& clicked) : clicked_(clicked), content_(make<BaseTextField>()) {
    setChildrenTakePointer(false);
    DisplayUtil::drawHitByRect(this, TAPPED);
    add(content_);
}

void DailyQuestItem::setData(const DailyQuestTargetRecord& quest) {
    const int status = controllers().dailyTask().getTargetStatus(quest);
    const std::string title = DailyQuestController::getQuestTitle(quest.subType);
    if (status == DailyQuestConstants::STATUS_ING) {
        content_->setStyleName("DailyQuestUI_dqItem_name_ing");
        content_->fitText(title + ResourceStore::getLang("dqui_quest_ing"));
    } else if (status == DailyQuestConstants::STATUS_FINISH) {
        content_->setStyleName("DailyQuestUI_dqItem_name_ok");
        content_->fitText(title + ResourceStore::getLang("dqui_quest_finish"));
    } else {
        content_->setStyleName("DailyQuestUI_dqItem_name");
        content_->fitText(title);
    }
    // Comes after the text is set, because the width to fit is that of the finished line, with its
    // suffix.
    narrow(*content_, TITLE_WIDTH);
}

void DailyQuestItem::addBorder(Bitmap& border) {
    // Starts at the corner of the tap area but is 10 wider, 330 against 320. Depth 0 puts it
    // behind the text.
    border.setPosition(TAPPED.x, TAPPED.y);
    border.setSize(TAPPED.width + 10, TAPPED.height);
    addAt(&border, 0);
}
