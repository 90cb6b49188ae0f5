/*
 * Gives notifications fixed numbers by which a sender and a listener can mean the same event
 * without knowing each other. The struct holds constants only, so nothing has to be created and no
 * order of calls matters. The values lie in blocks with gaps between them: 0 to 113, 120 to 151,
 * then groups that begin at 1000, 2001, 5000, 6000, 7000, 8000 and 80024. The language accepts two
 * constants of equal value without a word, so whoever adds an entry has to check that its number
 * is free.
 */
#pragma once
#include <cstdint>

// What is told over the notification bus. The numbers have no meaning but to differ.
struct NotificationIds {
    // The first features: battle exit, city buildings and NPCs, quests and the NPC dialog, stages and missions,
    // equipment upgrade, world map, talent research, tavern and deploy, fate slots and fate hunting, coin rune, idle
    // practice, HUD top functions, chat, arena, shop paging, function rights, daily counters, tutorial, friends,
    // prescriptions, camp battle, activities, daily quests, training, story, function-open panel, notice board and
    // news box, world boss, mail, convoy, tax, guild activities
    static constexpr uint32_t EXIT_BATTLE = 0;
    // The entry above is 0, so zero is a real notification and cannot stand for "none". A variable
    // that may hold no id needs another mark for that.
    static constexpr uint32_t MOVE_BUILDING = 1;
    static constexpr uint32_t GIVEUP_QUEST = 2;
    static constexpr uint32_t CLICK_NPC = 3;
    static constexpr uint32_t CLICK_NPCFUN = 4;
    // This one, ACCPET_QUEST_NODIALOG (7) and ACCPETED_QUEST (8) are separate ids. A comparison
    // with 5 does not match 7 or 8, so code that is interested in all three has to name each.
    static constexpr uint32_t ACCPET_QUEST = 5;
    static constexpr uint32_t FINISH_QUEST = 6;
    static constexpr uint32_t ACCPET_QUEST_NODIALOG = 7;
    static constexpr uint32_t ACCPETED_QUEST = 8;
    static constexpr uint32_t CLOSE_DIALOG = 9;
    static constexpr uint32_t EXIT_STAGE = 10;
    static constexpr uint32_t ROLEINFO_OPTION = 11;
    static constexpr uint32_t STAGE_STARTBATTLE = 12;
    static constexpr uint32_t UPGRADEARM_OPTION = 13;
    static constexpr uint32_t UPGRADEARM_SELECT = 14;
    // The bare name is an id of its own and no group for UPGRADEARM_OPTION (13) and
    // UPGRADEARM_SELECT (14). UPGRADE_UPDATE (27) and UPGRADE_UPDATE_PAGE (94) are different
    // again.
    static constexpr uint32_t UPGRADEARM = 15;
    static constexpr uint32_t ENTER_WORLDMAP = 16;
    static constexpr uint32_t EXIT_WORLDMAP = 17;
    static constexpr uint32_t CLICK_SCENE = 18;
    static constexpr uint32_t MOVE_SCENE = 19;
    static constexpr uint32_t CLICK_HEROINFO = 20;
    static constexpr uint32_t RESEARCH_UP = 21;
    static constexpr uint32_t TAVERN_OPTION = 22;
    static constexpr uint32_t INVITE = 23;
    // Names with ROLEINFO are spread widely: 11 and 24 here, then 130, 138 and 8010. Compare with
    // the whole constant, since nearness of the numbers says nothing about kinship.
    static constexpr uint32_t ROLEINFO_BTN = 24;
    static constexpr uint32_t DEPLOYDRAG = 25;
    static constexpr uint32_t DEPLOY_USEIT = 26;
    static constexpr uint32_t UPGRADE_UPDATE = 27;
    static constexpr uint32_t CLICK_BUYPHY = 28;
    static constexpr uint32_t QUESTTRACK_FINDWAY = 29;
    static constexpr uint32_t GOTO_STAGEMAP = 30;
    static constexpr uint32_t STAGE_BATTLE_AUTO = 31;
    // Not to be confused with SELECT_PET, which is 7000.
    static constexpr uint32_t SELECT_PET_FATESLOT = 32;
    // FLATESLOT is the spelling of this entry and the next, FATESLOT that of 32 and 8022. A text
    // search for one of the two spellings does not find the other.
    static constexpr uint32_t FLATESLOTBTN = 33;
    static constexpr uint32_t FLATESLOT_SCENE_BTN = 34;
    static constexpr uint32_t HUNTFATE = 35;
    static constexpr uint32_t PICKUP = 36;
    static constexpr uint32_t SELL = 37;
    static constexpr uint32_t USE_COIN_RUNE = 38;
    // A search for PRACTISE finds 48 and 49 but not this one, which is spelt PRECTISE. Look for
    // both when tracing how starting, continuing and stopping are told.
    static constexpr uint32_t START_PRECTISE = 39;
    static constexpr uint32_t GET_LOGAWARDS = 40;
    static constexpr uint32_t TOPFUNC_BUTTON = 41;
    static constexpr uint32_t PRIVATE_SENDMSG = 42;
    static constexpr uint32_t SENDMSG = 43;
    static constexpr uint32_t EXIT_ARENA = 44;
    static constexpr uint32_t ARENA_START_CHALLENGE = 45;
    static constexpr uint32_t ARENA_APPLY_RANK = 46;
    static constexpr uint32_t SHOP_PAGING = 47;
    static constexpr uint32_t PRACTISE_CONTINUE = 48;
    static constexpr uint32_t PRACTISE_STOP = 49;
    static constexpr uint32_t CHATLINK = 50;
    // Differs from EXIT_BATTLE (0) and from BLACKHOUSE_EXITBATTLE (150): whoever waits for one of
    // them does not match the other two.
    static constexpr uint32_t EXIT_BATTLE_END = 51;
    static constexpr uint32_t BATTLE_AGAIN = 52;
    static constexpr uint32_t TAB_BUYBACK = 53;
    static constexpr uint32_t ARENA_OPTION_PLAYER = 54;
    static constexpr uint32_t RIGHT_UPDATE = 55;
    static constexpr uint32_t CLICK_HEAD = 56;
    static constexpr uint32_t DAILY_UPDATE = 57;
    // The TUTOR names do not stand together: this is 58, TUTOR_MISSIONSTAGE_OPEN is 73,
    // TUTOR_PAUSE, TUTOR_GOON and TUTOR_STOP are 110 to 112, and FATESLOT_TUTOR_PUT is 8022.
    static constexpr uint32_t TUTOR_STEP = 58;
    static constexpr uint32_t FRINEND_SELECT = 59;
    static constexpr uint32_t ADD_FRINEND = 60;
    static constexpr uint32_t ADD_FRINEND_PRIVATE = 61;
    static constexpr uint32_t EQUIP_USE_PRESCRIPTION = 62;
    static constexpr uint32_t EXIT_CAMP = 63;
    static constexpr uint32_t MIDLAYER_BUTTON = 64;
    static constexpr uint32_t JOIN_ACTIVE = 65;
    static constexpr uint32_t CAMP_BUTTON = 66;
    static constexpr uint32_t SEARCH_NAME = 67;
    static constexpr uint32_t CLICK_DAILY_QUEST_ITEM = 68;
    static constexpr uint32_t TRAIN_START = 69;
    static constexpr uint32_t TRAIN_SAVE = 70;
    static constexpr uint32_t STORY_CLICK = 71;
    static constexpr uint32_t OPEN_FUNCTION_PANEL = 72;
    static constexpr uint32_t TUTOR_MISSIONSTAGE_OPEN = 73;
    static constexpr uint32_t STAGE_BATTLEREPORT_SHOW = 74;
    static constexpr uint32_t SHOWQUEST = 75;
    static constexpr uint32_t RESETQUEST = 76;
    static constexpr uint32_t GET_BOUNDS = 77;
    static constexpr uint32_t PRESS_NEWSBOXESBTN = 78;
    static constexpr uint32_t SCENE_REFRESH = 79;
    static constexpr uint32_t EXITCITY = 80;
    static constexpr uint32_t SETTING_ADD_DATE = 81;
    static constexpr uint32_t OPEN_SETTING = 82;
    static constexpr uint32_t ACTIVITY_LIGHT = 83;
    static constexpr uint32_t QUERY_ACTIVEBOUNDS = 84;
    static constexpr uint32_t ATTACK_BOSS = 85;
    static constexpr uint32_t EXIT_BOSS = 86;
    static constexpr uint32_t BOSS_INSPIRE = 87;
    static constexpr uint32_t BOSS_DETAILOPEN = 88;
    // The numbers 89 to 91 are not in this list. Because of such gaps a loop from the lowest to
    // the highest value would also pass numbers that have no name here.
    static constexpr uint32_t CLICK_MAIL = 92;
    static constexpr uint32_t REFRESH_MISSION = 93;
    static constexpr uint32_t UPGRADE_UPDATE_PAGE = 94;
    static constexpr uint32_t WATCH_OTHERPET_INFO = 95;
    static constexpr uint32_t ACTIVITY_EFFECT = 96;
    static constexpr uint32_t STAGE_INFO_OPEN = 97;
    // The CONVOY ids fill 98 to 107 without a gap, and 108 already belongs to
    // ARENA_PLAY_BATTLE_REPORT. A further one therefore has to take a free number elsewhere, which
    // does no harm as long as ids are compared for equality and not by range.
    static constexpr uint32_t CONVOY_ATTACK = 98;
    static constexpr uint32_t CONVOY_REPAIR = 99;
    static constexpr uint32_t CONVOY_STARTBOAT = 100;
    static constexpr uint32_t CONVOY_FRIENDLIST = 101;
    static constexpr uint32_t CONVOY_STRANGELIST = 102;
    static constexpr uint32_t CONVOY_GETHELP = 103;
    static constexpr uint32_t CONVOY_SPEED = 104;
    static constexpr uint32_t CONVOY_OPENPANEL = 105;
    static constexpr uint32_t CONVOY_EXITCONVOY = 106;
    static constexpr uint32_t CONVOY_CLOSEPANEL = 107;
    static constexpr uint32_t ARENA_PLAY_BATTLE_REPORT = 108;
    static constexpr uint32_t TAX_SHOW = 109;
    static constexpr uint32_t TUTOR_PAUSE = 110;
    static constexpr uint32_t TUTOR_GOON = 111;
    static constexpr uint32_t TUTOR_STOP = 112;
    // The first block ends here with 113; the next begins at 120, so 114 to 119 have no name in
    // this list.
    static constexpr uint32_t GUILD_JOINACTIVE = 113;

    // Tavern, deploy team leader, formation reset, draug, another role's information, guild seven-star, black house,
    // oil equipment selection
    static constexpr uint32_t TAVERN_OPEN = 120;
    // TAVERN names take 120 to 126 and then 128, because 127 is DEPLOY_TEAMLEADER. TAVERN_OPTION,
    // from the first block, is 22.
    static constexpr uint32_t TAVERN_GETHERO = 121;
    static constexpr uint32_t TAVERN_SELECTEDHERO = 122;
    static constexpr uint32_t TAVERN_FOODHERO = 123;
    static constexpr uint32_t TAVERN_GETTAVERNCOLDATA = 124;
    static constexpr uint32_t TAVERN_COLLECTION = 125;
    static constexpr uint32_t TAVERN_GETHIREHEROS = 126;
    static constexpr uint32_t DEPLOY_TEAMLEADER = 127;
    static constexpr uint32_t TAVERN_TURNCARD = 128;
    static constexpr uint32_t FORMATION_RESET = 129;
    // The DRAUG ids run from 130 to 140 with one stranger among them: 138 is OTHERROLEINFO_OPTION.
    // A test such as "from 130 to 140" would take that one in too, so list the ids one by one.
    static constexpr uint32_t DRAUG_SELECTROLEINFO = 130;
    static constexpr uint32_t DRAUG_SIFTPROPPANEL = 131;
    static constexpr uint32_t DRAUG_ACTIVEPROP = 132;
    static constexpr uint32_t DRAUG_LOCKPROP = 133;
    static constexpr uint32_t DRAUG_REQUEST_PANEL = 134;
    static constexpr uint32_t DRAUG_BATCH_SUCCINCT = 135;
    static constexpr uint32_t DRAUG_BATCH_SAVE = 136;
    static constexpr uint32_t DRAUG_CLOSEBATCH_PANEL = 137;
    static constexpr uint32_t OTHERROLEINFO_OPTION = 138;
    static constexpr uint32_t DRAUG_REFRESH = 139;
    static constexpr uint32_t DRAUG_BUTTON = 140;
    static constexpr uint32_t SEVENSTAR_HUMAN = 141;
    static constexpr uint32_t SEVENSTAR_HUMANCALL = 142;
    // The BLACKHOUSE ids are 143 to 150 without a gap. Leaving the house (143) and leaving a
    // battle in it (150) have different numbers.
    static constexpr uint32_t BLACKHOUSE_EXIT = 143;
    static constexpr uint32_t BLACKHOUSE_ROOMDICE = 144;
    static constexpr uint32_t BLACKHOUSE_ISENTER = 145;
    static constexpr uint32_t BLACKHOUSE_BATTLEDICE = 146;
    static constexpr uint32_t BLACKHOUSE_GETBONUS = 147;
    static constexpr uint32_t BLACKHOUSE_ESCAPEDICE = 148;
    static constexpr uint32_t BLACKHOUSE_RESET = 149;
    static constexpr uint32_t BLACKHOUSE_EXITBATTLE = 150;
    static constexpr uint32_t ADDMONSTER_SELECTITEM = 151;

    // Mystery shop, skill stones, hegemony city, beauty skills, the HUD's left queue
    static constexpr uint32_t MISTERY_BUY = 1000;
    static constexpr uint32_t MISTERY_FRESH = 1001;
    static constexpr uint32_t MISTERY_GOBACKBAG = 1002;
    // The numbers 1003 and 1004 have no name here, nor have 1007 to 1018 after the next entry.
    static constexpr uint32_t WEAPON_SKILLSTONE_QUENCH = 1005;
    static constexpr uint32_t SKILLSTONE_SELECTWEAPON = 1006;
    static constexpr uint32_t HEGEMON_CITY_ROLE_MOVE = 1019;
    // This name is spelt HEGEMONY, its neighbours HEGEMON. Searching for HEGEMON finds both
    // spellings, searching for HEGEMON_CITY misses this one.
    static constexpr uint32_t HEGEMONY_CITY_BUTTON = 1020;
    static constexpr uint32_t EXIT_HEGEMON_CITY = 1021;
    static constexpr uint32_t CLICKNPC_HEGEMON_CITY = 1022;
    static constexpr uint32_t MOVEIN_HEGEMON_CITY = 1023;
    static constexpr uint32_t BEAUTY_SKILL_BUTTON = 1032;
    // LEFTQUEUE_UPDATECONTENT belongs to the same family of names but is 8027, far from this entry
    // and the next.
    static constexpr uint32_t LEFTQUEUE_LINK = 1033;
    static constexpr uint32_t LEFTQUEUE_CDCHANGE = 1034;

    // The only entry between 1034 and 5000. RESEARCH_UP, the other name with RESEARCH, is 21.
    static constexpr uint32_t RESEARCH_SHOW = 2001;

    // Guild, six arts, role level-up, fate debris exchange, mission map wipe-out
    static constexpr uint32_t OPEN_CREATE_GUILD_VIEW = 5000;
    static constexpr uint32_t CREATE_GUILD = 5001;
    static constexpr uint32_t GUILD_ALL_SHOWOTHER = 5002;
    static constexpr uint32_t GUILD_OTHER_MEMEBR = 5003;
    static constexpr uint32_t GUILDUI_BUTTON = 5004;
    static constexpr uint32_t GUILD_ALL_LIST = 5005;
    static constexpr uint32_t GUILD_APPLY_LIST = 5006;
    static constexpr uint32_t GUILD_APPLYCATION_AGREE = 5007;
    static constexpr uint32_t GUILD_APPLYCATION_CANCEL = 5008;
    static constexpr uint32_t GUILD_MEMBER_OPERATE = 5009;
    static constexpr uint32_t GUILD_INFO_CHANGE = 5010;
    static constexpr uint32_t GUILD_SEARCH = 5011;
    static constexpr uint32_t GUILD_SELECT_AISSIT = 5012;
    static constexpr uint32_t GUILD_CHANGE_CHAIR = 5013;
    static constexpr uint32_t GUILDUI_TAB = 5014;
    // Written partly in small letters, unlike its neighbours. C++ tells upper from lower case, so
    // GUILD_INCENSE would not compile.
    static constexpr uint32_t Guild_incense = 5015;
    static constexpr uint32_t SIXARTS_HANDLER = 5016;
    static constexpr uint32_t HUMAN_LEVELUP = 5017;
    static constexpr uint32_t DEBRIS_EXCHANGE = 5018;
    static constexpr uint32_t MISSIONMAP_WIPEOUT = 5019;

    // Role window grids and buttons, item merge, login screen, account binding in the settings window, guild boss
    // time, assist roles, money tree
    static constexpr uint32_t ONCLICK_GRID = 6000;
    static constexpr uint32_t ONPUT_GRID = 6001;
    static constexpr uint32_t ONDOUBLE_CLICK_GRID = 6002;
    static constexpr uint32_t ONCLICK_ROLE_BTN = 6003;
    static constexpr uint32_t MERGE_BTN = 6004;
    static constexpr uint32_t MERGE_CLICK_GRID = 6005;
    static constexpr uint32_t QUICK_LOGIN_BTN = 6006;
    // The ACCOUNT names hold 6007 to 6011 and, after the guild, assist role and money tree
    // entries, 6019 and 6020. The range from 6007 to 6020 therefore covers ids that have nothing
    // to do with accounts.
    static constexpr uint32_t ACCOUNT_LOGIN_BTN = 6007;
    static constexpr uint32_t ACCOUNT_BIND_CHECK_USERNAME = 6008;
    static constexpr uint32_t ACCOUNT_BIND_CHECK_PWD = 6009;
    static constexpr uint32_t ACCOUNT_BIND_REG = 6010;
    static constexpr uint32_t ACCOUNT_BIND_DIRECT = 6011;
    // More GUILD names are at 113, from 5000 on and at 8001, so this block alone does not show
    // what a guild screen may have to listen to.
    static constexpr uint32_t GUILD_TIMESELECT = 6012;
    static constexpr uint32_t ASSISTROLE_OPEN = 6013;
    static constexpr uint32_t ASSISTROLE_BATTLE = 6014;
    static constexpr uint32_t ASSISTROLE_BACK = 6015;
    static constexpr uint32_t MONEYTREE_JOIN = 6016;
    static constexpr uint32_t MONEYTREE_GETBONUS = 6017;
    static constexpr uint32_t MONEYTREE_CHECKJOIN = 6018;
    static constexpr uint32_t ACCOUNT_LOGIN_SWITCH = 6019;
    static constexpr uint32_t ACCOUNT_LOGIN_CALLBACK = 6020;

    // General selection, private chat partners, return to mission and stage, background ready, main HUD menu
    static constexpr uint32_t SELECT_PET = 7000;
    static constexpr uint32_t SELECT_PRVIATEROLE = 7001;
    // The third letter is a small L, not a capital one. Copy the name instead of typing it.
    static constexpr uint32_t DEl_PRVIATEROLE = 7002;
    static constexpr uint32_t RETURN_MISSIONSTAGE = 7003;
    static constexpr uint32_t RETURN_MISSION = 7004;
    static constexpr uint32_t BG_READY = 7005;
    static constexpr uint32_t MAIN_MENU = 7006;
    static constexpr uint32_t MAIN_SYSCLICK = 7007;

    // Load-more lists, guild back, bless, player properties, kits, six arts buff, tavern one-key actions, divine
    // weapons, fashion and enchant stones, bag, path finding, market, fate slot tutorial, landlords, cooldown and left
    // queue, eudemons, single goods, gem tips, top function id
    static constexpr uint32_t SCROLL_UPDATE = 8000;
    static constexpr uint32_t GUILD_BACK = 8001;
    static constexpr uint32_t BLESS_EXIT = 8002;
    static constexpr uint32_t BLESS_BUTTON = 8003;
    static constexpr uint32_t PROP_CHANGE = 8004;
    static constexpr uint32_t KITS_LOOKAWARD = 8005;
    static constexpr uint32_t KITS_GETAWARD = 8006;
    static constexpr uint32_t SIXARTS_BUFF = 8007;
    static constexpr uint32_t ONEKEY_SEND = 8008;
    static constexpr uint32_t ONEKEY_DISMISS = 8009;
    static constexpr uint32_t WEAPONFALLDOWN_ROLEINFO_OPTION = 8010;
    static constexpr uint32_t WEAPONFALLDOWN_UPGRADE_BTN = 8011;
    static constexpr uint32_t FASHION_SHOW_CK = 8012;
    static constexpr uint32_t EXCHANTMENTSTONE_BUY = 8013;
    static constexpr uint32_t BAG_INVALIDE_ITEM = 8014;
    static constexpr uint32_t FINDWAY_CLICK = 8015;
    static constexpr uint32_t GOODS_PAGES = 8016;
    static constexpr uint32_t HOT_PAGES = 8017;
    static constexpr uint32_t MARKET_SEARCH = 8018;
    static constexpr uint32_t MARKET_MARQUEE = 8019;
    static constexpr uint32_t MARKET_CLASS = 8020;
    static constexpr uint32_t MARKET_SELLITEM = 8021;
    static constexpr uint32_t FATESLOT_TUTOR_PUT = 8022;
    // The number before this one, 8023, has no name in this list.
    static constexpr uint32_t LANDLORDS_EXPPOP_PANEL = 8024;
    static constexpr uint32_t LANDLORDS_YOUROWNER = 8025;
    static constexpr uint32_t CDQUEUE_UPDATEHEIGHT = 8026;
    static constexpr uint32_t LEFTQUEUE_UPDATECONTENT = 8027;
    // EUDEMON ids hold 8028 to 8039 and 8041. Between them 8040 is SINGLEGOODS_BUY, so a range
    // test up to 8041 would also catch a purchase of goods.
    static constexpr uint32_t EUDEMON_UNLOCK = 8028;
    static constexpr uint32_t EUDEMON_BATTLE_CLICK = 8029;
    static constexpr uint32_t EUDEMON_LEVELUP = 8030;
    static constexpr uint32_t EUDEMON_REFRESH_XUEMAI = 8031;
    static constexpr uint32_t EUDEMON_SELL = 8032;
    static constexpr uint32_t EUDEMON_LOCK_PATH = 8033;
    static constexpr uint32_t EUDEMON_CANJUAN_CLICK = 8034;
    static constexpr uint32_t EUDEMON_MAPGRID_CLICK = 8035;
    static constexpr uint32_t EUDEMON_BATTLE_UPDATA = 8036;
    static constexpr uint32_t EUDEMON_INFOVIEW_UPDATA = 8037;
    static constexpr uint32_t EUDEMON_SHOWSUPER_OPEN = 8038;
    static constexpr uint32_t EUDEMON_QUICKBUTTON = 8039;
    static constexpr uint32_t SINGLEGOODS_BUY = 8040;
    static constexpr uint32_t EUDEMON_TALENTBUTTON = 8041;
    // The underscore stands after SINGLE here but after SINGLEGOODS in 8040, so a search for
    // SINGLEGOODS finds only the other one.
    static constexpr uint32_t SINGLE_GOODSNUM_CHANGE = 8042;
    static constexpr uint32_t GENSTONE_LAYIN_TIPS = 8043;
    static constexpr uint32_t UPDATE_TOPFUNCID = 8044;

    // Debate quiz and the activity schedule button
    static constexpr uint32_t DEBATE_SELECTEDCB = 80024;
    // Numbers of this block are above 65535 and need the 32 bits of the type. Stored in an
    // unsigned 16-bit variable, 80025 would turn into 80025 - 65536 = 14489 and match nothing
    // here.
    static constexpr uint32_t DEBATE_PLAYERITEM_ITEM_MENUCLICK = 80025;
    // The number 80026 has no name in this list.
    static constexpr uint32_t ACTIVE_CLIENT_BTNCLICK = 80027;
};
