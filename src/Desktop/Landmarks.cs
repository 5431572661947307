using System.Numerics;
using Engine;
using Engine.Platform;
using Engine.Typography;
using Game.Battles;
using Game.Battles.Board;
using Game.Battles.Hud;
using Game.Battles.Map;
using Game.Shell;
using static Game.Battles.Map.BattleTileHighlightType;

/// Tells whoever plays by remote what there is to click: the words on a button, or on the board "hero" (one who can act),
/// "target" (an enemy in reach) and "step" (the tile nearest to an enemy).
sealed class Landmarks(Host game)
{
    public bool IsPlayable => game.Services.TryGet<Scenes>()?.Main is not null && !game.Services.Get<ILoadingProgressOverlay>().IsDisplaying() && !game.Touches.IsLocked;

    /// On the stage; none where it isn't seen.
    public Vector2? Find(string name)
    {
        if (!IsPlayable) return null;
        var label = game.Scene.Root.GetAll<Label>(includeInactive: false).LastOrDefault(label => label.Text.Replace('\n', ' ') == name);
        return label?.PointAt(label.GetCenterWorldPoint()) ?? FindOnBoard(name);
    }

    Vector2? FindOnBoard(string name)
    {
        if (game.Services.Get<Scenes>().Find(IGameSceneManager.BATTLE_SCENE)?.Services is not { } battle) return null;
        var (map, state) = (battle.Get<IBattleMapManager>(), battle.Get<IBattleState>());
        return battle.Get<BattleUIState>().HighlightPerTile
            .Where(tile => (name, tile.Value) is ("hero", SelectActingCharacter) or ("target", PossibleHarmfulAbility or InstantHarmfulAbility) or ("step", PossibleMovement))
            .OrderBy(tile => state.EnemyActingCharacters.Min(enemy => IBattleMapManager.GetAirDistance(map.GetCharacterPositions(enemy).Origin, tile.Key)))
            .Select(tile => (Vector2?)battle.Get<BattleMapVisuals>().PointOf(tile.Key))
            .FirstOrDefault();
    }
}
