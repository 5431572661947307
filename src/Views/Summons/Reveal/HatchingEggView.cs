/*
 * Shows an egg in a nest and takes it through leaning, cracking and bursting. Build creates the
 * widgets, and ShowEgg resets them for a new egg. The caller then sets Lean and reveals cracks one
 * by one, until Burst swaps the whole egg for two shell halves that an animator throws apart.
 */
using Engine;
using Engine.Animation;
using Engine.Building;
using Engine.Drawing;
using Game.Art;
using Game.Art.Magic;
using Game.Kit;

namespace Game.Summons.Reveal;

/// An egg that moves in its nest, gets cracks and breaks.
public sealed class HatchingEggView : Component
{
    const float Size = 330, NestZoom = 2.1f;

    /// <summary>
    /// Kept from ShowEgg so that Burst can draw the shell halves from the same egg picture.
    /// </summary>
    string icon = "egg";

    public required SceneObject egg { get; init; }
    public required SpriteGraphic whole { get; init; }
    public required SpriteGraphic[] cracks { get; init; }
    public required SpriteGraphic upperShell { get; init; }
    public required SpriteGraphic lowerShell { get; init; }
    public required Animator flight { get; init; }

    /// The rotation of the hatching dragon's egg around its lower end, in degrees.
    public float Lean { set => egg.Rotation = value; }

    /// Creates the nest with the egg from which a summoned dragon hatches, at the lower edge of `feet`.
    public static HatchingEggView Build(ISceneElement feet)
    {
        var root = feet.Child("Nest").Bottom(0, 0);
        root.Prop("nest", NestZoom).Move(y: -58);
        var egg = root.Child("Egg").Bottom(Size, Size, y: -14);
        var whole = egg.Child("Whole").Add(new SpriteGraphic()).Fill();
        // The cracks are painted on the whole egg, so they lean with it and vanish when Burst
        // switches it off. The shells hang on the root instead, because they must stay visible
        // after that.
        return root.Add(new HatchingEggView
        {
            egg = egg,
            whole = whole,
            cracks = [Crack(whole, x: -10, y: 20, angle: 0), Crack(whole, x: 46, y: -30, angle: 120), Crack(whole, x: -52, y: -44, angle: 230)],
            upperShell = root.Child("UpperShell").Add(new SpriteGraphic()).Bottom(Size, Size),
            lowerShell = root.Child("LowerShell").Add(new SpriteGraphic()).Bottom(Size, Size),
            flight = root.Add(new Animator { IsUnscaled = true }),
        });
    }

    /// <summary>
    /// Clears the traces of an earlier burst, so one view can serve several summons in a row. It
    /// must come before Burst, or the shells show the default icon.
    /// </summary>
    public void ShowEgg(string eggIcon)
    {
        whole.ShowIcon(icon = eggIcon);
        foreach (var crack in cracks) crack.Hidden();
        foreach (var shell in (SpriteGraphic[])[upperShell, lowerShell]) shell.Hidden();
        egg.SetActive(true);
        Lean = 0;
    }

    /// Shows another crack in the egg.
    public void Crack(int index) => cracks[index].Object.SetActive(true);

    public void Burst()
    {
        egg.SetActive(false);
        upperShell.Show(new EggShellPicture(icon, IsUpper: true));
        lowerShell.Show(new EggShellPicture(icon, IsUpper: false));
        foreach (var shell in (SpriteGraphic[])[upperShell, lowerShell]) shell.Object.SetActive(true);
        flight.Play("Flight");
    }

    protected override void OnCreate()
    {
        var (upper, lower) = (upperShell.Object, lowerShell.Object);
        // Each half flies along a parabola while it spins and shrinks to nothing. Halfway, at
        // distance .5, the upper one is at x 150 and y 310 - 190 = 120, and it ends at y -140. The
        // lower one is already at y -65 by then and ends at -440.
        flight.State("Rest", new Clip(.01f)).State("Flight", new Clip(.8f)
            .Track(distance => upper.Position = new(distance * 300, 620 * distance - 760 * distance * distance), Straight)
            .Track(distance => upper.Rotation = -420 * distance, Straight)
            .Track(distance => lower.Position = new(distance * -240, 180 * distance - 620 * distance * distance), Straight)
            .Track(distance => lower.Rotation = 200 * distance, Straight)
            .Track(size => upper.Scale = lower.Scale = new(size), (0, 1), (.5f, .8f), (.8f, 0)));
    }

    /// <summary>
    /// Turns the .8 seconds of the flight into a distance from 0 to 1, so its end must match the
    /// length of the clip.
    /// </summary>
    static Curve Straight { get; } = new((0, 0), (.8f, 1)) { IsStraight = true };

    static SpriteGraphic Crack(SpriteGraphic egg, float x, float y, float angle)
    {
        var picture = new EffectPicture("cracks", RgbColor.Ink);
        return egg.Paint(picture).Center(picture.Size.X, picture.Size.Y, x, y).Rotated(angle);
    }
}
