/*
 * Makes an OpenGL ES 3 context that needs no surface. The display and the context are function
 * statics, so they are set up on the first call of Make; each call then binds that same context to
 * the calling thread.
 */
#include "engine/render/OffscreenContext.h"

#define EGL_NO_X11
#include <EGL/egl.h>
#include <EGL/eglext.h>

static EGLDisplay FindDisplay() {
    auto getDisplay = reinterpret_cast<PFNEGLGETPLATFORMDISPLAYEXTPROC>(eglGetProcAddress("eglGetPlatformDisplayEXT"));
    return getDisplay ? getDisplay(EGL_PLATFORM_SURFACELESS_MESA, EGL_DEFAULT_DISPLAY, nullptr) : EGL_NO_DISPLAY;
}

bool OffscreenContext::Make() {
    static EGLDisplay display = FindDisplay();
    static EGLContext context = [] {
        const EGLint wanted[] = {EGL_RENDERABLE_TYPE, EGL_OPENGL_ES3_BIT, EGL_SURFACE_TYPE, 0, EGL_NONE};
        const EGLint version[] = {EGL_CONTEXT_CLIENT_VERSION, 3, EGL_NONE};
        EGLConfig config;
        EGLint count = 0;
        // Initializing must come before choosing a config, and a choice without any match still
        // succeeds, with a count of 0.
        if (display == EGL_NO_DISPLAY || !eglInitialize(display, nullptr, nullptr) || !eglBindAPI(EGL_OPENGL_ES_API) ||
            !eglChooseConfig(display, wanted, &config, 1, &count) || count == 0)
            return EGL_NO_CONTEXT;
        return eglCreateContext(display, config, EGL_NO_CONTEXT, version);
    }();
    return context != EGL_NO_CONTEXT && eglMakeCurrent(display, EGL_NO_SURFACE, EGL_NO_SURFACE, context);
}
