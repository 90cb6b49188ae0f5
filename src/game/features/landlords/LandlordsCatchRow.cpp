/*
 * Fills a row for a player who can be caught: the common part through LandlordsRow, then guild,
 * identity and the caption of the button. The button does the same action, CATCH, whatever its
 * caption says.
 */
#include "game/features/landlords/LandlordsCatchRow.h"

#include "core/res/ResourceStore.h"
#include "core/ui/core/WindowParts.h"
#include "core/utils/Html.h"
#include "core/utils/StringUtil.h"
#include "game/config/GamePropertyKeys.h"
#include "game/features/landlords/LandlordConstants.h"

LandlordsCatchRow::LandlordsCatchRow()
    : LandlordsRow("landlords_Labour_netimg", "landlords_Labour_role", "landlords_Labour_level"),
      guild_(addText(*area, "landlords_Labour_guild")), identity_(addText(*area, "landlords_Labour_identity")),
      catchBtn_(addButton(*area, "landlords_Labour_actionbtn", "landlords_labour_catch",
                          {this, [this] { act(LandlordConstants::CATCH); }}, ButtonLook::PLAIN)) {}

// The base class comes first, and player is asked afterwards. Without a player the method stops,
// and the guild, identity and caption keep what they had.
void LandlordsCatchRow::setData(const Ref<DataGridRowBase>& data) {
    LandlordsRow::setData(data);
    const Ref<LandlordPlayerRecord> shown = player();
    if (!shown)
        return;
    showPlayer(*shown);
    const std::string guild = StringUtil::getPlayerName(shown->property(GamePropertyKeys::LANDOWNER_GUILD_NAME));
    // The guild's name is put into rich text, so it goes through Html::plain first.
    guild_->singleLineHtml(ResourceStore::getHtmlLang("landlords_labour_guild", {Html::plain(guild)}), textWidth);
    const std::string identity = shown->property(GamePropertyKeys::IDENTITY);
    identity_->singleLineHtml(ResourceStore::getHtmlLang("landlords_labour_identity",
                                                         {ResourceStore::getLang("landlords_identity_" + identity)}));
    // The property is text and is compared as a number. An identity of "1" gives the name under
    // "landlords_identity_1" and the caption for robbing.
    const bool isLandlord = Value(identity).toInt() == LandlordConstants::LANDLORD;
    catchBtn_->setText(ResourceStore::getLang(isLandlord ? "landlords_labour_rob" : "landlords_labour_catch"));
}
