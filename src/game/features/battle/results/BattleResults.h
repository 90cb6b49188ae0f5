#pragma once

class BattleReportParser;
class Sprite;

// The window that ends a battle: each kind has its own. Whichever it is, it leaves the battle with the notification
// EXIT_BATTLE, whose body REPLAY_BTN of BattleConstants asks to see it again.
struct BattleResults {
    // Puts the window of the battle's kind into the layer, which lies above the whole battle, begins in the window's
    // upper left corner and is emptied when the battle is left. A kind without a window of its own gets a plain one, so
    // that every battle can be left.
    static void show(Sprite& layer, const BattleReportParser& report);
};
