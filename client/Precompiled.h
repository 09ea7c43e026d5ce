// What much of the game needs, compiled once. When one of these headers changes, all of the game is compiled anew.
#pragma once

#include "engine/Precompiled.h"

#include "client/app/language/LanguageUtility.h"
#include "client/base/CommonBehaviour.h"
#include "client/base/ObjectPool.h"
#include "client/data/tables/RewardLine.h"
#include "client/items/OwnObtainItemInfo.h"
#include "client/net/PacketManager.h"
#include "client/player/PlayerInfo.h"
#include "client/ui/PopUpBase.h"
#include "client/ui/lists/TableViewController.h"
#include "engine/core/DateTime.h"
#include "engine/core/Format.h"
#include "engine/scene/SceneObject.h"
#include "engine/tween/Tween.h"
#include "engine/ui/Button.h"
#include "engine/ui/CanvasGroup.h"
#include "engine/ui/Image.h"
#include "engine/ui/TextLabel.h"
#include "protocol/Models.h"
