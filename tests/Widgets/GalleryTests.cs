/*
 * Draws floating labels, timers and bars on one page and saves it as a picture for people to
 * judge. Page lays the ground, the Add methods place their widgets at fixed positions, and Save
 * takes the picture after half a second of game time. The one thing checked by the code is that
 * the host has met no errors.
 */
using Engine;
using Engine.Building;
using Engine.Platform;
using Game.Battles.Visuals;
using Game.Kit;
using Game.StaticData;
using Game.Widgets.FloatingLabels;
using Game.Widgets.Sliders;
using Game.Widgets.Timers;
using Infrastructure.Signals;
using Xunit;

namespace Tests.Widgets;

/// For people to look at: every widget in all its states.
public class GalleryTests
{
    readonly Headless game = new PlayedGame().Host;

    [Fact]
    public void Labels_timers_and_bars()
    {
        var page = Page();
        AddLabels(page);
        AddTimers(page);
        AddBars(page);
        game.Run(seconds: .5);
        Save("Widgets");
    }

    SceneObject Page()
    {
        var page = game.Scene.Root.Child("Gallery").Fill();
        page.Paint("Ground", (canvas, _) => canvas.DrawColor(Palette.Plum)).Fill();
        return page;
    }

    void Save(string name)
    {
        using var picture = game.Picture(pixelsPerUnit: 1.5f);
        Picture.Save(picture, name);
        // Comes after the picture, so that errors from drawing count too.
        Assert.Empty(game.Errors);
    }

    void AddLabels(SceneObject page)
    {
        var labels = new FloatingLabelHeroWrapper(new(), GameContent.Load().Colors, game.Services.Get<IProjectContextSignalBus>(), game.Scene);
        var types = Enum.GetValues<HeroBattleLabelType>();
        // The remainders mix the cases: label 0 has an amount and an image amount, 3 just an
        // amount, 7 just an image amount, and 1 neither.
        for (var i = 0; i < types.Length; i++) labels.LoadLabelForType(Place(i), types[i], amount: i % 3 == 0 ? 250 : 0, imageAmount: i % 7 == 0 ? 12 : 0);
        // The status label takes the first place after those of the types.
        labels.LoadLabelForStatus(Place(types.Length), new() { DisplayName = "Burning", IconRef = "burn" });

        // Three columns, 240 apart, with rows of 60: label 4 stands at x 360, y 140.
        SceneObject Place(int i) => page.Child("Head").TopLeft(0, 0, x: 120 + i % 3 * 240, y: 80 + i / 3 * 60);
    }

    static void AddTimers(SceneObject page)
    {
        page.Countdown(TimeSpan.FromHours(52)).TopLeft(x: 20, y: 900);
        page.Countdown(TimeSpan.FromSeconds(59)).TopLeft(x: 200, y: 900);
        var paused = page.Timer().TopLeft(x: 380, y: 900);
        paused.SetRefreshMethod(() => 93);
        // Paused after the time is set, so the label already has a text to stand still with.
        paused.IsPaused = true;
        page.TextTimer("Ends in").TopLeft(x: 20, y: 955).TextTimerVisuals.SetRefreshMethod(() => 7260);
    }

    static void AddBars(SceneObject page)
    {
        page.AnimatedBar(BarColor.Experience).TopLeft(220, 29, x: 20, y: 1020).Init(new(new(0, 100, 64)));
        page.AnimatedBar(BarColor.Experience).TopLeft(220, 29, x: 260, y: 1020).Init(new(new(0, 1000, 1)));
        page.AnimatedBar(BarColor.Ally).TopLeft(220, 29, x: 490, y: 1020).Init(new(new(0, 100, 30, null, 20, null, 25, new(63, 160, 240, 255))));
        var falling = new GenericAnimatedSliderViewModel(new(0, 100, 90), shouldAnimateDamageHighlight: true, animationSpeedFast: 1);
        page.AnimatedBar(BarColor.Enemy).TopLeft(220, 29, x: 20, y: 1065).Init(falling);
        // The bar must first be set up at 90, so that there is a fall to 20 to animate.
        falling.AnimateState(new(0, 100, 20));
        page.Child("Levels").TopLeft(460, 29, x: 260, y: 1065).Add(new LevelBar()).Init(currLevel: 4, maxLevel: 9, limit: 7);
    }
}
