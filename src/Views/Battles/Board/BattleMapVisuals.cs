using System.Numerics;
using Engine;
using Engine.Building;
using Engine.Drawing;
using Game.Art.Magic;
using Game.Avatars;
using Game.Battles.Automation;
using Game.Battles.Flow;
using Game.Battles.Map;
using Game.Battles.States;
using Game.Battles.Visuals;
using Game.Characters;
using Game.Tutorials;
using Game.Widgets.FloatingLabels;
using Infrastructure.Wiring;

namespace Game.Battles.Board;

/// Displays the battle as the rules report it. Contains no rules itself.
public sealed partial class BattleMapVisuals : Component, IBattleMapVisuals, IBattlePreloader, ILateUpdate
{
    /// The space around each board for the characters in the last row and for the HUD's buttons. marginsBeside is used if dragons are at the side of the
    /// board, and need space there.
    static readonly EdgeInsets margins = new(Left: 24, Top: 50, Right: 24, Bottom: 80), marginsBeside = new(Left: 24, Top: 62, Right: 24, Bottom: 20);
    const float FriendlyDragonRoom = 175, EnemyDragonRoom = 215, DragonRoomAside = 265;

    [Inject] readonly IHeroesMemoryPool heroesMemoryPool = null!;
    [Inject] readonly IFloatingLabelHeroWrapper floatingLabelHeroWrapper = null!;
    [Inject] BattleEngineUtils? battle;
    BoardLayout layout = null!;
    GridPosition shownTile;
    SceneObject? rocks;

    public required BattleCameraController CameraController { get; init; }
    public required SpriteGraphic backdrop { get; init; }
    public required BoardGround ground { get; init; }
    public required SceneObject props { get; init; }
    public required SceneObject characters { get; init; }
    public required EnvironmentEffectsManager weather { get; init; }
    public required TutorialHandContainer tutorialHandContainer { get; init; }

    public bool IsMapLoaded => layout is not null;

    /// The tile at which the tutorial hand points. Null if there is none.
    public GridPosition? TileOfHand => tutorialHandContainer is { hand.IsOn: true, Target: null } ? shownTile : null;

    IBattleState State => battle!.BattleState;

    /// Shows the map of a battle without characters.
    public void Show(BattleEngineUtils battle, Scenery scenery)
    {
        floatingLabelHeroWrapper.ReturnAllToPool();
        RemoveEverybody();
        this.battle = battle;
        var (info, map) = (battle.BattleInfo, battle.BattleMapManager.BattleMapData);
        layout = new(map);
        isPartyOutside = map.ShouldAnimateEntry;
        backdrop.Show(scenery.Landscape);
        ground.Show(layout, scenery);
        props.Clear().TileProps(layout, scenery);
        weather.UnloadAll();
        if (scenery.Weather is { } effects) weather.LoadEffect(effects.effectType);
        rocks = props.Child("Rocks");
        CameraController.Show(layout, margins with
        {
            Top = info.EnemyDragon is null ? margins.Top : EnemyDragonRoom,
            Bottom = info.FriendlyDragon is null ? margins.Bottom : FriendlyDragonRoom,
        }, info.FriendlyDragon is null && info.EnemyDragon is null ? marginsBeside : marginsBeside with { Left = DragonRoomAside });
        PlaceDragons();
    }

    /// Moves the dragons if a change of the window's size puts them at another side of the board.
    public void LateUpdate()
    {
        if (layout is not null && layout.HasRocksBeside != CameraController.HasDragonsBeside) PlaceDragons();
        foreach (var visuals in drawnCharacterObjects.Values) visuals.KeepBarOffFaces(drawnCharacterObjects.Values);
    }

    public Task Preload(IReadOnlyList<ICharacter> characters, CancellationToken token) => Task.WhenAll(
        ground.PreparePictures(), Object.Scene!.Pictures.Ready(backdrop.Picture!, backdrop.Object.Size)).WaitAsync(token);

    public GridPosition GetTilePosition(Vector2 point)
    {
        var place = ground.ToLocal(ground.WorldAt(point));
        var tile = layout.TileAt(place);
        var nearest = drawnCharacterObjects.Values.Where(visuals => visuals.Hero.IsAlive && visuals.Covers(place)).MinBy(visuals => visuals.Object.Position.Y);
        if (nearest is not null && battle!.BattleMapManager.Placements[nearest.Hero] is { } own)
            return own.Positions.MinBy(covered => IBattleMapManager.GetAirDistance(covered, tile));
        return tile;
    }

    void PlaceDragons()
    {
        layout.HasRocksBeside = CameraController.HasDragonsBeside;
        rocks!.Clear();
        var info = battle!.BattleInfo;
        if (info.FriendlyDragon is not null) rocks.DragonRocks(layout, isEnemy: false);
        if (info.EnemyDragon is not null) rocks.DragonRocks(layout, isEnemy: true);
        foreach (var (character, visuals) in drawnCharacterObjects)
        {
            if (!WatchesFromRock(character)) continue;
            (visuals.Object.Position, visuals.Object.Scale) = (PlaceOf(character, default), new(layout.DragonSize));
            UpdateLookAtDirections(character, battle.BattleMapManager.MapBounds);
        }
    }

    /// The position on the screen of the centre of a tile on the battle's board.
    public Vector2 PointOf(GridPosition tile) => ground.PointAt(ground.ToWorld(layout.Middle(tile)));

    public void DrawHighlight(GridPosition position, BattleTileHighlightType highlightType, int layer)
    {
        // In the rules, dragons are on tiles outside of the current board, which may belong to another wave.
        if (highlightType == BattleTileHighlightType.None || battle!.BattleMapManager.MapBounds.Contains(position))
            ground.SetHighlight(position, layer, highlightType);
    }

    public void ClearHighlight(GridPosition position, int layer) => DrawHighlight(position, BattleTileHighlightType.None, layer);

    public void ShowPrediction(ICharacter actor, ICharacter target, ActionPredictionResult? result)
        => drawnCharacterObjects[target].uiOverlay.ShowPrediction(result?.GetTargetResult(target), actor.ClassId.RelationTo(target.ClassId));

    public void ClearAllPredictions()
    {
        foreach (var visuals in drawnCharacterObjects.Values) visuals.uiOverlay.HidePrediction();
    }

    public void ShowTutorialHand(GridPosition position, HandPositions handPosition)
    {
        shownTile = position;
        tutorialHandContainer.ShowTutorialHandWorldPosition(ground.ToWorld(layout.Middle(position)), handPosition, BoardLayout.TileSize);
    }

    public void ShowTutorialHandWorldPosition(Vector2 position, HandPositions handPosition)
        => tutorialHandContainer.ShowTutorialHandWorldPosition(position, handPosition);
    public void HideTutorialHand() => tutorialHandContainer.HideTutorialHand();
    public void PulseTutorialHand() => tutorialHandContainer.hand.Pulse();
    public void SetupTutorialBlockingBg(Action onBgClicked, bool showHand)
        => tutorialHandContainer.SetupBlockingBg(onBgClicked, showHand, buttonTransform: null);

    /// Shows the battle's map immediately if the scene already has a battle.
    protected override void OnCreate()
    {
        if (battle is not null) Show(battle, Scenery.Of(battle.BattleInfo.StageData));
    }

    protected override void OnDestroy() => heroesMemoryPool.DespawnAllByTag(PoolTag);
}
