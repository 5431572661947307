using System.Numerics;
using Engine;
using Engine.Platform;
using Game.Battles.Board;
using Game.Battles.Hud;
using Game.Battles.Map;
using Game.Battles.States;
using Game.Shell;
using Infrastructure.Device;
using static Game.Battles.Map.BattleTileHighlightType;

/// The board has no buttons. On it are "hero" (one who can act), "target" (an enemy in reach) and "step" (the tile nearest to an enemy),
/// and "hand" is wherever a lesson's hand points.
sealed class RemoteGame(Host game, MovedClock clock) : IRemoteGame
{
    public bool IsReady => game.Services.TryGet<Scenes>()?.Active is not null && !game.Services.Get<ILoadingProgressOverlay>().IsDisplaying() && !game.Touches.IsLocked;

    public string Folder => VududuzAndroidUtils.FilesDirPath;

    public void MoveClock(TimeSpan way) => clock.Ahead += way;

    public Vector2? FindLandmark(string name)
    {
        if (!IsReady || name is not ("hero" or "target" or "step" or "hand")) return null;
        if (game.Services.Get<Scenes>().Find(IGameSceneManager.BATTLE_SCENE)?.Services is not { } battle) return null;
        if (name == "hand") return battle.Get<BattleMapVisuals>().tutorialHandContainer.hand is { IsOn: true } hand ? hand.PointAt(hand.WorldPosition) : null;
        var (map, state) = (battle.Get<IBattleMapManager>(), battle.Get<IBattleState>());
        return battle.Get<BattleUIState>().HighlightPerTile
            .Where(tile => (name, tile.Value) is ("hero", SelectActingCharacter) or ("target", PossibleHarmfulAbility or InstantHarmfulAbility) or ("step", PossibleMovement))
            .OrderBy(tile => state.EnemyActingCharacters.Min(enemy => IBattleMapManager.GetAirDistance(map.GetCharacterPositions(enemy).Origin, tile.Key)))
            .Select(tile => (Vector2?)battle.Get<BattleMapVisuals>().PointOf(tile.Key))
            .FirstOrDefault();
    }
}
