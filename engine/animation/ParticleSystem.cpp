/*
 * Simulates particles and draws them as quads that face the camera. Each step of Simulate moves
 * the living, removes the expired and, while the system plays, emits what fell due in that span of
 * time; Begin warms a system up through the same steps. Particles are kept in world space with
 * `staysInWorld` and in the object's own space otherwise, so emitting, measuring and drawing each
 * have to tell the two apart. Randomness comes from one running number, so the order of the calls
 * to Pick is part of what a seed produces.
 */
#include "engine/animation/ParticleSystem.h"

#include "engine/core/Clock.h"
#include "engine/core/Random.h"
#include "engine/render/Camera.h"
#include "engine/render/GraphicsDevice.h"
#include "engine/scene/SceneObject.h"

DESCRIBE(ParticleBurst, time, count)
DESCRIBE(ParticleSettings, duration, (isLooping, Key("loop")), (isPrewarmed, Key("prewarm")),
         (playsAtOnce, Key("playAtOnce")), simulationSpeed, (isRealTime, Key("realTime")), seed, rate, bursts, maxCount,
         box, radius, direction, spread, lifetime, speed, size, rotation, spin, startColors, colors, sizes, gravity,
         drag, glows, (staysInWorld, Key("inWorld")), inDepth)
DESCRIBE(ParticleSystem, (_settings, Embedded), (_sprite, Key("sprite")))

namespace {

// Effects come in packages, and their numbers may be anything.
constexpr int MostParticles = 10'000, MostRounds = 16; // the rounds of one step

void ForEachBelow(const Component& component, auto call) {
    for (const Ref<ParticleSystem>& system :
         component.GetObject().GetComponentsInChildren<ParticleSystem>(/*withInactive=*/true))
        if (system) call(*system);
}

} // namespace

void ParticleSystem::OnEnabled() {
    Base::OnEnabled();
    Animating::Add(*this);
    // A system that was already begun keeps its time.
    if (_settings.playsAtOnce && !_isPlaying) Begin();
}

void ParticleSystem::OnDisabled() {
    Base::OnDisabled();
    Animating::Remove(*this);
    _isPlaying = false;
    _particles.clear();
}

void ParticleSystem::Play() {
    ForEachBelow(*this, [](ParticleSystem& system) {
        // A paused system that was playing just goes on. In any other case it begins anew, and
        // particles that are still there stay.
        if (!std::exchange(system._isPaused, false) || !system._isPlaying) system.Begin();
    });
}
void ParticleSystem::Pause() {
    ForEachBelow(*this, [](ParticleSystem& system) { system._isPaused = true; });
}
void ParticleSystem::Stop() {
    // Only the emitting ends; what has been emitted lives on until its lifetime is over. Clear
    // removes that as well.
    ForEachBelow(*this, [](ParticleSystem& system) { system._isPlaying = false; });
}
void ParticleSystem::Clear() {
    ForEachBelow(*this, [](ParticleSystem& system) {
        system._isPlaying = false;
        system._particles.clear();
    });
}

void ParticleSystem::Begin() {
    _isPlaying = true;
    _isPaused = false;
    _time = _due = 0;
    _beginFrame = Clock::FrameCount();
    // A seed of 0 asks for a different run each time.
    _random = _settings.seed ? _settings.seed : static_cast<uint32_t>(Random::Range(1, INT32_MAX));
    _particles.reserve(Capacity());
    constexpr int WarmSteps = 60;
    // Runs one whole duration ahead, in steps small enough for the motion to look as if it had
    // been played: 6 seconds become 60 steps of 0.1.
    for (int i = 0; _settings.isPrewarmed && _settings.isLooping && i < WarmSteps; ++i)
        Simulate(_settings.duration / WarmSteps);
}

void ParticleSystem::Animate() {
    if (_isPaused || !IsAlive()) return;
    Simulate(Animating::DeltaTime(_settings.isRealTime, _beginFrame) * _settings.simulationSpeed);
}

void ParticleSystem::Simulate(double seconds) {
    // Particles in the world don't pass through the object's transform, so its scale has to be put
    // into the gravity here.
    _gravity = {0, -_settings.gravity * (_settings.staysInWorld ? WorldScale() : 1)};
    // The old ones move before new ones are emitted, since EmitOne already moves a new particle by
    // its age; the other way round it would move twice.
    for (Particle& particle : _particles) Move(particle, static_cast<float>(seconds));
    std::erase_if(_particles, [](const Particle& particle) { return particle.age >= particle.lifetime; });
    if (!_isPlaying) return;
    double from = std::exchange(_time, _time + seconds);
    bool isOver = !_settings.isLooping && _time >= _settings.duration;
    // The last step is cut off at the duration: from 4.9 to 5.1 with a duration of 5, only 4.9 to
    // 5 emits. The max keeps the span from running backwards if the duration already lies behind.
    Emit(from, isOver ? std::max<double>(_settings.duration, from) : _time);
    _isPlaying = !isOver;
}

int ParticleSystem::Capacity() const { return std::clamp(_settings.maxCount, 0, MostParticles); }

float ParticleSystem::WorldScale() const { return GetTransform().LossyScale().x; }

void ParticleSystem::Move(Particle& particle, float seconds) const {
    particle.age += seconds;
    particle.velocity += _gravity * seconds;
    // The exponential makes the loss of speed independent of how the time is cut into steps, and
    // it can't reverse the velocity.
    particle.velocity *= std::exp(-_settings.drag * seconds);
    particle.position += particle.velocity * seconds;
    particle.rotation += particle.spin * seconds;
}

void ParticleSystem::Emit(double from, double to) {
    // The fraction is carried over: 30 per second over 0.05 seconds gives 1.5, so one is emitted
    // and 0.5 waits. The limit bounds the loop below, however long the step or high the rate.
    _due = std::min(_due + (to - from) * _settings.rate, MostParticles + 1.0);
    // What is left above 1 tells how long ago this one was due. With 2.5 due at 10 per second, the
    // first is 0.15 seconds old and the second 0.05.
    for (; _due >= 1; --_due) EmitOne((_due - 1) / _settings.rate);
    // The start of the round that `from` lies in: 10 for 12 with a duration of 5.
    double round = _settings.duration > 0 ? std::floor(from / _settings.duration) * _settings.duration : 0;
    for (int rounds = 0; rounds < MostRounds && round < to; ++rounds, round += _settings.duration) {
        for (const ParticleBurst& burst : _settings.bursts) {
            // The start belongs to the step and the end doesn't, so a burst on the border between
            // two steps comes once.
            bool isDue = round + burst.time >= from && round + burst.time < to;
            for (int i = 0; isDue && i < std::min(burst.count, Capacity()); ++i) EmitOne(to - round - burst.time);
        }
        // Without a duration `round` would stay at 0 and the same bursts would come again up to
        // MostRounds.
        if (_settings.duration <= 0) break;
    }
}

float ParticleSystem::Pick(Vector2 range) {
    uint32_t number = _random += 0x9e3779b9; // steps evenly through all numbers, which are mixed then
    number = (number ^ number >> 16) * 0x21f0aaad;
    number = (number ^ number >> 15) * 0x735a2d97;
    // Only 24 bits are kept, as many as a float holds exactly, so the part stays below 1.
    return Lerp(range.x, range.y, static_cast<float>((number ^ number >> 15) >> 8) / (1 << 24));
}

// `age` says how long it has been on its way already.
void ParticleSystem::EmitOne(double age) {
    if (Count() >= Capacity()) return;
    // The spread lies half to each side: direction 90 and spread 30 give 75 to 105 degrees.
    float angle = (_settings.direction + Pick({-0.5f, 0.5f}) * _settings.spread) * DegreesToRadians;
    Vector3 outward(std::cos(angle), std::sin(angle));
    Vector3 place(Vector2{Pick({-0.5f, 0.5f}), Pick({-0.5f, 0.5f})} * _settings.box);
    place += outward * (_settings.radius * std::sqrt(Pick({0, 1}))); // evenly over the circle
    Particle particle{.position = place, .velocity = outward * Pick(_settings.speed), .age = 0};
    particle.lifetime = Pick(_settings.lifetime);
    particle.size = Pick(_settings.size);
    particle.rotation = Pick(_settings.rotation);
    particle.spin = Pick(_settings.spin);
    // The min is needed because rounding in the Lerp could reach `count` itself.
    if (size_t count = _settings.startColors.size())
        particle.color =
            _settings.startColors[std::min(static_cast<size_t>(Pick({0, static_cast<float>(count)})), count - 1)];
    // Converted once, at birth, so that later movements of the object don't carry the particle
    // along.
    if (_settings.staysInWorld) {
        const Matrix4& toWorld = GetTransform().LocalToWorld();
        particle.position = toWorld.Point(particle.position);
        particle.velocity = toWorld.Direction(particle.velocity);
        particle.size *= WorldScale();
    }
    // Catches up on the time since it was due, and one that would have expired by now isn't added.
    Move(particle, static_cast<float>(age));
    if (particle.age < particle.lifetime) _particles.push_back(particle);
}

float ParticleSystem::LifeOf(const Particle& particle) {
    float life = particle.age / particle.lifetime;
    return life > 0 ? std::min(life, 1.0f) : 0; // time may run backwards
}

Color ParticleSystem::ColorOf(const Particle& particle) const {
    const std::vector<Color>& colors = _settings.colors;
    if (colors.empty()) return particle.color;
    // With three colours, a life of 0.75 gives place 1.5, half way between the second and the
    // third.
    float place = LifeOf(particle) * static_cast<float>(colors.size() - 1);
    size_t from = std::min(static_cast<size_t>(place), colors.size() - 1), to = std::min(from + 1, colors.size() - 1);
    return particle.color * Lerp(colors[from], colors[to], place - static_cast<float>(from));
}

Bounds ParticleSystem::WorldBounds() const {
    const Matrix4& toWorld = GetTransform().LocalToWorld();
    // Starting at the object itself gives a system without particles an empty box at its place.
    Vector3 min = GetTransform().Position(), max = min;
    for (const Particle& particle : _particles) {
        Vector3 p = _settings.staysInWorld ? particle.position : toWorld.Point(particle.position);
        min = {std::min(min.x, p.x), std::min(min.y, p.y), std::min(min.z, p.z)};
        max = {std::max(max.x, p.x), std::max(max.y, p.y), std::max(max.z, p.z)};
    }
    return {(min + max) * 0.5f, max - min};
}

float ParticleSystem::Distance(const Camera& camera) const { return camera.Distance(GetTransform().Position()); }

void ParticleSystem::Draw(GraphicsDevice& device, const Camera& camera) {
    if (!_settings.inDepth) DrawParticles(device, camera);
}

void ParticleSystem::DrawSeeThrough(GraphicsDevice& device, const Camera& camera) { DrawParticles(device, camera); }

void ParticleSystem::DrawParticles(GraphicsDevice& device, const Camera& camera) {
    if (_particles.empty()) return;
    const Matrix4& toWorld = GetTransform().LocalToWorld();
    Vector3 right = camera.GetTransform().Right(), up = camera.GetTransform().Up();
    // In the world the scale was already multiplied into the size by EmitOne; applying it again
    // would square it.
    float scale = _settings.staysInWorld ? 1 : WorldScale(), height = 1;
    Rect uv{0, 0, 1, 1};
    if (_sprite && _sprite->texture) {
        Vector2 whole(_sprite->texture->Width(), _sprite->texture->Height());
        uv = {_sprite->rect.x / whole.x, _sprite->rect.y / whole.y, _sprite->rect.width / whole.x,
              _sprite->rect.height / whole.y};
        // The size is the width, and the height follows the shape of the sprite: 64 by 32 gives
        // 0.5.
        height = _sprite->rect.height / _sprite->rect.width;
    }
    _geometry.Clear();
    for (const Particle& particle : _particles) {
        Vector3 center = _settings.staysInWorld ? particle.position : toWorld.Point(particle.position);
        float life = LifeOf(particle), angle = particle.rotation * DegreesToRadians;
        // Halved, because the corners are reached from the center in both directions.
        float size = particle.size * scale * (_settings.sizes.IsEmpty() ? 1 : _settings.sizes.Evaluate(life)) / 2;
        Vector3 x = (right * std::cos(angle) + up * std::sin(angle)) * size;
        Vector3 y = (up * std::cos(angle) - right * std::sin(angle)) * (size * height);
        Color32 color(ColorOf(particle));
        _geometry.AddQuad(
            {Vertex{center - x - y, {uv.x, uv.y}, color}, Vertex{center - x + y, {uv.x, uv.YMax()}, color},
             Vertex{center + x + y, {uv.XMax(), uv.YMax()}, color}, Vertex{center + x - y, {uv.XMax(), uv.y}, color}});
    }
    _geometry.MarkChanged();
    static const Material glow("Glow");
    Shared<Material> material = SharedMaterial();
    // A material of its own goes before the glow. Depth isn't written, so that the quads don't cut
    // holes into those behind them that are drawn later.
    device.Draw(_geometry, 0, static_cast<uint32_t>(_geometry.indices.size()),
                {.texture = _sprite ? _sprite->texture.get() : nullptr,
                 .material = material || !_settings.glows ? material.get() : &glow,
                 .usesDepth = _settings.inDepth,
                 .writesDepth = false});
}
