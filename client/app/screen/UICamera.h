#pragma once

#include "engine/core/Describe.h"

// The cameras of the whole client, see CameraManager. The upper ones of the interface draw over the lower ones.
enum class UICameraType : int { None, UIDefaultCamera, UIForwardCamera, UITopCamera, ObjectCamera };
DESCRIBED_ENUM(UICameraType)

// The object layers that the three cameras of the interface draw.
enum class UICameraLayer : int { None, Default, Forward, Top };
DESCRIBED_ENUM(UICameraLayer)
