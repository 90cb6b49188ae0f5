#pragma once
#include "game/boot/LoginSubViewBase.h"
#include "runtime/files/Xml.h"

class ScrollList;
class ServerListItem;
class SkinBitmap;

// Where a player chooses a region of the world, and a server of it.
class ServerSelectView : public LoginSubViewBase {
public:
    ServerSelectView();

    void setRegionList(const std::vector<Xml>& entries, const std::string& selectedName);
    // Without a server of that name, the one that new players get is marked.
    void setServerList(const std::vector<Xml>& entries, const std::string& selectedName);
    void hideServerReturn(); // the button does not come back

    Ref<Button> okButton;

private:
    void onArea(ServerListItem& item);
    void onServer(ServerListItem& item);
    void onOk();

    const Ref<ScrollList> areas_;
    const Ref<ScrollList> servers_;
    const Ref<SkinBitmap> areaBorder_;   // on the chosen region
    const Ref<SkinBitmap> serverBorder_; // on the chosen server
    Ref<Button> returnBtn_;
};
