#pragma once
#include "game/features/debate/DebatePlayerRecord.h"
#include "game/features/debate/DebateQuestionRecord.h"
#include "game/frame/NotBuilt.h"

#include <vector>

class DebateMapView : public UnbuiltView {
public:
    // The first one opens it.
    void showQuestion(const DebateQuestionRecord&) { notBuilt("DebateMapView::showQuestion"); }
    void showPlayers(const std::vector<DebatePlayerRecord>& /*left*/,
                     const std::vector<DebatePlayerRecord>& /*right*/) {
        notBuilt("DebateMapView::showPlayers");
    }
    void showOwnAnswer(int) { notBuilt("DebateMapView::showOwnAnswer"); }
    void showCorrectAnswer(int) { notBuilt("DebateMapView::showCorrectAnswer"); }
    void showScore(int /*correct*/, int /*wrong*/) { notBuilt("DebateMapView::showScore"); }
    void debateEnd() { notBuilt("DebateMapView::debateEnd"); }
};
