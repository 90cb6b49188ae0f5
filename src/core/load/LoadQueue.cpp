/*
 * Keeps waiting files sorted by falling priority and hands the front one to each idle worker.
 * loadFile starts what it can at once; after that the queue moves on only when loadNext is called
 * again.
 */
#include "core/load/LoadQueue.h"

#include "runtime/base/Text.h"

#include <algorithm>

bool LoadQueue::loadFile(const Ref<LoadItem>& item) {
    const auto isLessUrgent = [](const Ref<LoadItem>& a, const Ref<LoadItem>& b) { return a->priority > b->priority; };
    // upper_bound finds the place behind all equals: with 90, 50, 50 waiting, another 50 becomes
    // the fourth.
    waitList_.insert(std::upper_bound(waitList_.begin(), waitList_.end(), item, isLessUrgent), item);
    loadNext();
    return std::find(waitList_.begin(), waitList_.end(), item) != waitList_.end();
}

void LoadQueue::loadNext() {
    for (const Ref<LoaderWorker>& worker : workers_) {
        if (waitList_.empty())
            return;
        if (!worker->isIdle())
            continue;
        const Ref<LoadItem> item = waitList_.front();
        waitList_.erase(waitList_.begin());
        worker->loadFile(item);
    }
}

void LoadQueue::removeByUrl(const std::string& part) {
    std::erase_if(waitList_, [&](const Ref<LoadItem>& item) {
        const bool isMeant = hasPart(item->realUrl, part);
        // Files that a worker already has are not touched, and no handler is called.
        if (isMeant)
            item->status = LoadConstants::CANCEL;
        return isMeant;
    });
}
