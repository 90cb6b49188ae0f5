#pragma once
#include "core/mvc/IView.h"

#include <string>

class GuildNoticeEditor;

// Lets the chair write the guild's two notices. The window of the guild stays open below.
class GuildInfoEditPanel : public IView {
public:
    GuildInfoEditPanel();

    void setInfo(const std::string& innerNotice, const std::string& outerNotice);

    void show() override;
    void close() override;

private:
    void changeGuildInfo(const std::string& innerNotice, const std::string& outerNotice);

    const Ref<GuildNoticeEditor> editor_;
};
