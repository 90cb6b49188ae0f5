#pragma once
#include "core/data/BitSet.h"
#include "core/mvc/IController.h"
#include "game/config/FunctionRightIds.h"
#include "game/features/hud/TopFunctionButtonData.h"

#include <map>

// Which features the server has opened to the player, by FunctionRightIds. Windows ask FeatureGate when they open.
// While they are open they hear RIGHT_UPDATE, whose body is the id of the new right.
class FunctionRightsController : public IController {
public:
    BitSet rightFlags{FunctionRightIds::_SIZE};

    // How a function begins on the board at the top right; nothing for some functions. The board changes this very
    // record.
    Ref<TopFunctionButtonData> getTopFuncTemplate(int topFuncId) const;

    // ---- What the server says

    void setRights(ByteView bytes); // all rights, in the format of BitSet
    void openRight(int rightId);

    void init() override { clear(); }
    void clear() override;

private:
    std::map<int, Ref<TopFunctionButtonData>> topFun_;
};
