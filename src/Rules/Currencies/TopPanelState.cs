namespace Game.Currencies;

/// The currencies that the top bar shows on its left and right side. Both lists are ordered from left to right.
public sealed record TopPanelState(IReadOnlyList<TopPanelCurrency> LtrPanel, IReadOnlyList<TopPanelCurrency> RtlPanel)
{
    /// The currencies that battles can cost. If a screen lists one of them, the one that its battle needs is shown instead.
    public static readonly IReadOnlyList<TopPanelCurrency> BATTLE_CURRENCIES =
    [
        TopPanelCurrency.Energy, TopPanelCurrency.RuzOriArenaTickets, TopPanelCurrency.TrainDummies, TopPanelCurrency.GuildEnergy,
        TopPanelCurrency.GuildWeeklyRaidEnergy, TopPanelCurrency.PhantomCrystals, TopPanelCurrency.VazovidiMapScrolls,
        TopPanelCurrency.VazovidiBossKeys, TopPanelCurrency.SeasonalBossBattleCurrency,
    ];

    public static TopPanelState Empty { get; } = new([], []);

    /// True to show the icon of an active experience boost after the currencies on the left side of the top bar.
    public bool ShowXpBoost { get; init; }
    public bool IsEnergyTypeDynamic { get; init; } = true;

    /// True for maps, such as that of the Mystery Island. The back button is then in the window's corner, with a home button beside it.
    public bool HasHomeButton { get; init; }

    public bool LtrShouldHidePlusSign { get; init; }
    public bool RtlShouldHidePlusSign { get; init; }

    /// True to show each currency on the left side of the top bar separately, even if it belongs to a group with a shared plus button.
    public bool LtrShouldIgnoreGroups { get; init; }
    public bool RtlShouldIgnoreGroups { get; init; }

    /// True to show the plus buttons on the left side of the top bar even where they are usually hidden.
    public bool LtrShouldForceInteractive { get; init; }
    public bool RtlShouldForceInteractive { get; init; }

    /// Replaces the currencies with which battles are paid in the top bar, such as energy, by the desired one. It is shown on the right side if one of the
    /// replaced currencies was there, otherwise on the left. Null changes nothing.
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
