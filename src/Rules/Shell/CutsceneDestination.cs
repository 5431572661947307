namespace Game.Shell;

/// Where a cutscene that has played in this scene leads: on to another, back to what lies below, or nowhere.
public sealed record CutsceneDestination(string cutsceneName, string sceneName)
{
    public string? SceneToMoveTo { get; init; }
    public GameSceneLoadMode SceneLoadMode { get; init; }
    public bool backToMapOnFinish { get; init; }
}
