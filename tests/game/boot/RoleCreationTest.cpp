/*
 * Goes through the creation of a hero: picking a role, naming him and sending the request. One
 * test uses CreateRoleView alone with a callback, one logs in and receives an empty role list, and
 * two open the view directly to watch where its names come from. The controls are found by
 * searching the stage, so a view has to be shown before the helpers are used.
 */
#include "core/config/ResourcePaths.h"
#include "core/ui/scroll/PagedScrollBox.h"
#include "game/boot/CreateRoleBodyOption.h"
#include "game/boot/CreateRoleView.h"
#include "game/boot/RoleCreationView.h"
#include "game/config/OpcodeTable.h"
#include "game/frame/ViewManager.h"
#include "runtime/display/TextField.h"
#include "tests/game/boot/LoginFixture.h"

#include <gmock/gmock.h>

using testing::ElementsAre;
using testing::Pair;

namespace {

class RoleCreationTest : public LoginFixture {
protected:
    RoleCreationTest() {
        Resources::addPicture("text_start_up", 120, 120);
        Resources::addPicture("selectchar_random", 50, 50);
    }

    // Searches depth first and tests a child before its own children. The first match wins, and
    // null means that there is none.
    template <class T, class Condition> static Ref<T> find(const Sprite& container, const Condition& condition) {
        for (const Ref<DisplayObject>& child : container.children()) {
            if (const Ref<T> found = child.as<T>(); found && condition(*found))
                return found;
            if (const Ref<Sprite> inner = child.as<Sprite>())
                if (const Ref<T> found = find<T>(*inner, condition))
                    return found;
        }
        return nullptr;
    }
    Ref<TextField> nameField() const {
        // The name is taken to be the first editable field on the stage. The result is null while
        // no such field is shown.
        return find<TextField>(*stage, [](const TextField& field) { return field.editable(); });
    }
    // The pictures of the roles are not there, so no finger can hit them.
    bool choose(int id) const {
        // Only roles that are on the stage now can be found, so false also means that the role is
        // on another page.
        const auto card =
            find<CreateRoleBodyOption>(*stage, [id](const CreateRoleBodyOption& role) { return role.id == id; });
        if (card)
            card->onClick();
        return bool(card);
    }
    void turnPage() const {
        find<PagedScrollBox>(*stage, [](const auto&) { return true; })->onSwipeLeft();
    }

    const Resources styles{"<SelectCharUI.page x='10' y='150'/><selectui.submit x='800' y='500'/>"
                           "<selectui.userName x='400' y='550' w='200' h='30'/><selectui.random x='620' y='550'/>",
                           "<selectNameError text='No name'/><alertConfirm text='OK'/>"};
    // Both points lie a little inside the places given above: 820, 520 is 20 right of and below
    // the submit button, and 630, 560 is 10 right of and below the dice.
    static constexpr Point START{820, 520};
    static constexpr Point DICE{630, 560};
};

} // namespace

TEST_F(RoleCreationTest, EachRoleHasItsNumberOnTheServer) {
    const Ref<CreateRoleView> view = make<CreateRoleView>();
    layers->ui().add(view);
    // Role id to the number handed to the callback. Choosing a role twice would not add an entry,
    // so the size counts different roles.
    std::map<int, int> templates;
    view->onStart({this, [&](const std::string&, int number) { templates[view->selectedRoleId()] = number; }});
    pass(500);
    // Two roles are expected on each page, so the map has to grow to 2, 4 and 6. All six ids are
    // tried each time, and those not found are passed over.
    for (int page = 0; page < 3; ++page) {
        for (const int id : {11001, 11002, 12001, 12002, 13001, 13002})
            if (choose(id))
                tap(START);
        EXPECT_EQ(templates.size(), size_t(page + 1) * 2);
        turnPage();
    }
    // The first roles of the three pairs have 1 to 3 and the second ones 3 more: 12001 is 2, so
    // 12002 is 5.
    EXPECT_THAT(templates, ElementsAre(Pair(11001, 1), Pair(11002, 4), Pair(12001, 2), Pair(12002, 5), Pair(13001, 3),
                                       Pair(13002, 6)));
    view->clear();
}

TEST_F(RoleCreationTest, ANamelessHeroStaysAtHome) {
    start();
    quickLogin();
    TcpServer::Peer peer = game.accept();
    receive(peer);
    // A count of zero, meaning no roles yet, brings the player to the creation of one.
    answer(peer, OpcodeTable::GC_ROLE_LIST, ByteWriter().writeShort(0));
    ASSERT_TRUE(nameField());
    // A name of blanks alone counts as no name, and nothing is sent for it.
    nameField()->setText("   ");
    tap(START);
    EXPECT_TRUE(reads("No name"));
    tapOn("OK");
    pass(500);

    nameField()->setText("");
    // The tap falls into the name field, which reaches from 400 to 600 across, so that the typed
    // text goes there.
    tap({450, 565});
    stage->type(" Zhao Yun of Changshan");
    tap(START);
    const Message request = receive(peer);
    EXPECT_EQ(request.opcode, OpcodeTable::CG_CREATE_ROLE);
    EXPECT_EQ(ByteReader(request.body).readUTF(), " Zhao Yun of"); // blanks and all, twelve letters

    tap(START); // in impatience: nothing is sent before there is an answer
    answer(peer, OpcodeTable::GC_LOGIN_ALERT, ByteWriter().writeInt(0).writeUTF("Somebody else has that name"));
    tapOn("OK");
    pass(500);
    nameField()->setText("Zhao");
    tap(START);
    // Had the impatient tap sent a request, it would be received here first, with the old name.
    EXPECT_EQ(ByteReader(receive(peer).body).readUTF(), "Zhao");
}

TEST_F(RoleCreationTest, NamesThatABadLineHasKeptAwayComeLater) {
    HttpServer server;
    const std::string path = ResourcePaths::getCharNamePath();
    server.answer("/" + path, {.status = 503});
    LoadPaths::RES_ROOT_PATH = server.url("/");
    views().createRole().show();
    EXPECT_TRUE(until([&] { return !server.requests().empty(); }));
    // Half a minute of failures must neither fill the field nor end the attempts, since the good
    // list is served only afterwards.
    pass(30'000);
    EXPECT_EQ(nameField()->text(), "");
    // First and second part are joined as they stand, so the blank in "Lin " parts the names. "Bo"
    // is in both later lists, so the role chosen at the start does not matter.
    server.answer("/" + path, {.body = R"([["Lin "],["Bo"],["Bo"]])"});
    EXPECT_TRUE(until([this] { return nameField()->text() == "Lin Bo"; }));
    LoadPaths::RES_ROOT_PATH.clear();
}

TEST_F(RoleCreationTest, NamesAreDrawnForMenAndWomen) {
    const std::string path = ResourcePaths::getCharNamePath();
    RoleCreationView& creation = views().createRole();
    // One file lacks the third list, one has an empty second list and one is no JSON at all. The
    // dice then has to leave an empty name.
    for (const std::string wrong : {R"([["Lin"],["Bo"]])", R"([["Lin"],[],["Mei"]])", "no list"}) {
        package.add(path, bytesOf(wrong));
        creation.show();
        nameField()->setText("my own");
        pass(500);
        EXPECT_EQ(nameField()->text(), "my own") << "names that come late are not forced upon him";
        tap(DICE);
        EXPECT_EQ(nameField()->text(), "") << wrong;
        creation.close();
    }
    package.add(path, bytesOf(R"([["Lin "],["Bo"],["Mei"]])"));
    creation.show();
    EXPECT_TRUE(until([this] { return !nameField()->text().empty(); }));
    pass(500);
    // No page is turned, so only the roles of the first page are tried.
    for (const int id : {11001, 11002, 12001, 12002, 13001, 13002})
        if (choose(id)) {
            tap(DICE);
            // Odd ids draw from the second list and even ones from the third: 11001 gets "Lin Bo"
            // and 11002 "Lin Mei".
            EXPECT_EQ(nameField()->text(), id % 2 ? "Lin Bo" : "Lin Mei");
        }
}
