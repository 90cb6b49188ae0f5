#pragma once
#include "game/features/landlords/LandlordListRecord.h"
#include "game/features/landlords/LandlordOwnerRecord.h"
#include "game/features/landlords/LandlordPlayerRecord.h"
#include "game/frame/NotBuilt.h"

#include <vector>

class LandlordsPanel : public UnbuiltView {
public:
    void updateLandownerInfo(const std::string& /*expText1*/, const std::string& /*expText2*/,
                             const std::vector<LandlordListRecord>&) {
        notBuilt("LandlordsPanel::updateLandownerInfo");
    }
    void updatePlayerList(int /*listKind*/, const std::vector<LandlordPlayerRecord>&) {
        notBuilt("LandlordsPanel::updatePlayerList");
    }
    void appendLog(const LandlordListRecord&) { notBuilt("LandlordsPanel::appendLog"); }
    void updateOwnerInfo(const LandlordOwnerRecord&) { notBuilt("LandlordsPanel::updateOwnerInfo"); }
    void expExtracted() { notBuilt("LandlordsPanel::expExtracted"); }
    void updateIdentity(int) { notBuilt("LandlordsPanel::updateIdentity"); }
};
