using Game.Currencies;
using Game.Rewards;

namespace Game.GetMore;

/// The content of the dialog that shows where to get more of something. If Title is empty, a menu with the sources opens instead.
public sealed record GetMoreGenericViewModel(GetMoreType Type, string Title, string Description, IReadOnlyList<GetMoreSourceType> Sources)
{
    /// The specific item that the player wants, if there are several of the type. GetMoreType documents what kind of object this is.
    public object? Subject { get; init; }

    /// The item, currency or character that the player needs more of, as a reward. The dialog shows its icon if MainSprite is null.
    public PlayerReward? AsReward { get; init; }
    public string? MainSprite { get; init; }

    /// The currencies on the left side of the dialog's own top bar. Null if it has none.
    public IReadOnlyList<TopPanelCurrency>? TopPanelCurrencies { get; init; }

    /// Tells whether a reward contains the item that the player wants more of.
    public Func<PlayerReward, bool> IsMatchingReward { get; init; } = _ => false;

    public long AmountOwned { get; init; }
    public int AmountNeeded { get; init; }
    public int MissingAmount => (int)Math.Max(0, AmountNeeded - AmountOwned);
    public bool IsInsufficientFunds { get; init; }

    public string AnalyticsTypeName { get => field ?? $"{Type}"; init; }
}
