#pragma once
#include "demo/server/DemoFeature.h"

#include <vector>

// A general of the stand-in server.
struct DemoGeneral {
    int id; // of his template; his pictures are named after it
    std::string name;
    int job; // 1 sword, 2 shield, 3 feather
    int quality;
    int strength, uniqueSkill, intellect;
    std::string skill, skillDesc;
    int prestige, coins;   // what the tavern wants for him
    bool isHidden = false; // until he is met there, or comes with a collection
};

// The player's generals: his own hero and four others, and whom the tavern offers.
class GeneralsFeature : public DemoFeature {
public:
    explicit GeneralsFeature(DemoPlayer& owner);

    static std::vector<DemoGeneral>& all(); // without the hero; a walk may give them other names
    static Long64 idOf(int general) { return {7, uint32_t(general)}; }
    static constexpr int HERO = 1;
    std::vector<int> team() const;      // the hero first
    int inTeam(const Long64& id) const; // who of them that is; a DataError where it is nobody
    DemoGeneral find(int general) const;
    DemoGeneral trained(int general) const; // as he is now
    int levelOf(int general) const;
    int& cultivation(const Long64& general) const;  // the level that he has won, from 1 on
    static constexpr int LIFE_BY_CULTIVATION = 120; // with each further level
    void offer();                                   // those who want to come with him, in the tavern
    void tell(int general);                         // he has been trained
    void rise();                                    // all of them, with their lord
    void muster();                                  // says how strong they are together, before the client hears of it
    void tellForces();                              // some of them may be stronger
    int& firstForce(int general) const;             // of what a veteran's general has brought along
    bool isKnown(int general) const;
    void meet(int general); // he is in the offer from now on
    void join(int general); // he comes without a price
    void tellAll(int general);
    void strengthen(int general, int by);    // for good, as pills do
    void learn(int general, int experience); // he may rise by himself, too

    void enter() override;

private:
    void CG_PET_B_PROPS(ByteReader& body);
    void CG_HIREABLE_PET_LIST(ByteReader&) { offer(); }
    void CG_HIRE_PET(ByteReader& body);
    void CG_REMOVE_BATTLE_PET(ByteReader& body);
    void CG_WATCH_HUMAN_PET(ByteReader& body);

    int& standing(int general) const;
    int& strengthened(int general) const;
    DemoGeneral hero() const;
    int force(int general) const;
    std::map<int, int> figures(int general) const; // his own, and what he wears and others give him
    void sendProps(int general, const std::map<int, int>& props);
    void write(ByteWriter& body, int general) const;

    int& musteredForce() const; // of them all, which is the player's but for what he has studied
    int gained();               // since they were last counted

    int& learned(int general) const; // experience, since he has risen
    int& risen(int general) const;   // levels, by himself

    std::map<int, std::map<int, int>> told_; // the figures of each, as the client knows them
};
