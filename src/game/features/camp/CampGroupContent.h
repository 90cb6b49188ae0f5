#pragma once
#include "core/ui/datagrid/GridList.h"

struct CampLevelNameRecord;

// The players of one group of a side, each with his level. The names have the colour of the side.
class CampGroupContent : public GridList {
public:
    CampGroupContent();

    void setMembers(const std::vector<CampLevelNameRecord>& members, int side);
};
