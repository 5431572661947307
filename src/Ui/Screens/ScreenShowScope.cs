namespace Game.Screens;

/// As long as a screen is being loaded.
sealed class ScreenShowScope(Action end) : IDisposable
{
    public void Dispose() => end();
}
