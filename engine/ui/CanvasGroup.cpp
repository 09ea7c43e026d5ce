/*
 * Keeps the opacity and interaction rules of a subtree. A new alpha only marks the object as
 * changed, while new rules also go to the widgets through TellWidgets. Enabling and disabling take
 * the same way, because a disabled group has no rules. AllowsInteraction keeps no answer and walks
 * up the tree each time.
 */
#include "engine/ui/CanvasGroup.h"

#include "engine/scene/SceneObject.h"

DESCRIBE(CanvasGroup, (_alpha, Key("alpha")), (_isInteractable, Key("interactable")),
         (_blocksTouches, Key("blocksTouches")), (_ignoresParents, Key("ignoresParents")))

void CanvasGroup::SetAlpha(float alpha) {
    if (_alpha == alpha) return;
    _alpha = alpha;
    GetObject().MarkChanged();
}

void CanvasGroup::SetInteractable(bool isInteractable) {
    _isInteractable = isInteractable;
    TellWidgets();
}

void CanvasGroup::OnEnabled() { OnFieldsSet(); }
void CanvasGroup::OnDisabled() { OnFieldsSet(); }

void CanvasGroup::OnFieldsSet() {
    GetObject().MarkChanged();
    TellWidgets();
}

// Only when something has changed for them: an animation sets the alpha in every frame.
void CanvasGroup::TellWidgets() {
    // One bit for each rule: not interactable and ignoring parents together give 3. An inactive
    // group counts as 0, like one with default settings.
    int rules = !IsActiveAndEnabled() ? 0 : (_isInteractable ? 0 : 1) + (_ignoresParents ? 2 : 0);
    if (std::exchange(_toldRules, rules) == rules) return;
    for (const Ref<ICanvasGroupListener>& widget : GetObject().GetComponentsInChildren<ICanvasGroupListener>())
        if (widget) Errors::Guard("a canvas group", [&] { widget->OnCanvasGroupChanged(); });
}

bool CanvasGroup::AllowsInteraction(const SceneObject& object) {
    for (const SceneObject* above = &object; above; above = above->Parent()) {
        Ref<CanvasGroup> group = above->GetComponent<CanvasGroup>();
        if (!group || !group->IsEnabled()) continue;
        // Tested first, since ignoring parents doesn't lift the group's own ban.
        if (!group->_isInteractable) return false;
        if (group->_ignoresParents) break;
    }
    return true;
}
