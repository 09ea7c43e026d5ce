/*
 * Picks the formation for a game by going from the special kinds to the general ones. The first
 * rule that fits decides: if its list has no match, the result is none and no later list is tried.
 */
#include "client/rhythm/stage/StageAvatarFormationController.h"

DESCRIBE(StageAvatarFormationController, _singleFormations, _teamFormations, _coupleTeamFormations,
         _lordOfStarTeamFormations, _starAcademyTeamFormations, _legendCrewTeamFormations)

Ref<StageAvatarFormationBase>
StageAvatarFormationController::SelectTemplate(int dancerCount, GameType gameType, GameCategory gameCategory,
                                               TeamSetting teamSetting, TeamFormationType teamFormationType) const {
    auto from = [&](const TeamFormations& formations) -> Ref<StageAvatarFormationBase> {
        // Takes the first one of the wanted type; empty entries are passed over.
        for (const Ref<StageAvatarFormationTeam>& formation : formations)
            if (formation && formation->TeamFormationType() == teamFormationType) return formation;
        return nullptr;
    };
    using enum GameCategory;
    if (gameCategory == CoupleBattle || gameCategory == WeddingParty || gameCategory == LoveParty)
        return from(_coupleTeamFormations);
    if (gameType == GameType::LordOfStar) return from(_lordOfStarTeamFormations);
    // The academy is kept out of the legend crew rule, so that its team games reach their own list
    // below.
    bool isAcademy = gameType == GameType::StarAcademy;
    if (!isAcademy && (gameCategory == DanceBattle_LegendCrew || gameCategory == OneSide_LegendCrew))
        return from(_legendCrewTeamFormations);
    if (teamSetting == TeamSetting::Team) return from(isAcademy ? _starAcademyTeamFormations : _teamFormations);
    if (teamSetting != TeamSetting::Private) return nullptr;
    for (const Ref<StageAvatarFormationSingle>& formation : _singleFormations)
        if (formation && static_cast<int>(formation->SingleFormationType()) == dancerCount) return formation;
    return nullptr;
}
