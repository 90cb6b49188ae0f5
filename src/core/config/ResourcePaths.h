#pragma once
#include <string>
#include <vector>

// Where every file lies that is loaded by a name or an id, and what is loaded at the start. The paths are for the
// ResourceLoader; only sounds and films are complete addresses.
//
// Many names come from the server. One that could lead out of its folder has an empty path, which no loader accepts.
class ResourcePaths {
public:
    // ---- Lists that the preloader loads, in their order

    static std::vector<std::string> getConfigRes(); // the start-up settings, and the operator's logo if there is one
    static std::vector<std::string> getLoginRes();  // what the start screen needs
    static std::vector<std::string> getGameRes();   // what the city needs
    static std::vector<std::string> getFRes();      // the channel value, where the device does not know it

    // ---- Pictures and animations

    static std::string getItemIcon(const std::string& name) { return shared("item/" + name + ".jpg"); }
    static std::string getFateIcon(const std::string& name) { return shared("fateslot/" + name + ".png"); }
    static std::string getTalentIcon(const std::string& name) { return shared("talent/" + name + ".jpg"); }
    static std::string getMissionIcon(const std::string& name) { return shared("mission/" + name + ".jpg"); }
    static std::string getHeadIcon(const std::string& name) { return shared("head/" + name + ".png"); }
    static std::string getNpcSmallHeadIcon(const std::string& name) { return shared("npcHead/small/" + name + ".jpg"); }
    static std::string getNpcBigHeadIcon(const std::string& name) { return shared("npcHead/big/" + name + ".jpg"); }
    static std::string getNpcBodyHeadIcon(const std::string& name) { return shared("npcHead/body/" + name + ".png"); }
    static std::string gethelpIMG(const std::string& name) { return shared("npcHead/body/" + name + ".png"); }
    static std::string getLoginBodyIcon(const std::string& name) {
        return shared("npcHead/loginbody/" + name + ".png");
    }
    static std::string getMapPath(const std::string& name) { return shared("map/" + name + ".jpg"); }
    static std::string getCharPath(const std::string& name) { return shared("char/" + name + ".img"); }
    static std::string getEffectPath(const std::string& id); // in the player's language, when it shows words
    static std::string getSceneIcon(const std::string& name) { return shared("scene/" + name + ".png"); }
    static std::string getBuffIcon(const std::string& name) { return shared("buff/" + name + ".jpg"); }
    static std::string getArenaBody(const std::string& name) { return shared("arena/" + name + ".jpg"); }
    static std::string getCharBody(const std::string& name, const std::string& ext) {
        return shared("charBody/" + name + "." + ext);
    }
    static std::string getStoryImg(const std::string& name) { return shared("story/" + name + ".jpg"); }
    static std::string getDraugImg(const std::string& name, const std::string& folder) {
        return shared("draug/" + folder + "/" + name + ".png");
    }
    static std::string getBeautyImg(const std::string& name, const std::string& ext = "png") {
        return shared("beauty/" + name + "." + ext);
    }
    static std::string getBeautySWF(const std::string& name); // a clip
    static std::string getSevenStarBg(const std::string& name) { return shared("sevenstar/" + name + ".jpg"); }
    static std::string getMoneyTreeImg(const std::string& name) { return shared("moneytree/" + name + ".png"); }
    static std::string getFashionImg(const std::string& name) { return shared("fashion/" + name + ".png"); }
    static std::string getShenbingItemIcon(const std::string& name) { return shared("shenbing/" + name + ".png"); }
    static std::string getBuildImgPath(const std::string& name); // in the player's language
    static std::string getBlackHouseImg(const std::string& name, const std::string& ext = "jpg") {
        return shared("blackhouse/" + name + "." + ext);
    }
    static std::string getTwelveHero(const std::string& name) { return shared("oil/" + name + ".png"); }
    static std::string getWeaponSkillImg(const std::string& name) { return shared("weaponskill/" + name + ".jpg"); }

    // ---- Files in the player's language

    static std::string getSceneTextIcon(const std::string& name) {
        return inLanguage("resource/image/sence/" + name + ".png");
    }
    static std::string getTextIcon(const std::string& name, const std::string& folder, const std::string& ext = "png") {
        return inLanguage("resource/image/" + folder + "/" + name + "." + ext);
    }
    static std::string getEffectLangPath(const std::string& id);
    static std::string getActivityImg(const std::string& name) {
        return inLanguage("resource/image/activity/" + name + ".jpg");
    }
    static std::string getTwelveHeroStepImg(const std::string& name) {
        return inLanguage("resource/image/oil/" + name + ".png");
    }
    static std::string getStory(int id) { return inLanguage("resource/story/" + std::to_string(id) + ".xml"); }
    static std::string getCharNamePath() { return inLanguage("name.txt"); } // to choose from for a new role

    // ---- Sounds and films, which are played straight from the resource server

    static std::string getSoundPath(int id) { return onServer("sound/" + std::to_string(id) + ".mp3"); }
    static std::string getCgPath(const std::string& name) { return onServer("sound/" + name + ".flv"); }

    // ---- Names of files without their folder and extension, by which the preloader knows what has come

    static constexpr const char* CONFIG = "config";
    static constexpr const char* PLATFORM_LOGO = "logo";
    static constexpr const char* RES_LANG_NAME = "lang";
    static constexpr const char* RES_STYLE_NAME = "style";
    static constexpr const char* RES_COM_NAME = "com";
    static constexpr const char* MODIFIED_NAME = "modified";
    static constexpr const char* RES_TUTOR_NAME = "tutor";
    static constexpr const char* LOGIN_UI_NAME = "login";
    static constexpr const char* COMMON_UI_NAME = "common";
    static constexpr const char* TEXT_UI_NAME = "text";
    static constexpr const char* F_NAME = "cab5cdfccdeb6fc2d7dbbd2436c533e8";

    // ---- Animations, for getEffectPath

    static constexpr const char* DEFAULT_ANI = "00000"; // in the place of one that does not load

    // What an NPC has for the player.
    static constexpr const char* QUEST_YELLOW_ASK = "10010";
    static constexpr const char* QUEST_YELLOW_HI = "10008";
    static constexpr const char* QUEST_GRAY_HI = "10009";
    static constexpr const char* QUEST_GRAY_ASK = "10011";

    static constexpr const char* QUEST_FINISH = "10012";
    static constexpr const char* PLAYER_UPLEVEL = "10013";
    static constexpr const char* QUEST_ACCEPT = "10014";
    static constexpr const char* UPGRADE = "10016";          // of equipment
    static constexpr const char* RESEARCH_UPGRADE = "10023"; // of talents and oil equipment, and for a levied tax
    static constexpr const char* CHANGE_DEPLOY = "10024";    // another member in the formation
    static constexpr const char* MOUSE_CLICK = "10017";
    static constexpr const char* BATTLE_GO_EFFECT = "10021";

    // Results of a training, 0 to 3.
    static constexpr const char* TRAIN_DAXIONG = "10025";
    static constexpr const char* TRAIN_XIONG = "10026";
    static constexpr const char* TRAIN_JI = "10027";
    static constexpr const char* TRAIN_DAJI = "10028";

    static constexpr const char* SIXART_UPGRAD = "10045";
    static constexpr const char* SIXART_FIRE = "24078";
    static constexpr const char* SIXART_BOM = "24079";
    static constexpr const char* ACTIVE_START_ITEM = "10048"; // an activity that one can join now
    static constexpr const char* DRAUG = "10049";
    static constexpr const char* QUENCH_EFFECT = "10049"; // of skill stones
    static constexpr const char* OPENFUN_EFFECT = "10050";
    static constexpr const char* OPENFUN_WORDEFFECT = "10051";
    static constexpr const char* SCROLL_ARROW = "10053";

    // The glow of divine weapons, by their colour.
    static constexpr const char* SHENBING_COLOR1 = "10055";
    static constexpr const char* SHENBING_COLOR2 = "10056";
    static constexpr const char* SHENBING_COLOR3 = "10057";
    static constexpr const char* SHENBING_COLOR4 = "10058";
    static constexpr const char* SHENBING_COLOR7 = "10059";

    static constexpr const char* EUDEMON_EMPTYPOSITION = "10057";
    static constexpr const char* EUDEMON_BOMB = "24059";
    static constexpr const char* EUDEMON_HUNTBORDER = "30044";
    static constexpr const char* BEAUTY_MAKE = "10065";
    static constexpr const char* BEAUTY_GETFRUTE = "10066";
    static constexpr const char* BEAUTY_UPLEVEL = "10067";
    static constexpr const char* BEAUTY_TRIP = "10068";
    static constexpr const char* BEAUTY_FLOWER = "24085";
    static constexpr const char* TEAMSKILL1 = "24045";
    static constexpr const char* TEAMSKILL2 = "24046";
    static constexpr const char* TEAMSKILL3 = "24047";
    static constexpr const char* BATTLE_GET_YUANBAO = "24048";
    static constexpr const char* BATTLE_WIN_EFFECT = "60058";
    static constexpr const char* TAVERN_EFFECT1 = "24054"; // a visit
    static constexpr const char* TAVERN_EFFECT2 = "24055"; // who is fed
    static constexpr const char* SKILL_STONE_MIX = "24059";
    static constexpr const char* BLESS_SMOKING = "24057";
    static constexpr const char* BLESS_ITEM = "24058";
    static constexpr const char* MONEYTREEEFFECT = "24064";
    static constexpr const char* FATESLOT_DEBRIS = "24069";
    static constexpr const char* FATESLOT_DEBRIS_ROAD = "24070"; // its flight
    static constexpr const char* AUTOFINDWAYTIPS = "60001";      // the hero walks by himself
    static constexpr const char* AUTOFINDWAY_HAND = "50014";
    static constexpr const char* ACTIVITY_FRAME = "60003"; // around a button that has something new
    static constexpr const char* ENTERGAME_EFFECT = "60012";
    static constexpr const char* TUTOR_ARROW = "60059";
    static constexpr const char* MISSIONSTAGE_SELECTED = "50015";

    // The sockets of a gem inlay.
    static constexpr const char* GEMSTONE_INLAY_EFFECT1 = "60060";
    static constexpr const char* GEMSTONE_INLAY_EFFECT2 = "60061";
    static constexpr const char* GEMSTONE_INLAY_EFFECT3 = "60062";
    static constexpr const char* GEMSTONE_INLAY_EFFECT4 = "60063";
    static constexpr const char* GEMSTONE_INLAY_EFFECT5 = "60064";

    // ---- Backgrounds, for getMapPath

    static constexpr const char* WORLDMAP = "0";
    static constexpr const char* FATESLOT_BG = "1";
    static constexpr const char* AREA_BG = "2"; // the arena's map
    static constexpr const char* BLESS_BG = "3";
    static constexpr const char* EUDEMONMAP_BG = "6";
    static constexpr const char* CAMP_BG = "42002";
    static constexpr const char* BOSS_BG = "44001";
    static constexpr const char* BOSS_BATTLE_BG = "44001"; // also against a guild's boss
    static constexpr const char* CONVOY_BG = "44003";      // also of its battles
    static constexpr const char* FORMATION_BG = "44004";   // battles for a formation
    static constexpr const char* ASSISTROLE_BG = "44005";
    static constexpr const char* TWELVEHERO_BG = "44007"; // also against landlords
    static constexpr const char* HEGEMON_BATTLE = "44010";
    static constexpr const char* HEGEMONCITYMAP = "44012";
    static constexpr const char* SELECT_BG = "50003"; // where a role is made
    static constexpr const char* AREA_BATTLE_BG = "50004";
    static constexpr const char* CAMP_BATTLE_BG = "50006";
    static constexpr const char* DEBATE_BG = "50012";
    static constexpr const char* DEBATEWAIT_BG = "50013";
    static constexpr const char* GOD_DART_BG = "50014";
    static constexpr const char* MOBILE_LOGIN_BG = "60003";
    static constexpr const char* BEAUTYRECEIVEMAP_BG = "60004";
    static constexpr const char* FORMATION_CITY_BG = "70001";

    static constexpr const char* BATTLE_LOADRES_BG = "11004"; // the loading screen's figure, for getCharBody

private:
    static std::string shared(const std::string& path);
    static std::string updated(const std::string& path);
    static std::string inLanguage(const std::string& path);
    static std::string onServer(const std::string& path);
};
