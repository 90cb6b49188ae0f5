/*
 * Adds a clickable row below the content of a scroll list. The row is made once with the list, and
 * setLoadMoreVisible() puts it at the end of the content or takes it away.
 */
#include "core/ui/scroll/LoadMoreScrollList.h"

#include "core/config/NotificationIds.h"
#include "core/config/QualityColors.h"
#include "core/mvc/NotificationBus.h"
#include "core/ui/txt/BaseTextField.h"

namespace {

constexpr double HEIGHT = 50;
constexpr double GAP = 1; // between rows

class LoadMoreRow : public Sprite, public IClickable, public IDragScrollSurface {
public:
    explicit LoadMoreRow(double width) {
        drawing().fill(QualityColors::GRAY, 0.1).rect({0, 0, width, HEIGHT});
        const Ref<StyledLabel> label = make<StyledLabel>("scrollUpateTxt", "scorllUpdate_txt");
        label->setPosition((width - label->width()) / 2, (HEIGHT - label->height()) / 2);
        add(label);
    }
    // The notification does not say which list was tapped.
    void onClick() override { NotificationBus::sendNotification(NotificationIds::SCROLL_UPDATE); }
};

} // namespace

// The base class runs first, so scrollPanel can be asked for its width; the row keeps that width
// from then on.
LoadMoreScrollList::LoadMoreScrollList(const std::string& styleName, Sprite* parent, bool horizontal, bool showBars,
                                       bool showArrows, const std::optional<Rect>& rect)
    : ScrollList(styleName, parent, horizontal, showBars, showArrows, rect),
      updataLayout_(make<LoadMoreRow>(scrollPanel ? scrollPanel->viewWidth() : 0)) {}

void LoadMoreScrollList::setLoadMoreVisible(bool show) {
    // Taken out first so that the row is not measured as content. Calling this again after adding
    // rows moves it to the new end: content ending at 200 puts it at 201, an empty list at 0.
    remove(updataLayout_);
    if (!show)
        return settle(); // the end of the list may have been visible
    const double end = contentBounds().bottom();
    updataLayout_->setY(end > 0 ? end + GAP : 0);
    add(updataLayout_);
}
