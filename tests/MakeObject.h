#pragma once

#include "engine/scene/ObjectTemplate.h"
#include "engine/scene/TemplateReader.h"

// What a template with this text makes.
inline SceneObject& MakeObject(const std::string& text) {
    return Instantiate(ObjectTemplate(TemplateReader(text, "test.xml").ReadTree()).Root());
}
