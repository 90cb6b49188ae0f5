#pragma once
#include "game/features/social/PopupNoticeRecord.h"
#include "game/frame/NotBuilt.h"

class NewsBox {
public:
    static void show(const Ref<PopupNoticeRecord>&) { notBuilt("NewsBox::show"); }
    static void clear() {} // what waits to be shown
};
