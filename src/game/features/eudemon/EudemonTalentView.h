#pragma once
#include "core/ui/core/WindowPanel.h"
#include "game/features/eudemon/EudemonDetailRecord.h"
#include "game/features/eudemon/EudemonRecord.h"

class EudemonTalentStepLadder;
class IconHeadItem;
class ProgressBar;
class ScrollList;
class TabBar;
struct ItemTemplateRecord;

// The talents that an eudemon learns from books. There are eight layers of the sky, and steps in each.
class EudemonTalentView : public WindowPanel {
public:
    static constexpr int SKY_MAX = 8;

    EudemonTalentView();

    void setEudemon(const Ref<EudemonRecord>& eudemon);
    void updateInfo(const EudemonDetailRecord& detail);
    const EudemonDetailRecord& info() const { return detail_; }
    void refreshOwnedCount();

    Callback<void(int goodsId)> buyCallBack;
    Callback<void()> learnCallBack; // one lesson
    Callback<void()> batchCallBack; // lessons up to the next step

private:
    void showLayer(int index);
    void showItem(const Ref<ItemTemplateRecord>& item);

    EudemonDetailRecord detail_; // its id is zero before the server has told anything
    const Ref<TabBar> layers_;
    const Ref<EudemonTalentStepLadder> ladder_;
    const Ref<ScrollList> gains_;
    const Ref<IconHeadItem> head_, itemIcon_;
    const Ref<ProgressBar> progress_;
    Ref<BaseTextField> totalTalent_, totalProp_, addedProps_, name_, layer_, step_, item_, owned_;
};
