// What nearly every file of the game needs, compiled once.
#pragma once

#include "engine/Precompiled.h"

#include "client/app/language/LanguageUtility.h"
#include "client/base/CommonBehaviour.h"
#include "engine/core/DateTime.h"
#include "engine/core/Format.h"
#include "engine/scene/SceneObject.h"
#include "engine/tween/Tween.h"
#include "engine/ui/Image.h"
#include "engine/ui/TextLabel.h"
#include "protocol/Models.h"
