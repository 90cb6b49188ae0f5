#pragma once

struct QuestRecord;

// The first quests lead a new player through the game: as they come and go, guides begin, move on and end.
struct QuestGuides {
    // What has happened to a quest.
    enum Moment {
        DOING_LIST,    // it is among those that the player has taken, as he enters the game
        DOING_UPDATE,  // there is news of it
        DOING_NEW,     // it has just been taken, or accomplished
        ACCEPT_LIST,   // the player could take it, as he enters the game
        ACCEPT_UPDATE, // he can from now on
        HANDED_IN,
        _COUNT
    };
    static void onQuest(const QuestRecord& quest, Moment moment);
    static void onNoQuest(); // the player has taken none: whoever is quite new begins here
};
