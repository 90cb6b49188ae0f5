#pragma once
#include "core/data/Long64.h"
#include "core/mvc/IController.h"
#include "game/widgets/PriceQuestion.h"

#include <string>
#include <vector>

struct LandlordListRecord;
struct LandlordOwnerRecord;
struct LandlordPlayerRecord;

// Knows what the player is among landlords and labourers. Everything else goes to their window, which asks the server
// for it when it opens.
class LandownerController : public IController {
public:
    int identity() const { return identity_; } // LandlordConstants::LANDLORD ...; 0 until the server has said it
    // The landlord for whom the player works. Zero until the server has told of him, also after each change of what the
    // player is.
    const Long64& ownerId() const { return ownerId_; }
    // What LandlordConstants calls PACIFY and so on, for PriceQuestion: nearly each takes one of the day's tries. Where
    // the same can be done to somebody again and again, `state` tells whether the server has answered.
    Offer interaction(int action, const Long64& targetId, const std::string& state = "") const;

    // ---- What the server says

    void updateLandownerInfo(const std::string& expText1, const std::string& expText2,
                             const std::vector<LandlordListRecord>& logs);
    void updatePlayerList(int listKind, const std::vector<Ref<LandlordPlayerRecord>>& players);
    void appendLog(const LandlordListRecord& log);
    void playerListChanged(int listKind);
    void updateOwnerInfo(const LandlordOwnerRecord& owner);
    void expExtracted();
    void updateIdentity(int identity);

    void clear() override;

private:
    int identity_ = 0;
    Long64 ownerId_;
};
