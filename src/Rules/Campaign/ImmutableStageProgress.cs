/*
 * Gives readers a view of one stage's progress that they can't change, since the setters are open
 * only to derived classes.
 */
using Game.Battles;
using MemoryPack;

namespace Game.Campaign;

/// The player's saved progress in a stage. Only the derived class StageProgress can change it.
public class ImmutableStageProgress
{
    [MemoryPackOrder(0), MemoryPackInclude] public string? StageID { get; protected set; }
    [MemoryPackOrder(1), MemoryPackInclude] public bool Unlocked { get; protected set; }
    [MemoryPackOrder(2), MemoryPackInclude] public int CompletionCount { get; protected set; }
    [MemoryPackOrder(3), MemoryPackInclude] public List<int>? RewardedHeroIds { get; protected set; }
    /// <summary>
    /// The order numbers place the values in the saved data, so keep them as they are; 4 is
    /// skipped.
    /// </summary>
    [MemoryPackOrder(5), MemoryPackInclude] public StageStars stageStars { get; protected set; }
    [MemoryPackOrder(6), MemoryPackInclude] public int AttemptsCount { get; protected set; }
    [MemoryPackOrder(7), MemoryPackInclude] public BattleCompletionStats topCompletionStats { get; protected set; }

    /// <summary>
    /// Derived from the count and not saved, so the two can't disagree.
    /// </summary>
    [MemoryPackIgnore] public bool DidComplete => CompletionCount > 0;
}
