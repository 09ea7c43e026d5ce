/*
 * Describes the enum's values by name; a new one belongs here too.
 */
#include "client/rhythm/GameType.h"

DESCRIBE_ENUM(GameType, None, ShowDancer, RidUvev, ShowPuzzle, StarAcademy, LordOfStar, DancerPromotion)
