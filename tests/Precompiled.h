// What nearly every test needs, compiled once.
#pragma once

#include "client/Precompiled.h"

#include <gtest/gtest.h>
