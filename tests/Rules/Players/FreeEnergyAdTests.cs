/*
 * Shows a free energy ad whose result the test has chosen, and compares the energy, the answer to
 * the ads and the call of the completion callback, which throws on purpose.
 */
using Game.Ads;
using Game.Players.Energy;
using Tests.Ads;
using Xunit;

namespace Tests.Players;

public sealed class FreeEnergyAdTests
{
    [Theory]
    [InlineData(AdsResult.RewardPlayer, 50)]
    [InlineData(AdsResult.VideoStopped, 0)]
    public void Only_one_that_was_watched_brings_energy_and_a_screen_that_fails_changes_nothing(AdsResult result, int gain)
    {
        using var home = new Household();
        var (ads, energy) = (new WatchedAds(result), home.Get<IEnergyManagerProvider>().GetEnergyManager(IPlayerEnergyManager.EnergyType.PVE));
        // The gain is measured as a difference, so the amount at the start does not matter.
        var (before, wasReported) = (energy.EnergyRemaining, false);

        Assert.True(home.Create<GetMoreEnergyHelper>(ads).ShowFreeEnergyAd(energy, onComplete: _ =>
        {
            wasReported = true;
            // If this exception came out of ShowFreeEnergyAd, the test would end here.
            throw new InvalidOperationException();
        }));

        Assert.Equal((gain, gain > 0, true), (energy.EnergyRemaining - before, ads.WasAccepted, wasReported));
    }
}
