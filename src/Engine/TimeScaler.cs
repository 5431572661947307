/*
 * Passes reads and writes straight to the frame loop, keeping no copy.
 */
using Infrastructure.Clocks;

namespace Engine;

public sealed class TimeScaler(FrameLoop loop) : ITimeScaler
{
    public float Current() => loop.TimeScale;
    public void Set(float value) => loop.TimeScale = value;
}
