#pragma once
#include "core/config/QualityColors.h"
#include "core/data/Long64.h"

#include <array>
#include <string>

// What all social features share: the lists of players, the channels of the chat, and the links in texts of the server.
//
// The server writes a link as "[l 1;00000000000000ab;Ann]". What stands in the brackets is the link's payload: its kind
// and what it leads to. A tap on the link reports the payload as it is. Players can type such brackets too, so nothing
// in them is trusted.
struct ChatConfig {
    // Lists of players, by the numbers that the server knows.
    static constexpr int FRINEND_LIST = 0;
    static constexpr int BLACK_LIST = 1;
    static constexpr int RECENT_LIST = 2;
    static constexpr int SCENE_LIST = 3; // who is in the same scene
    // All of them, in the order of their tabs.
    static constexpr std::array LIST = {FRINEND_LIST, RECENT_LIST, SCENE_LIST, BLACK_LIST};

    static constexpr int CHANNEL_ALL = 0;
    static constexpr int CHANNEL_WORLD = 1;
    static constexpr int CHANNEL_GUILD = 2;
    static constexpr int CHANNEL_GM = 3;
    static constexpr int CHANNEL_PRIVATE = 4;

    struct Channel {
        uint32_t colour;
        const char* tagKey; // text of the channel's name before each line; empty where there is none
    };
    static constexpr std::array<Channel, 5> CHANNELS = {{{QualityColors::ORANGE, "ChatUI.all"},
                                                         {QualityColors::WHITE, "ChatUI.world"},
                                                         {0xFFB412, "ChatUI.guild"},
                                                         {QualityColors::YELLOW, ""},
                                                         {0x00FF0C, "ChatUI.private"}}};

    static constexpr int MAX_ROW = 35;                     // lines that a list of the chat keeps
    static constexpr const char* DEBUG_CMD_PREFIX = "~~!"; // a typed line that begins so is a command to the client

    // Kinds of links.
    static constexpr int CHAR_INFO = 1;
    static constexpr int ITEM_INFO = 2;
    static constexpr int BATTLE_INFO = 3;
    static constexpr int PANEL_OPEN = 4;
    static constexpr const char* SPERATOR = ";"; // between the fields of a payload

    struct Link {
        int type = 0;
        std::string id; // of the player (as Long64::hexToLong reads it), the item, or the kind of panel
        std::string name;
        uint32_t color = QualityColors::WHITE;
    };
    // A payload with fields missing, or of a kind that shows nothing, has no name.
    static Link parseLinkInfo(const std::string& payload);

    static std::string playerLink(const Long64& roleId, const std::string& name); // the payload of a link to a player

    // The server's text with its links as rich text has them. What only looks like one stays as it is.
    static std::string formatLinkForClient(const std::string& text);
    // What the player has typed, as it is sent: escaped, and without a link of his own making.
    static std::string formatLinkForServer(const std::string& text);
    // What another player has typed, as the server sends it. It shows as it was typed, on one line. Links are only
    // those that stood there when it came: none may arise from putting the text in order.
    static std::string formatTyped(const std::string& text);

    // A name or words of another player on one line, not longer than anybody types. Blanks side by side become one,
    // since many of them would push the next word to where a new line seems to begin.
    static std::string oneLine(const std::string& text);

    struct Message {
        int scope = CHANNEL_ALL; // the channel
        Long64 fromRoleId;
        std::string fromRoleName;
        Long64 toRoleId{}; // whom a private message is for; the same for the name
        std::string toRoleName{};
    };
    // The beginning of a line of the chat, which says who speaks: "You: ", or a name that can be tapped.
    static std::string getChatName(const Message& message, const Long64& ownRoleId);
    // Whether a line of the chat begins with this link as the name of who speaks.
    static bool isSpeaker(const std::string& payload, const std::string& line);
};
