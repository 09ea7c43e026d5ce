// What nearly every file of the game needs, compiled once.
#pragma once

#include "engine/Precompiled.h"

#include "engine/scene/SceneObject.h"
#include "engine/tween/Tween.h"
