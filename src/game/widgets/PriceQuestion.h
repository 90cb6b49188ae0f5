#pragma once
#include "runtime/base/Callback.h"

#include <string>

class DisplayObject;

// Asks before the player pays for something. Only a yes does anything.
//
//   PriceQuestion::ask(*this, ResourceStore::getLang("market_sellitem_buyconfirm", {price, name}),
//                      {this, [id = goods->id] { MallMessages::CG_MALL_BUY(id); }}, LocalSettingKeys::MAKET_BUYITEM);
//
// The callback holds all that was tapped by value, as the id above: until the answer comes, the row may show something
// else. The question goes when the window or scene in which the asker stands is closed, when a battle or another scene
// comes over it, when the link is lost, and when the next one is asked.
class PriceQuestion {
public:
    // With a key of LocalSettingKeys the player can choose not to be asked again; the answer is yes at once then. The
    // last one is what the button for yes reads, where it is to say more than that.
    static void ask(DisplayObject& asker, const std::string& html, const Callback<void()>& pay,
                    const std::string& neverAskKey = "", const std::string& yes = "");
};
