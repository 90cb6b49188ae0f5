#pragma once
#include "runtime/base/Ref.h"

#include <algorithm>
#include <vector>

// Objects that wait for their next use, for classes of which many come and go. Their last user has emptied them.
//
//   Pool<PlayerBuffIcon> pool;
//   const Ref<PlayerBuffIcon> icon = pool.fetch();
//   pool.release(icon);
template <class T> class Pool {
public:
    // The one that was released last, or a new one.
    template <class... Args> Ref<T> fetch(Args&&... args) {
        if (waiting_.empty())
            return make<T>(std::forward<Args>(args)...);
        const Ref<T> object = waiting_.back();
        waiting_.pop_back();
        return object;
    }
    // Whoever is released twice waits once.
    void release(const Ref<T>& object) {
        if (std::find(waiting_.begin(), waiting_.end(), object) == waiting_.end())
            waiting_.push_back(object);
    }
    int size() const { return static_cast<int>(waiting_.size()); }

private:
    std::vector<Ref<T>> waiting_;
};
