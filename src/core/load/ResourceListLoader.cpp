/*
 * Hands the files of a list to the shared ResourceLoader and counts the answers until the list is
 * through. `setFileList` comes before `load`, and both are refused while a job runs. Each callback
 * carries the number of its job, and an answer whose number is no longer `job_` changes neither
 * count nor progress.
 */
#include "core/load/ResourceListLoader.h"

#include "core/load/ResourceLoader.h"
#include "core/log/DebugLogConsole.h"

#include <algorithm>
#include <cmath>

void ResourceListLoader::setCallBacks(const LoadItem::Handler& file, const Callback<void()>& allDone,
                                      const Progress& progress, const LoadItem::Handler& error, bool isDecrypt) {
    file_ = file;
    allDone_ = allDone;
    progress_ = progress;
    error_ = error;
    isDecrypt_ = isDecrypt;
}

void ResourceListLoader::setFileList(const std::vector<std::string>& urls) {
    if (isWorking_)
        return DebugLogConsole::error("set list error");
    fileUrlList_ = urls;
    curLoadedNum_ = 0;
    ++job_;
}

void ResourceListLoader::load() {
    if (isWorking_)
        return DebugLogConsole::error("list load error");
    const std::vector<std::string> urls = fileUrlList_; // the last file may bring the next list
    const int job = ++job_;
    curLoadedNum_ = 0;
    isWorking_ = !urls.empty();
    if (!isWorking_)
        return allDone_();
    // Answers may come inside this loop, so the count, the job number and `isWorking_` are set
    // before it.
    for (const std::string& url : urls)
        ResourceLoader::Instance().loadFile(url, {this, [this, job](LoadItem& item) { onFileLoaded(item, job); }},
                                            {this, [this, job](LoadItem& item) { loadProgress(item, job); }},
                                            {this, [this, job](LoadItem& item) { onError(item, job); }}, isDecrypt_);
}

void ResourceListLoader::abandon() {
    if (std::exchange(isWorking_, false))
        ++job_;
}

// Late files of an earlier job still reach `file_`; the job is compared only when it comes to
// counting.
void ResourceListLoader::onFileLoaded(LoadItem& item, int job) {
    try {
        file_(item);
    } catch (const std::exception& error) { // the list has to end without this file
        DebugLogConsole::error(error.what());
        item.reject();
        return onError(item, job);
    }
    countFile(item, job);
}

void ResourceListLoader::countFile(LoadItem& item, int job) {
    if (job != job_)
        return;
    if (++curLoadedNum_ == static_cast<int>(fileUrlList_.size())) {
        // Cleared first, so that `allDone_` can set and load the next list. That raises `job_`,
        // and the progress below is then dropped.
        isWorking_ = false;
        allDone_();
    }
    loadProgress(item, job);
}

void ResourceListLoader::onError(LoadItem& item, int job) {
    if (job != job_)
        return;
    // With `needsAll_` the job ends before `error_` hears of it, which lets the handler set a new
    // list. The failed file is not counted, so `allDone_` stays silent.
    isWorking_ &= !needsAll_;
    DebugLogConsole::error("load file error");
    error_(item);
    if (!needsAll_)
        countFile(item, job);
}

void ResourceListLoader::loadProgress(LoadItem& item, int job) {
    const bool isComplete = item.status == LoadConstants::COMPLETE || item.status == LoadConstants::ERROR;
    if (job != job_ || !(isComplete || item.status == LoadConstants::LOAD))
        return;
    const int total = static_cast<int>(fileUrlList_.size());
    int filePercent = isComplete ? 100 : 0;
    if (!isComplete && item.bytesTotal > 0)
        filePercent = static_cast<int>(100.0 * item.bytesLoaded / item.bytesTotal);
    // With 2 of 4 files counted and the second just complete, 1 * 100 / 4 = 25, and 100 / 4 = 25
    // more give 50.
    const int before = std::max(0, curLoadedNum_ - 1) * 100 / total;
    const int percent = static_cast<int>(std::ceil(before + static_cast<double>(filePercent) / total));
    progress_(item.fileName, std::min(curLoadedNum_, total), total, std::min(percent, 100));
}
