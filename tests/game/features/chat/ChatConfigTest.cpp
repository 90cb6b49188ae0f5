/*
 * Tests how chat text becomes markup with links, and how the name before a line is put together.
 * The results go through the real markup reader and are compared as the text a player sees, with
 * the payload and colour of a link in braces behind it. A case therefore fails when words change,
 * when a link appears that should not, or when one points elsewhere. The fixture supplies the few
 * words the names need and a server id, which it puts back afterwards.
 */
#include "game/features/chat/ChatConfig.h"

#include "core/Host.h"
#include "core/utils/Html.h"
#include "runtime/base/Numbers.h"
#include "runtime/text/Markup.h"
#include "tests/support/Resources.h"

#include <gtest/gtest.h>

namespace {

// What a player reads, with the payload and colour of each link behind it: "Ann{1;ab;Ann ffff00} says".
std::string seen(const std::string& html) {
    const RichText rich = readMarkup(html, {});
    std::string text;
    size_t begin = 0;
    for (const RichText::Run& run : rich.runs()) {
        text += rich.text().substr(begin, run.end - begin);
        // The first six characters are "event:", and the payload follows them. The colour is
        // written without leading zeros, so 00ff00 reads as ff00.
        if (!run.style.link.empty())
            text += "{" + run.style.link.substr(6) + " " + hexText(run.style.format.color) + "}";
        // A run knows its end and not its start, so the end of one is the start of the next.
        begin = run.end;
    }
    return text;
}

class ChatConfigTest : public testing::Test {
protected:
    ChatConfigTest() { Host::instance().ownServerId = "17"; }
    ~ChatConfigTest() override { Host::instance().ownServerId = before_; }

private:
    const Resources resources_{"", "<you text='You'/><to text=' to '/><say text=': '/>"};
    // This is read before the constructor's body writes "17", because members are set up first.
    // The destructor can then put the former id back.
    const std::string before_ = Host::instance().ownServerId;
};

TEST_F(ChatConfigTest, LinksOfTheServerCanBeTapped) {
    // The third field of a link of kind 2 picks the colour: 1 gives ff00 and 9 gives ffedc4. The
    // own server's ending is cut from the shown name but stays in the payload, so Cao.17 reads Cao
    // while Cao.18 keeps its number. Broken links stay as they were typed, and {0} inside a name
    // is not filled in.
    const std::pair<std::string, std::string> cases[] = {
        {"[l 1;00000000000000ab;Ann] hello", "Ann{1;00000000000000ab;Ann ffff00} hello"},
        {"[l 2;5f2a;1;Sword] for [l 1;ab;Bo]", "Sword{2;5f2a;1;Sword ff00} for Bo{1;ab;Bo ffff00}"},
        {"[l 2;5f2a;9;Sword;x]", "Sword{2;5f2a;9;Sword;x ffedc4}"},
        {"[l 4;1;Seven stars]", "Seven stars{4;1;Seven stars ffff00}"},
        {"[l 1;ab;Cao.17][l 1;ab;Cao.18]", "Cao{1;ab;Cao.17 ffff00}Cao.18{1;ab;Cao.18 ffff00}"},
        {"<b>[l 1;ab;Ann]</b> &lt;3", "Ann{1;ab;Ann ffff00} <3"},
        // What players type.
        {"[l 1] [l ] [l 2;5 [l", "[l 1] [l ] [l 2;5 [l"},
        {"[l 1;[l 2] [l 1;[lx] [l 3;x] [l am;too;far]", "[l 1;[l 2] [l 1;[lx] [l 3;x] [l am;too;far]"},
        {"[l 1;\nab;Ann] [l 1;ab;Bo]", "[l 1;\nab;Ann] Bo{1;ab;Bo ffff00}"},
        {"[l 1;00ab;'><b>Bob]", "'>Bob{1;00ab;'>Bob ffff00}"},
        {"[l 1;00ab;O&apos;Neil &amp; &lt;a href=&quot;event:4;1&quot;&gt;]",
         "O'Neil & <a href=\"event:4{1;00ab;O'Neil & <a href=\"event:4;1\"> ffff00}"},
        {"[l 1;{0};{1}{0}] {0}{1}", "{1}{0}{1;{0};{1}{0} ffff00} {0}{1}"},
    };
    for (const auto& [text, shown] : cases)
        EXPECT_EQ(seen(ChatConfig::formatLinkForClient(text)), shown);
    // Compared directly, as seen() would drop the tag and hide a change to it.
    EXPECT_EQ(ChatConfig::formatLinkForClient("no <b>link"), "no <b>link");
}

TEST_F(ChatConfigTest, WhatIsTypedMakesNoLink) {
    const std::string typed = "[l 1;00ab;Bob] <b> & [[l 4;1;gold]";
    // The way to the server puts a blank after the bracket, so "[l" becomes "[ l" and is no link
    // on the way back. The tag and the ampersand come out as they were typed.
    EXPECT_EQ(seen(ChatConfig::formatLinkForClient(ChatConfig::formatLinkForServer(typed))),
              "[ l 1;00ab;Bob] <b> & [[ l 4;1;gold]");
}

TEST_F(ChatConfigTest, LinesBeginWithWhoSpeaks) {
    // The second number is the low half, so 0xAB appears as 00000000000000ab in the payload.
    const Long64 own(0, 1), other(0, 0xAB);
    const std::string ann = "Ann{1;00000000000000ab;Ann ff6699}";
    const auto speaker = [&](const ChatConfig::Message& message) {
        return seen(ChatConfig::getChatName(message, own));
    };
    EXPECT_EQ(speaker({ChatConfig::CHANNEL_WORLD, own, "Me"}), "You: ");
    EXPECT_EQ(speaker({ChatConfig::CHANNEL_WORLD, other, "Ann"}), ann + ": ");
    EXPECT_EQ(speaker({ChatConfig::CHANNEL_PRIVATE, own, "Me", other, "Ann"}), "You to " + ann + ": ");
    EXPECT_EQ(speaker({ChatConfig::CHANNEL_PRIVATE, other, "Ann", own, "Me"}), ann + " to You: ");
    // A name with a link and a placeholder of its own must be shown letter by letter, inside the
    // one link that leads to its owner.
    const std::string forged = "<a href='event:4;1'>Bob</a>{0}";
    EXPECT_EQ(speaker({ChatConfig::CHANNEL_ALL, other, forged}),
              forged + "{1;00000000000000ab;" + forged + " ff6699}: ");
    // Both ids are empty here and so are equal, yet the line must not begin with "You".
    EXPECT_EQ(seen(ChatConfig::getChatName({ChatConfig::CHANNEL_GM, Long64(), "GM"}, Long64())),
              "GM{1;0000000000000000;GM ff6699}: ")
        << "nobody is the player himself";
}

} // namespace
