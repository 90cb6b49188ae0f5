#pragma once
#include "runtime/base/Signal.h"
#include "runtime/display/Geometry.h"

#include <memory>
#include <string>

// The system's web page view, floating above the stage like NativeText. Where there is none, as on the desktop, it
// shows a page with nothing but the address, so that what surrounds it can be used and tested.
class WebView : public Object {
public:
    WebView();
    ~WebView() override;

    void setPlace(const Rect& place); // on the stage
    void load(const std::string& url);
    void follow(const std::string& url); // as a tap on a link in the page does
    void stop();
    void attach();
    void detach();

    // A link is about to be followed: setting `cancel` keeps that from happening.
    struct Navigation {
        std::string url;
        mutable bool cancel = false;
    };
    Signal<const Navigation&> navigating;
    Signal<const std::string&> located; // the page at this address is there

private:
    void arrive();

    struct State;
    std::unique_ptr<State> state_;
};
