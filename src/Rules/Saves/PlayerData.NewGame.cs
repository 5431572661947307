using Game.Characters;
using Game.Migrations;
using Game.Players;
using Game.Rewards.Items;
using Infrastructure.Clocks;
using MemoryPack;
using static Game.Rewards.Items.ConsumableItemSystem;

namespace Game.Saves;

public partial class PlayerData
{
    public const int STARTING_WOOD = 2000, STARTING_IRON = 500;

    [MemoryPackConstructor]
    public PlayerData() { }

    /// A new game. No migration has anything to mend in it.
    public PlayerData(List<CharacterData> characters, ITimeProvider timeProvider)
    {
        this.characters = characters;
        name = "";
        level = 1;
        nextArtifactSerialId = 1;
        playingStartTime = lastSaveTime = timeProvider.Now.toTimestamp();
        latestMigration = Enum.GetValues<MigrationId>().Max();
        latestPostInitMigration = Enum.GetValues<PostInitMigrationId>().Max();
        AddEmpireInitialResources();
    }

    public void AddEmpireInitialResources() => consumableItems.AddRange(
    [
        new PlayerConsumableItem(PurchaseableItemTypes.ConstructionMaterial, IRON_ITEM_ID, STARTING_IRON),
        new PlayerConsumableItem(PurchaseableItemTypes.ConstructionMaterial, WOOD_ITEM_ID, STARTING_WOOD),
    ]);
}
