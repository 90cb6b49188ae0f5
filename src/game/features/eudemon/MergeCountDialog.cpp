#include "game/features/eudemon/MergeCountDialog.h"

#include "core/res/ResourceStore.h"
#include "core/ui/txt/BaseTextField.h"
#include "core/utils/Html.h"
#include "game/features/items/BagPackIds.h"
#include "game/features/items/ItemBagController.h"
#include "game/frame/ControllerRegistry.h"

void MergeCountDialog::open(int slot, const std::string& infoKey, const EudemonNameRecord& merged,
                            const Answer& answer) {
    const Ref<ItemInstanceRecord> item = ControllerRegistry::instance().item().getItem(BagPackIds::PRIM, slot);
    if (item) // else it has been sold or moved meanwhile
        make<MergeCountDialog>(item, infoKey, merged, answer)->show();
}

MergeCountDialog::MergeCountDialog(const Ref<ItemInstanceRecord>& item, const std::string& infoKey,
                                   const EudemonNameRecord& merged, const Answer& answer)
    : ItemCountPopup(item, "GemStoneMerge", "GemStoneMerge_mergeBtn", 1), answer_(answer) {
    content->add(make<StyledLabel>("itemMenu_merge", "GemStoneMerge_txt"));
    addLine(make<StyledLabel>(infoKey, "GemStoneMerge_infoText"));
    ControllerRegistry::instance().item().getItemTemplate(merged.id, {this, &MergeCountDialog::onTemplate});
}

void MergeCountDialog::onTemplate(const Ref<ItemTemplateRecord>& kind) {
    merged_ = kind->name;
    updateTip();
}

std::string MergeCountDialog::tipText() const {
    return ResourceStore::getHtmlLang("GemStoneMerge_tipText", {Html::plain(merged_)});
}
