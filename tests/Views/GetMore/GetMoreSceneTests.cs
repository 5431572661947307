/*
 * Supplies the samples of the GetMore dialog and the scenes related to it, which SceneTests runs.
 * Each dialog sample differs only in its wish, while the exchange scene gets its mixer item as
 * data.
 */
using Game.Artifacts;
using Game.Characters;
using Game.GetMore;
using Game.Rewards.Items;
using Tests.Screens;

namespace Tests.GetMore;

public sealed class GetMoreSceneTests : SceneTests
{
    /// <summary>
    /// The two exchange samples share one scene, so they need names of their own to be told apart.
    /// </summary>
    public override IEnumerable<Sample> Samples =>
    [
        Of("Wood", new(GetMoreType.Wood, isInsufficientFunds: true, 900_000)),
        Of("Gold", new(GetMoreType.Gold, isInsufficientFunds: false)),
        Of("Set", new(GetMoreType.ArtifactSet, isInsufficientFunds: false, 2)),
        Of("Piece", new(GetMoreType.SpecificArtifact, isInsufficientFunds: false, (2, ArtifactType.Weapon))),
        Of("Accessories", new(GetMoreType.Accessories, isInsufficientFunds: false, CharacterFaction.Pirates)),
        Of("Nowhere", new(GetMoreType.JokerShards, isInsufficientFunds: false, ObjectRarity.Legendary)),
        new(GetMoreArmySizeCapScene.Name),
        new(ExchangePotionsScene.Name, _ => new PotionExchangeMixerItem(PotionClass.Faith)) { Name = "Exchange-Potions" },
        new(ExchangePotionsScene.Name, _ => new TalentExchangeMixerItem(CharacterRoleCategory.Melee)) { Name = "Exchange-Runes" },
    ];

    /// <summary>
    /// Opens the dialog through its controller with the wish, and not through the signal bus, so no
    /// route is involved.
    /// </summary>
    static Sample Of(string name, GenericGetMoreRequestedSignal wish) =>
        new(GetMoreGenericViewScene.Name) { Name = $"GetMore-{name}", Opening = game => game.Open(() => game.Kingdom.Get<GetMoreGenericViewUIController>().Open(wish)) };
}
