#pragma once
#include "game/features/battle/results/BattleResultWindow.h"
#include "game/features/battle/results/CountingText.h"

class BattleReportParser;
class SkinBitmap;

// A band across the screen with the outcome, and on a banner below it one line: who has won, or what it has brought.
// After a defeat it says what would help next. A tap anywhere leaves the battle.
class BattleResultViewBase : public BattleResultWindow, public IClickable {
public:
    void onClick() override { leave(); }

protected:
    explicit BattleResultViewBase(bool hasWon);

    void showHudBars(); // darkens the battle behind it
    // Writes a line in the middle of the banner, with the letters of the style.
    void write(const std::string& style, const CountingText::Writer& text);
    void write(const std::string& style, const std::string& html);
    void writeRecord(const BattleReportParser& report);                           // tells who has defeated whom
    Ref<Button> addLeaveButton(const std::string& key, const std::string& style); // in the middle

    const Ref<SkinBitmap> alertBg;
    const Ref<SkinBitmap> resultBg;
    const Ref<SkinBitmap> titleImg;
    const Ref<Button> exitBtn;
    // Advice after a defeat: on the banner, or below the band when the banner says something else.
    const Ref<BaseTextField> tipText;

private:
    void centreOnBanner(DisplayObject& text);
};
