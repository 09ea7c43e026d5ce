// What nearly every test needs, compiled once.
#pragma once

#include "client/Precompiled.h"

#include <gmock/gmock.h>
#include <gtest/gtest.h>
