#pragma once
#include "core/data/Long64.h"
#include "core/mvc/IController.h"

#include <string>
#include <vector>

struct LandlordListRecord;
struct LandlordOwnerRecord;
struct LandlordPlayerRecord;

// Knows what the player is among landlords and labourers, and hands everything else to their window.
class LandownerController : public IController {
public:
    int identity() const { return identity_; } // LandlordConstants::LANDLORD ...; 0 until the server has said it
    // For whom the player works. Zero until the server has told of him, and after each change of what the player is.
    const Long64& ownerId() const { return ownerId_; }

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
