/*
 * Builds an AnimationClip from the first animation of a glTF file. The extras are read first, then
 * each channel goes into the track of its target's name, and Prepare is called once all keys are
 * in. GltfFile checks the numbers and mirrors them; faults end the reading with an exception from
 * Fail.
 */
#include "engine/model/ClipReader.h"

#include "engine/scene/TemplateReader.h"

Shared<AnimationClip> ClipReader::Read() {
    constexpr size_t MostChannels = 2000;
    if (_file.Lists().animations.empty()) return nullptr;
    const tinygltf::Animation& animation = _file.Lists().animations.front();
    if (animation.channels.size() > MostChannels) _file.Fail("its animation has too many channels");
    auto clip = std::make_shared<AnimationClip>();
    ReadExtras(animation.extras, *clip);
    for (const tinygltf::AnimationChannel& channel : animation.channels) {
        std::string name = _file.NameOf(channel.target_node);
        // Rotation, translation and scale of a bone come as separate channels and meet in one
        // track. Nodes of the same name share it as well.
        auto track = std::ranges::find(clip->bones, name, &BoneTrack::name);
        if (track == clip->bones.end()) track = clip->bones.insert(track, {name});
        ReadChannel(channel, _file.At(animation.samplers, channel.sampler, "sampler"), *track);
    }
    clip->Prepare(_file.Path());
    return clip;
}

void ClipReader::ReadExtras(const tinygltf::Value& extras, AnimationClip& clip) const {
    // The tracks in the extras are text in the template format, so they are wrapped as a record
    // and read by the template reader.
    std::string text = "<AnimationClip><tracks>" + GltfFile::Extra(extras, "tracks") + "</tracks></AnimationClip>";
    TemplateReader(text, _file.Path()).ReadRecord(TypeOf<AnimationClip>(), &clip);
    // Both true and a number such as 1 make it loop.
    if (extras.Has("loop")) clip.isLooping = extras.Get("loop").Get<bool>() || extras.Get("loop").GetNumberAsInt() != 0;
    if (extras.Has("length")) clip.length = _file.Finite(extras.Get("length").GetNumberAsDouble());
}

void ClipReader::ReadChannel(const tinygltf::AnimationChannel& channel, const tinygltf::AnimationSampler& sampler,
                             BoneTrack& track) {
    // Other paths, such as the weights of morph targets, are passed over.
    if (channel.target_path == "rotation") {
        track.rotations = ReadKeys(sampler, _file.Rotations(sampler.output));
    } else if (channel.target_path == "translation") {
        track.shifts = ReadKeys(sampler, _file.Vectors(sampler.output));
        Vector3 rest = _file.PlaceOf(_file.Lists().nodes[channel.target_node]).position;
        // Shifts count from the node's rest position: a key at 0.25 with a rest of 0.2 becomes
        // 0.05. Both are mirrored already.
        for (Vector3& shift : track.shifts.values) shift -= rest;
    } else if (channel.target_path == "scale") {
        track.scales = ReadKeys(sampler, _file.Vectors(sampler.output));
        for (Vector3& scale : track.scales.values) scale.z = -scale.z; // a size has no direction to turn round
    }
}

template <class T>
BoneTrack::Keys<T> ClipReader::ReadKeys(const tinygltf::AnimationSampler& sampler, std::vector<T> values) {
    BoneTrack::Keys<T> keys{.times = _file.Numbers(sampler.input, 1), .isStepped = sampler.interpolation == "STEP"};
    // There is a first time, because Numbers refuses an empty accessor. Equal times are allowed.
    if (!std::ranges::is_sorted(keys.times) || keys.times.front() < 0) _file.Fail("its keys aren't in order of time");
    size_t perKey = sampler.interpolation == "CUBICSPLINE" ? 3 : 1; // the value lies between two tangents
    if (values.size() != keys.times.size() * perKey) _file.Fail("a channel hasn't a value for each time");
    // Of three values the middle one is kept: two spline keys have six values, of which 1 and 4
    // are taken. Otherwise the step is 1 and all are.
    for (size_t i = perKey / 2; i < values.size(); i += perKey) keys.values.push_back(values[i]);
    return keys;
}
