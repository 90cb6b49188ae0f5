#pragma once
#include "game/frame/NotBuilt.h"

class BeautyPanel : public UnbuiltView {
public:
    void setTemplateInfo() { notBuilt("BeautyPanel::setTemplateInfo"); }
    void setStateInfo() { notBuilt("BeautyPanel::setStateInfo"); }
    void onAppointed() { notBuilt("BeautyPanel::onAppointed"); }
    void onTouched() { notBuilt("BeautyPanel::onTouched"); }
    void updateSkill(int) { notBuilt("BeautyPanel::updateSkill"); }
};
