#include "game/features/skillstones/SkillStoneBatchMergePopup.h"

#include "core/res/ResourceStore.h"
#include "core/ui/core/Button.h"
#include "core/ui/img/SkinBitmap.h"
#include "core/ui/txt/BaseTextField.h"

#include <algorithm>

namespace {

constexpr int LEAST = 2;
constexpr int MOST = 10;
constexpr double BESIDE_TIP = 40; // between the question and the buttons that change it

} // namespace

SkillStoneBatchMergePopup::SkillStoneBatchMergePopup()
    : tip_(BaseTextField::styled("skillStone_mixForV6Info_tipText")),
      info_(BaseTextField::styled("skillStone_mixForV6Info_infoText")),
      less_(make<Button>("", "component_minus", "component_minus")),
      more_(make<Button>("", "component_plus", "component_plus")) {
    add(tip_);
    add(info_);
    addButton("skillStone_mixForV6Info_littleBtn", less_, {this, [this] { setLevel(level_ - 1); }});
    addButton("skillStone_mixForV6Info_addBtn", more_, {this, [this] { setLevel(level_ + 1); }});
    addButton("skillStone_mixForV6Info_mixSureBtn", make<Button>(ResourceStore::getLang("skillStone_mixForV6Title")),
              {this, [this] {
                   hide();
                   mergeCallBack(level_);
               }});
    addButton("skillStone_mixForV6Info_mixCancelBtn",
              make<Button>(ResourceStore::getLang("skillStone_mixForV6_cancelBtn"), ButtonLook::NO),
              {this, &SkillStoneBatchMergePopup::hide});
    setLevel(LEAST);
}

void SkillStoneBatchMergePopup::addButton(const char* styleName, const Ref<Button>& button,
                                          const Callback<void()>& tapped) {
    button->setStyleName(styleName);
    button->clickCallBack = {this, [tapped] { tapped(); }};
    add(button);
}

void SkillStoneBatchMergePopup::setLevel(int level) {
    level_ = std::clamp(level, LEAST, MOST);
    const double middle = bgImage->width() / 2;
    tip_->singleLineHtml(ResourceStore::getHtmlLang("skillStone_mixForV6_tipText", {level_}));
    tip_->setX(middle - tip_->width() / 2);
    less_->setX(tip_->x() - BESIDE_TIP - less_->width());
    more_->setX(tip_->x() + tip_->width() + BESIDE_TIP);
    info_->singleLineHtml(ResourceStore::getHtmlLang("skillStone_mixForV6_infoText", {level_}));
    info_->setX(middle - info_->width() / 2);
}
