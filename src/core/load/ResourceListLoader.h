#pragma once
#include "core/load/LoadItem.h"

#include <string>
#include <vector>

// Loads a list of files as one job, and tells how many have arrived. When one file fails, the job has failed and a new
// list may be set at once; the other files still arrive one by one. A list that does not need all its files goes on
// without it.
class ResourceListLoader : public Object {
public:
    using Progress = Callback<void(const std::string& fileName, int done, int total, int percent)>;

    void setCallBacks(const LoadItem::Handler& file, const Callback<void()>& allDone = {},
                      const Progress& progress = {}, const LoadItem::Handler& error = {}, bool isDecrypt = true);
    void setFileList(const std::vector<std::string>& urls); // refused while a job runs
    void setNeedsAll(bool needsAll) { needsAll_ = needsAll; }
    void load();
    bool isWorking() const { return isWorking_; }
    void abandon(); // gives the job up: nobody hears of its end, and a new list may be set at once

private:
    void onFileLoaded(LoadItem& item, int job);
    void onError(LoadItem& item, int job);
    void countFile(LoadItem& item, int job);
    void loadProgress(LoadItem& item, int job);

    LoadItem::Handler file_;
    Callback<void()> allDone_;
    Progress progress_;
    LoadItem::Handler error_;
    bool isDecrypt_ = true;
    bool needsAll_ = true;

    std::vector<std::string> fileUrlList_;
    int curLoadedNum_ = 0;
    int job_ = 0; // files of an earlier list may arrive late and do not count
    bool isWorking_ = false;
};
