// What nearly every file of the servers needs, compiled once.
#pragma once

#include "engine/Precompiled.h"

#include "engine/core/Json.h"
#include "server/Answers.h"
#include "server/Bag.h"
#include "server/Listeners.h"
