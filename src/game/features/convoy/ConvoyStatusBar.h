#pragma once
#include "game/features/convoy/ConvoyRecords.h"
#include "game/features/cooldowns/CdRecord.h"
#include "runtime/base/Callback.h"
#include "runtime/display/Sprite.h"

#include <optional>

class BaseTextField;
class Button;
class ConvoyCdItem;
struct Offer;

// The band below the river. It tells how many journeys are left today, when the player's boat arrives, and which boat
// was stopped last. The player sends his boat from here, or pays for a faster one.
class ConvoyStatusBar : public Sprite {
public:
    ConvoyStatusBar();
    ~ConvoyStatusBar() override;

    Callback<void()> startCallBack; // the player wants to prepare his boat

    const Ref<Sprite> interceptArea =
        make<Sprite>(); // the attacks that are left today; the scene puts it above the boats

    void updateCounters(int crossings, int escorts, int intercepts, int purchases);
    void updateConvoyCd(const Ref<CdRecord>& record);
    void updateInterceptCd(const Ref<CdRecord>& record);
    void clickInterceptCd();                                         // offers to end the wait for gold
    void setSelfBoatTemplate(const ConvoyBoatTemplateRecord* grade); // null without a boat on the river
    void setButtonsVisible(bool visible);                            // the button that sends a boat
    void addLog(const ConvoyAttackNoticeRecord& notice, const ConvoyBoatRecord& boat,
                const ConvoyBoatTemplateRecord& grade);

    void tick(); // once a second

private:
    Ref<Button> addSpeedButton(int kind);
    int speedPrice(int kind) const;
    Offer speed(int kind) const; // ConvoySpeedTypes
    Offer anotherCrossing() const;
    void showBuyTip() const;
    void refresh();

    Ref<BaseTextField> crossings_, escorts_, intercepts_, log_;
    const Ref<ConvoyCdItem> convoyCd_, interceptCd_;
    Ref<Button> startButton_, speedButton_, finishButton_, buyButton_;

    int crossingsLeft_ = 0;
    int interceptsLeft_ = 0;
    int purchasesLeft_ = 0;
    bool showsButtons_ = true;
    int ownGrade_ = 0; // grade of the player's boat; 0 without one on the river
};
