/*
 * Stands in for a browser: draws a white page with only the address on a sprite in the floating
 * layer, and raises the signals of a navigation. An address goes from load through the loop to
 * arrive, which makes it the location, redraws the page and raises `located`. A tapped link goes
 * through follow first, where a listener of `navigating` may cancel it.
 */
#include "runtime/app/WebView.h"

#include "runtime/app/FloatingLayer.h"
#include "runtime/app/Loop.h"
#include "runtime/base/Text.h"
#include "runtime/display/Sprite.h"
#include "runtime/display/TextField.h"

// The empty page: its address, which is a link to itself.
struct WebView::State {
    const Ref<Sprite> page = make<Sprite>();
    const Ref<TextField> words = make<TextField>();
    Rect place;
    std::string location;
    // Asked for and not yet arrived; empty while nothing is under way.
    std::string loading;

    void show() {
        page->setPosition(place.x, place.y);
        page->drawing().clear().fill(0xFFFFFF).rect({0, 0, place.width, place.height});
        page->setClip(Rect{0, 0, place.width, place.height});
        words->setPosition(20, 20);
        // A place narrower than both margins gives 0, not a negative size: for a width of 30,
        // max(0, 30 - 40) = 0.
        words->setSize(std::max(0.0, place.width - 40), std::max(0.0, place.height - 40));
        const std::string address = escapeMarkup(location);
        words->setMarkup("<font size='20'>There is no web browser in this window.</font><br><br>"
                         "<a href='" +
                         address + "'><font color='#1a56b0'><u>" + address + "</u></font></a>");
    }
};

WebView::WebView() : state_(std::make_unique<State>()) {
    TextField& words = *state_->words;
    TextFormat format;
    format.size = 16;
    format.color = 0x404040;
    words.setDefaultFormat(format);
    words.setMultiline(true);
    words.setWordWrap(true);
    words.linkTapped.add({this, [this](TextField&, const std::string& url) { follow(url); }});
    state_->page->add(&words);
}

WebView::~WebView() {
    detach();
}

void WebView::setPlace(const Rect& place) {
    state_->place = place;
    state_->show();
}

void WebView::load(const std::string& url) {
    state_->loading = url;
    Loop::later({this, &WebView::arrive});
}

void WebView::follow(const std::string& url) {
    const Navigation navigation{url};
    navigating(navigation);
    if (!navigation.cancel)
        load(url);
}

void WebView::arrive() {
    if (state_->loading.empty())
        return; // stopped, or an earlier call has been here
    // Taken out before `located` is raised, so that a load by a listener is kept for its own turn
    // and not wiped here.
    const std::string url = state_->location = std::exchange(state_->loading, "");
    state_->show();
    located(url);
}

void WebView::stop() {
    state_->loading.clear();
}

void WebView::attach() {
    FloatingLayer::add(state_->page);
}

void WebView::detach() {
    FloatingLayer::remove(state_->page);
}
