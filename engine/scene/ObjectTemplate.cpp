/*
 * Loads object trees from .xml files as assets that own their root, and makes live objects by
 * copying that root.
 */
#include "engine/scene/ObjectTemplate.h"

#include "engine/content/Content.h"
#include "engine/scene/TemplateReader.h"

static std::shared_ptr<Asset> Read(const std::string& bytes, const std::string& path) {
    // The paths being read at this moment, outermost first; a path met again is a circle, such as
    // A, B, A.
    static std::vector<std::string> reading;
    if (std::find(reading.begin(), reading.end(), path) != reading.end())
        throw TemplateError(path + ": it includes itself");
    constexpr size_t longestChain = 16; // each one that waits for the next keeps its part of the stack
    if (reading.size() == longestChain) throw TemplateError(path + ": too many templates include each other");
    reading.push_back(path);
    // Takes the path off even when ReadTree throws, or later reads of it would be refused as
    // circular.
    struct Leave {
        ~Leave() { reading.pop_back(); }
    } leave;
    return std::make_shared<ObjectTemplate>(TemplateReader(bytes, path).ReadTree());
}

// The constant exists for its initializer, which registers the loader at startup.
static const bool isRegistered = Content::RegisterLoader(typeid(ObjectTemplate), {".xml"}, &Read);

ObjectTemplate::~ObjectTemplate() { delete _root; }

Shared<ObjectTemplate> ObjectTemplate::Load(std::string_view path) { return Content::Load<ObjectTemplate>(path); }

SceneObject& Instantiate(const ObjectTemplate& original, SceneObject* parent) {
    return Instantiate(original.Root(), parent);
}
