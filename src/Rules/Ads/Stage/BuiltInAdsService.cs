using Game.Ads.Service;
using Game.Campaign;
using Infrastructure.Content;
using Infrastructure.Device;
using Infrastructure.Waiting;

namespace Game.Ads.Stage;

/// The game's own ads service. It shows puppet plays about the game, without revenue or any data about the player.
public sealed class BuiltInAdsService(Rows<Spot> spots, IUnlockConditionsManager unlocks, IFrameScheduler frameScheduler, IAdPresenter? presenter = null)
    : IAdsService
{
    const string Unit = "travelling-stage", Network = "Travelling stage", LastPlaySetting = "travelling-stage.last-play";
    const int NoFill = 204, LoadFailed = -5001;

    /// Seconds until the ads service starts, so that it doesn't slow down the game's start.
    const double SecondsToArrive = 4;
    Spot? next;

    public event Action<AdsUserRegion?>? Initialized;
    public event Action<string, AdInfo?>? AdLoaded, AdDisplayed, AdRevenuePaid, AdReceivedReward, AdHidden;
    public event Action<string, AdErrorInfo?>? AdLoadFailed, AdDisplayFailed;

    public string SdkKey => Unit;
    public string RewardedAdUnitId => Unit;
    public bool IsShownInGameWindow => presenter?.IsPlaying == true;
    public bool NeedsConnection => false;
    public IAdsConsentForm? Consent => null;

    public void SetUserId(string userId) { }
    public void Initialize() => Arrive().Forget();

    /// True if there is a next advertisement. Also while one is still ending, since callers would otherwise keep trying to load another.
    public bool IsRewardedAdReady(string adUnitId) => next is not null;

    public void LoadRewardedAd(string adUnitId) => Load(adUnitId).Forget();

    public void ShowRewardedAd(string adUnitId, string placement)
    {
        if (next is not { } spot || IsShownInGameWindow)
        {
            AdDisplayFailed?.Invoke(adUnitId, new(NoFill, "The stage is not free."));
            return;
        }
        next = null;
        DeviceSettings.Store.SetString(LastPlaySetting, spot.Name);
        presenter!.Play(spot,
            onOpened: () => AdDisplayed?.Invoke(adUnitId, Describe(spot)),
            onEnd: () =>
            {
                AdRevenuePaid?.Invoke(adUnitId, Describe(spot));
                AdReceivedReward?.Invoke(adUnitId, Describe(spot));
            },
            onClosed: () => AdHidden?.Invoke(adUnitId, Describe(spot)));
    }

    async Task Arrive()
    {
        await frameScheduler.Delay(SecondsToArrive, unscaled: true);
        Initialized?.Invoke(null);
    }

    async Task Load(string adUnitId)
    {
        if (presenter is null || ChooseNext() is not { } spot)
        {
            AdLoadFailed?.Invoke(adUnitId, new(NoFill, "There is no play."));
            return;
        }
        try { await presenter.Prepare(spot); }
        catch (Exception e)
        {
            AdLoadFailed?.Invoke(adUnitId, new(LoadFailed, e.Message));
            return;
        }
        next = spot;
        AdLoaded?.Invoke(adUnitId, Describe(spot));
    }

    /// Chooses the next advertisement in turn, so that none is repeated immediately. Null if all are about features that the player hasn't unlocked.
    Spot? ChooseNext()
    {
        Spot[] open = [.. spots.Values.Where(spot => spot.Needs is not { } feature || unlocks.IsUnlocked(feature))];
        var last = DeviceSettings.Store.GetString(LastPlaySetting);
        var index = spots.Keys.ToList().IndexOf(last);
        return open.FirstOrDefault(spot => spots.Keys.ToList().IndexOf(spot.Name) > index) ?? open.FirstOrDefault();
    }

    static AdInfo Describe(Spot spot) => new(Unit, Network, CreativeId: spot.Name);
}
