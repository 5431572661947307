using Game.Completion;
using Game.ProgressBars;
using Game.Rewards;
using Game.Saves;
using Game.StaticData.Colors;
using Infrastructure.Localization;

namespace Game.Arena;

/// The wins of a cycle or a day on their way to its barrels.
public sealed class ArenaVictoriesProgressBarViewModel(ArenaMode mode, ColorsLibraryObject colors, ISimpleRewardsHandler rewards, ISaveGameService saves)
    : MilestonesProgressBarViewModel(colors, rewards, saves)
{
    public override string CounterText => "Arena.Victories".Translate();
    protected override IReadOnlyList<MilestoneReward> Milestones => mode.Rewards.VictoryMilestonesData.AllMilestones;
    protected override int Count => mode.Rewards.VictoriesTowardsMilestones;
}
