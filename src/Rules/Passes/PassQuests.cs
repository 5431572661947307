/*
 * Maps a pass's daily, weekly or cycle quest list to its owner through one fixed switch, so a
 * newly added pass list yields null until it gets a case here.
 */
using Game.Missions;

namespace Game.Passes;

public static class PassQuests
{
    /// Null for a list that belongs to no pass.
    public static PassType? ToPassType(this SideQuestType quests) => quests switch
    {
        SideQuestType.BattlePassDaily or SideQuestType.BattlePassWeekly or SideQuestType.BattlePassCycle => PassType.BattlePass,
        SideQuestType.DragonPassDaily or SideQuestType.DragonPassCycle => PassType.DragonPass,
        SideQuestType.ForgePassDaily or SideQuestType.ForgePassCycle => PassType.ForgePass,
        _ => null,
    };
}
