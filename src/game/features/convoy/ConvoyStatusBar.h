#pragma once
#include "game/features/convoy/ConvoyRecords.h"
#include "game/features/cooldowns/CdRecord.h"
#include "runtime/base/Callback.h"
#include "runtime/display/Sprite.h"

#include <optional>

class BaseTextField;
class Button;
class ConvoyCdItem;

// The band below the river: what the player has left for today, when his boat arrives, and which boat was stopped last.
// He sends a boat from here, or makes it faster.
class ConvoyStatusBar : public Sprite {
public:
    ConvoyStatusBar();
    ~ConvoyStatusBar() override;

    Callback<void()> startCallBack;         // he wants to prepare a boat
    Callback<void(int kind)> speedCallBack; // ConvoySpeedTypes; he is ready to pay for it

    const Ref<Sprite> interceptArea = make<Sprite>(); // how often he can still attack; it stands among the boats

    void updateCounters(int crossings, int escorts, int intercepts, int purchases);
    void updateConvoyCd(const Ref<CdRecord>& record);
    void updateInterceptCd(const Ref<CdRecord>& record);
    void clickInterceptCd();                                         // as if he had tapped it
    void setSelfBoatTemplate(const ConvoyBoatTemplateRecord* grade); // nothing: he has no boat on the river
    void setButtonsVisible(bool visible);                            // for sending a boat
    void addLog(const ConvoyAttackNoticeRecord& notice, const ConvoyBoatRecord& boat,
                const ConvoyBoatTemplateRecord& grade);

    void tick(); // once a second
    void clear();

private:
    Ref<BaseTextField> addText(Sprite& parent, const std::string& styleName);
    Ref<Button> addButton(const std::string& key, const std::string& styleName, const Callback<void()>& tapped,
                          const std::string& up = "component_btn_up1", const std::string& down = "component_btn_down1");
    Ref<Button> addSpeedButton(int kind);
    int speedPrice(int kind) const;
    void askSpeed(int kind);
    void askBuy();
    void showBuyTip() const;
    void refresh();

    Ref<BaseTextField> crossings_, escorts_, intercepts_, log_;
    const Ref<ConvoyCdItem> convoyCd_, interceptCd_;
    Ref<Button> startButton_, speedButton_, finishButton_, buyButton_;

    int crossingsLeft_ = 0;
    int interceptsLeft_ = 0;
    int purchasesLeft_ = 0;
    bool showsButtons_ = true;
    int ownGrade_ = 0; // of the boat on the river; 0: there is none
};
