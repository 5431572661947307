/*
 * Answers whether the player can hatch or improve a dragon now, by combining the state of the army
 * with the shards, food and other resources available. Without a local player, every answer is
 * false.
 */
using Game.Altars;
using Game.Characters;
using Game.Players;
using Game.StaticData;
using static Game.Wording.GameConsts.Characters;

namespace Game.Dragons;

public sealed class DragonsNotificationHelper(ILocalPlayerProvider players, IPlayerShardsManager shards) : IDragonsNotificationHelper
{
    public bool CanPurchaseAnyDragon()
        => DataLoader.gamesStaticData.CharactersBaseData.InitializedCharactersBaseDatas
            .Any(definition => definition.IsDragon && CanPurchaseDragon(definition.id));

    /// <summary>
    /// A dragon that the lookup doesn't find is null and fails the pattern, just like one at the
    /// highest rank.
    /// </summary>
    public bool CanRankUpDragon(int baseId)
        => players.LocalPlayer?.CharactersLookupService.CharactersByBaseId.Get(baseId) is { Rank: < MAX_RANK } && shards.HasEnoughShardsToRankDragon(baseId);

    /// <summary>
    /// The comparison with false also rules out null, which results if there is no local player.
    /// </summary>
    public bool CanPurchaseDragon(int baseId) => players.LocalPlayer?.HasCharacterInArmy(baseId) == false && shards.HasEnoughShardsToPurchase(baseId);

    public bool CanLevelUpDragon(ICharacter dragon)
        => OwnerOf(dragon) is { } player && dragon.HasMoreLevels && player.XpInFoodFor(dragon) >= dragon.ExperienceNeededForNextLevel;

    public bool CanUpgradeAbilityForDragon(ICharacter dragon)
        => OwnerOf(dragon) is { } player && dragon.CanUpgradeAnyAbility() && player.HasEnoughResourcesToUpgradeAbility(dragon);

    /// <summary>
    /// Dragons on a card can be mere definitions with default values. Returning the player only for
    /// dragons in the army keeps those from getting a badge.
    /// </summary>
    IPlayer? OwnerOf(ICharacter dragon) => players.LocalPlayer is { } player && player.HasCharacterInArmy(dragon.BaseId) ? player : null;
}
