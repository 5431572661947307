using Game.Characters;
using Game.Players;
using Game.StaticData;
using static Game.Wording.GameConsts.Characters;

namespace Game.Dragons;

public sealed class DragonsNotificationHelper(ILocalPlayerProvider players, IPlayerShardsManager shards) : IDragonsNotificationHelper
{
    public bool CanPurchaseAnyDragon()
        => DataLoader.gamesStaticData.CharactersBaseData.InitializedCharactersBaseDatas.Any(definition => definition.IsDragon && CanPurchaseDragon(definition.id));

    public bool CanRankUpDragon(int baseId)
        => players.LocalPlayer?.CharactersLookupService.CharactersByBaseId.Get(baseId) is { Rank: < MAX_RANK } && shards.HasEnoughShardsToRankDragon(baseId);

    public bool CanPurchaseDragon(int baseId) => players.LocalPlayer?.HasCharacterInArmy(baseId) == false && shards.HasEnoughShardsToPurchase(baseId);
}
