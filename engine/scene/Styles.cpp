/*
 * Looks up colours and applies named styles through one TemplateReader over the style sheet, read
 * on first use and kept until Reload.
 */
#include "engine/scene/Styles.h"

#include "engine/content/Content.h"
#include "engine/core/Describe.h"
#include "engine/scene/TemplateReader.h"

static std::unique_ptr<TemplateReader>& Sheet() {
    static std::unique_ptr<TemplateReader> sheet;
    if (!sheet) {
        const char* path = "Look/Styles.xml";
        std::string text = Content::ReadBytes(path);
        // An empty read gives an empty sheet, in which no name is found, rather than a parse
        // error.
        sheet = std::make_unique<TemplateReader>(text.empty() ? "<Styles/>" : std::move(text), path);
    }
    return sheet;
}

std::optional<Color> Styles::FindColor(std::string_view name) {
    Color color;
    if (!ParseText(TypeOf<Color>(), Sheet()->FindValue("Color", name), &color)) return std::nullopt;
    return color;
}

bool Styles::Apply(std::string_view name, SceneObject& object) { return Sheet()->ApplyElement(name, object); }
void Styles::Reload() { Sheet().reset(); }
