#pragma once
#include "core/ui/core/StyledSprite.h"

#include <string>
#include <vector>

class AccordionSection;

// Titled sections, one of which is open. The titles below the open section gather at the bottom of the accordion, whose
// height its style names.
class Accordion : public StyledSprite {
public:
    Accordion();
    ~Accordion() override;

    void addItem(const std::string& title, DisplayObject* content);
    void setSelected(int index); // opens this section
    void relayout();

    std::string titleSkin = "component_bg_select"; // of sections added later
    int openIndex = 0;                             // set before there are sections, it says which one opens

private:
    void onTitle(int index);

    std::vector<Ref<AccordionSection>> sections_;
};
