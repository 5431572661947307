namespace Game.Art;

/// Animations as functions of time in seconds. They can be used for all figures with the same bones. For Attack and Hit, the time is between 0 and 1.
public static partial class FigureMotions
{
    /// Plays the animation of a strike for a figure that works, which doesn't leap at a target.
    public static void Work(Action<Pose, double> strike, Pose pose, double time)
    {
        strike(pose, time);
        pose[Pose.Ground] = new(X: pose[Pose.Ground].X / 2);
    }

    static double Sin(double time, double period) => Math.Sin(time * Math.Tau / period);

    /// Increases smoothly from 0 to 1 between two times.
    static double Span(double time, double from, double to)
    {
        var share = Math.Clamp((time - from) / (to - from), 0, 1);
        return share * share * (3 - 2 * share);
    }

    /// Falls faster and faster from 0 to 1, until the body hits the ground at 0.45 seconds and bounces once.
    static double Fall(double time)
    {
        var bounce = Math.Clamp((time - .45) / .2, 0, 1);
        return Math.Pow(Math.Clamp((time - .1) / .35, 0, 1), 2) - .4 * bounce * (1 - bounce);
    }

    /// Moves the figure over the ground towards its target. The distance is negative while it draws back.
    static void Lunge(Pose pose, double distance)
    {
        var (sin, cos) = Math.SinCos(pose.Aim * Math.PI / 180);
        pose[Pose.Ground] = new(X: distance * cos, Y: -distance * sin);
    }
}
