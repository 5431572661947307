/*
 * Lets magic effects, weather and single emitters run in a headless scene and judges them by the
 * pixels they light and the objects they leave. Each test builds its own host, advances time in
 * steps and takes pictures in between. The random source of the particles is seeded first, so the
 * counts and colours do not depend on chance. CountLitPixels gives the tests their common measure.
 */
using Engine.Building;
using Engine.Particles;
using Engine.Platform;
using Game.Art;
using Game.Art.Board;
using Game.Art.Magic;
using Game.Stages;
using SkiaSharp;
using Xunit;

namespace Tests.Art;

public class EffectTests
{
    /// <summary>
    /// Taken from the table of effects itself, so a new effect is tested without being listed here.
    /// </summary>
    public static TheoryData<string> Names => [.. Effect.All.Keys];

    /// <summary>
    /// xUnit creates the class anew for each case, so every case starts from the same seed.
    /// </summary>
    public EffectTests() => ParticleRandom.Seed(1);

    [Theory, MemberData(nameof(Names))]
    public void Is_seen_and_leaves_nothing_behind(string name)
    {
        var game = new HeadlessHost();
        var place = game.Scene.Root.Child("Place").Center(0, 0);
        place.Effect(name);
        // A third of the length is well inside the effect; the second run brings the total to four
        // thirds, past its end.
        game.Run(Effect.All[name].Length / 3);
        Assert.True(CountLitPixels(game) > 50, "next to nothing is seen");

        game.Run(Effect.All[name].Length);
        Assert.Equal(0, CountLitPixels(game));
        Assert.Empty(place.Children);
        Assert.Empty(game.Errors);
    }

    [Theory]
    [InlineData(EnvironmentEffectType.Snow, "frost")]
    [InlineData(EnvironmentEffectType.Amber, "volcano")]
    [InlineData(EnvironmentEffectType.Rain, "battle-pirate-wreck")]
    [InlineData(EnvironmentEffectType.Sand, "desert")]
    [InlineData(EnvironmentEffectType.Fog, "battle-barrow-graves")]
    [InlineData(EnvironmentEffectType.Spores, "battle-violet-roots")]
    public void Weather_goes_on_until_it_is_ended(EnvironmentEffectType type, string landscape)
    {
        var game = new HeadlessHost();
        game.Scene.Root.Landscape(landscape);
        var weather = game.Scene.Root.Child("Weather").Add(new EnvironmentEffectsManager());
        var key = weather.LoadEffect(type)!;
        // Loading again with the key must return that key and add nothing, which the single child
        // below confirms.
        Assert.Equal(key, weather.LoadEffect(type, key));
        game.Run(seconds: 20);
        using var picture = game.Picture();
        Picture.Save(picture, $"Weather-{type}");
        Assert.Single(weather.Object.Children);
        weather.UnloadEffect(key);
        // The child is looked for only after another frame has had a chance to remove it.
        game.Run(seconds: .1);
        Assert.Empty(weather.Object.Children);
    }

    [Theory, InlineData(false), InlineData(true)]
    public void Only_unscaled_particles_fly_while_time_stands_still(bool isUnscaled)
    {
        var game = new HeadlessHost();
        var spray = new ParticleEmitterConfig { Burst = 1, Direction = 0, Speed = 100, Tint = SKColors.Red, LastTint = SKColors.Blue };
        var emitter = new Emitter(spray) { Picture = new TileHighlight(TileHighlightKind.Spent), PictureSize = new(60, 60), IsUnscaled = isUnscaled };
        game.Scene.Root.Child("Place").Add(emitter);
        game.Run(seconds: .1);
        game.Scene.Loop.TimeScale = 0;
        game.Run(seconds: .8);
        using var picture = game.Picture();
        // At speed 100 the particle covers 80 in .8 seconds, the distance between the two pixels.
        // If it flies, the first pixel is empty and the second has turned from red towards blue.
        // If it stands still, the second stays empty, and 0 > 0 is false.
        var (start, end) = (picture.GetPixel(370, 800), picture.GetPixel(450, 800));
        Assert.Equal(isUnscaled, start.Alpha == 0);
        Assert.Equal(isUnscaled, end.Blue > end.Red);
    }

    [Fact]
    public void Particles_stand_still_and_stop_coming()
    {
        var game = new HeadlessHost();
        var spray = new ParticleEmitterConfig { PerSecond = 20, Flow = float.PositiveInfinity, Speed = 100 };
        var fire = game.Scene.Root.Child("Fire").Add(new Emitter(spray) { Picture = new TileHighlight(TileHighlightKind.Info), PictureSize = new(9) });
        game.Run(seconds: .5);
        fire.Pause();
        var before = CountLitPixels(game);
        // Five seconds would change the picture if particles still moved, aged or arrived.
        game.Run(seconds: 5);
        Assert.Equal(before, CountLitPixels(game));

        fire.Resume();
        // Stop ends the supply but lets living particles finish: after .4 seconds the emitter is
        // still busy, after 1.2 it is done.
        fire.Stop();
        game.Run(seconds: .4);
        Assert.True(fire is { IsPlaying: true, IsBusy: true } && CountLitPixels(game) > 0);
        game.Run(seconds: .8);
        Assert.True(fire is { IsPlaying: false, IsBusy: false } && CountLitPixels(game) == 0);
    }

    static int CountLitPixels(HeadlessHost game)
    {
        // At this scale one pixel covers 2 by 2 units, so the limit of 50 pixels above must change
        // with it.
        using var picture = game.Picture(pixelsPerUnit: .5f);
        return picture.Pixels.Count(pixel => pixel.Alpha > 0);
    }
}
