/*
 * Keeps the taken seats and fills the list up with free ones for the view, whose buttons depend on
 * whether the player already sits. Joining and calling members send their messages straight away;
 * calling the celestial goes through the question with the price first. checkJoinResult judges by
 * the seats it is given and leaves the kept ones alone.
 */
#include "game/features/guildactivities/GuildSevenStarPanel.h"

#include "core/res/ResourceStore.h"
#include "core/ui/core/AlertDialog.h"
#include "game/features/generals/PetRosterController.h"
#include "game/features/guild/GuildMessages.h"
#include "game/features/guildactivities/GuildSevenStarView.h"
#include "game/features/guildactivities/SevenStarConstants.h"
#include "game/frame/ControllerRegistry.h"
#include "game/widgets/PriceQuestion.h"

#include <algorithm>

using Seats = SevenStarConstants;

namespace {

// The player's own seat. The server tells only names; the player's name is that of the first general, the hero.
const SevenStarMemberRecord* findOwn(const std::vector<SevenStarMemberRecord>& seats) {
    const std::vector<Ref<PetInfoRecord>>& generals = controllers().pet().petList;
    // With no generals there is no name to compare, and the player counts as not seated.
    if (generals.empty())
        return nullptr;
    const auto found = std::ranges::find(seats, generals.front()->name, &SevenStarMemberRecord::roleName);
    // The pointer leads into the caller's vector and holds only as long as that vector is
    // unchanged.
    return found == seats.end() ? nullptr : &*found;
}

} // namespace

GuildSevenStarPanel::GuildSevenStarPanel() : window_(own<GuildSevenStarView>()) {
    window_->joinCallBack = &GuildMessages::CG_JOIN_BLOCKADE_DEMON;
    window_->callCelestialCallBack = {this, [this] {
                                          PriceQuestion::ask(*window_, {this, &GuildSevenStarPanel::celestial});
                                      }};
    window_->callMembersCallBack = &GuildMessages::CG_CALL_MEMBER;
}

void GuildSevenStarPanel::updateSeats(const std::vector<SevenStarMemberRecord>& taken) {
    taken_ = taken;
    // While the window is closed the seats are only kept; onShow fills it from them.
    if (isOpen())
        fill();
}

void GuildSevenStarPanel::fill() {
    const bool isSeated = findOwn(taken_);
    std::vector<SevenStarMemberRecord> seats = taken_;
    // Taken seats come first. With 3 taken out of 7, a player without a seat gets the join button
    // at index 3 and empty seats at 4 to 6, so there is one place to sit down. A seated player
    // gets call buttons at 3 to 6.
    for (int i = int(taken_.size()); i < Seats::HUMANMAX; ++i) {
        SevenStarMemberRecord& free = seats.emplace_back();
        free.seatState = isSeated ? Seats::CALLBTN : i == int(taken_.size()) ? Seats::JOINBTN : Seats::EMPTY;
    }
    window_->updateSeats(seats);
    // The lower bound keeps the number at zero should more seats come than HUMANMAX.
    window_->updateNeedPeople(std::max(0, Seats::HUMANMAX - int(taken_.size())), isSeated);
}

Offer GuildSevenStarPanel::celestial() const {
    // The seats may have filled up since the button was drawn, so they are counted here again.
    if (taken_.size() >= Seats::HUMANMAX)
        return Offer::none(); // no seat is free any more
    return {.question = ResourceStore::getHtmlLang("sevenStar_callAlert"),
            .pay = &GuildMessages::CG_CALL_CELESTIAL,
            .subject = {taken_.size()}};
}

void GuildSevenStarPanel::checkJoinResult(const std::vector<SevenStarMemberRecord>& seats) {
    const SevenStarMemberRecord* own = findOwn(seats);
    // Someone without a seat, or whose seat has another state, sees no message and keeps the
    // window as it is.
    if (!own || (own->seatState != Seats::JOIN && own->seatState != Seats::HELP))
        return;
    const char* text = own->seatState == Seats::JOIN ? "sevenStar_success" : "sevenStar_successHelp";
    // The window closes from the dialog's callback, not as soon as the result arrives.
    AlertDialog::confirm(ResourceStore::getLang(text), {this, [this] { close(); }});
}
