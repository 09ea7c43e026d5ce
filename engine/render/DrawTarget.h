#pragma once

// What cameras draw into: several samples for each pixel, so that edges are smooth, with depth and masks. They are put
// together into the texture when the picture is needed. Without samples they draw straight into that.
class DrawTarget {
public:
    DrawTarget(int width, int height, unsigned texture);
    ~DrawTarget();
    DrawTarget(const DrawTarget&) = delete;
    DrawTarget& operator=(const DrawTarget&) = delete;

    void Begin();
    void Finish();
    void ReadFrom() const;  // the next reads take the finished picture
    bool IsCurrent() const; // not from an earlier session of the graphics card

private:
    int _width, _height;
    unsigned _samples = 0, _picture = 0; // frame buffers
    unsigned _color = 0, _depth = 0;
    unsigned _session;
    bool _isFinished = true;
};
