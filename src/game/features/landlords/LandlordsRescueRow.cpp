/*
 * Shows a labourer of another landlord with his guild and his master, and a button that rescues
 * him. The base class supplies head, name, level and the action itself; this row adds two texts
 * and fills them from the record's properties.
 */
#include "game/features/landlords/LandlordsRescueRow.h"

#include "core/res/ResourceStore.h"
#include "core/ui/core/WindowParts.h"
#include "core/utils/Html.h"
#include "game/config/GamePropertyKeys.h"
#include "game/features/landlords/LandlordConstants.h"

LandlordsRescueRow::LandlordsRescueRow()
    : LandlordsRow("landlords_Labour_netimg", "landlords_Labour_role", "landlords_Labour_level"),
      guild_(addText(*area, "landlords_Labour_rescue_guild")),
      master_(addText(*area, "landlords_Labour_rescue_identity")) {
    addButton(*area, "landlords_Labour_actionbtn", "landlords_labour_rescueBtn",
              {this, [this] { act(LandlordConstants::RESCUE); }}, ButtonLook::PLAIN);
}

void LandlordsRescueRow::setData(const Ref<DataGridRowBase>& data) {
    // Has to come first, because player() reads the data that this call stores.
    LandlordsRow::setData(data);
    const Ref<LandlordPlayerRecord> shown = player();
    if (!shown)
        return;
    showPlayer(*shown);
    // The values are put into HTML texts, so they are turned into plain text, lest characters in a
    // name count as markup.
    const auto value = [&](int key) { return Html::plain(shown->property(key)); };
    guild_->singleLineHtml(
        ResourceStore::getHtmlLang("landlords_labour_guild", {value(GamePropertyKeys::LANDOWNER_GUILD_NAME)}),
        textWidth);
    master_->singleLineHtml(ResourceStore::getHtmlLang("landlords_labour_master", {value(GamePropertyKeys::MASTER)}));
}
