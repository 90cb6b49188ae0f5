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
    // Empty when the script has no such guide. A step with a `pad` beside its `phone` is another one on tablets.
    static std::vector<TutorStep> stepsOf(int tutorId);
};
