using Engine;
using Engine.Building;
using Engine.Drawing;
using Game.Art.Landscapes;
using Game.Characters;
using Game.StaticData.Icons;
using SkiaSharp;

namespace Game.Heroes.Panels;

/// The land of a faction behind one of its own. One that wasn't seen here yet comes out of the dark.
public sealed class CharacterBackgroundView : Component, IUpdate
{
    const float FadeSeconds = .1f;

    static readonly SKColor initialBackgroundColor = new(38, 52, 85);

    readonly HashSet<string> seen = [];
    float light = 1;

    public required Painting backgroundImage { get; init; }

    /// Stands on the lower edge of a scene, and reaches beyond a low one.
    public static CharacterBackgroundView Build(IPlaced scene)
    {
        var image = scene.Child("Land").Add(new Painting()).Foot(920).Move(y: -60);
        return image.Object.Add(new CharacterBackgroundView { backgroundImage = image });
    }

    public void Setup(ICharacter character)
    {
        var land = CharacterFactionIcons.GetBackground(character.Faction);
        backgroundImage.Show(new Landscape(land));
        if (seen.Add(land)) (light, backgroundImage.Tint) = (0, initialBackgroundColor);
    }

    public void Update()
    {
        if (light >= 1) return;
        light = Math.Min(1, light + (float)Loop.UnscaledDelta / FadeSeconds);
        backgroundImage.Tint = new(Lit(initialBackgroundColor.Red), Lit(initialBackgroundColor.Green), Lit(initialBackgroundColor.Blue));
    }

    byte Lit(byte dark) => (byte)float.Lerp(dark, 255, light);
}
