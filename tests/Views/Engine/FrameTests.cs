/*
 * Checks the life of components and the scene's loop on a headless game. Teller, Shy and Broken
 * write to a list or throw in their hooks, and the tests compare the order of what was told or the
 * errors the host has collected. This settles when hooks run, where awaited code goes on, and what
 * becomes of an exception or of a change made on another thread.
 */
using Engine;
using Engine.Building;
using Engine.Drawing;
using Engine.Platform;
using Infrastructure.Wiring;
using Xunit;

namespace Tests.Engine;

public class FrameTests
{
    readonly HeadlessHost game = new();

    /// <summary>
    /// Creating and enabling happen while the parent is added, before any frame; starting waits for
    /// the first one. Disabling goes from the child up to the parent, the other hooks from the
    /// parent down.
    /// </summary>
    [Fact]
    public void Hooks_come_in_their_order()
    {
        var told = new List<string>();
        var parent = new SceneObject("Parent");
        parent.Add(new Teller("parent", told));
        parent.Child("Child").Add(new Teller("child", told));
        game.Scene.Root.Add(parent);
        told.Add("-");
        game.Run(seconds: 1 / 60.0);
        told.Add("-");
        parent.SetActive(false);
        parent.Destroy();
        game.Run(seconds: 1 / 60.0);
        Assert.Equal(
            "create parent, create child, enable parent, enable child, -, start parent, start child, update parent, update child, -, " +
            "disable child, disable parent, destroy parent, destroy child",
            string.Join(", ", told));
    }

    /// Hidden components get their services, but are only created when they are shown. One that hides itself on creation is never enabled.
    [Fact]
    public void Hidden_things_wait()
    {
        var told = new List<string>();
        // The list must be bound before Shy is added, since Construct receives it right then, even
        // under a hidden object.
        game.Services.BindInstance(told);
        var hidden = game.Scene.Root.Child("Hidden").Hidden();
        hidden.Add(new Shy());
        hidden.Child("Inside").Add(new Teller("inside", told));
        Assert.Equal(["served"], told);
        // Shy hides its object while it is being created, so neither its own enabling nor the
        // creation of the child follows.
        hidden.SetActive(true);
        Assert.Equal(["served", "create shy"], told);
        // OnCreate does not run a second time, so nothing hides the object again and the rest can
        // follow.
        hidden.SetActive(true);
        Assert.Equal("served, create shy, create inside, enable shy, enable inside", string.Join(", ", told));
    }

    [Fact]
    public void A_click_and_what_it_awaits_run_inside_frames()
    {
        var button = game.Scene.Root.Child("Button").Add(new SpriteGraphic((_, _) => { })).Fill().Touchable();
        var frames = new List<(int Frame, int Thread)>();
        button.Clicked += async () =>
        {
            frames.Add((game.Scene.Loop.Frame, Environment.CurrentManagedThreadId));
            await game.Scene.Loop.Next();
            frames.Add((game.Scene.Loop.Frame, Environment.CurrentManagedThreadId));
        };
        game.Click(360, 500);
        game.Run(seconds: 1);
        // The click is handled inside frame 1, and the code after the await goes on in frame 2, on
        // the test's own thread.
        Assert.Equal([(1, Environment.CurrentManagedThreadId), (2, Environment.CurrentManagedThreadId)], frames);
    }

    [Fact]
    public void What_is_broken_does_not_stop_the_others()
    {
        var told = new List<string>();
        var screen = new SceneObject("Screen");
        screen.Add(new Broken());
        screen.Paint("Broken", () => throw new InvalidOperationException("choose"));
        screen.Paint("Broken", (_, _) => throw new InvalidOperationException("draw"));
        screen.Add(new Teller("next", told));
        game.Scene.Root.Add(screen);
        // This exception ends up in the returned task, so "until" is missing from the errors
        // compared below.
        var waiting = game.Scene.Loop.Until(() => throw new InvalidOperationException("until"));
        game.Run(seconds: .1);
        game.Picture().Dispose();
        screen.Destroy();
        game.Run(seconds: .1);
        Assert.Contains("update next", told);
        Assert.Equal("destroy next", told[^1]);
        // Update throws in each frame, so repeated messages are dropped before the order is
        // compared.
        Assert.Equal(
            ["create", "enable", "update", "choose", "draw", "disable", "destroy"],
            game.Errors.Select(error => error.Message).Distinct());
        Assert.Equal("until", waiting.Exception?.InnerException?.Message);
    }

    /// Screens are often opened after waiting for something else.
    [Theory, InlineData(false), InlineData(true)]
    public void What_a_frame_has_made_is_in_its_place_when_it_is_drawn(bool isMadeAtTheEnd)
    {
        SceneObject[] cells = [];
        async void Open()
        {
            await (isMadeAtTheEnd ? game.Scene.Loop.EndOfFrame() : game.Scene.Loop.Next());
            var row = game.Scene.Root.Row(spacing: 10);
            cells = [row.Child("Left").Center(50, 50), row.Child("Right").Center(50, 50)];
        }
        game.Scene.Loop.Post(_ => Open(), null);
        while (cells is []) game.Run(seconds: 1 / 60.0);
        // Two boxes of 50 with 10 between them are 110 wide, so their centres lie at -55 + 25 =
        // -30 and 55 - 25 = 30. Without a layout before drawing, both would still be at 0.
        Assert.Equal([-30, 30], cells.Select(cell => cell.Position.X));
    }

    /// <summary>
    /// Several tellers can write into one list, which shows the order between objects as well as
    /// that of the hooks.
    /// </summary>
    class Teller(string name, List<string> told) : Component, IUpdate
    {
        public void Update() => told.Add($"update {name}");
        protected override void OnCreate() => told.Add($"create {name}");
        protected override void OnEnable() => told.Add($"enable {name}");
        protected override void OnStart() => told.Add($"start {name}");
        protected override void OnDisable() => told.Add($"disable {name}");
        protected override void OnDestroy() => told.Add($"destroy {name}");
    }

    /// Between frames, a test can continue on another thread without harm.
    [Fact]
    public void Whoever_changes_a_scene_beside_its_frame_is_told_of()
    {
        var row = game.Scene.Root.Child("Row");
        row.Add(new Teller("row", []));
        Elsewhere(() => row.SetActive(false));
        game.Run(seconds: 1 / 60.0);
        Assert.Empty(game.Errors);
        // Later runs its action within a frame, and Join keeps that frame open until the other
        // thread has made its change.
        game.Scene.Loop.Later(0, () => Elsewhere(() => row.SetActive(true)));
        game.Run(seconds: .1);
        Assert.Contains("another thread", Assert.Single(game.Errors).Message);

        static void Elsewhere(Action action)
        {
            var thread = new Thread(() => action());
            thread.Start();
            thread.Join();
        }
    }

    class Shy : Component
    {
        List<string> told = [];

        [Inject]
        public void Construct(List<string> told)
        {
            this.told = told;
            told.Add("served");
        }

        protected override void OnCreate()
        {
            told.Add("create shy");
            Object.SetActive(false);
        }

        protected override void OnEnable() => told.Add("enable shy");
    }

    /// <summary>
    /// Each hook has a message of its own, so the errors tell which hooks still ran after an
    /// earlier one had thrown.
    /// </summary>
    class Broken : Component, IUpdate
    {
        public void Update() => throw new InvalidOperationException("update");
        protected override void OnCreate() => throw new InvalidOperationException("create");
        protected override void OnEnable() => throw new InvalidOperationException("enable");
        protected override void OnDisable() => throw new InvalidOperationException("disable");
        protected override void OnDestroy() => throw new InvalidOperationException("destroy");
    }
}
