/*
 * Fills the count popup with the texts for merging and passes the confirmed slot and number on to
 * answer_. The name of the merged kind comes through a callback, and the tip is redrawn when it
 * arrives.
 */
#include "game/widgets/ItemMergePopup.h"

#include "core/res/ResourceStore.h"
#include "core/ui/txt/BaseTextField.h"
#include "core/utils/Html.h"
#include "game/features/items/ItemBagController.h"
#include "game/frame/ControllerRegistry.h"

ItemMergePopup::ItemMergePopup(const Ref<ItemInstanceRecord>& item, int each, int merged, const std::string& infoKey,
                               const Answer& answer)
    : ItemCountPopup(item, "GemStoneMerge", "GemStoneMerge_mergeBtn", each), answer_(answer) {
    content->add(make<StyledLabel>("itemMenu_merge", "GemStoneMerge_txt"));
    addLine(make<StyledLabel>(infoKey, "GemStoneMerge_infoText"));
    // Asked for in the body, when merged_ and the overridden tipText() are in place, even if the
    // answer should come at once.
    controllers().item().getItemTemplate(merged, {this, &ItemMergePopup::onTemplate});
}

void ItemMergePopup::onTemplate(const Ref<ItemTemplateRecord>& kind) {
    merged_ = kind->name;
    updateTip();
}

std::string ItemMergePopup::tipText() const {
    return ResourceStore::getHtmlLang("GemStoneMerge_tipText", {Html::plain(merged_)});
}
