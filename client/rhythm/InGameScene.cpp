#include "client/rhythm/InGameScene.h"

DESCRIBE(InGameScene)
