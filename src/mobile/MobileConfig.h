#pragma once
#include "core/load/LoadPaths.h"
#include "core/res/ResourceStore.h"
#include "runtime/files/Store.h"
#include "runtime/files/Xml.h"

#include <string>
#include <vector>

class LoadItem;

// Where everything lies that a player needs to log in: the regions of the world, the servers of each, and what the
// operator says of this edition. The login flow loads the files, in this order:
//
//   region list -> one region -> its server list and application configuration -> one server -> its "config.xml"
//
// Entries are read as they stand in the files: `region.attribute("name")`, `region.child("web_help").text()`. What is
// missing is empty.
class MobileConfig {
public:
    // ---- From the start-up configuration

    static constexpr const char* CONFIG_MOBILE_IPAD = "ipad";
    static constexpr const char* CONFIG_MOBILE_AND = "android";
    static inline const std::string& MOBILETYPE = ResourceStore::MOBILETYPE; // one of these two
    static inline const std::string& MOBILERES = ResourceStore::MOBILERES;   // what pictures it wants: "hd"
    static inline const std::string& REGION = ResourceStore::REGION;         // the folder of the region list

    // ---- The files, and the pages of the account service:
    //
    //   MobileConfig::load(MobileConfig::getServerListPath(), {this, &LoginFlowView::onServerList}, {this, failed});

    using Handler = Callback<void(LoadItem&)>;
    static void load(const std::string& address, const Handler& done, const Handler& failed, bool useCookies = false,
                     double patience = LoadConstants::PATIENCE);
    static std::string getRegionPath();
    static std::string getAppConfigPath();                                                   // of the current region
    static std::string getServerListPath();                                                  // of the current region
    static std::string getGameServerConfigPath();                                            // of the current server
    static std::string getVerifyPath(const std::string& userName);                           // whether the name is free
    static std::string getRegPath(const std::string& userName, const std::string& password); // never to be logged

    // What was loaded, whatever its address ends in. Empty when it is no XML.
    static Xml read(const LoadItem& file);

    // Each says whether it was such a list at all. When not (a hotspot answers with a page of its own), what is held
    // stays, and the load counts as failed.
    static bool initRegionConfig(const Xml& regions); // forgets the servers
    static bool initSeverList(const Xml& servers);
    static void initMobileConfig(const Xml& configuration);

    // ---- What was read, in the order of the files. Empty until then.

    static inline std::vector<Xml> regionlist;
    static inline std::vector<Xml> serverlist;
    static inline Xml mobileConfig; // the operator's word on maintenance, versions and switches
    static inline std::string appID;

    // ---- What was chosen

    static const Xml& curRegion();
    static void setCurRegion(const Xml& region); // all resources come from there from now on

    static inline std::string curServerName;
    static inline std::string curServerPath;  // with a "/" at its end
    static inline std::string lastServerName; // the one before
    // The server of that name, or else the one that new players get. Without a list, none.
    static void setCurServer(const std::string& name);

    // The entry of that name, else the one that is marked as the first choice, else the second. May be none.
    static Xml searchItem(const std::string& name, const std::vector<Xml>& entries);

    // ---- What stays on the device. LoginMemory reads, writes and clears both, and knows of the password.

    static Store USER_LOGIN_INFO() { return Store("qx_uInfo"); }
    static Store QUICK_LOGIN_INFO() { return Store("qx_qInfo"); }

    static inline std::string packName; // of the application, as the phone knows it
    static inline bool isAutoLogin = false;
};
