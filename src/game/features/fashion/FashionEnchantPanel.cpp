/*
 * Answers both calls with a passing notice from the language resources, and holds no window or
 * state.
 */
#include "game/features/fashion/FashionEnchantPanel.h"

#include "core/res/ResourceStore.h"
#include "core/ui/core/FloatingNotice.h"

void FashionEnchantPanel::show() {
    FloatingNotice::showFailTip(ResourceStore::getLang("noOpenFun"));
}

void FashionEnchantPanel::onEnchantSaved() {
    FloatingNotice::showImportantTip(ResourceStore::getLang("FashionExchantUI_successMsg"));
}
