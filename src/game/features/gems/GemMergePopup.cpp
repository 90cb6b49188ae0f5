#include "game/features/gems/GemMergePopup.h"

#include "core/res/ResourceStore.h"
#include "core/ui/txt/BaseTextField.h"
#include "core/utils/Html.h"
#include "game/features/gems/JewelMessages.h"
#include "game/features/items/ItemBagController.h"
#include "game/frame/ControllerRegistry.h"

GemMergePopup::GemMergePopup(const Ref<ItemInstanceRecord>& gem, const JewelNameRecord& merged)
    : ItemCountPopup(gem, "GemStoneMerge", "GemStoneMerge_mergeBtn", JewelNameRecord::GEMS_EACH) {
    content->add(make<StyledLabel>("itemMenu_merge", "GemStoneMerge_txt"));
    addLine(make<StyledLabel>("GemStoneMerge_infoText", "GemStoneMerge_infoText"));
    ControllerRegistry::instance().item().getItemTemplate(merged.id, {this, &GemMergePopup::onTemplate});
}

void GemMergePopup::onTemplate(const Ref<ItemTemplateRecord>& kind) {
    merged_ = kind->name;
    updateTip();
}

std::string GemMergePopup::tipText() const {
    return ResourceStore::getHtmlLang("GemStoneMerge_tipText", {Html::plain(merged_)});
}

void GemMergePopup::confirm(int bagIndex, int count) {
    JewelMessages::CG_CONFIRM_MERGE_JEWEL(bagIndex, count);
}
