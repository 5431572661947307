/*
 * Tests the pooled loading overlay for small areas, which takes the size of the cell it covers and
 * must return from the pool without traces of its last use.
 */
using Engine.Building;
using Engine.Platform;
using Game.Shell.Loading;
using Xunit;

namespace Tests.Shell;

public class LocalLoadingTests
{
    readonly HeadlessHost game = new();
    readonly LocalLoadingOverlayPool pool;

    public LocalLoadingTests() => pool = game.Scene.Root.Child("Pool").Add(new LocalLoadingOverlayPool(new(LoadingOverlayScenes.BuildLocal)));

    [Fact]
    public void Covers_a_cell_and_comes_back_as_new()
    {
        var cell = game.Scene.Root.Child("Cell").Center(100, 50);
        var overlay = pool.Get(cell);
        overlay.StartLoading(shouldShowBackgroundImage: false);
        Assert.Equal(new(100, 50), overlay.Object.Size);
        Assert.Equal(new(45, 45), overlay.spinner.Object.Size);
        Assert.Equal((true, 0), (overlay.Object.IsActive, overlay.background.Alpha));
        overlay.StopLoading();
        Assert.False(overlay.Object.IsActive);
        pool.Release(overlay);
        Assert.Same(overlay, pool.Get(game.Scene.Root));
        overlay.StartLoading();
        // The spinner was 45 wide in the cell of 100 by 50, so this shows that the reused overlay
        // has its full size again.
        Assert.Equal(overlay.spinnerSize, overlay.spinner.Object.Size.X);
    }
}
