/*
 * Builds a resource path from the category and type of a game, loads the template found there and
 * instantiates it under _parentTransform. The classic rule is set on the new game before the
 * caller receives it.
 */
#include "client/rhythm/GameModeLoader.h"

#include "client/rhythm/GameSystemBase.h"
#include "client/storage/packages/ResourceLoad.h"
#include "engine/core/Format.h"
#include "engine/scene/ObjectTemplate.h"

DESCRIBE(GameModeLoader, _parentTransform)

Ref<GameSystemBase> GameModeLoader::LoadGameMode(GameType gameType, GameCategory gameCategory, bool isClassic) {
    std::string path =
        Format("GameMode/{0}/{1}{2}", EnumName(gameCategory), EnumName(gameType), GameCategoryName(gameCategory));
    Shared<ObjectTemplate> original = ResourceLoad::Load<ObjectTemplate>(path);
    // Without a template the result is null, so callers have to check it before use.
    if (!original) return nullptr;
    Ref<GameSystemBase> game = Instantiate<GameSystemBase>(*original, &_parentTransform->GetObject());
    // The rule is only ever switched on here; otherwise the game keeps its own default.
    if (game && isClassic) game->SetClassicRule(true);
    return game;
}

std::string GameModeLoader::GameCategoryName(GameCategory gameCategory) {
    switch (gameCategory) {
    case GameCategory::DanceBattle: return "A_DanceBattle";
    case GameCategory::OneSide: return "O_DanceBattle";
    case GameCategory::MaxBeat: return "_MaxBeat";
    case GameCategory::Popstar: return "_PopStar";
    case GameCategory::CoupleBattle: return "A_CoupleDance";
    case GameCategory::Extreme: return "E_DanceBattle";
    case GameCategory::FreeStyle: return "A_FreeStyle";
    case GameCategory::WeddingParty: return "A_WeddingParty";
    case GameCategory::LoveParty: return "A_LoveParty";
    case GameCategory::DanceBattle_LegendCrew: return "A_LegendCrewDanceBattle";
    case GameCategory::OneSide_LegendCrew: return "O_LegendCrewDanceBattle";
    // None adds no ending, so the path stops after the name of the game type. A new category needs
    // a case here that matches its template's name.
    case GameCategory::None: break;
    }
    return "";
}
