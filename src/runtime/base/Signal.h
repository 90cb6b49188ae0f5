#pragma once
#include "runtime/base/Callback.h"

#include <algorithm>
#include <vector>

// What an object of the runtime reports, to any number of listeners: `field.changed.add({this, &Search::onText})`.
// A listener is held once. While a report goes out, a listener that is removed is not called any more, and one that is
// added waits for the next report. Listeners whose object is gone fall out by themselves.
template <class... Args> class Signal {
public:
    using Listener = Callback<void(Args...)>;

    Signal() = default;
    Signal(const Signal&) = delete;
    Signal& operator=(const Signal&) = delete;

    void add(Listener listener) {
        if (listener && !has(listener))
            listeners_.push_back(std::move(listener));
    }
    void remove(const Listener& listener) {
        for (Listener& held : listeners_)
            if (held == listener)
                held = nullptr; // the place stays until no report is under way
        tidy();
    }
    void clear() {
        for (Listener& held : listeners_)
            held = nullptr;
        tidy();
    }
    bool has(const Listener& listener) const {
        return std::find(listeners_.begin(), listeners_.end(), listener) != listeners_.end();
    }
    bool empty() const {
        return std::none_of(listeners_.begin(), listeners_.end(), [](const Listener& held) { return bool(held); });
    }

    // The object that holds the signal must outlive the report: whoever reports keeps a Ref to it.
    void operator()(Args... args) {
        each([&](const Listener& listener) { listener(args...); });
    }

    // The same, with a word in how each listener is called, as the loop needs it to go on after an error.
    template <class Call> void each(const Call& call) {
        if (listeners_.empty())
            return;
        struct Walk {
            Signal& signal;
            explicit Walk(Signal& signal) : signal(signal) { ++signal.reports_; }
            ~Walk() {
                --signal.reports_;
                signal.tidy();
            }
        } walk(*this);
        const size_t count = listeners_.size();
        for (size_t i = 0; i < count; ++i) {
            const Listener listener = listeners_[i];
            call(listener);
        }
    }

private:
    void tidy() {
        if (reports_ == 0)
            std::erase_if(listeners_, [](const Listener& held) { return !held; });
    }

    std::vector<Listener> listeners_;
    int reports_ = 0;
};
