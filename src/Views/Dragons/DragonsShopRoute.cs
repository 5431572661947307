/*
 * Lets the router open the dragon shop within the summon list, at the section named in the signal,
 * while dragons are unlocked.
 */
using Game.Campaign;
using Game.Screens.Routing;
using Game.Summons.List;

namespace Game.Dragons;

sealed class DragonsShopRoute(ISummonListUIController summonList, IUnlockConditionsManager unlocks) : IRoute<DragonsShopRequestedSignal>
{
    public bool Serves(DragonsShopRequestedSignal signal) => unlocks.IsUnlocked(UnlockItemType.Dragons);

    public Task Open(DragonsShopRequestedSignal signal)
    {
        summonList.ShowDragonShop(signal.scrollToSectionIndex);
        return Task.CompletedTask;
    }
}
