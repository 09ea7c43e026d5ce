/*
 * Copies an object tree in passes: CopyTree creates every object and component and notes each
 * original with its copy in _copies, then Retarget walks the copied fields and turns references to
 * originals into references to their copies. The passes can't be merged, because a field may refer
 * to an object that is copied later. Both containers keep their entries after Copy, and
 * Instantiate takes a new copier for each tree.
 */
#include "engine/scene/ObjectCopier.h"

#include "engine/core/Errors.h"

// Most types hold no references at all; they are told apart once.
static bool MayHoldReferences(const TypeInfo& type) {
    static std::unordered_map<const TypeInfo*, bool> known;
    if (auto found = known.find(&type); found != known.end()) return found->second;
    // Entered before the recursion, which would otherwise not end. A wrong true costs only a
    // needless walk; a wrong false would leave references pointing at the original.
    known[&type] = true; // a type that contains itself
    auto answer = [&] {
        switch (type.kind) {
        case TypeKind::Ref:
        case TypeKind::Event: return true;
        case TypeKind::List:
        case TypeKind::Map: return MayHoldReferences(type.element());
        case TypeKind::Record:
            if (type.base && MayHoldReferences(type.base())) return true;
            return std::any_of(type.members.begin(), type.members.end(), [](const Member& member) {
                return !member.IsMethod() && MayHoldReferences(member.type());
            });
        default: return false;
        }
    }();
    return known[&type] = answer;
}

// Only described fields are assigned, those of the base first; the others keep what the
// constructor gave them.
static void CopyFields(const TypeInfo& type, void* to, const void* from) {
    if (type.base) CopyFields(type.base(), to, from);
    for (const Member& member : type.members)
        if (!member.IsMethod()) member.type().assign(member.In(to), member.In(from));
}

SceneObject& ObjectCopier::Copy(SceneObject& original) {
    SceneObject& copy = CopyTree(original);
    for (Component* component : _components) Retarget(component->GetType(), component);
    // Runs last, so that OnFieldsSet finds every reference already pointing into the copy.
    for (Component* component : _components) Errors::Guard("a template", [&] { component->OnFieldsSet(); });
    return copy;
}

SceneObject& ObjectCopier::CopyTree(SceneObject& original) {
    auto& copy = *new SceneObject(original._name, original.HasRect());
    copy._tag = original._tag;
    copy._layer = original._layer;
    // _isActive is not copied: if it were already true, RefreshActive would see no change and
    // never wake the copy.
    copy._isActiveSelf = original._isActiveSelf;
    _copies[&original] = &copy;
    for (size_t i = 0; i < original._components.size(); ++i) {
        Component& from = *original._components[i];
        // The constructor has already attached the transform as component 0, so it is filled in
        // and not attached again.
        Component& to = i == 0 ? *copy._transform : copy.Attach(from.GetType());
        CopyFields(from.GetType(), &to, &from);
        _copies[&from] = &to;
        _components.push_back(&to);
    }
    for (SceneObject* child : original._children) {
        SceneObject& childCopy = CopyTree(*child);
        childCopy._parent = &copy;
        copy._children.push_back(&childCopy);
    }
    return copy;
}

void ObjectCopier::Retarget(const TypeInfo& type, void* value) {
    if (!MayHoldReferences(type)) return;
    // Null and objects outside the tree are not in _copies, so such references stay as they are.
    auto follow = [&](RefBase& reference) {
        if (auto found = _copies.find(reference.GetObject()); found != _copies.end())
            reference.Retarget(*found->second);
    };
    switch (type.kind) {
    case TypeKind::Ref: follow(*static_cast<RefBase*>(value)); break;
    case TypeKind::List:
    case TypeKind::Map:
        for (size_t i = 0; i < type.count(value); ++i) Retarget(type.element(), type.at(value, i));
        break;
    case TypeKind::Event:
        // A binding can refer to the tree twice over, by its target and by its arguments.
        for (MethodBinding& binding : static_cast<BindableEventBase*>(value)->EditBindings()) {
            follow(binding.target);
            for (AnyValue& argument : binding.arguments) Retarget(*argument.Type(), argument.Data());
        }
        break;
    default:
        if (type.base) Retarget(type.base(), value);
        for (const Member& member : type.members)
            if (!member.IsMethod()) Retarget(member.type(), member.In(value));
    }
}
