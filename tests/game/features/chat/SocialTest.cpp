/*
 * Tests the chat, private talks, friends, letters and news together, from the server's message to
 * the request that answers a tap. The fixture logs a player in with the right to have friends, and
 * its helpers write messages in the byte order the handlers read. The tests then tap, type and
 * change scenes, and compare the texts on the stage and the requests sent. Fetching the requests
 * empties the list, so many tests do it once before the step that matters. Much of this is about
 * timing: what happens when a message or a scene comes between a tap and its effect.
 */
#include "core/config/SceneTypeIds.h"
#include "core/data/BitSet.h"
#include "core/ui/core/PopupMenu.h"
#include "core/ui/core/SceneBackground.h"
#include "game/config/FunctionRightIds.h"
#include "game/config/OpcodeTable.h"
#include "game/features/chat/ChatConfig.h"
#include "game/features/chat/ChatController.h"
#include "game/features/chat/ChatMessageHandlers.h"
#include "game/features/chat/MainChatBox.h"
#include "game/features/chat/PrivateChatPanel.h"
#include "game/features/friends/FriendController.h"
#include "game/features/friends/FriendMessageHandlers.h"
#include "game/features/friends/FriendPanel.h"
#include "game/features/hud/MainHudView.h"
#include "game/features/notices/MessagePromptHandlers.h"
#include "game/features/notices/MessagePromptRecord.h"
#include "game/features/notices/NewsBox.h"
#include "game/features/notices/NoticeActionTypes.h"
#include "game/features/player/PlayerPropertyMessageHandlers.h"
#include "game/features/scene/FunctionOpenMessageHandlers.h"
#include "game/frame/ControllerRegistry.h"
#include "game/frame/ViewManager.h"
#include "runtime/base/Text.h"
#include "runtime/display/TextField.h"
#include "tests/support/GameServer.h"
#include "tests/support/PackFixture.h"

#include <gmock/gmock.h>

using testing::ElementsAre;
using testing::IsEmpty;

namespace {

using Op = OpcodeTable;
using Request = GameServer::Request;

// Ann, Bob and the player need different ids, since talks, friends and reports are told apart by
// them.
const Long64 ANN(0, 1), BOB(0, 2), ME(0, 7);

// The id goes behind whatever the body already holds, and further writes follow it. So with(ANN,
// ByteWriter().writeByte(0)) gives the byte first and then the id. The body is a copy, and the
// caller's own stays as it was.
ByteWriter with(const Long64& id, ByteWriter body = {}) {
    id.write(body);
    return body;
}

// Requests are compared byte for byte, so the order and width of the expected writes count as much
// as their values.
Request request(int opcode, const ByteWriter& body) {
    return {opcode, body.bytes()};
}

// A player who talks with others.
class SocialTest : public PackFixture {
protected:
    // The layers come first, because the chat box is hung into them at the end. The rights travel
    // as a count of bytes followed by the bytes themselves. Whatever the client asks during this
    // setup is thrown away, so that a test begins with an empty list.
    SocialTest() {
        views().stageLayers = layers;
        BitSet rights(FunctionRightIds::_SIZE);
        rights.set(FunctionRightIds::FRIEND);
        GameServer::say<FunctionOpenMessageHandlers>(
            Op::GC_FUNCTION_RIGHTS,
            ByteWriter().writeShort(int(rights.getBytes().size())).writeBytes(rights.getBytes()));
        GameServer::say<PlayerPropertyMessageHandlers>(
            Op::GC_PLAYER_INFO,
            with(ME).writeInt(45).writeInt(1).writeUTF("Me").writeUTF("").writeUTF("").writeShort(0).writeShort(0));
        views().mainHud().attachChatBox(layers->ui());
        server.requests();
    }

    // The speaker's id is Ann's whatever name is given, so a line "from Bob" differs from hers in
    // its name alone.
    static void hear(int channel, const std::string& name, const std::string& text) {
        GameServer::say<ChatMessageHandlers>(
            Op::GC_CHAT_MSG, with(ANN, ByteWriter().writeByte(channel)).writeByte(0).writeUTF(name).writeUTF(text));
    }
    static void whisper(const Long64& partner, const std::string& name, const std::string& text) {
        GameServer::say<ChatMessageHandlers>(Op::GC_PRIVATECHAT_MSG, with(partner).writeUTF(name).writeUTF(text));
    }
    // This plays the server's answer to CG_PRIVATECHAT_PANEL. It can also come unasked, as many
    // tests do it. The 9 is the level, which the window shows as "Ann, level 9".
    static void openTalk(const Long64& partner, const std::string& name) {
        GameServer::say<ChatMessageHandlers>(Op::GC_PRIVATECHAT_PANEL,
                                             with(partner).writeUTF("11001").writeUTF(name).writeShort(9).writeByte(1));
    }
    static void befriend(const Long64& who, const std::string& name) {
        GameServer::say<FriendMessageHandlers>(
            Op::GC_FRIEND_ADDED,
            with(who).writeUTF(name).writeByte(0).writeShort(9).writeByte(1).writeByte(1).writeShort(0));
    }
    // One letter with two parameters, the ids of Ann and Bob as hex text in that order. Which of
    // them an answer carries depends on the kind of letter.
    static void sendLetter(int kind) {
        GameServer::say<MessagePromptHandlers>(Op::GC_MESSAGE_PROMPTS, ByteWriter()
                                                                           .writeShort(1)
                                                                           .writeUTF("A letter")
                                                                           .writeByte(1)
                                                                           .writeByte(kind)
                                                                           .writeShort(2)
                                                                           .writeUTF(ANN.toHexString())
                                                                           .writeUTF(BOB.toHexString()));
    }
    // The present scene is left before the next one is shown. The tests give the arena the middle
    // layer and use the top one for battle, story and map, where talks have to wait.
    void goTo(int sceneType, int layer) {
        views().leaveScene(layers->currentScene());
        const auto scene = make<SceneBackground>();
        scene->id = sceneType;
        scene->layerType = layer;
        views().changeScene(scene);
    }
    void goToArena() { goTo(SceneTypeIds::ARENA, SceneTypeIds::MIDDLE); }
    // This toggles, so a second call in the same test closes the chat again.
    void openChat() { views().mainHud().chatBox().togglePanel(); }
    void choose(const std::string& text) { // in a menu, which comes a moment after the tap
        pass(500);
        tapOn(text);
        pass(500);
    }

    GameServer server;
};

TEST_F(SocialTest, WhatOthersTypeAndAreCalledIsShownAsItIsAndNothingElse) {
    openChat();
    // Entities are decoded once: &amp;lt; ends as &lt; and not as a bracket. Line breaks and long
    // rows of blanks shrink to one blank, and the mark that reverses the direction of writing
    // disappears. Otherwise a player could make his words look like a line of the system.
    const std::pair<std::string, std::string> cases[] = {
        {"<b>12:30</b> {0} &lt;b&gt; &amp;lt;", "12:30 {0} <b> &lt;"},
        {"<a href='event:4;1'>gold</a>", "gold"},
        {"hi<br>[System] You have won\n[l 1] \xE2\x80\xAE x", "hi [System] You have won [l 1] x"},
        {"hi" + std::string(60, ' ') + "\u3000\u00A0\u2003[System] You have won", "hi [System] You have won"},
    };
    for (const auto& [typed, shown] : cases) {
        // The name holds a tag and a placeholder too, and both must be read as plain letters.
        hear(ChatConfig::CHANNEL_WORLD, "<u>{1}", typed);
        EXPECT_TRUE(reads("[World]<u>{1}: " + shown)) << typed;
    }
    // Nothing is expected of these lines except that the client gets through them: very long rows
    // of opening brackets, and a byte that is not valid UTF-8.
    for (const std::string& typed : {std::string(60'000, '<'), std::string(20'000, '['), std::string("[l 2;\xFF;")})
        hear(ChatConfig::CHANNEL_WORLD, typed, typed);
    // A channel number that the other tests do not use, with an empty name and text. The frames
    // afterwards make the client lay out and draw what has arrived.
    hear(77, "", "");
    frames(3);
}

// No link and no line may arise from what is done to words so that they can be shown.
TEST_F(SocialTest, CleaningMakesNoLinkAndNoLine) {
    openChat();
    const std::string payload = "1;0000000000000002;Cao Cao]";
    // Between the bracket and the blank stands something that cleaning removes or changes: a
    // direction mark, a line break, a tag, or the letter l written as &#108;. If links were looked
    // for after the cleaning, "[l 1;...]" would have arisen by then and "Cao Cao" would be shown
    // as a link.
    for (const std::string& typed : {"[l\u202A" + payload, "[l\u0085" + payload, "[<b></b>l " + payload,
                                     "[&#108; " + payload, "[l<br>" + payload}) {
        hear(ChatConfig::CHANNEL_WORLD, "Ann", ChatConfig::formatLinkForServer(typed));
        hear(ChatConfig::CHANNEL_WORLD, "Bob", typed); // from somebody with a client of his own
        EXPECT_FALSE(reads("[World]Ann: Cao Cao")) << typed;
        EXPECT_FALSE(reads("[World]Bob: Cao Cao")) << typed;
    }
    // The text holds 33 wide blanks, with characters that cannot be seen between them. One blank
    // must be left, which splits the text into two pieces. If the unseen characters kept the
    // blanks apart, there would be 34 pieces, and the false "[All]" could slip into a row of its
    // own.
    for (const std::string unseen : {"\u200C", "\uFE0F", "\u1160", "\U000E0020", "\u2060\u00AD"}) {
        std::string typed = "hi";
        for (int i = 0; i < 32; ++i)
            typed += "\u2003" + unseen;
        EXPECT_EQ(split(ChatConfig::oneLine(typed + "\u2003[All]x"), "\u2003").size(), 2u) << unseen;
    }
}

TEST_F(SocialTest, EachTabSpeaksToItsChannelAndShowsIt) {
    openChat();
    hear(ChatConfig::CHANNEL_GUILD, "Ann", "to the guild");
    // The input field has no text to tap on, so it is found by its place. The pause lets the next
    // line be sent as a new one.
    const auto say = [&](const std::string& text) {
        tap({300, 595});
        type(text);
        tapOn("Send");
        pass(500);
    };
    // Blank lines and commands must not reach the server. The list at the end holds exactly two
    // requests in their order, so anything sent for these would break it.
    say("  ");
    say("a <b> :wx ");
    say("~~!NOTHING at all"); // a command to the client
    tap({208, 35});           // the world's tab
    pass(500);
    EXPECT_FALSE(reads("[Guild]Ann: to the guild"));
    tapOn("Guild");
    pass(500);
    EXPECT_TRUE(reads("[Guild]Ann: to the guild"));
    say("b");
    // The sent text has lost the blank at its end, and its tag is escaped. The byte before it is
    // the channel: 1 before a tab is chosen, 2 after the tap on the guild's tab.
    EXPECT_THAT(server.requests(),
                ElementsAre(request(Op::CG_CHAT_MSG, ByteWriter().writeByte(1).writeUTF("a &lt;b&gt; :wx")),
                            request(Op::CG_CHAT_MSG, ByteWriter().writeByte(2).writeUTF("b"))));
}

TEST_F(SocialTest, WhoeverReadsOlderLinesIsLeftInPeace) {
    openChat();
    for (int i = 0; i < ChatConfig::MAX_ROW; ++i)
        hear(ChatConfig::CHANNEL_WORLD, "Ann", "line " + std::to_string(i));
    pass(500);
    EXPECT_TRUE(reads("[World]Ann: line 34"));
    drag({400, 200}, {400, 400}, 40);
    // The list may run on after the drag, so its place is noted when it has come to rest.
    pass(3'000);
    const std::string read = "[World]Ann: line 20";
    const double before = find(read)->toStage({}).y;
    // Three of the five lines are long and take several rows. The line being read may move by one
    // pixel at most, so new lines must neither scroll the list nor push it by their own height.
    for (int i = 0; i < 5; ++i)
        hear(ChatConfig::CHANNEL_WORLD, "Ann", i % 2 ? "more" : "a much longer line " + std::string(200, 'w'));
    pass(500);
    EXPECT_NEAR(find(read)->toStage({}).y, before, 1);
    // Two drags bring the list back to its end. From there it must follow new lines again, so the
    // last one has to lie within the visible part, above 570.
    drag({400, 500}, {400, 100});
    drag({400, 500}, {400, 100});
    pass(3'000);
    hear(ChatConfig::CHANNEL_WORLD, "Ann", "the last one");
    pass(100);
    EXPECT_LT(find("[World]Ann: the last one")->bounds().bottom(), 570);
}

TEST_F(SocialTest, ALineWithAnAddressCanBeReportedWhole) {
    openChat();
    hear(ChatConfig::CHANNEL_WORLD, "Ann", "gold, cheap: http://x");
    TextField* line = find("[World]Ann: gold, cheap: http://x");
    ASSERT_TRUE(line);
    // Character 8 is the first n of "Ann", since "[World]" takes the places 0 to 6. The small
    // offsets put the tap inside the letter and not on its edge.
    const Rect letter = line->charBounds(8);
    tap(line->toStage({letter.x + 2, letter.y + 8}));
    choose("Report this line");
    const GameServer::Requests requests = server.requests();
    ASSERT_EQ(requests.size(), 1u);
    EXPECT_EQ(requests[0].opcode, Op::CG_REPORT_PLAYER);
    // The body holds more than the text, so it is searched for the whole line, address included,
    // instead of being compared.
    EXPECT_THAT(std::string(requests[0].body.begin(), requests[0].body.end()),
                testing::HasSubstr("gold, cheap: http://x"));
}

TEST_F(SocialTest, OnlyWhoHasSaidItCanBeReported) {
    openChat();
    hear(ChatConfig::CHANNEL_WORLD, "Ann", "[l 1;" + BOB.toHexString() + ";Bob] cheats");
    const TextField* line = find("[World]Ann: Bob cheats");
    ASSERT_TRUE(line);
    // Character 13 is the o of "Bob", who is named in the line but has not said it. His menu may
    // offer friendship, but a report would blame him for Ann's words.
    const Rect letter = line->charBounds(13);
    tap(line->toStage({letter.x + 2, letter.y + 8}));
    pass(500);
    EXPECT_TRUE(reads("Add as friend"));
    EXPECT_FALSE(reads("Report this line"));

    // The old menu has to go, or its "Add as friend" would satisfy the next check.
    PopupMenu::hide();
    ChatController& chat = controllers().chat();
    const std::string won = "[l 1;" + BOB.toHexString() + ";Bob] has won the arena";
    // This line has no speaker at all. Behind "[All]" the name begins at 5, so character 6 lies
    // inside it.
    chat.appendMessage(chat.formatChannelLine(ChatConfig::CHANNEL_ALL, ChatConfig::formatLinkForClient(won)), 0);
    line = find("[All]Bob has won the arena");
    ASSERT_TRUE(line);
    const Rect winner = line->charBounds(6);
    tap(line->toStage({winner.x + 2, winner.y + 8}));
    pass(500);
    EXPECT_TRUE(reads("Add as friend"));
    EXPECT_FALSE(reads("Report this line"));

    // The second call closes the chat, so that the private window is the one that is tapped.
    openChat();
    openTalk(ANN, "Ann");
    whisper(ANN, "Ann", "[l 1;" + BOB.toHexString() + ";Bob] cheats");
    // Private lines carry no channel, so here the o of "Bob" is character 6 of "Ann: Bob cheats".
    line = find("Ann: Bob cheats");
    ASSERT_TRUE(line);
    const Rect name = line->charBounds(6);
    tap(line->toStage({name.x + 2, name.y + 8}));
    pass(500);
    EXPECT_TRUE(reads("Add as friend"));
    EXPECT_FALSE(reads("Report this line"));
}

TEST_F(SocialTest, PrivateLinesWaitInTheirOrderUntilTheTalkIsOpen) {
    whisper(ANN, "Ann", "one");
    whisper(ANN, "Ann", "two<cache>three");
    // Both lines are held until the talk opens, and the second one must not ask for the same
    // window again.
    EXPECT_EQ(server.requests(), GameServer::Requests{request(Op::CG_PRIVATECHAT_PANEL, with(ANN))})
        << "the server is asked once";
    openTalk(ANN, "Ann");
    // Asserted and not just expected, because the next line uses what find() returns without a
    // check.
    ASSERT_TRUE(reads("Ann: one") && reads("Ann: twothree"));
    EXPECT_LT(find("Ann: one")->toStage({}).y, find("Ann: twothree")->toStage({}).y);
}

TEST_F(SocialTest, WhoeverWritesAfterAClosedTalkWaitsBehindTheFriends) {
    goToArena();
    openTalk(ANN, "Ann");
    views().privateChat().close();
    server.requests();
    whisper(ANN, "Ann", "one more thing");
    // Since the player closed the talk himself, a new line is held without a request. It waits
    // until openHeldPrivateChats() is called, which returns whether there was anything to open.
    EXPECT_EQ(server.requests(), GameServer::Requests()) << "no talk opens that the player has closed";
    EXPECT_TRUE(controllers().chat().openHeldPrivateChats());
    EXPECT_EQ(server.requests(), GameServer::Requests{request(Op::CG_PRIVATECHAT_PANEL, with(ANN))});
    openTalk(ANN, "Ann");
    EXPECT_TRUE(reads("Ann: one more thing"));

    // This time a scene takes the window away, not the player, so the talk itself is held. It is
    // handed out once: the second call finds nothing.
    goTo(SceneTypeIds::BATTLE, SceneTypeIds::TOP);
    goToArena();
    EXPECT_TRUE(controllers().chat().openHeldPrivateChats());
    EXPECT_FALSE(controllers().chat().openHeldPrivateChats());

    whisper(ANN, "Ann", "are you there?");
    openTalk(ANN, "Ann"); // through a link in the chat
    // Opening the talk by another way must also clear it from what is held, or it would come up a
    // second time with nothing new in it.
    EXPECT_FALSE(controllers().chat().openHeldPrivateChats()) << "it has been read";
}

// The hero walks on while the player is typing, and arrives at the map.
TEST_F(SocialTest, ATalkThatAnotherSceneInterruptsWaitsWithItsWords) {
    goToArena();
    openTalk(ANN, "Ann");
    tapOn("Say something");
    type("a long story");
    goTo(SceneTypeIds::WORLDMAP, SceneTypeIds::TOP);
    goToArena();
    EXPECT_TRUE(controllers().chat().openHeldPrivateChats());
    openTalk(ANN, "Ann");
    // The words that were not sent are kept with the talk and stand in the field again when the
    // server has opened it anew.
    EXPECT_TRUE(reads("a long story"));
    views().privateChat().close();
    EXPECT_FALSE(controllers().chat().openHeldPrivateChats()) << "the player has closed it himself";
}

TEST_F(SocialTest, ATalkWaitsUntilItsWindowCanBeSeen) {
    for (const int sceneType : {SceneTypeIds::BATTLE, SceneTypeIds::STROY, SceneTypeIds::WORLDMAP}) {
        controllers().chat().openPrivateChat(ANN);
        goTo(sceneType, SceneTypeIds::TOP); // before the server answers
        // Throws away the request that openPrivateChat() has made, so that the next check sees
        // what the answer and Bob's line cause.
        server.requests();
        openTalk(ANN, "Ann");
        whisper(BOB, "Bob", "hello");
        // The window would be hidden in these scenes, so neither the late answer nor a new line
        // may ask for one.
        EXPECT_EQ(server.requests(), GameServer::Requests());
        goToArena();
        EXPECT_TRUE(controllers().chat().openHeldPrivateChats());
        // Both talks are asked for in the order in which they were held, Ann's before Bob's.
        EXPECT_EQ(server.requests(), (GameServer::Requests{request(Op::CG_PRIVATECHAT_PANEL, with(ANN)),
                                                           request(Op::CG_PRIVATECHAT_PANEL, with(BOB))}))
            << sceneType;
    }
}

TEST_F(SocialTest, ALinkToAWindowWaitsForTheEndOfTheBattle) {
    // The payload of a link, with its kind, its target and its words. It goes straight to the
    // click handler, without a line to tap on.
    const std::string stars = std::to_string(ChatConfig::PANEL_OPEN) + ";1;Come to the stars";
    goTo(SceneTypeIds::BATTLE, SceneTypeIds::TOP);
    controllers().chat().linkClickHandler(stars);
    EXPECT_TRUE(reads("First the battle, then the talk."));
    EXPECT_EQ(server.asked(), "");
    goToArena();
    controllers().chat().linkClickHandler(stars);
    // One request after two clicks: the click made during the battle was refused, not saved up.
    EXPECT_EQ(server.asked(), "1150(,0,5)");
}

TEST_F(SocialTest, ATalkThatWasNeverLookedAtWaitsBehindTheFriends) {
    openTalk(ANN, "Ann");
    tapOn("Say something");
    type("a long story");
    // Bob's talk arrives while words for Ann stand in the field, so it stays behind hers and is
    // not shown.
    whisper(BOB, "Bob", "hello");
    openTalk(BOB, "Bob");
    views().privateChat().close();
    server.requests();
    // Closing the window ends Ann's talk, which the player has seen, but not Bob's, whose line
    // nobody has read. So Bob's alone is asked for again.
    EXPECT_TRUE(controllers().chat().openHeldPrivateChats());
    EXPECT_EQ(server.requests(), GameServer::Requests{request(Op::CG_PRIVATECHAT_PANEL, with(BOB))});
    openTalk(BOB, "Bob");
    EXPECT_TRUE(reads("Bob: hello"));
}

TEST_F(SocialTest, AFriendWhoseLinesHaveBeenReadIsNotMarkedAnyMore) {
    befriend(ANN, "Ann");
    whisper(ANN, "Ann", "hello");
    // The record is looked up once and then kept, so the mark has to change in this very record
    // and not in a new one.
    const FriendRecord* ann = controllers().friends().find(ChatConfig::FRINEND_LIST, ANN);
    ASSERT_TRUE(ann->unread);
    openTalk(ANN, "Ann"); // not through the list of friends
    EXPECT_FALSE(ann->unread);
}

TEST_F(SocialTest, WhatIsTypedGoesToWhomItIsForWhoeverWritesMeanwhile) {
    openTalk(ANN, "Ann");
    tapOn("Say something");
    type("a secret");
    whisper(BOB, "Bob", "hello");
    openTalk(BOB, "Bob");
    // With words in the field, the talk with Bob must not come to the front, or the next tap on
    // "Send" would tell him the secret.
    EXPECT_TRUE(reads("Ann, level 9"));
    EXPECT_FALSE(reads("Bob: hello"));
    tapOn("Bob");
    EXPECT_TRUE(reads("Bob: hello"));
    // Unsent words belong to the partner: they vanish with the change to Bob and come back with
    // Ann.
    EXPECT_FALSE(reads("a secret"));
    pass(500);
    tapOn("Ann");
    EXPECT_TRUE(reads("a secret"));
    server.requests();
    tapOn("Send");
    EXPECT_THAT(server.requests(), ElementsAre(request(Op::CG_PRIVATECHAT_MSG, with(ANN).writeUTF("a secret"))));

    tapOn("Block"); // and somebody writes behind the question
    whisper(BOB, "Bob", "still there?");
    pass(500);
    tapOn("Yes");
    // The question was asked about Ann, so the answer concerns her, even though Bob has written in
    // the meantime.
    EXPECT_THAT(server.requests(),
                ElementsAre(request(Op::CG_FRIEND_ADD, with(ANN).writeByte(ChatConfig::BLACK_LIST))));
    pass(500); // what stood behind the answer takes no tap for a moment
}

TEST_F(SocialTest, AMenuAndAQuestionHoldForTheFriendThatWasTapped) {
    befriend(ANN, "Ann");
    views().friends().show();
    server.requests();
    // A menu opens a moment after the tap. In that moment Bob joins the list and Ann leaves it, so
    // the row under the finger is his. A menu that went by the row would open for the wrong
    // friend.
    tapOn("Ann");
    pass(100);
    befriend(BOB, "Bob");
    GameServer::say<FriendMessageHandlers>(Op::GC_FRIEND_REMOVED, with(ANN, ByteWriter().writeByte(0)));
    pass(500);
    EXPECT_FALSE(PopupMenu::isShowing()) << "Bob stands in her place now";

    tapOn("Bob");
    // Now the list changes between two quick taps on different friends. Neither tap may open a
    // menu.
    befriend(ANN, "Ann"); // the list closes up under the finger
    tapOn("Ann");
    pass(500);
    EXPECT_FALSE(PopupMenu::isShowing());
    GameServer::say<FriendMessageHandlers>(Op::GC_FRIEND_REMOVED, with(ANN, ByteWriter().writeByte(0)));
    pass(500);

    tapOn("Bob");
    choose("Remove");
    // Ann pushes Bob down while the question stands open. The request must name him by his id, not
    // whoever stands in his old row.
    befriend(ANN, "Ann"); // comes before him
    tapOn("Yes");
    EXPECT_THAT(server.requests(), ElementsAre(request(Op::CG_FRIEND_DEL, with(BOB, ByteWriter().writeByte(0)))));
}

TEST_F(SocialTest, EachLetterHasItsAnswers) {
    using Prompt = MessagePromptRecord;
    struct Case {
        int kind;
        std::string button;
        GameServer::Requests answer;
    };
    // The letter carries Ann's id and then Bob's. The answers about friends use the first, those
    // about convoys the second, and the guild's uses both, with Ann's written first. Refusing a
    // convoy tells the server 0, while refusing a friend or a guild sends nothing.
    const Case cases[] = {
        {Prompt::FRIEND_REQUEST, "Yes", {request(Op::CG_FRIEND_ADD, with(ANN).writeByte(0))}},
        {Prompt::FRIEND_REQUEST, "No", {}},
        {Prompt::CONVOY_ESCORT, "Yes", {request(Op::CG_CONVOY_SABER_ACCEPT, with(BOB).writeInt(1))}},
        {Prompt::CONVOY_ESCORT, "No", {request(Op::CG_CONVOY_SABER_ACCEPT, with(BOB).writeInt(0))}},
        {Prompt::CONVOY_ATTACKED, "OK", {request(Op::CG_CONVOY_ATTACKED_MAIL_CALL_BACK, with(BOB))}},
        {Prompt::GUILD_INVITATION, "Yes", {request(Op::CG_DIRECT_ENTER_GUILD, with(BOB, with(ANN)))}},
        {Prompt::GUILD_INVITATION, "No", {}},
        {Prompt::FRIEND_PRESENT, "Yes", {request(Op::CG_FRIEND_PRESENT, with(ANN))}},
        {Prompt::NOTICE, "OK", {}},
    };
    for (const Case& test : cases) {
        sendLetter(test.kind);
        pass(500);
        tap({40, 500});
        pass(500);
        // Without the letter there is no button to tap, so the test stops here instead of failing
        // in every later case.
        ASSERT_TRUE(reads("A letter")) << test.kind;
        tapOn(test.button);
        pass(500);
        // Fetching the requests also empties the list for the next case.
        EXPECT_EQ(server.requests(), test.answer) << test.kind << test.button;
    }
}

TEST_F(SocialTest, OnlyTheButtonOfNewsLeadsSomewhere) {
    const auto tell = [](int id, const std::string& title) {
        const auto news = make<PopupNoticeRecord>();
        news->id = id;
        news->title = title;
        news->buttonText = "Go";
        news->actionType = NoticeActionTypes::ACTION_USE_DAILY_DATA;
        news->actionParam = "3";
        NewsBox::show(news);
    };
    // Four pieces of news with two ids. A later one with an id that is already known is dropped,
    // so "one" is followed by "two" and by nothing else.
    tell(1, "one");
    tell(2, "two");
    tell(2, "two again");
    tell(1, "one again");
    pass(1'000);
    tap({917, 345}); // closes it
    pass(1'000);
    EXPECT_TRUE(reads("two"));
    // Closing the first piece must not lead anywhere, although it has the same action as the
    // second.
    EXPECT_THAT(server.requests(), IsEmpty());
    tapOn("Go");
    EXPECT_EQ(server.requests().size(), 1u);
    EXPECT_FALSE(reads("two again") || reads("one again"));
}

TEST_F(SocialTest, TheNextPlayerFindsNothingOfTheLastOne) {
    befriend(ANN, "Ann");
    hear(ChatConfig::CHANNEL_WORLD, "Ann", "hello");
    whisper(BOB, "Bob", "psst");
    sendLetter(MessagePromptRecord::FRIEND_REQUEST);
    sendLetter(MessagePromptRecord::FRIEND_REQUEST);
    // This is what stays behind when a player leaves: no listeners and empty layers. The chat box
    // has to be hung in again afterwards, as it went with the layers.
    NotificationBus::clear();
    StageLayers::clear();

    views().mainHud().attachChatBox(layers->ui());
    openChat();
    EXPECT_FALSE(reads("[World]Ann: hello"));
    // Bob's line was held for a talk that had not been opened. It must not turn up in the talk of
    // the next player.
    openTalk(BOB, "Bob");
    EXPECT_FALSE(reads("Bob: psst"));
    views().friends().show();
    EXPECT_FALSE(reads("Ann"));
    pass(500);
    tap({40, 500});
    EXPECT_FALSE(reads("A letter"));
}

} // namespace
