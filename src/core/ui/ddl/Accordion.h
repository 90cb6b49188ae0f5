#pragma once
#include "core/ui/core/StyledSprite.h"

#include <string>
#include <vector>

class AccordionSection;

// Titled sections of which one is open. Those below it gather at the bottom of the height that its style says.
class Accordion : public StyledSprite {
public:
    Accordion();
    ~Accordion() override;

    void addItem(const std::string& title, DisplayObject* content);
    void setSelected(int index); // opens it
    void relayout();

    std::string titleSkin = "component_bg_select"; // of sections added later
    int openIndex = 0;                             // before there are sections, the one that is to open

private:
    void onTitle(int index);

    std::vector<Ref<AccordionSection>> sections_;
};
