/*
 * Supplies samples of a victory, a defeat and the statistics of a battle. The first two are
 * presented in the running game; the third shows a model that Prepare gets from a battle fought to
 * its end, so Prepare has to run before that payload is built.
 */
using Game.Battles.Control;
using Game.Battles.Flow;
using Game.Characters;
using Game.Completion;
using Game.Completion.Counts;
using Game.Completion.Summary;
using Game.Rewards;
using Infrastructure.Chance;
using Infrastructure.Localization;
using Tests.Screens;

namespace Tests.Completion;

public sealed class ResultSceneTests : SceneTests
{
    /// <summary>
    /// Null until Prepare has run. The sample's lambda reads it only when the payload is needed.
    /// </summary>
    BattleStatsViewModel? fought;

    public override IEnumerable<Sample> Samples =>
    [
        new(CompletionScene.Name) { Name = "Result-Victory", Opening = game => game.Present(game.Victory()), Then = game => game.See("Completion.Chances.Xp".Translate(("amount", 120))).Host.Run(seconds: 1.2) },
        new(CompletionScene.Name)
        {
            Name = "Result-Defeat",
            Opening = game => game.Present(game.Defeat(new PlayerReward(RewardType.gold, 240)) with { ShouldShowHeroUpgradeTooltip = false }),
            Then = game => game.Host.Run(seconds: .6),
        },
        new(BattleStatsScene.Name, _ => fought!) { Then = game => game.Host.Run(seconds: 1) },
    ];

    protected internal override void Prepare(PlayedGame game) => fought = Fought(game);

    static BattleStatsViewModel Fought(PlayedGame game)
    {
        var info = game.Battle("3-6");
        // The fixed seed, with both sides automated, lets the battle take the same course each
        // time.
        var battle = new BattleEngineUtils(info, RealContent.Tables.BattleMaps[info.BattleMap!], new DefaultGameRandom(1)) { CharacterFactory = game.Kingdom.Get<ICharacterFactory>() };
        game.Host.Run(() => new BattleEngine(battle, BattleControllers.BothAutomated(battle)).Run());
        // Made after the run, from the same info that the battle was fought with.
        return new(info.localPlayerStartingArmy, game.LocalPlayer.AllDragons.FirstOrDefault(), info.spawnToSummoner);
    }
}
