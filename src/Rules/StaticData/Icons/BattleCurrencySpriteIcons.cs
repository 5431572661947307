/*
 * Maps each currency that pays for battles to the name of its icon.
 */
using Game.Battles.Costs;
using Infrastructure.Enums;

namespace Game.StaticData.Icons;

public static class BattleCurrencySpriteIcons
{
    /// <summary>
    /// The names are written out because they don't follow from the enum members: GuildKeys is
    /// "energy-guild", for example. A currency without a case goes to UnhandledEnumValue, so add a
    /// line here along with a new member.
    /// </summary>
    public static string? GetBattleCurrencySprite(BattleCurrencyType battleCurrencyType) => battleCurrencyType switch
    {
        BattleCurrencyType.Energy => "energy",
        BattleCurrencyType.RuzOriTickets => "ticket-arena",
        BattleCurrencyType.GuildKeys => "energy-guild",
        BattleCurrencyType.PhantomCrystal => "phantom",
        BattleCurrencyType.VazovidiMapScrolls => "map-scroll",
        BattleCurrencyType.VazovidiBossKeys => "boss-key",
        BattleCurrencyType.SeasonalBossCurrency => "ticket-season",
        BattleCurrencyType.GuildWeeklyRaidKeys => "energy-raid",
        BattleCurrencyType.TowersArenaTickets => "ticket-tower",
        _ => SwitchCaseUtils.UnhandledEnumValue<BattleCurrencyType, string?>(battleCurrencyType),
    };
}
