namespace Engine.Input;

/// The finer the screen, the more pixels a finger covers while it thinks that it stands still.
public static class DragThresholdEventSystemUtil
{
    const float UsualDensity = 160;

    /// In pixels; the density in dots an inch, 0 if it isn't known.
    public static float Scale(float threshold, float density) => Math.Max(threshold, (int)(density * threshold / UsualDensity));
}
