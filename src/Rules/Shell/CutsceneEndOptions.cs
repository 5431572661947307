namespace Game.Shell;

/// What happens when a cutscene ends: the game loads another scene, returns to the map, or does nothing.
public sealed record CutsceneEndOptions(string cutsceneName, string sceneName)
{
    public string? SceneToMoveTo { get; init; }
    public GameSceneLoadMode SceneLoadMode { get; init; }
    public bool backToMapOnFinish { get; init; }
}
