/*
 * Checks how several owners share one loaded asset in the cache, when it is given up, and what
 * follows a failed load. Ask starts a load inside the scene's loop and writes down what its owner
 * is told; Finish settles the pending source in loads and runs frames so that the news arrives.
 * Since loads is static, each test uses an address of its own.
 */
using Engine.Platform;
using Infrastructure.Assets;
using Xunit;

namespace Tests.Engine;

public class AssetTests
{
    /// <summary>
    /// Keyed by address; another load of the same address puts a new source in place of the old
    /// one.
    /// </summary>
    static readonly Dictionary<string, TaskCompletionSource<Map>> loads = [];
    readonly HeadlessHost game = new();
    readonly AssetCache<Map> cache = new();
    readonly List<string> told = [];

    static AssetTests() => AssetLoader.Provide<Map>(address => (loads[address] = new()).Task);

    [Fact]
    public void Two_owners_share_one_load_and_the_last_one_ends_it()
    {
        var map = new AssetRef<Map>("shared");
        cache.OnAssetUnloaded += (owner, _) => told.Add($"{owner} gave up");
        var handle = Ask("inn", map);
        Assert.Same(handle, Ask("mill", map));
        Finish("shared", load => load.SetResult(new()));
        Ask("forge", map);
        Assert.Equal(["inn has True", "mill has True", "forge has True"], told);
        told.Clear();
        // The inn gives up twice but is announced once, because it owns nothing the second time.
        foreach (var owner in new[] { "inn", "inn", "mill", "forge" }) cache.UnloadAssets(owner);
        Assert.Equal(["inn gave up", "mill gave up", "forge gave up"], told);
        Assert.True(!cache.IsLoaded(map) && !handle!.IsValid);
    }

    [Fact]
    public void Who_gives_up_at_once_takes_nothing_from_those_who_wait()
    {
        var map = new AssetRef<Map>("wanted");
        // The inn leaves within its own callback, while the mill is still to be told.
        Ask("inn", map, then: () => cache.UnloadAssets("inn"));
        Ask("mill", map);
        Finish("wanted", load => load.SetResult(new()));
        Assert.Equal(["inn has True", "mill has True"], told);
        Assert.True(cache.IsCached("mill", map) && !cache.IsCached("inn", map));
    }

    [Fact]
    public void What_failed_is_tried_again()
    {
        var map = new AssetRef<Map>("lost");
        Ask("inn", map);
        Finish("lost", load => load.SetException(new IOException("no file")));
        // This has to reach the loader again: with the failed source still in loads, the next
        // SetResult would throw.
        Ask("inn", map);
        Finish("lost", load => load.SetResult(new()));
        Assert.Equal(["inn has False", "inn has True"], told);
        Assert.True(cache.IsCached("inn", map));
    }

    LoadHandle<Map>? Ask(string owner, AssetRef<Map> map, Action? then = null)
    {
        LoadHandle<Map>? handle = null;
        game.Scene.Loop.Begin(() =>
        {
            handle = cache.LoadAsset(owner, map, (loaded, _) =>
            {
                told.Add($"{owner} has {loaded is not null}");
                then?.Invoke();
            });
            return Task.CompletedTask;
        });
        return handle;
    }

    void Finish(string address, Action<TaskCompletionSource<Map>> finish)
    {
        finish(loads[address]);
        game.Run(seconds: .1);
    }

    class Map;
}
