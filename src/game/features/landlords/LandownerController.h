#pragma once
#include "core/mvc/IController.h"
#include "game/features/landlords/LandlordListRecord.h"
#include "game/features/landlords/LandlordOwnerRecord.h"
#include "game/features/landlords/LandlordPlayerRecord.h"

// Knows what the player is among landlords and labourers, and hands everything else to their window.
class LandownerController : public IController {
public:
    int identity() const { return identity_; } // LandlordConstants::LANDLORD ...; 0 until the server has said it

    void updateLandownerInfo(const std::string& expText1, const std::string& expText2,
                             const std::vector<LandlordListRecord>& logs);
    void updatePlayerList(int listKind, const std::vector<LandlordPlayerRecord>& players);
    void appendLog(const LandlordListRecord& log);
    void playerListChanged(int listKind);
    void updateOwnerInfo(const LandlordOwnerRecord& owner);
    void expExtracted();
    void updateIdentity(int identity);

    void init() override {}
    void clear() override { identity_ = 0; }

private:
    int identity_ = 0;
};
