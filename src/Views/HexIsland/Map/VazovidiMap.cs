/*
 * Load takes the data of an island and lays the shores, but the land appears only with the next
 * Refresh. Refresh works out the state of each tile, exchanges it for the one last seen, and
 * repaints everything if this map doesn't show that island and difficulty yet. Differences go to
 * Show, which queues them as animations. Update advances these and moves the highlight under the
 * mouse, while clicks leave through OnTileClicked. Tiles are kept in layers of one tile map, so
 * Draw can replace a tile without touching its highlight.
 */
using System.Numerics;
using Engine;
using Engine.Drawing;
using Engine.Input;
using Engine.Tiles;
using Game.Art;
using Game.Battles.Map;
using Game.Campaign;
using Game.Kit.Surfaces;
using Game.Rewards;
using Game.Widgets.Colors;
using Infrastructure.Wiring;

namespace Game.HexIsland.Map;

/// Draws the map of the Mystery Island, highlights the tile under the mouse, and raises an event for clicks.
public sealed partial class VazovidiMap : Component, IHoverHandler, IUpdate
{
    /// <summary>
    /// The layers, used as the third coordinate of a cell. Draw writes Ground, Marks and Things;
    /// Light belongs to Update.
    /// </summary>
    const int Ground = 0, Marks = 1, Light = 2, Things = 3;
    const float ThingSize = 60, BossHeight = 92;

    static readonly RgbColor open = 0x2B9DFF, boss = 0xFF4F4F, prize = 0xFFD23E, start = 0xFFFFFF;

    [Inject] readonly TouchDispatcher touchDispatcher = null!;
    [Inject] readonly IVazovidiManager island = null!;
    [Inject] readonly IVazovidiDifficultyHolder shown = null!;
    [Inject] readonly LastSeenIslandState lastSeenState = null!;
    /// <summary>
    /// Filled by GetTileOverlays in StatesOf, which copies what it needs into a new dictionary, so
    /// the list can be used again.
    /// </summary>
    readonly List<(GridPosition Place, TileOverlayType Overlay)> overlays = [];
    (long Cycle, SagaDifficulty Difficulty)? drawn;
    bool isUnderMouse;
    Cell? lit;

    public event Action<GridPosition>? OnTileClicked;

    public required TileMap tiles { get; init; }
    public required TileMap shores { get; init; }
    public required Button button { get; init; }

    public VazovidiMapData? Data { get; private set; }

    public Vector2 GetTileWorldPosition(GridPosition place) => tiles.PlaceOf(new(place.X, place.Y));

    /// The picture of the reward on this tile of the Mystery Island. Null if the tile has none.
    public StaticSprite? GetTileSprite(GridPosition place) => PrizeAt(place) is { } reward ? VazovidiRewardTile.Looks.Of(reward, shown.Difficulty).Sprite
        : null;

    /// <summary>
    /// Resetting `drawn` makes the next Refresh repaint the land even if the cycle and the
    /// difficulty are the same.
    /// </summary>
    public void Load(VazovidiMapData data)
    {
        (Data, drawn) = (data, null);
        shores.Clear();
        foreach (var place in data.Land.Keys) shores[new(place.X, place.Y)] = new Look(new(new HexShorePicture(), new(190, 144), new(0, -30)));
    }

    /// Draws the map of the Mystery Island in its current state. Changes since the player last saw it are animated.
    public void Refresh()
    {
        if (Data is not { } map) return;
        var now = StatesOf(map);
        // This overwrites the stored state at once, so the differences are available only to this
        // call. A second Refresh without new progress finds none.
        var before = lastSeenState.Exchange(island.CurrentCycleEnd, shown.Difficulty, now);
        // A new map has drawn nothing yet, even if the state from before a battle is still stored,
        // so both conditions are needed.
        if (before is null || drawn != (island.CurrentCycleEnd, shown.Difficulty))
        {
            drawn = (island.CurrentCycleEnd, shown.Difficulty);
            tiles.Clear();
            changes.Clear();
            // Clearing the tiles has removed the highlight, too. Without this, Update would
            // consider it still there and not draw it again.
            lit = null;
            // Paints the old state if there is one, so that the animations below start from what
            // the player remembers. Land without an entry gets the default state: out of reach and
            // not won.
            foreach (var place in map.Land.Keys) Draw(place, (before ?? now).GetValueOrDefault(place));
        }
        if (before is not null) Show([.. map.Land.Keys.Where(place => now.GetValueOrDefault(place) != before.GetValueOrDefault(place))], now, before);
    }

    public void OnEnter(Pointer pointer) => isUnderMouse = true;
    public void OnExit() => isUnderMouse = false;

    public void Update()
    {
        // Comes before the early return below, since animations must go on while the mouse rests.
        ShowChanges();
        var cell = tiles.CellAt(this.WorldAt(touchDispatcher.Mouse));
        // Land without tile data isn't highlighted. The layer is part of the cell, so the old
        // highlight can be compared and removed directly.
        Cell? wanted = isUnderMouse && Data?.GetTileData(new(cell.X, cell.Y)) is not null ? new(cell.X, cell.Y, Light) : null;
        if (wanted == lit) return;
        if (lit is { } old) tiles[old] = null;
        if (wanted is { } found) tiles[found] = new Look(new(new ConqueredHexPicture(), HexTileShape.Size));
        lit = wanted;
    }

    /// <summary>
    /// The event is raised for whatever cell was hit, even one without tile data, so listeners have
    /// to look the position up.
    /// </summary>
    protected override void OnCreate() => button.Clicked += () =>
    {
        var cell = tiles.CellAt(this.WorldAt(touchDispatcher.Point));
        OnTileClicked?.Invoke(new(cell.X, cell.Y));
    };

    /// The visible state of each tile on the map of the Mystery Island. Badges for bosses and towers are ignored, since these have their own pictures.
    Dictionary<GridPosition, HexTileState> StatesOf(VazovidiMapData map)
    {
        island.GetTileOverlays(overlays, map);
        // A tile whose only overlays are such badges gets no entry, and so counts as out of reach.
        return overlays.Where(overlay => overlay.Overlay is not (TileOverlayType.BossBadge or TileOverlayType.TowerBadge))
            .GroupBy(overlay => overlay.Place, overlay => overlay.Overlay)
            .ToDictionary(tile => tile.Key,
                tile => new HexTileState(tile.Contains(TileOverlayType.StartBadge) ? TileOverlayType.StartBadge : tile.First(),
                    island.IsTileCompleted(tile.Key)));
    }

    /// <summary>
    /// Repaints one tile in the given state, for Refresh and for Reveal during an animation. Needs
    /// loaded data, and a place that is part of the land.
    /// </summary>
    void Draw(GridPosition place, HexTileState state)
    {
        var (tile, ground) = (Data!.GetTileData(place), Data.Land[place]);
        // These two layers aren't filled in every case below, so an old ring or pin would stay if
        // they weren't emptied first.
        foreach (var layer in (int[])[Marks, Things]) tiles[new(place.X, place.Y, layer)] = null;
        Put(place, Ground, new HexTilePicture(ground, IsAhead: !state.IsOpen), HexTileShape.Size);
        if (Mark(state.Mark) is { } mark) Put(place, Marks, mark, HexTileShape.Size);

        // The first match wins, so the order is a ranking. A defeated boss keeps his figure
        // instead of getting a tick, a completed tile shows its tick instead of its prize, and a
        // tower is never covered by the battle pin.
        if (place == Data.StartTile) Put(place, Things, Prop("tent", .55f));
        else if (tile is { IsBossStage: true, Stage: { } stage }) Boss(place, stage);
        else if (state.IsWon) Put(place, Things, new IconPicture("tick"), new(38, 38));
        else if (tile is { IsRulesStage: true }) Put(place, Things, Prop("watchtower", .42f));
        else if (state.Mark == TileOverlayType.Available) Put(place, Things, new HexPinPicture("battle", 0x3FA0F0), new(68, 82), new(0, 32));
        else if (PrizeAt(place) is { } reward) DrawPrize(place, reward);
        else if (tile is null) Put(place, Things, Wilderness(HexGroundStyle.All[$"{ground}"]));
    }

    /// <summary>
    /// Other overlays draw no ring, but their tiles still count as open, because
    /// HexTileState.IsOpen only checks for null.
    /// </summary>
    static StaticSprite? Mark(TileOverlayType? mark) => mark switch
    {
        TileOverlayType.Completed => new ConqueredHexPicture(),
        TileOverlayType.StartBadge => new ReachableHexPicture(start),
        TileOverlayType.BossAvailable => new ReachableHexPicture(boss),
        TileOverlayType.RewardAvailable => new ReachableHexPicture(prize),
        TileOverlayType.Available => new ReachableHexPicture(open),
        _ => null,
    };

    void DrawPrize(GridPosition place, PlayerReward reward)
    {
        var (picture, scale) = VazovidiRewardTile.Looks.Of(reward, shown.Difficulty);
        Put(place, Things, picture, new(ThingSize * scale), new(0, 7));
    }

    /// Shows a boss on his tile. Large, since his battle gives special rewards.
    void Boss(GridPosition place, Stages.VazovidiStageData stage)
    {
        // The figure comes from the data for Normal whatever difficulty is shown. Without that
        // data, the tile stays without a figure.
        if (stage.GetBossData(SagaDifficulty.Normal) is not { } data) return;
        // The picture is 138 high and moved by 47, so its lower edge is 22 below the centre of the
        // tile.
        Put(place, Things, new FigurePicture(data.CharClass, BossHeight, IsAway: false),
            new(BossHeight * 2.4f, BossHeight * 1.5f), new(0, BossHeight * .75f - 22));
    }

    /// A random prop for tiles that can't be entered, such as rocks, trees or ice.
    static RandomTileBase Wilderness(HexGroundStyle ground) => new([.. ground.Props.Select(name => Prop(name, ground.Zoom, ground.Tones))]);

    /// <summary>
    /// The offset puts the lower edge 20 below the centre of the tile for any height: a picture 100
    /// high is moved by 30.
    /// </summary>
    static Look Prop(string name, float zoom, Dictionary<string, RgbColor>? colors = null)
    {
        var picture = new PropPicture(name, zoom, colors);
        return new(new(picture, picture.Size, new(0, picture.Size.Y / 2 - 20)));
    }

    void Put(GridPosition place, int layer, StaticSprite picture, Vector2 size, Vector2 offset = default)
        => Put(place, layer, new Look(new(picture, size, offset)));
    void Put(GridPosition place, int layer, ITile tile) => tiles[new(place.X, place.Y, layer)] = tile;

    /// <summary>
    /// Depends on the difficulty that is shown. Null if nothing is loaded, or if the place has no
    /// tile data or no reward.
    /// </summary>
    PlayerReward? PrizeAt(GridPosition place) => Data?.GetTileData(place)?.RewardPerDifficulty[shown.Difficulty];

    sealed class Look(TileLook look) : ITile
    {
        TileLook ITile.Look(Cell cell) => look;
    }
}
