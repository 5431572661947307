/*
 * Poses dragons, giants and catapults at a given time. The attacks blend a preparation and a
 * strike, curves between 0 and 1 that scale the bones' angles and shifts, while Fly is a loop of
 * sines. The times agree with the lengths and impacts in Body, which decide when the key frame is
 * reported, so moving a hit means changing both.
 */
namespace Game.Art;

/// The part with the animations of dragons, bosses and war machines.
partial class FigureMotions
{
    /// The animation of a dragon that breathes fire: it breathes in until 0.4 seconds, and the fire lasts from 0.48 to 0.95.
    public static void Breath(Pose pose, double time)
    {
        var inhale = Span(time, 0, .4) - Span(time, .42, .52);
        // Rises over the same .42 to .52 in which the inhale fades, so the two poses cross over:
        // the body turns from -12 to 11. The impact at .5 falls within this change.
        var flame = Span(time, .42, .52) - Span(time, .95, 1.2);
        pose["root"] = new(X: -6 * inhale + 6 * flame);
        pose["body"] = new(Angle: -12 * inhale + 11 * flame, ScaleY: 1 + .06 * inhale);
        pose["head"] = new(Angle: -22 * inhale + 4 * flame, X: -3 * inhale + 4 * flame);
        pose["jaw"] = new(Angle: 4 * inhale + 27 * flame);
        pose["jaw2"] = new(Angle: 3 * inhale + 20 * flame);
        pose["neckF"] = new(Angle: -6 * inhale + 10 * flame);
        pose["neckB"] = new(Angle: -4 * inhale + 12 * flame);
        pose["wingF"] = new(Angle: -26 * inhale + 22 * flame);
        pose["wingB"] = new(Angle: 26 * inhale - 22 * flame);
        pose["tail"] = new(Angle: 14 * inhale - 16 * flame);
        pose["armF"] = new(Angle: 20 * inhale - 24 * flame);
        pose["armB"] = new(Angle: 20 * inhale - 24 * flame);
    }

    public static void Swipe(Pose pose, double time)
    {
        var windUp = Span(time, 0, .3) - Span(time, .34, .5);
        var strike = Span(time, .34, .5) - Span(time, .6, .95);
        // ScaleX goes from 1 to -.999 between .3 and .38 and back between .62 and .74. The figure
        // is thus mirrored when the strike lands at .5, which brings the stretched tail to the
        // front.
        pose["root"] = new(ScaleX: 1 - 1.999 * Span(time, .3, .38) + 1.999 * Span(time, .62, .74), X: 4 * windUp);
        pose["body"] = new(Angle: 8 * windUp - 10 * strike);
        pose["tail"] = new(Angle: 26 * windUp - 44 * strike, ScaleX: 1 + .24 * strike, ScaleY: 1 + .1 * strike);
        pose["head"] = new(Angle: -12 * windUp + 16 * strike);
        pose["wingF"] = new(Angle: -14 * windUp + 26 * strike);
        pose["wingB"] = new(Angle: 10 * windUp - 20 * strike);
    }

    /// <summary>
    /// Serves as the dragon's walk and as the Fly loop of all bodies, so a change shows in both.
    /// </summary>
    public static void Fly(Pose pose, double time)
    {
        var flap = Sin(time, .8);
        // The body and tail follow the wings by .12 seconds. Y stays between -42 and -26.
        var late = Sin(time - .12, .8);
        pose["root"] = new(Y: -34 - late * 8, Angle: 8);
        pose["wingF"] = new(Angle: flap * 40);
        pose["wingB"] = new(Angle: -flap * 36);
        pose["legF"] = new(Angle: 34);
        pose["legB"] = new(Angle: 30);
        pose["tail"] = new(Angle: -14 + late * 10);
        pose["head"] = new(Angle: -8 - late * 3);
        pose["armF"] = new(Angle: 20);
        pose["armB"] = new(Angle: 20);
    }

    /// For bosses: raises both fists until 0.5 seconds and hits at 0.62.
    public static void Slam(Pose pose, double time)
    {
        var lift = Span(time, 0, .44) - Span(time, .54, .62);
        // Takes over from the lift between .54 and .62, so armF swings from 150 to -14 in .08
        // seconds and arrives exactly at the impact.
        var strike = Span(time, .54, .62) - Span(time, .85, 1.25);
        Lunge(pose, 20 * strike);
        pose["root"] = new(Y: -4 * lift);
        pose["body"] = new(Angle: -6 * lift + 5 * strike, ScaleY: 1 + .05 * lift - .07 * strike);
        pose["head"] = new(Angle: -10 * lift + 8 * strike, Y: 4 * strike);
        pose["armF"] = new(Angle: 150 * lift - 14 * strike, Y: -10 * lift + 10 * strike, X: 10 * lift + 14 * strike);
        pose["armB"] = new(Angle: -150 * lift + 14 * strike, Y: -10 * lift + 10 * strike, X: -10 * lift - 10 * strike);
        pose["legF"] = new(Angle: 4 * strike);
        pose["legB"] = new(Angle: -4 * strike);
    }

    /// The attack animation of a catapult: moves its parts to their positions at this time, in seconds from the start of the attack.
    public static void Fire(Pose pose, double time)
    {
        var load = Span(time, 0, .5);
        var loose = Span(time, .56, .64);
        // Full between .64 and .66, once the arm has swung, and gone at 1. The wheels turn in step
        // with the root's shift.
        var recoil = loose - Span(time, .66, 1);
        // Hides the ball by shrinking it to almost nothing from just after .58, right before the
        // impact at .6, until 1.4.
        var ball = time is > .58 and < 1.4 ? .001 : 1;
        // Loading draws the arm back to -14 by .5, and the release takes it to 74 by .64.
        pose["arm"] = new(Angle: -14 * load + 14 * loose + 74 * loose - 88 * Span(time, .9, 1.5));
        pose["ball"] = new(ScaleX: ball, ScaleY: ball);
        pose["root"] = new(X: -6 * recoil);
        pose["wheelB"] = new(Angle: -20 * recoil);
        pose["wheelF"] = new(Angle: -20 * recoil);
    }
}
