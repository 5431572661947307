namespace Game.Summons.Reveal;

/// What the reveal will show as soon as it is known, and what the player may do then. Null where nobody comes.
public sealed record SummonRevealOptions(Task<SummonOutcome?> Coming)
{
    /// An egg lies there. Without it a hero is called.
    public DragonSummonBackgroundType? Nest { get; init; }

    /// Those who come by shards, by a fusion or as a prize can't be called again.
    public SummonAgain? Again { get; init; }

    /// Nobody is asked yet what others think of a hero.
    public bool HidesRatings { get; init; }

    /// The last guest has been seen, or the player has left.
    public Action? OnDismissed { get; init; }
}

/// The way to the next call, as long as there is one; its price as it is now, and what has become better meanwhile.
public sealed record SummonAgain(Action Call, Func<(string Icon, int Price, bool CanPay)> Price, Func<string?>? Hint = null, Func<bool>? IsOpen = null);
