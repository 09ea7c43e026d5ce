/*
 * Spreads the quality option to the renderer and to registered listeners. The level itself isn't
 * kept here but read from the options each time, so the option has to be set before
 * InvokeChangeQualityLevel is called.
 */
#include "client/app/options/QualityManager.h"

#include "client/app/options/OptionDataManager.h"
#include "client/base/ListExtension.h"
#include "engine/render/Quality.h"

static std::vector<Ref<IQualityObject>> listeners;

QualityLevelType QualityManager::CurrentLevel() { return OptionDataManager::Instance().QualityLevelType(); }

void QualityManager::AddListenerQualityChangeObject(const Ref<IQualityObject>& listener,
                                                    bool ImmediatelyInvokeMyChangeQualityLevel) {
    if (!listener) return;
    // Adding a listener twice keeps one entry, though the immediate call below still happens each
    // time.
    ListExtension::AddOnce(listeners, listener);
    if (ImmediatelyInvokeMyChangeQualityLevel) listener->OnChangeQualityLevel(CurrentLevel());
}

void QualityManager::RemoveListenerQualityChangeObject(const Ref<IQualityObject>& listener) {
    std::erase(listeners, listener);
}

void QualityManager::InvokeChangeQualityLevel() {
    // What was stored is taken as it is, and can be any number.
    Quality::level = std::clamp(static_cast<Quality::Level>(CurrentLevel()), Quality::Level::Low, Quality::Level::High);
    // Walks over a copy, since a listener may add or remove entries while it is called. The guard
    // keeps one failing listener from stopping the rest.
    for (const Ref<IQualityObject>& listener : std::vector(listeners))
        if (listener) Errors::Guard("a quality listener", [&] { listener->OnChangeQualityLevel(CurrentLevel()); });
}

bool QualityManager::IsActiveAvatarSpringManager() { return CurrentLevel() > QualityLevelType::Low; }
