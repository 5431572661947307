using Game.Completion;
using Game.ProgressBars;
using Game.Rewards;
using Game.Saves;
using Game.StaticData.Colors;
using Infrastructure.Localization;

namespace Game.Arena;

/// The progress bar of arena victories, with its rewards. It counts those of the weekly cycle in the main arena, and those of the day in the raids arena.
public sealed class ArenaVictoriesProgressBarViewModel(ArenaRules rules, ColorsLibraryObject colors, ISimpleRewardsHandler rewards, ISaveGameService saves)
    : MilestonesProgressBarViewModel(colors, rewards, saves)
{
    public override string CounterText => "Arena.Victories".Translate();
    protected override IReadOnlyList<MilestoneReward> Milestones => rules.Rewards.VictoryMilestonesData.AllMilestones;
    protected override int Count => rules.Rewards.VictoriesTowardsMilestones;
}
