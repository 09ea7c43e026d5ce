/*
 * Checks the client's collection logic: which collections show at a given time, which materials
 * count, how the lists of progress and completion change, and how the page filters and sorts.
 * Before each test the fixture sets the server time and puts small tables into the static
 * managers; helpers build the messages and cut results down to their indexes. SetUp leaves the
 * managers' collection lists alone, so a test that reads one has to fill it first.
 */
#include "client/avatar/growth/CollectionListUtility.h"
#include "client/avatar/growth/CollectionNetData.h"
#include "client/avatar/growth/CollectionOffLineData.h"
#include "client/data/CSVDataManager.h"
#include "client/data/tables/CostumeTables.h"
#include "client/net/NetDataManager.h"
#include "client/storage/local/OffLineDataManager.h"

#include <gmock/gmock.h>

namespace {

using namespace CollectionListUtility;
using namespace SharedDefine_Skill;
using Messages::CollectionBase, Messages::CollectionInfo;
using testing::ElementsAre, testing::IsEmpty;

CollectionInfo InProgress(int64_t index, CollectionState state = CollectionState::Normal,
                          std::vector<int64_t> taken = {}) {
    CollectionInfo info;
    info.CollectionIndex = index;
    info.IsInfinity = true;
    info.CollectionState = state;
    info.TakeMaterialIndexs = std::move(taken);
    return info;
}
// An end date of 0 stands for no end: Complete(1) lasts for good, while Complete(3, now - 1) ended
// one tick ago.
CollectionBase Complete(int64_t index, int64_t endDate = 0) {
    return {.CollectionIndex = index,
            .IsInfinity = endDate == 0,
            .EndDate = endDate,
            .CollectionState = CollectionState::Complete};
}

std::vector<int64_t> Indexes(const auto& list, auto member) {
    std::vector<int64_t> indexes;
    for (const auto& entry : list) indexes.push_back(std::invoke(member, entry));
    return indexes;
}
std::vector<int64_t> InProgressNow() {
    return Indexes(NetDataManager::CollectionNetData().CollectionList(), &CollectionInfo::CollectionIndex);
}

// The second line names the types, which nobody reads.
std::string Table(const std::string& columns, const std::string& rows) {
    return columns + "\n" + columns + "\n" + rows;
}

class CollectionRules : public testing::Test {
protected:
    void SetUp() override {
        NetDataManager::SetServerTime(DateTime(2026, 5, 1));
        // The rows differ in what decides whether they show: 1 has no dates, 2 has View 0, 3 runs
        // from April to June, 4 has a start that is no date, and 5 is a Period without dates. 1
        // and 2 use skill group 1, the others group 2.
        CSVDataManager::COLLECTION_MASTER = CSVList<CollectionMasterCSVData>(
            Table("Index,View,CategoryType,CollectionType,fr_dt,to_dt,MaterialGroupId,SkillGroupId",
                  "1,1,Costume,Unlimited,,,1,1\n"
                  "2,0,Costume,Unlimited,,,1,1\n"
                  "3,1,Costume,Time,2026-04-01 00:00:00,2026-06-01 00:00:00,1,2\n"
                  "4,1,Costume,Time,soon,2026-06-01 00:00:00,1,2\n"
                  "5,1,Costume,Period,,,1,2\n"));
        CSVDataManager::COLLECTION_SKILL = CSVList<CollectionSkillCSVData>(
            Table("Index,SkillGroupId,SkillType,AddValueType,AddValue",
                  "1,1,Perfect,Percent,0.05\n2,1,Great,Percent,0.05\n3,2,LegendCrew,Percent,0.05\n"));
        // Rows 1 and 2 ask for the same id, 7, in different types, so a check by id alone would
        // mix them up. Row 3 has the other gender and drops out for M.
        CSVDataManager::COLLECTION_MATERIAL = CSVList<CollectionMaterialCSVData>(
            Table("Index,MaterialGroupId,GenderType,ObtainType,ObtainId",
                  "1,1,P,Item_Collection_Material,7\n2,1,M,Costume,7\n3,1,F,Costume,8\n"));
    }
};

TEST_F(CollectionRules, AreSeenOnlyInTheirTime) {
    auto visible = [] {
        return Indexes(CollectionUtility::GetAllCollectionList(), [](const auto& row) { return row->Index; });
    };
    EXPECT_THAT(visible(), ElementsAre(5, 3, 1)) << "one is hidden, and one has no date";
    // This is the very moment of row 3's to_dt, and the collection is already gone: the end is not
    // part of its time.
    NetDataManager::SetServerTime(DateTime(2026, 6, 1));
    EXPECT_THAT(visible(), ElementsAre(5, 1));
}

TEST_F(CollectionRules, AMaterialCountsOnceAndOnlyForItsOwnKindOfItem) {
    ObtainTableUtility::AddObtainTable(ObtainType::Item_Collection_Material, [](int64_t index) {
        static const CSVDictionary<int64_t, ItemCollectionMaterialCSVData> table("Index\nIndex\n7\n");
        return ObtainTableUtility::ItemRow(table.Find(index));
    });
    ObtainTableUtility::AddObtainTable(ObtainType::Costume, [](int64_t index) {
        static const CSVDictionary<int64_t, CostumeCSVData> table("Index\nIndex\n7\n8\n");
        return ObtainTableUtility::ItemRow(table.Find(index));
    });
    auto materials = CollectionUtility::GetCollectionMaterial(1, GenderType::M);
    ASSERT_EQ(materials.size(), 2u) << "one for everybody, one for men";
    // The braces pass the zero value of the state, not the default Normal.
    EXPECT_EQ(CollectionUtility::GetGatheredCount(materials, InProgress(1, {}, {1})), 1);
    // Of 1, 3 and 99 only 1 counts, as 3 is the row for F and 99 is in no row, which makes 1 of 2.
    // Merely counting the taken indexes would give 3 and let it through.
    EXPECT_FALSE(CollectionUtility::CanRegister(materials, InProgress(1, {}, {1, 3, 99})));
    EXPECT_TRUE(CollectionUtility::CanRegister(materials, InProgress(1, {}, {1, 2}))) << "both items have the index 7";
}

TEST_F(CollectionRules, TheListsDropWhatHasRunOut) {
    CollectionNetData& book = NetDataManager::CollectionNetData();
    const int64_t now = NetDataManager::ServerTime().ticks, later = now + TimeSpan::FromSeconds(60).ticks;
    book.SetCompleteCollectionList({Complete(1), Complete(3, now - 1), Complete(5, later)});
    EXPECT_THAT(Indexes(book.CompleteCollectionList(), &CollectionBase::CollectionIndex), ElementsAre(1, 5));
}

TEST_F(CollectionRules, AnUpdateRemovesReplacesAndAdds) {
    CollectionNetData& book = NetDataManager::CollectionNetData();
    book.SetCompleteCollectionList({Complete(9)});
    book.SetCollectionList({InProgress(1), InProgress(2), InProgress(3)});
    OffLineDataManager::CollectionData.SetFavoriteCollection(1);
    // The second list names what to remove: 1 goes and takes its favourite mark along, 3 is
    // replaced and 5 is new. 9 is named too but stays complete, as the removal does not reach
    // completed collections.
    book.SetUpdateNTFCollectionList({InProgress(5), InProgress(3, CollectionState::CanRegister)}, {1, 9});
    EXPECT_THAT(InProgressNow(), ElementsAre(2, 3, 5));
    EXPECT_EQ(book.GetCollectionInfo(3)->CollectionState, CollectionState::CanRegister);
    EXPECT_TRUE(book.IsComplete(9));
    EXPECT_THAT(OffLineDataManager::CollectionData.FavoriteCollectionList(), IsEmpty());

    book.AddCompleteList(Complete(3));
    EXPECT_THAT(InProgressNow(), ElementsAre(2, 5));
    EXPECT_EQ(book.CurrentRegistIndex(), 3);

    // The reference is still read after Clear, so the object behind it has to stay and lose just
    // its contents.
    NetDataManager::Clear(); // another account signs in
    EXPECT_THAT(InProgressNow(), IsEmpty());
    EXPECT_THAT(book.CompleteCollectionList(), IsEmpty());
}

TEST_F(CollectionRules, ThePageBeginsWithWhatCanBeRegistered) {
    NetDataManager::CollectionNetData().SetCompleteCollectionList({Complete(5)});
    NetDataManager::CollectionNetData().SetCollectionList({InProgress(1, CollectionState::CanRegister), InProgress(3)});
    auto list = [](StateFilterType state, std::vector<SkillFilterType> skills) {
        return Indexes(GetCollectionScrollList(CollectionUtility::GetAllCollectionList(), state, skills),
                       &CollectionScrollInfo::index);
    };
    // The rows come in as 5, 3, 1 and are put in order of state: 1 can be registered, 3 is in
    // progress, 5 is complete.
    EXPECT_THAT(list(StateFilterType::All, {SkillFilterType::All}), ElementsAre(1, 3, 5));
    EXPECT_THAT(list(StateFilterType::Success, {SkillFilterType::All}), ElementsAre(5));
    EXPECT_THAT(list(StateFilterType::CompletionFail, {SkillFilterType::All}), ElementsAre(1, 3));
    // Skill group 1 has both of these skills and group 2 has neither, so 3 and 5 fall out.
    EXPECT_THAT(list(StateFilterType::All, {SkillFilterType::Perfect, SkillFilterType::Great}), ElementsAre(1));
    EXPECT_THAT(list(StateFilterType::None, {SkillFilterType::All}), IsEmpty());
}

TEST_F(CollectionRules, ACellHasRoomForItsMaterialsAndTexts) {
    // The result is the number of extra lines. With the second argument at 1, raising the first
    // from 4 to 9 takes it from 0 to 2; with the first kept at 4, raising the second to 4 costs
    // one line.
    EXPECT_EQ(GetAddLine(5, 2, CollectionType::Period), 1);
    EXPECT_EQ(GetAddLine(4, 4, CollectionType::Unlimited), 1);
    EXPECT_EQ(GetAddLine(4, 1, CollectionType::Unlimited), 0);
    EXPECT_EQ(GetAddLine(9, 1, CollectionType::Unlimited), 2);
}

} // namespace
