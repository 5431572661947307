/*
 * Lists the artifact screens, and the states of them worth showing, as samples for the inherited
 * scene tests. A sample names a scene, builds its payload from the running game and may then act
 * on the screen through Then. The helpers below pick a hero and a piece from that game's own
 * player, so no serial number is written down.
 */
using Game.Artifacts;
using Game.Artifacts.Dressing;
using Game.Artifacts.Selling;
using Game.Artifacts.Smithy;
using Game.Characters;
using Tests.MultiBattles;
using Tests.Screens;

namespace Tests.Artifacts;

public sealed class ArtifactSceneTests : SceneTests
{
    public override IEnumerable<Sample> Samples =>
    [
        new(ArtifactEquipDialogScene.Name, game => new ShowArtifactEquipDialogSignal(ArtifactType.Weapon, Best(game))) { Then = ChooseFirst },
        new(ArtifactEquipDialogScene.Name, game => new ShowArtifactEquipDialogSignal(ArtifactType.Ring, Best(game))) { Name = "ArtifactEquipDialog-Accessories", Then = game => game.Settled() },
        new(ArtifactEquipDialogScene.Name, game => new ShowArtifactEquipDialogSignal(ArtifactType.Weapon, Best(game)))
        {
            // Scene and payload equal those of the first sample; the name of its own keeps the two
            // apart.
            Name = "ArtifactEquipDialog-Selling",
            Then = game =>
            {
                // The selling mode must be entered first, so that the choice is made for the sale
                // and not for the hero.
                game.Tap("SellSome");
                ChooseFirst(game);
            },
        },
        new(ArtifactEquipDialogScene.Name, game => new ShowArtifactEquipDialogSignal(ArtifactType.Weapon, Best(game))) { Name = "ArtifactEquipDialog-TakeOff", Then = game => game.Tap("RemoveOrSell") },
        new(ArtifactUpgradeDialogScene.Name, game => new ArtifactUpgradePayload(Worn(game))),
        new(ArtifactUpgradeDialogScene.Name, game => new ArtifactUpgradePayload(Worn(game))) { Name = "ArtifactUpgradeDialog-Options", Then = game => game.Tap("AutoUpgradeOptions") },
        new(ArtifactEnchantDialogScene.Name, game => new ArtifactEnchantPayload(Worn(game))),
        new(ArtifactSetsDialogView.SceneName),
        new(ArtifactSellingFilterDialogScene.Name, game => new ArtifactSellingFilterPayload(MultiBattleSceneTests.Battle(game))),
    ];

    /// <summary>
    /// The hero wearing the most pieces gives the fullest screen.
    /// </summary>
    static ICharacter Best(PlayedGame game) => game.Player.AllCharacters.MaxBy(hero => hero.EquippedArtifacts.Count)!;
    /// <summary>
    /// Requires that this hero wears at least one piece, otherwise index 0 does not exist.
    /// </summary>
    static ArtifactInstanceData Worn(PlayedGame game) => game.Player.data.artifacts[Best(game).EquippedArtifacts[0]];
    /// <summary>
    /// After the screen has settled it runs .4 seconds more, so the sample shows the state after
    /// the choice.
    /// </summary>
    static void ChooseFirst(PlayedGame game) => game.Tap("ArtifactPickerItemView#2").Settled().Host.Run(seconds: .4);
}
