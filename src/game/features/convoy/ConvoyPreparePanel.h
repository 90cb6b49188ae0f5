#pragma once
#include "game/features/convoy/ConvoyRecords.h"
#include "runtime/base/Callback.h"
#include "runtime/display/Sprite.h"

#include <array>
#include <map>
#include <vector>

class BaseTextField;
class Button;
class ConvoyBoatTemplateCard;
class ConvoyGuardInviteArea;
class ConvoyRefitSlots;
struct Offer;

// The preparation of the player's boat. In its first step the boat is refitted to a better one; in the second, somebody
// can be asked to guard it.
class ConvoyPreparePanel : public Sprite {
public:
    static constexpr int WIDTH = 738;

    ConvoyPreparePanel();
    ~ConvoyPreparePanel() override;

    Callback<void()> closedCallBack;

    ConvoyGuardInviteArea& inviteArea() const { return *inviteArea_; }

    void setBoatTemplates(const std::vector<ConvoyBoatTemplateRecord>& grades);
    void showBoatStep();
    void updateRights();
    void setPrepareInfo(int grade, const ConvoyRefitRecord& refit);
    void updateRefitTimes(int refitsToday);
    void showRefitSuccess(int grade, int slot);
    void showRefitFail(int image);
    void closePanel(); // tells the server, too

private:
    enum Refit { NONE = 0, GOLD = 1, EXTREME = 2 };

    Ref<Button> addRefitButton(const std::string& skin, Refit kind);
    void showInviteStep();
    void showStep(const Ref<Sprite>& step, const std::string& titleKey);
    int refitPrice() const;
    Offer refit(Refit kind);
    void setCurrentGrade(int grade);

    const Ref<Sprite> boatStep_ = make<Sprite>(), inviteStep_ = make<Sprite>();
    const Ref<ConvoyRefitSlots> slots_;
    const Ref<ConvoyGuardInviteArea> inviteArea_;
    std::array<Ref<ConvoyBoatTemplateCard>, 5> cards_; // by grade
    Ref<BaseTextField> title_, goldTip_, extremeTip_;
    Ref<Button> extremeButton_;

    std::map<int, ConvoyBoatTemplateRecord> grades_;
    int refitsToday_ = 0;
    Refit lastRefit_ = NONE;
};
