#pragma once

struct QuestRecord;

// The first quests lead a new player through the game: as they come and go, guides begin, move on and end.
struct QuestGuides {
    // What has happened to a quest.
    enum Moment {
        DOING_LIST,    // the player has taken the quest before he enters the game
        DOING_UPDATE,  // the player has come further with the quest
        DOING_NEW,     // the quest has just been taken, or accomplished
        ACCEPT_LIST,   // the player can take the quest when he enters the game
        ACCEPT_UPDATE, // the player can take the quest from now on
        HANDED_IN,     // the player has got the reward
        _COUNT
    };
    static void onQuest(const QuestRecord& quest, Moment moment);
    static void onNoQuest(); // the player has taken no quest: the first guide begins when he is quite new
};
