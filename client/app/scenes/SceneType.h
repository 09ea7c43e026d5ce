#pragma once

#include "engine/core/Describe.h"

// Every scene of the game. Its content is the template "Scene/<name>".
// clang-format off
enum class SceneType : int {
    None, Logo, Title, Main, Loading, InGame, DressUp, Result, ShowDancerReady, VizErodEvazUzid, ShoppingMall,
    ZivOzozEzudUvud, Couple, Fam, ShowPuzzleReady, ShowPuzzleInGame, CostumeCollectionDressroom, Dressroom,
    SponsorChance, MacBoard, CoupleStore, StarAcademy, LordOfStar, DancerGradePromotion, Max
};
// clang-format on
DESCRIBED_ENUM(SceneType)
