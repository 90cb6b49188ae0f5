#pragma once
#include "core/ui/core/WindowView.h"
#include "game/features/role/RoleBagWindow.h"

#include <vector>

// The window of the player's hero and generals, with all that they carry. It shows the general who is selected in the
// roster, and two pages beside each other; see RolePageBase. Taps, double taps and drops of items anywhere in the
// window come here and become requests. The server decides, and its answers change what is shown. Most of these
// messages are in items/ItemMessages.
class RolePanel : public WindowView {
public:
    RolePanel();

    // ---- Pages, by the ROLE_..._BOX of PanelIds

    void showPage(int pageId); // opens the window, with the page and the one that mostly stands beside it
    void turnTo(int pageId);   // changes only the half to which the page belongs
    int leftPageId() const { return window_->leftPageId(); }
    int rightPageId() const { return window_->rightPageId(); }
    template <class Page> Page& page() { return static_cast<Page&>(window_->page(Page::ID)); }

    // ---- Whom it shows

    using Pets = std::vector<Ref<PetInfoRecord>>;
    using Chosen = Callback<void(const Ref<PetInfoRecord>&)>;

    Ref<PetInfoRecord> pet() const;
    void selectPet(const Ref<PetInfoRecord>& pet);
    // Shows the heads of generals, or hides them when they are shown for the same purpose. The callback gets the one
    // whom the player taps. Without a callback, the window shows that general.
    void choosePet(const Pets& pets, const Chosen& chosen = {});

    // ---- Items

    void askForSlots(int bagId, int slot); // whether to pay for all locked slots up to the named one
    int lastGridIndex = 0;                 // the slot that the player has tapped twice

    // ---- What has changed, for controllers. While the window is closed, these do nothing.

    void setItem(int bagId, int slot, ItemInstanceRecord* item, const Long64& ownerId);
    void setCapacity(int bagId, int slots);

    // ---- Buttons at which the tutorial points

    Button* trainBtn();
    Button* assistRoleBtn();

private:
    void onShow() override;
    void onClose() override;
    void onPageOpened(RolePageBase& page);
    void onPropsChanged();
    void onPetTapped(const Notification& note);
    void onTap(const Notification& note);
    void onDoubleTap(const Notification& note);
    void onDrop(const Notification& note);

    const Ref<RoleBagWindow> window_;
    Chosen chosen_;
    // The last tap on an item, and the page that stood beside the bag.
    double tapTime_ = 0;
    int tapPageId_ = 0;
};
