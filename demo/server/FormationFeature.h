#pragma once
#include "demo/server/DemoFeature.h"

#include <vector>

// The player's formations, who stands where in them, and the talents that he studies. Battles ask who fights:
//
//   for (const auto& [position, general] : player.feature<FormationFeature>().fighters())
class FormationFeature : public DemoFeature {
public:
    explicit FormationFeature(DemoPlayer& owner);

    // Those in the formation in use, in their turn, the hero among them. Positions are 0 to 8: the front row from the
    // top down, then the middle and the back row. Generals are named as in GeneralsFeature.
    struct Fighter {
        int position;
        int general;
    };
    std::vector<Fighter> fighters() const;
    bool stands(int general) const; // among them
    int leader() const;             // the one whose courage the others follow

private:
    void CG_ARRAY_LIST(ByteReader&);
    void CG_CHANGE_PET_ARRAY(ByteReader& body);
    void CG_USE_ARRAY(ByteReader& body);
    void CG_CHANGE_LEADER(ByteReader& body);
    void CG_TALENT_LIST(ByteReader&);
    void CG_UPDATE_TALENT(ByteReader& body);

    int& inUse() const;
    int& general(int formation, int position) const; // 0: nobody
    int& leaderPosition(int formation) const;
    int& talentLevel(int talent) const;
    void writeFormation(ByteWriter& body, int formation) const;
    void writeTalent(ByteWriter& body, int talent) const;
};
