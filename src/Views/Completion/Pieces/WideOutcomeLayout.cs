using System.Numerics;
using Engine;
using Engine.Layout;

namespace Game.Completion.Pieces;

/// A battle's end in a wide window: title and party stand large on the scenery, and the rest of the page is a column beside them.
sealed class WideOutcomeLayout(WideOutcomeLayout.Band title, WideOutcomeLayout.Band party)
{
    const float LeastScene = 640, MostTitle = 1.25f, MostParty = .5f, FeetBelowHats = 200, Margin = 20;

    /// A part of the page, how wide it is, and between which lines of it something stands.
    public sealed record Band(SceneObject Part, float Width, Func<(float From, float To)> Lines)
    {
        public float Height => Lines().To - Lines().From;

        /// As large as the room allows.
        public float ScaleIn(float width, float height) => Math.Min(width / Width, height / Height);
    }

    /// How wide the column is. Without room for it, nothing.
    public static float ColumnBeside(ISceneElement page) => SidePanelLayout.WidthBeside(page, LeastScene);

    /// Where the party's feet stand in the window, and how large it is shown.
    public (float Feet, float Scale) Stand(float column, Vector2 window, float pageScale)
    {
        var (free, height) = (window.X - column, window.Y - 2 * Margin);
        var scale = party.ScaleIn(free, window.Y * MostParty);
        var partyHeight = scale * party.Height;
        var titleScale = Math.Min(MostTitle, title.ScaleIn(free, height - partyHeight));
        var spare = height - partyHeight - titleScale * title.Height;
        Put(title.Part, Margin + spare * .4f - titleScale * title.Lines().From, titleScale);
        var top = window.Y - Margin - spare * .3f - scale * party.Lines().To;
        Put(party.Part, top, scale);
        return (top + scale * (party.Lines().From + FeetBelowHats), scale);

        void Put(SceneObject part, float y, float size)
            => (part.Position, part.Scale) = (new(-window.X / 2 / pageScale, -y / pageScale), new(size / pageScale));
    }
}
