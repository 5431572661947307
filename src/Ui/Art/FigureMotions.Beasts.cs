/*
 * Poses figures with extra legs or small wings as a function of time. The methods keep no state:
 * they compute a few curves from the time and write bone positions scaled by them into the pose.
 * Loops use sines whose period equals the length given in Body, while attacks use spans between
 * fixed seconds. The difference of two spans, as in Pounce and Dive, rises from 0 to 1, holds and
 * returns to 0.
 */
namespace Game.Art;

/// The part with the animations of creatures with four or eight legs or small wings.
partial class FigureMotions
{
    static readonly string[] nearLegs = ["legN0", "legN1", "legN2", "legN3"], farLegs = ["legX0", "legX1", "legX2", "legX3"];

    public static void Trot(Pose pose, double time)
    {
        var swing = Sin(time, .56);
        // The shift of .14 is a quarter of the period, so the body is highest when the legs pass
        // each other and lowest at full swing. The absolute value gives two bounces per round.
        var bounce = Math.Abs(Sin(time + .14, .56));
        // legF swings with legBB, and legB with legFB, as the diagonal pairs of a trot do.
        pose["legF"] = new(Angle: swing * 30);
        pose["legB"] = new(Angle: -swing * 30);
        pose["legFB"] = new(Angle: -swing * 30);
        pose["legBB"] = new(Angle: swing * 30);
        pose["root"] = new(Y: -bounce * 4);
        pose["body"] = new(Angle: swing * 2.4);
        pose["head"] = new(Angle: -swing * 4);
        pose["tail"] = new(Angle: swing * 12);
    }

    public static void Pounce(Pose pose, double time)
    {
        var crouch = Span(time, 0, .26) - Span(time, .28, .36);
        // Full at .44, the impact of the beast's strike in Body, when the crouch is already over,
        // and gone at .66, the strike's length.
        var leap = Span(time, .28, .44) - Span(time, .5, .66);
        var bite = Span(time, .4, .46) - Span(time, .5, .6);
        Lunge(pose, -8 * crouch + 26 * leap);
        // Aim tilts the leap: at its peak the angle is -13 for an Aim of 0 and -16 for 10.
        pose["root"] = new(Y: -16 * leap, Angle: 4 * crouch - (13 + .3 * pose.Aim) * leap);
        pose["body"] = new(Y: 6 * crouch, Angle: 7 * crouch, ScaleY: 1 - .06 * crouch);
        pose["head"] = new(Angle: -10 * crouch + 12 * leap);
        pose["jaw"] = new(Angle: 28 * bite + 10 * leap);
        pose["legF"] = new(Angle: 14 * crouch - 62 * leap, Y: 1);
        pose["legFB"] = new(Angle: 10 * crouch - 50 * leap);
        pose["legB"] = new(Angle: -14 * crouch + 52 * leap);
        pose["legBB"] = new(Angle: -10 * crouch + 44 * leap);
        pose["tail"] = new(Angle: -18 * crouch + 26 * leap);
    }

    public static void Sink(Pose pose, double time)
    {
        var fall = Fall(time);
        pose["body"] = new(Y: 17 * fall, Angle: 4 * fall, ScaleY: 1 - .1 * fall);
        pose["head"] = new(Angle: 24 * fall, Y: 5 * fall);
        pose["jaw"] = new(Angle: 10 * fall);
        pose["legF"] = new(Angle: -70 * fall, Y: 13 * fall);
        pose["legFB"] = new(Angle: -62 * fall, Y: 12 * fall);
        pose["legB"] = new(Angle: 70 * fall, Y: 13 * fall);
        pose["legBB"] = new(Angle: 62 * fall, Y: 12 * fall);
        pose["tail"] = new(Angle: 40 * fall);
        // Doesn't depend on the time, so the eyes also stay closed in the Lie state, which repeats
        // the last moment of this motion.
        pose.AreEyesClosed = true;
    }

    public static void Hover(Pose pose, double time)
    {
        var flap = Sin(time, .5);
        var late = Sin(time - .1, .5);
        // The sine lies between -1 and 1, so Y stays between -11 and -1 and the figure keeps off
        // the ground.
        pose["root"] = new(Y: -6 - late * 5);
        pose["body"] = new(Angle: late * 2);
        pose["head"] = new(Angle: -late * 2);
        pose["wingF"] = new(Angle: flap * 36);
        pose["wingB"] = new(Angle: -flap * 32);
        pose["tail"] = new(Angle: late * 6);
    }

    public static void Dive(Pose pose, double time)
    {
        var rise = Span(time, 0, .26) - Span(time, .3, .4);
        // Takes over while the rise fades: Y goes from -24 at .3 to 22 at .44, the impact of the
        // bird's strike.
        var dive = Span(time, .3, .44) - Span(time, .52, .76);
        Lunge(pose, -8 * rise + 30 * dive);
        pose["root"] = new(Y: -24 * rise + 22 * dive, Angle: -12 * rise + (30 - .5 * pose.Aim) * dive);
        pose["wingF"] = new(Angle: -46 * rise + 44 * dive, ScaleX: 1 - .3 * dive);
        pose["wingB"] = new(Angle: 42 * rise - 40 * dive, ScaleX: 1 - .3 * dive);
        pose["head"] = new(Angle: 10 * rise - 16 * dive);
        pose["body"] = new(ScaleY: 1 + .06 * dive);
    }

    /// <summary>
    /// Body uses this fall for both birds and engines, so a change here alters both.
    /// </summary>
    public static void Drop(Pose pose, double time)
    {
        var fall = Fall(time);
        pose["root"] = new(Y: 4 * fall, Angle: -64 * fall, X: 22 * fall);
        pose["wingF"] = new(Angle: 60 * fall);
        pose["wingB"] = new(Angle: -50 * fall);
        pose["head"] = new(Angle: -20 * fall);
        pose.AreEyesClosed = true;
    }

    public static void Scuttle(Pose pose, double time)
    {
        var swing = Sin(time, .4);
        for (var leg = 0; leg < 4; leg++)
        {
            // Neighbouring legs and the two sides alternate. With a swing of 1, legN1 and legX0
            // turn to 9 and lift by 5, while legN0 and legX1 turn to -9 and stay down, since Max
            // cuts off the negative half.
            var step = leg % 2 == 1 ? swing : -swing;
            pose[nearLegs[leg]] = new(Angle: step * 9, Y: -Math.Max(0, step) * 5);
            pose[farLegs[leg]] = new(Angle: -step * 9, Y: -Math.Max(0, -step) * 5);
        }
        pose["body"] = new(Y: -Math.Abs(swing) * 2);
        pose["head"] = new(Angle: swing * 3);
    }
}
