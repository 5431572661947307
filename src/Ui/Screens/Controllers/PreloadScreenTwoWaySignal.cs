namespace Game.Screens.Controllers;

/// Requests that a screen is preloaded. Its controller, if there is one, sets Preloaded to the running task.
public sealed class PreloadScreenTwoWaySignal(string sceneName)
{
    public string SceneName => sceneName;
    public Task Preloaded { get; set; } = Task.CompletedTask;
}
