/*
 * Plays rewarded ads through scripted orders of service events, pauses and seconds, and checks
 * what the ads manager answers, reports and logs. The show tests build an AdHouse, load an ad,
 * show it and hand a script to Tell, which moves the clock, pauses the game or reports an event.
 * The callback collects the answers, so a second or missing end is noticed. The loading test plays
 * no script: it moves the clock in quarter seconds and lets each load fail.
 */
using Game.Ads;
using Infrastructure.Device;
using Xunit;

namespace Tests.Ads;

public sealed class AdShowTests
{
    const string Placement = AdPlacements.PLACEMENT_FREE_DAILY_DIAMONDS;

    /// In whatever order the service reports its events, there is exactly one result, with its analytics events and the last line of the log.
    [Theory]
    [InlineData("displayed 15 paid reward 3 hidden", "RewardPlayer", "AdStart AdOpened AdImpressionRecorded AdRevenue AdRewarded AdComplete AdClosed", "REWARDED freediamond watched=15s sinceOpen=15s src=callback")]
    [InlineData("displayed 5 hidden 3", "VideoStopped", "AdStart AdOpened AdClosed AdComplete", "NOREWARD freediamond watched=7s sinceOpen=7s impression=no")]
    [InlineData("displayed hidden 1 reward 3 reward hidden", "RewardPlayer", "AdStart AdOpened AdClosed AdRewarded AdComplete AdClosed", "REWARDED freediamond watched=1s sinceOpen=1s src=callback")]
    [InlineData("displayed paid paid 20 hidden 3 reward", "RewardPlayer defensive", "AdStart AdOpened AdImpressionRecorded AdRevenue AdClosed AdRewarded AdDefensiveReward AdComplete", "REWARDED freediamond watched=22s sinceOpen=22s src=defensive")]
    [InlineData("displayed paid 10 hidden 3", "VideoStopped", "AdStart AdOpened AdImpressionRecorded AdRevenue AdClosed AdComplete", "NOREWARD freediamond watched=12s sinceOpen=12s impression=yes")]
    [InlineData("failed displayed reward", "FailedToShow", "AdStart AdShowFailed AdComplete", "SHOWFAIL freediamond code=7 dark")]
    [InlineData("10.25", "FailedToShow", "AdStart AdShowFailed AdComplete", "SHOWFAIL freediamond never opened within 10s of being shown")]
    [InlineData("pause 30 resume 3 pause resume 7", "VideoStopped", "AdStart AdStalledShowResolved AdComplete", "NOREWARD freediamond watched=39s sinceOpen=none impression=no")]
    [InlineData("displayed paid pause 30 resume 7", "RewardPlayer defensive", "AdStart AdOpened AdImpressionRecorded AdRevenue AdStalledShowResolved AdRewarded AdDefensiveReward AdComplete", "REWARDED freediamond watched=36s sinceOpen=36s src=defensive")]
    public void Every_show_has_one_end(string script, string answer, string events, string lastLine)
    {
        // Numbers in a script are seconds. After "hidden" a late reward is awaited for 2 more, so
        // "displayed 5 hidden 3" ends at 5 + 2 = 7. A return to the game without "hidden" is given
        // 6, and a second pause starts that wait anew: 30 + 3 + 6 = 39.
        using var house = new AdHouse();
        var answers = new List<AdCompletedResultArgs>();
        Assert.False(house.Manager.IsAdReady(Placement));
        house.Load();
        Assert.True(house.Manager.ShowRewardedVideo(Placement, answers.Add));
        // A second show during the first is refused, and if its callback is called it must hear
        // FailedToShow. It must leave no analytics either, as the expected events hold one
        // AdStart.
        Assert.False(house.Manager.ShowRewardedVideo(Placement, second => Assert.Equal(AdsResult.FailedToShow, second.result)));

        Tell(house, script);

        var end = Assert.Single(answers);
        Assert.Equal(answer, $"{end.result}{(end.isDefensiveReward ? " defensive" : "")}");
        // Only the first word of each event is compared. The row with "paid paid" expects one
        // impression and one revenue event, and its reward after the end adds nothing.
        Assert.Equal(events.Split(' '), house.Analytics.Events.Select(one => one.Split(' ')[0]));
        Assert.Contains(lastLine, house.Lines);
        Assert.Equal("", DeviceSettings.Store.GetString("RecentAdsLogger.InFlight"));
        // Showing used up the scripted ad, so another is loaded to see that the ended show does
        // not block the next.
        house.Load();
        Assert.True(house.Manager.IsAdReady(Placement));
    }

    /// The stage is shown in the game's own window, so it continues when the player returns. With little memory, it may even appear only then.
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Coming_back_to_the_own_stage_is_no_end(bool hasBegun)
    {
        using var house = new AdHouse(new() { IsShownInGameWindow = hasBegun });
        var answers = new List<AdCompletedResultArgs>();
        house.Load();
        house.Manager.ShowRewardedVideo(Placement, answers.Add);
        // No time passes between the return and the next line, so the stage appears before the 6
        // seconds of a stalled show are over.
        Tell(house, "pause 60 resume");
        house.Service.IsShownInGameWindow = true;
        Tell(house, "displayed 30");
        Assert.Empty(answers);
        // The reward alone ends the show here; "hidden" is never told.
        Tell(house, "paid reward");
        Assert.Equal(AdsResult.RewardPlayer, Assert.Single(answers).result);
    }

    /// The seconds at which loading is tried if it fails with this code each time.
    [Theory]
    [InlineData(-1009, "0 0.5 1.5 3.5 6 36")]
    [InlineData(null, "0 0.5 1.5 3.5 6 36")]
    [InlineData(204, "0 36")]
    public void A_load_that_fails_is_tried_again_with_patience(int? code, string expected)
    {
        using var house = new AdHouse();
        var (loads, times) = (0, new List<double>());
        // Quarters are exact in binary, so the sums, the test against 18 and the printed seconds
        // carry no rounding error.
        for (var second = 0.0; second <= 60; second += .25)
        {
            // Asking also starts a load, but not soon after a failure. With code 204 the request
            // at 18 is refused, the one at 36 loads and the one at 54 is refused again. The other
            // codes first get quick retries after 0.5, 1, 2 and 2.5 seconds.
            if (second % 18 == 0) house.Manager.IsAdReady(Placement);          // as screens do
            // Answers each load not yet answered, including one that starts while an earlier
            // failure is being handled.
            for (; loads < house.Service.Loads; loads++)
            {
                times.Add(second);
                house.Service.FailToLoad(code);
                house.Hear();
            }
            house.Pass(.25);
        }
        Assert.Equal(expected.Split(' '), times.Select(time => FormattableString.Invariant($"{time}")));
        Assert.Equal(AdLoadState.Failed, house.Manager.GetAdLoadState(Placement));
        // An explicit retry does not wait: it loads at once, though the request at 54 was still
        // refused.
        house.Manager.RetryLoadPlacement(Placement);
        Assert.Equal(loads + 1, house.Service.Loads);
    }

    static void Tell(AdHouse house, string script)
    {
        foreach (var word in script.Split(' '))
            if (double.TryParse(word, System.Globalization.CultureInfo.InvariantCulture, out var seconds)) house.Pass(seconds);
            else if (word is "pause" or "resume") house.Home.Get<Application>().Pause(word == "pause");
            else house.Tell(word);
    }
}
