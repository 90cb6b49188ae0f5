#pragma once
#include "core/data/BitSet.h"
#include "core/mvc/IController.h"
#include "game/config/FunctionRightIds.h"
#include "game/features/hud/TopFunctionButtonData.h"

#include <map>

// Which features the server has opened to the player, by FunctionRightIds. Windows ask FeatureGate; one that is open
// while a right comes follows RIGHT_UPDATE, whose body is its id.
class FunctionRightsController : public IController {
public:
    BitSet rightFlags{FunctionRightIds::_SIZE};

    // What the board at the top right knows of a function before anybody has shown it; nothing for some. The board
    // changes this very record.
    Ref<TopFunctionButtonData> getTopFuncTemplate(int topFuncId) const;

    // ---- What the server says

    void setRights(ByteView bytes); // all of them, as BitSet keeps them
    void openRight(int rightId);

    void init() override { clear(); }
    void clear() override;

private:
    std::map<int, Ref<TopFunctionButtonData>> topFun_;
};
