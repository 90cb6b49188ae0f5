#pragma once

// Numbers of windows, pages and buttons. Each group counts for itself, so a number may come back in another one.
struct PanelIds {
    // Full screens. (Nothing asks for them.)
    static constexpr int LOADING = 0;
    static constexpr int ALERT = 1;
    static constexpr int LOGIN = 2;
    static constexpr int SELECTCHAR = 3;
    static constexpr int MAIN = 4;

    // The forms of the start screen: the body of ACCOUNT_LOGIN_SWITCH.
    static constexpr int MOBILE_LOGIN = 11;
    static constexpr int MOBILE_REG = 12;
    static constexpr int MOBILE_SERVER = 13;
    static constexpr int MOBILE_QUICK = 14;

    // What the HUD's bars ask the HUD for: the body of MAIN_MENU.
    static constexpr int MENU_QUEST = 0; // from the quest tracker
    static constexpr int MENU_ACTIVE = 1;
    static constexpr int MENU_TOOLS = 2; // from the tool bar, which tells whether it shows
    static constexpr int MENU_CHAT = 3;

    // The buttons of the HUD's tool bar.
    static constexpr int CHARBTN = 0; // the role window
    static constexpr int BAGBTN = 1;
    static constexpr int QIANGBTN = 2; // equipment enhance
    static constexpr int DEPLOYBTN = 3;
    static constexpr int RESEARCHBTN = 4;
    static constexpr int QUESTBTN = 5;
    static constexpr int FRIENDBTN = 6;
    static constexpr int FATESLOTBTN = 7;
    static constexpr int GEMSTONEBTN = 8;
    static constexpr int GUILDBTN = 9;
    static constexpr int SIXARTSBTN = 10;
    static constexpr int PRACTISEBTN = 11;
    static constexpr int BEAUTYBTN = 12;
    static constexpr int MARKETBTN = 13;
    static constexpr int SETTINGBTN = 14;
    static constexpr int ASSISTROLE_BTN = 10001;

    // Buttons that no bar has.
    static constexpr int INFOBTN = 0;
    static constexpr int SWAPBTN = 1;

    // Windows, by which the panel layer knows them.
    static constexpr int MISSION = 2; // the map of missions
    static constexpr int STAGEINFO = 3;
    static constexpr int NPCGROUP = 6;
    static constexpr int NPCDIALOG = 7;
    static constexpr int QUEST = 8;    // the log
    static constexpr int MERGE = 9;    // of items
    static constexpr int UPGRADE = 10; // of equipment
    static constexpr int FATSLOT = 11;
    static constexpr int DEPLOY = 13;   // the formation
    static constexpr int RESEARCH = 14; // talents
    static constexpr int TAVERN = 16;   // generals to recruit
    static constexpr int RECHARGE = 19; // VIP privileges
    static constexpr int HEROLIST = 21; // the arena's opponents
    static constexpr int ROLEINFO = 23; // the role window
    static constexpr int FRIEND = 24;
    static constexpr int DAILYQUEST = 26;
    static constexpr int ACTIVE = 27; // the list of activities
    static constexpr int SETTING = 31;
    static constexpr int GUILD_ALL = 36;
    static constexpr int GUILD_MINE = 37;
    static constexpr int CREATE_GUILD = 38;
    static constexpr int GUILD_OTHER = 39;
    static constexpr int GUILD_INFO_SET = 40; // when a guild's boss comes
    static constexpr int GUILD_INCENSE = 42;
    static constexpr int GUILD_ACTIVE = 43;
    static constexpr int SIXARTS = 45;
    static constexpr int DRAUGPANEL = 46;
    static constexpr int MISTERY_SHOP = 49;
    static constexpr int NEWTAVERN = 53; // a visit to the tavern
    static constexpr int SEVENSTAR = 55; // a guild's
    static constexpr int SKILLSTONEPANEL = 56;
    static constexpr int DEBRIS = 64; // fate debris to exchange
    static constexpr int MONEYTREE = 65;
    static constexpr int WEAPONFALLDOWNINTRO_UI = 66;
    static constexpr int KITS = 68;
    static constexpr int TWELVEHERO = 69;
    static constexpr int ADDMONSTER = 70; // oil equipment to choose from
    static constexpr int LANDLORDS = 73;
    static constexpr int WEAPONFALLDOWN_UI = 83;
    static constexpr int WEAPONFALLDOWNUPGRADE_UI = 84;
    static constexpr int EUDEMONSHOW = 85; // the catalogue
    static constexpr int EUDEMON = 86;     // the hunt
    static constexpr int BEAUTY_APPOINTED = 88;
    static constexpr int EUDEMON_INTELL = 103; // talents
    static constexpr int WEB_BROWSER = 136;
    static constexpr int PRIVATECHAT = 137;
    static constexpr int TIMEAWARD = 138;
    static constexpr int FASHIONEXCHANT = 140;
    static constexpr int FASHIONAGAIN = 141; // wearing once more
    static constexpr int MARKET_UI = 142;
    static constexpr int PRECHARGE_AWRAD = 145;
    static constexpr int PBATTLE_VALUE = 146; // how to get stronger
    static constexpr int NEW_ACTIVITY = 148;
    static constexpr int EUDEMON_LEVELUP = 149;
    static constexpr int WEN_CAI = 150; // a debate's gifts
    static constexpr int MISSIONSTAGE = 200;
    // Windows that nothing opens.
    static constexpr int COINRUNE = 17;
    static constexpr int PRACTISE = 18;
    static constexpr int NOTICE_BOARD = 30;
    static constexpr int GUILD_CHANGE_CHAIR = 41;
    static constexpr int TEACH = 44;
    static constexpr int TAVERNFOOD = 54;
    static constexpr int WEAPONFALLDOWNPOP_UI = 67;
    static constexpr int BHSELECTBONUSAREA = 71;
    static constexpr int BHVIPBONUSAREA = 72;
    static constexpr int BEAUTY_RECEIVE = 89;
    static constexpr int BEAUTY_ONE = 90;
    static constexpr int BEAUTY_TWO = 91;
    static constexpr int BEAUTY_THREE = 92;
    static constexpr int BEAUTY_FOUR = 93;
    static constexpr int BEAUTY_FIVE = 94;
    static constexpr int EXCHATMENTSTONE_SHOP = 139;

    // The pages of the role window.
    static constexpr int ROLE_INFO_BOX = 1;
    static constexpr int ROLE_BAG_BOX = 2;
    static constexpr int ROLE_STORE_BOX = 3;
    static constexpr int ROLE_MALL_BOX = 4; // the carry shop
    static constexpr int ROLE_BUYBACK_BOX = 5;
    static constexpr int ROLE_ROLE_PROP2_BOX = 6; // properties
    static constexpr int ROLE_TRAIN_BOX = 7;
    static constexpr int ROLE_ASSIST_BOX = 8;
    static constexpr int ROLE_GEM_BOX = 9;
};
