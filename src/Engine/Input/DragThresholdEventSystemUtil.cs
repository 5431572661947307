namespace Engine.Input;

/// Scales the distance after which a press becomes a drag to the screen's density.
public static class DragThresholdEventSystemUtil
{
    const float DefaultDensity = 160;

    /// The distance in pixels after which a press becomes a drag. `density` is in dots per inch, 0 if unknown.
    public static float Scale(float threshold, float density) => Math.Max(threshold, (int)(density * threshold / DefaultDensity));
}
