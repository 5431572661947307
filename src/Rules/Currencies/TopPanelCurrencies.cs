/*
 * Translates the top bar's currencies to the enums of other features and back, and derives each
 * bar's appearance and group from that. Energies are looked up in a table that serves both
 * directions, and summon currencies in SummonCurrencyInfo. Potions, talent items and pillars
 * currencies are calculated from enum values, so they depend on the order of the members in
 * TopPanelCurrency and the other enums. The conversions from a bar return null if the currency is
 * of another kind, which BarInfo and Group use as their test.
 */
using Game.Battles.Costs;
using Game.Characters;
using Game.Rewards.Items;
using Game.Shop;
using Game.Summons;
using Infrastructure.Enums;
using static Game.Currencies.TopPanelCurrency;
using static Game.Players.Energy.IPlayerEnergyManager;

namespace Game.Currencies;

/// Converts the currencies of the top bar to types of energy, potions, summon currencies and others, and back.
public static class TopPanelCurrencies
{
    /// <summary>
    /// Searched by either column, and the first match wins. An energy type without a row makes
    /// ToEnergyCurrency throw, and a bar without one gets null from AsEnergy.
    /// </summary>
    static readonly (TopPanelCurrency Bar, EnergyType Type)[] energies =
    [
        (Energy, EnergyType.PVE), (TrainDummies, EnergyType.Train), (RuzOriArenaTickets, EnergyType.RuzOriArena), (GuildEnergy, EnergyType.Guild),
        (PhantomCrystals, EnergyType.PhantomCrystal), (GuildWeeklyRaidEnergy, EnergyType.GuildWeeklyRaid), (TowersArenaTickets, EnergyType.TowersArena),
    ];

    /// <summary>
    /// Bars that are compact without being summon currencies, which BarInfo makes compact anyway.
    /// </summary>
    static readonly TopPanelCurrency[] shortBars =
    [
        FullRefillEnergy, FullRefillRuzOriArenaTickets, FullRefillGuildEnergy, FullRefillGuildWeeklyRaidEnergy, FullRefillTowersArenaTickets,
        RewardsBooster2X, RewardsBooster5X, MultiBattleCurrency, StickerJokers,
    ];

    /// <summary>
    /// Searches for an index because a missing row would otherwise yield a default tuple, which
    /// looks like a real pair.
    /// </summary>
    public static TopPanelCurrency ToEnergyCurrency(this EnergyType energyType)
        => Array.FindIndex(energies, row => row.Type == energyType) is var index and >= 0
            ? energies[index].Bar
            : throw new ArgumentOutOfRangeException(nameof(energyType), energyType, null);

    /// <summary>
    /// The named types have bars of their own; the others are converted through their type of
    /// energy.
    /// </summary>
    public static TopPanelCurrency ToCurrencyBarType(this BattleCurrencyType currency) => currency switch
    {
        BattleCurrencyType.VazovidiMapScrolls => VazovidiMapScrolls,
        BattleCurrencyType.VazovidiBossKeys => VazovidiBossKeys,
        BattleCurrencyType.SeasonalBossCurrency => SeasonalBossBattleCurrency,
        _ => currency.ToEnergyType()?.ToEnergyCurrency() ?? SwitchCaseUtils.UnhandledEnumValue(currency, Energy),
    };

    public static TopPanelCurrency ConvertToTopPanelCurrency(this SummonCurrency currency)
        => SummonCurrencyInfo.Of(currency)?.Bar ?? throw new ArgumentOutOfRangeException(nameof(currency), currency, null);

    public static TopPanelCurrency PurchasableToCurrency(this PurchaseCurrency currency) => currency == PurchaseCurrency.Diamonds ? Diamond : Gold;

    /// <summary>
    /// Each class occupies three consecutive values, one per type, except that Courage has a
    /// separate block. Class 2 with type 1 is LesserWisdomPotions + 7, and CurrencyTypeToPotion
    /// reverses it: 7 / 3 = 2, 7 % 3 = 1. This needs types from 0 to 2.
    /// </summary>
    public static TopPanelCurrency ToTopPanelCurrency(this PotionClass potionClass, PotionType type)
        => (potionClass == PotionClass.Courage ? LesserCouragePotions : LesserWisdomPotions + 3 * (int)potionClass) + (int)type;

    /// <summary>
    /// Category 1 with type 2 gives an offset of 5, from which CurrencyTypeToTalentItem gets 5 / 3
    /// = 1 and 5 % 3 = 2.
    /// </summary>
    public static TopPanelCurrency ToTopPanelCurrency(this CharacterRoleCategory category, TalentItemType type)
        => BasicMeleeTalentItems + 3 * (int)category + (int)type;

    extension(TopPanelCurrency currency)
    {
        public EnergyType? AsEnergy => Array.FindIndex(energies, row => row.Bar == currency) is var index and >= 0 ? energies[index].Type : null;
        public SummonCurrency? AsSummon => SummonCurrencyInfo.All.FirstOrDefault(one => one.Bar == currency)?.Currency;

        // Reverses ToCurrencyBarType by trying the battle currencies in turn, so new cases there
        // are found here too. The cast to a nullable type makes a failed search return null
        // instead of the enum's zero value.
        public BattleCurrencyType? AsBattleCurrency
            => Enum.GetValues<BattleCurrencyType>().Cast<BattleCurrencyType?>().FirstOrDefault(type => type!.Value.ToCurrencyBarType() == currency);

        public (PotionType type, PotionClass potionClass)? CurrencyTypeToPotion() => currency switch
        {
            >= LesserWisdomPotions and <= SuperiorValorPotions
                => ((PotionType)((currency - LesserWisdomPotions) % 3), (PotionClass)((currency - LesserWisdomPotions) / 3)),
            >= LesserCouragePotions and <= SuperiorCouragePotions => ((PotionType)(currency - LesserCouragePotions), PotionClass.Courage),
            _ => null,
        };

        public (TalentItemType type, CharacterRoleCategory category)? CurrencyTypeToTalentItem()
            => currency is >= BasicMeleeTalentItems and <= ExpertSupportTalentItems
            ? ((TalentItemType)((currency - BasicMeleeTalentItems) % 3), (CharacterRoleCategory)((currency - BasicMeleeTalentItems) / 3))
            : null;

        // The distance from bronze is used directly as the enum value, so both enums must list
        // these currencies in the same order.
        public PillarsCurrencyType? AsPillarsCurrency
            => currency is >= BronzePillarsCurrency and <= GoldPillarsCurrency ? (PillarsCurrencyType)(currency - BronzePillarsCurrency) : null;

        /// How the top bar shows the currency by default: with a countdown if it is refilled by time, and in a shorter bar if the number is always small.
        public CurrencyBarInfo BarInfo => new(currency, IsRecharging: currency.AsEnergy is not null || currency.AsBattleCurrency is not null)
        {
            shouldHideRechargeTimer = false,
            displaySize = currency.AsSummon is not null || shortBars.Contains(currency) ? CurrencyDisplaySize.Compact : CurrencyDisplaySize.Default,
        };

        // Uses the same range checks as the conversions, so a value added within a range joins its
        // group.
        public CurrencyGroup Group
            => currency.CurrencyTypeToPotion() is not null ? CurrencyGroup.Potions
                : currency.CurrencyTypeToTalentItem() is not null ? CurrencyGroup.TalentItems
                : currency.AsPillarsCurrency is not null ? CurrencyGroup.PillarsCurrency
                : CurrencyGroup.None;
    }
}
