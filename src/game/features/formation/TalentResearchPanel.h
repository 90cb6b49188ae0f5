/*
 * A view whose one method reports its name through notBuilt.
 */
#pragma once
#include "game/frame/NotBuilt.h"

class TalentResearchPanel : public UnbuiltView {
public:
    void onCdChange(bool /*cooling*/) { notBuilt("TalentResearchPanel::onCdChange"); }
};
