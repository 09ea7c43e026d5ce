#pragma once

#include "engine/scene/SceneObject.h"

#include <memory>

namespace pugi {
class xml_document;
class xml_node;
} // namespace pugi

// Says what is wrong in a file of the content, and where: "Popup/Mail.xml:12: …".
class TemplateError : public std::runtime_error {
public:
    using std::runtime_error::runtime_error;
};

// Reads a file of objects or of a single record. See docs/engine.md for the format.
class TemplateReader {
public:
    TemplateReader(std::string text, std::string path);
    ~TemplateReader();

    SceneObject& ReadTree();
    void ReadRecord(const TypeInfo& type, void* value);
    // The whole content of the first element below the root with that name; false when there is none.
    bool ApplyElement(std::string_view name, SceneObject& object);
    std::string FindValue(std::string_view element,
                          std::string_view name) const; // its attribute "value"; empty without

private:
    using Node = pugi::xml_node;
    // References and handlers are bound when the whole tree exists.
    struct Binding {
        SceneObject* from;
        const TypeInfo* type;
        void* value;
        std::string text;
        ptrdiff_t place;
    };
    // Where a value stands: the object around it, none in a record, and its place in the file.
    struct Context {
        SceneObject* object;
        ptrdiff_t place;
    };

    void ReadChild(SceneObject& parent, const Node& node);
    SceneObject& MakeObject(const Node& node);
    void ReadContent(SceneObject& object, const Node& node);
    void ReadAttributes(SceneObject& object, const Node& node);
    void SetAttribute(const Context& context, SceneObject& object, std::string_view name, const std::string& text);
    void SetPlace(SceneObject& object, const Node& node);
    void SetFields(const Context& context, const TypeInfo& type, void* value, const Node& node);
    void SetValue(const Context& context, const TypeInfo& type, void* value, const std::string& text);
    void SetElements(const Context& context, const TypeInfo& type, void* value, const Node& node);
    Component& TakeComponent(SceneObject& object, std::string_view type, std::vector<Component*>& given,
                             ptrdiff_t place);

    void BindAll();
    void BindReferences(const Binding& binding);
    void BindEvent(const Binding& binding);
    std::vector<SceneObject*> FindObjects(const Binding& binding, std::string_view path) const;
    Component& FindComponent(const Binding& binding, std::string_view name) const;

    [[noreturn]] void Fail(ptrdiff_t place, const std::string& message) const;

    std::string _text, _path;
    std::unique_ptr<pugi::xml_document> _document;
    std::vector<Binding> _bindings;
};

// An asset that is a record alone. What follows from its fields it works out in Prepare, if it has one.
template <class T> std::shared_ptr<Asset> ReadRecordAsset(const std::string& bytes, const std::string& path) {
    auto asset = std::make_shared<T>();
    TemplateReader(bytes, path).ReadRecord(TypeOf<T>(), asset.get());
    if constexpr (requires { asset->Prepare(path); }) asset->Prepare(path);
    return asset;
}

// Describes it, and lets it be loaded by path: "Settings/Snack" for Settings/Snack.xml.
#define DESCRIBE_ASSET(Type, ...)                                                                                      \
    DESCRIBE(Type __VA_OPT__(, ) __VA_ARGS__)                                                                          \
    [[maybe_unused]] static const bool DESCRIBE_JOIN(isRegistered, __COUNTER__) =                                      \
        Content::RegisterLoader(typeid(Type), {".xml"}, &ReadRecordAsset<Type>);
