/*
 * Shows the landlord's figure, name, level and guild in front of a farm, with buttons to please or
 * curse him. setOwner() stores the record and fills everything in; after that tick() and talk()
 * work from the stored record alone. Both buttons end in a priced offer from the landowner
 * controller.
 */
#include "game/features/landlords/LandlordsOwnerCard.h"

#include "core/res/ResourceStore.h"
#include "core/ui/core/WindowParts.h"
#include "core/ui/img/SkinBitmap.h"
#include "core/utils/Html.h"
#include "game/config/GamePropertyKeys.h"
#include "game/features/landlords/LandlordConstants.h"
#include "game/features/landlords/LandlordTime.h"
#include "game/features/landlords/LandownerController.h"
#include "game/features/scene/HeroAvatar.h"
#include "game/frame/ControllerRegistry.h"

namespace {

constexpr Point FEET{185, 186};
constexpr double GAP = 4; // between the texts

} // namespace

LandlordsOwnerCard::LandlordsOwnerCard()
    : figure_(make<HeroAvatar>()), role_(addText(*this, "landlords_labourowner_role")),
      level_(addText(*this, "landlords_labourowner_level")), guild_(addText(*this, "landlords_labourowner_guild")),
      wait_(addText(*this, "landlords_labourowner_interactCoolTime")) {
    // The texts were already added in the initialiser list, so the background goes in at index 0
    // to lie behind them.
    addAt(make<SkinBitmap>("landlords_farm"), 0);
    figure_->setPosition(FEET);
    add(figure_);
    addButton(*this, "landlords_labourowner_happy", "landlords_labour_happyBtn",
              {this, [this] { talk(LandlordConstants::HAPPY); }}, ButtonLook::PLAIN);
    addButton(*this, "landlords_labourowner_curse", "landlords_labour_curseBtn",
              {this, [this] { talk(LandlordConstants::CURSE); }}, ButtonLook::PLAIN);
}

void LandlordsOwnerCard::talk(int action) {
    // Passes on the time as the record holds it, not the countdown text that tick() makes from it.
    const std::string busyUntil = PropertyPair::getProByKey(owner_.properties, GamePropertyKeys::TIME);
    PriceQuestion::pay(controllers().landowner().interaction(action, owner_.ownerId, busyUntil));
}

void LandlordsOwnerCard::setOwner(const LandlordOwnerRecord& owner) {
    // A copy is kept because the buttons and the countdown need the data long after this call.
    owner_ = owner;
    figure_->load(owner.figure);
    role_->fitHtml(ResourceStore::getHtmlLang("landlords_labour_role", {Html::plain(owner.name)}));
    // Each text is placed under the one above, so that one must have its content and position
    // first. With role_ at y 20 and 30 high, level_ goes to 20 + 30 + 4 = 54.
    level_->setY(role_->y() + role_->height() + GAP);
    level_->singleLineHtml(ResourceStore::getHtmlLang("landlords_labour_level", {owner.level}));
    const std::string guild = StringUtil::getPlayerName(owner.guildName);
    guild_->setY(level_->y() + level_->height() + GAP);
    guild_->fitHtml(ResourceStore::getHtmlLang("landlords_labour_guild", {Html::plain(guild)}));
    // Writes the countdown at once, so that no old one stands there until the next second.
    tick();
}

void LandlordsOwnerCard::tick() {
    const std::string wait = LandlordTime::countdown(owner_.properties);
    wait_->setVisible(!wait.empty());
    wait_->singleLineHtml(ResourceStore::getHtmlLang("landlords_labour_interactCoolTime", {wait}));
}
