#pragma once
#include "core/ui/core/FramedClosablePanel.h"
#include "game/features/guild/GuildNameLevelRecord.h"

class ScrollList;

// The list of all who have watered the money tree, in two columns above its window.
class MoneyTreeJoinListPopup : public FramedClosablePanel {
public:
    MoneyTreeJoinListPopup();

    void setData(const std::vector<GuildNameLevelRecord>& joined);
    void open(BasePanel& window); // in the middle of the window

private:
    const Ref<ScrollList> list_;
};
