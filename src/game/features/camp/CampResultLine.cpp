/*
 * Turns a fight record into HTML with a rule below it, and answers taps on the links in that text.
 * setData keeps the record, since onLink needs it later to find out whose name was tapped. The
 * text depends on who is playing: his own name is yellow, and his own defeat adds a part.
 */
#include "game/features/camp/CampResultLine.h"

#include "core/config/QualityColors.h"
#include "core/res/ResourceStore.h"
#include "core/ui/core/PopupMenu.h"
#include "core/ui/img/SkinBitmap.h"
#include "core/ui/txt/BaseTextField.h"
#include "core/utils/Html.h"
#include "game/features/chat/ChatConfig.h"
#include "game/features/chat/ChatController.h"
#include "game/features/friends/FriendMessages.h"
#include "game/features/player/PlayerPropertyController.h"
#include "game/frame/ControllerRegistry.h"
#include "runtime/app/Device.h"
#include "runtime/base/Numbers.h"

namespace {

// The values match the numbers at the end of the other_hero_option captions in onLink.
enum MenuAction { BEFRIEND = 1, TALK = 3, COPY = 5 };

const PlayerBriefData& player() {
    return controllers().playerProps().playerBrief;
}

uint32_t colourOf(int side) {
    return side == 1 ? QualityColors::BLUE : QualityColors::ROSE_RED;
}

// Nobody is befriended without an id, and an empty name leaves the clipboard as it was.
void choose(const Long64& roleId, const std::string& name, int action) {
    if (action == BEFRIEND && !roleId.isZero())
        FriendMessages::CG_FRIEND_ADD(roleId, ChatConfig::FRINEND_LIST);
    if (action == TALK)
        controllers().chat().openPrivateChat(roleId);
    if (action == COPY && !name.empty())
        Device::instance().copyText(name);
}

} // namespace

CampResultLine::CampResultLine()
    : text_(make<BaseTextField>()), line_(make<SkinBitmap>("component_bg_line", "camp_ResultLine")) {
    text_->setStyleName("camp_ResultLabel");
    text_->linkTapped.add({this, [this](TextField&, const std::string& link) { onLink(link); }});
    add(text_);
    add(line_);
}

void CampResultLine::setData(const CampFightRecord& fight) {
    fight_ = fight;
    text_->fitHtml(textOf(fight));
    // The height is right only after fitHtml, as the text may take several lines.
    line_->setY(text_->y() + text_->height() + 1);
}

std::string CampResultLine::textOf(const CampFightRecord& fight) const {
    const auto text = [](const char* key, const Value::List& args) { return ResourceStore::getHtmlLang(key, args); };
    // The names go into HTML, so they are made plain first; markup in a name could otherwise
    // change the text.
    const std::string winner = Html::plain(fight.winnerName), loser = Html::plain(fight.loserName);
    // With no winner to name, only the loser and his first amount are told, without streaks or
    // colours.
    if (fight.winnerId.isZero())
        return text("camp_battle_3", {loser, fight.loserAmount1});

    const bool hasLost = Long64::compare(player().roleId, fight.loserId);
    const bool hasWon = !hasLost && Long64::compare(player().roleId, fight.winnerId);
    const std::string winnerColour = hexText(hasWon ? QualityColors::YELLOW : colourOf(fight.winnerSide), 6);
    const std::string loserColour = hexText(hasLost ? QualityColors::YELLOW : colourOf(fight.loserSide), 6);
    std::string html = fight.winnerStreak > 1
                           ? text("camp_battle_2", {winner, loser, fight.winnerStreak, fight.winnerAmount1,
                                                    fight.winnerAmount2, winnerColour, loserColour})
                           : text("camp_battle_0",
                                  {winner, loser, fight.winnerAmount1, fight.winnerAmount2, winnerColour, loserColour});
    // Example: the player loses after a streak of 3. The result is followed by camp_battle_1 for
    // the ended streak and camp_battle_5 for his own loss. With a streak of 1 the middle part is
    // left out; with 0 the last one is camp_battle_4 instead.
    if (fight.loserStreak > 1)
        html += "<br>" + text("camp_battle_1",
                              {winner, loser, fight.loserStreak, fight.streakEndAmount, winnerColour, loserColour});
    if (hasLost)
        html +=
            "<br>" + (fight.loserStreak > 0
                          ? text("camp_battle_5", {loser, fight.loserAmount1, fight.loserAmount2, fight.loserStreak})
                          : text("camp_battle_4", {loser, fight.loserAmount1, fight.loserAmount2}));
    return html;
}

void CampResultLine::onLink(const std::string& link) const {
    // A link other than these two opens the menu for the player himself.
    const bool isWinner = link == "showwin", isLoser = link == "showfail";
    const Long64 roleId = isWinner ? fight_.winnerId : isLoser ? fight_.loserId : player().roleId;
    const std::string name = isWinner ? fight_.winnerName : isLoser ? fight_.loserName : player().name;
    // The callback holds copies of the id and the name, so the choice still means the tapped
    // fighter if setData brings another fight meanwhile.
    PopupMenu::showAtPointer({{ResourceStore::getLang("other_hero_option_1"), BEFRIEND},
                              {ResourceStore::getLang("other_hero_option_3"), TALK},
                              {ResourceStore::getLang("other_hero_option_5"), COPY}},
                             [roleId, name](int action) { choose(roleId, name, action); });
}
