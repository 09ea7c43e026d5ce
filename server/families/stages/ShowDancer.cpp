// Going on air: who may dance beside the player, and which stage is his.
#include "client/data/tables/BroadcastTables.h"
#include "client/data/tables/NpcTables.h"
#include "protocol/PveWaiting.h"
#include "server/Accounts.h"
#include "server/Answers.h"
#include "server/Fams.h"
#include "server/Listeners.h"
#include "server/Profile.h"
#include "server/ShowSponsors.h"
#include "server/StageGame.h"

using namespace Messages;

namespace {

using enum PrepareStartShowDancerResult;

// Lists the fam members who can come along, checks the chosen stage and the two supporters, and
// prepares the show. The account's StageIndex is the next show to dance, and PrepareStart accepts
// no other. The chosen supporters are kept in the caller's ShowSponsors, which lasts beyond this
// request. The listeners keep StageIndex usable: they set it for new accounts, pull it back when
// it has run past the table, and copy it into profiles.
constexpr size_t SupporterCount = 2;

void Enter(Caller& caller, const PveWaitingEnterShowDancerReq&, PveWaitingEnterShowDancerRes& answer) {
    const Fam* fam = Fams::Find(caller.World, caller.UserSeq);
    // A player without a fam gets an empty list, not a refusal.
    if (!fam) return;
    for (const FamMember& member : fam->Members)
        if (member.UserSeq != caller.UserSeq)
            answer.FamUsers.push_back({.FamUserInfo = Fams::InfoOf(caller, member),
                                       .CurrentAvatarInfo = caller.World.Account(member.UserSeq).Avatar()});
}

// Only two kinds pass: a supporter with a row in the table, or another member of the caller's own
// fam. Any other TargetType, Mine included, ends as WrongSupporter, and so does naming oneself.
void CheckSupporter(Caller& caller, const ShowDancerInfo& supporter) {
    if (supporter.TargetType == ShowDancerTargetType::Supporter) {
        const auto isThis = [&](const SupporterCSVData& row) { return row.Index == supporter.Value; };
        return Require(caller.Tables.Rows<SupporterCSVData>().First(isThis), WrongSupporter);
    }
    Require(supporter.TargetType == ShowDancerTargetType::FamMember && supporter.Value != caller.UserSeq,
            WrongSupporter);
    const Fam* fam = Fams::Find(caller.World, caller.UserSeq);
    Require(fam && fam->Find(supporter.Value), SupporterNotInFam);
}

void PrepareStart(Caller& caller, const PveWaitingPrepareStartShowDancerReq& request,
                  PveWaitingPrepareStartShowDancerRes& answer) {
    const int next = caller.Account().Player.StageIndex;
    // With 5 as the next stage, 4 is refused as AlreadyCleared and 6 as NotOpenYet. 5 goes through
    // if the table has it.
    Require(request.StageId >= next, AlreadyCleared);
    auto stage = caller.Tables.Find<ShowDancerCSVData>(request.StageId);
    Require(stage && request.StageId == next, NotOpenYet);
    const auto& supporters = request.SupporterInfo;
    Require(supporters.size() == SupporterCount, WrongSupporterCount);
    // Only the same type with the same value is a duplicate. A supporter and a fam member may
    // share a number, since their values come from different sets.
    Require(supporters[0].TargetType != supporters[1].TargetType || supporters[0].Value != supporters[1].Value,
            WrongSupporter);
    for (const ShowDancerInfo& supporter : supporters) CheckSupporter(caller, supporter);
    // Assigning the whole object also drops the gauge and gift score left by an earlier show,
    // which would otherwise count in this one.
    caller.Own<ShowSponsors>() = {.Sponsors = supporters};
    answer.SupporterInfo = supporters;
    StageGame::Prepare(caller, {PveType::ShowDancer, stage->Index, stage->Category, stage->Mode, stage->MusicIndex},
                       stage->Condition, answer);
}

// Everybody begins with the first one.
void BeginAtFirst(Caller& caller, const AccountMade&) { caller.Account().Player.StageIndex = 1; }

// The last show can be danced again. Older worlds have left it behind.
void KeepLast(Caller& caller, const PlayerDataAsked& asked) {
    // This is a reference, so the decrement below corrects the account as well as the answer. If
    // 12 is the last show, a stored 13 becomes 12; when the one before is missing too, nothing
    // changes.
    int& next = caller.Account().Player.StageIndex;
    auto exists = [&](int stage) { return bool(caller.Tables.Find<ShowDancerCSVData>(stage)); };
    if (!exists(next) && exists(next - 1)) asked.Data.StageIndex = --next;
}

void ShowStages(Caller& caller, const ProfileAsked& profile) { // the next one, as the player's own data have it
    profile.Data.LastClearedStageId = caller.World.Account(profile.UserSeq).Player.StageIndex;
}

void AddStages(Caller& caller) { caller.Account().Player.StageIndex = 12; }

const Answers answers(&Enter, &PrepareStart);
const Listeners listeners(&BeginAtFirst, &KeepLast, &ShowStages);
const Given given("Veteran", &AddStages);

} // namespace
