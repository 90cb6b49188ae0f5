#include "game/features/guildactivities/GuildIncenseItem.h"

#include "core/res/ResourceStore.h"
#include "core/ui/core/Button.h"
#include "core/ui/img/SkinBitmap.h"
#include "core/ui/txt/BaseTextField.h"
#include "game/config/FunctionRightIds.h"
#include "game/frame/FeatureGate.h"

namespace {

// These figures are only shown. What is paid and what it brings is up to the server.
struct Offer {
    const char* blessing;
    const char* prestige;
    int rightId;
};
constexpr Offer OFFERS[] = {{"30", "10", FunctionRightIds::GUILD_PRAY_LEVEL_0},
                            {"90", "100", FunctionRightIds::GUILD_PRAY_LEVEL_1},
                            {"300", "1000", FunctionRightIds::GUILD_PRAY_LEVEL_2}};

} // namespace

GuildIncenseItem::GuildIncenseItem(int offer)
    : offer_(offer), burnBtn_(make<Button>(ResourceStore::getLang("guild_incense_btn"))) {
    const std::string number = std::to_string(offer + 1);
    const Ref<SkinBitmap> background = make<SkinBitmap>("guild_incense_itembg" + number);
    add(background);
    add(make<SkinBitmap>("guild_incense_icon" + number, "guild_incense_icon"));
    const auto addText = [&](const char* style, const std::string& html) {
        const Ref<BaseTextField> text = BaseTextField::styled(style);
        text->singleLineHtml(html);
        text->setX((background->width() - text->width()) / 2);
        add(text);
    };
    addText("guild_incense_type", ResourceStore::getHtmlLang("guild_incense_type" + number));
    addText("guildincensebless", ResourceStore::getHtmlLang("guildincensebless", {OFFERS[offer].blessing}));
    addText("guildincensepristige", ResourceStore::getHtmlLang("guildincensepristige", {OFFERS[offer].prestige}));
    addText("guild_incese_consume", ResourceStore::getHtmlLang("guild_incese_consume" + number));
    burnBtn_->setStyleName("guild_incense_btn");
    burnBtn_->clickCallBack = {this, [this] { burnCallBack(); }};
    add(burnBtn_);
}

void GuildIncenseItem::updatePrayTimes(int times) {
    burnBtn_->setDisabled(times <= 0 || !FeatureGate::isVisable(OFFERS[offer_].rightId));
}
