/*
 * Checks that an energy refill, paid with diamonds or with an item, either happens completely or
 * changes nothing. The first household empties its energy, saves and tries the refill. A second
 * one then opens the same disk, so only what was really saved counts.
 */
using Game.Players.Energy;
using Game.Rewards.Items;
using Infrastructure.Signals;
using Tests.Saves;
using Xunit;
using static Game.Players.Energy.IPlayerEnergyManager;
using static Game.Rewards.Items.ConsumableItemSystem;

namespace Tests.Players;

public class EnergyRefillTests
{
    [Fact]
    public void There_is_no_energy_of_an_unknown_kind()
    {
        using var home = new Household();
        Assert.Equal("Unsupported energy type 2", Assert.Throws<NotSupportedException>(() => home.Get<IEnergyManagerProvider>().GetEnergyManager((EnergyType)2)).Message);
    }

    [Theory]
    [InlineData("diamonds", true)]
    [InlineData("diamonds", false)]
    [InlineData("item", true)]
    [InlineData("item", false)]
    public void A_refill_is_paid_given_and_saved_as_a_whole_or_not_at_all(string way, bool hasEnough)
    {
        var disk = new FakeDisk();
        (long Diamonds, int Items, int Energy, int Purchases) expected;
        using (var home = new Household(disk))
        {
            home.Flow.SetInitialParty(Household.ANSA);
            var (helper, told) = (home.Get<IGetMoreEnergyHelper>(), new List<int>());
            var (price, cap) = (helper.GetEnergyPopupCostInDiamonds(Energy(home)), Energy(home).EnergyCap);
            home.Get<IProjectContextSignalBus>().Subscribe<EnergyRefilledSignal>(refill => told.Add(refill.Amount));
            // Without enough, the player is one diamond short and has no item.
            home.Player.data.diamonds = hasEnough ? price : price - 1;
            if (hasEnough) home.Player.AddItemToInventory(PurchaseableItemTypes.EnergyRefill, ENERGY_REFILL_PVE_ID, 1);
            Energy(home).UseEnergy(Energy(home).EnergyRemaining, "Test");
            // The last save the test asks for comes before the refill, so the refill has to store
            // its own result.
            home.Saves.Save();

            Assert.Equal(hasEnough, way == "item" ? helper.TryUseRefill(Energy(home)) : helper.TryBuyWithDiamonds(Energy(home)));
            // The signal is fired once with the full amount, and not at all after a refusal.
            Assert.Equal(hasEnough ? [cap] : [], told);
            // In order: refused, paid by item, paid with diamonds. An item leaves the diamonds
            // alone and does not count as a purchase of the day.
            expected = !hasEnough ? (price - 1, 0, 0, 0) : way == "item" ? (price, 0, cap, 0) : (0, 1, cap, 1);
        }

        using var later = new Household(disk);
        var items = later.Player.GetInventoryReference(ENERGY_REFILL_PVE_ID, PurchaseableItemTypes.EnergyRefill).itemAmount;
        Assert.Equal(expected, (later.Player.diamonds, items, Energy(later).EnergyRemaining, Energy(later).DailyEnergyPurchases));
    }

    static IPlayerEnergyManager Energy(Household home) => home.Get<IEnergyManagerProvider>().GetEnergyManager(EnergyType.PVE);
}
