#pragma once
#include "demo/server/DemoFeature.h"

#include <array>

struct DemoGuest;

// The tavern: whom a visit brings, who teaches there, and which generals belong together.
class TavernFeature : public DemoFeature {
public:
    explicit TavernFeature(DemoPlayer& owner);

    // What a general has learned there.
    int& lessons(int general, int attribute) const; // 1 strength, 2 unique skill, 3 intellect
    std::map<int, std::string> props(int general) const;

    void enter() override;

private:
    void CG_OPEN_TAVERN(ByteReader&);
    void CG_OPEN_TAVERN_COLLECT(ByteReader&);
    void CG_VISIT_TAVERN(ByteReader& request);
    void CG_SELL_HERO(ByteReader& request);
    void CG_HIRE_HERO(ByteReader& request);
    void CG_HIRE_COLLECT_HERO(ByteReader& request);
    void CG_EAT_FOOD_HERO(ByteReader& request);
    void CG_EAT_ALL_FOOD_HERO(ByteReader& request);
    void CG_SELL_ALL_FOOD(ByteReader& request);

    DemoGuest guestOf(int id) const;
    DemoGuest take(ByteReader& request, bool isJunk); // a card from the table
    void sendCards();
    int& keptCard(size_t place) const; // a guest, 0 where there is none
    void keepCards() const;
    int& teacher(int id) const; // a guest, 0 when he has gone
    int& teacherCount() const;  // ever
    bool teach(int general, int id);
    void write(ByteWriter& body, int guest) const;

    std::vector<int> cards_; // guests, as the client shows them
};
