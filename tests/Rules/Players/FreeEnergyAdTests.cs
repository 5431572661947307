using Game.Ads;
using Game.Players.Energy;
using Game.Rewards;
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
        var (ads, energy) = (new Ads(result), home.Get<IEnergyManagerProvider>().GetEnergyManager(IPlayerEnergyManager.EnergyType.PVE));
        var (before, wasTold) = (energy.EnergyRemaining, false);

        Assert.True(home.Create<GetMoreEnergyHelper>(ads).ShowFreeEnergyAd(energy, onComplete: _ =>
        {
            wasTold = true;
            throw new InvalidOperationException();
        }));

        Assert.Equal((gain, gain > 0, true), (energy.EnergyRemaining - before, ads.WasAccepted, wasTold));
    }

    sealed class Ads(AdsResult result) : IAdsManager
    {
        public bool WasAccepted { get; private set; }
        public bool AreAdsAllowed => true;
        public bool ShouldShowPrivacySettings => false;

        public bool ShowRewardedVideo(string placement, Action<AdCompletedResultArgs>? callback, IReadOnlyList<PlayerReward>? recoverableRewards = null)
        {
            callback?.Invoke(new(result, placement));
            return true;
        }

        public void NotifyRewardAccepted(AdCompletedResultArgs args) => WasAccepted = true;
        public bool IsAdReady(string placement) => true;
        public AdLoadState GetAdLoadState(string placement) => AdLoadState.Idle;
        public string? GetAdLoadError(string placement) => null;
        public bool IsPlacementOnCooldown(string placement) => false;
        public bool TrySkipRewardedAd(string placement) => false;
        public void RequestLoadPlacement(string placement) { }
        public void RetryLoadPlacement(string placement) { }
        public void ShowPrivacyOptionsForm() { }
    }
}
