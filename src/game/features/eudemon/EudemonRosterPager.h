#pragma once
#include "core/ui/core/StyledSprite.h"
#include "game/features/eudemon/EudemonRosterCard.h"
#include "runtime/time/Tween.h"

#include <vector>

// The player's eudemons, four places on each page. One place is always chosen.
class EudemonRosterPager : public StyledSprite {
public:
    static constexpr int PAGE_NUM = 4;

    EudemonRosterPager();

    void setOpenCount(int count);
    void eudemonList(const Long64& battleId, const std::vector<Ref<EudemonRecord>>& eudemons);
    void removeEudemon(const Long64& id); // the others move up
    void updateEudemon(const Ref<EudemonRecord>& eudemon);
    void setBattleEudemon(const Long64& id); // zero for none
    void showPage();                         // the eudemons of the current page move, all others stand still
    void close();                            // all stand still, and the first page comes next

    int eudemonNum() const { return eudemonNum_; }
    int openNum() const { return openNum_; }

    // Another place is chosen, or its eudemon has changed; null for an empty place. `why` is EudemonConstants::CLICK or
    // UPDATA, or empty when another eudemon goes along with the hero.
    Callback<void(const Ref<EudemonRecord>&, bool isBattle, const std::string& why)> selectCallBack;
    Callback<void(int index)> unlockCallBack;
    Callback<void(const Long64& eudemonId)>
        battleCallBack; // the player wants this eudemon to go along with the hero, or to rest

private:
    void turnPage(int by);
    void updateArrows();
    void select(EudemonRosterCard& card, const std::string& why = "");
    void selectFirst();
    double cardX(int index) const { return index * cardWidth_; }

    std::vector<Ref<EudemonRosterCard>> cards_;
    const Ref<Sprite> strip_ = make<Sprite>();
    Ref<Button> previous_, next_;
    Ref<EudemonRosterCard> selected_;
    Tween turning_;
    double cardWidth_ = 0;
    int page_ = 0;
    int eudemonNum_ = 0;
    int openNum_ = 0;
};
