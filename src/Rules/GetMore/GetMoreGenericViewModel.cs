using Game.Rewards;

namespace Game.GetMore;

/// Something that the player wants more of. One without a title is asked for among the ways of a menu.
public sealed record GetMoreGenericViewModel(GetMoreType Type, string Title, string Description, IReadOnlyList<GetMoreSourceType> Sources)
{
    /// Which one it is, where there are several: see GetMoreType.
    public object? Subject { get; init; }

    /// Its picture, unless it has an icon.
    public PlayerReward? AsReward { get; init; }
    public string? MainSprite { get; init; }

    /// Whether a reward brings it.
    public Func<PlayerReward, bool> IsMatchingReward { get; init; } = _ => false;

    public long AmountOwned { get; init; }
    public int AmountNeeded { get; init; }
    public int MissingAmount => (int)Math.Max(0, AmountNeeded - AmountOwned);
    public bool IsInsufficientFunds { get; init; }

    public string AnalyticsTypeName { get => field ?? $"{Type}"; init; }
}
