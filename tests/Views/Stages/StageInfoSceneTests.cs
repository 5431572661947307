/*
 * Provides sample screens of the stage info dialog and of the popup for missing energy. Its
 * Request method turns an episode and a stage number into the signal that opens the dialog, and
 * the dialog tests use it too.
 */
using Game.Battles.Costs;
using Game.Campaign;
using Game.Campaign.Episodes;
using Game.GetMore;
using Game.Heroes.Displays;
using Game.Players.Energy;
using Game.Stages;
using Tests.Screens;

namespace Tests.Stages;

public sealed class StageInfoSceneTests : SceneTests
{
    public override IEnumerable<Sample> Samples =>
    [
        new(BattleStageInfoScene.Name, game => Request(game, episode: 2, stage: 6)) { Then = WaitForEnemies },
        new(BattleStageInfoScene.Name, game => Request(game, episode: 3, stage: 12) with { ShouldShowBattleButtonGuidance = true })
        {
            Name = "StageInfo-Boss",
            Then = WaitForEnemies,
        },
        new(GetMoreEnergyPopupScene.Name, game =>
        {
            var energy = game.Kingdom.Get<IEnergyManagerProvider>().GetEnergyManager(IPlayerEnergyManager.EnergyType.PVE);
            // Spent before the state is created, so the popup opens with 3 energy left.
            energy.UseEnergy(energy.EnergyRemaining - 3, "Test");
            return new GetMoreEnergyPopup.State(EnergyPopupReason.OutOfEnergy, energy);
        }),
    ];

    protected internal override int Day => 1;

    /// <summary>
    /// The lookup takes the stage before the episode, the reverse of the parameters here. A stage
    /// that doesn't exist fails at once with a null reference.
    /// </summary>
    public static ShowBattleStageInfoSignal Request(PlayedGame game, int episode, int stage) => new(game.Kingdom.Get<CampaignBattleStageInfoViewModel.Factory>()
        .Create(game.Kingdom.Get<IEpisodeMapLookupService>().GetStageInEpisode(stage, episode, EpisodeType.Story)!.stageObject!));

    /// <summary>
    /// Heroes load after the dialog has opened; one counts as ready when its Animations are set.
    /// </summary>
    internal static void WaitForEnemies(PlayedGame game) =>
        game.Until(() => game.Host.Scene.Root.GetAll<HeroHolder>(includeInactive: false).All(enemy => enemy.Animations != null), "the enemies").Host.Run(seconds: .3);
}
