#pragma once

#include "client/app/options/QualityLevelType.h"

// Something that looks simpler on a slow phone.
struct IQualityObject {
    virtual ~IQualityObject() = default;
    virtual void OnChangeQualityLevel(QualityLevelType qualityLevel) = 0;
};

namespace QualityManager {

QualityLevelType CurrentLevel(); // the player's option
void AddListenerQualityChangeObject(const Ref<IQualityObject>& listener, bool ImmediatelyInvokeMyChangeQualityLevel);
void RemoveListenerQualityChangeObject(const Ref<IQualityObject>& listener);
void InvokeChangeQualityLevel();
bool IsActiveAvatarSpringManager(); // whether hair and clothes swing

} // namespace QualityManager
