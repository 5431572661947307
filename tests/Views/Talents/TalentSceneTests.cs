/*
 * Shows the talent tree and the talent popup for the first hero of the army. Each sample gets its
 * state through Tree, which chooses talents for the hero; the popups differ only in the tier and
 * option they point at.
 */
using Game.Characters.Talents;
using Game.GetMore;
using Game.Talents;
using Tests.Heroes;
using Tests.Screens;

namespace Tests.Talents;

public sealed class TalentSceneTests : SceneTests
{
    public override IEnumerable<Sample> Samples =>
    [
        new(TalentTreeScene.Name, Tree),
        new(TalentInfoScene.Name, game => new TalentInfoPopup.State(Tree(game), Tier: 4, Index: 1)),
        new(TalentInfoScene.Name, game => new TalentInfoPopup.State(Tree(game), Tier: 11, Index: 0)) { Name = "TalentInfoScene-Locked" },
    ];

    /// A talent tree with four unlocked tiers.
    static TalentTreeViewState Tree(PlayedGame game)
    {
        game.Hear<ItemMergeRequestedSignal>();
        var hero = game.Army()[0];
        var tiers = game.Kingdom.Get<ITalentsDataProvider>().GetTalentTreeForCharacter(hero)!.Value.Tree.TalentTiers;
        // The options alternate, so the four tiers take 0, 1, 0 and 1. Later tiers stay without a
        // choice, among them tier 11 of the locked sample.
        hero.Data.selectedTalentPerTier = [.. tiers.Take(4).Select((tier, index) => tier.TalentOptions[index % 2].Id)];
        return new(TalentTreeViewMode.Edit, hero);
    }
}
