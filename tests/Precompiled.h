// What nearly every test needs, compiled once.
#pragma once

#include "client/Precompiled.h"

#include "engine/scene/Scenes.h"

#include <gmock/gmock.h>
#include <gtest/gtest.h>
