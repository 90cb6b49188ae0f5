#include "game/features/fates/FateDebrisExchangePanel.h"

#include "core/config/QualityColors.h"
#include "core/res/ResourceStore.h"
#include "core/utils/Html.h"
#include "core/utils/StringUtil.h"
#include "game/config/GamePropertyKeys.h"
#include "game/features/fates/DebrisExchangeRow.h"
#include "game/features/fates/FateDebrisExchangeWindow.h"
#include "game/features/fates/FateSlotController.h"
#include "game/features/player/PlayerPropertyController.h"
#include "game/frame/ControllerRegistry.h"
#include "game/widgets/PriceQuestion.h"

namespace {

FateSlotController& fates() {
    return controllers().fateSlot();
}

} // namespace

FateDebrisExchangePanel::FateDebrisExchangePanel() : debrisUI_(own<FateDebrisExchangeWindow>()) {
    debrisUI_->exchangeCallBack = {this, &FateDebrisExchangePanel::exchange};
}

FateDebrisExchangePanel::~FateDebrisExchangePanel() = default;

void FateDebrisExchangePanel::updateDebrisNum() {
    const PropertyMap& props = controllers().playerProps().playerPropMap;
    debrisUI_->updateDebrisNum(props[GamePropertyKeys::FATESLOT_DEBRIS].toInt());
    debrisUI_->fillTemplates(fates().debrisTemplates);
}

void FateDebrisExchangePanel::exchange(const ItemTemplateRecord& fate) {
    const std::string name =
        "[" + StringUtil::styleStr(Html::plain(fate.name), QualityColors::getFateColor(fate.color)) + "]";
    const int price = DebrisExchangeRow::priceOf(fate);
    PriceQuestion::ask(*debrisUI_, ResourceStore::getHtmlLang("debrisRender_changeAlert", {price, name}),
                       [id = fate.templateId] { fates().exchangeDebris(id); });
}
