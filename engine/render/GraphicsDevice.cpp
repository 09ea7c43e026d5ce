/*
 * Turns cameras and geometries into OpenGL calls and keeps what these need on the card.
 * BeginCamera chooses and binds a target, Draw sets up shader, texture, depth and mask for one
 * range of triangles, and Present copies the finished screen to the window. Textures and
 * geometries are uploaded when they are first used and again when they have changed. Each carries
 * the number of the session that made its handles; a different number means that they are void and
 * have to be made anew. Colors are multiplied by their alpha on the way to the card and divided by
 * it when they are read back.
 */
#include "engine/render/GraphicsDevice.h"

#include "engine/render/DrawTarget.h"
#include "engine/render/Matrices.h"
#include "engine/render/OffscreenContext.h"
#include "engine/render/SceneryShader.h"

#include <GLES3/gl3.h>

struct GraphicsDevice::State {
    bool isInWindow = false, isProcessor = false, hasSmoothEdges = true;
    // Shaders are built when first needed. The transparent comparison finds them by a string_view
    // without making a string.
    std::map<std::string, ShaderProgram, std::less<>> shaders, clippingShaders;
    const ShaderProgram* shader = nullptr;
    // Stands in where there is no texture, so that the tint alone gives the color.
    Texture white{ImageData(1, 1, {255, 255, 255, 255})};
    std::unique_ptr<RenderTexture> screen = std::make_unique<RenderTexture>(1, 1);
    const RenderTexture* target = nullptr;
    Matrix4 viewProjection;
    std::vector<Color32> upload; // what is on its way to the card

    // The pointer holds until a call that asks for more than there is room for. The content is
    // left over from earlier uploads.
    Color32* RoomForUpload(size_t count) {
        if (upload.size() < count) upload = std::vector<Color32>(count); // what it held isn't needed any more
        return upload.data();
    }
};

static constexpr int SmallestCopyOfSheet = 3; // an eighth

static int CountCopies(const Texture& texture, bool isSheet) {
    // The full size counts as one: 256 pixels give 9 copies, from 256 down to 1. A sheet of that
    // size stops after 4, at 32.
    const int all = std::bit_width(static_cast<unsigned>(std::max(texture.Width(), texture.Height())));
    return isSheet ? std::min(all, SmallestCopyOfSheet + 1) : all;
}

// Multiplied by its alpha. Sixteen bits and no division: the compiler does many pixels at once.
static Color32 Covered(Color32 p) {
    auto covered = [&](unsigned char channel) { // channel * a / 255, rounded
        // For 200 at alpha 128 the product is 25728; adding its upper byte, 100, and shifting
        // gives 100. The largest sum, 65407 for 255 at alpha 255, still fits into sixteen bits.
        const uint16_t product = channel * p.a + 128;
        return static_cast<unsigned char>(static_cast<uint16_t>(product + (product >> 8)) >> 8);
    };
    return {covered(p.r), covered(p.g), covered(p.b), p.a};
}

// Each pixel becomes the mean of the four that it covers. The new ones may take the place of the old ones.
template <typename Change>
static void Halve(const Color32* pixels, int& width, int& height, Color32* to, Change change) {
    // At a size of one the neighbour is the pixel itself, so nothing beyond the image is read. Of
    // an odd size the last column or row is left out: 5 becomes 2.
    const ptrdiff_t right = width > 1 ? 1 : 0, above = height > 1 ? width : 0;
    const int newWidth = std::max(width / 2, 1), newHeight = std::max(height / 2, 1);
    for (int y = 0; y < newHeight; ++y) {
        const Color32* from = pixels + 2 * y * above;
        // Writing in place works because all four pixels are read before one is written, and the
        // writing never overtakes the reading.
        for (int x = 0; x < newWidth; ++x, from += 2) {
            const Color32 a = change(from[0]), b = change(from[right]), c = change(from[above]),
                          d = change(from[above + right]);
            auto mean = [&](unsigned char Color32::* channel) {
                return static_cast<unsigned char>((a.*channel + b.*channel + c.*channel + d.*channel + 2) / 4);
            };
            *to++ = {mean(&Color32::r), mean(&Color32::g), mean(&Color32::b), mean(&Color32::a)};
        }
    }
    // The caller's size changes, too, ready for the upload and for the next halving.
    width = newWidth;
    height = newHeight;
}

GraphicsDevice& GraphicsDevice::Instance() {
    static GraphicsDevice& device = *new GraphicsDevice; // outlives every texture
    return device;
}

bool GraphicsDevice::IsRunning() const { return _isRunning; }
bool GraphicsDevice::IsInWindow() const { return _isRunning && _state->isInWindow; }
unsigned GraphicsDevice::Session() const { return _session; }

bool GraphicsDevice::IsProcessor() const { return _isRunning && _state->isProcessor; }

// Needs a state, so it may only be asked after a start.
int GraphicsDevice::SampleCount() const { return _state->hasSmoothEdges ? 4 : 0; }

void GraphicsDevice::SetSmoothEdges(bool areSmooth) {
    // While the device isn't running the wish is dropped, not kept for later.
    if (!_isRunning || std::exchange(_state->hasSmoothEdges, areSmooth) == areSmooth) return;
    // The new screen has no buffers yet, so the next camera makes them with the new number of
    // samples. Other render textures keep the buffers they have.
    _state->screen = std::make_unique<RenderTexture>(1, 1);
}

// Needs a context that is current already. The new session number makes all earlier handles void.
void GraphicsDevice::StartInWindow() {
    Shutdown();
    ++_session;
    _state = std::make_unique<State>();
    _state->isInWindow = true;
    auto* name = reinterpret_cast<const char*>(glGetString(GL_RENDERER));
    _state->isProcessor = name && std::string_view(name).find("llvmpipe") != std::string_view::npos;
    // Cards blend four samples as fast as one. A processor that has to draw for a window takes a third longer for
    // smoother edges, which is too much to dance to.
    _state->hasSmoothEdges = !_state->isProcessor;
    _isRunning = true;
    glEnable(GL_BLEND);
    // Fits colors that are multiplied by their alpha already: they are added as they are, and only
    // what lies below is weakened.
    glBlendFunc(GL_ONE, GL_ONE_MINUS_SRC_ALPHA);
    // Equal depth passes, so that the same surface can be drawn once more on top of itself.
    glDepthFunc(GL_LEQUAL);
    glPixelStorei(GL_UNPACK_ALIGNMENT, 4);
    glVertexAttrib3f(3, 0, 0, -1); // where a geometry has no normals
}

void GraphicsDevice::StartWithoutWindow() {
    // An offscreen state from before is used again with its shaders and textures; only a window's
    // state has to give way.
    if (!_state || _state->isInWindow) {
        if (!OffscreenContext::Make())
            throw std::runtime_error("this machine can't draw without a window: it needs EGL with OpenGL ES 3, as the "
                                     "package libgl1-mesa-dri brings it");
        StartInWindow();
        // Tells Shutdown to keep this state.
        _state->isInWindow = false;
    }
    _isRunning = true;
    // Even on a processor, where StartInWindow has just switched them off. It must follow
    // _isRunning, without which the call does nothing.
    SetSmoothEdges(true);
}

// The context without a window stays, so that tests start it once and not every time.
void GraphicsDevice::Shutdown() {
    if (_state && _state->isInWindow) {
        // The state goes before the number changes, because a DrawTarget deletes its buffers only
        // while its session is current.
        _state.reset();
        ++_session;
    }
    _isRunning = false;
}

void GraphicsDevice::BeginCamera(RenderTexture* target, Vector2 screenSize, const Rect& viewport,
                                 const Matrix4& viewProjection) {
    if (!_isRunning) return;
    int width = static_cast<int>(screenSize.x), height = static_cast<int>(screenSize.y);
    std::unique_ptr<RenderTexture>& screen = _state->screen;
    // No target means the screen, which is replaced whenever the size differs.
    if (!target && (screen->Width() != width || screen->Height() != height))
        screen = std::make_unique<RenderTexture>(width, height);
    const RenderTexture& next = target ? *target : *screen;
    // Puts the samples of the previous target into its texture before anything drawn from now on
    // can show it. Several cameras in a row on one target go on with the same samples.
    if (_state->target && _state->target != &next) _state->target->_target->Finish();
    // Gives the texture a handle and storage in this session; the DrawTarget below attaches that
    // handle.
    Use(next);
    std::unique_ptr<DrawTarget>& buffers = const_cast<RenderTexture&>(next)._target;
    if (!buffers || !buffers->IsCurrent())
        buffers = std::make_unique<DrawTarget>(next.Width(), next.Height(), next._handle);
    buffers->Begin();
    // Pixels read earlier are out of date once something new is drawn.
    next._isRead = false;
    _state->target = &next;

    auto pixels = [](float fraction, int size) { return static_cast<int>(std::lround(fraction * size)); };
    // Edges are rounded, not sizes, so that neighbours meet without a gap: halves of 101 pixels
    // share the edge at 51 and are 51 and 50 wide.
    int left = pixels(viewport.x, next.Width()), bottom = pixels(viewport.y, next.Height());
    int right = pixels(viewport.XMax(), next.Width()), top = pixels(viewport.YMax(), next.Height());
    glViewport(left, bottom, right - left, top - bottom);
    glScissor(left, bottom, right - left, top - bottom);
    // glClear ignores the viewport but not the scissor, which keeps Clear within the part of this
    // camera.
    glEnable(GL_SCISSOR_TEST);
    SetViewProjection(viewProjection);
}

void GraphicsDevice::SetViewProjection(const Matrix4& viewProjection) {
    if (_isRunning) _state->viewProjection = viewProjection;
}

void GraphicsDevice::Clear(Color color) {
    if (!_isRunning) return;
    // Multiplied by alpha like everything in the target: white at half alpha becomes 0.5 in all
    // four channels.
    glClearColor(color.r * color.a, color.g * color.a, color.b * color.a, color.a);
    // A draw before may have switched off writing depth, and glClear would then leave the old
    // depth standing.
    glDepthMask(GL_TRUE);
    glClear(GL_COLOR_BUFFER_BIT | GL_DEPTH_BUFFER_BIT | GL_STENCIL_BUFFER_BIT);
}

void GraphicsDevice::ClearDepth() {
    if (!_isRunning) return;
    glDepthMask(GL_TRUE);
    // The mask levels go with the depth; the colors stay.
    glClear(GL_DEPTH_BUFFER_BIT | GL_STENCIL_BUFFER_BIT);
}

void GraphicsDevice::Draw(Geometry& geometry, uint32_t firstIndex, uint32_t count, const DrawState& state) {
    if (!_isRunning || count == 0) return;
    std::string_view name = state.material ? std::string_view(state.material->Shader()) : "Plain";
    if (name == SceneryShader::Name) name = SceneryShader::VariantFor(state);
    auto& shaders = state.isClipped ? _state->clippingShaders : _state->shaders;
    auto shader = shaders.find(name);
    if (shader == shaders.end())
        shader = shaders.try_emplace(std::string(name), std::string(name), state.isClipped).first;
    // Changing programs is skipped when the last draw used the same one. The address can be kept
    // because a map doesn't move its entries. It has to be set before UseLightMap, which finds its
    // uniforms there.
    if (_state->shader != &shader->second) glUseProgram(shader->second.Handle());
    _state->shader = &shader->second;

    Color tint = state.tint;
    const Texture* texture = state.texture;
    Shared<Texture> replacement;
    if (state.material) {
        tint = tint * state.material->GetColor();
        // The texture of the material wins over that of the state. The replacement holds it until
        // the draw is done.
        if ((replacement = state.material->GetTexture())) texture = replacement.get();
    }
    Use(texture ? *texture : _state->white);
    Use(geometry);
    // Read from right to left: first to its place in the world, then to the camera.
    Matrix4 transform = _state->viewProjection * state.transform;
    glUniformMatrix4fv(shader->second.transform, 1, GL_FALSE, transform.m);
    glUniformMatrix4fv(shader->second.world, 1, GL_FALSE, state.transform.m);
    glUniform4f(shader->second.tint, tint.r, tint.g, tint.b, tint.a);
    glUniform4f(shader->second.clip, state.clip.x, state.clip.y, state.clip.XMax(), state.clip.YMax());
    glUniform2f(shader->second.clipFade, state.clipFade.x, state.clipFade.y);
    glUniform1i(shader->second.isMask, state.mask != DrawState::Mask::None);
    glUniform3f(shader->second.skin, state.skin.r, state.skin.g, state.skin.b);
    glUniform4fv(shader->second.textureFit, 1, &state.textureFit.x);
    if (state.lightMap) UseLightMap(state);
    shader->second.IsOpaque() ? glDisable(GL_BLEND) : glEnable(GL_BLEND);
    SetDepthAndSides(state);
    SetMask(state);
    // OpenGL wants the start in bytes: index 6 lies at byte 24.
    glDrawElements(GL_TRIANGLES, static_cast<GLsizei>(count), GL_UNSIGNED_INT,
                   reinterpret_cast<const void*>(firstIndex * sizeof(uint32_t)));
    if (state.mask != DrawState::Mask::None)
        glColorMask(true, true, true, true); // so that the next frame can be cleared
}

void GraphicsDevice::UseLightMap(const DrawState& state) {
    // Use binds to the active unit, so the map goes to unit 1 while the picture stays on unit 0.
    glActiveTexture(GL_TEXTURE1);
    Use(*state.lightMap);
    // Smaller copies would mix the light of surfaces that only happen to be neighbours on the map.
    glTexParameteri(GL_TEXTURE_2D, GL_TEXTURE_MIN_FILTER, GL_LINEAR);
    // Back to unit 0, where the other uses and uploads expect to work.
    glActiveTexture(GL_TEXTURE0);
    glUniform1i(_state->shader->lightMap, 1);
    glUniform4fv(_state->shader->mapFit, 1, &state.mapFit.x);
}

void GraphicsDevice::SetDepthAndSides(const DrawState& state) {
    state.usesDepth ? glEnable(GL_DEPTH_TEST) : glDisable(GL_DEPTH_TEST);
    // Blended things are tested against the depth but leave none, so they don't hide what is drawn
    // behind them later.
    glDepthMask(state.usesDepth && state.writesDepth && !(state.material && state.material->IsBlended()));
    // Without a material both sides are seen, as flat things may be turned over.
    if (!state.material || state.material->IsDoubleSided()) return glDisable(GL_CULL_FACE);
    glEnable(GL_CULL_FACE);
    // Clockwise corners are the front, as in AddQuad. A mirroring transform reverses their
    // direction on the screen.
    glFrontFace(IsMirroring(state.transform) ? GL_CCW : GL_CW);
}

void GraphicsDevice::BeginFilling() {
    // Lets a processor start on the commands that are waiting instead of leaving them in the
    // queue.
    if (IsProcessor()) glFlush();
}

// The stencil buffer holds the level of every sample. The alpha of a shape decides how many samples of a pixel belong
// to it, so that masks have smooth edges, too.
void GraphicsDevice::SetMask(const DrawState& state) {
    bool isShape = state.mask != DrawState::Mask::None;
    isShape ? glEnable(GL_SAMPLE_ALPHA_TO_COVERAGE) : glDisable(GL_SAMPLE_ALPHA_TO_COVERAGE);
    // Shapes change only the levels. Draw switches the colors on again afterwards.
    if (isShape) glColorMask(false, false, false, false);
    if (!isShape && state.maskLevel == 0) {
        glDisable(GL_STENCIL_TEST);
        return;
    }
    bool leaves = state.mask == DrawState::Mask::Leave;
    glEnable(GL_STENCIL_TEST);
    // Entering at level 1 raises samples from 1 to 2, contents at level 2 draw only where there is
    // a 2, and leaving at level 1 looks for 2 and lowers it to 1. Samples outside the enclosing
    // mask don't match and stay as they are.
    glStencilFunc(GL_EQUAL, state.maskLevel + leaves, 0xff);
    glStencilOp(GL_KEEP, GL_KEEP, leaves ? GL_DECR : isShape ? GL_INCR : GL_KEEP);
}

void GraphicsDevice::Use(const Texture& texture) {
    // Handles from another session are not deleted here, since their numbers may mean something
    // else by now.
    if (texture._session != _session) {
        texture._session = _session;
        texture._isNew = true;
        glGenTextures(1, &texture._handle);
    }
    glBindTexture(GL_TEXTURE_2D, texture._handle);
    // An empty range of rows means that nothing has changed, and binding is enough.
    if (texture._isNew || texture._changed.from < texture._changed.to) Upload(texture);
}

void GraphicsDevice::Prepare(const Texture& texture) {
    // Uploads ahead of the first draw, and leaves the texture bound to the active unit.
    if (IsInWindow()) Use(texture);
}

// For the smaller copies, too: to find it later, the driver would move the whole picture.
void GraphicsDevice::MakeRoom(const Texture& texture) {
    // glTexStorage2D fixes the storage of a handle for good, so a fresh one is taken. It stays
    // bound for the uploads that follow.
    glDeleteTextures(1, &texture._handle);
    glGenTextures(1, &texture._handle);
    glBindTexture(GL_TEXTURE_2D, texture._handle);
    glTexStorage2D(GL_TEXTURE_2D, CountCopies(texture, texture._isSheet), GL_RGBA8, texture.Width(), texture.Height());
}

void GraphicsDevice::UploadSmallerCopies(const Texture& texture) {
    // A processor that acts as a card takes thirty times as long as this.
    if (!_state->isProcessor || !texture._isNew) return glGenerateMipmap(GL_TEXTURE_2D);
    int width = texture.Width(), height = texture.Height();
    const Color32* larger = texture._image.pixels.data();
    // Enough for the first copy, the largest: 128 x 64 pixels for a picture of 256 x 128. The
    // later ones are halved in place within it.
    Color32* pixels = _state->RoomForUpload(std::max(width / 2, 1) * static_cast<size_t>(std::max(height / 2, 1)));
    for (int copy = 1; copy < CountCopies(texture, texture._isSheet); ++copy, larger = pixels) {
        // Only the first halving reads the original, so it multiplies by alpha before taking the
        // mean; otherwise invisible pixels would tint the edges. Later copies are multiplied
        // already.
        copy == 1 ? Halve(larger, width, height, pixels, &Covered)
                  : Halve(larger, width, height, pixels, std::identity());
        glTexSubImage2D(GL_TEXTURE_2D, copy, 0, 0, width, height, GL_RGBA, GL_UNSIGNED_BYTE, pixels);
    }
}

// Some at a time: a copy of a whole sheet would take forty megabytes.
void GraphicsDevice::UploadRows(const ImageData& image, int from, int to) {
    constexpr int PixelsAtOnce = 1 << 18;
    // At a width of 4096 that makes 64 rows at a time. A picture wider than the limit still goes
    // up row by row.
    const int rows = std::max(PixelsAtOnce / std::max(image.width, 1), 1);
    for (int y = from; y < to; y += rows) {
        const int height = std::min(rows, to - y);
        const size_t count = static_cast<size_t>(height) * image.width;
        const Color32* first = image.pixels.data() + static_cast<size_t>(y) * image.width;
        Color32* pixels = _state->RoomForUpload(count);
        std::transform(first, first + count, pixels, &Covered);
        // OpenGL has taken the pixels when this returns, so the next round may overwrite them.
        glTexSubImage2D(GL_TEXTURE_2D, 0, 0, y, image.width, height, GL_RGBA, GL_UNSIGNED_BYTE, pixels);
    }
}

// The texture must be bound already, as Use does it.
void GraphicsDevice::Upload(const Texture& texture) {
    const ImageData& image = texture.Unpacked();
    const bool hasSmallerCopies = texture._isSmooth && texture._hasSmallerCopies;
    if (texture._isNew && hasSmallerCopies) MakeRoom(texture);
    // Only makes room, with no pixels yet; UploadRows fills it.
    if (texture._isNew && !hasSmallerCopies)
        glTexImage2D(GL_TEXTURE_2D, 0, GL_RGBA8, image.width, image.height, 0, GL_RGBA, GL_UNSIGNED_BYTE, nullptr);
    if (texture._isNew)
        UploadRows(image, 0, image.height);
    else
        UploadRows(image, texture._changed.from, texture._changed.to);

    auto set = [](GLenum option, GLint value) { glTexParameteri(GL_TEXTURE_2D, option, value); };
    // Has to come before the smaller copies are made, because glGenerateMipmap stops at this
    // level.
    if (texture._isSheet) set(GL_TEXTURE_MAX_LEVEL, SmallestCopyOfSheet);
    if (hasSmallerCopies) UploadSmallerCopies(texture);
    // Reading two copies for each pixel of a model is more than a processor has time for.
    GLint copies = texture._isSheet && _state->isProcessor ? GL_LINEAR_MIPMAP_NEAREST : GL_LINEAR_MIPMAP_LINEAR;
    set(GL_TEXTURE_MAG_FILTER, texture._isSmooth ? GL_LINEAR : GL_NEAREST);
    set(GL_TEXTURE_MIN_FILTER, hasSmallerCopies ? copies : texture._isSmooth ? GL_LINEAR : GL_NEAREST);
    set(GL_TEXTURE_WRAP_S, texture._isRepeated ? GL_REPEAT : GL_CLAMP_TO_EDGE);
    set(GL_TEXTURE_WRAP_T, texture._isRepeated ? GL_REPEAT : GL_CLAMP_TO_EDGE);
    texture._isNew = false;
    texture._changed = {0, 0};
}

void GraphicsDevice::Use(Geometry& geometry) {
    auto& [vertices, indices, normals, lightMapUvs, toon] = geometry._buffers;
    if (geometry._session != _session) {
        geometry._session = _session;
        geometry._isChanged = true;
        glGenVertexArrays(1, &geometry._layout);
        glGenBuffers(static_cast<GLsizei>(geometry._buffers.size()), geometry._buffers.data());
    }
    // The layout remembers the index buffer and the attributes, so it must be bound before any of
    // them is set. Unchanged geometry needs nothing more.
    glBindVertexArray(geometry._layout);
    if (!geometry._isChanged) return;
    geometry._isChanged = false;
    auto upload = [](GLenum target, unsigned buffer, const auto& values) {
        glBindBuffer(target, buffer);
        glBufferData(target, static_cast<GLsizeiptr>(values.size() * sizeof values[0]), values.data(), GL_DYNAMIC_DRAW);
    };
    auto describe = [](unsigned place, int count, GLenum type, size_t stride, size_t offset) {
        glEnableVertexAttribArray(place);
        // An attribute takes the buffer that is bound at this moment, so upload comes before
        // describe. Bytes are scaled so that 255 arrives as 1.
        glVertexAttribPointer(place, count, type, type == GL_UNSIGNED_BYTE, static_cast<GLsizei>(stride),
                              reinterpret_cast<const void*>(offset));
    };
    upload(GL_ELEMENT_ARRAY_BUFFER, indices, geometry.indices);
    upload(GL_ARRAY_BUFFER, vertices, geometry.vertices);
    describe(0, 3, GL_FLOAT, sizeof(Vertex), offsetof(Vertex, position));
    describe(1, 2, GL_FLOAT, sizeof(Vertex), offsetof(Vertex, uv));
    describe(2, 4, GL_UNSIGNED_BYTE, sizeof(Vertex), offsetof(Vertex, color));
    auto addIfThere = [&](unsigned place, unsigned buffer, const auto& values) {
        // With the list switched off the shader gets one constant value for all vertices, such as
        // the normal set at the start.
        if (values.empty()) return glDisableVertexAttribArray(place);
        upload(GL_ARRAY_BUFFER, buffer, values);
        describe(place, sizeof values[0] / sizeof(float), GL_FLOAT, sizeof values[0], 0);
    };
    addIfThere(3, normals, geometry.normals);
    addIfThere(4, lightMapUvs, geometry.lightMapUvs);
    addIfThere(5, toon, geometry.toon);
}

void GraphicsDevice::Present(int windowWidth, int windowHeight) {
    // Without a target no camera has drawn on this screen yet.
    if (!_isRunning || !_state->screen->_target) return;
    RenderTexture& screen = *_state->screen;
    screen._target->Finish();
    // After Finish, which may have left the samples bound for reading.
    screen._target->ReadFrom();
    // Finish may have returned early, and a scissor would cut both the clearing and the copy.
    glDisable(GL_SCISSOR_TEST);
    glBindFramebuffer(GL_DRAW_FRAMEBUFFER, 0);
    glClearColor(0, 0, 0, 1);
    if (windowWidth > screen.Width() || windowHeight > screen.Height()) glClear(GL_COLOR_BUFFER_BIT);
    // Centers the screen: 800 in a window of 1000 starts at 100. A screen of 1000 in a window of
    // 800 starts at -100 and loses 100 on either side.
    int left = (windowWidth - screen.Width()) / 2, bottom = (windowHeight - screen.Height()) / 2;
    glBlitFramebuffer(0, 0, screen.Width(), screen.Height(), left, bottom, left + screen.Width(),
                      bottom + screen.Height(), GL_COLOR_BUFFER_BIT, GL_NEAREST);
}

ImageData GraphicsDevice::ReadScreen() { return _isRunning ? _state->screen->Pixels() : ImageData(); }

void GraphicsDevice::Read(const RenderTexture& texture) {
    if (!_isRunning || !texture._target || !texture._target->IsCurrent()) return;
    texture._target->Finish();
    texture._target->ReadFrom();
    std::vector<Color32>& pixels = texture._image.pixels;
    // Writes straight into the image, which must already have room for width times height pixels.
    glReadPixels(0, 0, texture.Width(), texture.Height(), GL_RGBA, GL_UNSIGNED_BYTE, pixels.data());
    for (Color32& p : pixels) {
        // Undoes the multiplication, except for rounding: 100 at alpha 128 gives 199. The limit
        // catches channels that are larger than their alpha, and the condition below keeps zero
        // from dividing.
        auto plain = [&](int channel) { return static_cast<unsigned char>(std::min(channel * 255 / p.a, 255)); };
        if (p.a != 0 && p.a != 255) p = {plain(p.r), plain(p.g), plain(p.b), p.a};
    }
    texture._isRead = true;
}

void GraphicsDevice::Release(const Texture& texture) {
    // Otherwise the next BeginCamera would finish a target that is gone. The state itself may be
    // gone already.
    if (_state && _state->target == &texture) _state->target = nullptr;
    if (texture._session == _session && _session != 0) glDeleteTextures(1, &texture._handle);
}

void GraphicsDevice::Release(const Geometry& geometry) {
    // A geometry that was never drawn has session 0 and nothing to delete, even before the first
    // start, when the device is at 0 as well.
    if (geometry._session != _session || _session == 0) return;
    glDeleteVertexArrays(1, &geometry._layout);
    glDeleteBuffers(static_cast<GLsizei>(geometry._buffers.size()), geometry._buffers.data());
}
