/*
 * Turns a follower count into the table row of its grade, and that row into its icon.
 */
#include "client/social/friends/FollowerUtility.h"

#include "client/data/CSVDataManager.h"
#include "client/storage/packages/ResourceLoad.h"
#include "engine/render/Sprite.h"

TableRow<FollowerCSVData> FollowerUtility::GetFollowerTableData_FollowerCount(int64_t curFollowerCount) {
    TableRow<FollowerCSVData> found;
    // The last row that fits wins, so the table must be in rising order of Follower_fr. With
    // grades from 0, 100 and 1000, a count of 250 passes the first two and gets the one from 100.
    for (TableRow<FollowerCSVData> grade : CSVDataManager::FOLLOWER)
        if (grade->Follower_fr <= curFollowerCount) found = grade;
    return found;
}

Shared<Sprite> FollowerUtility::GetSprite_FollowerIconFromFollowerCount(int64_t curFollowerCount) {
    TableRow<FollowerCSVData> grade = GetFollowerTableData_FollowerCount(curFollowerCount);
    return grade ? GetSprite_FollowerIcon(*grade) : nullptr;
}

Shared<Sprite> FollowerUtility::GetSprite_FollowerIcon(const FollowerCSVData& tableData) {
    return ResourceLoad::Load<Sprite>("Follower/" + tableData.IconFileName);
}
