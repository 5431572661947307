/*
 * Opens the pillars scene and its popups as samples, for a player to whom Prepare has given medals
 * of three kinds and five stones for each character class. The stone levels are calculated, so a
 * sample looks the same in each run.
 */
using Game.Characters;
using Game.Pillars;
using Game.Rewards.Items;
using Tests.Screens;

namespace Tests.Pillars;

public sealed class PillarsSceneTests : SceneTests
{
    public override IEnumerable<Sample> Samples =>
    [
        new(PillarsOfPowerScene.Name),
        new(PillarsStatsUpgradePopupView.SceneName, _ => new PillarUpgradePopupPayload(CharacterClasses.Force, 0)),
        new(PillarsStatsUpgradePopupView.SceneName, _ => new PillarUpgradePopupPayload(CharacterClasses.Faith, 0)) { Name = "PillarsStatsUpgrade-Mixed" },
        new(PillarsOfPowerInfoPopupView.SceneName),
        new(PillarsOfPowerInfoPopupView.SceneName) { Name = "PillarsOfPowerInfo-Levels", Then = game => game.Tap("Tongue#2") },
    ];

    /// Some stones have bronze, silver and gold levels, and one can only be paid with larger medals.
    protected internal override void Prepare(PlayedGame game)
    {
        foreach (var (medal, amount) in new[] { (PillarsCurrencyType.Bronze, 45), (PillarsCurrencyType.Silver, 60), (PillarsCurrencyType.Gold, 10) })
            game.Player.AddItemToInventory(PurchaseableItemTypes.PillarsCurrency, ConsumableItemSystem.PillarsCurrencyTypeToItemId(medal), amount);
        // Levels run from 0 to 10 and are uneven on purpose of the formula: the class at index 0
        // gets 3, 7, 0, 4 and 8, since 3 + 2 * 4 = 11 wraps to 0, and the next class gets 6, 10,
        // 3, 7 and 0.
        foreach (var (index, characterClass) in Enum.GetValues<CharacterClasses>().Index())
            game.Player.data.pillarsData.GetClassData(characterClass).AddRange(Enumerable.Range(0, 5).Select(stone => new PillarsItemPlayerData { itemId = stone, level = (3 + index * 3 + stone * 4) % 11 }));
    }
}
