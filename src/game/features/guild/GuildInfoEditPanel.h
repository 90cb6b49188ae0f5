#pragma once
#include "game/frame/NotBuilt.h"

class GuildInfoEditPanel : public UnbuiltView {
public:
    void setInfo(const std::string& /*innerNotice*/, const std::string& /*outerNotice*/) {
        notBuilt("GuildInfoEditPanel::setInfo");
    }
};
