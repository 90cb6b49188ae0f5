#pragma once
#include "core/load/LoadPaths.h"
#include "runtime/base/Bytes.h"
#include "runtime/base/Callback.h"
#include "runtime/display/Picture.h"
#include "runtime/files/Xml.h"

#include <optional>
#include <string>
#include <vector>

class Clip;

// One requested file, shared by all who have asked for it. It knows where the file comes from, how much of it has
// arrived, and in the end its content.
class LoadItem : public Object {
public:
    using Handler = Callback<void(LoadItem&)>;

    LoadItem(const std::string& url, bool isDecrypt, int type);

    const std::string realUrl; // the path or address that was asked for
    std::string loadUrl;       // the address that is fetched
    std::string fileName;
    std::string fileExt;
    std::string fileFullName() const { return fileName + "." + fileExt; }
    int type;
    uint32_t bytesLoaded = 0; // counted only for a file with a progress handler, as `bytesTotal` is
    uint32_t bytesTotal = 0;  // 0 when it is not known
    int priority = 0;
    int status = LoadConstants::LOAD;
    int reloadNum = 0;
    std::optional<double> failingSince; // by the clock, in milliseconds; empty once the file is there
    double pause = 0;                   // how long its last failure is remembered, or that of the item before it
    bool isMissing = false;             // there is no such file, so nobody has to ask again
    const bool isDecrypt;               // true for a resource path, false for a complete address
    bool isMasked = false;              // whether ResourceDescrambler has to unmask the bytes
    bool useCookies = true;
    double patience = LoadConstants::PATIENCE; // milliseconds without a byte until that counts as no answer
    std::string md5Path;                       // the file's name on the device; empty when no copy is kept
    std::string dir;
    Handler progressHandler;

    // ---- The content. Which of them is there follows from the kind of file.
    Bytes bytes;
    Xml xml;
    Ref<Picture> picture;
    Ref<Clip> clip;
    Ref<Object> decoded; // what a reader has made of the bytes, so that the next one need not
    bool hasData() const;

    // The address with "?t=" and a digest of the time or a version, in place of any "?t=" that it has. No cache on the
    // way answers the first with an old file.
    static std::string addTimestamp(const std::string& url);
    static std::string addVersion(const std::string& url, int version);

    // Each handler is held once, and hears once either of the end or of the failure. One that throws keeps no other
    // from hearing.
    void addCompleteHandler(const Handler& handler);
    void addErrorHandler(const Handler& handler);
    void clearCompleteHandlers() { completeHandlers_.clear(); }
    void clearErrorHandlers() { errorHandlers_.clear(); }
    void dispatchComplete();
    void dispatchError(); // deletes the copy on the device too, which may be the reason

    void fail(bool wasAnswered);                                            // it counts as failed from now on
    double nextAttempt() const { return failingSince.value_or(0) + pause; } // when it is worth one, by the clock

    // For whoever finds the content damaged while reading it. The item counts as failed from now on, its copy on the
    // device goes, and the next attempt fetches the file anew.
    void reject();

    // ---- For the loader
    void onProgress(size_t loaded, size_t total);
    void onComplete();
    void prepareReload();

    std::string toString() const; // for the log, which gets only the host of a complete address

private:
    void urlHandler();
    void chooseLoadUrl();

    std::vector<Handler> completeHandlers_;
    std::vector<Handler> errorHandlers_;
    const double startTime_;
    double loadTime_;
};
