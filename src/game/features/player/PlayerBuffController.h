#pragma once
#include "core/mvc/IController.h"
#include "game/features/player/BuffRecord.h"

// The player's buffs, in the order in which they came. The server says when one ends.
class PlayerBuffController : public IController {
public:
    Ref<BuffRecord> getBuff(int id) const; // nothing when the player does not have it

    // ---- What the server says

    void setBuffs(const std::vector<Ref<BuffRecord>>& list);
    void addBuff(const Ref<BuffRecord>& buff);
    void removeBuff(int id);
    void updateBuffText(int id, const std::string& text);

    void clear() override { buffList_.clear(); }

private:
    std::vector<Ref<BuffRecord>> buffList_;
};
