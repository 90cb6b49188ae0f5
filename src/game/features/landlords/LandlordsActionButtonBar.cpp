/*
 * Shows a column of buttons that depends on what the player is, and turns a tap into a request.
 * Taps and outside callers both go through choose, which either asks the server for a list or for
 * the landlord, or puts a price question first. The buttons are made once and only moved in and
 * out of the bar, so their callbacks last as long as the bar.
 */
#include "game/features/landlords/LandlordsActionButtonBar.h"

#include "core/res/ResourceStore.h"
#include "core/ui/core/Button.h"
#include "game/features/landlords/LandlordConstants.h"
#include "game/features/landlords/LandlordMessages.h"
#include "game/features/landlords/LandownerController.h"
#include "game/frame/ControllerRegistry.h"

#include <vector>

namespace {

using Constants = LandlordConstants;

constexpr int LEFT = 40;
constexpr int TOP = 30;
constexpr int STEP = 88;
// From top to bottom. The first button of each row must stand for a list, because showButtons
// takes it as the listKind.
const std::map<int, std::vector<int>> BUTTONS_OF = {
    {Constants::LANDLORD, {Constants::CATCHBTN, Constants::RESCUEBTN, Constants::INTERACTBTN, Constants::BLEEDBTN}},
    {Constants::MOIL, {Constants::INTERACTBTN, Constants::SHUSHENBTN, Constants::HELPBTN, Constants::FIGHTBTN}},
    {Constants::FREEDOM, {Constants::CATCHBTN, Constants::RESCUEBTN, Constants::BLEEDBTN}}};

Ref<Button> button(const std::string& name) {
    const Ref<Button> made = make<Button>("", "landlords_" + name, "landlords_" + name);
    made->glowOnPress = true;
    made->tipText = ResourceStore::getLang("landlords_labour_" + name + "BtnTips");
    return made;
}

} // namespace

LandlordsActionButtonBar::LandlordsActionButtonBar()
    : buttons_{{Constants::CATCHBTN, button("catch")},       {Constants::RESCUEBTN, button("rescue")},
               {Constants::INTERACTBTN, button("interact")}, {Constants::BLEEDBTN, button("bleed")},
               {Constants::SHUSHENBTN, button("shushen")},   {Constants::HELPBTN, button("help")},
               {Constants::FIGHTBTN, button("fight")}} {
    // The id is copied into the lambda under its own name because C++17 does not let a structured
    // binding be captured directly.
    for (const auto& [id, button] : buttons_)
        button->clickCallBack = {this, [this, id = id](Button&) { choose(id); }};
}

// The same identity again changes nothing, so the listKind the player has chosen since is kept. An
// unknown identity clears the bar but leaves listKind as it was.
void LandlordsActionButtonBar::showButtons(int identity) {
    if (std::exchange(identity_, identity) == identity)
        return;
    removeAll();
    const auto shown = BUTTONS_OF.find(identity);
    if (shown == BUTTONS_OF.end())
        return;
    for (const int id : shown->second) {
        // childCount is the number of buttons already placed: the first goes to y 30, the next to
        // 118, then 206.
        buttons_.at(id)->setPosition(LEFT, TOP + STEP * childCount());
        add(buttons_.at(id));
    }
    listKind = shown->second.front();
}

void LandlordsActionButtonBar::choose(int button) {
    switch (button) {
    case Constants::SHUSHENBTN:
    case Constants::FIGHTBTN:
        // Without the landlord's id there is nobody to act against. The tap then counts as one on
        // INTERACTBTN, which for a labourer asks for his landlord, and no price question is put.
        if (controllers().landowner().ownerId().isZero()) // the server has to tell first who the landlord is
            return choose(Constants::INTERACTBTN);
        return PriceQuestion::ask(*this, {this, [this, button] { return againstOwner(button); }});
    case Constants::INTERACTBTN:
        listKind = button;
        // A labourer has one landlord and not a list, so he needs another request.
        if (identity_ == Constants::MOIL)
            return LandlordMessages::CG_LANDOWNER_OWNER_INFO();
        return LandlordMessages::CG_LANDOWNER_PLAYER_LIST(button);
    default:
        listKind = button;
        LandlordMessages::CG_LANDOWNER_PLAYER_LIST(button);
    }
}

// Runs as a callback of the price question, so the landlord's id is tested again here. The
// button's number also serves as the action's number. Buying free replaces the question with a
// text of its own, while the rest of the offer stays.
Offer LandlordsActionButtonBar::againstOwner(int button) const {
    const LandownerController& landowner = controllers().landowner();
    if (landowner.ownerId().isZero())
        return Offer::none();
    Offer offer = landowner.interaction(button, landowner.ownerId());
    if (button == Constants::SHUSHENBTN)
        offer.question = ResourceStore::getHtmlLang("landlords_labour_guild_shushenConfirm");
    return offer;
}
