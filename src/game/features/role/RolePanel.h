#pragma once
#include "core/ui/core/WindowView.h"
#include "game/features/role/RoleBagWindow.h"

#include <vector>

// The window of the player's hero and generals, with all that they carry. It shows one of them, the roster's selected
// one, and two pages beside each other; see RolePageBase. Taps, double taps and drops of items anywhere in it come here
// and become requests. The server decides, and its answers change what is shown.
class RolePanel : public WindowView {
public:
    RolePanel();

    // ---- Pages, by the ROLE_..._BOX of PanelIds

    void showPage(int pageId); // with the one that mostly stands beside it; opens the window
    void turnTo(int pageId);   // the page alone, in its half
    int leftPageId() const { return window_->leftPageId(); }
    int rightPageId() const { return window_->rightPageId(); }
    template <class Page> Page& page() { return static_cast<Page&>(window_->page(Page::ID)); }

    // ---- Whom it shows

    using Pets = std::vector<Ref<PetInfoRecord>>;
    using Chosen = Callback<void(const Ref<PetInfoRecord>&)>;

    Ref<PetInfoRecord> pet() const;
    void selectPet(const Ref<PetInfoRecord>& pet);
    // Shows the heads of generals, or hides them when they are shown for the same purpose. Who is tapped goes to the
    // callback, and without one he is whom the window shows.
    void choosePet(const Pets& pets, const Chosen& chosen = {});

    // ---- Items

    void askForSlots(int bagId, int slot); // whether to pay for all slots up to this one
    int lastGridIndex = 0;                 // the slot that the player has tapped twice

    // ---- For controllers: what has changed. While the window is closed, this does nothing.

    void setItem(int bagId, int slot, ItemInstanceRecord* item, const Long64& ownerId);
    void setCapacity(int bagId, int slots);

    Button* trainBtn(); // for the tutorial, as the next one
    Button* assistRoleBtn();

    void clear() override;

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
};
