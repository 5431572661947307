using Infrastructure.Logging;

namespace Game.Guilds.Joining;

/// Lets one guild operation, such as joining, run at a time. Others can't be started meanwhile.
public interface IGuildInteractionManager
{
    event Action? OnAllowGuildInteractionsChanged;

    /// False while a guild operation is running. Prefer Begin, which also resets it after an exception.
    bool AllowGuildInteractions { get; set; }

    /// Begins a guild operation, such as joining, which ends when the returned object is disposed. Null if another one is running.
    IDisposable? Begin();
}

public sealed class GuildInteractionManager : IGuildInteractionManager
{
    public event Action? OnAllowGuildInteractionsChanged;

    public bool AllowGuildInteractions
    {
        get;
        set
        {
            if (field == value)
                VududuzLogger.LogError("Setting isAllowedGuildInteractions to the same value, are you doing an operation while not allowed?");
            field = value;
            OnAllowGuildInteractionsChanged?.Invoke();
        }
    } = true;

    public IDisposable? Begin()
    {
        if (!AllowGuildInteractions) return null;
        AllowGuildInteractions = false;
        return new Operation(this);
    }

    sealed class Operation(GuildInteractionManager manager) : IDisposable
    {
        public void Dispose()
        {
            if (!manager.AllowGuildInteractions) manager.AllowGuildInteractions = true;
        }
    }
}
