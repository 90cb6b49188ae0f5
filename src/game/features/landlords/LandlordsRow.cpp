/*
 * Common base of the rows that show a player with action buttons. It builds the background and the
 * head, name and level, and derived rows put their own texts and buttons into the same `area`. An
 * action takes the row's current record, gets an offer from the landowner controller and hands it
 * to PriceQuestion, at once or after a question.
 */
#include "game/features/landlords/LandlordsRow.h"

#include "core/config/ResourcePaths.h"
#include "core/res/ResourceStore.h"
#include "core/ui/core/WindowParts.h"
#include "core/ui/img/SkinBitmap.h"
#include "core/utils/Html.h"
#include "game/config/GamePropertyKeys.h"
#include "game/features/landlords/LandlordConstants.h"
#include "game/features/landlords/LandownerController.h"
#include "game/frame/ControllerRegistry.h"
#include "game/widgets/IconHeadItem.h"
#include "game/widgets/PriceQuestion.h"

namespace {

constexpr int WIDTH = 486;
constexpr int HEIGHT = 161; // the list adds a gap of 1

Offer offerOf(int action, const LandlordPlayerRecord& target) {
    return controllers().landowner().interaction(action, target.roleId, target.property(GamePropertyKeys::TIME));
}

} // namespace

// Members are initialised in the order of their declaration. `area` is declared before the texts,
// so it exists when addText() needs it.
LandlordsRow::LandlordsRow(const std::string& head, const std::string& name, const std::string& level)
    : GridListItem(WIDTH, HEIGHT), textWidth(ResourceStore::getStyle(name).w), head_(make<IconHeadItem>()),
      name_(addText(*area, name)), level_(addText(*area, level)) {
    // Belongs to the row and not to `area`, so it stays visible when a row without a player hides
    // the rest.
    add(make<SkinBitmap>("landlords_bg1"));
    add(area);
    head_->setStyleName(head);
    area->add(head_);
}

void LandlordsRow::showPlayer(const LandlordPlayerRecord& player, const std::string& levelKey) {
    head_->loadIcon(ResourcePaths::getNpcSmallHeadIcon(player.headIcon));
    name_->singleLineHtml(ResourceStore::getHtmlLang("landlords_labour_role", {Html::plain(player.roleName)}),
                          textWidth);
    level_->singleLineHtml(ResourceStore::getHtmlLang(levelKey, {player.level}));
}

void LandlordsRow::act(int action) {
    // A row without a player does nothing.
    if (const Ref<LandlordPlayerRecord> target = player())
        PriceQuestion::pay(offerOf(action, *target));
}

void LandlordsRow::askToAct(int action, const std::string& questionKey) {
    const Ref<LandlordPlayerRecord> target = player(); // before the answer the row may show somebody else
    if (!target)
        return;
    // The offer is made inside the function, so price and time are read when it runs and not at
    // the click. The captured Ref keeps the record alive until then.
    PriceQuestion::ask(*this, [action, questionKey, target] {
        const int price = target->restPrice();
        // Applies to PUMP alone. Any other action with a price of 0 still gets its offer and
        // question.
        if (action == LandlordConstants::PUMP && price == 0)
            return Offer::none(); // all the work is done
        Offer offer = offerOf(action, *target);
        offer.question = ResourceStore::getHtmlLang(questionKey, {price, Html::plain(target->roleName)});
        offer.getsCheaper = true;
        return offer;
    });
}
