/*
 * Constructs the player's data either empty, for MemoryPack to fill from a save, or with the
 * starting values of a new game. Only the second way adds the initial iron and wood.
 */
using Game.Characters;
using Game.Migrations;
using Game.Players;
using Game.Rewards.Items;
using Game.Wording;
using Infrastructure.Clocks;
using MemoryPack;
using static Game.Rewards.Items.ConsumableItemSystem;

namespace Game.Saves;

public partial class PlayerData
{
    /// <summary>
    /// MemoryPack needs this mark to choose between several constructors.
    /// </summary>
    [MemoryPackConstructor]
    public PlayerData() { }

    /// Creates the data of a new game. All migrations count as completed, since there is nothing to migrate.
    public PlayerData(List<CharacterData> characters, ITimeProvider timeProvider)
    {
        // The list is kept, not copied, so later changes by the caller also change the player's
        // data.
        this.characters = characters;
        name = "";
        level = 1;
        nextArtifactSerialId = 1;
        playingStartTime = lastSaveTime = timeProvider.Now.toTimestamp();
        // The highest id stands for all, which requires that new migrations get higher ids.
        latestMigration = Enum.GetValues<MigrationId>().Max();
        latestPostInitMigration = Enum.GetValues<PostInitMigrationId>().Max();
        AddEmpireInitialResources();
    }

    /// <summary>
    /// Appends without looking for existing entries, so a second call would add a second pair.
    /// </summary>
    public void AddEmpireInitialResources() => consumableItems.AddRange(
    [
        new PlayerConsumableItem(PurchaseableItemTypes.ConstructionMaterial, IRON_ITEM_ID, GameConsts.System.INITIAL_IRON_AMOUNT),
        new PlayerConsumableItem(PurchaseableItemTypes.ConstructionMaterial, WOOD_ITEM_ID, GameConsts.System.INITIAL_WOOD_AMOUNT),
    ]);
}
