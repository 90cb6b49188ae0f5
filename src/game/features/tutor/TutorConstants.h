#pragma once
#include <cstdint>

// The guides that lead a new player through a feature, by the ids that TUTOR_STEP and the tutorial's script carry.
struct TutorConstants {
    // The chain of the first quests.
    static constexpr int FRIST_QUEST_DIALOG = 1;
    static constexpr int FINISH_QUEST = 2;
    static constexpr int AUTO_FINDWAY = 3; // no guide: the hero may have found the person whom he looked for
    static constexpr int FINISH_QUEST_OVER = 4;
    static constexpr int AUTO_FINDWAY2 = 5;
    static constexpr int TASK2_DONE = 123;
    static constexpr int TASK2_UNDONE = 124;
    static constexpr int TASK3_NEW_UNDONE = 130;
    static constexpr int TASK3_UNDONE = 131;
    static constexpr int TASK3_NEW_DONE = 132;
    static constexpr int TASK3_DONE = 133;
    static constexpr int UPGRADE = 139;
    static constexpr int TASK4_UNDONE = 140;
    static constexpr int TASK4_NEWDONE = 141;
    static constexpr int TASK4_DONE = 142;
    static constexpr int TASK5_UNDONE = 150;
    static constexpr int TASK5_NEW_UNDONE = 151;
    static constexpr int TASK5_NEWDONE = 152;
    static constexpr int TASK5_DONE = 153;

    // Features.
    static constexpr int BEAUTY = 1000;
    static constexpr int PARTNER = 1100; // a general from the tavern
    static constexpr int DEPLOY = 1200;
    static constexpr int RESEARCH = 1300;
    static constexpr int TRAIN = 1400;
    static constexpr int UPGRADE_LIST = 1500; // no guide: a queue of the HUD has been touched
    static constexpr int ARENA = 1600;
    static constexpr int Msg19 = 1700;
    static constexpr int TAX = 2300;
    static constexpr int FASTESLOT = 2400;

    // The first quests themselves.
    static constexpr int QUESTID_01 = 100001;
    static constexpr int QUESTID_02 = 100002;
    static constexpr int QUESTID_03 = 100003;
    static constexpr int QUESTID_04 = 100004;
    static constexpr int QUESTID_05 = 100005;
    static constexpr int QUESTID_06 = 100006;

    // The places of arrows, and the frames around what is to be touched.
    static constexpr const char *LEFT = "left", *RIGHT = "right", *UP = "up", *DOWN = "down";
    static constexpr const char *LIGHT_RECT = "rect", *LIGHT_CIRCLE = "circle";
    static constexpr uint32_t TEXT_COLOR = 0xFF8400;

    // The bar that has the button of a new feature.
    static constexpr int TOOLBAR = 1;
    static constexpr int TOPBAR = 2;
};
