#pragma once
#include "game/boot/LoginSubViewBase.h"

class QuickLoginCard;
struct AccountRecord;
struct QuickLoginRecord;

// What a player sees first: cards that lead into the game, as many as make sense on this device.
class QuickLoginCardView : public LoginSubViewBase {
public:
    QuickLoginCardView();

    // Region and server are those that the player has chosen; both are empty when he has not.
    void showQuickCards(const QuickLoginRecord& quick, const AccountRecord& account, const std::string& regionName = "",
                        const std::string& serverName = "");

private:
    const Ref<QuickLoginCard> guest_;
    const Ref<QuickLoginCard> account_;
    const Ref<QuickLoginCard> continue_; // with the account that was used last
};
