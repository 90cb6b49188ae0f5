#pragma once
#include "core/data/Long64.h"
#include "core/mvc/Subscriptions.h"
#include "core/ui/core/WindowParts.h"
#include "game/data/ItemInstanceRecord.h"
#include "game/data/PetInfoRecord.h"

class ItemCell;
class RolePanel;

// A page of the role window: half of it, 465 x 525 units. A new page is a class like this one, and an entry in PAGES
// of RoleBagWindow.cpp:
//
//   // The training of the general whom the window shows.
//   class RoleTrainPage : public RolePageBase {
//   public:
//       static constexpr int ID = PanelIds::ROLE_TRAIN_BOX;
//       RoleTrainPage();                          // places its widgets
//       void showInfo(const TrainInfo& info);     // for the controller: role().page<RoleTrainPage>().showInfo(...)
//
//   private:
//       void showPet(const PetInfoRecord& pet) override { PetTrainMessages::CG_TRAIN_PANEL(pet.petId); }
//   };
//
// A page is made when it is first asked for, and ends with the player. It shows, hears and asks for something only
// while it can be seen. What it wants of the server it asks itself; `role()` is the window, with the general whom it
// shows and the way to other pages.
class RolePageBase : public Sprite {
public:
    RolePageBase(); // with its ground

    // ---- The window calls these, and only while the page can be seen.

    void open();
    void close();

    // Another general, or the first one since the page was opened.
    virtual void showPet(const PetInfoRecord& /*pet*/) {}
    // Properties of the player or of the general have changed.
    virtual void updatePet(const PetInfoRecord& /*pet*/) {}
    virtual void setItem(int /*bagId*/, int /*slot*/, ItemInstanceRecord* /*nothing empties it*/,
                         const Long64& /*ownerId*/) {}
    virtual void setCapacity(int /*bagId*/, int /*slots*/) {}
    virtual void setNeighbour(int /*pageId*/) {} // the page in the other half

    // What a double tap on an item does, and a drop of an item on a cell. True when the page has seen to it, false when
    // the window shall do what it does beside most pages.
    virtual bool onDoubleTap(ItemCell& /*cell*/) { return false; }
    virtual bool onDrop(ItemCell& /*target*/, ItemCell& /*dragged*/) { return false; }

protected:
    virtual void onShow() {}      // subscribe, fill what does not depend on the general
    virtual void onClose() {}     // stop what moves
    virtual void applyRights() {} // the page opens, or the server has opened a function

    static RolePanel& role();
    void addBackButton(); // leads from the page to the bag

    Subscriptions heard; // given up when the page closes
};
