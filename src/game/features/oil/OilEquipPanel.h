#pragma once
#include "core/ui/core/WindowView.h"
#include "game/features/oil/OilEquipSlotData.h"

#include <optional>
#include <vector>

class OilEquipSelectWindow;
struct Notification;
struct PetInfoRecord;

// The player oils a piece of his generals' equipment. The server opens the window, says what oil would do to the chosen
// piece, and closes it after the deed.
class OilEquipPanel : public WindowView {
public:
    OilEquipPanel();

    void showForOil(int oilId); // as soon as all pieces that take this oil are known
    void showOilPreview(const Ref<ItemInstanceRecord>& oiled);
    void clear() override;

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
    void oilSelected();
    void toggleGenerals();

    const Ref<OilEquipSelectWindow> window_;
    std::optional<int> awaitedOil_; // while templates are on their way
    std::vector<Group> groups_;     // generals with such pieces, in the order of the roster
    OilEquipSlotData selected_;
    Ref<ItemInstanceRecord> preview_;
};
