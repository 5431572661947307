using Game.Completion;
using Game.ProgressBars;
using Game.Rewards;
using Game.Saves;
using Game.StaticData.Colors;
using Infrastructure.Localization;

namespace Game.Arena;

/// The progress bar of victories, with its rewards, for a cycle or a day.
public sealed class ArenaVictoriesProgressBarViewModel(ArenaMode mode, ColorsLibraryObject colors, ISimpleRewardsHandler rewards, ISaveGameService saves)
    : MilestonesProgressBarViewModel(colors, rewards, saves)
{
    public override string CounterText => "Arena.Victories".Translate();
    protected override IReadOnlyList<MilestoneReward> Milestones => mode.Rewards.VictoryMilestonesData.AllMilestones;
    protected override int Count => mode.Rewards.VictoriesTowardsMilestones;
}
