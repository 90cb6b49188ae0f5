#pragma once
#include "game/data/ItemInstanceRecord.h"
#include "game/data/PetInfoRecord.h"
#include "game/data/ShopGoodsRecord.h"
#include "game/features/gemStone/JewelNameRecord.h"
#include "game/features/gemStone/JewelSlotRecord.h"
#include "game/features/generals/AssistRoleLevelRecord.h"
#include "game/frame/NotBuilt.h"

#include <array>

class Button;

class RolePanel : public UnbuiltView {
public:
    int leftPageId() const { // PanelIds::ROLE_INFO_BOX ... on the left side
        notBuilt("RolePanel::leftPageId");
        return 0;
    }
    int rightPageId() const {
        notBuilt("RolePanel::rightPageId");
        return 0;
    }
    void showPage(int) { notBuilt("RolePanel::showPage"); }

    // The shop on the left side: what it sells, and what the player has sold.
    void showMallPage(int /*tab*/) { notBuilt("RolePanel::showMallPage"); }
    void clearMallPage() { notBuilt("RolePanel::clearMallPage"); }
    void setMallGoods(int /*index*/, const Ref<ShopGoodsRecord>&) { notBuilt("RolePanel::setMallGoods"); }

    void selectPet(const Ref<PetInfoRecord>&) { notBuilt("RolePanel::selectPet"); }
    void updateInfo(const Long64&) { notBuilt("RolePanel::updateInfo"); } // his numbers have changed
    void refreshAssistRole() { notBuilt("RolePanel::refreshAssistRole"); }
    void setAssistRoleLevels(const std::vector<AssistRoleLevelRecord>&) { notBuilt("RolePanel::setAssistRoleLevels"); }
    int headListMode =
        -1; // for what the strip of generals is open: BAG_ROLE_BTN, BAG_ASSIST_BTN, BAG_GEMSTONE; -1: none
    int lastGridIndex = 0; // the slot that the player has tapped twice

    // The training of a general: who he is, what he has, and what the last try would give. Numbers stand in the order
    // of the server's message.
    void setTrainPet(const Long64&) { notBuilt("RolePanel::setTrainPet"); }
    void showTrainInfo(const std::array<int, 7>&) { notBuilt("RolePanel::showTrainInfo"); }
    void showTrainResult(const std::array<int, 3>&, const std::string&) { notBuilt("RolePanel::showTrainResult"); }

    // Gems. A socket is named as in JewelMessages.
    void showGemTransfer(int /*index*/, const std::vector<JewelNameRecord>&) { notBuilt("RolePanel::showGemTransfer"); }
    void showGemMerge(int /*index*/, const JewelNameRecord&) { notBuilt("RolePanel::showGemMerge"); }
    void onJewelInserted(const Long64&, int /*position*/, int /*row*/, int /*column*/, int /*templateId*/) {
        notBuilt("RolePanel::onJewelInserted");
    }
    void onJewelRemoved(const Long64&, int /*position*/, int /*row*/, int /*column*/) {
        notBuilt("RolePanel::onJewelRemoved");
    }
    void onJewelSlotOpened(const Long64&, int /*position*/, int /*row*/, int /*column*/) {
        notBuilt("RolePanel::onJewelSlotOpened");
    }
    void addPetJewels(const Long64&, const std::vector<JewelSlotRecord>&) { notBuilt("RolePanel::addPetJewels"); }

    void applyRight(int) { notBuilt("RolePanel::applyRight"); }
    Button* trainBtn() const { // for the tutorial, as the next one
        notBuilt("RolePanel::trainBtn");
        return nullptr;
    }
    Button* assistRoleBtn() const {
        notBuilt("RolePanel::assistRoleBtn");
        return nullptr;
    }

    // The bags: how many slots are open, and what is in one of them.
    void setCapacity(int, int) { notBuilt("RolePanel::setCapacity"); }
    void clearStorePage() { notBuilt("RolePanel::clearStorePage"); }
    void setItem(int, int, const Ref<ItemInstanceRecord>&, const Long64& = {}) { notBuilt("RolePanel::setItem"); }
    void updateFateSlotInfo(const std::vector<Ref<ItemInstanceRecord>>&) { notBuilt("RolePanel::updateFateSlotInfo"); }
};
