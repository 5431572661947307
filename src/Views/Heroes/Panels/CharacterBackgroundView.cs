using Engine;
using Engine.Building;
using Engine.Drawing;
using Game.Art;
using Game.Art.Landscapes;
using Game.Characters;
using Game.Kit;
using Game.StaticData.Icons;
using SkiaSharp;

namespace Game.Heroes.Panels;

/// The landscape of a character's faction as a background. If it isn't rendered yet, only the colours of its sky and ground are visible at first.
public sealed class CharacterBackgroundView : Component, IUpdate
{
    const float FadeSeconds = .1f;

    /// The heights of the landscape behind a hero, of the lower hall behind a boss, and of the shade at their lower edge. AboveEdge is the distance from the
    /// scene's lower edge to the upper edge of these landscapes.
    const float Height = 1062, HallHeight = 1000, AboveEdge = 860, FadeHeight = 130;

    static readonly SKColor initialBackgroundColor = new(38, 52, 85);

    Task drawing = Task.CompletedTask;
    float light = 1;

    /// The colours of the landscape without any shapes, which are drawn at once.
    public required SpriteGraphic gradient { get; init; }
    public required SpriteGraphic backgroundImage { get; init; }
    public required SpriteGraphic fade { get; init; }

    /// Creates the landscape behind a character. It extends beyond the lower edge of the scene.
    public static CharacterBackgroundView Build(ISceneElement scene)
    {
        var gradient = scene.Child("Gradient").Add(new SpriteGraphic()).CoverHeight().FromEdgeToEdge();
        var image = scene.Child("Land").Add(new SpriteGraphic()).CoverHeight().FromEdgeToEdge();
        var background = image.Object.Add(new CharacterBackgroundView { gradient = gradient, backgroundImage = image, fade = scene.Fade() });
        background.EndAt(Height);
        return background;
    }

    public void Setup(ICharacter character)
    {
        var land = new LandscapePicture(CharacterFactionIcons.GetBackground(character.Faction));
        gradient.ShowBesideList(land with { IsBare = true });
        backgroundImage.ShowBesideList(land);
        EndAt(character.Faction.IsHeroesFaction() ? Height : HallHeight);
        backgroundImage.Enabled = true;
        drawing = Task.WhenAll(GraphicsPreloader.Prepare(Object));
        if (!drawing.IsCompleted && !Object.Scene!.Pictures.WaitsForSprites) (light, backgroundImage.Enabled) = (0, false);
        ShowLight();
    }

    public void Update()
    {
        if (light >= 1 || !drawing.IsCompleted) return;
        backgroundImage.Enabled = true;
        light = Math.Min(1, light + (float)Loop.UnscaledDelta / FadeSeconds);
        ShowLight();
    }

    void ShowLight()
    {
        gradient.Enabled = light < 1;
        gradient.Tint = backgroundImage.Tint = new(Lit(initialBackgroundColor.Red), Lit(initialBackgroundColor.Green), Lit(initialBackgroundColor.Blue));
    }

    void EndAt(float height)
    {
        gradient.DockBottom(height).Move(y: AboveEdge - height);
        backgroundImage.DockBottom(height).Move(y: AboveEdge - height);
        fade.DockBottom(FadeHeight).Move(y: AboveEdge - height - 2);
    }

    byte Lit(byte dark) => (byte)float.Lerp(dark, 255, light);
}
