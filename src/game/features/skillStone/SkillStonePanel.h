#pragma once
#include "game/data/ItemInstanceRecord.h"
#include "game/features/skillStone/SkillStoneRecord.h"
#include "game/frame/NotBuilt.h"

class SkillStonePanel : public UnbuiltView {
public:
    void refreshQuench() { notBuilt("SkillStonePanel::refreshQuench"); }
    void setSkillStones(const std::vector<Ref<ItemInstanceRecord>>&) { notBuilt("SkillStonePanel::setSkillStones"); }
    void updateItemSlot(int, int, const Ref<ItemInstanceRecord>&) { notBuilt("SkillStonePanel::updateItemSlot"); }
    void itemSoldHandler(const Ref<ItemInstanceRecord>&) { notBuilt("SkillStonePanel::itemSoldHandler"); }
    void onMergePreview(const Ref<ItemInstanceRecord>&) { notBuilt("SkillStonePanel::onMergePreview"); }
    void onMergeResult(int) { notBuilt("SkillStonePanel::onMergeResult"); }
    void updateQuenchList(int, const std::vector<SkillStoneRecord>&) { notBuilt("SkillStonePanel::updateQuenchList"); }
};
