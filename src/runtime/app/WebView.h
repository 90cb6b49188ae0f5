#pragma once
#include "runtime/base/Signal.h"
#include "runtime/display/Geometry.h"

#include <memory>
#include <string>

// The system's web page view, floating above the stage like NativeText. Where there is none, as on the desktop, it
// shows an empty page with the address, so that what surrounds it can be used and tested.
class WebView : public Object {
public:
    WebView();
    ~WebView() override;

    void setPlace(const Rect &place); // on the stage
    void load(const std::string &url);
    void stop();
    void attach();
    void detach();
    bool attached() const;
    std::string location() const;

    // About to go to an address: setting `cancel` keeps it from happening.
    struct Navigation {
        std::string url;
        mutable bool cancel = false;
    };
    Signal<const Navigation &> navigating;
    Signal<const std::string &> located;

private:
    struct State;
    std::unique_ptr<State> state_;
};
