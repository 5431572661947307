using System.Numerics;
using Game.Battles.Hud;
using Game.Battles.Map;
using Game.Battles.States;
using Infrastructure.Wiring;
using static Game.Battles.Map.BattleTileHighlightType;

namespace Game.Battles.Board;

/// Finds tiles by name for automated tests, since the board has no buttons: "hero" (can act), "target" (an enemy in range) and "step" (the reachable tile
/// nearest to an enemy).
public static class RemoteControlTileLocator
{
    public static Vector2? Find(Container battle, string name)
    {
        if (name is not ("hero" or "target" or "step")) return null;
        var (map, state) = (battle.Get<IBattleMapManager>(), battle.Get<IBattleState>());
        return battle.Get<BattleUIState>().HighlightPerTile
            .Where(tile => (name, tile.Value) is ("hero", SelectActingCharacter)
                or ("target", PossibleHarmfulAbility or InstantHarmfulAbility) or ("step", PossibleMovement))
            .OrderBy(tile => state.EnemyActingCharacters.Min(enemy => IBattleMapManager.GetAirDistance(map.GetCharacterPositions(enemy).Origin, tile.Key)))
            .Select(tile => (Vector2?)battle.Get<BattleMapVisuals>().PointOf(tile.Key))
            .FirstOrDefault();
    }
}
