/*
 * Translates in both directions between passes and their quest lists. One group of predicates
 * sorts the lists by pass, and IsPassType and ToPassType are built on it; another sorts them by
 * how long they last. In the other direction, switches give a pass its lists and its login
 * mission. Values without a case go to SwitchCaseUtils, so a new pass needs an entry in each
 * group.
 */
using Game.Missions;
using Infrastructure.Enums;
using static Game.Missions.SideQuestType;

namespace Game.Passes;

/// Tells to which pass a list of quests belongs: the Battle Pass, the Dragon Pass or the Forge Pass.
public static class SideQuestPassExtensions
{
    extension(SideQuestType type)
    {
        // Exactly the types for which this is true get a pass from ToPassType without reaching its
        // unhandled branch, so callers can test here first.
        public bool IsPassType() => type.IsBattlePassType() || type.IsDragonPassType() || type.IsForgePassType();
        public bool IsBattlePassType() => type is BattlePassDaily or BattlePassWeekly or BattlePassCycle;
        public bool IsDragonPassType() => type is DragonPassDaily or DragonPassCycle;
        public bool IsForgePassType() => type is ForgePassDaily or ForgePassCycle;

        // This and the next two split the seven lists accepted by IsPassType by duration: three
        // daily, one weekly and three for the cycle, with no overlap.
        public bool IsPassDailyMission() => type is BattlePassDaily or DragonPassDaily or ForgePassDaily;
        // Must agree with GetWeeklySideQuestType, which returns a list for the battle pass alone.
        public bool IsPassWeeklyMission() => type is BattlePassWeekly;
        public bool IsPassCycleMission() => type is BattlePassCycle or DragonPassCycle or ForgePassCycle;

        /// The pass to which the list of quests belongs. Null if it belongs to none.
        public PassType? ToPassType() =>
            type.IsBattlePassType() ? PassType.BattlePass
            : type.IsDragonPassType() ? PassType.DragonPass
            : type.IsForgePassType() ? PassType.ForgePass
            : SwitchCaseUtils.UnhandledEnumValue<SideQuestType, PassType?>(type);
    }

    extension(PassType pass)
    {
        // The reverse of ToPassType for daily lists: DragonPass gives DragonPassDaily, which leads
        // back to DragonPass. All three passes have such a list, unlike the weekly one.
        public SideQuestType? GetDailySideQuestType() => pass switch
        {
            PassType.BattlePass => BattlePassDaily,
            PassType.DragonPass => DragonPassDaily,
            PassType.ForgePass => ForgePassDaily,
            _ => SwitchCaseUtils.UnhandledEnumValue<PassType, SideQuestType?>(pass),
        };

        /// The pass's list of weekly quests. Only the battle pass has one; null for all others.
        public SideQuestType? GetWeeklySideQuestType() => pass switch
        {
            PassType.BattlePass => BattlePassWeekly,
            PassType.DragonPass or PassType.ForgePass => null,
            _ => SwitchCaseUtils.UnhandledEnumValue<PassType, SideQuestType?>(pass),
        };

        // Each list returned here must also be accepted by IsPassCycleMission and by the predicate
        // of its pass, or the two directions disagree.
        public SideQuestType? GetCycleSideQuestType() => pass switch
        {
            PassType.BattlePass => BattlePassCycle,
            PassType.DragonPass => DragonPassCycle,
            PassType.ForgePass => ForgePassCycle,
            _ => SwitchCaseUtils.UnhandledEnumValue<PassType, SideQuestType?>(pass),
        };

        // Unlike the methods above, this can't return null, so the unhandled branch also passes
        // the battle pass's login mission along.
        public MissionType ToLoginMissionType() => pass switch
        {
            PassType.BattlePass => MissionType.CountBattlePassLogin,
            PassType.DragonPass => MissionType.CountDragonPassLogin,
            PassType.ForgePass => MissionType.CountForgePassLogin,
            _ => SwitchCaseUtils.UnhandledEnumValue(pass, MissionType.CountBattlePassLogin),
        };
    }
}
