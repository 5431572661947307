using Engine;
using Engine.Building;
using Engine.Drawing;
using Game.Art.Landscapes;
using Game.Characters;
using Game.Kit;
using Game.StaticData.Icons;
using SkiaSharp;

namespace Game.Heroes.Panels;

/// The land of a faction behind one of its own. One that isn't drawn yet holds up no frame: it comes out of the dark when it is.
public sealed class CharacterBackgroundView : Component, IUpdate
{
    const float FadeSeconds = .1f;

    /// The wider the stage, the larger the land is drawn, and the further down it ends in the dark.
    const float Height = 1062, AboveEdge = 860, Dusk = 130;

    static readonly SKColor initialBackgroundColor = new(38, 52, 85);

    Task drawing = Task.CompletedTask;
    float light = 1;

    public required Painting backgroundImage { get; init; }

    /// Reaches beyond the lower edge of a scene, and above a low one.
    public static CharacterBackgroundView Build(IPlaced scene)
    {
        var image = scene.Child("Land").Add(new Painting()).Foot(Height).Move(y: AboveEdge - Height);
        scene.Fade().Foot(Dusk).Move(y: AboveEdge - Height - 2);
        return image.Object.Add(new CharacterBackgroundView { backgroundImage = image });
    }

    public void Setup(ICharacter character)
    {
        backgroundImage.Show(new Landscape(CharacterFactionIcons.GetBackground(character.Faction)));
        backgroundImage.Enabled = true;
        drawing = Task.WhenAll(Foresight.Prepare(Object));
        if (!drawing.IsCompleted && !Object.Scene!.Pictures.IsPatient) (light, backgroundImage.Enabled) = (0, false);
    }

    public void Update()
    {
        if (light >= 1 || !drawing.IsCompleted) return;
        backgroundImage.Enabled = true;
        light = Math.Min(1, light + (float)Loop.UnscaledDelta / FadeSeconds);
        backgroundImage.Tint = new(Lit(initialBackgroundColor.Red), Lit(initialBackgroundColor.Green), Lit(initialBackgroundColor.Blue));
    }

    byte Lit(byte dark) => (byte)float.Lerp(dark, 255, light);
}
