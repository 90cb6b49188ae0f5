/*
 * Links a row to the battle report of its player: setData stores the report's id, and a tap passes
 * that id to the callback, which whoever creates the row has to set.
 */
#pragma once
#include "core/interactive/cursor/PointerRoles.h"
#include "game/features/mission/StageDetailRecord.h"
#include "runtime/base/Callback.h"
#include "runtime/display/Sprite.h"

class BaseTextField;

// A player who has won at a stage. A tap shows his battle.
class StageReportRow : public Sprite, public IClickable, public ILongPressTip {
public:
    explicit StageReportRow(bool hasGround);

    void setData(const StagePlayerRecord& player);
    Callback<void(const std::string& reportId)> clickCallBack;

    void onClick() override { clickCallBack(reportId_); }
    void showLongPressTip() override;
    void hideLongPressTip() override;

private:
    // Empty until the first setData; a row that is filled again gives the new id.
    std::string reportId_;
    const Ref<BaseTextField> name_;
    const Ref<BaseTextField> level_;
};
