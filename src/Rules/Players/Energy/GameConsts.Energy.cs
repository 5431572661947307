/*
 * Maps energy types to item ids, localized texts and analytics names. Lookups of items go through
 * one table, in both directions, while the texts come from switches that choose a localization key
 * and translate it on each call. Types without a case are handled differently from method to
 * method: some use the general energy name, some throw, and others go through SwitchCaseUtils.
 * Check each switch when adding an energy type.
 */
using Game.Dungeons;
using Game.Stages;
using Infrastructure.Enums;
using Infrastructure.Formatting;
using Infrastructure.Localization;
using static Game.Players.Energy.IPlayerEnergyManager;

namespace Game.Wording;

public static partial class GameConsts
{
    public static class Energy
    {
        /// <summary>
        /// The highest daily limit that BuyEnergyWithDiamonds still mentions.
        /// </summary>
        public const int MAX_DISPLAYED_DAILY_PURCHASE_CAP = 100;
        public const string ENERGY_AD_SOURCE = "DailyEnergyAd";

        /// For each energy type, the item that gives single points and the item that refills the energy.
        static readonly (EnergyType Type, int Item, int Refill)[] items =
        [
            (EnergyType.PVE, 800, 801),
            (EnergyType.Guild, 802, 803),
            (EnergyType.Train, 806, 806),
            (EnergyType.RuzOriArena, 807, 808),
            (EnergyType.PhantomCrystal, 809, 810),
            (EnergyType.GuildWeeklyRaid, 811, 812),
            (EnergyType.TowersArena, 813, 814),
        ];

        /// <summary>
        /// Array.Find returns a default tuple if no row matches, so a type missing from the table
        /// gives 0 and no exception.
        /// </summary>
        public static int EnergyItemId(EnergyType energyType) => Array.Find(items, row => row.Type == energyType).Item;
        /// <summary>
        /// Train has no separate refill item, so this gives 806 for it, just like EnergyItemId.
        /// Missing types give 0 here too.
        /// </summary>
        public static int EnergyRefillItemId(EnergyType energyType) => Array.Find(items, row => row.Type == energyType).Refill;

        /// The energy type of an item that stands for one point of energy. PVE for all other items.
        public static EnergyType ItemIdToEnergyType(int itemId) => Array.Find(items, row => row.Item == itemId).Type;

        /// Finds the energy type of both single points and refill items. Null for other items.
        public static EnergyType? EnergyTypeForItemId(int itemId)
            => Array.FindIndex(items, row => row.Item == itemId || row.Refill == itemId) is var index and >= 0 ? items[index].Type : null;

        /// The localized name of an energy type. The amount selects singular or plural.
        public static string EnergyNameFromType(EnergyType energyType, int amount = 5) => (energyType switch
        {
            EnergyType.Train => "Energy.TrainingDummies",
            EnergyType.RuzOriArena => "Energy.ArenaTickets",
            EnergyType.Guild => "Energy.GuildKeys",
            EnergyType.PhantomCrystal => "Energy.PhantomCrystals",
            EnergyType.GuildWeeklyRaid => "Energy.GuildWeeklyRaidKeys",
            EnergyType.TowersArena => "Energy.TowersArenaTickets",
            _ => "Energy.Energy",
        }).Translate(("amount", amount));

        /// <summary>
        /// An undefined type is shown as its number followed by the general energy name, which
        /// keeps unknown values recognizable.
        /// </summary>
        public static string FullEnergyNameFromType(EnergyType energyType)
            => Enum.IsDefined(energyType) ? EnergyNameFromType(energyType) : $"{energyType} {EnergyNameFromType(energyType)}";

        public static string? ENERGY_DESCRIPTION(EnergyType energyType) => energyType switch
        {
            EnergyType.PVE => "GetMore.PveEnergyDescription".Translate(),
            EnergyType.RuzOriArena => "GetMore.RuzOriArenaEnergyDescription".Translate(),
            EnergyType.Guild => "GetMore.GuildsBossEnergyDescription".Translate(),
            EnergyType.PhantomCrystal => "GetMore.PhantomCrystalDescription".Translate(),
            EnergyType.GuildWeeklyRaid => "GetMore.GuildsWeeklyRaidEnergyDescription".Translate(),
            EnergyType.TowersArena => "GetMore.TowersArenaEnergyDescription".Translate(),
            _ => SwitchCaseUtils.UnhandledEnumValue<EnergyType, string?>(energyType),
        };

        /// <summary>
        /// The name in this title comes from the translation of the enum value itself, not from
        /// EnergyNameFromType, so the two wordings are maintained separately.
        /// </summary>
        public static string ENERGY_DIALOG_TITLE(EnergyType energyType) => "GetMore.EnergyDialogTitle".Translate(("energyType", energyType.Translate()));
        public static string ENERGY_GET_MORE_TEXT(EnergyType energyType) => "GetMore.EnergyText".Translate(("energyType", energyType.Translate()));
        public static string WatchAdForEnergyTitle(int energyValue) => "Energy.WatchAdForEnergyTitle".Translate(("energyValue", energyValue));

        /// <summary>
        /// PVE shares its title with Train, and the two arenas share theirs. Undefined types throw.
        /// </summary>
        public static string REFILL_ENERGY_PROMPT_TITLE(EnergyType type) => type switch
        {
            EnergyType.PVE or EnergyType.Train => "Energy.RefillPveTitle".Translate(),
            EnergyType.RuzOriArena or EnergyType.TowersArena => "Energy.RefillArenaTitle".Translate(),
            EnergyType.Guild => "Energy.RefillGuildTitle".Translate(),
            EnergyType.PhantomCrystal => "Energy.RefillCrystalsTitle".Translate(),
            EnergyType.GuildWeeklyRaid => "Energy.RefillGuildWeeklyRaidTitle".Translate(),
            _ => throw new ArgumentOutOfRangeException(nameof(type)),
        };

        /// <summary>
        /// Null for Train, which has a title but no prompt text, so callers must be ready for a
        /// missing prompt. The amount is only inserted into the text and doesn't affect which key
        /// is chosen.
        /// </summary>
        public static string? REFILL_ENERGY_PROMPT(EnergyType energyType, int amount) => energyType switch
        {
            EnergyType.PVE => "Energy.RefillPve".Translate(("amount", amount)),
            EnergyType.RuzOriArena or EnergyType.TowersArena => "Energy.RefillArena".Translate(("amount", amount)),
            EnergyType.Guild => "Energy.RefillGuild".Translate(("amount", amount)),
            EnergyType.PhantomCrystal => "Energy.RefillPhantomCrystals".Translate(("amount", amount)),
            EnergyType.GuildWeeklyRaid => "Energy.RefillGuildWeeklyRaid".Translate(("amount", amount)),
            EnergyType.Train => null,
            _ => throw new ArgumentOutOfRangeException(nameof(energyType)),
        };

        /// The question whether to buy energy. Includes the daily limit, unless it is too high to matter.
        public static string BuyEnergyWithDiamonds(int energyValue, EnergyType energyType, int dailyPurchases, int maxDailyPurchases)
        {
            // The energy's name is translated for the default amount of 5, whatever energyValue
            // is.
            var question = "Energy.BuyWithDiamonds".Translate(("energyValue", energyValue), ("energyType", EnergyNameFromType(energyType)));
            // A limit from 1 to 100 adds a second line, for example with 3 purchases of 10.
            // Train's 9999 and PVE's int.MaxValue are too high and leave just the question.
            return maxDailyPurchases is < 1 or > MAX_DISPLAYED_DAILY_PURCHASE_CAP
                ? question
                : question + "\n" + "Energy.DailyPurchaseLimit".Translate(("current", dailyPurchases), ("max", maxDailyPurchases));
        }

        /// <summary>
        /// These texts are about selling artifacts, although they are reached through the Energy
        /// class.
        /// </summary>
        public static class Notifications
        {
            public static class ArtifactsSell
            {
                /// <summary>
                /// A property and not a constant, so that each read gives the text in the current
                /// language.
                /// </summary>
                public static string TITLE => "Notifications.ArtifactsSell.Title".Translate();

                /// <summary>
                /// The count is passed as a number, while the gold is formatted first and inserted
                /// as finished text.
                /// </summary>
                public static string Message(int artifactsCount, long goldAmount)
                    => "Notifications.ArtifactsSell.Message".Translate(("count", artifactsCount), ("gold", goldAmount.ToGameString()));
            }
        }

        public static class BattleEnergyAnalytics
        {
            /// <summary>
            /// Names the kind of battle on which energy was spent. Phantom stages must be matched
            /// before the general RovuvodeStageData case, which would take them too. Null and all
            /// other stages give an empty string.
            /// </summary>
            public static string AnalyticsUseEnergySource(IStageData? stage) => stage switch
            {
                CampaignStageData => Summon.Analytics.GAME_SOURCE_CAMPAIGN_STAGE,
                RovuvodeStageData { RovuvodeCategory: RovuvodeCategory.Phantom } => Summon.Analytics.GAME_SOURCE_PHANTOM_PORTAL_STAGE,
                RovuvodeStageData => Summon.Analytics.GAME_SOURCE_DUNGEON_STAGE,
                RuzOriBattleStageData => Summon.Analytics.GAME_SOURCE_ARENA_BATTLE,
                _ => "",
            };
        }
    }

    public static class Analytics
    {
        public static class Sinks
        {
            /// <summary>
            /// Names the purchase for which currency was spent. Train shares "BuyEnergy" with PVE,
            /// so the two can't be told apart by this name alone.
            /// </summary>
            public static string EnergyTypeToSink(EnergyType energyType) => energyType switch
            {
                EnergyType.PVE or EnergyType.Train => "BuyEnergy",
                EnergyType.RuzOriArena => "BuyArenaTickets",
                EnergyType.Guild => "BuyGuildKey",
                EnergyType.PhantomCrystal => "BuyPhantomCrystals",
                EnergyType.GuildWeeklyRaid => "BuyGuildWeeklyRaidKey",
                EnergyType.TowersArena => "BuyTowersArenaTickets",
                _ => SwitchCaseUtils.UnhandledEnumValue(energyType, ""),
            };
        }
    }
}
