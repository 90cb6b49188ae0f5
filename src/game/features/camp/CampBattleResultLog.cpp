/*
 * Keeps at most MAXLINE fights in a scrolling list and uses the oldest line again for the newest
 * fight once it is full.
 */
#include "game/features/camp/CampBattleResultLog.h"

#include "core/ui/scroll/ScrollList.h"
#include "game/features/camp/CampResultLine.h"

CampBattleResultLog::CampBattleResultLog() : list_(make<ScrollList>("camp_CampBattleResultBox", this)) {}

CampBattleResultLog::~CampBattleResultLog() = default;

void CampBattleResultLog::addItem(const CampFightRecord& fight) {
    // This is asked before the rows change, since a new row at the bottom would move the end away
    // from the reader.
    const bool follows = list_->isAtEnd();
    double dropped = 0;
    Ref<CampResultLine> line;
    if (lines_.size() == MAXLINE) {
        line = lines_.front();
        lines_.pop_front();
        dropped = line->height();
        line->removeFromParent();
    } else {
        line = make<CampResultLine>();
    }
    line->setData(fight);
    lines_.push_back(line);
    list_->addListItem(line);
    list_->layoutRows();
    // A reader further up keeps his place: the list is moved by the height of the line that was
    // taken away at the top, or by 0 while the log still grows.
    follows ? list_->scrollToEnd() : list_->skip(dropped);
}

void CampBattleResultLog::clearList() {
    for (const Ref<CampResultLine>& line : std::exchange(lines_, {}))
        line->removeFromParent();
    list_->layoutRows();
}
