/*
 * Tests the loading overlay, built from its scene template on a headless host: progress text,
 * seasonal picture, repeated starts and stops, and the tasks or flags it waits for. xUnit creates
 * this class anew for each case, so no overlay state passes between tests. Clock and device
 * settings are replaced globally instead, so each replacement sits in a using that ends it.
 */
using System.Globalization;
using Engine.Building;
using Engine.Platform;
using Game.Shell.Loading;
using Infrastructure.Clocks;
using Infrastructure.Device;
using Tests.Infrastructure;
using Xunit;

namespace Tests.Shell;

public class LoadingScreenTests
{
    readonly HeadlessHost game = new();
    readonly LoadingOverlayVisuals overlay;

    public LoadingScreenTests() => overlay = new TemplateInstantiator<LoadingOverlayVisuals>(LoadingScreenScene.Build).Create(game.Scene.Root);

    [Theory, InlineData(.45f), InlineData(.56f), InlineData(.75f)]
    public void Shows_how_far_it_is(float aspect)
    {
        game.Stage.Resize(aspect);
        overlay.ShowSplashBackground();
        overlay.StartLoading();
        overlay.UpdateProgress(.64f);
        Assert.Equal("64%", overlay.sliderText.Text);
        // Some frames must pass before the picture, so that the layout follows the new size and
        // errors from updates reach game.Errors.
        game.Run(seconds: .1);
        using var picture = game.Picture(pixelsPerUnit: 1.2f);
        Picture.Save(picture, $"Loading-{aspect}");
        Assert.Empty(game.Errors);
    }

    /// <summary>
    /// Date and lock state decide together: with state 1, 24 December and 10 January give the
    /// winter picture and 30 November none; with state 0, 24 December gives none either.
    /// </summary>
    [Theory]
    [InlineData("2026-12-24", 1, "dawn-winter")]
    [InlineData("2027-01-10", 1, "dawn-winter")]
    [InlineData("2026-12-24", 0, null)]
    [InlineData("2026-11-30", 1, null)]
    public void Knows_the_season_of_the_picture(string now, int seasonLockState, string? picture)
    {
        using var time = GameClock.Replace(new FixedClock { Now = DateTime.Parse(now, CultureInfo.InvariantCulture) });
        using var device = DeviceSettings.Replace(new());
        DeviceSettings.Store.SetInt("seasonLockState", seasonLockState);
        Assert.Equal(picture, SeasonalSplashPicker.Pick()?.splashImage);
    }

    [Fact]
    public void Follows_the_season_while_the_game_is_open()
    {
        using var device = DeviceSettings.Replace(new());
        DeviceSettings.Store.SetInt("seasonLockState", 1);
        var land = game.Scene.Root.GetAll<SplashBackgroundLayout>(includeInactive: true).Single();
        Assert.Equal(["dawn-winter", "dawn"], new[] { "2027-02-01", "2027-02-12" }.Select(day =>
        {
            // The replaced clock lasts for one start and stop, so the landscape has to be chosen
            // anew in each pass, not once when the overlay is built.
            using var time = GameClock.Replace(new FixedClock { Now = DateTime.Parse(day, CultureInfo.InvariantCulture) });
            overlay.StartLoading();
            overlay.StopLoading();
            return land.Landscape.Name;
        }));
    }

    [Fact]
    public void Stays_until_the_last_one_has_stopped_it()
    {
        overlay.StartLoading();
        overlay.StartLoading();
        overlay.StopLoading();
        Assert.True(overlay.IsDisplaying() && game.Touches.IsLocked);
        overlay.StopLoading();
        // One stop more than there were starts. If it took the count below zero, the next start
        // would not display the overlay.
        overlay.StopLoading();
        Assert.False(overlay.IsDisplaying() || game.Touches.IsLocked);
        overlay.StartLoading();
        Assert.True(overlay.IsDisplaying());
    }

    [Theory, InlineData(true), InlineData(false)]
    public void Fills_until_a_flag_is_true_or_nobody_waits_any_longer(bool isCancelled)
    {
        var flag = true;
        using var timeout = new CancellationTokenSource();
        flag = false;
        overlay.LoadUntilTrue("Loading", timeout.Token, () => flag, value => flag = value);
        game.Run(seconds: .5);
        // The bar follows time, not the flag: about half after .5 s and full by 1.5 s, while the
        // flag is still false and the overlay stays.
        Assert.InRange(overlay.CurrentProgress, .4f, .6f);
        game.Run(seconds: 1);
        Assert.Equal(1, overlay.CurrentProgress);
        if (isCancelled) timeout.Cancel();
        else flag = true;
        game.Run(seconds: .1);
        Assert.Equal((false, !isCancelled), (overlay.IsDisplaying(), flag));
    }

    [Fact]
    public async Task A_task_that_fails_is_waited_for_only_once()
    {
        overlay.PushTaskToWaitFor(Task.FromException<bool>(new IOException("no network")));
        // The exception becomes a result of false instead of being thrown, and the failed task no
        // longer counts in the second wait.
        Assert.False(await overlay.WaitForTasks());
        Assert.True(await overlay.WaitForTasks());
    }
}
