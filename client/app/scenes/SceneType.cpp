/*
 * Gives the values of SceneType their names as text; a value added to the enum needs its entry
 * here too.
 */
#include "client/app/scenes/SceneType.h"

DESCRIBE_ENUM(SceneType, None, Logo, Title, Main, Loading, InGame, DressUp, Result, ShowDancerReady, VizErodEvazUzid,
              ShoppingMall, ZivOzozEzudUvud, Couple, Fam, ShowPuzzleReady, ShowPuzzleInGame, CostumeCollectionDressroom,
              Dressroom, SponsorChance, MacBoard, CoupleStore, StarAcademy, LordOfStar, DancerGradePromotion, Max)
