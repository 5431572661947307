/*
 * Reports energy gains, spending and refill offers to analytics, and keeps balances and the PVE
 * cap there as properties. NamesOf supplies the event name of each energy type and, where there is
 * one, the name of its balance property. ToAnalyticsString overrides some of these event names, so
 * the same type can appear under different names in different events.
 */
using Game.Analytics;
using static Game.Players.Energy.IPlayerEnergyManager;

namespace Game.Players.Energy;

public static class EnergyAnalytics
{
    extension(IAnalyticsManager analytics)
    {
        // Sends the event and then updates the balance property. Missing details are replaced by
        // the source.
        public void ReportEnergyGained(int amount, EnergyType energyType, string? source, long currBalance, string? sourceDetails)
        {
            analytics.Report("EnergyGained", ("GameSource", source), ("SourceDetails", sourceDetails ?? source),
                ("EnergyType", NamesOf(energyType).InEvents), ("Amount", amount));
            analytics.UpdateCurrEnergyBalance(energyType, currBalance);
        }

        // Looks up the event name and passes it to the overload below. The balance property stays
        // as it is, so callers update it separately.
        public void ReportEnergySpent(EnergyType energyType, int energySpent, int remainingBalance, string source) =>
            analytics.ReportEnergySpent(NamesOf(energyType).InEvents, energySpent, remainingBalance, source);

        // Sends the given name unchanged, so it has to match the names in NamesOf for events to be
        // grouped together.
        public void ReportEnergySpent(string energyType, int energySpent, int remainingBalance, string source) =>
            analytics.Report("EnergySpent", ("EnergyType", energyType), ("Amount", energySpent), ("AmountRemained", remainingBalance), ("GameSource", source));

        // Takes its name from ToAnalyticsString: Guild is "GuildKeys" here, but "GuildKey" in the
        // events for gained and spent energy.
        public void ReportGetMoreEnergy(EnergyType energyType, string suggestionClicked,
            bool adAvailable, int refillsAmount, bool isInsufficientFunds, int amountOwned) =>
            analytics.Report("GetMoreEnergy", ("Type", energyType.ToAnalyticsString()), ("SuggestionClicked", suggestionClicked), ("AdAvailable", adAvailable),
                ("RefillsAmount", refillsAmount), ("InsufficientFunds", isInsufficientFunds), ("AmountOwned", amountOwned));

        public void UpdateCurrEnergyBalance(EnergyType energyType, long currBalance)
        {
            // Train has no balance property and is skipped.
            if (NamesOf(energyType).OfBalance is { } name) analytics.SetSuperProperty(name, currBalance);
        }

        public void UpdateCurrEnergyCap(EnergyType energyType, long currCap)
        {
            // Caps of types other than PVE are ignored.
            if (energyType == EnergyType.PVE) analytics.SetProfileProperty("PlayerEnergyCap", currCap);
        }
    }

    /// The name of the energy type in analytics events.
    public static string ToAnalyticsString(this EnergyType type) => type switch
    {
        EnergyType.Train => "Train",
        EnergyType.Guild => "GuildKeys",
        EnergyType.GuildWeeklyRaid => "GuildWeeklyRaidKeys",
        _ => NamesOf(type).InEvents,
    };

    /// <summary>
    /// Throws for undefined types, so a new energy type needs a row here before anything about it
    /// can be reported.
    /// </summary>
    static (string InEvents, string? OfBalance) NamesOf(EnergyType energyType) => energyType switch
    {
        EnergyType.PVE => ("Energy", "CurrEnergy"),
        EnergyType.Train => ("Dummies", null),
        EnergyType.RuzOriArena => ("ArenaTickets", "CurrArenaTickets"),
        EnergyType.Guild => ("GuildKey", "CurrGuildEnergy"),
        EnergyType.PhantomCrystal => ("PhantomCrystals", "CurrPhantomTokens"),
        EnergyType.GuildWeeklyRaid => ("GuildWeeklyRaidKey", "CurrGuildWeeklyRaidEnergy"),
        EnergyType.TowersArena => ("TowersArenaTickets", "CurrTowersArenaTickets"),
        _ => throw new ArgumentOutOfRangeException(nameof(energyType)),
    };
}
