namespace Game.Summons.Reveal;

/// What a summon animation shows and offers afterwards. The task provides the result, or null if the summon has failed.
public sealed record SummonRevealOptions(Task<SummonOutcome?> Coming)
{
    /// The background for a dragon egg. Null for heroes.
    public DragonSummonBackgroundType? Nest { get; init; }

    /// Lets the player repeat the summon. Null for characters that came from shards, a fusion or a reward.
    public SummonAgain? Again { get; init; }

    /// True to hide what other players think of the heroes.
    public bool HidesRatings { get; init; }

    /// Called when the player has seen all summoned characters or has closed the screen.
    public Action? OnDismissed { get; init; }
}

/// Repeats a summon: its current price, a hint about improved chances, and whether it is still available.
public sealed record SummonAgain(Action Call, Func<(string Icon, int Price, bool CanPay)> Price, Func<string?>? Hint = null, Func<bool>? IsOpen = null);
