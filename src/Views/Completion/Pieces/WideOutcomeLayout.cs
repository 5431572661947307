using System.Numerics;
using Engine;
using Engine.Layout;

namespace Game.Completion.Pieces;

/// The layout of battle results in wide windows: title and party are large in front of the scenery, and everything else is in a column beside them.
sealed class WideOutcomeLayout(WideOutcomeLayout.Band title, WideOutcomeLayout.Band party)
{
    const float MinScene = 640, MaxTitle = 1.25f, MaxParty = .5f, FeetBelowHats = 200, Margin = 20;

    /// A part of the result page, such as the title or the party, with its width and the positions of its upper and lower end.
    public sealed record Band(SceneObject Part, float Width, Func<(float From, float To)> Lines)
    {
        public float Height => Lines().To - Lines().From;

        /// The largest scale at which this part of the result screen, the title or the party, fits into the area.
        public float ScaleIn(float width, float height) => Math.Min(width / Width, height / Height);
    }

    /// The width of the column with the rewards and buttons of a battle's result, which stands beside the scenery in wide windows. 0 if the window is too
    /// narrow for that.
    public static float ColumnBeside(ISceneElement page) => SidePanelLayout.WidthBeside(page, MinScene);

    /// Places the title and the party of a battle's result in a wide window, beside a column of this width. Returns the position of the party's feet in the
    /// window, and its scale.
    public (float Feet, float Scale) PlaceParts(float column, Vector2 window, float pageScale)
    {
        var (free, height) = (window.X - column, window.Y - 2 * Margin);
        var scale = party.ScaleIn(free, window.Y * MaxParty);
        var partyHeight = scale * party.Height;
        var titleScale = Math.Min(MaxTitle, title.ScaleIn(free, height - partyHeight));
        var spare = height - partyHeight - titleScale * title.Height;
        Put(title.Part, Margin + spare * .4f - titleScale * title.Lines().From, titleScale);
        var top = window.Y - Margin - spare * .3f - scale * party.Lines().To;
        Put(party.Part, top, scale);
        return (top + scale * (party.Lines().From + FeetBelowHats), scale);

        void Put(SceneObject part, float y, float size)
            => (part.Position, part.Scale) = (new(-window.X / 2 / pageScale, -y / pageScale), new(size / pageScale));
    }
}
