/*
 * Describes the dressroom's scene to the engine and adds nothing more.
 */
#include "client/avatar/wardrobe/collection/CostumeCollectionDressroomScene.h"

DESCRIBE(CostumeCollectionDressroomScene)
