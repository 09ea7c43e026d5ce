#pragma once

#include "client/stages/story/academy/StarAcademyUtility.h"
#include "client/ui/lists/TableViewGrid.h"

// All stages of the academy, three to a row.
class StarAcademy_StageScrollController : public TableViewGrid<StarAcademyUtility::StageRow> {
    COMPONENT(StarAcademy_StageScrollController, TableViewGrid<StarAcademyUtility::StageRow>)
public:
    void LoadStages(); // from the top
};

class StarAcademy_StageScrollItem : public TableViewRow<StarAcademyUtility::StageRow> {
    COMPONENT(StarAcademy_StageScrollItem, TableViewRow<StarAcademyUtility::StageRow>)
};
