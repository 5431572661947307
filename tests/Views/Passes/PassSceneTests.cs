/*
 * Supplies samples of the passes screen, of a single pass on its rewards or tasks tab, and of the
 * dialog for a collected prize. All but the first are opened by a signal.
 */
using Game.Passes;
using Tests.Screens;
using static Game.Passes.PassType;

namespace Tests.Passes;

public sealed class PassSceneTests : SceneTests
{
    public override IEnumerable<Sample> Samples =>
    [
        new(PassesScene.Name),
        Pass("Ladder", BattlePass, TopTabType.Rewards),
        Pass("Tasks", BattlePass, TopTabType.Missions),
        Pass("Dragon", DragonPass, TopTabType.Rewards),
        new(BattlePassCollectRewardDialogScene.Name, _ => new ShowBattlePassCollectRewardDialogSignal(BattlePass, 12)),
    ];

    /// <summary>
    /// The prefix in the name tells apart samples that share one scene.
    /// </summary>
    static Sample Pass(string name, PassType pass, TopTabType tab) => new(BattlePassScene.Name, _ => new ShowBattlePassScreenSignal(pass, tab)) { Name = $"Pass-{name}" };
}
