/*
 * A view whose list refresh does nothing but call notBuilt.
 */
#pragma once
#include "game/frame/NotBuilt.h"

class FriendPanel : public UnbuiltView {
public:
    void refreshList() { notBuilt("FriendPanel::refreshList"); }
};
