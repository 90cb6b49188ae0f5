#pragma once
#include "core/mvc/IController.h"
#include "game/data/ItemInstanceRecord.h"
#include "game/data/ItemTemplateRecord.h"
#include "game/features/divineweapons/WeaponFallDownValueRecord.h"
#include "game/features/items/ItemSourceRecord.h"
#include "game/features/scene/BuildingFunctionHandler.h"
#include "game/features/skillstones/SkillStoneRecord.h"
#include "runtime/base/Callback.h"

#include <map>
#include <optional>

// All items of the player and his generals, and what is known of each kind of item. The server decides every change:
// this keeps what it says and tells the window that shows the place.
class ItemBagController : public IController, public BuildingFunctionHandler {
public:
    using Items = std::vector<Ref<ItemInstanceRecord>>;
    using TemplateAnswer = Callback<void(const Ref<ItemTemplateRecord>&)>;

    // ---- Kinds of items

    // The template when it is known: then the callback gets it before this returns. Otherwise the server is asked, and
    // the callback gets the template when it comes. The same callback waits only once for a template.
    Ref<ItemTemplateRecord> getItemTemplate(int templateId, const TemplateAnswer& callBack = {});
    std::map<int, Ref<ItemTemplateRecord>> itemTmplMap;

    // ---- Items. A bag is one of BagPackIds; what a general wears is in bags of his own, so his id belongs to them.

    // The items of a bag in the server's order; of what the player has sold, the last one comes first. Copy the list to
    // keep it: the next message changes it.
    const Items& getBagItems(int bagId, const Long64& ownerId = {}) const;
    Ref<ItemInstanceRecord> getItem(int bagId, int index, const Long64& ownerId = {}) const;
    int getCapacity(int bagId) const; // the open slots of bag, store or fates; 0 until the server has told
    // How many items of this kind lie in the bag and in the store or are worn by the general. It counts no further than
    // `enough`.
    int getItemCount(int templateId, int enough = 0, const Long64& ownerId = {}) const;
    // One in the bag, else one in the store.
    Ref<ItemInstanceRecord> findBagItemByTemplate(int templateId) const;
    std::optional<std::pair<int, int>> findItemPos(int templateId) const; // its bag and slot

    void moveItem(int fromBag, int fromIndex, int toBag, int toIndex, const Long64& ownerId = {}); // -1: any free slot
    void useItem(int bagId, int index, const Long64& ownerId = {});
    void sellItem(int bagId, int index);

    // What merging costs when materials are missing: the equipment among them for its own price, and the others for
    // their share of the rest.
    int mergeCost(int equipCost, int fullCost, const std::vector<Ref<ItemSourceRecord>>& sources,
                  const Long64& ownerId) const;

    std::vector<WeaponFallDownValueRecord> weaponFallDownValues; // by the colours of divine weapons

    // ---- For the message handlers

    void addItemTemplates(const std::vector<Ref<ItemTemplateRecord>>& templates);
    void setBagCapacity(int bagId, int count, const Long64& ownerId);
    void setBagContent(const Long64& ownerId, int bagId, int capacity, const Items& items);
    void updateBagItem(const Long64& ownerId, int bagId, const Ref<ItemInstanceRecord>& item);
    void removeBagItem(int bagId, int index, const Long64& ownerId);
    void swapBagItems(int fromBag, int fromIndex, int toBag, int toIndex, const Long64& ownerId);
    void showMergeInfo(int bagId, int index, const Long64& ownerId, int equipCost, int fullCost,
                       const std::vector<Ref<ItemSourceRecord>>& sources, const Ref<ItemInstanceRecord>& item);
    void showChatItemInfo(const std::string& ownerName, const Ref<ItemInstanceRecord>& item);
    void openStorePage();
    void enhanceDone(int bagId, int index, const Long64& ownerId);
    void setWeaponFallDownValues(const std::vector<WeaponFallDownValueRecord>& values);
    void showSkillStoneMergePreview(const Ref<ItemTemplateRecord>& kind);
    void skillStoneMergeResult(int result);
    void setSkillStoneList(int kind, const std::vector<SkillStoneRecord>& records); // 0: all, 1: those that changed

    int functionId() const override;
    bool openFunction(int param) override; // the store

    void clear() override;

private:
    using Place = std::pair<int, Long64>; // a bag and its owner

    static Place placeOf(int bagId, const Long64& ownerId);
    void put(const Ref<ItemInstanceRecord>& item, int bagId, int index, const Long64& ownerId);
    Ref<ItemInstanceRecord> take(int bagId, int index, const Long64& ownerId);
    void showSlot(int bagId, int index, const Ref<ItemInstanceRecord>& item, const Long64& ownerId);

    std::map<Place, Items> bags_;
    std::map<int, int> capacities_;
    std::map<int, std::vector<TemplateAnswer>> itemTmplCatch_; // who waits for a template
};
