/*
 * Builds object trees, single records and styles out of XML and throws a TemplateError with the
 * line when something doesn't fit. An object's element makes or finds the object, applies its
 * styles and place, then the other attributes, then the content, going down recursively. Plain
 * values are written at once through type information, but references and events queue a Binding
 * with the address to fill. BindAll resolves them by name when the tree or style is complete, so
 * that they may point at objects further down the file; until then these addresses must not move.
 */
#include "engine/scene/TemplateReader.h"

#include "engine/content/Content.h"
#include "engine/scene/Layers.h"
#include "engine/scene/ObjectCopier.h"
#include "engine/scene/ObjectTemplate.h"
#include "engine/scene/Styles.h"

#include <pugixml.hpp>

// Templates come in downloaded packages, and whatever walks a tree calls itself for each level.
constexpr int MaxDepth = 100;
// Ten small files, each of which includes the next ten times, would fill any memory.
constexpr int MaxIncludedObjects = 50'000;

static bool IsObjectElement(std::string_view name) { return name == "Rect" || name == "Object" || name == "Include"; }

// Blank-separated words, but not within parentheses.
static std::vector<std::string_view> SplitOutside(std::string_view text, std::string_view separators) {
    // "a (1 2) b" split by blanks gives "a", "(1 2)" and "b"; runs of separators give no empty
    // words. The parts are views into the text, which has to outlive them.
    std::vector<std::string_view> parts;
    size_t start = text.npos;
    int depth = 0;
    for (size_t i = 0; i <= text.size(); ++i) {
        bool isEnd = i == text.size() || (depth == 0 && separators.find(text[i]) != separators.npos);
        if (!isEnd) depth += text[i] == '(' ? 1 : text[i] == ')' ? -1 : 0;
        if (isEnd && start != text.npos) {
            parts.push_back(text.substr(start, i - start));
            start = text.npos;
        } else if (!isEnd && start == text.npos) {
            start = i;
        }
    }
    return parts;
}

static std::string_view Trimmed(std::string_view text) {
    // Text of blanks alone gives an empty view: start is the size, and the count, which wraps
    // around, is cut by substr.
    size_t start = std::min(text.find_first_not_of(" \t\n"), text.size());
    return text.substr(start, text.find_last_not_of(" \t\n") + 1 - start);
}

// The first node that lies too deep; none when there is no such one.
static pugi::xml_node FindTooDeep(const pugi::xml_node& node, int depth = 0) {
    // The document itself has depth 0 and its top element 1. The walk turns back at the first node
    // beyond the limit, so its own recursion stays bounded.
    if (depth > MaxDepth) return node;
    for (pugi::xml_node child : node.children())
        if (pugi::xml_node found = FindTooDeep(child, depth + 1)) return found;
    return {};
}

static int CountLevels(const SceneObject& object) {
    int below = 0;
    for (const SceneObject* child : object.Children()) below = std::max(below, CountLevels(*child));
    return 1 + below;
}

static int CountObjects(const SceneObject& object) {
    int count = 1;
    for (const SceneObject* child : object.Children()) count += CountObjects(*child);
    return count;
}

// The first include for whose objects there is no room left; none when there is no such one.
static pugi::xml_node FindIncludeTooMany(const pugi::xml_node& node, int& room) {
    if (std::string_view(node.name()) == "Include") {
        // Includes inside the included template are part of its tree and so of the count. A
        // template that isn't found takes no room here; MakeObject reports it.
        Shared<ObjectTemplate> included = ObjectTemplate::Load(node.attribute("template").value());
        // The room is shared by the whole walk: of 50,000, two includes of 30,000 objects leave
        // 20,000 and then -10,000, and the second is reported.
        if (included) room -= CountObjects(included->Root());
        if (room < 0) return node;
    }
    for (pugi::xml_node child : node.children())
        if (pugi::xml_node found = FindIncludeTooMany(child, room)) return found;
    return {};
}

TemplateReader::TemplateReader(std::string text, std::string path)
    : _text(std::move(text)), _path(std::move(path)), _document(std::make_unique<pugi::xml_document>()) {
    pugi::xml_parse_result result = _document->load_buffer(_text.data(), _text.size());
    if (!result) Fail(result.offset, result.description());
    if (Node node = FindTooDeep(*_document)) Fail(node.offset_debug(), "this is nested too deeply");
}

TemplateReader::~TemplateReader() = default;

void TemplateReader::Fail(ptrdiff_t place, const std::string& message) const {
    auto end = _text.begin() + std::clamp<ptrdiff_t>(place, 0, _text.size());
    throw TemplateError(_path + ":" + std::to_string(1 + std::count(_text.begin(), end, '\n')) + ": " + message);
}

// Cameras draw by layers: what names none belongs to what it lies in, also when another template or a style brought it.
static void InheritLayers(SceneObject& object) {
    for (SceneObject* child : object.Children()) {
        // Layer 0 counts as none named. Going downwards, a child passes on what it has just got:
        // below a parent on 5, a child and a grandchild on 0 both end on 5.
        if (child->Layer() == 0) child->SetLayer(object.Layer());
        InheritLayers(*child);
    }
}

// The order matters: the depth is checked after the content, since includes and styles add levels
// that the XML doesn't show; layers follow once all objects are there, and bindings come last,
// when names further down the file can be found.
SceneObject& TemplateReader::ReadTree() {
    Node node = _document->document_element();
    bool isScene = std::string_view(node.name()) == "Scene"; // its children are the roots of the scene
    if (!isScene && !IsObjectElement(node.name()))
        Fail(node.offset_debug(), "a tree begins with Rect, Object or Scene");
    int room = MaxIncludedObjects;
    if (Node include = FindIncludeTooMany(node, room)) Fail(include.offset_debug(), "too many objects are included");
    // The destructor of SceneObject is private, so the default deleter can't call it. The pointer
    // deletes the root when a later step throws.
    auto drop = [](SceneObject* object) { delete object; };
    std::unique_ptr<SceneObject, decltype(drop)> root(&MakeObject(node));
    if (!isScene) ReadAttributes(*root, node);
    ReadContent(*root, node);
    // An include on level 60 whose template has 50 levels reaches 109, though neither is too deep
    // by itself.
    if (CountLevels(*root) > MaxDepth) Fail(node.offset_debug(), "with what it includes this is nested too deeply");
    InheritLayers(*root);
    BindAll();
    return *root.release();
}

void TemplateReader::ReadRecord(const TypeInfo& type, void* value) {
    Node node = _document->document_element();
    if (node.name() != type.name) Fail(node.offset_debug(), "expected <" + type.name + ">");
    // With no object in the context, a reference or event field ends in an error in SetValue.
    SetFields({nullptr, node.offset_debug()}, type, value, node);
    BindAll();
}

bool TemplateReader::ApplyElement(std::string_view name, SceneObject& object) {
    for (Node node : _document->document_element().children("Style")) {
        if (node.attribute("name").value() != name) continue;
        // The bindings of an outer style that is still being read are set aside: their objects may
        // not all be there yet, and the BindAll below must not touch them.
        auto outer = std::exchange(_bindings, {}); // a part of this style may have a style itself
        ReadAttributes(object, node);
        ReadContent(object, node);
        BindAll();
        _bindings = std::move(outer);
        return true;
    }
    return false;
}

std::string TemplateReader::FindValue(std::string_view element, std::string_view name) const {
    for (Node node : _document->document_element().children())
        if (node.name() == element && node.attribute("name").value() == name) return node.attribute("value").value();
    return "";
}

// The result belongs to the caller. An include gives a copy of the template's root, so that the
// attributes and children which follow change the copy and not the shared template.
SceneObject& TemplateReader::MakeObject(const Node& node) {
    std::string_view kind = node.name();
    if (kind != "Include") return *new SceneObject(kind == "Rect" ? "Rect" : "Object", kind == "Rect");
    std::string path = node.attribute("template").value();
    Shared<ObjectTemplate> included = ObjectTemplate::Load(path);
    if (!included) Fail(node.offset_debug(), "there is no template \"" + path + "\"");
    return ObjectCopier().Copy(included->Root());
}

// An object that a style or an included template already gave is changed; any other is new.
void TemplateReader::ReadChild(SceneObject& parent, const Node& node) {
    SceneObject& object = MakeObject(node);
    // Linked to its parent before its attributes are read: a style applied there binds its
    // references at once and may look for them upwards.
    object._parent = &parent;
    parent._children.push_back(&object);
    ReadAttributes(object, node);
    ReadContent(object, node);
}

// The highest object with that name: a part that a style or an included template brought along.
static SceneObject* FindBelow(const SceneObject& object, std::string_view name) {
    for (SceneObject* child : object.Children())
        if (child->Name() == name) return child;
    for (SceneObject* child : object.Children())
        if (SceneObject* found = FindBelow(*child, name)) return found;
    return nullptr;
}

// Styles go first, from left to right, so that a later style can override an earlier one and the
// element's own attributes override both.
void TemplateReader::ReadAttributes(SceneObject& object, const Node& node) {
    std::string styles = node.attribute("style").value();
    for (std::string_view style : SplitOutside(styles, " "))
        if (!Styles::Apply(style, object))
            Fail(node.offset_debug(), "there is no style \"" + std::string(style) + "\"");

    SetPlace(object, node);
    // Dealt with elsewhere, in the style loop, MakeObject and SetPlace; SetAttribute would take
    // them for fields and fail. An attribute added to SetPlace has to be added here too.
    static constexpr std::string_view readAbove[] = {"style",    "template", "anchor", "size",  "position",
                                                     "rotation", "scale",    "pivot",  "margin"};
    std::string_view kind = node.name();
    for (pugi::xml_attribute attribute : node.attributes()) {
        std::string_view name = attribute.name();
        // On a Style element the name is what it is looked up by and must not rename the object.
        bool isNameOfStyle = name == "name" && kind == "Style";
        if (!isNameOfStyle && std::ranges::find(readAbove, name) == std::end(readAbove))
            SetAttribute({&object, node.offset_debug()}, object, name, attribute.value());
    }
}

// "text" is the field of any component that the object has, "TextLabel.text" that of a certain one, which it gets where
// it has none, and "Title.text" that of a part.
void TemplateReader::SetAttribute(const Context& context, SceneObject& object, std::string_view name,
                                  const std::string& text) {
    // False means that the component has no such field, so that the next may be tried; a value
    // that can't be read throws instead.
    auto set = [&](Component& component, std::string_view field) {
        const Member* member = component.GetType().Find(field);
        if (!member || member->IsMethod()) return false;
        SetValue(context, member->type(), member->In(&component), text);
        return true;
    };
    // Split at the first dot; for a part the rest may hold further dots, so "Panel.Title.text"
    // goes down part by part. A type's name wins over a part of the same name.
    if (size_t dot = name.find('.'); dot != name.npos) {
        std::string_view owner = name.substr(0, dot), rest = name.substr(dot + 1);
        SceneObject* part = TypeInfo::FindByName(owner) ? nullptr : FindBelow(object, owner);
        if (part) return SetAttribute(context, *part, rest, text);
        // All components count as given, so that TakeComponent finds one that is there before it
        // would add another.
        std::vector<Component*> given = object._components;
        if (set(TakeComponent(object, owner, given, context.place), rest)) return;
    } else if (name == "name") {
        object._name = text;
        return;
    } else if (name == "tag") {
        object._tag = text;
        return;
    } else if (name == "layer") {
        // The name is read back from the index, so that a name without a layer is noticed.
        object._layer = Layers::Index(text);
        if (Layers::Name(object._layer) != text) Fail(context.place, "there is no layer \"" + text + "\"");
        return;
    } else if (name == "active") {
        return SetValue(context, TypeOf<bool>(), &object._isActiveSelf, text);
    } else {
        for (Component* component : std::vector(object._components))
            if (set(*component, name)) return;
    }
    Fail(context.place, "there is no field \"" + std::string(name) + "\"");
}

// The names of places: one for each axis.
static bool ParseAnchor(std::string_view text, Vector2& min, Vector2& max) {
    struct Place {
        std::string_view name;
        int axes; // 1: x, 2: y
        float min, max;
    };
    static constexpr Place places[] = {{"left", 1, 0, 0},   {"right", 1, 1, 1}, {"wide", 1, 0, 1},   {"top", 2, 1, 1},
                                       {"bottom", 2, 0, 0}, {"tall", 2, 0, 1},  {"center", 0, 0, 0}, {"fill", 3, 0, 1}};
    // Both axes begin in the middle, and a word changes those it names: "left" gives x 0 to 0 and
    // leaves y at 0.5, "top wide" gives x 0 to 1 and y 1 to 1. "center" names no axis and changes
    // nothing.
    min = max = {0.5f, 0.5f};
    for (std::string_view word : SplitOutside(text, " ")) {
        auto place = std::find_if(std::begin(places), std::end(places), [&](const Place& p) { return p.name == word; });
        if (place == std::end(places)) return false;
        if (place->axes & 1) {
            min.x = place->min;
            max.x = place->max;
        }
        if (place->axes & 2) {
            min.y = place->min;
            max.y = place->max;
        }
    }
    return true;
}

// In an order of their own, whatever their order in the file: each builds on those before it.
void TemplateReader::SetPlace(SceneObject& object, const Node& node) {
    ptrdiff_t at = node.offset_debug();
    // A missing attribute leaves the value as a style or template set it; the result tells whether
    // it was there.
    auto read = [&]<class T>(const char* name, T& value) {
        pugi::xml_attribute attribute = node.attribute(name);
        if (attribute && !ParseText(TypeOf<T>(), attribute.value(), &value))
            Fail(at, std::string(name) + "=\"" + attribute.value() + "\" can't be read");
        return bool(attribute);
    };
    Transform& transform = *object._transform;
    // A single number is a turn about z in degrees: "90" becomes the Euler angles 0, 0, 90. With a
    // blank in it the text is read as a Quaternion.
    if (std::string_view turn = node.attribute("rotation").value(); turn.find(' ') == turn.npos && !turn.empty()) {
        float degrees = 0;
        read("rotation", degrees);
        transform._rotation = Quaternion::FromEuler({0, 0, degrees});
    } else {
        read("rotation", transform._rotation);
    }
    read("scale", transform._scale);
    if (!object._rect) {
        read("position", transform._position);
        return;
    }
    RectTransform& rect = *object._rect;
    // The pivot goes to the middle of the anchors: "left" gives 0, 0.5. Where the anchors of an
    // axis lie apart, the size delta becomes 0, so that the rectangle is as large as its parent
    // there until size or margin says otherwise.
    if (std::string_view anchor = node.attribute("anchor").value(); !anchor.empty()) {
        Vector2 min, max;
        if (!ParseAnchor(anchor, min, max)) Fail(at, "there is no anchor \"" + std::string(anchor) + "\"");
        rect.SetAnchorMin(min);
        rect.SetAnchorMax(max);
        rect.SetPivot((min + max) * 0.5f);
        if (min.x != max.x) rect.SetSizeDelta({0, rect.SizeDelta().y});
        if (min.y != max.y) rect.SetSizeDelta({rect.SizeDelta().x, 0});
    }
    Vector2 pivot = rect.Pivot(), size = rect.SizeDelta(), position = rect.AnchoredPosition();
    if (read("pivot", pivot)) rect.SetPivot(pivot);
    if (read("size", size)) rect.SetSizeDelta(size);
    if (read("position", position)) rect.SetAnchoredPosition(position);
    // Left, top, right and bottom, counted inwards, on the axes on which the rectangle is as wide as its parent.
    if (Vector4 margin; read("margin", margin)) {
        // With both axes stretched, a margin of 10, 20, 30, 40 gives a low corner of 10, 40 and a
        // high one of -30, -20: right and top are taken off the high corner. An axis with a single
        // anchor keeps its offsets.
        Vector2 low = rect.OffsetMin(), high = rect.OffsetMax();
        if (rect.AnchorMin().x != rect.AnchorMax().x) {
            low.x = margin.x;
            high.x = -margin.z;
        }
        if (rect.AnchorMin().y != rect.AnchorMax().y) {
            low.y = margin.w;
            high.y = -margin.y;
        }
        rect.SetOffsetMin(low);
        rect.SetOffsetMax(high);
    }
}

void TemplateReader::ReadContent(SceneObject& object, const Node& node) {
    // What a style or an included template brought. Each entry can be taken once: of two elements
    // of one type, the first changes the given component and the second adds a new one if no other
    // fits.
    std::vector<Component*> given = object._components;
    std::vector<SceneObject*> givenChildren = object._children;
    for (Node child : node.children()) {
        if (child.type() != pugi::node_element) continue;
        if (!IsObjectElement(child.name())) {
            Component& component = TakeComponent(object, child.name(), given, child.offset_debug());
            std::erase(given, &component);
            // The type of the component found, not the name of the element, decides the fields,
            // since it may be a derived one.
            SetFields({&object, child.offset_debug()}, component.GetType(), &component, child);
            continue;
        }
        // Each given child is matched once, so two elements of the same name reach two given
        // children if there are two.
        auto known = std::find_if(givenChildren.begin(), givenChildren.end(), [&](const SceneObject* other) {
            return other->_name == child.attribute("name").value();
        });
        if (known == givenChildren.end()) {
            ReadChild(object, child);
            continue;
        }
        // Fetched before erase makes the iterator invalid. The element just changes this object:
        // its kind and its template play no part.
        SceneObject& changed = **known;
        givenChildren.erase(known);
        ReadAttributes(changed, child);
        ReadContent(changed, child);
    }
}

// One that the object got from a style, maybe of a derived type, or a new one.
Component& TemplateReader::TakeComponent(SceneObject& object, std::string_view name, std::vector<Component*>& given,
                                         ptrdiff_t place) {
    const TypeInfo* type = TypeInfo::FindByName(name);
    if (!type || !type->DerivesFrom(TypeOf<Component>()))
        Fail(place, "there is no component \"" + std::string(name) + "\"");
    // The exact type goes before a derived one, whatever their order. Since given components are
    // searched before create is asked for, the name of a type that can't be created still reaches
    // one that is there.
    for (Component* component : given)
        if (&component->GetType() == type) return *component;
    for (Component* component : given)
        if (component->GetType().DerivesFrom(*type)) return *component;
    if (!type->create) Fail(place, std::string(name) + " can't stand in a file");
    if (type->DerivesFrom(TypeOf<Transform>())) Fail(place, "the place of an object is set by its own attributes");
    return object.Attach(*type);
}

void TemplateReader::SetFields(const Context& context, const TypeInfo& type, void* value, const Node& node) {
    auto find = [&](std::string_view name) -> const Member& {
        const Member* member = type.Find(name);
        if (!member || member->IsMethod())
            Fail(context.place, type.name + " has no field \"" + std::string(name) + "\"");
        return *member;
    };
    for (pugi::xml_attribute attribute : node.attributes()) {
        if (std::string_view(attribute.name()) == "key" && !type.Find("key")) continue; // of a map's element
        const Member& member = find(attribute.name());
        SetValue(context, member.type(), member.In(value), attribute.value());
    }
    std::set<const Member*> filled; // a second list would free the first one, in which references wait to be bound
    for (Node child : node.children()) {
        if (child.type() != pugi::node_element) continue;
        const Member& member = find(child.name());
        if (!filled.insert(&member).second)
            Fail(child.offset_debug(), "\"" + std::string(child.name()) + "\" stands twice");
        SetElements({context.object, child.offset_debug()}, member.type(), member.In(value), child);
    }
}

// <Item …/> for each element of a list or a map; the attributes of a record.
void TemplateReader::SetElements(const Context& context, const TypeInfo& type, void* value, const Node& node) {
    // A record takes its fields from the element, a list or map its Items, and anything else the
    // element's text.
    if (type.kind == TypeKind::Record) return SetFields(context, type, value, node);
    if (type.kind != TypeKind::List && type.kind != TypeKind::Map)
        return SetValue(context, type, value, node.text().get());
    // Used in both passes: the first makes the element for the key, the second finds it again, by
    // then at its final place.
    auto findByKey = [&](const Node& item) {
        AnyValue key(type.key());
        SetValue({context.object, item.offset_debug()}, type.key(), key.Data(), item.attribute("key").value());
        return type.insert(value, key.Data());
    };
    // All elements first: references are bound later, so that their places must not move.
    if (type.clear) type.clear(value);
    // Such a waiting binding would clear the list in BindAll, and with it the elements made here.
    if (type.element().kind == TypeKind::Ref) // they take the place of what an attribute has said
        std::erase_if(_bindings,
                      [&](const Binding& binding) { return binding.value == value && binding.type == &type; });
    for (Node item : node.children("Item")) {
        if (type.kind == TypeKind::Map)
            findByKey(item);
        else if (type.append)
            type.append(value);
    }
    size_t index = 0;
    for (Node item : node.children("Item")) {
        Context here{context.object, item.offset_debug()};
        // A map with a key twice has one element for two items, so that the second item finds
        // index 1 equal to the count. A list without append ends up here too when the items
        // outnumber its places.
        if (index == type.count(value)) Fail(here.place, "the list has no room for more, or a key stands twice");
        void* element =
            type.kind == TypeKind::Map ? findByKey(item) : type.at(value, index); // maps may sort themselves
        ++index;
        const TypeInfo& elementType = type.element();
        if (pugi::xml_attribute text = item.attribute("value"); text && elementType.kind != TypeKind::Record)
            SetValue(here, elementType, element, text.value());
        else
            SetElements(here, elementType, element, item);
    }
}

void TemplateReader::SetValue(const Context& context, const TypeInfo& type, void* value, const std::string& text) {
    bool isReferenceList = type.kind == TypeKind::List && type.element().kind == TypeKind::Ref;
    if (type.kind == TypeKind::Ref || type.kind == TypeKind::Event || isReferenceList) {
        if (!context.object) Fail(context.place, "a record has no objects to refer to");
        _bindings.push_back({context.object, &type, value, text, context.place});
    } else if (type.kind == TypeKind::Asset) {
        std::shared_ptr<Asset> asset = text.empty() ? nullptr : Content::Load(*type.target, text);
        if (!text.empty() && !asset) Fail(context.place, "there is no asset \"" + text + "\" of this kind");
        type.take(value, asset);
    } else if (type.kind == TypeKind::List && type.element().kind == TypeKind::Asset) {
        type.clear(value);
        for (std::string_view path : SplitOutside(text, " "))
            SetValue(context, type.element(), type.append(value), std::string(path));
    } else if (&type == &TypeOf<Color>() && !text.starts_with('#')) {
        // A colour that doesn't begin with # is a name in the style sheet; the others are parsed
        // by the branch below.
        std::optional<Color> color = Styles::FindColor(text);
        if (!color) Fail(context.place, "there is no colour \"" + text + "\"");
        *static_cast<Color*>(value) = *color;
    } else if (!ParseText(type, text, value)) {
        Fail(context.place, "\"" + text + "\" is no " + type.name);
    }
}

void TemplateReader::BindAll() {
    for (const Binding& binding : std::exchange(_bindings, {})) {
        if (binding.type->kind == TypeKind::Event)
            BindEvent(binding);
        else
            BindReferences(binding);
    }
}

void TemplateReader::BindReferences(const Binding& binding) {
    const TypeInfo& type = *binding.type;
    // The object itself is tried before its components, which follow in their order; the first
    // that the reference accepts is bound.
    auto bind = [&](const TypeInfo& reference, void* value, SceneObject& object) {
        if (reference.bind(value, object)) return;
        for (Component* component : object.Components())
            if (reference.bind(value, *component)) return;
        Fail(binding.place, "\"" + object.Name() + "\" has nothing that fits here");
    };
    if (type.kind == TypeKind::Ref) {
        if (binding.text.empty()) return;
        std::vector<SceneObject*> found = FindObjects(binding, binding.text);
        if (found.size() != 1) Fail(binding.place, "\"" + binding.text + "\" is not one object");
        return bind(type, binding.value, *found.front());
    }
    // Cleared for empty text too, which thus makes an empty list, also where a style had filled
    // it.
    type.clear(binding.value);
    for (std::string_view path : SplitOutside(binding.text, " "))
        for (SceneObject* object : FindObjects(binding, path))
            bind(type.element(), type.append(binding.value), *object);
}

using FoundObjects = std::vector<std::pair<int, SceneObject*>>; // with their depth, in the order of the tree

// A step is taken at the highest object that has its name: whatever a lower one would lead to lies below that one, too.
static void CollectByPath(SceneObject& object, std::string_view path, int depth, FoundObjects& found) {
    // A hit ends the walk on this branch: an object of the same name below it isn't collected.
    if (object.Name() == path) return found.push_back({depth, &object});
    size_t slash = path.find('/');
    // For "Panel/Title" the walk goes on below Panel with "Title" alone, so a Title two levels
    // down, as in Panel/Box/Title, is found as well. The path is a copy for each call, and the
    // branches beside Panel still look for all of it.
    bool isStep = slash != path.npos && object.Name() == path.substr(0, slash);
    if (isStep) path.remove_prefix(slash + 1);
    for (SceneObject* child : object.Children()) {
        // All children get the same depth, so that FindObjects keeps them all.
        if (isStep && path == "*")
            found.push_back({depth, child});
        else
            CollectByPath(*child, path, depth + 1, found);
    }
}

// By name or by path of names, each somewhere below the one before it; "Tabs/*" are all children of Tabs, "." is the
// object itself. The nearest counts: what is below the object itself, then below its parent, and so on; of several the
// one that stands highest.
std::vector<SceneObject*> TemplateReader::FindObjects(const Binding& binding, std::string_view path) const {
    if (path == ".") return {binding.from};
    // Each round takes in a wider circle, and the first with a hit decides. From a button, a Title
    // beside it is found in the second round, under their parent.
    for (SceneObject* around = binding.from; around; around = around->Parent()) {
        FoundObjects found;
        CollectByPath(*around, path, 0, found);
        if (found.empty()) continue;
        int highest = std::min_element(found.begin(), found.end())->first;
        std::vector<SceneObject*> objects;
        for (auto& [depth, object] : found)
            if (depth == highest) objects.push_back(object);
        if (objects.size() > 1 && !path.ends_with("/*"))
            Fail(binding.place, "several objects are called \"" + std::string(path) + "\": give more of the path");
        return objects;
    }
    Fail(binding.place, "there is no object \"" + std::string(path) + "\"");
}

static Component* FindOn(SceneObject& object, const TypeInfo& type) {
    for (Component* component : object.Components())
        if (component->GetType().DerivesFrom(type)) return component;
    return nullptr;
}

static Component* FindOnOrBelow(SceneObject& object, const TypeInfo& type) {
    if (Component* found = FindOn(object, type)) return found;
    for (SceneObject* child : object.Children())
        if (Component* found = FindOnOrBelow(*child, type)) return found;
    return nullptr;
}

// "PopMailBox", the nearest one upwards, or "Tabs/Mail:TabUI" on a certain object.
Component& TemplateReader::FindComponent(const Binding& binding, std::string_view name) const {
    size_t colon = name.find(':');
    std::string_view typeName = colon == name.npos ? name : name.substr(colon + 1);
    const TypeInfo* type = TypeInfo::FindByName(typeName);
    if (!type) Fail(binding.place, "there is no component \"" + std::string(typeName) + "\"");
    Component* found = nullptr;
    if (colon != name.npos) {
        found = FindOn(*FindObjects(binding, name.substr(0, colon)).front(), *type);
    } else {
        SceneObject* root = binding.from;
        // On the object, then on each one above it. Without a hit, root ends as the topmost
        // object, and the last search goes through the whole tree for a component that lies beside
        // the way up.
        for (SceneObject* object = binding.from; object && !found; object = object->Parent()) {
            found = FindOn(*object, *type);
            root = object;
        }
        if (!found) found = FindOnOrBelow(*root, *type);
    }
    if (!found) Fail(binding.place, "no object around here has a " + std::string(typeName));
    return *found;
}

// "PopMailBox.OnClickClose", with constants "Shop.OnClickTab(3)", several divided by ";".
void TemplateReader::BindEvent(const Binding& binding) {
    for (std::string_view part : SplitOutside(binding.text, ";")) {
        std::string_view call = Trimmed(part), arguments;
        bool hasArguments = call.ends_with(')');
        if (hasArguments) {
            // In "Shop.OnClickTab(3)", 18 characters long, the parenthesis opens at 15: the
            // arguments are 1 character from 16, "3", and the call keeps "Shop.OnClickTab".
            size_t open = std::min(call.find('('), call.size() - 1);
            arguments = call.substr(open + 1, call.size() - open - 2);
            call = call.substr(0, open);
        }
        // The last dot divides component and handler. Without one the whole text names the
        // component, and both limits keep substr within the text.
        size_t dot = std::min(call.rfind('.'), call.size());
        Component& target = FindComponent(binding, call.substr(0, dot));
        const Member* method = target.GetType().Find(call.substr(std::min(dot + 1, call.size())));
        if (!method || !method->IsMethod()) Fail(binding.place, "there is no handler \"" + std::string(call) + "\"");

        MethodBinding bound{&target, method};
        std::vector<std::string_view> constants = SplitOutside(arguments, ",");
        const std::vector<TypeGetter>& parameters = method->parameters;
        // With parentheses there has to be one constant for each parameter. Without them the
        // handler takes the event's values from the front: an event of int and string fits a
        // handler of both, of int alone or of nothing, but not one of string alone.
        if (hasArguments) {
            if (constants.size() != parameters.size())
                Fail(binding.place, std::string(call) + " takes other arguments");
            for (size_t i = 0; i < constants.size(); ++i) {
                AnyValue& value = bound.arguments.emplace_back(parameters[i]());
                Binding argument{binding.from, value.Type(), value.Data(), std::string(Trimmed(constants[i])),
                                 binding.place};
                // Bound at once, as the objects are in place by now. Through SetValue a reference
                // would queue an address inside the argument vector, which may move as it grows.
                if (value.Type()->kind == TypeKind::Ref)
                    BindReferences(argument);
                else
                    SetValue({binding.from, binding.place}, *value.Type(), value.Data(), argument.text);
            }
        } else if (parameters.size() > binding.type->parameters.size() ||
                   !std::equal(parameters.begin(), parameters.end(), binding.type->parameters.begin(),
                               [](TypeGetter a, TypeGetter b) { return &a() == &b(); })) {
            Fail(binding.place, std::string(call) + " doesn't take what this event brings");
        }
        static_cast<BindableEventBase*>(binding.value)->AddBinding(std::move(bound));
    }
}
