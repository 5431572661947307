namespace Game.Screens;

/// Represents the loading of a screen. Disposing it calls `end`.
sealed class ScreenShowScope(Action end) : IDisposable
{
    public void Dispose() => end();
}
