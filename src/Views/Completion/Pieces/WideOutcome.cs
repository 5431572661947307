using System.Numerics;
using Engine;
using Engine.Building;
using Engine.Layout;

namespace Game.Completion.Pieces;

/// A battle's end in a wide window: title and party stand large on the scenery, and the rest of the page is a column beside them.
sealed class WideOutcome(WideOutcome.Band title, WideOutcome.Band party)
{
    const float LeastScene = 640, MostTitle = 1.25f, MostParty = .5f;

    /// A part of the page, how wide it is, and between which lines of it something stands.
    public sealed record Band(SceneObject Part, float Width, Func<(float From, float To)> Lines)
    {
        /// As large as the room allows.
        public float ScaleIn(float width, float height) => Lines() is var (from, to) ? Math.Min(width / Width, height / (to - from)) : 1;
    }

    /// How wide the column is. Without room for it, nothing.
    public static float ColumnBeside(IPlaced page) => SideColumn.WidthBeside(page, LeastScene);

    /// Where the party's first line lies in the window, and how large it is shown.
    public (float Top, float Scale) Stand(float column, Vector2 window, float pageScale)
    {
        var free = window.X - column;
        var (titleLines, partyLines) = (title.Lines(), party.Lines());
        var scale = party.ScaleIn(free, window.Y * MostParty);
        var partyHeight = scale * (partyLines.To - partyLines.From);
        var titleScale = Math.Min(MostTitle, title.ScaleIn(free, window.Y - partyHeight));
        var spare = window.Y - partyHeight - titleScale * (titleLines.To - titleLines.From);
        Put(title.Part, spare * .4f - titleScale * titleLines.From, titleScale);
        var top = window.Y - spare * .3f - scale * partyLines.To;
        Put(party.Part, top, scale);
        return (top, scale);

        void Put(SceneObject part, float y, float size) => (part.Position, part.Scale) = (new(-window.X / 2 / pageScale, -y / pageScale), new(size / pageScale));
    }
}
