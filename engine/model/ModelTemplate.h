#pragma once

#include "engine/model/Model.h"
#include "engine/scene/ObjectTemplate.h"

namespace ModelTemplate {

// An object for each node, below one that is called like the file.
Shared<ObjectTemplate> Make(const Model& model, const std::string& path);

} // namespace ModelTemplate
