/*
 * Checks figures at three depths: the animator that runs a whole actor, the motions of a Body
 * sampled straight into a Pose, and the picture that finally appears. The animator test fires one
 * trigger after another and lets the headless host advance time between them. The pose tests need
 * no running scene, since Take writes a motion at a given second into the pose. The last test
 * depends on preparing an actor before it is placed.
 */
using Engine.Building;
using Engine.Platform;
using Game.Art;
using Game.Art.Bodies;
using Xunit;

namespace Tests.Art;

[Collection(nameof(Alone))]                                      // otherwise other tests could remove a prerendered figure from the cache before it is shown
public class BodyTests
{
    readonly HeadlessHost game = new();

    /// One character of each body type.
    [Theory]
    [InlineData("aldric"), InlineData("wolf"), InlineData("spider"), InlineData("bat"), InlineData("catapult"), InlineData("titan"), InlineData("ember")]
    [InlineData("nobody")]
    public void Everybody_strikes_is_hurt_and_comes_to_rest(string name)
    {
        var strikes = 0;
        // The callback counts strikes, and one is expected from each of the four triggers.
        var animator = game.Scene.Root.Actor(name, height: 100).Animated(() => strikes++);
        foreach (var trigger in (string[])["attackOnce", "takeDamageOnce", "celebrateOnce", "dieOnce"])
        {
            Assert.True(animator.SetTrigger(trigger));
            game.Run(seconds: .05);
            Assert.NotEqual("Idle", animator.Tag);
            game.Run(seconds: 2);
            Assert.Equal("Idle", animator.Tag);
        }
        // After the last trigger the state is "Lie" although its tag reads "Idle", so the tag
        // alone cannot tell the dead from the resting.
        Assert.Equal((4, "Lie"), (strikes, animator.Current));
        Assert.False(animator.SetFlag("Crossbow", true));
    }

    [Theory]
    [InlineData("aldric"), InlineData("wolf"), InlineData("bat"), InlineData("titan")]
    public void Whoever_strikes_leaps_at_his_target(string name)
    {
        var strike = Body.Of(name).Strike;
        foreach (var aim in (double[])[0, 90, -45])
        {
            // The ground bone at the moment of impact holds the leap.
            var leap = new Pose { Aim = aim }.Take(strike.Motion, strike.Impact)[Pose.Ground];
            // Y grows downwards, hence the minus: an aim of 90 must give an X near 0 and a
            // negative Y.
            Assert.Equal(aim, double.RadiansToDegrees(Math.Atan2(-leap.Y, leap.X)), tolerance: 1);
            Assert.True(double.Hypot(leap.X, leap.Y) > 8);
        }
    }

    /// Since each figure begins to breathe at another moment, every one must be able to continue from the end to the beginning.
    [Theory]
    [InlineData("aldric"), InlineData("bat"), InlineData("ember")]
    public void Whoever_rests_moves_on_without_a_jerk(string name)
    {
        var (idle, before, after) = (Body.Of(name).Idle, new Pose(), new Pose());
        before.Take(idle.Motion, .3);
        // One full length later the motion must be at the same point of its cycle.
        after.Take(idle.Motion, .3 + idle.Length);
        foreach (var bone in (string[])["root", "body", "head", "armF", "wingF"])
            Assert.Equal((before[bone].Angle, before[bone].Y), (after[bone].Angle, after[bone].Y), (one, other)
                => Math.Abs(one.Item1 - other.Item1) < .01 && Math.Abs(one.Item2 - other.Item2) < .01);
    }

    [Fact]
    public void Whoever_comes_out_of_a_door_is_seen_at_once()
    {
        game.Scene.Pictures.WaitsForSprites = false;
        var door = game.Scene.Root.Child("Door").Center(100, 100);
        game.Run(() => door.PrepareActors(["spider"], height: 100));
        door.Scale = new(.3f);
        door.Actor("spider", height: 100);
        // No frame runs between placing the spider and this picture, so only the preparation can
        // have made it ready.
        using var picture = game.Picture();
        Assert.Contains(picture.Pixels, pixel => pixel.Alpha > 0);
    }
}
