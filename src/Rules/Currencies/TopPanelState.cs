namespace Game.Currencies;

/// What the top bar shows: the currencies on its left side, and those that end in the right corner. Both lists go from left to right.
public sealed record TopPanelState(IReadOnlyList<TopPanelCurrency> LtrPanel, IReadOnlyList<TopPanelCurrency> RtlPanel)
{
    /// The currencies that a battle can cost. If a screen names one of them, the one that its battle needs is shown instead.
    public static readonly IReadOnlyList<TopPanelCurrency> BATTLE_CURRENCIES =
    [
        TopPanelCurrency.Energy, TopPanelCurrency.RuzOriArenaTickets, TopPanelCurrency.TrainDummies, TopPanelCurrency.GuildEnergy,
        TopPanelCurrency.GuildWeeklyRaidEnergy, TopPanelCurrency.PhantomCrystals, TopPanelCurrency.VazovidiMapScrolls,
        TopPanelCurrency.VazovidiBossKeys, TopPanelCurrency.SeasonalBossBattleCurrency,
    ];

    public static TopPanelState Empty { get; } = new([], []);

    /// True if the sign of the experience boost stands behind the left bars.
    public bool ShowXpBoost { get; init; }
    public bool IsEnergyTypeDynamic { get; init; } = true;

    /// True on maps: then the way back is in the window's corner, with a home button beside it.
    public bool HasHomeButton { get; init; }

    public bool LtrShouldHidePlusSign { get; init; }
    public bool RtlShouldHidePlusSign { get; init; }

    /// True if every bar stands by itself, even if it belongs to a group with one plus.
    public bool LtrShouldIgnoreGroups { get; init; }
    public bool RtlShouldIgnoreGroups { get; init; }

    /// Shows the plus even if it should be hidden.
    public bool LtrShouldForceInteractive { get; init; }
    public bool RtlShouldForceInteractive { get; init; }

    /// Replaces the first battle currency by the desired one, if possible on the right side, and removes the others.
    public TopPanelState ReplaceDynamicBattleCurrencyIfNeeded(TopPanelCurrency? desired)
    {
        if (desired is not { } wanted || !IsEnergyTypeDynamic) return this;
        var isOnRight = RtlPanel.Any(IsUndesired);
        return this with { LtrPanel = Replace(LtrPanel, takesIt: !isOnRight), RtlPanel = Replace(RtlPanel, takesIt: isOnRight) };

        bool IsUndesired(TopPanelCurrency currency) => currency != wanted && BATTLE_CURRENCIES.Contains(currency);

        TopPanelCurrency[] Replace(IEnumerable<TopPanelCurrency> side, bool takesIt)
            => [.. side.Where(currency => takesIt || !IsUndesired(currency)).Select(currency => IsUndesired(currency) ? wanted : currency).Distinct()];
    }
}
