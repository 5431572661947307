/*
 * Names the currencies that pay for battles and maps them to energy types and item ids.
 * ToEnergyType is the base of the other two conversions: one searches it backwards, the other
 * falls back on it. Its null result also tells BattlePaymentService to check the player's amount
 * without taking it.
 */
using Game.Wording;
using Infrastructure.Enums;
using static Game.Players.Energy.IPlayerEnergyManager;
using static Game.Rewards.Items.ConsumableItemSystem;

namespace Game.Battles.Costs;

public enum BattleCurrencyType
{
    Energy = 0,
    RuzOriTickets = 1,
    GuildKeys = 2,
    PhantomCrystal = 3,
    VazovidiMapScrolls = 4,
    VazovidiBossKeys = 5,
    SeasonalBossCurrency = 6,
    GuildWeeklyRaidKeys = 7,
    TowersArenaTickets = 8,
}

public static class BattleCurrencyExtensionMethods
{
    /// The type of energy. Null for currencies that are renewed each day.
    public static EnergyType? ToEnergyType(this BattleCurrencyType currency) => currency switch
    {
        BattleCurrencyType.Energy => EnergyType.PVE,
        BattleCurrencyType.RuzOriTickets => EnergyType.RuzOriArena,
        BattleCurrencyType.GuildKeys => EnergyType.Guild,
        BattleCurrencyType.PhantomCrystal => EnergyType.PhantomCrystal,
        BattleCurrencyType.GuildWeeklyRaidKeys => EnergyType.GuildWeeklyRaid,
        BattleCurrencyType.TowersArenaTickets => EnergyType.TowersArena,
        _ => null,
    };

    /// <summary>
    /// Returns the first currency whose energy type matches, so Guild gives GuildKeys. The cast to
    /// a nullable type makes a failed search yield null; without it the default would be Energy
    /// (0), and the unhandled case would go unnoticed.
    /// </summary>
    public static BattleCurrencyType ToBattleCurrencyType(this EnergyType energyType) =>
        Enum.GetValues<BattleCurrencyType>().Cast<BattleCurrencyType?>().FirstOrDefault(currency => currency!.Value.ToEnergyType() == energyType)
        ?? SwitchCaseUtils.UnhandledEnumValue(energyType, BattleCurrencyType.Energy);

    /// <summary>
    /// A new currency needs a case here or in ToEnergyType, or it ends in UnhandledEnumValue.
    /// </summary>
    public static int ToItemId(this BattleCurrencyType currency) => currency switch
    {
        BattleCurrencyType.VazovidiMapScrolls => ITEM_ID_VAZOVIDI_MAP_SCROLLS,
        BattleCurrencyType.VazovidiBossKeys => ITEM_ID_VAZOVIDI_BOSS_KEYS,
        BattleCurrencyType.SeasonalBossCurrency => ITEM_ID_SEASONAL_BOSS_CURRENCY,
        _ => GameConsts.Energy.EnergyItemId(currency.ToEnergyType() ?? SwitchCaseUtils.UnhandledEnumValue(currency, EnergyType.PVE)),
    };
}
