#pragma once
#include "core/mvc/IView.h"

#include <string>

class GuildNoticeEditor;

// Lets the chair write the guild's two notices. The window of the guild stays open below.
class GuildInfoEditPanel : public IView {
public:
    // The guild's notices have changed. Those that the chair is writing stay as they are.
    void setInfo(const std::string& innerNotice, const std::string& outerNotice);

    void show() override;
    void close() override;

private:
    void changeGuildInfo(const std::string& innerNotice, const std::string& outerNotice);

    std::string innerNotice_, outerNotice_;
    Ref<GuildNoticeEditor> editor_; // made when it is first shown
};
