#pragma once

#include "client/data/CSVTable.h"
#include "client/data/tables/PlayerTables.h"
#include "client/ui/lists/TableViewController.h"

// A grade with the one before it, from which it is reached.
struct StarGradeInfo {
    TableRow<DancerGradeMasterCSVData> PreGradeTableData; // none for the first one
    TableRow<DancerGradeMasterCSVData> CurGradeTableData;
    bool IsFirstGrade() const { return !PreGradeTableData; }
    friend bool operator==(const StarGradeInfo&, const StarGradeInfo&) = default;
};

// The cards of all grades, side by side.
class StarGradeScrollController : public TableViewController<StarGradeInfo> {
    COMPONENT(StarGradeScrollController, TableViewController<StarGradeInfo>)
public:
    void ShowGrades(int selectedGrade);
    void SelectGrade(const StarGradeInfo& grade); // and brings it to the middle
};
