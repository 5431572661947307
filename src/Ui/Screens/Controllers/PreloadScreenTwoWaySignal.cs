namespace Game.Screens.Controllers;

/// Somebody will need this scene soon. Its controller, if there is one, answers with the work.
public sealed class PreloadScreenTwoWaySignal(string sceneName)
{
    public string SceneName => sceneName;
    public Task Preloaded { get; set; } = Task.CompletedTask;
}
