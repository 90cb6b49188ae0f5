#pragma once
#include "core/ui/core/SceneBackground.h"
#include "game/features/bless/BlessBonusItemRecord.h"
#include "game/features/bless/BlessGifts.h"
#include "game/widgets/PriceQuestion.h"

#include <array>
#include <deque>
#include <string>
#include <vector>

class BaseTextField;
class MoneyAmountText;
class PrizeCells;
class ScrollList;
class ScrollTextArea;
class TabBar;

// The shrine: three burners for one, ten or thirty sticks of incense, below them what there is to win, and at the right
// what the player has won on this visit.
class BlessSceneView : public SceneBackground {
public:
    BlessSceneView();

    Callback<void()> exitCallBack;

    void setIncense(int count);
    void setTimes(int times); // how often the player has been blessed today
    void applyRights();       // opens the burners for ten and thirty sticks to whoever may use them
    void setGifts(const BlessGifts& gifts);
    void showNotice(const std::vector<std::string>& lines);
    void showBlessResult(int kind, const std::vector<BlessBonusItemRecord>& items);

    void show() override;
    void clear() override; // the scene leaves the row of scenes
    void onClick() override;

private:
    void addLog(double top);
    void addState();
    void addBurners();
    void addGifts();
    void ask(Button& burner);
    Offer blessing(const Ref<Button>& burner);
    Offer nextBlessing(const Ref<Button>& burner);
    size_t selectVipTab(); // the player's own
    void showGifts();

    const Ref<Sprite> content_ = make<Sprite>();
    Ref<ScrollTextArea> resultLog_;
    std::deque<std::string> log_; // what the player has won last on this visit, as rich text
    Ref<BaseTextField> notice_, times_;
    Ref<MoneyAmountText> incense_;
    std::vector<Ref<Button>> burners_;
    Ref<TabBar> tabs_;
    Ref<ScrollList> giftList_;
    std::array<Ref<PrizeCells>, 3> giftRows_;
    BlessGifts gifts_;
};
