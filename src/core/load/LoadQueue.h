#pragma once
#include "core/load/LoaderWorker.h"

#include <string>
#include <vector>

// Files that wait for one of a few workers. The most urgent starts first, and among equals the one that came first.
class LoadQueue {
public:
    template <class Worker>
    void initWorkers(int count, const LoaderWorker::Complete& complete, const LoaderWorker::Error& error) {
        for (int i = 0; i < count; ++i)
            workers_.push_back(make<Worker>(complete, error));
    }

    bool loadFile(const Ref<LoadItem>& item); // true: the file has to wait
    void loadNext(); // to be called after each report of a worker: starts waiting files on free workers
    void removeByUrl(const std::string& part); // cancels waiting files that have this in their address

private:
    std::vector<Ref<LoaderWorker>> workers_;
    std::vector<Ref<LoadItem>> waitList_;
};
