/*
 * Listens for unlocked features and turns some of them into a custom timeframe for the timed
 * dungeons of one category. The signal handler passes the feature to ManuallyGrace, which can also
 * be called directly. The length comes from the economy data, in hours.
 */
using Game.Campaign;
using Game.StaticData.Economy;
using Infrastructure.Clocks;
using Infrastructure.Signals;

namespace Game.Dungeons;

/// Opens the dungeons for some hours when the player has unlocked them, so that he doesn't find them closed.
public sealed class RovuvodeGracePeriodManager(
    IRovuvodeDefinitionModelProvider dungeons, GameEconomyDataObject economy, ITimeProvider clock, IProjectContextSignalBus signals) : SignalListenerBase
{
    public override void Initialize() => listening.To<FeatureUnlockedSignal>(signals, unlocked => ManuallyGrace(unlocked.Feature));

    public void ManuallyGrace(UnlockItemType feature)
    {
        (int Hours, RovuvodeCategory Category)? grace = feature switch
        {
            UnlockItemType.Rovuvode => (economy.generalRovuvodeGracePeriodHours, RovuvodeCategory.Potions),
            UnlockItemType.AccessoriesRovuvode => (economy.accessoriesRovuvodeGracePeriodHours, RovuvodeCategory.Accessories),
            UnlockItemType.Dragons => (economy.generalRovuvodeGracePeriodHours, RovuvodeCategory.DragonFood),
            _ => null,
        };
        // Features without a grace period end here. Otherwise a setting of 24 hours opens each
        // timed dungeon of the category from now until the same time tomorrow.
        if (grace is not var (hours, category)) return;
        foreach (var dungeon in dungeons.GetAllByCategory(category).Where(dungeon => dungeon.IsTimedDungeon))
            dungeon.SetCustomTimeframe(new(clock.Now, clock.Now.After(TimeSpan.FromHours(hours))));
    }
}
