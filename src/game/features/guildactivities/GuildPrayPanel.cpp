/*
 * Joins the incense window to the daily counter, the player's rights and buffs, and the question
 * with the price. A tap runs through burn to PriceQuestion, which gets its offer from incense; the
 * message to the server goes out only through the offer's pay. The buttons are refreshed on
 * showing and when a right for incense changes, while a changed counter has to be reported through
 * updatePrayTimes.
 */
#include "game/features/guildactivities/GuildPrayPanel.h"

#include "core/config/NotificationIds.h"
#include "core/res/ResourceStore.h"
#include "game/config/DailyCounterTypes.h"
#include "game/config/FunctionRightIds.h"
#include "game/features/guild/GuildMessages.h"
#include "game/features/guildactivities/GuildIncenseView.h"
#include "game/features/player/DailyCounterController.h"
#include "game/features/player/PlayerBuffController.h"
#include "game/frame/ControllerRegistry.h"
#include "game/widgets/PriceQuestion.h"

namespace {

constexpr int BUFFEXTROCOIN = 3001; // a buff for more coins, which incense does not count

} // namespace

GuildPrayPanel::GuildPrayPanel() : window_(own<GuildIncenseView>()) {
    window_->burnCallBack = {this, &GuildPrayPanel::burn};
}

void GuildPrayPanel::setIncenseInfo(int level, int exp, int expMax, const std::vector<Ref<GuildLogRecord>>& logs) {
    window_->setIncenseInfo(level, exp, expMax, logs);
}

void GuildPrayPanel::updatePrayTimes() {
    window_->updatePrayTimes(controllers().dailyCounter().times(DailyCounterTypes::GUILD_PRAY_TIME));
}

void GuildPrayPanel::onShow() {
    heard.add(NotificationIds::RIGHT_UPDATE, {this, &GuildPrayPanel::onRight});
    // The counter and the rights may have changed while the window was closed.
    updatePrayTimes();
}

void GuildPrayPanel::onClose() {
    window_->clear();
}

void GuildPrayPanel::onRight(const Notification& right) {
    const int id = right.body.toInt();
    // The rights for incense are tested as a range, so their ids must follow one another, with
    // level 0 the lowest and level 2 the highest.
    if (id >= FunctionRightIds::GUILD_PRAY_LEVEL_0 && id <= FunctionRightIds::GUILD_PRAY_LEVEL_2)
        updatePrayTimes();
}

// A player with the buff is warned first that it does not help here. The question with the price comes after that.
void GuildPrayPanel::burn(int level) {
    // The warning may be answered after burn has returned, so the level is captured by value.
    // incense is handed over as a function, so the times left are read when the offer is asked
    // for, not at the tap.
    const Callback<void()> goOn{this, [this, level] {
                                    PriceQuestion::ask(*window_, {this, [this, level] { return incense(level); }});
                                }};
    if (controllers().buff().getBuff(BUFFEXTROCOIN))
        PriceQuestion::ask(*window_, ResourceStore::getHtmlLang("guildincenseextrabounds"), goOn);
    else
        goOn();
}

Offer GuildPrayPanel::incense(int level) const {
    static constexpr const char* QUESTIONS[] = {"", "guildincensealert1", "guildincensealert2"};
    // Read again although the buttons are disabled at zero, as the last time may be used up while
    // the warning is open.
    const int timesLeft = controllers().dailyCounter().times(DailyCounterTypes::GUILD_PRAY_TIME);
    if (timesLeft <= 0)
        return Offer::none();
    // The subject holds the level and the times left, so it changes once incense is burnt: {1, 3}
    // becomes {1, 2}.
    return {.question = *QUESTIONS[level] ? ResourceStore::getHtmlLang(QUESTIONS[level]) : "",
            .pay = [level] { GuildMessages::CG_GUILD_PRAY(level); },
            .subject = {level, timesLeft}};
}
