namespace Infrastructure.Device;

/// Events and settings of the program as a whole. The window raises them.
public sealed class Application
{
    /// Raised with true when the game is no longer visible, and with false when it is again.
    public event Action<bool>? Paused;
    public event Action<bool>? FocusChanged;

    /// Raised before the program ends, while all services still exist.
    public event Action? Quitting;
    public event Action<MemoryPressureLevel>? MemoryPressureChanged;

    public bool IsPaused { get; private set; }
    public bool HasFocus { get; private set; } = true;
    public MemoryPressureLevel MemoryPressure { get; private set; }

    /// True if the program ends after this frame.
    public bool IsQuitting { get; private set; }

    /// The highest number of frames per second.
    public int FrameRate { get; set; } = 60;

    /// Whether the player wants full screen. The window follows it.
    public bool IsFullScreen { get; set; }

    /// Asked when the player wants to quit. The first that returns false keeps the game open.
    public List<Func<bool>> QuitConditions { get; } = [];

    public void Quit() => IsQuitting = true;

    /// Quits the game unless one of the QuitConditions prevents it, for example because of a running battle. Only for the player's own wish to quit; if the
    /// system demands it, the game can't refuse.
    public void AskToQuit()
    {
        if (QuitConditions.TrueForAll(mayQuit => mayQuit())) Quit();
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

    public void SetMemoryPressure(MemoryPressureLevel pressure)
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
