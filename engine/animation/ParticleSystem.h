#pragma once

#include "engine/animation/Animating.h"
#include "engine/render/Geometry.h"
#include "engine/render/Renderer.h"
#include "engine/render/Sprite.h"
#include "engine/tween/AnimationCurve.h"

struct ParticleBurst {
    RECORD(ParticleBurst)
    float time = 0; // of each round
    int count = 10;
};

// How particles come and what becomes of them. A range is two numbers, between which each particle has its own, or one
// for all. Lengths are units of the object, angles degrees.
struct ParticleSettings {
    RECORD(ParticleSettings)

    float duration = 1; // of a round
    bool isLooping = true;
    bool isPrewarmed = false; // begins as if a round had passed
    bool playsAtOnce = true;  // whenever its object becomes active
    float simulationSpeed = 1;
    bool isRealTime = false; // goes on while the game's time stands still
    uint32_t seed = 0;       // 0: different each time

    float rate = 10; // particles a second
    std::vector<ParticleBurst> bursts;
    int maxCount = 200;

    // They start anywhere in the box and fly away from its point, within a fan around the direction.
    Vector2 box;
    float radius = 0; // how far from that point they start at most
    float direction = 90, spread = 360;

    Vector2 lifetime{1, 1}, speed{1, 1}, size{1, 1}, rotation, spin;
    std::vector<Color> startColors; // each particle has one of them

    std::vector<Color> colors; // one after the other during its life
    AnimationCurve sizes;      // by the part of its life that is over
    float gravity = 0, drag = 0;
    bool glows = false;        // overlapping ones become brighter, like fire and light
    bool staysInWorld = false; // when the object moves; otherwise the particles move with it
    bool inDepth = false;      // flies among the 3D objects of its sorting order, which can hide it
};

// Many small pictures that fly and fade: sparks, confetti, smoke. They always face the camera and are drawn at once.
class ParticleSystem : public Renderer, public IAnimated {
    COMPONENT(ParticleSystem, Renderer)
public:
    // All of them act on the particle systems below the object as well.
    void Play(); // from the start, or from where it paused; what flies goes on
    void Pause();
    void Stop();  // nothing new comes
    void Clear(); // nothing is left either

    bool IsPlaying() const { return _isPlaying && !_isPaused; }
    bool IsAlive() const { return _isPlaying || !_particles.empty(); }
    int Count() const { return static_cast<int>(_particles.size()); }

    ParticleSettings& Settings() { return _settings; }
    const Shared<Sprite>& GetSprite() const { return _sprite; }
    void SetSprite(Shared<Sprite> sprite) { _sprite = std::move(sprite); }

    void Animate() override;
    Bounds WorldBounds() const override;
    float Distance(const Camera& camera) const override;
    DrawKind Kind() const override { return _settings.inDepth ? DrawKind::Solid : DrawKind::Flat; }
    void Draw(GraphicsDevice& device, const Camera& camera) override;
    void DrawSeeThrough(GraphicsDevice& device, const Camera& camera) override;

protected:
    void OnEnabled() override;
    void OnDisabled() override;

private:
    struct Particle {
        Vector3 position, velocity;
        float age, lifetime, size, rotation, spin;
        Color color;
    };

    void DrawParticles(GraphicsDevice& device, const Camera& camera);
    void Begin();
    void Simulate(double seconds);
    void Emit(double from, double to);
    void EmitOne(double age);
    void Move(Particle& particle, float seconds) const;
    int Capacity() const;
    float WorldScale() const;
    float Pick(Vector2 range);
    static float LifeOf(const Particle& particle); // the part of it that is over
    Color ColorOf(const Particle& particle) const;

    ParticleSettings _settings;
    Shared<Sprite> _sprite;

    std::vector<Particle> _particles;
    Geometry _geometry;
    bool _isPlaying = false, _isPaused = false;
    double _time = 0; // since it began to play
    double _due = 0;  // the part of the next particle that has gathered
    uint32_t _random = 1;
    Vector3 _gravity; // of this step
    int64_t _beginFrame = 0;
};
