namespace Game.Currencies;

/// What the top bar shows: the currencies that begin beside the way back and those that end in the right corner, both as they are read.
public sealed record TopPanelState(IReadOnlyList<TopPanelCurrency> LtrPanel, IReadOnlyList<TopPanelCurrency> RtlPanel)
{
    /// What a battle can cost. A screen that names one of them shows the one that its battle needs.
    public static readonly IReadOnlyList<TopPanelCurrency> BATTLE_CURRENCIES =
    [
        TopPanelCurrency.Energy, TopPanelCurrency.RuzOriArenaTickets, TopPanelCurrency.TrainDummies, TopPanelCurrency.GuildEnergy,
        TopPanelCurrency.GuildWeeklyRaidEnergy, TopPanelCurrency.PhantomCrystals, TopPanelCurrency.VazovidiMapScrolls,
        TopPanelCurrency.VazovidiBossKeys, TopPanelCurrency.SeasonalBossBattleCurrency,
    ];

    public static TopPanelState Empty { get; } = new([], []);

    /// The sign of the experience boost follows the left bars.
    public bool ShowXpBoost { get; init; }
    public bool IsEnergyTypeDynamic { get; init; } = true;

    /// Over a map, the way back is in the window's corner, and one home beside it.
    public bool HasHomeButton { get; init; }

    public bool LtrShouldHidePlusSign { get; init; }
    public bool RtlShouldHidePlusSign { get; init; }

    /// Every bar stands by itself, also those that would share a plus.
    public bool LtrShouldIgnoreGroups { get; init; }
    public bool RtlShouldIgnoreGroups { get; init; }

    /// Stronger than the wish to hide the plus.
    public bool LtrShouldForceInteractive { get; init; }
    public bool RtlShouldForceInteractive { get; init; }

    /// The desired one takes the place of the first battle currency, on the right if there is one, and the others go.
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
