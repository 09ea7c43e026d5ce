/*
 * Decides from a room's options and slots whether a dance can begin and in which formation. Slots
 * without a user never count, so the numbers are of dancers and not of slots. For a legend crew
 * the formation follows from the number of dancers alone, otherwise from the size and number of
 * the teams. The wait for the master builds on both the formation and the readiness check. Nothing
 * is kept between calls.
 */
#include "protocol/RoomStart.h"

#include "protocol/GameCategories.h"

using namespace Messages;
using enum TeamFormationType;

static std::ptrdiff_t CountDancers(const std::vector<RoomUserDancer>& slots) {
    return std::ranges::count_if(slots, &RoomUserDancer::HasUser);
}

// A colour that nobody in the room has gets no entry, so each size in the map is at least 1.
static std::map<TeamColor, int> CountTeams(const std::vector<RoomUserDancer>& slots) {
    std::map<TeamColor, int> sizes;
    for (const RoomUserDancer& slot : slots)
        if (slot.HasUser()) ++sizes[slot.UserSlotData.TeamColor];
    return sizes;
}

bool RoomStart::HasEqualTeams(const std::vector<RoomUserDancer>& slots) {
    const std::map<TeamColor, int> teams = CountTeams(slots);
    // Without dancers the map is empty: all_of is then true and never reaches begin().
    return std::ranges::all_of(teams, [&](const auto& team) { return team.second == teams.begin()->second; });
}

static std::optional<TeamFormationType> FormationOfTeams(int size, size_t count, bool isForCouples) {
    // A lone pair counts only for couples, and two teams of three only when it isn't for couples.
    // Four pairs match nothing and give no formation.
    if (size == 2 && count == 1 && isForCouples) return TWO;
    if (size == 2 && count == 2) return TWO_TWO;
    if (size == 2 && count == 3) return TWO_TWO_TWO;
    if (size == 3 && count == 2 && !isForCouples) return THREE_THREE;
    return std::nullopt;
}

std::optional<TeamFormationType> RoomStart::FormationOf(const RoomSimpleOptions& options,
                                                        const std::vector<RoomUserDancer>& slots) {
    const GameCategoryTraits traits = TraitsOf(options.Category);
    if (traits.IsLegendCrew) {
        constexpr TeamFormationType Formations[] = {ONE_THREE, TWO_THREE, THREE_THREE};
        const auto dancers = static_cast<size_t>(CountDancers(slots));
        // With 0 dancers the unsigned subtraction wraps to the largest size_t and fails the bound.
        // 3 dancers give index 2, THREE_THREE; 4 give none.
        return dancers - 1 < std::size(Formations) ? std::optional(Formations[dancers - 1]) : std::nullopt;
    }
    if (CountDancers(slots) < 2) return std::nullopt;
    if (options.TeamSetting != TeamSetting::Team) return NONE;
    if (!HasEqualTeams(slots)) return std::nullopt;
    const std::map<TeamColor, int> teams = CountTeams(slots);
    // At least two dancers are here, so begin() is valid, and as the teams are equal the first
    // size stands for all.
    return FormationOfTeams(teams.begin()->second, teams.size(),
                            options.Category == GameCategory::CoupleBattle || traits.IsCoupleParty);
}

bool RoomStart::IsEverybodyReady(const std::vector<RoomUserDancer>& slots) {
    return std::ranges::all_of(slots, [](const RoomUserDancer& slot) {
        return !slot.HasUser() || slot.UserSlotData.ReadyState == ReadyState::Ready ||
               HasFlag(slot.UserSlotData.UserPermissions, GameRoomUserPermissions::EnableRoomSettings);
    });
}

bool RoomStart::IsWaitingForMaster(const RoomSimpleOptions& options, const std::vector<RoomUserDancer>& slots) {
    // The count has to be asked for itself: one dancer of a legend crew already has a formation,
    // and an empty room passes as ready.
    return !TraitsOf(options.Category).IsCoupleParty && CountDancers(slots) > 1 && IsEverybodyReady(slots) &&
           FormationOf(options, slots).has_value();
}
