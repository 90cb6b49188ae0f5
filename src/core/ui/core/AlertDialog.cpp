/*
 * Shows one alert at a time and lets further questions wait in a queue. The static functions pack
 * a request into an Alert for the one Dialog; ask shows or queues it, and onAnswer calls back,
 * hides the dialog and moves on with showNext. The kind of shown_ steers this: INFO means that no
 * question stands, so the place is free. Notices carry numbers of their own, so that a late close
 * cannot hit a newer one.
 */
#include "core/ui/core/AlertDialog.h"

#include "core/Host.h"
#include "core/res/ResourceStore.h"
#include "core/ui/core/Button.h"
#include "core/ui/core/OnePerStage.h"
#include "core/ui/core/PopupMenu.h"
#include "core/ui/core/TapVeil.h"
#include "core/ui/core/ToolTip.h"
#include "core/ui/core/WaitingMask.h"
#include "core/ui/img/SkinBitmap.h"
#include "core/ui/tab/CheckBox.h"
#include "core/ui/txt/BaseTextField.h"
#include "core/utils/DisplayUtil.h"
#include "runtime/app/FloatingLayer.h"
#include "runtime/app/Loop.h"
#include "runtime/time/Clock.h"

#include <deque>

namespace {

// Everything that belongs to one alert, so that its answer finds it as it was asked.
struct Alert {
    // askshow and askCheckShow fill these fields by position, so their order must not change
    // alone.
    std::string text;
    int kind = AlertType::INFO;
    AlertDialog::Answer answer{};
    int tag = 0;
    std::string yes{};
    std::string no{};
    std::string neverAskKey{};
};

bool isAsked(const std::string& key) {
    const auto& getCheckOption = Host::instance().getCheckOption;
    // Without such a function in the host, every question is asked.
    return !getCheckOption || getCheckOption(key);
}

class Dialog : public Sprite, public IMouseBlocker {
public:
    Dialog() {
        // On an iPad the no and cancel buttons use styles with a 2 at the end; yes has the same
        // style everywhere.
        const std::string iPad = Host::instance().isIPad() ? "2" : "";
        const auto addButton = [&](const Ref<Button>& button, uint32_t id, const std::string& style) {
            button->id = id;
            button->setStyleName(style);
            button->clickCallBack = {this, &Dialog::onAnswer};
            panel_->add(button);
        };
        background_->setWidth(StageLayers::WIN_WIDTH);
        panel_->add(background_);
        content_->setStyleName("alertui.content");
        content_->setX((background_->width() - content_->width()) / 2);
        TextFormat centred = content_->defaultFormat();
        centred.align = TextAlign::CENTER;
        content_->setDefaultFormat(centred);
        panel_->add(content_);
        addButton(yes_, AlertType::YESBTN, "alertui.yesBtn");
        addButton(no_, AlertType::NOBTN, "alertui.noBtn" + iPad);
        addButton(cancel_, AlertType::CANCELBTN, "alertui.cancelBtn" + iPad);
        const double middle = background_->width() / 2;
        // Yes begins 200 left of the middle and no ends 200 right of it. Cancel may take the
        // middle, as it is never visible together with them.
        yes_->setX(middle - 200);
        no_->setX(middle + 200 - no_->width());
        cancel_->setX(middle - cancel_->width() / 2);
        add(panel_);

        neverAsk_->setStyleName(iPad.empty() ? "alert_neverAsk_iphone" : "alert_neverAsk");
        // Its style has a place on the screen, but it belongs to the panel, which stands in the middle of any screen.
        const int laidOutFor = iPad.empty() ? StageLayers::WIN_HEIGHT_MIN : StageLayers::WIN_HEIGHT_MAX;
        // The box moves by half the difference in height, as the centred panel does: a window 100
        // higher than the layout puts it 50 lower.
        neverAsk_->setPosition((StageLayers::WIN_WIDTH - neverAsk_->width()) / 2,
                               neverAsk_->y() + (StageLayers::WIN_HEIGHT - laidOutFor) / 2.0);
        neverAsk_->clickCallBack = {this, &Dialog::onNeverAskChange};
        add(neverAsk_);
    }

    void ask(const Alert& alert) {
        mask_->close();
        ToolTip::hide();
        // A question takes the place of a notice at once. A notice that comes during a question is
        // dropped and does not wait.
        if (!isAsking())
            show(alert);
        else if (alert.kind != AlertType::INFO)
            waiting_.push_back(alert);
    }

    int info(const std::string& text) {
        ask({.text = text});
        // 0 says that a question kept the notice away. Real numbers begin at 1, and both sorts of
        // notices share the counter, so none occurs twice.
        return isAsking() ? 0 : dialogNotice_ = ++notices_;
    }
    int wait(const std::string& text) {
        mask_->info(text);
        // The mask has just been shown, so the question has to be raised above it again.
        if (isAsking())
            DisplayUtil::bringToFront(&StageLayers::prompt(), this);
        return maskNotice_ = ++notices_;
    }
    void close(int notice) {
        if (notice == maskNotice_)
            mask_->close();
        // A question may have taken over the dialog since, and dialogNotice_ still has the
        // notice's number then. Without this check, closing the notice would remove the question.
        if (notice == dialogNotice_ && parent() && !isAsking())
            hide();
    }

    void clearAll() {
        waiting_.clear();
        hide();
        mask_->close();
    }

    template <class Which> void withdraw(const Which& which) {
        // The queue is cleaned first, or showNext could bring up another alert that was to be
        // withdrawn.
        std::erase_if(waiting_, which);
        if (!parent() || !which(shown_))
            return;
        hide();
        showNext();
    }
    void withdrawQuestions() { withdraw(isQuestion); }

private:
    bool isAsking() const { return shown_.kind != AlertType::INFO; }
    static bool isQuestion(const Alert& alert) {
        // CONFIRM is not among them: it gets no yes and no buttons, and withdrawQuestions leaves
        // it in place.
        return alert.kind == AlertType::ASK || alert.kind == AlertType::CHECK_ASK;
    }

    void hide() {
        removeFromParent();
        FloatingLayer::hideBehind(nullptr);
        shown_ = {}; // whoever waited for an answer sees that none comes
    }

    void show(const Alert& alert) {
        shown_ = alert;
        ++number_;
        DisplayUtil::bringToFront(&StageLayers::prompt(), this);
        FloatingLayer::hideBehind(this);
        PopupMenu::hide(); // a menu would stand above the dialog
        DisplayUtil::drawRect(this, StageLayers::window(), 0.8);

        yes_->setVisible(isQuestion(alert));
        no_->setVisible(isQuestion(alert));
        cancel_->setVisible(alert.kind == AlertType::CONFIRM);
        neverAsk_->setVisible(alert.kind == AlertType::CHECK_ASK);
        yes_->setText(alert.yes.empty() ? ResourceStore::getLang("alertyes") : alert.yes);
        no_->setText(alert.no.empty() ? ResourceStore::getLang("alertno") : alert.no);
        cancel_->setText(ResourceStore::getLang("alertConfirm"));
        // The option says whether to ask, the box says not to, hence the reversal here and in
        // onNeverAskChange.
        if (alert.kind == AlertType::CHECK_ASK)
            neverAsk_->setSelected(!isAsked(alert.neverAskKey));

        // A notice has no buttons and may use the whole height; the kind with the box gets the
        // least room.
        showText(alert.text, alert.kind == AlertType::INFO        ? background_->height()
                             : alert.kind == AlertType::CHECK_ASK ? 100
                                                                  : 150);
        panel_->setPosition((StageLayers::WIN_WIDTH - background_->width()) / 2,
                            (StageLayers::WIN_HEIGHT - background_->height()) / 2);
    }

    // In the middle of the room above the buttons. A long text gets smaller letters, and one without end is cut.
    void showText(const std::string& html, double room) {
        // Read once and set again after each change of scale, so that every attempt has the same
        // width.
        const double width = content_->width();
        double height = 0;
        for (const double scale : {1.0, 0.85, 0.7}) {
            content_->setScale(scale);
            content_->setWidth(width);
            content_->fitHtml(html);
            // With room 150, a text 200 high is too tall at full size. If it is 160 high at 0.85,
            // it takes 136 and is kept, with 7 left above it.
            height = content_->textHeight() * scale;
            if (height <= room)
                break;
        }
        // If even 0.7 is too tall, the text begins at the top and the next line limits its height
        // to the room.
        content_->setY(std::max(0.0, (room - height) / 2));
        content_->setHeight(std::min(content_->height(), room));
    }

    void onAnswer(Button& button) {
        // An ignored tap also restarts the interval, so steady quick tapping answers nothing until
        // it pauses.
        if (Clock::milliseconds() - std::exchange(answeredAt_, Clock::milliseconds()) < TapVeil::SECOND_TAP)
            return; // the next question stands where the last one stood: quick taps must not answer both
        const int answered = number_;
        // A copy, because the answer may call hide or show, which overwrite shown_ and its
        // callback.
        const Alert alert = shown_;
        const Rect place = button.bounds(&StageLayers::prompt()); // taken now, since the answer may close this dialog
        Loop::guard([&] { alert.answer(alert.tag, button.id); }); // a question that fails must not stay for ever
        // A question asked from within the answer normally just joins the queue, as the old one
        // still counts as standing, and number_ stays the same. It differs only if the answer has
        // cleared the dialog and something was shown after that.
        if (number_ != answered)
            return; // the answer led elsewhere, and there something new is asked already
        hide();
        showNext();
        // If another alert has come up, the check at the top of this function catches the second
        // tap instead.
        if (!parent())
            TapVeil::cover(place); // what the dialog has covered must not get the second tap
    }

    void showNext() {
        if (waiting_.empty())
            return;
        // Copied, since pop_front destroys the entry.
        const Alert next = waiting_.front();
        waiting_.pop_front();
        show(next);
    }

    void onNeverAskChange(CheckBox& box) {
        // Stored as soon as the box changes, whichever button is pressed afterwards.
        if (!shown_.neverAskKey.empty())
            Host::instance().setCheckOption(shown_.neverAskKey, !box.selected());
    }

    Alert shown_;
    // Lets a first tap count even when the clock still reads 0.
    double answeredAt_ = -TapVeil::SECOND_TAP;
    int number_ = 0; // of the alert that was shown last
    std::deque<Alert> waiting_;
    int notices_ = 0; // number of the last notice
    int dialogNotice_ = 0;
    int maskNotice_ = 0;

    const Ref<WaitingMask> mask_ = make<WaitingMask>();
    const Ref<Sprite> panel_ = make<Sprite>();
    const Ref<SkinBitmap> background_ = make<SkinBitmap>("alert_bg");
    const Ref<BaseTextField> content_ = make<BaseTextField>();
    const Ref<Button> yes_ = make<Button>("", ButtonLook::MAIN);
    const Ref<Button> no_ = make<Button>("", ButtonLook::NO);
    const Ref<Button> cancel_ = make<Button>("", ButtonLook::NO);
    const Ref<CheckBox> neverAsk_ = make<CheckBox>(ResourceStore::getLang("alert_neverAsk"));
};

OnePerStage<Dialog> dialog;

} // namespace

int AlertDialog::info(const std::string& text) {
    return dialog->info(text);
}

int AlertDialog::waittingTxt(const std::string& text) {
    return dialog->wait(text);
}

void AlertDialog::close(int notice) {
    // Here and in the functions below that take alerts away, a dialog that was never made has
    // nothing to close.
    if (dialog.isMade())
        dialog->close(notice);
}

void AlertDialog::confirm(const std::string& text, const Answer& answer) {
    // The single button answers with CANCELBTN and tag 0.
    dialog->ask({.text = text, .kind = AlertType::CONFIRM, .answer = answer});
}

void AlertDialog::askshow(const std::string& text, const Answer& answer, int tag, const std::string& yes,
                          const std::string& no) {
    dialog->ask({text, AlertType::ASK, answer, tag, yes, no});
}

void AlertDialog::askCheckShow(const std::string& text, const std::string& key, const Answer& answer, int tag,
                               const std::string& yes, const std::string& no) {
    if (isAsked(key))
        dialog->ask({text, AlertType::CHECK_ASK, answer, tag, yes, no, key});
    else
        answer(tag, AlertType::YESBTN);
}

void AlertDialog::withdraw(const Answer& answer) {
    // An empty answer withdraws nothing; otherwise it could match every alert that was shown
    // without one.
    if (dialog.isMade() && answer)
        dialog->withdraw([&](const auto& alert) { return alert.answer == answer; });
}

void AlertDialog::withdrawQuestions() {
    if (dialog.isMade())
        dialog->withdrawQuestions();
}

void AlertDialog::clearAll() {
    if (dialog.isMade())
        dialog->clearAll();
}
