/*
 * Replaces the active scene, at once or in steps over several frames, and reports the change. Load
 * reads the template and goes straight to Switch; LoadInBackground just stores a shared State,
 * which ContinueLoading fills in one call and switches to in a later one, once that is allowed.
 * Switch destroys the old roots, copies in the new ones, wakes them and calls the events.
 */
#include "engine/scene/Scenes.h"

#include "engine/core/Errors.h"
#include "engine/scene/ObjectCopier.h"
#include "engine/scene/ObjectTemplate.h"
#include "engine/scene/SceneWorld.h"

static constexpr float HeldProgress = 0.9f;

// 0 until the content is read, 0.9 while it waits, 1 when the switch is over; a handle without a
// state gives 0.
float SceneLoading::Progress() const { return IsDone() ? 1 : _state && _state->content ? HeldProgress : 0; }
bool SceneLoading::IsDone() const { return _state && _state->isDone; }
bool SceneLoading::HasFailed() const { return _state && _state->hasFailed; }
void SceneLoading::AllowActivation() {
    if (_state) _state->isAllowed = true;
}
void SceneLoading::Cancel() { SceneWorld::Instance().CancelLoading(_state); }

const std::string& Scenes::ActiveName() { return Active().Name(); }
Scene& Scenes::Active() { return SceneWorld::Instance().Active(); }
void Scenes::Load(const std::string& name) { SceneWorld::Instance().Load(name); }
SceneLoading Scenes::LoadInBackground(const std::string& name, bool isHeld) {
    return SceneWorld::Instance().LoadInBackground(name, isHeld);
}

Event<const std::string&>& Scenes::OnUnloaded() {
    static Event<const std::string&> event;
    return event;
}
Event<const std::string&>& Scenes::OnLoaded() {
    static Event<const std::string&> event;
    return event;
}
Event<const std::string&>& Scenes::OnActiveChanged() {
    static Event<const std::string&> event;
    return event;
}

std::vector<Ref<SceneObject>> Scenes::Roots() {
    std::vector<Ref<SceneObject>> roots;
    SceneWorld::Instance().ForEachRoot([&](SceneObject& root) { roots.push_back(&root); });
    return roots;
}

// Roots of the same name are tried in turn: for "Panel/Title" a Panel without a Title doesn't end
// the search.
Ref<SceneObject> Scenes::Find(std::string_view path) {
    size_t slash = path.find('/');
    for (const Ref<SceneObject>& root : Roots()) {
        if (root->Name() != path.substr(0, slash)) continue;
        if (slash == path.npos) return root;
        if (Ref<SceneObject> found = root->Find(path.substr(slash + 1))) return found;
    }
    return nullptr;
}

static Shared<ObjectTemplate> ReadScene(const std::string& name) {
    Shared<ObjectTemplate> content = ObjectTemplate::Load("Scene/" + name);
    if (!content) throw std::runtime_error("there is no scene \"" + name + "\"");
    return content;
}

// The template is read before Switch begins, so a missing scene leaves the old one standing.
void SceneWorld::Load(const std::string& name) { Switch(ReadScene(name), name); }

SceneLoading SceneWorld::LoadInBackground(const std::string& name, bool isHeld) {
    SceneLoading loading;
    loading._state = std::make_shared<SceneLoading::State>();
    loading._state->name = name;
    loading._state->isAllowed = !isHeld;
    // One load at a time: a new one takes the place of the one before, which isn't continued.
    _loading = loading._state;
    return loading;
}

void SceneWorld::CancelLoading(const std::shared_ptr<SceneLoading::State>& state) {
    // A handle whose load has been replaced must not stop the current one.
    if (state && _loading == state) _loading = nullptr;
}

// One step a frame: the content first, then the change.
void SceneWorld::ContinueLoading() {
    std::shared_ptr<SceneLoading::State> loading = _loading;
    if (!loading) return;
    if (!loading->content) {
        loading->hasFailed = !Errors::Guard("loading a scene", [&] { loading->content = ReadScene(loading->name); });
        if (loading->hasFailed) _loading = nullptr;
    } else if (loading->isAllowed) {
        // Cleared first, so that a load begun by a hook inside Switch isn't lost.
        _loading = nullptr;
        Switch(std::exchange(loading->content, nullptr), loading->name);
        loading->isDone = true;
    }
}

void SceneWorld::Switch(std::shared_ptr<ObjectTemplate> content, const std::string& name) {
    static int switches = 0;
    // Tells whether a nested switch took over: if a hook loads during switch 3, the counter stands
    // at 4 and switch 3 reports no load.
    int present = ++switches;
    // A destroy hook may leave something behind; it goes as well, but not for ever.
    for (int round = 0; round < 8 && !_active->_roots.empty(); ++round)
        for (SceneObject* root : std::vector(_active->_roots)) DestroyNow(*root);
    std::string oldName = std::exchange(_active->_name, name);

    SceneObject& copy = ObjectCopier().Copy(content->Root());
    std::vector<Ref<SceneObject>> roots(copy._children.begin(), copy._children.end());
    // The root of the copy is a mere holder: its children become the scene's roots, and it is
    // deleted without them.
    for (SceneObject* root : std::exchange(copy._children, {})) {
        root->_parent = nullptr;
        root->_scene = _active.get();
        _active->_roots.push_back(root);
    }
    delete &copy;
    // All roots are made active before the first one wakes, so that its hooks find the whole scene
    // in place.
    for (const Ref<SceneObject>& root : roots) root->SetActiveInTree();
    for (const Ref<SceneObject>& root : roots)
        if (root) Wake(*root);

    if (!oldName.empty()) Scenes::OnUnloaded()(oldName);
    // A hook or listener may have gone on to another scene, which has been reported by now.
    if (present == switches) Scenes::OnLoaded()(name);
    if (present == switches) Scenes::OnActiveChanged()(name);
}
