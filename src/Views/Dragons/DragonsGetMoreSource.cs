/*
 * Answers, for one type of source at a time, whether the dragon shop, a fusion or joker shards can
 * supply what the player is looking for. Find yields nothing while dragons are locked; otherwise
 * it hands over to one helper per type, whose row carries the action for a tap. A helper without a
 * match returns null, and that null stays in the result, so callers must expect it.
 */
using Game.Campaign;
using Game.Characters;
using Game.Fusion;
using Game.GetMore;
using Game.Kit.Surfaces;
using Game.Players;
using Game.QuickGo;
using Game.Screens.Routing;
using Game.StaticData.Icons;
using Game.Wording;
using Infrastructure.Localization;
using Infrastructure.Waiting;

namespace Game.Dragons;

/// Lists the dragon shop as a source of items. For a dragon's shards, also lists the fusion that creates the dragon, and joker shards, which can be converted
/// to shards of any dragon of the same rarity.
sealed class DragonsGetMoreSource(
    ILocalPlayerProvider players, IDragonsShopViewModel shop, IDragonFusionManager fusions, JokerShards jokers, JokerShardRedeemDialogUIController redeemDialog,
    IUnlockConditionsManager unlocks, DestinationNavigator destinationNavigator, MapScreensManager router) : IGetMoreSource
{
    public IReadOnlyList<GetMoreSourceType> Types => [GetMoreSourceType.DragonsShop, GetMoreSourceType.DragonFusion, GetMoreSourceType.JokerShardRedeem];

    /// <summary>
    /// The shop goes by matching rewards and accepts any subject. The other two need an int, the
    /// BaseId of a dragon, and fall through to the empty list without one.
    /// </summary>
    public IEnumerable<GetMoreGenericListItemViewModel?> Find(GetMoreSourceType type, GetMoreGenericViewModel viewModel)
        => !unlocks.IsUnlocked(UnlockItemType.Dragons) ? [] : (type, viewModel.Subject) switch
        {
            (GetMoreSourceType.DragonsShop, _) => [InShop(viewModel)],
            (GetMoreSourceType.DragonFusion, int dragon) => [ByFusion(dragon)],
            (GetMoreSourceType.JokerShardRedeem, int dragon) => [ByJoker(dragon)],
            _ => [],
        };

    GetMoreGenericListItemViewModel? InShop(GetMoreGenericViewModel viewModel)
    {
        // Init runs before Sections is read, as in the shop's own screen.
        shop.Init();
        foreach (var (index, section) in shop.Sections.Index())
        {
            if (!section.Items.Any(item => item.IsValidSourceForReward(viewModel.IsMatchingReward))) continue;
            // The first matching section wins, and its index travels in the signal as the scroll
            // target. If sections 2 and 3 match, the shop opens at 2.
            return new(GetMoreSourceType.DragonsShop, "GetMore.DragonsShop".Translate(),
                new IconPicture("coin-dragon"), () => router.Open(new DragonsShopRequestedSignal(index)));
        }
        return null;
    }

    GetMoreGenericListItemViewModel? ByFusion(int dragon) => fusions.GetFirstTavernFusionWithCharacterAsReward(dragon) is { } fusion
        ? new(GetMoreSourceType.DragonFusion, "Summon.Fusion".Translate(), new IconPicture("dragon-soul-3"), destinationNavigator.DragonFusions(fusion.eventId))
        : null;

    /// <summary>
    /// Needs a dragon that the player owns and at least one joker shard for it. The owned dragon
    /// itself becomes the state that the dialog reads in LoadState.
    /// </summary>
    GetMoreGenericListItemViewModel? ByJoker(int id) =>
        players.LocalPlayer?.AllDragons.FirstOrDefault(own => own.BaseId == id) is { } dragon && jokers.JokerShardsOwned(dragon) > 0
        ? new(GetMoreSourceType.JokerShardRedeem, "Consumable.DragonJokerShard.Name".Translate(("rarity", dragon.Rarity.Translate())),
            new IconPicture(JokerShardsSprites.GetByRarity(dragon.Rarity)!), () => redeemDialog.Show(new(), state: dragon).Forget())
        { Closes = ClosedScreensKind.Dialog }
        : null;
}
