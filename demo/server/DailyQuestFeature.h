#pragma once
#include "demo/server/DemoFeature.h"

// The quests of a day. Whatever a player does for one of them, its feature tells here:
//
//   player.feature<DailyQuestFeature>().did(DailyQuestConstants::TRAIN);
class DailyQuestFeature : public DemoFeature {
public:
    explicit DailyQuestFeature(DemoPlayer& owner);

    void did(int kind);
    void enter() override;

private:
    void CG_DQ_ACCEPT(ByteReader& body);
    void CG_DQ_REFRESH(ByteReader&);
    void CG_DQ_FULL_STAR(ByteReader&);
    void CG_DQ_FINISH2(ByteReader& body);

    bool isSenior() const;
    int& accepted() const; // its kind
    int& progress() const;
    int& star() const;
    int& weekStars() const;
    void draw(); // new stars
    void writeReward(ByteWriter& body) const;
    void writeQuests(ByteWriter& body) const;
    void sendInfo() const;
    void sendStars() const;
};
