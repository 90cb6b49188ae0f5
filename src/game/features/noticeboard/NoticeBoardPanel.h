#pragma once
#include "game/features/noticeboard/NoticeBoardActivityRecord.h"
#include "game/features/noticeboard/NoticeBoardEntryRecord.h"
#include "game/frame/NotBuilt.h"

#include <vector>

class NoticeBoardPanel : public UnbuiltView {
public:
    void setLoginBonusList(const std::vector<Ref<NoticeBoardEntryRecord>>&) {
        notBuilt("NoticeBoardPanel::setLoginBonusList");
    }
    void setBoardActivities(const std::vector<Ref<NoticeBoardActivityRecord>>&) {
        notBuilt("NoticeBoardPanel::setBoardActivities");
    }
    // Unless it has one of that id and type.
    void addActivity(const Ref<NoticeBoardActivityRecord>&) { notBuilt("NoticeBoardPanel::addActivity"); }
    void updateStatus(int /*bonusId*/, int /*status*/, int /*type*/) { notBuilt("NoticeBoardPanel::updateStatus"); }
};
