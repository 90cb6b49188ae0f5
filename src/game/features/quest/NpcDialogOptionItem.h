/*
 * An answer row that joins the roles of a clickable, a long press target and a talk answer; a
 * click runs the callback that setAnswer has stored last.
 */
#pragma once
#include "core/interactive/cursor/PointerRoles.h"
#include "runtime/base/Callback.h"
#include "runtime/display/Sprite.h"

#include <string>

class BaseTextField;

// An answer that the player can give to an NPC.
class NpcDialogOptionItem : public Sprite, public IClickable, public ILongPressTip, public ITalkAnswer {
public:
    NpcDialogOptionItem();

    void setAnswer(const std::string& html, const Callback<void()>& chosen);

    void onClick() override { chosen_(); }
    void showLongPressTip() override;
    void hideLongPressTip() override;

private:
    const Ref<BaseTextField> title_;
    // Replaced with each setAnswer, since the window uses its rows again.
    Callback<void()> chosen_;
};
