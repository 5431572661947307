/*
 * Supplies the party selection screen in four states as samples: plain, with battle rules, with
 * the dragon's stand tapped, and for workers. Prepare saves a party first, then a sample's Opening
 * builds the battle and shows the screen, and Then, where given, goes on from there. OpenBattle
 * serves the three battle samples and OpenWorkers the fourth, whose summary comes from the fixed
 * figures in Stars.
 */
using Engine.Drawing;
using Game.Artifacts.Dressing;
using Game.Battles.Starts;
using Game.Campaign;
using Game.Characters;
using Game.Completion.Actions;
using Game.PartySelection;
using Game.Players;
using Game.Screens.Tooltips;
using Game.Stages;
using Tests.Heroes;
using Tests.Screens;
using Xunit;

namespace Tests.PartySelection;

public sealed class PartySelectionSceneTests : SceneTests
{
    /// <summary>
    /// Asks for three heroes of the Wildfolk and caps ranks at 3.
    /// </summary>
    static readonly FullBattleRulesPack rules = new()
    {
        RankCap = 3,
        PartyRules = [new() { RequiredCount = 3, Rules = [new() { Type = BattleRuleType.FactionGroup, FactionGroup = FactionGroup.Wildfolk }] }],
    };

    public override IEnumerable<Sample> Samples =>
    [
        new(PartySelectionScene.Name) { Opening = game => OpenBattle(game, null) },
        new(PartySelectionScene.Name) { Name = "PartySelection-Rules", Opening = game => OpenBattle(game, rules) },
        new(PartySelectionScene.Name) { Name = "PartySelection-Dragon", Opening = game => OpenBattle(game, rules), Then = game => game.Tap("DragonStand").Settled() },
        new(PartySelectionScene.Name) { Name = "PartySelection-Workers", Opening = OpenWorkers, Then = SeeTheirSets },
    ];

    protected internal override void Prepare(PlayedGame game)
    {
        var strongest = game.Host.Services.Get<ILocalPlayerProvider>().LocalPlayer!.AllCharacters.SortByPower();
        // The key is the same "sample" that OpenBattle gives as its prefix, so the four strongest
        // heroes can be found as the saved party of preset 0.
        game.Host.Services.Get<IGameProgressManager>().PersistParty("sample", 0, strongest[..4].ToAssignments(byPosition: false));
    }

    /// <summary>
    /// Without a pack, the override stays null and the sample shows no rules of its own.
    /// </summary>
    static void OpenBattle(PlayedGame game, FullBattleRulesPack? pack)
    {
        var battle = game.Kingdom.Get<IBattleInfoCreator>().CreateBattleInfo(new(RealContent.Tables.Campaign.Stages.Values.First(), SagaDifficulty.Normal)
        {
            battleConfigKey = "sample",
            partyKeyPrefix = "sample",
            overrideBattleRulesPack = pack,
        });
        game.ChooseParty(factory => factory.Create(battle, game.Kingdom.Get<IBattleStageFlowBottomActionsViewModelProvider>().GetViewModelForPartySelectionScreen(battle)));
    }

    static void OpenWorkers(PlayedGame game)
    {
        // Workers have no campaign stage, so a faux battle carries the key and the limit of five
        // heroes.
        var work = game.Kingdom.Get<IBattleInfoCreator>().CreateFauxBattleInfoForPartySelection("sample", "sample.0", forceDragonsSupport: false, maxHeroesCount: 5);
        var buttons = game.Kingdom.Get<IBattleStageFlowBottomActionsViewModelProvider>().GetViewModelForAssignmentsPartySelection();
        game.ChooseParty(factory => factory.Create(work, buttons, summary: new Stars()));
    }

    static void SeeTheirSets(PlayedGame game)
    {
        var screen = game.Shown<PartySelectionView>()!;
        // Y grows downwards: the largest Max.Y is the lowest edge of the sets, and it may touch
        // the top of the stars but not pass it.
        var lowest = screen.Object.GetAll<CharacterArtifactSetsDisplayView>(includeInactive: false).Max(sets => sets.Object.PointBounds.Max.Y);
        Assert.True(lowest <= screen.partySummaryRequirementsView.Object.PointBounds.Min.Y, "The stars lie over a worker's sets.");
    }

    /// <summary>
    /// Shows both outcomes side by side: 12 of 9 stars is enough, 6 of 10 is not.
    /// </summary>
    sealed class Stars : IPartySummaryRequirementsViewModel
    {
        public event Action? OnRefreshNeeded;

        public (int Current, int Required) NormalStarsRequirement => (12, 9);
        public (int Current, int Required) AscendedStarsRequirement => (6, 10);

        public InfoTooltipProperties GetTooltipProperties() => new();
        /// <summary>
        /// The figures don't depend on the party; the event only makes the view draw them again.
        /// </summary>
        public void PartyRefreshed(IReadOnlyList<ICharacter> newParty) => OnRefreshNeeded?.Invoke();
    }
}
