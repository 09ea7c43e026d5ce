/*
 * Draws into a texture, through buffers with several samples per pixel where those are wanted.
 * Begin directs drawing to the samples, Finish averages them into the picture, and ReadFrom offers
 * that picture for reading. Call them in this order, as Finish leaves the samples bound for
 * reading.
 */
#include "engine/render/DrawTarget.h"

#include "engine/render/GraphicsDevice.h"

#include <GLES3/gl3.h>

DrawTarget::DrawTarget(int width, int height, unsigned texture)
    : _width(width), _height(height), _session(GraphicsDevice::Instance().Session()) {
    int sampleCount = GraphicsDevice::Instance().SampleCount();
    auto makeBuffer = [&](unsigned& buffer, GLenum format, GLenum place) {
        glGenRenderbuffers(1, &buffer);
        glBindRenderbuffer(GL_RENDERBUFFER, buffer);
        glRenderbufferStorageMultisample(GL_RENDERBUFFER, sampleCount, format, width, height);
        glFramebufferRenderbuffer(GL_FRAMEBUFFER, place, GL_RENDERBUFFER, buffer);
    };
    glGenFramebuffers(1, &_picture);
    glBindFramebuffer(GL_FRAMEBUFFER, _picture);
    glFramebufferTexture2D(GL_FRAMEBUFFER, GL_COLOR_ATTACHMENT0, GL_TEXTURE_2D, texture, 0);
    if (sampleCount > 0) {
        glGenFramebuffers(1, &_samples);
        glBindFramebuffer(GL_FRAMEBUFFER, _samples);
        makeBuffer(_color, GL_RGBA8, GL_COLOR_ATTACHMENT0);
    }
    // The depth goes to the frame buffer bound last: the samples if there are any, otherwise the
    // picture itself.
    makeBuffer(_depth, GL_DEPTH24_STENCIL8, GL_DEPTH_STENCIL_ATTACHMENT);
    if (glCheckFramebufferStatus(GL_FRAMEBUFFER) != GL_FRAMEBUFFER_COMPLETE)
        throw std::runtime_error("the graphics card can't draw into a picture of " + std::to_string(width) + " x " +
                                 std::to_string(height) + " pixels");
    // glClear would spare what lies outside a scissor left on by a camera.
    glDisable(GL_SCISSOR_TEST);
    glClearColor(0, 0, 0, 0);
    glClear(GL_COLOR_BUFFER_BIT | GL_DEPTH_BUFFER_BIT | GL_STENCIL_BUFFER_BIT);
}

DrawTarget::~DrawTarget() {
    // After a new session these numbers may belong to other objects. Deleting a zero does nothing.
    if (!IsCurrent()) return;
    glDeleteFramebuffers(1, &_samples);
    glDeleteFramebuffers(1, &_picture);
    glDeleteRenderbuffers(1, &_color);
    glDeleteRenderbuffers(1, &_depth);
}

bool DrawTarget::IsCurrent() const { return _session == GraphicsDevice::Instance().Session(); }

void DrawTarget::Begin() {
    glBindFramebuffer(GL_FRAMEBUFFER, _samples ? _samples : _picture);
    // Without samples there is nothing to put together, so Finish returns at once.
    _isFinished = !_samples;
}

void DrawTarget::Finish() {
    if (_isFinished) return;
    _isFinished = true;
    // The scissor would cut the copy, too.
    glDisable(GL_SCISSOR_TEST);
    glBindFramebuffer(GL_READ_FRAMEBUFFER, _samples);
    glBindFramebuffer(GL_DRAW_FRAMEBUFFER, _picture);
    glBlitFramebuffer(0, 0, _width, _height, 0, 0, _width, _height, GL_COLOR_BUFFER_BIT, GL_NEAREST);
}

void DrawTarget::ReadFrom() const { glBindFramebuffer(GL_READ_FRAMEBUFFER, _picture); }
