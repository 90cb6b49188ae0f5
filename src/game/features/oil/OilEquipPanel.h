#pragma once
#include "core/ui/core/WindowView.h"
#include "game/features/oil/OilEquipSlotData.h"

#include <optional>
#include <vector>

class OilEquipSelectWindow;
struct Notification;
struct Offer;
struct PetInfoRecord;

// Lets the player oil a piece of his generals' equipment. The server opens the window, tells what oil would make of the
// chosen piece, and closes the window when the piece is oiled.
class OilEquipPanel : public WindowView {
public:
    OilEquipPanel();

    // Opens the window as soon as the templates of all pieces that take this oil are known, unless the player has gone
    // on to something else by then.
    void showForOil(int oilId);
    void close() override;
    void showOilPreview(const Ref<ItemInstanceRecord>& oiled);

private:
    struct Group {
        Ref<PetInfoRecord> general;
        std::vector<OilEquipSlotData> equip;
    };

    std::vector<std::pair<Ref<PetInfoRecord>, Ref<ItemInstanceRecord>>> worn() const;
    void open();
    void onShow() override;
    void onClose() override;
    void onGeneral(const Notification& choice);
    void showGroup(const Group& group);
    void select(const OilEquipSlotData& piece);
    void onPreviewTemplate(const Ref<ItemTemplateRecord>& kind);
    Offer oil() const;
    void toggleGenerals();

    const Ref<OilEquipSelectWindow> window_;
    std::optional<int> awaitedOil_; // the window opens for it when the templates have come
    std::vector<Group> groups_;     // generals with pieces that can be oiled, in the order of the roster
    OilEquipSlotData selected_;
    Ref<ItemInstanceRecord> preview_;
};
