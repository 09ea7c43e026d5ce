// Prints a first template for a component: every field that a file can set, with its default.
#include "engine/scene/SceneObject.h"

#include <cstdio>

// For values between double quotes, where ">" may stay as it is. Each character is looked at once,
// so the "&" of an escape that was just added isn't escaped again.
static std::string Escape(const std::string& text) {
    std::string escaped;
    for (char c : text) escaped += c == '&' ? "&amp;" : c == '<' ? "&lt;" : c == '"' ? "&quot;" : std::string(1, c);
    return escaped;
}

// Fields of the base come first, but those of Component itself are left out. The defaults are read
// from the living component, so they are what its creation has set.
static void PrintFields(const TypeInfo& type, const Component& component) {
    if (type.base && &type.base() != &TypeOf<Component>()) PrintFields(type.base(), component);
    for (const Member& member : type.members) {
        if (member.IsMethod()) continue;
        const TypeInfo& fieldType = member.type();
        bool isList = fieldType.kind == TypeKind::List && fieldType.element().kind == TypeKind::Record;
        // A list of simple values passes this test and is written as an attribute.
        if (isList || fieldType.kind == TypeKind::Record || fieldType.kind == TypeKind::Map) continue; // child elements
        std::printf("\n        %s=\"%s\"", member.key.data(),
                    Escape(FormatText(fieldType, member.In(&component))).c_str());
    }
}

// Has to skip and take the opposite of PrintFields, so that a field appears either as an attribute
// or as an element. Unlike there, the bases are followed up to the last, Component included.
static void PrintElements(const TypeInfo& type) {
    if (type.base) PrintElements(type.base());
    for (const Member& member : type.members) {
        if (member.IsMethod()) continue;
        const TypeInfo& fieldType = member.type();
        if (fieldType.kind == TypeKind::Record)
            std::printf("        <%s/>\n", member.key.data());
        else if (fieldType.kind == TypeKind::Map ||
                 (fieldType.kind == TypeKind::List && fieldType.element().kind == TypeKind::Record))
            std::printf("        <%s><Item/></%s>\n", member.key.data(), member.key.data());
    }
}

static void PrintHandlers(const TypeInfo& type) {
    if (type.base) PrintHandlers(type.base());
    for (const Member& member : type.members)
        if (member.IsMethod()) std::printf("    <!-- handler: %s.%s -->\n", type.name.c_str(), member.name);
}

int main(int count, char** arguments) {
    const TypeInfo* type = count == 2 ? TypeInfo::FindByName(arguments[1]) : nullptr;
    // A type that can't be created has no defaults to show, so it is refused like an unknown name.
    if (!type || !type->isObject || !type->create) {
        std::fprintf(stderr,
                     "Usage: tools/template CLASS, with the name of a component that is described in its .cpp.\n");
        return 1;
    }
    Ref<Component> component = SceneObject::CreateRect(type->name).AddComponent(*type);
    // The tag stays open here, because PrintFields adds its attributes to it.
    std::printf("<Rect name=\"%s\">\n    <%s", type->name.c_str(), type->name.c_str());
    PrintFields(*type, *component);
    std::printf(">\n");
    PrintElements(*type);
    std::printf("    </%s>\n", type->name.c_str());
    PrintHandlers(*type);
    std::printf("</Rect>\n");
}
