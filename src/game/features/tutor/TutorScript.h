#pragma once
#include "game/features/tutor/TutorHighlightData.h"

// The tutorial's script: the steps of all guides, by their ids.
//
//   <quest id="1">
//     <step><phone>
//       <lightRect arrowDir="down"/>
//       <lightText text="guide_town_hall"/>
//     </phone></step>
//   </quest>
struct TutorScript {
    // None when the script has no such guide. Tablets have steps of their own where there is a `pad` beside the
    // `phone`.
    static std::vector<TutorStep> stepsOf(int tutorId);
};
