#pragma once
#include "runtime/base/Bytes.h"

#include <string>

// Copies of downloaded files on the device, under their hashed names, and the version of each. What the application
// was delivered with comes first and is never written or deleted.
class LocalFileCache {
public:
    // Where an "ipad" edition keeps its copies: nowhere, or in the folder for documents, caches or temporary files. All
    // other editions keep them in the private storage.
    static constexpr int NOCACHE = 0, DOC = 1, CACHE = 2, TMEP = 3;

    static void setPath(const std::string& mobileType); // until this is called, no copies are kept
    static void setDir(int choice);
    static std::string path(); // the folder's address, with the "/" at its end

    static int find(const std::string& name); // LoadConstants::PACK, CACHE or WEB
    static void save(const std::string& name, ByteView bytes);
    static void del(const std::string& name);

    // ---- Versions of listed files, in LoadPaths::MODIFIED: a number, or a list with one number while that version is
    // on its way. They are stored together, soon after one of them has arrived: a copy whose version a crash has lost
    // is only fetched once more.

    static bool holds(const std::string& name, int version); // also when it is on its way: a copy is whole or missing
    static void expect(const std::string& name, int version);
    static bool isModified(const std::string& name); // whether a new version of the file is on its way
    static void arrived(const std::string& name);
    static constexpr double STORE_AFTER = 2000; // ms
};
