#pragma once

#include "engine/core/Describe.h"
#include "engine/core/Vector.h"

// The settings of the command line. Each holds for all subjects after it, until it is changed.
struct Shot {
    RECORD(Shot)

    // Of the whole picture.
    Vector2 size{300, 600}; // of a cell, in pixels
    int columns = 8;
    int samples = 4; // 1: as a processor draws the game

    // Of the camera. It looks along z at a place from a distance, or from the eye; or it is the scene's own.
    Vector3 look{0, 0.88f, 0}, eye;
    float sees = 1.9f; // metres from the lower edge to the upper one, where it looks
    float fov = 0;     // 0: it is flat
    bool ownCamera = false;
    Color background{0.54f, 0.49f, 0.8f, 1};
    std::string behind; // a picture that fills the view of a flat camera; its outermost parts lie outside
    int quality = 2;

    // Of the subject.
    Vector3 at;
    float turn = 0, scale = 1;
    Color skin{1, 222 / 255.0f, 206 / 255.0f, 1};
    std::string mood;
    std::string clip, state; // for its animator

    // Of its cells. With none it stays in the scene, for those of later subjects.
    int frames = 1;
    float time = 0, step = 0; // seconds until the first, and from each to the next
    float turns = 0;          // degrees from each to the next

    void Set(std::string_view name, std::string value); // numbers are divided by commas
};
