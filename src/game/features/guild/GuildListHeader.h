#pragma once
#include "runtime/base/Callback.h"
#include "runtime/display/Sprite.h"

class CheckBox;

// The titles above the list of all guilds, with a box that leaves only the guilds to which the player has applied.
class GuildListHeader : public Sprite {
public:
    GuildListHeader();

    bool select() const; // the box is ticked
    void setSelect(bool on);
    void setCanFilter(bool can); // a player who is in a guild has no box

    Callback<void(bool on)> filterCallBack; // after a tap on the box

private:
    const Ref<CheckBox> filter_;
};
