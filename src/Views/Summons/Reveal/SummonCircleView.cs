using Engine;
using Engine.Building;
using Engine.Drawing;
using Game.Art;
using Game.Art.Magic;
using Game.Completion.Pieces;
using Game.Kit.Surfaces;
using SkiaSharp;

namespace Game.Summons.Reveal;

/// The background of the summoning animation: a dark place with a burning circle, whose light shows the rarity.
public sealed class SummonCircleView : Component, IUpdate
{
    /// The position of the summoned character's feet, relative to the upper edge of the page.
    public const float Feet = 963;

    const float Size = 620, Flatness = .34f, Middle = 700 / ScaledPageLayout.Height, DegreesPerSecond = 24;
    static readonly RgbColor ember = 0xB99CF0, night = 0x120A24;

    public required SpriteGraphic place { get; init; }
    public required SpriteGraphic darkness { get; init; }
    public required SpriteGraphic rays { get; init; }
    public required SpriteGraphic glow { get; init; }
    public required SpriteGraphic runes { get; init; }
    public required SpriteGraphic column { get; init; }
    public required SceneObject sparks { get; init; }
    public required SpriteGraphic flash { get; init; }

    /// The opacity of the dark layer over the background of a summon, from 0 to 1.
    public float Darkness { set => darkness.Tint = Opacity(value); }
    public float Fire { set => runes.Tint = glow.Tint = Opacity(value); }
    public float Light { set => column.Tint = Opacity(value); }
    public float Rays { set => rays.Tint = Opacity(value); }
    public float Flash { set => flash.Tint = Opacity(value); }

    /// Creates the background of the summoning animation. Its circle of light is behind objects that are added later. Its flash is a child of `front` and
    /// covers them.
    public static SummonCircleView Build(SceneObject root, SceneObject front)
    {
        var back = root.Poster();
        var place = back.Backdrop("tavern", line: Feet, at: Feet);
        var darkness = root.Paint(new SolidColorPicture(night)).BlockTouches().FillWindow();
        var rays = root.Child("Rays").Add(new SpriteGraphic()).FillWindow();
        var floor = root.Poster().Child("Floor").Top(0, 0, y: Feet);
        var disc = floor.Child("Disc").Center(0, 0);
        var glow = disc.Child("Glow").Add(new SpriteGraphic()).Center(Size * 1.5f, Size * 1.5f);
        disc.Scale = new(1, Flatness);
        return root.Add(new SummonCircleView
        {
            place = place,
            darkness = darkness,
            rays = rays,
            glow = glow,
            runes = disc.Child("Runes").Add(new SpriteGraphic()).Center(Size, Size),
            column = floor.Child("Column").Add(new SpriteGraphic()).Bottom(460, 1060, y: -70),
            sparks = floor.Child("Sparks"),
            flash = front.Paint(new SolidColorPicture(RgbColor.White)).FillWindow(),
        });
    }

    /// Resets the summoning circle for another character, with a neutral colour, and places it in this landscape.
    public void LightUp(string landscape)
    {
        place.Show(ScaledPageLayout.Scenery(landscape));
        (Darkness, Fire, Light, Rays, Flash) = (0, 0, 0, 0, 0);
        Burn(ember);
    }

    /// Renders the light effects of the summoning circle in this colour in advance.
    public Task Prepare(RgbColor color) => Task.WhenAll(
        Draw(runes, new RuneCirclePicture(color)), Draw(glow, GlowOf(color)), Draw(column, new LightColumnPicture(color)), Draw(rays, RaysOf(color)));

    public void Burn(RgbColor color)
    {
        runes.Show(new RuneCirclePicture(color));
        glow.Show(GlowOf(color));
        column.Show(new LightColumnPicture(color));
        rays.Show(RaysOf(color));
        sparks.Clear().Particles(SparksOf(color));
    }

    public void Update() => runes.Object.Rotation += DegreesPerSecond * Loop.UnscaledDelta;

    static Glow GlowOf(RgbColor color) => new(color.Light(.2), .8f);
    static Sunburst RaysOf(RgbColor color) => new(color.Light(.35), color, Middle);
    static SKColor Opacity(float share) => SKColors.White.WithAlpha((byte)(255 * Math.Clamp(share, 0, 1)));

    static EffectEmitterConfig SparksOf(RgbColor color) => new()
    {
        Drawing = "spark",
        Tone = color.Light(.5),
        PerSecond = 26,
        Flow = float.PositiveInfinity,
        Width = 520,
        Height = 120,
        Life = new(.9f, 1.7f),
        Speed = new(140, 330),
        Direction = 90,
        Size = new(.5f, 1.5f),
        Growth = new((0, .2f), (.3f, 1), (1, 0)),
        IsLight = true,
    };

    Task Draw(SpriteGraphic painting, StaticSprite picture) => Object.Scene!.Pictures.Ready(picture, painting.Object.Size);
}
