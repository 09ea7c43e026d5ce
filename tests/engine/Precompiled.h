// What nearly every test of the engine needs, compiled once.
#pragma once

#include "engine/Precompiled.h"

#include "engine/scene/SceneObject.h"
#include "engine/tween/Tween.h"

#include <gmock/gmock.h>
#include <gtest/gtest.h>
