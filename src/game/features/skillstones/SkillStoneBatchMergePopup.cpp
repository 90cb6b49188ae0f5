#include "game/features/skillstones/SkillStoneBatchMergePopup.h"

#include "core/res/ResourceStore.h"
#include "core/ui/core/WindowParts.h"
#include "core/ui/img/SkinBitmap.h"

#include <algorithm>

namespace {

constexpr int LEAST = 2;
constexpr int MOST = 10;
constexpr double BESIDE_TIP = 40; // between the question and the buttons that change it
constexpr ButtonLook MINUS{"component_minus", "component_minus"}, PLUS{"component_plus", "component_plus"};

} // namespace

SkillStoneBatchMergePopup::SkillStoneBatchMergePopup()
    : tip_(addText(*this, "skillStone_mixForV6Info_tipText")),
      info_(addText(*this, "skillStone_mixForV6Info_infoText")),
      less_(addButton(*this, "skillStone_mixForV6Info_littleBtn", "", {this, [this] { setLevel(level_ - 1); }}, MINUS)),
      more_(addButton(*this, "skillStone_mixForV6Info_addBtn", "", {this, [this] { setLevel(level_ + 1); }}, PLUS)) {
    addButton(*this, "skillStone_mixForV6Info_mixSureBtn", "skillStone_mixForV6Title",
              {this, &SkillStoneBatchMergePopup::confirm});
    addButton(*this, "skillStone_mixForV6Info_mixCancelBtn", "skillStone_mixForV6_cancelBtn",
              {this, &SkillStoneBatchMergePopup::hide}, ButtonLook::NO);
    setLevel(LEAST);
}

void SkillStoneBatchMergePopup::confirm() {
    hide();
    mergeCallBack(level_);
}

void SkillStoneBatchMergePopup::setLevel(int level) {
    level_ = std::clamp(level, LEAST, MOST);
    tip_->singleLineHtml(ResourceStore::getHtmlLang("skillStone_mixForV6_tipText", {level_}));
    centre(*tip_, *bgImage);
    less_->setX(tip_->x() - BESIDE_TIP - less_->width());
    more_->setX(tip_->x() + tip_->width() + BESIDE_TIP);
    info_->singleLineHtml(ResourceStore::getHtmlLang("skillStone_mixForV6_infoText", {level_}));
    centre(*info_, *bgImage);
}
