/*
 * Collects the empire's constants for builders, building levels and diamond prices, and turns the
 * durations of speedup items and hired builders into text through TimeFormatter.
 */
using Game.Rewards.Items;
using Infrastructure.Localization;

namespace Game.Wording;

public static partial class GameConsts
{
    public static class Empire
    {
        public const int MAX_STRUCTURE_LEVEL = 30;

        /// The reward amount that stands for a permanent builder. Other amounts are minutes.
        public const int PERMANENT_BUILDER_REWARD_AMOUNT_INDICATOR = -1;
        public const int BUILDER_CHARACTER_BASE_ID = 662;
        public const string BUILDER_HIRE_DIAMOND_SOURCE = "HireBuilder";
        /// <summary>
        /// GetDiamondCostForSeconds multiplies this by the minutes, rounded up: 60 seconds cost 1
        /// diamond, 61 cost 2.
        /// </summary>
        public const int DIAMONDS_PER_MINUTE = 1;

        /// The price in diamonds for skipping a waiting time. Each started minute costs the same.
        public static int GetDiamondCostForSeconds(long seconds) => seconds <= 0 ? 0 : (int)((seconds + 59) / 60) * DIAMONDS_PER_MINUTE;

        /// <summary>
        /// The duration follows from the item's id alone. Ids of other items give an empty text,
        /// not an error.
        /// </summary>
        public static string FormatConstructionSpeedupDuration(int itemId, bool shorten) => itemId switch
        {
            ConsumableItemSystem.ITEM_ID_CONSTRUCTION_SPEEDUP_1_MIN => TimeFormatter.FormatMinutes(1, shorten),
            ConsumableItemSystem.ITEM_ID_CONSTRUCTION_SPEEDUP_5_MIN => TimeFormatter.FormatMinutes(5, shorten),
            ConsumableItemSystem.ITEM_ID_CONSTRUCTION_SPEEDUP_1_HOUR => TimeFormatter.FormatHours(1, shorten),
            ConsumableItemSystem.ITEM_ID_CONSTRUCTION_SPEEDUP_3_HOURS => TimeFormatter.FormatHours(3, shorten),
            ConsumableItemSystem.ITEM_ID_CONSTRUCTION_SPEEDUP_1_DAY => TimeFormatter.FormatDays(1, shorten),
            _ => "",
        };

        /// <summary>
        /// 45 is shown in minutes and 120 as 2 hours, while 90 goes to FormatTimer as 5400 seconds
        /// because it isn't a whole number of hours. The amount for a permanent builder, -1, has no
        /// case here, so callers must handle it before.
        /// </summary>
        public static string FormatHiredBuilderDuration(int minutes, bool shorten)
            => minutes < 60 ? TimeFormatter.FormatMinutes(minutes, shorten)
                : minutes % 60 == 0 ? TimeFormatter.FormatHours(minutes / 60, shorten)
                : TimeFormatter.FormatTimer(minutes * 60L, shorten, 2, forceUnitCount: false)!;
    }
}
