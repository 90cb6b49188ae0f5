/*
 * Shows the player's identity and below it the lines that belong to that identity. All six lines
 * are made at the start and kept in lines_; showLines only puts some of them on display. Values
 * can therefore arrive in any order with the identity, and a hidden line has its latest value when
 * it appears.
 */
#include "game/features/landlords/LandlordsBasePropPanel.h"

#include "core/res/ResourceStore.h"
#include "core/ui/core/WindowParts.h"
#include "core/ui/txt/NarrowText.h"
#include "game/config/DailyCounterTypes.h"
#include "game/features/landlords/LandlordConstants.h"
#include "game/features/landlords/LandlordsBasePropLine.h"

namespace {

using Counters = DailyCounterTypes;
using Constants = LandlordConstants;

// The key of the experience line, which shares the map with the daily counters. No counter used
// here may have this number.
constexpr int EXPERIENCE = 0;
constexpr int TOP = 43;
constexpr int STEP = 35;
const std::map<int, std::vector<int>> LINES_OF = {
    {Constants::LANDLORD,
     {Counters::LANDOWNER_CAPTURE, Counters::LANDOWNER_INTERACT, Counters::LANDOWNER_RESCUE, EXPERIENCE}},
    {Constants::MOIL, {Counters::LANDOWNER_INTERACT, Counters::LANDOWNER_SEEK_HELP, Counters::LANDOWNER_AGAINST}},
    {Constants::FREEDOM, {Counters::LANDOWNER_CAPTURE, Counters::LANDOWNER_RESCUE}}};

} // namespace

LandlordsBasePropPanel::LandlordsBasePropPanel()
    : role_(addText(*this, "landlords_baseprop_role")),
      lines_{{Counters::LANDOWNER_CAPTURE,
              make<LandlordsBasePropLine>("landlords_baseprop_catch", Constants::BASEPROP_CATCH,
                                          "landlords_labour_guild_buyCatchConfirm")},
             {Counters::LANDOWNER_RESCUE, make<LandlordsBasePropLine>("landlords_baseprop_rescue")},
             {Counters::LANDOWNER_INTERACT, make<LandlordsBasePropLine>("landlords_baseprop_interact")},
             {Counters::LANDOWNER_SEEK_HELP, make<LandlordsBasePropLine>("landlords_baseprop_help")},
             {Counters::LANDOWNER_AGAINST,
              make<LandlordsBasePropLine>("landlords_baseprop_fight", Constants::BASEPROP_FIGHT,
                                          "landlords_labour_guild_buyFightConfirm")},
             {EXPERIENCE, make<LandlordsBasePropLine>("landlords_baseprop_exp")}} {
    add(shown_);
    setIdentity(0);
}

// An identity without an entry in LINES_OF, such as the 0 from the constructor, changes the role
// text but leaves the lines as they are.
void LandlordsBasePropPanel::setIdentity(int identity) {
    role_->singleLineHtml(ResourceStore::getHtmlLang(
        "landlords_baseprop_identity", {ResourceStore::getLang("landlords_identity_" + std::to_string(identity))}));
    narrow(*role_, ResourceStore::getStyle("landlords_baseprop_role").w);
    if (const auto lines = LINES_OF.find(identity); lines != LINES_OF.end())
        showLines(lines->second);
}

// The lines are placed anew because the same line can stand elsewhere for another identity.
// LANDOWNER_INTERACT is second for a landlord, at y 78, and first for a labourer, at y 43.
void LandlordsBasePropPanel::showLines(const std::vector<int>& types) {
    shown_->removeAll();
    for (size_t i = 0; i < types.size(); ++i) {
        const Ref<LandlordsBasePropLine>& line = lines_.at(types[i]);
        line->setY(double(TOP + STEP * i));
        shown_->add(line);
    }
}

// The type must be one of the keys of lines_, since at throws std::out_of_range for any other.
void LandlordsBasePropPanel::setCounter(int type, int left) {
    lines_.at(type)->setValues({left});
}

// The second text fills {0} and the first fills {1}. This line has no link to buy more, so its
// first value is not taken for a count.
void LandlordsBasePropPanel::setExperience(const std::string& expText1, const std::string& expText2) {
    lines_.at(EXPERIENCE)->setValues({expText2, expText1});
}
