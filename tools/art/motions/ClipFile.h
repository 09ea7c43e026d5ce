#pragma once

#include "tools/art/common/Gltf.h"
#include "tools/art/motions/Motion.h"

// The skeleton with the motion as its clip. Each bone gets as few keys as it needs to stay true.
Gltf::File MakeClipFile(const Motion& motion);
