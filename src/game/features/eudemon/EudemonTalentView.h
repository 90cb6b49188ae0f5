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

// What an eudemon learns from books, layer by layer of the sky.
class EudemonTalentView : public WindowPanel {
public:
    static constexpr int SKY_MAX = 8;

    EudemonTalentView();

    void setEudemon(const Ref<EudemonRecord>& eudemon);
    void updateInfo(const EudemonDetailRecord& detail);
    void refreshOwnedCount();

    Callback<void(int goodsId)> buyCallBack;
    Callback<void(int mode, const Long64& eudemonId)> learnCallBack; // 0: once, 1: as often as can be

private:
    Ref<BaseTextField> addText(const std::string& style);
    void addButton(const std::string& label, const std::string& style, const Callback<void()>& tapped);
    void showLayer(int index);
    void showItem(const Ref<ItemTemplateRecord>& item);

    EudemonDetailRecord detail_; // its id is zero until there is one
    const Ref<TabBar> layers_;
    const Ref<EudemonTalentStepLadder> ladder_;
    const Ref<ScrollList> gains_;
    const Ref<IconHeadItem> head_, itemIcon_;
    const Ref<ProgressBar> progress_;
    Ref<BaseTextField> totalTalent_, totalProp_, addedProps_, name_, layer_, step_, item_, owned_;
};
