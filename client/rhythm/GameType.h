#pragma once

// What a dance belongs to.
enum class GameType : int { None, ShowDancer, RidUvev, ShowPuzzle, StarAcademy, LordOfStar, DancerPromotion };
