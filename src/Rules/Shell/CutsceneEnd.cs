namespace Game.Shell;

/// Where a cutscene that has played in this scene leads: on to another, back to what lies below, or nowhere.
public sealed record CutsceneEnd(string cutsceneName, string sceneName)
{
    public string? SceneToMoveTo { get; init; }
    public GameSceneLoadMode SceneLoadMode { get; init; }
    public bool backToMapOnFinish { get; init; }
}
