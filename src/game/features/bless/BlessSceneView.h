#pragma once
#include "core/ui/core/SceneBackground.h"
#include "game/features/bless/BlessBonusItemRecord.h"
#include "game/features/bless/BlessGifts.h"

#include <array>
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

    Callback<void(int kind)> blessCallBack; // 1 to 3, the burners
    Callback<void()> exitCallBack;
    Callback<void()> goneCallBack; // out of the row of scenes

    void setIncense(int count);
    void setTimes(int times); // that he has been blessed today
    void applyRights();       // to burn many sticks at once
    void setGifts(const BlessGifts& gifts);
    void showNotice(const std::vector<std::string>& lines);
    void showBlessResult(int kind, const std::vector<BlessBonusItemRecord>& items);

    void show() override;
    void clear() override; // out of the row of scenes
    void onClick() override;

private:
    void addLog(double top);
    void addState();
    void addBurners();
    void addGifts();
    Ref<BaseTextField> addText(const std::string& styleName, const std::string& html = "");
    void ask(Button& burner);
    size_t selectVipTab();
    void showGifts();

    const Ref<Sprite> content_ = make<Sprite>();
    Ref<ScrollTextArea> resultLog_;
    std::string log_;
    Ref<BaseTextField> notice_, times_;
    Ref<MoneyAmountText> incense_;
    std::vector<Ref<Button>> burners_;
    Ref<TabBar> tabs_;
    Ref<ScrollList> giftList_;
    std::array<Ref<PrizeCells>, 3> giftRows_;
    BlessGifts gifts_;
};
