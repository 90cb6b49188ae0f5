#include "game/features/landlords/LandlordsOwnerCard.h"

#include "core/res/ResourceStore.h"
#include "core/ui/core/Button.h"
#include "core/ui/img/SkinBitmap.h"
#include "core/ui/txt/BaseTextField.h"
#include "core/utils/Html.h"
#include "game/features/landlords/LandlordConstants.h"
#include "game/features/landlords/LandlordMessages.h"
#include "game/features/landlords/LandlordTime.h"
#include "game/features/scene/HeroAvatar.h"

namespace {

constexpr Point FEET{185, 186};

} // namespace

LandlordsOwnerCard::LandlordsOwnerCard()
    : figure_(make<HeroAvatar>()), role_(addText("landlords_labourowner_role")),
      level_(addText("landlords_labourowner_level")), guild_(addText("landlords_labourowner_guild")),
      wait_(addText("landlords_labourowner_interactCoolTime")) {
    addAt(make<SkinBitmap>("landlords_farm"), 0);
    figure_->setPosition(FEET);
    add(figure_);
    addButton("landlords_labour_happyBtn", "landlords_labourowner_happy", LandlordConstants::HAPPY);
    addButton("landlords_labour_curseBtn", "landlords_labourowner_curse", LandlordConstants::CURSE);
}

Ref<BaseTextField> LandlordsOwnerCard::addText(const std::string& style) {
    const Ref<BaseTextField> text = BaseTextField::styled(style);
    add(text);
    return text;
}

void LandlordsOwnerCard::addButton(const std::string& key, const std::string& style, int action) {
    const Ref<Button> button = make<Button>(ResourceStore::getLang(key), ButtonLook::PLAIN);
    button->setStyleName(style);
    button->clickCallBack = {
        this, [this, action](Button&) { LandlordMessages::CG_LANDOWNER_ACT_INTERACTION(action, owner_.ownerId); }};
    add(button);
}

void LandlordsOwnerCard::setOwner(const LandlordOwnerRecord& owner) {
    owner_ = owner;
    figure_->load(owner.figure);
    role_->singleLineHtml(ResourceStore::getHtmlLang("landlords_labour_role", {Html::plain(owner.name)}));
    level_->singleLineHtml(ResourceStore::getHtmlLang("landlords_labour_level", {owner.level}));
    const std::string guild = StringUtil::getPlayerName(owner.guildName);
    guild_->singleLineHtml(ResourceStore::getHtmlLang("landlords_labour_guild", {Html::plain(guild)}));
    tick();
}

void LandlordsOwnerCard::tick() {
    const std::string wait = LandlordTime::countdown(owner_.properties);
    wait_->setVisible(!wait.empty());
    wait_->singleLineHtml(ResourceStore::getHtmlLang("landlords_labour_interactCoolTime", {wait}));
}
