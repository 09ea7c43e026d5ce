/*
 * Answers requests for the collection book and registers a collection once its materials lie in
 * the bag. What a player has registered is stored with his account; what is still in progress is
 * worked out anew from the tables and the bag whenever it is asked for. Both requests, the bag
 * listener and the profile rate share the same tests of what is open, registered and gathered, so
 * they agree with each other. Registered collections also add their skills to a dance for as long
 * as they last.
 */
#include "client/data/tables/GrowthTables.h"
#include "protocol/Avatar.h"
#include "server/Accounts.h"
#include "server/Answers.h"
#include "server/Bag.h"
#include "server/DancerSkills.h"
#include "server/Listeners.h"
#include "server/Profile.h"

using namespace Messages;
using namespace SharedDefine_Skill;

struct RegisteredCollections {
    RECORD(RegisteredCollections)
    std::vector<CollectionBase> List;
};
DESCRIBE(RegisteredCollections, List)

static bool IsOpen(const Caller& caller, const CollectionMasterCSVData& collection) {
    // A collection that is not of the Time type has no dates to pass. For a Time one both ends are
    // exclusive, and an OpenTime left at its default means that it does not open at all.
    if (!collection.IsView()) return false;
    if (collection.collectionType != CollectionType::Time) return true;
    return collection.OpenTime != DateTime() && collection.OpenTime < caller.Now() && caller.Now() < collection.EndTime;
}

// An entry that has run out stays in the list but no longer counts, so its collection shows up as
// in progress again and can be registered once more.
static bool IsRegistered(Caller& caller, int64_t index) {
    return std::ranges::any_of(caller.Own<RegisteredCollections>().List, [&](const CollectionBase& collection) {
        return collection.CollectionIndex == index &&
               (collection.IsInfinity || collection.EndDate >= caller.Now().ticks);
    });
}

// The row must belong to the collection's group. Rows of GenderType::P count for both genders, the
// others only for a player of that gender.
static bool IsMaterial(Caller& caller, const CollectionMasterCSVData& collection,
                       const CollectionMaterialCSVData& material) {
    return material.MaterialGroupId == collection.MaterialGroupId &&
           (material.genderType == GenderType::P || material.genderType == caller.Account().Gender());
}

// The player keeps what he has collected, and what he has lost since is missing again.
static CollectionInfo Progress(Caller& caller, const CollectionMasterCSVData& collection) {
    CollectionInfo info;
    info.CollectionIndex = collection.Index;
    // A Period collection is also endless here, because its time does not run before it is
    // registered. RegistCollection then sets the real end.
    info.IsInfinity = collection.collectionType != CollectionType::Time;
    if (!info.IsInfinity) info.EndDate = collection.EndTime.ticks;
    // Starts as registrable, and a single missing material turns it back to Normal. A collection
    // without a material for this player therefore stays registrable.
    CollectionState state = CollectionState::CanRegister;
    for (TableRow<CollectionMaterialCSVData> material : caller.Tables.Rows<CollectionMaterialCSVData>()) {
        if (!IsMaterial(caller, collection, *material)) continue;
        // One piece is enough, whatever the count, and looking takes nothing out of the bag.
        if (Bag(caller).Count(material->obtainType, material->ObtainId) > 0)
            info.TakeMaterialIndexs.push_back(material->Index);
        else
            state = CollectionState::Normal;
    }
    info.CollectionState = state;
    return info;
}

static std::vector<CollectionInfo> InProgress(Caller& caller, const auto& isWanted) {
    std::vector<CollectionInfo> list;
    // Progress goes through the whole material table, so it comes last, for those collections that
    // have passed the other tests.
    for (TableRow<CollectionMasterCSVData> collection : caller.Tables.Rows<CollectionMasterCSVData>())
        if (IsOpen(caller, *collection) && isWanted(*collection) && !IsRegistered(caller, collection->Index))
            list.push_back(Progress(caller, *collection));
    return list;
}

static void GetAllCollection(Caller& caller, const GetAllCollectionReq&, GetAllCollectionRes& answer) {
    // IsOpen is not asked here: a registered collection stays in the book after it has stopped
    // being on view, until its own end.
    for (const CollectionBase& collection : caller.Own<RegisteredCollections>().List)
        if (IsRegistered(caller, collection.CollectionIndex)) answer.CompleteCollections.push_back(collection);
    answer.Collections = InProgress(caller, [](const CollectionMasterCSVData&) { return true; });
}

static void RegistCollection(Caller& caller, const RegistCollectionReq& request, RegistCollectionRes& answer) {
    auto collection = caller.Tables.Find<CollectionMasterCSVData>(request.CollectionIdx);
    Require(collection, ResultCode::InvalidCsvIndex);
    Require(IsOpen(caller, *collection), RegistCollectionResult::Expired);
    Require(!IsRegistered(caller, collection->Index), RegistCollectionResult::AlreadyComplete);
    Require(collection->collectionCategoryType != CollectionCategoryType::Couple ||
                caller.Account().Player.HasCoupleData,
            ResultCode::CoupleNotMember);
    // The request names just the collection. Whether it is complete is counted from the bag at
    // this moment, not taken from what the client last saw.
    CollectionInfo progress = Progress(caller, *collection);
    Require(progress.CollectionState == CollectionState::CanRegister, RegistCollectionResult::LacksMaterials);

    CollectionBase registered = progress;
    registered.CollectionState = CollectionState::Complete;
    // The hours run from registering: with a Period_Hour of 48 the entry ends two days from now. A
    // Time collection keeps the end that Progress gave it, and the rest stay endless.
    if (collection->collectionType == CollectionType::Period) {
        registered.IsInfinity = false;
        registered.EndDate = caller.Now().AddHours(collection->Period_Hour).ticks;
    }
    std::vector<CollectionBase>& list = caller.Own<RegisteredCollections>().List;
    // An entry that still counts was refused above, so this can only remove one that has run out.
    // It keeps the list at one entry for a collection, and AddToDance from adding the skills
    // twice.
    std::erase_if(list, [&](const CollectionBase& old) { return old.CollectionIndex == collection->Index; });
    list.push_back(registered);
    answer.CompleteCollection = registered;
}

static void AddToDance(Caller& caller, const SkillsAsked& asked) {
    for (const CollectionBase& complete : caller.Own<RegisteredCollections>().List) {
        auto collection = caller.Tables.Find<CollectionMasterCSVData>(complete.CollectionIndex);
        // The stored entry may be older than the tables, so a collection that has left them is
        // passed over, as is one whose time is up.
        if (!collection || !IsRegistered(caller, collection->Index)) continue;
        for (TableRow<CollectionSkillCSVData> skill : caller.Tables.Rows<CollectionSkillCSVData>())
            if (skill->SkillGroupId == collection->SkillGroupId)
                asked.Skills.Add(skill->skillType, skill->addValueType, skill->AddValue);
    }
}

static void FollowBag(Caller& caller, const BagChanged& change) {
    if (caller.Account().IsPerson()) return; // only players look at their collections
    // A set, because one item can be a material in several rows and groups, and a group should be
    // looked up once.
    std::set<int> groups;
    for (TableRow<CollectionMaterialCSVData> material : caller.Tables.Rows<CollectionMaterialCSVData>())
        if (material->obtainType == change.Type && material->ObtainId == change.Id)
            groups.insert(material->MaterialGroupId);
    // Spares the walk over the collections when the item is no material at all.
    if (groups.empty()) return;
    std::vector<CollectionInfo> changed = InProgress(
        caller, [&](const CollectionMasterCSVData& collection) { return groups.contains(collection.MaterialGroupId); });
    if (!changed.empty()) caller.Notify(caller.UserSeq, UpdatedCollectionsNtf{.Collections = std::move(changed)});
}

static void ShowCollections(Caller& caller, const ProfileAsked& profile) {
    GetAllCollectionRes book;
    // The book is that of the profile's owner: his bag, gender and entries count, not those of the
    // one who looks.
    Caller user = caller.For(profile.UserSeq);
    GetAllCollection(user, {}, book);
    // With 3 complete and 9 in progress the rate is 100 * 3 / 12 = 25. The float comes first so
    // that the division keeps its fraction, and an empty book gives 0 instead of a division by
    // zero.
    const size_t complete = book.CompleteCollections.size(), all = complete + book.Collections.size();
    profile.Data.CollectionCompleteRate = all == 0 ? 0 : 100.0f * complete / all;
}

// Some are complete, and one can be registered.
static void AddCollections(Caller& caller) {
    constexpr int64_t Registered[] = {1, 17, 19}, Gathered = 16;
    auto gather = [&](int64_t collection) {
        auto row = caller.Tables.Find<CollectionMasterCSVData>(collection);
        for (TableRow<CollectionMaterialCSVData> material : caller.Tables.Rows<CollectionMaterialCSVData>())
            if (IsMaterial(caller, *row, *material)) Bag(caller).Grant(material->obtainType, material->ObtainId, 1);
    };
    // This one gets its materials but is not registered, so it is left ready for the player to do
    // so.
    gather(Gathered);
    for (int64_t collection : Registered) {
        RegistCollectionRes answer;
        gather(collection);
        // Goes through the same checks as a player's request, which is why the materials have to
        // be in the bag before it.
        RegistCollection(caller, {.CollectionIdx = collection}, answer);
    }
}

static const Answers answers(&GetAllCollection, &RegistCollection);
static const Listeners listeners(&FollowBag, &AddToDance, &ShowCollections);
static const Given veteran("Veteran", &AddCollections);
