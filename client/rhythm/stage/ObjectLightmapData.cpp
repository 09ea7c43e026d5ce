/*
 * Builds a list of light maps from the entries, points the renderers to their places in it and
 * then sets it for the scene.
 */
#include "client/rhythm/stage/ObjectLightmapData.h"

#include "engine/render/LightMaps.h"

DESCRIBE(RendererInfo, Renderer, LightmapIndex, LightmapOffsetScale)
DESCRIBE(LightMapTextrureInfo, LightmapIndex, LightmapColor, LightmapDir)
DESCRIBE(ObjectLightmapData, _rendererInfo, _lightMapTextureInfo)

void ObjectLightmapData::Wake() {
    Base::Wake();
    // Without renderers the scene keeps the maps it has.
    if (_rendererInfo.empty()) return;
    std::vector<LightMap> maps(_lightMapTextureInfo.size());
    for (int index = 0; index < std::ssize(maps); ++index) {
        // The place in the list must equal the entry's index, whatever the order of the entries; a
        // place that no entry names stays empty.
        auto info = std::ranges::find(_lightMapTextureInfo, index, &LightMapTextrureInfo::LightmapIndex);
        if (info != _lightMapTextureInfo.end()) maps[index] = {info->LightmapColor, info->LightmapDir};
    }
    for (const RendererInfo& info : _rendererInfo)
        if (info.Renderer) info.Renderer->SetLightMap({info.LightmapIndex, info.LightmapOffsetScale});
    LightMaps::Set(std::move(maps));
}
