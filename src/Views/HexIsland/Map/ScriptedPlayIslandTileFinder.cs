using System.Numerics;
using Engine;
using Engine.Platform;

namespace Game.HexIsland.Map;

/// Finds the next tile to click on the Mystery Island when the game is controlled by a script, since the map has no buttons: the start tile, then a battle
/// without special rules.
public static class ScriptedPlayIslandTileFinder
{
    public static Vector2? Find(GameContext game)
    {
        if (game.Scene.Root.GetAll<VazovidiMap>(includeInactive: false).FirstOrDefault() is not { IsChanging: false, Data: { } mapData } map) return null;
        var island = game.Services.Get<IVazovidiManager>();
        var next = island.IsTileCompleted(mapData.StartTile)
            ? mapData.TileDatas.FirstOrDefault(tile => tile is { IsStageTile: true, IsRulesStage: false, IsBossStage: false }
                && island.IsTileAvailable(tile.Position, isTileReplayable: false))?.Position
            : mapData.StartTile;
        return next is { } place && map.PointAt(map.GetTileWorldPosition(place)) is var point && game.StageInspector.ObjectAt(point) == map.Object
            ? point : null;
    }
}
