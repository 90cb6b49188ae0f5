#pragma once
#include "core/data/Long64.h"
#include "core/mvc/Subscriptions.h"
#include "game/data/ItemInstanceRecord.h"
#include "game/data/PetInfoRecord.h"
#include "runtime/display/Sprite.h"

#include <string>

class BaseTextField;
class Button;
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
// A page is made when it is first asked for, and forgotten with the player. It shows, hears and asks for something only
// while it can be seen. What it wants of the server it asks itself; `role()` is the window, with the general whom it
// shows and the way to other pages.
class RolePageBase : public Sprite {
public:
    RolePageBase(); // with its ground

    // ---- The window calls these, and only while the page can be seen.

    void open();
    void close();

    // Another general, or the first one since the page was opened. What he can do has changed: `updatePet`.
    virtual void showPet(const PetInfoRecord& /*pet*/) {}
    virtual void updatePet(const PetInfoRecord& /*pet*/) {}
    virtual void setItem(int /*bagId*/, int /*slot*/, ItemInstanceRecord* /*nothing empties it*/,
                         const Long64& /*ownerId*/) {}
    virtual void setCapacity(int /*bagId*/, int /*slots*/) {}
    virtual void setNeighbour(int /*pageId*/) {} // the page in the other half

    // What a double tap on an item and a drop of one on a cell do, where the page wants something else than the window:
    // true when it has seen to it.
    virtual bool onDoubleTap(ItemCell& /*cell*/) { return false; }
    virtual bool onDrop(ItemCell& /*target*/, ItemCell& /*dragged*/) { return false; }

protected:
    virtual void onShow() {}      // subscribe, fill what does not depend on the general
    virtual void onClose() {}     // stop what moves
    virtual void applyRights() {} // when the page opens, and whenever a function does

    static RolePanel& role();
    // Widgets by their styles and the keys of their texts.
    Ref<BaseTextField> addText(const std::string& styleName, const std::string& key = "");
    Ref<Button> addButton(const std::string& styleName, const std::string& key, const Callback<void()>& tapped,
                          const std::string& up = "component_btn_up2", const std::string& down = "component_btn_down2");
    void addBackButton(); // shows the bag again

    Subscriptions heard; // given up when the page closes
};
