/*
 * Answers a remote driver's questions about the running game: where a named thing is, which sounds
 * began, and whether input is possible now. The constructor subscribes to the mixer, so sounds
 * gather in a list until the driver takes them. Positions are looked up at the time of the call,
 * and are null while the game isn't ready.
 */
using System.Numerics;
using Engine;
using Engine.Audio;
using Engine.Platform;
using Game.Battles.Board;
using Game.Explore.Hud;
using Game.HexIsland.Map;
using Game.Shell;
using Game.Tutorials;
using Game.Widgets.Audio;
using Infrastructure.Device;

/// Lets the remote control tap things by name: tiles and fighters on the board, "hand" for what the guiding hand points at, "tile" for the next tile of the
/// island.
sealed class RemoteControlAdapter : IRemoteControlAdapter
{
    readonly GameContext game;
    readonly OffsetClock clock;
    readonly List<Sound> playedSounds = [];

    public RemoteControlAdapter(GameContext game, OffsetClock clock, Mixer mixer)
    {
        (this.game, this.clock) = (game, clock);
        mixer.Began += playedSounds.Add;
    }

    public bool IsReady => game.Services.TryGet<Scenes>()?.Active is not null
        && !game.Services.Get<ILoadingProgressOverlay>().IsDisplaying() && !game.Touches.IsLocked;

    public string Folder => VududuzAndroidUtils.FilesDirPath;

    public Vector2? NextStepDirection => IsReady ? game.Scene.Root.GetAll<ExploreQuestArrow>(includeInactive: false).FirstOrDefault()?.NextStep : null;

    public void MoveClock(TimeSpan offset) => clock.Offset += offset;

    public IEnumerable<string> TakePlayedSounds()
    {
        // The names go into an array before the list is cleared, since a lazy query would run too
        // late and find nothing. A sound that the library lacks yields a null key, hence
        // "unnamed".
        string[] names = [.. playedSounds.Select(sound => SoundsLibraryObject.All.FirstOrDefault(known => known.Value == sound).Key ?? "unnamed")];
        playedSounds.Clear();
        return names;
    }

    public Vector2? FindLandmark(string name)
    {
        if (!IsReady) return null;
        if (name == "hand") return TutorialHandTargetFinder.Find(game);
        if (name == "tile") return ScriptedPlayIslandTileFinder.Find(game);
        // Other names need the battle scene; without it the result is null.
        return game.Services.Get<Scenes>().Find(IGameSceneManager.BATTLE_SCENE)?.Services is { } battle ? RemoteControlTileLocator.Find(battle, name) : null;
    }
}
