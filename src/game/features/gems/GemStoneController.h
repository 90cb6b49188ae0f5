#pragma once
#include "core/data/Long64.h"
#include "game/data/ItemInstanceRecord.h"
#include "game/data/ItemTemplateRecord.h"
#include "game/features/gems/JewelKindRecord.h"
#include "game/features/gems/JewelNameRecord.h"
#include "game/features/gems/JewelSlotRecord.h"

#include <map>
#include <optional>
#include <set>
#include <vector>

// What the player has chosen in the windows for gems, and what the server has told of gems. The gems themselves lie in
// bags and in the sockets of equipment, which the ItemBagController knows.
class GemStoneController : public Object {
public:
    // Whose equipment the page for gems shows, and which piece of it is chosen there: one of EquipPositions, or -1.
    Long64 selectedPetId;
    int selectedPosition = -1;

    std::map<int, JewelKindRecord> jewelKinds; // the sets, by their colours

    // The colours of all gems that a general wears come in one message. True when the server has been asked for them
    // just now; the page hears when they are here.
    bool openJewels(const Long64& petId);
    // The grade of a gem's colour. While nobody knows it, its template is on its way, and the page hears when it comes.
    std::optional<int> colorOf(int templateId);

    // A popup opens with the server's answer.
    void merge(const Ref<ItemInstanceRecord>& gem);
    void transfer(const Ref<ItemInstanceRecord>& gem);

    // ---- For the message handlers

    void setJewelKinds(const std::vector<JewelKindRecord>& kinds); // sets that are not named stay as they are
    void setPetJewels(const std::vector<JewelSlotRecord>& jewels);
    void showMergeJewel(int bagIndex, const JewelNameRecord& jewel);
    void showTransferJewel(int bagIndex, const std::vector<JewelNameRecord>& jewels);
    void jewelInserted(const Long64& petId, int position, int row, int column, int templateId);
    void jewelRemoved(const Long64& petId, int position, int row, int column);
    void jewelSlotOpened(const Long64& petId, int position, int row, int column);

    void clear();

private:
    Ref<ItemInstanceRecord> chosenIn(int bagIndex);
    void onTemplate(const Ref<ItemTemplateRecord>& kind);

    Ref<ItemInstanceRecord> chosenGem_;
    std::set<Long64> openedPets_;  // whose colours the server has been asked for
    std::map<int, int> gemColors_; // by template
    std::set<int> awaitedGems_;    // whose templates have been asked for
};
