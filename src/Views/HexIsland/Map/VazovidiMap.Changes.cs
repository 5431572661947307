using System.Numerics;
using Engine.Animation;
using Engine.Tiles;
using Game.Battles.Map;
using Game.Sounds;
using Game.Widgets.Audio;
using Infrastructure.Wiring;

namespace Game.HexIsland.Map;

/// The part of the Mystery Island's map that animates changes: completed tiles turn over, then the land around them appears.
partial class VazovidiMap
{
    const float WaitSeconds = .35f, TurnSeconds = .5f, RiseSeconds = .4f, Gap = .1f, TurnHeight = 54;

    /// The height of a tile of the Mystery Island above its final position while it appears.
    static readonly Curve rise = new((0, -14), (.45f, 16), (.8f, -3), (1, 0));

    [Inject] readonly IAudioManager audio = null!;
    readonly List<Change> changes = [];

    public bool IsChanging => changes.Count > 0;

    void Show(GridPosition[] places, IReadOnlyDictionary<GridPosition, HexTileState> now, IReadOnlyDictionary<GridPosition, HexTileState> before)
    {
        if (places.Length == 0) return;
        changes.RemoveAll(change => places.Contains(change.Place));
        GridPosition[] won = [.. places.Where(place => now.GetValueOrDefault(place).IsWon && !before.GetValueOrDefault(place).IsWon)];
        changes.AddRange(won.Select((place, turn) => new Change(place, now[place], turns: true, -WaitSeconds - turn * Gap)));
        var middle = won.Length > 0 ? GetTileWorldPosition(won[0]) : Vector2.Zero;
        changes.AddRange(places.Except(won).OrderBy(DistanceToMiddle).ThenBy(Angle)
            .Select((place, turn) => new Change(place, now.GetValueOrDefault(place), turns: false,
                -WaitSeconds - TurnSeconds * Math.Min(1, won.Length) - turn * Gap)));

        int DistanceToMiddle(GridPosition place) => (int)MathF.Round(Vector2.Distance(GetTileWorldPosition(place), middle) / HexTileShape.Width);
        float Angle(GridPosition place) => MathF.Atan2(GetTileWorldPosition(place).X - middle.X, GetTileWorldPosition(place).Y - middle.Y);
    }

    void ShowChanges()
    {
        for (var i = changes.Count - 1; i >= 0; i--)
        {
            var change = changes[i];
            change.Time += Loop.UnscaledDelta;
            var share = Math.Min(1, change.Time / (change.Turns ? TurnSeconds : RiseSeconds));
            if (share <= 0) continue;
            if (!change.IsDrawn && share >= (change.Turns ? .5f : 0)) Reveal(change);
            var (sin, cos) = MathF.SinCos(share * MathF.PI);
            tiles.Pose(new(change.Place.X, change.Place.Y),
                share == 1 ? TileAnimationPose.Lying : change.Turns ? new(TurnHeight * sin, MathF.Abs(cos)) : new(rise.At(share)));
            if (share == 1) changes.RemoveAt(i);
        }
    }

    void Reveal(Change change)
    {
        change.IsDrawn = true;
        Draw(change.Place, change.State);
        audio.PlayEffect(new(change.Turns ? nameof(Effects.StarLands) : nameof(Effects.OtherStep)));
    }

    /// The change of a tile on the hex island, which is animated. If `turns` is true, the tile turns over; otherwise it rises. Time is negative until the
    /// animation starts.
    sealed class Change(GridPosition place, HexTileState state, bool turns, float time)
    {
        public GridPosition Place => place;
        public HexTileState State => state;
        public bool Turns => turns;
        public float Time { get; set; } = time;
        public bool IsDrawn { get; set; }
    }
}
