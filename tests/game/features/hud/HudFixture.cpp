/*
 * Sets up a HUD on test pictures and texts and speaks to it as the server would, through the real
 * message handlers. Rights, player properties and the views are reached through shared registries,
 * so the set-up clears old rights before it builds the HUD and the destructor cleans up through
 * leave(). Tests may call leave() themselves and show the same HUD again.
 */
#include "tests/game/features/hud/HudFixture.h"

#include "core/data/BitSet.h"
#include "core/mvc/NotificationBus.h"
#include "game/config/FunctionRightIds.h"
#include "game/config/OpcodeTable.h"
#include "game/features/player/PlayerPropertyController.h"
#include "game/features/player/PlayerPropertyMessageHandlers.h"
#include "game/features/scene/FunctionOpenMessageHandlers.h"
#include "game/features/scene/FunctionRightsController.h"
#include "game/frame/ControllerRegistry.h"
#include "game/frame/ViewManager.h"

namespace {

// The pictures come first, since the parts of the HUD take their sizes from them, and the tests
// reckon with these numbers, such as the 292 of the top bar.
MainHudView& newHud(StageLayers& layers) {
    for (const char* tool : {"char", "bag", "upgrade", "deploy", "research", "friend", "fateslot", "gem", "guild",
                             "sixarts", "practise", "beauty", "market", "setting"})
        Resources::addPicture("toolbar_" + std::string(tool), 90, 84);
    Resources::addPicture("topbar_btn", 292, 156);
    for (const char* icon : {"notice", "active", "dailyquest", "arena", "gift", "tavern", "bless", "convoy", "draug",
                             "formation", "blackhouse", "weaponskill", "eudemon", "guild"})
        Resources::addPicture("top_" + std::string(icon), 86, 88);
    Resources::addPicture("main_namebtn", 176, 54);
    for (const char* sign : {"main_coin_3", "main_yuanbaobtn", "main_tilibtn", "main_zhanlibtn"})
        Resources::addPicture(sign, 34, 34);
    Resources::addPicture("main_lefttopbg", 660, 54);
    Resources::addPicture("main_toolbarbg", 450, 90);
    Resources::addPicture("main_green", 72, 72);
    Resources::addPicture("main_arrowUp", 35, 46);
    Resources::addPicture("alert_bg", 960, 200);
    Resources::addPicture("alert_notice", 460, 64);
    Resources::addPicture("component_btn_up1", 120, 40);
    views().stageLayers = &layers;
    // Rights of an earlier test would put buttons on the new HUD.
    controllers().right().clear();
    NotificationBus::repalceObject(make<MainHudView>());
    return views().mainHud();
}

} // namespace

// The members are built in the order of their declaration: the resources must exist before
// newHud() adds pictures, and hud is bound last.
HudFixture::HudFixture()
    : resources("<cdQueueUI y='140'/><cdQueueItem x='3' h='72' space='3'/><alertui.content w='600' "
                "h='30'/><NoticeTip.text w='400'/>"
                "<alertui.yesBtn x='100' y='150'/><alertui.noBtn x='400' y='150'/>",
                "<NoticeTip>{0}</NoticeTip><alertyes text='Yes'/><alertno text='No'/><buyphyalert text='{1} for {0}?'/>"
                "<cd_quick_alert text='End it for {0}?'/><deployOperateFreq text='Slowly!'/>"),
      hud(newHud(*layers)) {
    hud.show();
    hud.raiseMoneyBar();
    pass(100);
}

HudFixture::~HudFixture() {
    leave();
}

// The view itself stays registered and hud stays valid. This runs a second time from the
// destructor when a test has called it, so it must bear being repeated.
void HudFixture::leave() {
    hud.clear();
    controllers().right().clear();
    controllers().playerProps().clear();
}

// Replaces the whole set: a right that is not in the list is closed again, and an empty list
// closes all. Each number has to be below _SIZE. The length goes before the bytes.
void HudFixture::sayRights(std::initializer_list<int> rights) {
    BitSet open(FunctionRightIds::_SIZE);
    for (const int right : rights)
        open.set(right);
    const Bytes& bytes = open.getBytes();
    GameServer::say<FunctionOpenMessageHandlers>(OpcodeTable::GC_FUNCTION_RIGHTS,
                                                 ByteWriter().writeShort(int(bytes.size())).writeBytes(bytes));
}

// Keeps the rights that are open already, unlike sayRights().
void HudFixture::sayRight(int right) {
    GameServer::say<FunctionOpenMessageHandlers>(OpcodeTable::GC_FUNCTION_OPEN, ByteWriter().writeShort(right));
}

// Only the level and the name vary; the other fields are written because the message has a fixed
// order.
void HudFixture::sayLevel(int level, const std::string& name) {
    ByteWriter info;
    info.writeInt(0).writeInt(7).writeInt(level).writeInt(1).writeUTF(name).writeUTF("").writeUTF("");
    GameServer::say<PlayerPropertyMessageHandlers>(OpcodeTable::GC_PLAYER_INFO, info.writeShort(0).writeShort(0));
}

Point HudFixture::middleOf(const DisplayObject& object) {
    const Rect place = object.bounds();
    return {place.x + place.width / 2, place.y + place.height / 2};
}

bool HudFixture::isSeen(const DisplayObject* object) const {
    // Nothing, or an object off the stage, gets a point that fails the first comparison. Only the
    // middle counts, so an object that is half outside may still be seen, and one that is covered
    // or invisible is not told apart.
    const Point middle = object && object->stage() ? middleOf(*object) : Point{-1, -1};
    return middle.x >= 0 && middle.x < StageLayers::WIN_WIDTH && middle.y >= 0 && middle.y < StageLayers::WIN_HEIGHT;
}
