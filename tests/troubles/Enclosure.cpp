/*
 * A table that tells for a record type which text field carries another record as JSON, which
 * types can be in there and which number goes with each. MakeAll builds it with the help of In,
 * Changing and Campaign. Find looks a holder up, and Put writes one chosen kind into a record.
 * Fields are looked up by name only in Put, so an entry has to match the members of its holder.
 */
#include "tests/troubles/Enclosure.h"

#include "engine/core/Json.h"
#include "protocol/Ingame.h"
#include "protocol/PveIngame.h"
#include "protocol/RoomChanges.h"

using namespace Messages;

namespace {

// Only the address of the TypeInfo is kept, so what TypeOf refers to has to outlive the table.
template <class Record> Enclosure::Kind In(GameCategory category) {
    return {static_cast<int64_t>(category), &TypeOf<Record>()};
}
// The pack becomes one kind for each type, in the order written, and each type brings its own
// number as ChangeType.
template <class... Changes> Enclosure Changing() {
    return {"Type", "Data", {{static_cast<int64_t>(Changes::ChangeType), &TypeOf<Changes>()}...}};
}
// DanceBattle and OneSide share the first type, and MaxBeat takes the second. Where both are
// alike, the same type is passed twice.
template <class Arrows, class Touches> Enclosure Campaign() {
    using enum GameCategory;
    return {"Category", "ExtData", {In<Arrows>(DanceBattle), In<Arrows>(OneSide), In<Touches>(MaxBeat)}};
}

std::map<const TypeInfo*, Enclosure> MakeAll() {
    using enum GameCategory;
    // Entries without a number field give their kinds a 0 that Put doesn't write. A type may stand
    // under several numbers: RidUvevIngameResultsNtf makes up four of the six kinds of
    // IngameResultsNtf, so whoever goes through the kinds in turn meets it more often.
    return {
        {&TypeOf<ChannelRoomChangeData>(),
         Changing<OnChannelRoomAdded, OnChannelRoomRemoved, OnChannelRoomOptionChanged, OnChannelDancerSlotUserAdded,
                  OnChannelDancerSlotUserRemoved, OnObserverCountChanged, OnChannelRoomStateChanged>()},
        {&TypeOf<RoomChangeData>(),
         Changing<OnRoomOptionChanged, OnDancerSlotUserAdded, OnDancerSlotUserRemoved, OnDancerSlotDataChanged,
                  OnDancerSlotUserDataChanged, OnDancerSlotUserAvatarChanged, OnObserverAdded, OnObserverRemoved,
                  OnRoomStateChanged, OnDancerSlotUserInfoChanged, OnObserverUserInfoChanged,
                  OnGameRoomUserInteractObjectStart, OnGameRoomUserInteractObjectEnd, OnDancerUserPositionChanged>()},
        {&TypeOf<RoomUserChangeData>(), Changing<OnDancerCoupleAccepted, OnDancerCoupleChanged, OnDancerCoupleRemoved,
                                                 OnDancerFamJoined, OnDancerFamInfoChanged, OnDancerFamRemoved>()},
        {&TypeOf<RidUvevIngamePerMadiNtf>(),
         {"Category",
          "ExtData",
          {In<RidUvevBasicMadiResponse>(DanceBattle), In<RidUvevFreeStyleMadiResponse>(FreeStyle),
           In<RidUvevCoupleDanceMadiResponse>(CoupleBattle), In<RidUvevMaxBeatMadiResponse>(MaxBeat),
           In<RidUvevPopstarMadiResponse>(Popstar), In<RidUvevLegendCrewMadiResponse>(DanceBattle_LegendCrew)}}},
        {&TypeOf<IngameResultsNtf>(),
         {"Category",
          "ExtData",
          {In<RidUvevIngameResultsNtf>(DanceBattle), In<RidUvevIngameResultsNtf>(CoupleBattle),
           In<RidUvevIngameResultsNtf>(MaxBeat), In<RidUvevIngameResultsNtf>(DanceBattle_LegendCrew),
           In<PartyIngameResultsNtf>(LoveParty), In<PartyIngameResultsNtf>(WeddingParty)}}},
        {&TypeOf<GameResultPerPlayer>(), {nullptr, "ExtData", {{0, &TypeOf<MaxbeatGameResultPerPlayer>()}}}},
        {&TypeOf<GameResultRewardInfo>(),
         {nullptr,
          "ExtData",
          {{0, &TypeOf<CoupleResultRewardExtData>()},
           {0, &TypeOf<StarCoinResultRewardExtData>()},
           {0, &TypeOf<LegendCrewResultRewardExtData>()}}}},
        {&TypeOf<ParticipateExtData>(),
         {"Mode",
          "ExtData",
          {In<CoupleModeParticipateExtData>(CoupleBattle), In<LegendCrewParticipateExtData>(DanceBattle_LegendCrew)}}},
        {&TypeOf<PveIngameShowDancerPerMadiRes>(),
         Campaign<ShowDancerBasicMadiResponse, ShowDancerMaxBeatMadiResponse>()},
        {&TypeOf<PveIngameLordOfStarPerMadiRes>(),
         Campaign<LordOfStarBasicMadiResponse, LordOfStarMaxBeatMadiResponse>()},
        {&TypeOf<PveIngameLordOfStarNpcOnlyPerMadiNtf>(),
         Campaign<LordOfStarBasicMadiResponse, LordOfStarMaxBeatMadiResponse>()},
        {&TypeOf<PveIngameStarAcademyPerMadiRes>(),
         Campaign<StarAcademyBasicMadiResponse, StarAcademyMaxBeatMadiResponse>()},
        {&TypeOf<PveIngameStarAcademyNpcOnlyPerMadiNtf>(),
         Campaign<StarAcademyBasicMadiResponse, StarAcademyMaxBeatMadiResponse>()},
        {&TypeOf<PveIngameDancerPromotionPerMadiRes>(),
         Campaign<DancerPromotionBasicMadiResponse, DancerPromotionBasicMadiResponse>()},
    };
}

} // namespace

const Enclosure* Enclosure::Find(const TypeInfo& holder) {
    // Built at the first call and not changed afterwards, so the pointers handed out stay valid
    // while the program runs.
    static const std::map<const TypeInfo*, Enclosure> all = MakeAll();
    // The key is the address of the TypeInfo, so a type derived from a holder isn't found by
    // itself.
    auto found = all.find(&holder);
    return found == all.end() ? nullptr : &found->second;
}

// The record must be of the type holder, and content of the type kind.record: both are reached
// through untyped pointers, and nothing here compares them.
void Enclosure::Put(const TypeInfo& holder, void* record, const Kind& kind, const AnyValue& content) const {
    if (numberField) {
        // The member's own type goes along, as the number fields of different holders needn't have
        // the same type.
        const Member& number = *holder.Find(numberField);
        WriteInteger(number.type(), number.In(record), kind.number);
    }
    *static_cast<std::string*>(holder.Find(textField)->In(record)) = Json::Write(*kind.record, content.Data());
}
