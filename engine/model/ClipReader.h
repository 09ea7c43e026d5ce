#pragma once

#include "engine/animation/AnimationClip.h"
#include "engine/model/GltfFile.h"

// Makes a clip of the first animation of a .glb.
class ClipReader {
public:
    ClipReader(std::string_view bytes, std::string path) : _file(bytes, std::move(path)) {}
    Shared<AnimationClip> Read(); // none when it has no animation

private:
    void ReadExtras(const tinygltf::Value& extras, AnimationClip& clip) const;
    void ReadChannel(const tinygltf::AnimationChannel& channel, const tinygltf::AnimationSampler& sampler,
                     BoneTrack& track);
    template <class T> BoneTrack::Keys<T> ReadKeys(const tinygltf::AnimationSampler& sampler, std::vector<T> values);

    GltfFile _file;
};
