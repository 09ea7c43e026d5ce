/*
 * Passes a component's questions to its SceneObject, its switch to SceneWorld and its tasks to
 * TaskRunner. Most of this goes through _object, which SceneObject::Attach sets only after
 * construction, so a constructor can't use it.
 */
#include "engine/scene/Component.h"

#include "engine/scene/SceneObject.h"
#include "engine/scene/SceneWorld.h"
#include "engine/task/TaskRunner.h"

DESCRIBE(Component, (_isEnabled, Key("enabled")))

Transform& Component::GetTransform() const { return _object->GetTransform(); }
RectTransform& Component::GetRect() const { return _object->GetRect(); }
const std::string& Component::Name() const { return _object->Name(); }

void Component::SetEnabled(bool enabled) {
    if (_isEnabled == enabled) return;
    _isEnabled = enabled;
    _object->MarkChanged();
    // Under an inactive object, enabling only sets the switch, while disabling is always passed
    // on.
    if (enabled && _object->IsActive())
        SceneWorld::Instance().Enable(*this);
    else if (!enabled)
        SceneWorld::Instance().Disable(*this);
}

bool Component::IsActiveAndEnabled() const { return _isEnabled && _object->IsActive(); }

TaskHandle Component::StartTask(Task<> task) { return TaskRunner::Instance().Start(std::move(task), this); }
void Component::StopAllTasks() { TaskRunner::Instance().StopAll(*this); }
