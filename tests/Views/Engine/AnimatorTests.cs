/*
 * Tests the Animator on a headless game: calls at key frames, moves between states by triggers and
 * flags, and detours that lead back. The first test steps the loop by hand with a fixed frame
 * length, while the others run the game for short spans and collect the current state's name after
 * each change. The expected lists therefore depend on the clip lengths and the spans between them.
 */
using Engine.Animation;
using Engine.Platform;
using Xunit;

namespace Tests.Engine;

public class AnimatorTests
{
    readonly HeadlessHost game = new();

    /// Frames can be shorter than the time to the next key frame, or longer than whole clips.
    [Theory]
    [InlineData(.0007f)]
    [InlineData(.11f)]
    [InlineData(.32f)]
    public void Each_key_frame_makes_its_call_once(float frame)
    {
        (float Time, string Name)[] keys = [(0, "lift"), (.1f, "set down"), (.25f, "end"), (.27f, "turn")];
        var calls = new List<string>();
        var step = new Clip(.25f);
        // Registers the calls from last to first, so the order of the results must come from their
        // times. "end" sits exactly on the clip's end at .25.
        foreach (var (time, name) in keys.Take(3).Reverse()) step.Call(time, () => calls.Add(name));
        // Turn begins when Step ends, so .02 within it is .25 + .02 = .27 in the list of keys.
        var turn = new Clip(.05f).Call(.02f, () => calls.Add("turn"));
        game.Scene.Root.Add(new Animator().State("Step", step, then: "Turn").State("Turn", turn, then: "Step"));
        while (game.Scene.Loop.Time < 3) game.Scene.Loop.Step(frame);

        // One round lasts .25 + .05 = .3 seconds. Twenty rounds reach beyond the time played, and
        // the condition drops the keys not yet due.
        Assert.Equal(
            from round in Enumerable.Range(0, 20)
            from key in keys
            where round * .3f + key.Time <= game.Scene.Loop.Time
            select key.Name, calls);
    }

    [Fact]
    public void Triggers_and_flags_lead_from_state_to_state()
    {
        var animator = game.Scene.Root.Add(new Animator()
            .State("Idle", new Clip(1), then: "Idle")
            .State("Walk", new Clip(.6f), then: "Walk")
            .State("Strike", new Clip(.4f), then: "Idle")
            .State("Shoot", new Clip(.4f), then: "Idle")
            .On("attackOnce", "attackType", "Strike", "Shoot")
            .While("isMoving", "Walk", fallback: "Idle"));
        var seen = new List<string?> { animator.Current };
        void Do(bool known)
        {
            Assert.True(known);
            game.Run(seconds: .1);
            seen.Add(animator.Current);
        }
        Do(animator.SetFlag("isMoving", true));
        // Switching the animator off and on must lead back to Walk, as the flag is still set.
        animator.Enabled = false;
        animator.Enabled = true;
        seen.Add(animator.Current);
        // The number alone changes nothing; it is an index that the trigger uses later, where 1
        // picks Shoot.
        Do(animator.SetNumber("attackType", 1));
        Do(animator.SetTrigger("attackOnce"));
        // Outlasts the .4 second clip of Shoot. Its next state is Idle, but isMoving still holds,
        // so Walk is seen.
        game.Run(seconds: .5);
        seen.Add(animator.Current);
        Do(animator.SetFlag("isMoving", false));

        Assert.Equal(["Idle", "Walk", "Walk", "Walk", "Shoot", "Walk", "Idle"], seen);
        // An undeclared trigger is reported by false rather than by an exception.
        Assert.False(animator.SetTrigger("danceOnce"));
    }

    [Fact]
    public void Detours_follow_one_another_and_lead_back()
    {
        var animator = game.Scene.Root.Add(new Animator { KeepsState = true }
            .State("Idle", new Clip(1), then: "Idle")
            .State("Walk", new Clip(.1f), then: "Walk")
            .State("Fly", new Clip(1), then: "Fly")
            .State("LieDown", new Clip(.1f), then: "Sleep")
            .State("Sleep", new Clip(1), then: "Sleep")
            .While("isSleeping", "LieDown", fallback: "Idle")
            .While("isMoving", "Walk", fallback: "Idle")
            .While("isFlyer", "Fly", fallback: "Walk"));
        var seen = new List<string?>();
        // Fly is reached only by way of Walk: isFlyer alone leaves Idle, and adding isMoving leads
        // through Walk to Fly. Each run of .25 seconds also outlasts LieDown, so Sleep is seen at
        // the end.
        foreach (var (flag, up) in new[] { ("isFlyer", true), ("isMoving", true), ("isFlyer", false), ("isMoving", false), ("isSleeping", true) })
        {
            animator.SetFlag(flag, up);
            game.Run(seconds: .25);
            seen.Add(animator.Current);
        }
        // With KeepsState the animator is still in Sleep after its object was inactive; only Reset
        // takes it back to Idle.
        animator.Object.SetActive(false);
        animator.Object.SetActive(true);
        seen.Add(animator.Current);
        animator.Reset();
        seen.Add(animator.Current);
        Assert.Equal(["Idle", "Fly", "Walk", "Idle", "Sleep", "Sleep", "Idle"], seen);
    }
}
