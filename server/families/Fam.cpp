// Founding, joining and running fams. Their board has a file of its own, and FamPeople.cpp is what the others do.
#include "protocol/Fam.h"

#include "engine/core/Text.h"
#include "protocol/Limits.h"
#include "server/Answers.h"
#include "server/Bag.h"
#include "server/Calendar.h"
#include "server/ChatRooms.h"
#include "server/FamList.h"
#include "server/Listeners.h"
#include "server/Profile.h"

using namespace Messages;
using SharedDefine_Fam::FamJoinType;
using enum SharedDefine_Fam::FamPosition;
using Fams::FamPosition, Fams::FamNoticeType;

namespace {

// Join counts the fams where the caller waits before it adds him to another. With two requests
// open a third goes through; with three open the next is refused.
constexpr int MostRequests = 3; // of one player, at once
constexpr size_t MostRecommended = 6;

FamList& List(Caller& caller) { return caller.World.Common<FamList>(); }
// Gives null for a number that no fam has, as the number comes straight from a request. Check it
// before use.
Fam* Find(Caller& caller, int64_t famSeq) {
    auto fam = List(caller).Fams.find(famSeq);
    return fam == List(caller).Fams.end() ? nullptr : &fam->second;
}
bool IsWaiting(const Fam& fam, int64_t user) { return std::ranges::count(fam.WaitUsers, user) > 0; }
// The const_cast takes away only what Find adds, since the fam came in as one that may be changed.
// The result is null for somebody who is no member.
FamMember* MemberOf(Fam& fam, int64_t user) { return const_cast<FamMember*>(fam.Find(user)); }

bool HasPaused(Caller& caller) { return caller.Now() >= caller.Own<FamPast>().PauseEnd(); }
void Begin(Caller& caller, const ServersStarted&) {
    for (const auto& [user, account] : caller.World.Accounts())
        Calendar::SetBack(caller.World.Of<FamPast>(user).LeaveTime, caller.Now());
}

// Who leads a fam may change the capitals of its name.
bool IsTaken(Caller& caller, const std::string& name) {
    // The caller's own fam is left out of the second test below, but not of the first.
    const int64_t own = Fams::SimpleOf(caller.World, caller.UserSeq).FamSeq;
    return std::ranges::any_of(Fams::All(caller.World), [&](const auto& fam) {
        // Somebody in "SoftShoes" may ask for "Softshoes", which only his own fam resembles.
        // Anybody else is refused both. The exact name "SoftShoes" counts as taken even for him,
        // so nobody pays for a change that changes nothing.
        return fam.second.Name == name || (fam.first != own && Text::ToUpper(fam.second.Name) == Text::ToUpper(name));
    });
}
void CheckName(const std::string& name) {
    Require(!Text::IsEmptyOrBlank(name) && Text::Length(name) <= Limits::FamName, ResultCode::InvalidParameter);
}
// The type comes as a number from the client and may be one the enum doesn't have, so the two
// allowed ones are named.
void CheckJoinType(FamJoinType type) {
    Require(type == FamJoinType::Free || type == FamJoinType::Approval, ResultCode::InvalidParameter);
}

// For answers that carry what is left.
MonetaryInfo PayFor(Caller& caller, ContentPayment content, Refusal tooLittle) {
    Bag bag(caller);
    const MonetaryInfo left = bag.PayFor(content, tooLittle);
    bag.TakeChanges();
    return left;
}

// Only managers have been told who waits to be let in.
void SetPosition(Caller& caller, Fam& fam, int64_t user, FamPosition position) {
    // The user must be a member, as the pointer isn't tested. The old position is kept for the
    // comparison below.
    const FamPosition before = std::exchange(MemberOf(fam, user)->Position, position);
    const ChangeFamPositionNtf notice{
        .FamSeq = fam.FamSeq, .UserSeq = user, .NickName = caller.World.Account(user).Nick(), .FamPosition = position};
    Fams::Notify(caller, fam, notice, /*except=*/caller.UserSeq);
    // Relies on the positions being ordered, Normal below SubMaster below Master. A step from
    // Normal to SubMaster brings the notice; one from SubMaster to Master doesn't, because he had
    // the right to see the list before.
    if (before < SubMaster && position >= SubMaster && !fam.WaitUsers.empty())
        Fams::SetNotice(caller, user, FamNoticeType::FamJoinUser);
}

// A master is followed by the highest of the others, and of these by who came first.
void Remove(Caller& caller, Fam& fam, int64_t user) {
    // Copied, because fam is gone by the time FamEnded is announced.
    const int64_t famSeq = fam.FamSeq;
    // Has to be asked before the member is erased: afterwards Master() would already speak of
    // somebody else.
    const bool wasMaster = fam.Master().UserSeq == user;
    std::erase_if(fam.Members, [=](const FamMember& member) { return member.UserSeq == user; });
    List(caller).FamOf.erase(user);
    ChatRooms::Leave(caller, fam.ChatRoom, user);
    // Written for the one who goes and not for the caller, so a kicked member has to pause as well
    // before he may found or join.
    caller.World.Of<FamPast>(user).LeaveTime = caller.Now().ticks;
    caller.Announce(FamLeft{famSeq, user});
    // A fam ends with its last member. The board listens for FamEnded and drops its posts. The
    // return matters: the reference fam is dead after the erase.
    if (fam.Members.empty()) {
        List(caller).Fams.erase(famSeq);
        caller.Announce(FamEnded{famSeq});
        return;
    }
    // No one holds the position of Master at this point, so Master() names the successor and
    // SetPosition makes it official and tells the others.
    if (wasMaster) SetPosition(caller, fam, fam.Master().UserSeq, Master);
    Fams::TellChange(caller, fam);
}

} // namespace

// Takes it for granted that the user is in no fam: neither that nor the room left is tested here.
// Members and FamOf must change together, here as in Remove. New members go to the end, and that
// order decides who came first when a master has to be followed.
void FamList::Add(Fam& fam, int64_t user, FamPosition position) {
    // Who has found a fam stops waiting everywhere, so no other manager can let him in a second
    // time. Fams is the map of this class here, not the namespace.
    for (auto& [seq, other] : Fams) std::erase(other.WaitUsers, user);
    fam.Members.push_back({.UserSeq = user, .Position = position});
    FamOf[user] = fam.FamSeq;
}

// Makes the caller the master and the others plain members. It checks neither name nor money nor
// pause, which is up to Create; the fams made by the server itself come here directly.
int64_t FamList::Found(Caller& caller, std::string name, FamJoinType joinType, std::string comment,
                       const std::vector<int64_t>& others) {
    // Numbers only go up and aren't given out again. TieOf in FamPeople.cpp depends on it: it
    // knows the fams from the start by their low numbers.
    const int64_t seq = ++LastFamSeq;
    Fam& fam = Fams[seq] = {.FamSeq = seq,
                            .Name = std::move(name),
                            .Comment = std::move(comment),
                            .JoinType = joinType,
                            .RegDt = caller.Now().ticks};
    Add(fam, caller.UserSeq, Master);
    for (int64_t user : others) Add(fam, user, Normal);
    std::vector<int64_t> users;
    for (const FamMember& member : fam.Members) users.push_back(member.UserSeq);
    fam.ChatRoom = ChatRooms::Open(caller, ChatRoomType::FamChat, users);
    // Announced only when all members and the chat room are in place, because listeners look at
    // the fam. TellOfNewFam, for one, takes a fam with a single member for one just founded alone,
    // and would misjudge a founder announced before his companions were added.
    for (int64_t user : users) caller.Announce(FamEntered{seq, user});
    return seq;
}

// The way in for one user, from Join as well as from Accept. Both have tested the room left; an
// unknown number makes at() throw.
void FamList::Enter(Caller& caller, int64_t famSeq, int64_t user, FamPosition position) {
    Add(Fams.at(famSeq), user, position);
    ChatRooms::Enter(caller, Fams.at(famSeq).ChatRoom, {user});
    caller.Announce(FamEntered{famSeq, user});
    // In front of :: the compiler looks only for namespaces and types, so this is the namespace,
    // although the class has a member called Fams.
    Fams::TellChange(caller, Fams.at(famSeq), {}, /*except=*/user); // he asks for all of it
}

// ---- Finding one

namespace {

// A template because two answers carry the same lists: the one for recommendations, and the one
// for entering the scene without a fam.
template <class Answer> void ListFamsToJoin(Caller& caller, Answer& answer) {
    std::vector<FamInfo> infos;
    for (const auto& [seq, fam] : Fams::All(caller.World)) {
        if (IsWaiting(fam, caller.UserSeq)) answer.JoinRequestFams.push_back(seq);
        infos.push_back(Fams::InfoOf(caller, fam));
    }
    // Fams with equal points stay in the order of the map, so the lists don't jump about between
    // two requests.
    std::ranges::stable_sort(infos, std::greater(), &FamInfo::WeeklyFp);
    // The first six are recommended whatever their join type. Of the rest only the free ones are
    // listed. With eight fams, the seventh being free and the eighth wanting approval, the seventh
    // goes to FreeTypeFams and the eighth to neither list.
    for (FamInfo& info : infos)
        if (answer.RecommandFams.size() < MostRecommended)
            answer.RecommandFams.push_back(std::move(info));
        else if (info.JoinType == FamJoinType::Free)
            answer.FreeTypeFams.push_back(std::move(info));
}

std::vector<UserSimple> WaitUsersOf(Caller& caller, const Fam& fam) {
    std::vector<UserSimple> users;
    for (int64_t user : fam.WaitUsers) users.push_back(caller.World.Account(user).Simple());
    return users;
}
std::vector<FamUserInfo> MembersOf(Caller& caller, const Fam& fam) {
    std::vector<FamUserInfo> members;
    for (const FamMember& member : fam.Members) members.push_back(Fams::InfoOf(caller, member));
    return members;
}

void Recommend(Caller& caller, const RecommandFamReq&, RecommandFamRes& answer) { ListFamsToJoin(caller, answer); }

void EnterScene(Caller& caller, const FamEnterReq&, FamEnterRes& answer) {
    const Fam* fam = Fams::Find(caller.World, caller.UserSeq);
    answer.IsJoined = fam;
    if (!fam) return ListFamsToJoin(caller, answer);
    answer.FamInfo = Fams::InfoOf(caller, *fam);
    answer.FamUserInfos = MembersOf(caller, *fam);
    // Plain members get an empty list rather than a refusal, as the rest of the answer is for them
    // too.
    if (Fams::HasPosition(caller, SubMaster)) answer.WaitUsers = WaitUsersOf(caller, *fam);
    caller.Announce(FamStoreAsked{answer.IsOpenSeasonStore});
    Fams::RemoveNotice(caller, FamNoticeType::FamJoinUser);
}

void ShowFam(Caller& caller, const FamInfoReq& request, FamInfoRes& answer) {
    const Fam* fam = Find(caller, request.FamSeq);
    Require(fam, ResultCode::FamNotFound);
    answer.FamInfo = Fams::InfoOf(caller, *fam);
}

// Finds the whole name only, not a part of it, whatever its capitals. The first hit is enough,
// since Create and ChangeSetting refuse a name that differs from another fam's in capitals alone.
void Search(Caller& caller, const SearchFamReq& request, SearchFamRes& answer) {
    const std::string name = Text::ToUpper(request.SearchFamName);
    for (const auto& [seq, fam] : Fams::All(caller.World))
        if (Text::ToUpper(fam.Name) == name) {
            answer.SearchFam = Fams::InfoOf(caller, fam);
            return;
        }
    throw Refusal(SearchFamResult::NotFound);
}

void Rank(Caller& caller, const FamRankingBoardReq&, FamRankingBoardRes& answer) {
    // The result isn't used: the call is there to refuse somebody without a fam.
    Fams::Of(caller);
    for (const auto& [seq, fam] : Fams::All(caller.World)) {
        const FamInfo info = Fams::InfoOf(caller, fam);
        FamRankingBoardSlotInfo& slot = answer.AllFamRankers.emplace_back();
        // Assigns just the FamSimple part of the slot. What the slot has beyond that is copied
        // field by field below, so a new field needs a line of its own.
        static_cast<FamSimple&>(slot) = info;
        slot.Level = info.Level;
        slot.DailyFp = info.DailyFp;
        slot.WeeklyFp = info.WeeklyFp;
        slot.CurrUser = info.CurrUser;
        slot.MaxUser = info.MaxUser;
    }
    std::ranges::stable_sort(answer.AllFamRankers, std::greater(), &FamRankingBoardSlotInfo::WeeklyFp);
    // The min keeps resize from filling a short list up with empty slots.
    answer.AllFamRankers.resize(std::min<size_t>(answer.AllFamRankers.size(), SharedDefine_Fam::Max_FAM_RANKER));
    // Numbered after sorting and cutting. Equal points don't share a place: 500, 300 and 300
    // become 1, 2 and 3.
    for (size_t i = 0; i < answer.AllFamRankers.size(); ++i) answer.AllFamRankers[i].Ranking = static_cast<int>(i) + 1;
}

// ---- Founding and joining

void CheckNameFree(Caller& caller, const CheckFamNameReq& request, CheckFamNameRes&) {
    // Only a forecast for the client. The name isn't reserved, which is why Create asks again.
    CheckName(request.FamName);
    Require(!IsTaken(caller, request.FamName), CheckFamNameResult::NameTaken);
}

void Create(Caller& caller, const CreateFamReq& request, CreateFamRes& answer) {
    CheckName(request.FamName);
    CheckJoinType(request.JoinType);
    Require(Text::Length(request.Comment) <= Limits::FamMessage, ResultCode::InvalidParameter);
    Require(!Fams::Find(caller.World, caller.UserSeq), CreateFamResult::AlreadyInFam);
    Require(HasPaused(caller), CreateFamResult::TooSoon);
    Require(!IsTaken(caller, request.FamName), CreateFamResult::NameTaken);
    // Payment comes after all the other checks, so a refused request costs nothing.
    answer.ChangeMonetary = PayFor(caller, ContentPayment::Create_Fam, CreateFamResult::NotEnoughMoney);
    const SharedDefine_Fam::FamJoinType joinType = request.JoinType;
    List(caller).Found(caller, request.FamName, joinType, request.Comment);
    // Only now does the caller have a fam for Of to find.
    answer.FamInfo = Fams::InfoOf(caller, Fams::Of(caller));
}

void Join(Caller& caller, const JoinFamReq& request, JoinFamRes& answer) {
    using enum JoinFamResult;
    Fam* fam = Find(caller, request.FamSeq);
    Require(fam, NoSuchFam);
    Require(!Fams::Find(caller.World, caller.UserSeq), AlreadyInFam);
    Require(HasPaused(caller), TooSoon);
    // The player chose by what his client showed. If the master has changed the type since, he
    // would enter where he meant to ask, or wait where he meant to enter.
    Require(request.JoinType == fam->JoinType, JoinTypeChanged);
    Require(std::ssize(fam->Members) < Fams::MaxUserOf(caller, *fam), JoinFamResult::Full);
    answer.FamSeq = request.FamSeq;
    answer.Immediately = fam->JoinType == FamJoinType::Free;
    if (answer.Immediately) return List(caller).Enter(caller, request.FamSeq, caller.UserSeq, Normal);
    // Asking the same fam again succeeds without a second entry. This stands before the count, so
    // that somebody with three requests open can repeat one of them without being refused.
    if (IsWaiting(*fam, caller.UserSeq)) return;
    const auto requests = std::ranges::count_if(
        List(caller).Fams, [&](const auto& other) { return IsWaiting(other.second, caller.UserSeq); });
    Require(requests < MostRequests, TooManyRequests);
    fam->WaitUsers.push_back(caller.UserSeq);
    // Told to the managers only, since ListWaiting, Accept and Reject are closed to the others.
    Fams::SetNotice(caller, *fam, FamNoticeType::FamJoinUser, SubMaster);
}

void ListWaiting(Caller& caller, const FamJoinWaitUserReq&, FamJoinWaitUserRes& answer) {
    Require(Fams::HasPosition(caller, SubMaster), FamRightResult::NoRight);
    answer.WaitUsers = WaitUsersOf(caller, Fams::Of(caller));
    Fams::RemoveNotice(caller, FamNoticeType::FamJoinUser);
}

void Accept(Caller& caller, const FamJoinAcceptReq& request, FamJoinAcceptRes& answer) {
    using enum FamJoinAcceptResult;
    Require(Fams::HasPosition(caller, SubMaster), NoRight);
    Fam& fam = Fams::Of(caller);
    Require(fam.JoinType == FamJoinType::Approval, JoinTypeChanged);
    answer.UserSeq = request.UserSeq;
    // Add strikes a user from all waiting lists when he enters a fam, so a missing entry often
    // means that he was let in somewhere. Result is set by hand instead of throwing a refusal, and
    // the answer keeps the UserSeq given above.
    if (!IsWaiting(fam, request.UserSeq)) {
        const bool isInOther = Fams::Find(caller.World, request.UserSeq);
        caller.Result = ResultNumber(isInOther ? InOtherFam : NotWaiting);
        return;
    }
    // Tested again although Join did so: the fam may have filled up while he waited.
    Require(std::ssize(fam.Members) < Fams::MaxUserOf(caller, fam), FamJoinAcceptResult::Full);
    List(caller).Enter(caller, fam.FamSeq, request.UserSeq, Normal);
    // Must follow Enter, as Find has no member to give before that.
    answer.AcceptUserInfo = Fams::InfoOf(caller, *fam.Find(request.UserSeq));
    caller.Notify(request.UserSeq, JoinFamCompleteNtf{.FamInfo = Fams::InfoOf(caller, fam)});
}

void Reject(Caller& caller, const FamJoinRejectReq& request, FamJoinRejectRes& answer) {
    Require(Fams::HasPosition(caller, SubMaster), FamRightResult::NoRight);
    // Erasing somebody who no longer waits does nothing, so two managers may reject the same user
    // and both succeed.
    std::erase(Fams::Of(caller).WaitUsers, request.UserSeq);
    answer.UserSeq = request.UserSeq;
}

// ---- Running one

void ListMembers(Caller& caller, const FamUserInfoReq&, FamUserInfoRes& answer) {
    answer.FamUsers = MembersOf(caller, Fams::Of(caller));
}

// Who has asked to join a fam that now takes anybody, or the other way round, asks again.
void ChangeSetting(Caller& caller, const ChangeFamSettingReq& request, ChangeFamSettingRes& answer) {
    using enum ChangeFamSettingResult;
    Require(Fams::HasPosition(caller, Master), NoRight);
    Fam& fam = Fams::Of(caller);
    if (request.ChangeFamName) {
        CheckName(request.FamName);
        Require(!IsTaken(caller, request.FamName), NameTaken);
        answer.ChageMonetary = PayFor(caller, ContentPayment::Change_Fam_Name, ResultCode::Fail);
        fam.Name = request.FamName;
    }
    if (request.ChangeJoinType) {
        CheckJoinType(request.JoinType);
        fam.JoinType = request.JoinType;
        fam.WaitUsers.clear();
    }
    // Name and type are sent as they stand now, changed or not. The two flags say which of them is
    // new.
    answer.FamName = fam.Name;
    answer.JoinType = fam.JoinType;
    answer.ChangeFamName = request.ChangeFamName;
    answer.ChangeJoinType = request.ChangeJoinType;
    Fams::Notify(caller, fam,
                 ChangeFamSettingNtf{.FamName = fam.Name,
                                     .JoinType = fam.JoinType,
                                     .ChangeFamName = request.ChangeFamName,
                                     .ChangeJoinType = request.ChangeJoinType},
                 /*except=*/caller.UserSeq);
}

void ChangeComment(Caller& caller, const ChangeFamCommentReq& request, ChangeFamCommentRes& answer) {
    Require(Fams::HasPosition(caller, SubMaster), FamRightResult::NoRight);
    // Only the length is limited: a fam may have an empty comment, unlike its name.
    Require(Text::Length(request.Comment) <= Limits::FamMessage, ResultCode::InvalidParameter);
    Fam& fam = Fams::Of(caller);
    answer.Comment = fam.Comment = request.Comment;
    Fams::Notify(caller, fam, ChangeFamCommentNtf{.Comment = fam.Comment}, /*except=*/caller.UserSeq);
}

void Leave(Caller& caller, const LeaveFamReq&, LeaveFamRes&) { Remove(caller, Fams::Of(caller), caller.UserSeq); }
void LeaveForGood(Caller& caller, const AccountForgotten&) {
    // Asked first, because an account without a fam may be forgotten too, and Of is for those who
    // have one.
    if (Fams::Find(caller.World, caller.UserSeq)) Remove(caller, Fams::Of(caller), caller.UserSeq);
    // Remove deals with members only. Left on a waiting list, the number would still be looked up
    // among the accounts by WaitUsersOf.
    for (auto& [seq, fam] : List(caller).Fams) std::erase(fam.WaitUsers, caller.UserSeq);
}
const Listeners listeners(&Begin, &LeaveForGood);

// Whether the caller stands above that member.
bool IsAbove(Caller& caller, const Fam& fam, int64_t user) {
    // Both must be members, as neither pointer is tested; Kick and ChangePosition see to that
    // first. Equals don't stand above each other, so a sub master can kick neither another one nor
    // himself.
    return fam.Find(caller.UserSeq)->Position > fam.Find(user)->Position;
}

void Kick(Caller& caller, const FamKickUserReq& request, FamKickUserRes& answer) {
    using enum FamKickUserResult;
    Require(Fams::HasPosition(caller, SubMaster), NoRight);
    Fam& fam = Fams::Of(caller);
    answer.KickUserSeq = request.KickUserSeq;
    if (!fam.Find(request.KickUserSeq)) {
        caller.Result = ResultNumber(NotInFam);
        return;
    }
    Require(IsAbove(caller, fam, request.KickUserSeq), NoRight);
    // The fam can't end here, since the caller stays in it, and the one kicked is never its
    // master.
    Remove(caller, fam, request.KickUserSeq);
    // Sent to him directly, as he is no longer among the members whom Remove informs.
    caller.Notify(request.KickUserSeq, FamKickOutNtf());
}

void ChangePosition(Caller& caller, const ChangeFamPositionReq& request, ChangeFamPositionRes& answer) {
    using enum ChangeFamPositionResult;
    Require(Fams::HasPosition(caller, Master), NoRight);
    Fam& fam = Fams::Of(caller);
    answer.ChangeUserSeq = request.ChangeUserSeq;
    answer.ChangePosition = request.ChangePosition;
    if (!fam.Find(request.ChangeUserSeq)) {
        caller.Result = ResultNumber(NotInFam);
        return;
    }
    // Fails for the master himself too. He gives up his position only by handing it to another.
    Require(IsAbove(caller, fam, request.ChangeUserSeq), NoRight);
    const FamPosition position = request.ChangePosition;
    Require(position == Normal || position == SubMaster || position == Master, ResultCode::InvalidParameter);
    const auto subMasters = std::ranges::count(fam.Members, SubMaster, &FamMember::Position);
    Require(position != SubMaster || subMasters < SharedDefine_Fam::MAX_FAM_SUBMASTER, TooManySubMasters);
    SetPosition(caller, fam, request.ChangeUserSeq, position);
    // The new master is set first, so the fam is never without one. The old one becomes Normal and
    // not SubMaster, which keeps the number of sub masters within its limit.
    if (position == Master) SetPosition(caller, fam, caller.UserSeq, Normal);
}

void ShowStorage(Caller& caller, const FamStorageReq&, FamStorageRes& answer) {
    answer.RefreshInfo.ItemList = Fams::Of(caller, FamMemberResult::NotInFam).Storage;
}

void ShowCoins(Caller& caller, const FamCoinTimeLineReq& request, FamCoinTimeLineRes& answer) {
    const Fam& fam = Fams::Of(caller, FamMemberResult::NotInFam);
    // A member sees the coins of his own fam only; another fam's number is refused as if he had
    // none.
    Require(fam.FamSeq == request.FamSeq, FamMemberResult::NotInFam);
    answer.TimeLineContainer = fam.CoinTimeLine;
}

// Each handler has to be in this list to be reached.
const Answers answers(&Recommend, &EnterScene, &ShowFam, &Search, &Rank, &CheckNameFree, &Create, &Join, &ListWaiting,
                      &Accept, &Reject, &ListMembers, &ChangeSetting, &ChangeComment, &Leave, &Kick, &ChangePosition,
                      &ShowStorage, &ShowCoins);

} // namespace
