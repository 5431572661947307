using Game.Missions;

namespace Game.Passes;

/// One pass, cycle after cycle.
public interface IBattlePassManager
{
    /// New missions in one of its lists, whether or not it is time.
    void ForceResetMissions(SideQuestType type) { }
}
