/*
 * Turns a scenery into the text of its XML files, all within the constructor. Parts and effects
 * are gone through first; each adds its object to one of two lists, and its tracks, cues and names
 * to strings that grow alongside. Only then are the root, the looping beat and, for a stage, the
 * cue states put together from those strings. Afterwards the object just holds the finished files.
 */
#include "tools/art/stages/TemplateWriter.h"

#include "tools/art/common/Sheet.h"
#include "tools/art/stages/ModelWriter.h"

namespace {

// Filled in the order in which Show() passes its values. This animator sits on Show itself, so the
// beat's tracks name their targets from there: "Place/…" or "Decorations/…".
constexpr const char* ShowText =
    R"(<Object name="Show"><Animator controller="{}/Beat"/><SongAnimation _animationStateName="Beat" _madiCount="{}"/>
<Object name="Place">
{}</Object>
<Object name="Decorations">
{}</Object>
</Object>
<ObjectLightmapData>
<_rendererInfo>{}</_rendererInfo>
<_lightMapTextureInfo><Item LightmapIndex="0" LightmapColor="{}/Model/{}"/></_lightMapTextureInfo>
</ObjectLightmapData>
)";

// Its animator sits one level above Show, so cue targets begin with "Show/". The state names must
// be those that CueStates() writes. Six play types share five states, as ObserverEntranceInGame
// plays Normal.
constexpr const char* StageText = R"(<Object name="{}" layer="Stage">
<StageBase _stageIndex="{}" _stageObjectGroup="Decorations" _hiddenObjects="{}" _changeActiveObjects="{}" _stageDirectionBase="Lights .{}"/>
<Include template="Stage/Common/Lights"/>
<Animator controller="{}/Cues"/>
<ChangeStateObject _animator="."><_states>
<Item _playType="Intro" _stateName="Intro"/><Item _playType="Normal" _stateName="Normal"/>
<Item _playType="Reaction" _stateName="Reaction"/><Item _playType="Finish" _stateName="Finish"/>
<Item _playType="Extreme" _stateName="Extreme"/><Item _playType="ObserverEntranceInGame" _stateName="Normal"/>
</_states></ChangeStateObject>
{}</Object>
)";

std::string Joined(const std::vector<std::string>& words) {
    std::string text;
    for (const std::string& word : words) text += (text.empty() ? "" : " ") + word;
    return text;
}

} // namespace

TemplateWriter::TemplateWriter(const Scenery& scenery, std::string path) : _scenery(scenery), _path(std::move(path)) {
    // Makes an empty entry for each direction. AddCue() takes the keys as the list of valid names,
    // so this must come before any part or effect; a direction that nobody uses still gets its
    // state.
    for (const char* direction : {"Intro", "Normal", "Reaction", "Finish", "Extreme"}) _cues[direction];
    for (size_t part = 0; part < scenery.parts.size(); ++part) AddPart(part);
    for (size_t effect = 0; effect < scenery.effects.size(); ++effect) AddEffect(effect);
    // Root() reads the lists that AddPart() and AddEffect() fill, so it can't be called before
    // them. Its key has no slash: the file lies beside the folder of the others, as "<path>.xml".
    _files[".xml"] = Root();
    _files["/Beat.xml"] = Filled(R"(<AnimatorController><states><Item name="Beat" loop="true" length="{}"><tracks>)"
                                 "\n{}</tracks></Item></states></AnimatorController>\n",
                                 Motion::Beats * Motion::BeatSeconds, _tracks);
    if (scenery.head.Has("index")) _files["/Cues.xml"] = CueStates();
}

// Objects with cues start inactive, and these tracks switch them on. None switches anything off.
void TemplateWriter::AddCue(const std::string& target, const std::vector<std::string>& when) {
    for (const std::string& direction : when) {
        if (!_cues.contains(direction)) _scenery.head.Fail("there is no direction \"" + direction + "\"");
        _cues[direction] += Filled(R"(<Item target="Show/{}" field="active" keys="0: true"/>)", target);
    }
}

void TemplateWriter::AddPart(size_t index) {
    const Part& part = _scenery.parts[index];
    std::string name = NameOfPart(index), target = (part.isDecoration ? "Decorations/" : "Place/") + name;
    // A part without a pivot is placed at the origin. Its motion gets the same home, so that the
    // tracks start from where the object stands.
    Vector3 home = part.pivot.value_or(Vector3());
    (part.isDecoration ? _decorations : _place) +=
        Filled(R"(<Object name="{}" position="{}" active="{}"><MeshRenderer mesh="{}/Model/{}"/>{}</Object>)"
               "\n",
               name, ToText(home), part.when.empty() ? "true" : "false", _path, name, AddChanges(part, name));
    if (part.isMapped)
        _mapped += Filled(R"(<Item Renderer="{}" LightmapIndex="0" LightmapOffsetScale="1 1 0 0"/>)", name);
    if (std::string tracks = part.motion.Tracks(target, home); !tracks.empty()) _tracks += tracks + '\n';
    AddCue(target, part.when);
}

std::string TemplateWriter::AddChanges(const Part& part, const std::string& name) {
    if (part.changes.empty()) return "";
    std::string items;
    for (const auto& [direction, paint] : part.changes) {
        items += Filled(R"(<Item _playType="{}" _newMaterial="{}/{}"/>)", direction, _path, paint->name);
        // Parts that change to the same paint share one material file; writing it again gives the
        // same text.
        _files["/" + paint->name + ".xml"] =
            Filled(R"(<Material shader="Scenery"><textures><Item key="_MainTex" value="{}/Model/{}"/></textures>)"
                   R"(<floats><Item key="_Bright" value="1"/></floats></Material>)",
                   _path, paint->name);
    }
    // The space in front lets the list go on directly after "Lights ." in StageText.
    _screens += " " + name;
    return Filled(R"(<ChangeMaterialObject _renderer="."><_materials>{}</_materials></ChangeMaterialObject>)", items);
}

void TemplateWriter::AddEffect(size_t index) {
    const Effect& effect = _scenery.effects[index];
    // The number is the place among all effects, counted from 1, so two of the same name still get
    // different objects, and the cue below finds the right one.
    std::string name = effect.name + std::to_string(index + 1), burst;
    if (!effect.bursts.empty()) {
        burst = Filled(R"(<ChangeActiveObject _activationObject="." _playType="{}"/>)", Joined(effect.bursts));
        _bursts += " " + name;
    }
    // An effect runs from the start only if it waits for neither a direction nor a burst.
    bool runs = effect.when.empty() && effect.bursts.empty();
    _decorations += Filled(
        R"(<Include template="Stage/Common/{}" name="{}" position="{}" rotation="0 {} 0" active="{}">{}</Include>)"
        "\n",
        effect.name, name, ToText(effect.position), effect.isMirrored ? 180 : 0, runs ? "true" : "false", burst);
    AddCue("Decorations/" + name, effect.when);
}

std::string TemplateWriter::CueStates() const {
    // Waiting has no tracks, so in it nothing with a cue is switched on yet.
    std::string states = R"(<Item name="Waiting" length="1"/>)";
    for (const auto& [direction, tracks] : _cues)
        states += Filled("\n<Item name=\"{}\" length=\"1\"><tracks>{}</tracks></Item>", direction, tracks);
    return "<AnimatorController><states>" + states + "\n</states></AnimatorController>\n";
}

std::string TemplateWriter::Show() const {
    return Filled(ShowText, _path, Motion::Beats / 4, _place, _decorations, _mapped, _path, LightMapName);
}

std::string TemplateWriter::Root() const {
    if (!_scenery.head.Has("index")) return Filled("<Object name=\"{}\">\n{}</Object>\n", _scenery.Name(), Show());
    return Filled(StageText, _scenery.Name(), _scenery.head.Text("index"), _bursts, _bursts, _screens, _path, Show());
}
