namespace Infrastructure.Device;

/// What happens to the program as a whole. Its window tells it.
public sealed class Application
{
    /// True when nobody can see the game any longer, false when the player is back.
    public event Action<bool>? Paused;
    public event Action<bool>? FocusChanged;

    /// The last moment in which all services still stand.
    public event Action? Quitting;
    public event Action<MemoryPressure>? MemoryPressureChanged;

    public bool IsPaused { get; private set; }
    public bool HasFocus { get; private set; } = true;
    public MemoryPressure MemoryPressure { get; private set; }

    /// After this frame the program ends.
    public bool IsQuitting { get; private set; }

    /// At most so many frames a second.
    public int FrameRate { get; set; } = 60;

    /// The player's wish. The window follows it.
    public bool IsFullScreen { get; set; }

    /// Has a word to say when the player wants to leave.
    public Func<bool>? MayQuit { get; set; }

    public void Quit() => IsQuitting = true;

    /// The player's wish, which unlike the system's can be questioned.
    public void AskToQuit()
    {
        if (MayQuit?.Invoke() != false) Quit();
    }

    public void Pause(bool isPaused)
    {
        if (IsPaused == isPaused) return;
        IsPaused = isPaused;
        Paused?.Invoke(isPaused);
    }

    public void Focus(bool hasFocus)
    {
        if (HasFocus == hasFocus) return;
        HasFocus = hasFocus;
        FocusChanged?.Invoke(hasFocus);
    }

    public void Press(MemoryPressure pressure)
    {
        if (MemoryPressure == pressure) return;
        MemoryPressure = pressure;
        MemoryPressureChanged?.Invoke(pressure);
    }

    public void End()
    {
        IsQuitting = true;
        Quitting?.Invoke();
    }
}
