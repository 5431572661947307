/*
 * Computes the stance of a figure at one moment: each method turns a time in seconds into offsets,
 * angles and scales for named bones of the given Pose. Nothing is remembered between calls, so
 * times can come in any order, and Rise runs Death backwards. Breathing, walking and other loops
 * build on Sin. In single actions such as Attack, Hit or Cast, a weight made of one Span minus a
 * later one climbs to 1, holds and returns to 0, which brings the figure back to rest. Lunge
 * shifts the whole figure along pose.Aim.
 */
namespace Game.Art;

/// The part with the animations of heroes. Idle can be used for all figures.
partial class FigureMotions
{
    /// <summary>
    /// The head, arms, cape, tail and wings follow .18 seconds behind the body, a tenth of the
    /// cycle, so that the breath seems to run through the figure. The body narrows as it stretches:
    /// at the peak, its height is 1.025 and its width .988.
    /// </summary>
    public static void Idle(Pose pose, double time)
    {
        var breath = Sin(time, 1.8);
        var late = Sin(time - .18, 1.8);
        pose["body"] = new(ScaleY: 1 + breath * .025, ScaleX: 1 - breath * .012);
        pose["head"] = new(Y: -late * .7, Angle: late * 1.2);
        pose["armF"] = new(Angle: late * 3.5);
        pose["armB"] = new(Angle: -late * 3);
        pose["cape"] = new(Angle: late * 3);
        pose["tail"] = new(Angle: late * 6);
        pose["jaw"] = new(Angle: breath * 1.5);
        pose["wingF"] = new(Angle: late * 7);
        pose["wingB"] = new(Angle: late * 6);
    }

    public static void Walk(Pose pose, double time)
    {
        var swing = Sin(time, .62);
        // .155 is a quarter of the period, which turns the sine into a cosine: the figure is
        // highest while the legs pass each other and lowest at full stride, when swing is 1 or -1.
        var bounce = Math.Abs(Sin(time + .155, .62));
        // Max lets a leg rise only in the half cycle in which its angle falls from 30 to -30. The
        // opposite signs make the legs take turns.
        pose["legF"] = new(Angle: swing * 30, Y: -Math.Max(0, -Sin(time + .155, .62)) * 3);
        pose["legB"] = new(Angle: -swing * 30, Y: -Math.Max(0, Sin(time + .155, .62)) * 3);
        pose["root"] = new(Y: -bounce * 3);
        pose["body"] = new(Angle: 4 + swing * 2);
        pose["head"] = new(Angle: -3 - swing * 2);
        pose["armF"] = new(Angle: -swing * 16);
        pose["armB"] = new(Angle: swing * 22);
        pose["cape"] = new(Angle: 12 + bounce * 8);
        pose["tail"] = new(Angle: swing * 9);
        pose["wingF"] = new(Angle: -bounce * 22);
        pose["wingB"] = new(Angle: -bounce * 20);
    }

    public static void Attack(Pose pose, double time)
    {
        // The wind-up fades over the same .35 to .48 in which the strike grows. The weights add up
        // to 1 there, so the figure passes from one stance to the other without returning to rest
        // in between.
        var windUp = Span(time, 0, .35) - Span(time, .35, .48);
        var strike = Span(time, .35, .48) - Span(time, .6, 1);
        // At most one of these is above 0. With an Aim of 90, up is 1 and the front arm strikes at
        // 34 - 130 = -96 degrees; with -90, down is 1 and it strikes at 34 + 30 = 64.
        var (up, down) = (Math.Max(0, pose.Aim / 90), Math.Max(0, -pose.Aim / 90));
        Lunge(pose, -7 * windUp + 24 * strike);
        pose["root"] = new(Angle: -5 * windUp + 5 * strike);
        pose["body"] = new(Angle: -9 * windUp + (14 - 24 * up + 4 * down) * strike, ScaleY: 1 - .07 * windUp + .03 * strike);
        pose["head"] = new(Angle: 5 * windUp - (9 + 8 * up - 14 * down) * strike);
        pose["armF"] = new(Angle: (-95 + 110 * up) * windUp + (34 - 130 * up + 30 * down) * strike);
        pose["grip"] = new(Angle: 84 * windUp + (12 + 80 * up + 40 * down) * strike);
        pose["armB"] = new(Angle: 20 * windUp - 25 * strike);
        pose["legF"] = new(Angle: -14 * strike);
        pose["legB"] = new(Angle: 18 * strike);
        pose["cape"] = new(Angle: -6 * windUp + 30 * strike);
        pose["jaw"] = new(Angle: 22 * strike);
        pose["wingF"] = new(Angle: -30 * windUp + 20 * strike);
        pose["wingB"] = new(Angle: -30 * windUp + 20 * strike);
        pose["tail"] = new(Angle: 12 * windUp - 14 * strike);
    }

    public static void Hit(Pose pose, double time)
    {
        // The blow takes .2 seconds and the recovery .65, from .35 to 1.
        var hurt = Span(time, 0, .2) - Span(time, .35, 1);
        Lunge(pose, -12 * hurt);
        pose["root"] = new(Angle: -9 * hurt);
        pose["body"] = new(Angle: -8 * hurt, ScaleY: 1 - .06 * hurt);
        pose["head"] = new(Angle: -14 * hurt, X: -2 * hurt);
        pose["armF"] = new(Angle: -38 * hurt);
        pose["grip"] = new(Angle: 60 * hurt);
        pose["armB"] = new(Angle: 34 * hurt);
        pose["legF"] = new(Angle: -10 * hurt);
        pose["legB"] = new(Angle: 8 * hurt);
        pose["cape"] = new(Angle: 16 * hurt);
        pose["wingF"] = new(Angle: 18 * hurt);
        pose["jaw"] = new(Angle: 14 * hurt);
        // Set on each call, so the face relaxes by itself: hurt is above .3 from about .07 to .76
        // seconds.
        pose.AreEyesClosed = pose.CriesOut = hurt > .3;
    }

    public static void Death(Pose pose, double time)
    {
        // Hurt isn't taken back here, so the figure stays down once the fall ends at .65. Rise
        // also passes times below 0, for which both weights are 0.
        var (hurt, fall) = (Span(time, 0, .1), Fall(time));
        Lunge(pose, -12 * hurt);
        // Must follow Lunge, which replaces the whole entry. Only X is exchanged for the slide;
        // the Y that Lunge derived from Aim is kept.
        pose[Pose.Ground] = pose[Pose.Ground] with { X = -45 * fall };
        // The push of -6 fades as the fall takes over. Fall dips to .9 at .55 seconds, so the
        // angle goes from -84 on impact to -76.6 and back.
        pose["root"] = new(X: 29 * fall - 6 * hurt * (1 - fall), Y: -9 * fall, Angle: -74 * fall - 10 * hurt);
        pose["head"] = new(Angle: -12 * hurt, Y: 2 * fall);
        pose["armF"] = new(Angle: -50 * hurt);
        pose["grip"] = new(Angle: 70 * hurt + 150 * fall);
        pose["armB"] = new(Angle: 40 * hurt);
        pose["legF"] = new(Angle: -16 * fall);
        pose["legB"] = new(Angle: 10 * fall);
        pose["cape"] = new(Angle: 20 * fall);
        pose.AreEyesClosed = pose.CriesOut = true;
    }

    public static void Cheer(Pose pose, double time)
    {
        // The absolute value makes two hops of each period, one every .45 seconds.
        var jump = Math.Abs(Sin(time, .9));
        pose["root"] = new(Y: -12 * jump);
        pose["body"] = new(ScaleY: 1 + .05 * jump, ScaleX: 1 - .03 * jump);
        pose["armF"] = new(Angle: -104 - 8 * jump);
        // Turns against the arm by the same 8 degrees, so that the two angles always add up to -8.
        pose["grip"] = new(Angle: 96 + 8 * jump);
        pose["armB"] = new(Angle: 30 + 12 * jump);
        pose["head"] = new(Angle: -6);
        pose["legF"] = new(Angle: 10 * jump);
        pose["legB"] = new(Angle: -12 * jump);
        pose["cape"] = new(Angle: 10 * jump);
    }

    /// Sets the pose of a figure that holds up the object in its hand. `time` is in seconds since the start of the animation.
    public static void Present(Pose pose, double time)
    {
        // No Span leads into this stance: the arm is up from the first moment and only sways
        // between -111 and -105 degrees.
        var pride = Sin(time, 2.4);
        pose["body"] = new(ScaleY: 1 + .02 * pride, ScaleX: 1 - .01 * pride);
        pose["armF"] = new(Angle: -108 - 3 * pride);
        pose["grip"] = new(Angle: 100);
        pose["armB"] = new(Angle: 20);
        pose["head"] = new(Angle: -7);
    }

    /// The figure gestures with its free hand and nods.
    public static void Talk(Pose pose, double time)
    {
        // The jaw opens every .22 seconds, which doesn't divide the 1.6 of the sway, so the whole
        // pattern repeats only after 17.6 seconds.
        var (nod, sway, word) = (Sin(time, .8), Sin(time, 1.6), Math.Abs(Sin(time, .44)));
        pose["body"] = new(Angle: 2 * sway, ScaleY: 1 + .02 * nod);
        pose["head"] = new(Angle: 5 * nod - 3 * sway, Y: -1.5 * word);
        pose["armB"] = new(Angle: -34 + 20 * sway);
        pose["armF"] = new(Angle: -10 + 8 * nod);
        pose["jaw"] = new(Angle: 16 * word);
        pose["cape"] = new(Angle: 3 * sway);
        pose["tail"] = new(Angle: 8 * sway);
        pose["wingF"] = new(Angle: -8 * sway);
        pose["wingB"] = new(Angle: 8 * sway);
    }

    /// Sets the pose of a figure that bows and straightens up again. `time` is in seconds since the start of the animation.
    public static void Bow(Pose pose, double time)
    {
        var down = Span(time, 0, .5) - Span(time, 1, 1.5);
        pose["body"] = new(Angle: 34 * down, ScaleY: 1 - .06 * down);
        pose["head"] = new(Angle: 16 * down);
        pose["armF"] = new(Angle: 24 * down);
        pose["armB"] = new(Angle: 46 * down);
        pose["legB"] = new(Angle: 14 * down);
        pose["cape"] = new(Angle: -12 * down);
        pose["wingF"] = new(Angle: 20 * down);
        pose["wingB"] = new(Angle: -20 * down);
    }

    /// Sets the pose of a figure that shoots with a bow. `time` is in seconds since the start of the animation.
    public static void Shoot(Pose pose, double time)
    {
        var aim = Span(time, 0, .26) - Span(time, .6, .9);
        // The draw starts before the aim is complete at .26, and the string is let go within .04
        // seconds, just as the recoil begins.
        var pull = Span(time, .16, .42) - Span(time, .45, .49);
        var recoil = Span(time, .45, .5) - Span(time, .52, .8);
        Lunge(pose, -4 * pull - 3 * recoil);
        pose["root"] = new(Angle: -.25 * pose.Aim * aim);
        pose["body"] = new(Angle: -7 * aim - 5 * recoil, ScaleY: 1 + .03 * pull);
        pose["head"] = new(Angle: 5 * aim);
        pose["armF"] = new(Angle: -(76 + .2 * pose.Aim) * aim - 10 * recoil);
        pose["grip"] = new(Angle: 60 * aim + 10 * recoil);
        // With an Aim of 0, the rear arm is held at -84 + 16 = -68 degrees at full draw and snaps
        // to -84 on release.
        pose["armB"] = new(Angle: -(84 + .2 * pose.Aim) * aim + 16 * pull, X: -3 * pull);
        pose["legF"] = new(Angle: 10 * aim);
        pose["legB"] = new(Angle: -12 * aim);
        pose["cape"] = new(Angle: 10 * recoil);
    }

    /// The animation for casting a spell with a staff. The figure raises the staff until 0.4 seconds, while its light grows, and casts the spell at 0.5.
    public static void Cast(Pose pose, double time)
    {
        // Gather and release cross over between .44 and .54. At .49 both are .5, so the front arm
        // is at -56 - 26 = -82 degrees.
        var gather = Span(time, 0, .36) - Span(time, .44, .54);
        var release = Span(time, .44, .54) - Span(time, .72, 1.05);
        pose["root"] = new(Y: -6 * gather, X: 5 * release);
        pose["body"] = new(Angle: -9 * gather + 11 * release, ScaleY: 1 + .05 * gather);
        pose["head"] = new(Angle: -8 * gather + 2 * release);
        pose["armF"] = new(Angle: -112 * gather - 52 * release);
        pose["grip"] = new(Angle: 100 * gather + 88 * release);
        pose["armB"] = new(Angle: 26 * gather - 76 * release);
        pose["legF"] = new(Angle: 8 * release);
        pose["legB"] = new(Angle: -10 * release);
        pose["cape"] = new(Angle: 8 * gather + 24 * release);
    }
}
