/*
 * Shows tips in a box that is reused from one tip to the next. Each call first fills the box and
 * puts it on a parent, and only then places it, because placing needs the frame's final size and
 * the parent's coordinates. Tips at the pointer go into the tip layer, tips for a target onto the
 * stage itself. While a tip is set to follow, move places it anew.
 */
#include "core/ui/core/ToolTip.h"

#include "core/config/FontSizes.h"
#include "core/interactive/MouseDispatcher.h"
#include "core/res/SkinResources.h"
#include "core/ui/core/OnePerStage.h"
#include "core/ui/img/SkinBitmap.h"
#include "core/ui/txt/BaseTextField.h"
#include "core/utils/DisplayUtil.h"
#include "runtime/display/Stage.h"
#include "runtime/time/Tween.h"

#include <array>
#include <cmath>

namespace {

// Holds eight text rows with separators over one frame. The rows are made once; each tip refills
// them and the frame is redrawn to fit.
class TipBox : public Sprite {
public:
    TipBox() {
        setTakesPointer(false); // the box may lie under the finger that holds the target
        setChildrenTakePointer(false);
        add(frame_);
        for (Line& line : lines_) {
            line.text->setStyleName("ToolTip.text");
            line.text->setSize(FontSizes::FONT_SIZE_SMALLL_BEST);
            line.separator->setX(7);
            line.separator->setVisible(false);
            add(line.text);
            add(line.separator);
        }
        // The styled width is kept because show may widen a field for a long line and has to start
        // from the original width next time.
        textWidth_ = lines_[0].text->width();
    }

    void show(const ToolTip::Lines& lines, bool wordWrap, Sprite& layer) {
        setAlpha(0);
        Tween::to(this, 0.3).alpha(1);
        DisplayUtil::addChild(&layer, this);
        // Goes through all eight rows, not just the given lines: unused rows are emptied so that
        // no text of the last tip remains, and lines after the eighth are not shown.
        for (size_t i = 0; i < lines_.size(); ++i) {
            BaseTextField& text = *lines_[i].text;
            text.htmlWordWrap = wordWrap;
            text.setWidth(textWidth_);
            text.fitHtml(i < lines.size() ? lines[i] : "");
            if (text.textWidth() + 4 > textWidth_)
                text.setWidth(text.textWidth() + 4); // a line that is not wrapped
        }
        updateLayout();
    }

    void positionAtPointer() {
        const double windowWidth = StageLayers::WIN_WIDTH;
        const double windowHeight = StageLayers::WIN_HEIGHT;
        // Without the pointer the box is centred, 100 below the window's top.
        if (!atPointer)
            return place({(windowWidth - frame_->width()) / 2, 100});

        Point pointer = StageLayers::stage->pointerPosition();
        // A coordinate larger than the window is replaced by the dispatcher's, each axis on its
        // own.
        if (std::abs(pointer.x) > windowWidth)
            pointer.x = MouseDispatcher::p.x;
        if (std::abs(pointer.y) > windowHeight)
            pointer.y = MouseDispatcher::p.y;
        pointer = StageLayers::rootLayout->fromStage(pointer);
        // Stops at the right edge: with a window of 960, a frame of 300 and the pointer at 800, x
        // is 660 instead of 784.
        const double x = std::min(pointer.x - 16, windowWidth - frame_->width());
        const double below = pointer.y + 16;
        // Flips above the pointer when there is no room below: pointer at 600, frame 100 high,
        // window 640: 616 + 100 is too far, so y is 500.
        const double y = below + frame_->height() > windowHeight ? pointer.y - frame_->height() : below;
        place({std::max(x, 0.0), std::max(y, 0.0)});
    }

    // Centres the box over the target: a target at x = 100, 50 wide, with a frame of 200 gives 25.
    // Near the top, y is held at 0 and the box may overlap the target.
    void positionAbove(const DisplayObject& target) {
        const Point corner = StageLayers::rootLayout->fromStage(DisplayUtil::getGlobal(&target));
        const double x = corner.x + (target.width() - frame_->width()) / 2;
        const double y = corner.y - frame_->height();
        place({std::max(std::min(x, StageLayers::WIN_WIDTH - frame_->width()), 0.0),
               std::max(std::min(y, StageLayers::WIN_HEIGHT - frame_->height()), 0.0)});
    }

    bool atPointer = false;
    bool followPointer = false;

private:
    struct Line {
        Ref<BaseTextField> text = make<BaseTextField>();
        Ref<SkinBitmap> separator = make<SkinBitmap>("component_tip_line"); // below the text, when more follows
    };

    // Stacks the filled rows and sizes the frame around them. The running height leaves out the
    // margins: two rows of 30 stand at 20 and 56, the height ends at 66 and the frame is 106 high.
    void updateLayout() {
        constexpr double MARGIN = 20;
        constexpr double GAP = 6; // between two lines, for the separator
        double height = 0;
        double width = 0;
        for (size_t i = 0; i < lines_.size(); ++i) {
            const Line& line = lines_[i];
            const bool isFilled = !line.text->text().empty();
            // Looks only at the very next row, so a filled row before an empty one gets neither
            // gap nor separator.
            const bool isFollowed = isFilled && i + 1 < lines_.size() && !lines_[i + 1].text->text().empty();
            line.separator->setVisible(isFollowed);
            if (!isFilled)
                continue;
            line.text->setY(height + MARGIN);
            height += line.text->textHeight() + (isFollowed ? GAP : 0);
            // The height already includes the gap here, so this goes back by half of gap and
            // separator; the 2 sets the line slightly below the middle.
            line.separator->setY(height + MARGIN + 2 - (GAP + line.separator->height()) / 2);
            width = std::max(width, line.text->textWidth() + 4);
        }
        const int frameWidth = int(width + 2 * MARGIN);
        // Needs a second pass, since the frame's width is known only after the widest row has been
        // measured.
        for (const Line& line : lines_)
            line.separator->setWidth(frameWidth - 2 * line.separator->x());
        SkinResources::drawByScaleBitmap("component_tip_tipbg", frame_->drawing(), frameWidth,
                                         int(height + 2 * MARGIN));
    }

    // Takes window coordinates, cuts them to whole numbers and converts them by way of the stage,
    // as the parent may be the tip layer or the stage. The box must have a parent by now.
    void place(Point inWindow) {
        const Point whole{std::trunc(inWindow.x), std::trunc(inWindow.y)};
        setPosition(parent()->fromStage(StageLayers::rootLayout->toStage(whole)));
    }

    const Ref<Shape> frame_ = make<Shape>();
    std::array<Line, 8> lines_;
    double textWidth_ = 0;
};

OnePerStage<TipBox> box;

} // namespace

void ToolTip::show(const std::string& line, bool atPointer, bool wordWrap, bool follow) {
    if (!line.empty())
        show(Lines{line}, atPointer, wordWrap, follow);
}

void ToolTip::show(const Lines& lines, bool atPointer, bool wordWrap, bool follow) {
    box->show(lines, wordWrap, StageLayers::tip());
    // Has to be set before positionAtPointer, which reads it to choose between the pointer and the
    // fixed place.
    box->atPointer = atPointer;
    box->followPointer = follow;
    box->positionAtPointer();
}

void ToolTip::showPos(const std::string& line, DisplayObject* target) {
    if (!line.empty())
        showPos(Lines{line}, target);
}

void ToolTip::showPos(const Lines& lines, DisplayObject* target) {
    if (lines.empty() || !target)
        return;
    box->show(lines, true, *StageLayers::stage);
    // Otherwise a setting left from an earlier tip would let move pull the box from its target to
    // the pointer.
    box->followPointer = false;
    box->positionAbove(*target);
}

void ToolTip::hide() {
    if (box.isMade())
        box->removeFromParent();
}

bool ToolTip::isShowing() {
    return box.isMade() && box->parent();
}

void ToolTip::move() {
    if (isShowing() && box->followPointer)
        box->positionAtPointer();
}
