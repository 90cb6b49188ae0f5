/*
 * Builds one kind of incense from a background, an icon, four lines centred on the background, and
 * a button. Styles and texts carry the number of the kind, and the figures come from KINDS.
 * updatePrayTimes alone decides whether the button can be tapped.
 */
#include "game/features/guildactivities/GuildIncenseItem.h"

#include "core/res/ResourceStore.h"
#include "core/ui/core/WindowParts.h"
#include "core/ui/img/SkinBitmap.h"
#include "core/ui/txt/BaseTextField.h"
#include "game/config/FunctionRightIds.h"
#include "game/frame/FeatureGate.h"

namespace {

// These figures are only shown. The server decides what is paid, and what it brings.
struct Incense {
    const char* blessing;
    const char* prestige;
    int rightId;
};
// Indexed by the offer, so the order must be that of the offers, and an offer must lie between 0
// and 2.
constexpr Incense KINDS[] = {{"30", "10", FunctionRightIds::GUILD_PRAY_LEVEL_0},
                             {"90", "100", FunctionRightIds::GUILD_PRAY_LEVEL_1},
                             {"300", "1000", FunctionRightIds::GUILD_PRAY_LEVEL_2}};

} // namespace

GuildIncenseItem::GuildIncenseItem(int offer) : offer_(offer) {
    // Offers count from 0 but pictures and texts from 1: offer 0 takes guild_incense_itembg1.
    const std::string number = std::to_string(offer + 1);
    const Ref<SkinBitmap> background = make<SkinBitmap>("guild_incense_itembg" + number);
    add(background);
    add(make<SkinBitmap>("guild_incense_icon" + number, "guild_incense_icon"));
    const auto addLine = [&](const char* style, const std::string& html) {
        const Ref<BaseTextField> text = addText(*this, style);
        text->singleLineHtml(html);
        centre(*text, *background);
    };
    addLine("guild_incense_type", ResourceStore::getHtmlLang("guild_incense_type" + number));
    addLine("guildincensebless", ResourceStore::getHtmlLang("guildincensebless", {KINDS[offer].blessing}));
    addLine("guildincensepristige", ResourceStore::getHtmlLang("guildincensepristige", {KINDS[offer].prestige}));
    addLine("guild_incese_consume", ResourceStore::getHtmlLang("guild_incese_consume" + number));
    // burnCallBack is looked up at the tap, so the view can set it after the item is built.
    burnBtn_ = addButton(*this, "guild_incense_btn", "guild_incense_btn", {this, [this] { burnCallBack(); }});
}

void GuildIncenseItem::updatePrayTimes(int times) {
    // Both conditions count: with 2 times left, a kind whose right the player lacks stays disabled
    // while the others work.
    burnBtn_->setDisabled(times <= 0 || !FeatureGate::isVisable(KINDS[offer_].rightId));
}
