namespace Game.Art;

/// The part with the animations for statuses and damage.
partial class FigureMotions
{
    public static void Sleep(Pose pose, double time)
    {
        var breath = Sin(time, 3.6);
        pose["root"] = new(Angle: -3);
        pose["body"] = new(Angle: 9, ScaleY: .95 + breath * .03);
        pose["head"] = new(Angle: 17 + breath * 2, Y: 3);
        pose["armF"] = new(Angle: 8);
        pose["armB"] = new(Angle: -6);
        pose["jaw"] = new(Angle: 3 + breath * 3);
        pose["wingF"] = new(Angle: 14);
        pose.AreEyesClosed = true;
        pose["wingB"] = new(Angle: -14);
    }

    /// Sets the pose of a figure that sits on an object or on the ground and breathes. `time` is in seconds.
    public static void Sit(Pose pose, double time)
    {
        var breath = Sin(time, 2.4);
        pose["root"] = new(Y: 11);
        pose["body"] = new(Angle: -5, ScaleY: 1 + breath * .02);
        pose["head"] = new(Angle: 4 + breath * 2);
        pose["legF"] = new(Angle: -82, X: 3);
        pose["legB"] = new(Angle: -70, X: 3);
        pose["armF"] = new(Angle: -26);
        pose["armB"] = new(Angle: 10);
        pose["cape"] = new(Angle: 12);
    }

    /// Sets the pose of a stunned figure, which staggers. `time` is in seconds.
    public static void Reel(Pose pose, double time)
    {
        var (swing, late) = (Sin(time, 1.2), Sin(time - .3, 1.2));
        pose["root"] = new(Angle: swing * 4);
        pose["body"] = new(Angle: late * 4);
        pose["head"] = new(Angle: late * 11, X: late * 1.5);
        pose["armF"] = new(Angle: 14 + swing * 6);
        pose["armB"] = new(Angle: -10 + late * 6);
        pose["grip"] = new(Angle: 10);
    }

    /// The figure blocks an attack with its shield or weapon.
    public static void Guard(Pose pose, double time)
    {
        var up = Span(time, 0, .1) - Span(time, .3, .6);
        pose["root"] = new(X: -5 * up);
        pose["body"] = new(Angle: -6 * up, ScaleY: 1 - .04 * up);
        pose["armB"] = new(Angle: -48 * up);
        pose["armF"] = new(Angle: -30 * up);
        pose["head"] = new(Angle: 6 * up);
        pose["wingF"] = new(Angle: -24 * up);
    }

    /// The figure stands up again after its death.
    public static void Rise(Pose pose, double time) => Death(pose, .7 - time);
}
