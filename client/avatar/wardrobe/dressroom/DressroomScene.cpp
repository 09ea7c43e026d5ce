/*
 * Puts the dressroom's scene into use; what happens in it is DressroomSceneUI's work.
 */
#include "client/avatar/wardrobe/dressroom/DressroomScene.h"

DESCRIBE(DressroomScene)
