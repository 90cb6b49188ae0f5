#pragma once
#include "runtime/base/Value.h"

#include <algorithm>
#include <map>
#include <string>

// Where files come from.
struct LoadPaths {
    static constexpr int NORMAL_LOAD = 0; // every file straight from the resource root
    static constexpr int MD5_LOAD = 1;    // under hashed names, kept on the device, in listed versions
    static int LOAD_MODE;

    static std::string RES_ROOT_PATH; // the chosen region's; empty until then, which means the application's package
    static constexpr const char* UPDATE_PATH = "assets/update/";
    static constexpr const char* ADD_PATH = "assets/resource/";
    static std::string MD5_UPDATE_PATH; // "assets/" and the client's version
    static constexpr const char* MD5_ADD_PATH = "assets/res";
    static constexpr int MUTI_LOAD_COUNT = 2; // resources at a time
    static constexpr int ADDRESSES = 20;      // more than a player can ask for while the first ones get no answer

    static constexpr const char* TXT = "txt";
    static constexpr const char* XML = "xml";
    static constexpr const char* LUA = "lua";
    static constexpr const char* RES = "res"; // packed images
    static constexpr const char* IMG = "img"; // an animation
    static constexpr const char* SWF = "swf"; // a clip
    static constexpr const char* TEXT_ALLOW = "xml|txt|img|res|lua";
    static constexpr const char* DISPLAY_ALLOW = "png|jpg|swf";

    static std::map<std::string, int> RESOURCE_LIST; // the newest version of each listed file
    static Value::Map MODIFIED;                      // the versions that the device holds, see LocalFileCache
};

// What a file is, how urgent, and how it ended.
struct LoadConstants {
    static constexpr int PACK = 1, CACHE = 2, WEB = 3; // where a file lies

    // A higher priority starts first.
    static constexpr int MAP_PRIORITY = 100;
    static constexpr int TOPGRID_PRIORITY = 90;
    static constexpr int CHAR_PRIORITY = 60;
    static constexpr int EFFECT_PRIORITY = 50;
    static constexpr int PANEL_PRIORITY = 40;
    static constexpr int ITEM_PRIORITY = -1;

    static constexpr int RES_TEXT = 1;    // bytes, or XML for ".xml"
    static constexpr int RES_DISPLAY = 2; // a picture or clip
    static constexpr int RES_UNKNOWN = 3;

    static constexpr int RELOADNUM = 6; // how often a file that makes no sense is fetched again
    // A phone may be in a lift, a server busy for a moment. All in milliseconds.
    static constexpr double PATIENCE = 10'000;       // so long without a byte counts as no answer
    static constexpr double LONG_PATIENCE = 30'000;  // the same for what must not be asked twice, or is welcome late
    static constexpr double ASK_AGAIN_AFTER = 1500;  // the pause before a file without an answer is asked for again
    static constexpr double ASK_AGAIN_FOR = 5000;    // counted from the first failure; then the file has failed
    static constexpr double FORGET_FAILURE = 10'000; // so long after a failure, a request is a new attempt
    static constexpr double LONGEST_PAUSE = 300'000;

    // How long a failure is remembered, by how long the one before it was. What comes damaged or is refused will be no
    // better in a moment, and may be large, so it is left alone for longer each time.
    static double pauseAfter(double lastPause, bool wasAnswered) {
        return wasAnswered ? std::clamp(2 * lastPause, FORGET_FAILURE, LONGEST_PAUSE) : FORGET_FAILURE;
    }

    static constexpr const char* RES_IO_ERROR = "ioError";
    static constexpr const char* RES_ANSWER_ERROR = "no answer";     // the server is silent, or has a fault of its own
    static constexpr const char* RES_MISSING_ERROR = "no such file"; // as the server or the package says
    static constexpr const char* RES_FILE_ERROR = "file load error";
    static constexpr const char* RES_PATH_ERROR = "unKnown file type ";
    static constexpr const char* RES_PARSE_TIMOUT = "parse file time out"; // a decoder takes too long
    static constexpr const char* RES_XML_ERROR = "xml file parse error";
    static constexpr const char* RES_SIZE_ERROR = "file size is null";

    // The status of a load item.
    static constexpr int LOAD = 0;
    static constexpr int PARSE = 1;
    static constexpr int COMPLETE = 2;
    static constexpr int ERROR = 3;
    static constexpr int CANCEL = 4;
};
