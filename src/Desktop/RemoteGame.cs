/*
 * Lets a remote driver find things to tap and shift the game's time; landmarks are null until a
 * scene is active, loading is over and touches are unlocked.
 */
using System.Numerics;
using Engine;
using Engine.Platform;
using Game.Battles.Board;
using Game.Shell;
using Game.Tutorials;
using Infrastructure.Device;

/// Beside the landmarks of the board there is "hand", wherever one points.
sealed class RemoteGame(Host game, MovedClock clock) : IRemoteGame
{
    public bool IsReady => game.Services.TryGet<Scenes>()?.Active is not null && !game.Services.Get<ILoadingProgressOverlay>().IsDisplaying() && !game.Touches.IsLocked;

    public string Folder => VududuzAndroidUtils.FilesDirPath;

    /// <summary>
    /// Adds to earlier moves: two calls with one hour each put the clock two hours ahead.
    /// </summary>
    public void MoveClock(TimeSpan way) => clock.Ahead += way;

    public Vector2? FindLandmark(string name)
    {
        if (!IsReady) return null;
        if (name == "hand") return PointingHands.Find(game);
        return game.Services.Get<Scenes>().Find(IGameSceneManager.BATTLE_SCENE)?.Services is { } battle ? Landmarks.Find(battle, name) : null;
    }
}
