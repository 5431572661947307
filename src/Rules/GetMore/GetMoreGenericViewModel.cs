using Game.Currencies;
using Game.Rewards;

namespace Game.GetMore;

/// Something that the player needs more of. If Title is empty, no dialog opens, only a menu of the ways to get it.
public sealed record GetMoreGenericViewModel(GetMoreType Type, string Title, string Description, IReadOnlyList<GetMoreSourceType> Sources)
{
    /// Which one the player needs, if there are several: see GetMoreType.
    public object? Subject { get; init; }

    /// The picture, if MainSprite is null.
    public PlayerReward? AsReward { get; init; }
    public string? MainSprite { get; init; }

    /// What the dialog's own top bar counts on its left side. Null if the dialog has none.
    public IReadOnlyList<TopPanelCurrency>? TopPanelCurrencies { get; init; }

    /// Whether a reward gives what the player needs.
    public Func<PlayerReward, bool> IsMatchingReward { get; init; } = _ => false;

    public long AmountOwned { get; init; }
    public int AmountNeeded { get; init; }
    public int MissingAmount => (int)Math.Max(0, AmountNeeded - AmountOwned);
    public bool IsInsufficientFunds { get; init; }

    public string AnalyticsTypeName { get => field ?? $"{Type}"; init; }
}
