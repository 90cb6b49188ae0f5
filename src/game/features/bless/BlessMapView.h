#pragma once
#include "core/mvc/IView.h"
#include "game/features/bless/BlessBonusItemRecord.h"
#include "game/features/bless/BlessGifts.h"

#include <string>
#include <vector>

class BlessSceneView;

// Leads the player to the shrine, where he burns incense.
class BlessMapView : public IView {
public:
    BlessMapView();
    ~BlessMapView() override;

    void show() override;
    void close() override;

    // ---- What the server says

    void setGifts(const BlessGifts& gifts);
    void showNotice(const std::vector<std::string>& lines); // news of what others have won, with links to them
    void showBlessResult(int kind, const std::vector<BlessBonusItemRecord>& items);

private:
    void updateIncenseCount();
    void updateTimes();

    const Ref<BlessSceneView> scene_;
    bool hasGifts_ = false; // the server has told what there is to win
};
