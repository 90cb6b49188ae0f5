#include "game/features/sixarts/SixArtsPropertyArea.h"

#include "core/config/QualityColors.h"
#include "core/res/ResourceStore.h"
#include "core/ui/core/WindowParts.h"
#include "core/ui/img/SkinBitmap.h"
#include "core/ui/txt/NarrowText.h"
#include "core/utils/Html.h"
#include "game/config/FunctionRightIds.h"
#include "game/features/sixarts/SixArtsPropertyItem.h"
#include "game/frame/FeatureGate.h"

#include <algorithm>

namespace {

constexpr int BUFFS = 3;
constexpr double MARK = 46;
constexpr double DEAR = 50; // percent

std::string tipOf(const SixArtsValueRecord& buff) {
    const std::string index = std::to_string(buff.index),
                      unit = ResourceStore::getLang("sixArtsPanel_bufftype_" + index);
    const std::string now =
        ResourceStore::getLang("sixArtsPanel_buff_" + index) + " +" + std::to_string(buff.value) + unit + "<br>";
    if (buff.nextValue == 0)
        return now;
    return now + Html::coloured(ResourceStore::getLang("sixArtsNextTip", {std::to_string(buff.nextValue) + unit,
                                                                          buff.nextTipArg1 / 10.0, buff.nextTipArg2}),
                                QualityColors::RED);
}

} // namespace

SixArtsPropertyArea::SixArtsPropertyArea() : mark_(make<SkinBitmap>("select_88_88")) {
    add(make<SkinBitmap>("sixArts_culturebg", "sixArtsProArea_bg"));
    mark_->setSize(MARK, MARK);
    for (int i = 0; i < BUFFS; ++i) {
        const std::string skin = "sixArts_" + std::to_string(i + 1);
        const Ref<Button> button = addButton(*this, "sixArtsProArea_buff_" + std::to_string(i), "",
                                             {this, [this, i] { buffCallBack(i + 1); }}, {skin.c_str(), skin.c_str()});
        button->id = uint32_t(i + 1);
        button->glowOnPress = true;
        buffs_.push_back(button);
    }
}

// ---- The arts

void SixArtsPropertyArea::updateValues(const std::vector<SixArtsLevelRecord>& arts, int playerLevel) {
    for (const SixArtsLevelRecord& art : arts) {
        if (art.propList.empty())
            continue;
        const int key = art.propList.front().key;
        Ref<SixArtsPropertyItem>& item = items_[key];
        if (!item) {
            item = make<SixArtsPropertyItem>(key);
            item->clickCallBack = {this, &SixArtsPropertyArea::onItem};
            add(item);
            const std::string style = "sixArtsProAreaText_" + std::to_string(key);
            const Ref<BaseTextField> name = addText(*this, style);
            name->setTextColor(QualityColors::GREEN);
            name->fitText(item->name());
            narrow(*name, ResourceStore::getStyle(style).w);
            centre(*name, style);
        }
        item->setData(art, playerLevel);
    }
}

void SixArtsPropertyArea::onItem(SixArtsPropertyItem& item) {
    if (!FeatureGate::isVisable(FunctionRightIds::SIXARTS_CHOOSEN))
        return;
    const Ref<SixArtsPropertyItem> former = selected_;
    selected_ = former == &item ? nullptr : &item;
    if (former)
        former->setSelected(false);
    if (selected_)
        selected_->setSelected(true);
    selectCallBack();
}

bool SixArtsPropertyArea::needsHighCost() const {
    return !selected_ &&
           std::ranges::any_of(items_, [](const auto& entry) { return entry.second->percentValue() >= DEAR; });
}

// ---- The friends of winter

void SixArtsPropertyArea::updateBuffs(const std::vector<SixArtsValueRecord>& buffs) {
    for (const SixArtsValueRecord& buff : buffs)
        if (buff.index >= 1 && buff.index <= BUFFS)
            buffs_[size_t(buff.index - 1)]->tipText = tipOf(buff);
}

void SixArtsPropertyArea::showBuff(int index) {
    if (index >= 1 && index <= BUFFS)
        buffs_[size_t(index - 1)]->add(mark_);
    else
        mark_->removeFromParent();
}
