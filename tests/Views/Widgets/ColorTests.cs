/*
 * Checks that a component placed on a parent tints, restores, ghosts and fades the three sprites
 * below it together. The constructor builds the sprites first and adds the component last; the
 * tests then drive it and read the result through the sprites' tints.
 */
using Engine.Building;
using Engine.Drawing;
using Engine.Platform;
using Game.Widgets.Colors;
using SkiaSharp;
using Xunit;

namespace Tests.Widgets;

public class ColorTests
{
    readonly HeadlessHost game = new();
    readonly RenderChilderenColor colors;
    readonly SpriteGraphic[] parts;

    public ColorTests()
    {
        var avatar = game.Scene.Root.Child("Avatar");
        parts = [.. Enumerable.Range(0, 3).Select(_ => avatar.Paint("Part", (_, _) => { }))];
        // Only the middle part has a colour of its own, so a restore must give white, red, white.
        parts[1].Object.Add(new CustomSpriteColor { Color = SKColors.Red });
        game.Services.Bind<IHeroMaterialsContainer, HeroMaterialsContainer>();
        colors = avatar.Add(new RenderChilderenColor());
    }

    IEnumerable<SKColor> Tints => parts.Select(part => part.Tint);

    [Fact]
    public void White_means_each_parts_own_colour()
    {
        colors.SetSpritesColor(SKColors.Blue, animated: false);
        Assert.Equal([SKColors.Blue, SKColors.Blue, SKColors.Blue], Tints);
        colors.RestoreOriginalColors();
        Assert.Equal([SKColors.White, SKColors.Red, SKColors.White], Tints);
        colors.ToggleGhost(true);
        Assert.DoesNotContain(parts, part => part.Material is null);
    }

    /// A fast fade must not accelerate the next one.
    [Fact]
    public void Fades_take_their_own_time()
    {
        // Speed 4 ends a whole fade within .3 seconds. At the usual speed half a second gives
        // about half the alpha, 127 of 255; had the 4 remained, it would be full.
        Fade(() => colors.FadeOut(CancellationToken.None, speedToFadeOut: 4), seconds: .3);
        Assert.All(Tints, tint => Assert.Equal(0, tint.Alpha));
        Fade(() => colors.FadeIn(CancellationToken.None), seconds: .5);
        Assert.All(Tints, tint => Assert.InRange(tint.Alpha, 110, 145));
        // On a hidden object the fade must jump to its end, as .1 seconds more would bring only
        // about .6.
        colors.Object.SetActive(false);
        Fade(() => colors.FadeIn(CancellationToken.None), seconds: .1);
        Assert.Equal([SKColors.White, SKColors.Red, SKColors.White], Tints);
    }

    void Fade(Func<Task> fade, double seconds)
    {
        game.Scene.Loop.Begin(fade);
        game.Run(seconds);
    }
}
